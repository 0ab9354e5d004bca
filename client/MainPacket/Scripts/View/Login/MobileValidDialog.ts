/*
 * Fills in ValidDialog for a phone number: CharsetUtil.showUserPhoneNum prepares it for display,
 * LoginUtil.validateTelNum checks it, and number and code form a KKMOBILEVALID.
 */
import type { KKMOBILEVALID } from '../../Core/BaseDef.ts';
import { CharsetUtil } from '../../Util/CharsetUtil.ts';
import { LoginUtil } from '../../Util/LoginUtil.ts';
import { ValidDialog } from './ValidDialog.ts';

export class MobileValidDialog extends ValidDialog {
  protected shown = CharsetUtil.showUserPhoneNum;
  protected validate = LoginUtil.validateTelNum;
  protected result = (telNum: string, verifyCode: string): KKMOBILEVALID => ({ telNum, verifyCode });
}
