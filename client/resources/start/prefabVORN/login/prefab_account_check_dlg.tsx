/*
 * Builds a waiting screen that fills the window, with a shade, a turning burst and a shield; its
 * text starts without content and is reached through waiting.tip.
 */
import { Align, Sprite } from '#engine';
import { Hud, Icon, Shade, turning } from '#kit';
import { AccountCheckWaiting } from '#main/View/Login/AccountCheckWaiting';

export default () => {
  const waiting = new AccountCheckWaiting();
  return (
    <Align fill name="prefab_account_check_dlg" components={[waiting]}>
      <Shade opacity={190} />
      <Sprite frame="kit/burst_blue" y={40} blend="add" ref={turning(4)} />
      <Sprite frame="kit/ring_dark" y={40} width={136} height={136}>
        <Icon frame="icon/shield" size={88} />
      </Sprite>
      <Hud y={-66} size={26} ref={l => (waiting.tip = l)} />
    </Align>
  );
};
