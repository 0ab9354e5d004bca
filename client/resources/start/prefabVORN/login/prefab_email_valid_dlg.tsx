/*
 * Passes an email line of up to 64 characters and its component to the shared ValidForm.
 */
import { EmailValidDialog } from '#main/View/Login/EmailValidDialog';
import { ValidForm } from '../../forms.tsx';

const LINE = { label: '邮 箱:', name: 'email', maxLength: 64, placeholder: '请输入邮箱地址' };

export default () => <ValidForm name="prefab_email_valid_dlg" dlg={new EmailValidDialog()} line={LINE} codeLabel="验证码:" />;
