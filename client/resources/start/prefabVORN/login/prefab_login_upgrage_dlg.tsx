/*
 * Uses the shared SignupForm without extra buttons to upgrade an account.
 */
import { UpgrageDialog } from '#main/View/Login/UpgrageDialog';
import { SignupForm } from '../../forms.tsx';

export default () => <SignupForm name="prefab_login_upgrage_dlg" title="升级账号" dlg={new UpgrageDialog()} />;
