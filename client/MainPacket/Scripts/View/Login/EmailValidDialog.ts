/*
 * Fills in ValidDialog for an email address: the address is displayed unchanged,
 * LoginUtil.validateModifyEmail checks it, and address and code are packed into one KKEMAILVALID.
 * Closing dispatches NTF_EMAIL_VALID_CLOSE.
 */
import type { KKEMAILVALID } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { LoginUtil } from '../../Util/LoginUtil.ts';
import { ValidDialog } from './ValidDialog.ts';

export class EmailValidDialog extends ValidDialog {
  protected shown = (address: string): string => address;
  protected validate = LoginUtil.validateModifyEmail;
  protected result = (emailNum: string, verifyCode: string): KKEMAILVALID => ({ emailNum, verifyCode });

  override onClose(): void {
    dispatchEvent(BaseEvent.NTF_EMAIL_VALID_CLOSE);
  }
}
