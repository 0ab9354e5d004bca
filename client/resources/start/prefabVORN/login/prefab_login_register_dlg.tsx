/*
 * Adds a button back to the login to the shared SignupForm, which gets the same component as the
 * button.
 */
import { GreenButton } from '#kit';
import { LoginRegisterDlg } from '#main/View/Login/LoginRegisterDlg';
import { SignupForm } from '../../forms.tsx';

export default () => {
  const dlg = new LoginRegisterDlg();
  return (
    <SignupForm name="prefab_login_register_dlg" title="Tamsu通行证注册" dlg={dlg}>
      <GreenButton text="返回登录" data="5" width={200} onClick={dlg.onClickBtn} />
    </SignupForm>
  );
};
