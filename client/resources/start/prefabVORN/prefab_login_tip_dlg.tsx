/*
 * Builds the message for a poor connection, with a login button and a closable panel. The
 * component receives the panel through the ref as bg and handles closing and login separately.
 */
import { Align } from '#engine';
import { Body, Panel, Shade, YellowButton } from '#kit';
import { LoginTipDlg } from '#main/View/Login/LoginTipDlg';

export default () => {
  const tip = new LoginTipDlg();
  return (
    <Align fill name="prefab_login_tip_dlg" components={[tip]}>
      <Shade opacity={153} />
      <Panel
        size="S"
        title="提示"
        well={{ left: 22, top: 46, right: 22, bottom: 22 }}
        onClose={tip.onClickClose}
        ref={n => (tip.bg = n)}
      >
        <Body text="您的网络太差了，重新登录试试吧" size={23} y={20} />
        <YellowButton name="login" text="登录" y={-52} onClick={tip.onClick} />
      </Panel>
    </Align>
  );
};
