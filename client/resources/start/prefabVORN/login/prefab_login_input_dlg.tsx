/*
 * Builds the form for logging in with a name and a password. Both fields report to inputEnd and
 * the three actions to onClickBtn, so the data strings tell the component which one was used and
 * must match what it expects.
 */
import { Sprite } from '#engine';
import { Dialog, GreenButton, InputField, Note, YellowButton } from '#kit';
import { LoginDlg } from '#main/View/Login/LoginDlg';
import { TextLink } from '../../../kit/login.tsx';

export default () => {
  // The name field takes its text from nameStr once, while the tree is built; a later change has
  // to go through nameLabel. That ref is the label inside the box, whereas passwordEdit is the box
  // itself.
  const dlg = new LoginDlg();
  return (
    <Dialog name="prefab_login_input_dlg" components={[dlg]} size={[520, 350]} title="通行证登录">
      <Sprite frame="start/login_account" x={-196} y={82} width={46} height={46} />
      <InputField
        name="name"
        data="name"
        x={28}
        y={82}
        width={368}
        maxLength={40}
        placeholder="手机号/用户名"
        text={dlg.nameStr}
        onEnded={dlg.inputEnd}
        ref={box => (dlg.nameLabel = box.textLabel)}
      />
      <Sprite frame="start/login_phone" x={-196} y={22} width={46} height={46} />
      <InputField
        name="password"
        data="password"
        x={28}
        y={22}
        width={368}
        maxLength={16}
        placeholder="密码"
        password
        onEnded={dlg.inputEnd}
        ref={box => (dlg.passwordEdit = box)}
      />
      <Note text="Tamsu游戏账号可以直接登录，无须重新注册" x={-212} y={-25} size={18} align="left" />
      <TextLink text="忘记密码" data="forget" x={176} y={-25} onClick={dlg.onClickBtn} />
      <GreenButton text="注册账号" data="register" x={-112} y={-94} width={190} height={56} onClick={dlg.onClickBtn} />
      <YellowButton text="登 录" data="login" x={112} y={-94} width={190} height={56} onClick={dlg.onClickBtn} />
    </Dialog>
  );
};
