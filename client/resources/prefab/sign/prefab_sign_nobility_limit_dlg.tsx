/*
 * Tells the player that the noble privileges are frozen and that a top-up restores them; the texts
 * are fixed, and the button calls onClickSignOne of the SignRetroact.
 */
import { Sprite } from '#engine';
import { SignRetroact } from '#fish/View/Hall/Sign/SignRetroact';
import { Body, Dialog, YellowButton } from '#kit';

export default () => {
  const dlg = new SignRetroact();
  return (
    <Dialog name="prefab_sign_nobility_limit_dlg" components={[dlg]} title="恢复特权" size={[560, 380]}>
      <Sprite frame="sign/frozen" y={72} />
      <Body text="很抱歉，您的贵族特权暂时被冻结" size={24} y={-4} />
      <Body text="充值[任意金额]即可恢复贵族特权!" stress size={24} y={-42} />
      <YellowButton text="充 值" y={-116} onClick={dlg.onClickSignOne} />
    </Dialog>
  );
};
