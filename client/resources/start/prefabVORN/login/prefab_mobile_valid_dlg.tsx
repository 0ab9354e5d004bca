/*
 * Passes the shared phone line and its component to the shared ValidForm.
 */
import { MobileValidDialog } from '#main/View/Login/MobileValidDialog';
import { PHONE_LINE, ValidForm } from '../../forms.tsx';

export default () => (
  <ValidForm name="prefab_mobile_valid_dlg" dlg={new MobileValidDialog()} line={PHONE_LINE} codeLabel="验证码：" />
);
