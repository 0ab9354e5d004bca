/*
 * Builds the warning shown before a guest login, with one button to go on as a guest and one to
 * use an account instead. Nothing is handed back through refs: the component takes part only
 * through its two flags and two click handlers.
 */
import { Body, Dialog, GreenButton, Tag, YellowButton } from '#kit';
import { GuestLoginTipDialog } from '#main/View/Login/GuestLoginTipDialog';

const WARNING =
  '亲爱的玩家，您正在选择游客模式登录游戏。该模式下游戏数据在更换设备后无法转移！ 为了您的账号和虚拟财产安全，我们强烈建议您使用微信或Tamsu通行证登录。 如继续使用游客登录，可在登录后升级账号以避免损失!';

export default () => {
  const dlg = new GuestLoginTipDialog();
  dlg.touchBlankClose = false;
  dlg.needEnterAnim = false;
  return (
    <Dialog name="prefab_guest_login_tip" components={[dlg]} size={[640, 420]} title="提示">
      <Body text={WARNING} x={-270} y={52} width={540} size={22} align="left" />
      <Body text="《WexoKapro》运营团队" x={270} y={-50} align="right" />
      <GreenButton text="继续游客登录" x={-142} y={-128} width={230} height={60} onClick={dlg.onClickGoOn} />
      <YellowButton text="通行证登录" x={142} y={-128} width={230} height={60} onClick={dlg.onClickCommonLogin}>
        <Tag text="推荐登录" x={74} y={34} />
      </YellowButton>
    </Dialog>
  );
};
