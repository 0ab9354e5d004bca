/*
 * Turns SignupDialog into the registration of a new account by supplying the dialog id, the two
 * events and the agreement. It adds one button, data '5', for which the base class has no action:
 * it closes this dialog and opens the login.
 */
import { ENUM_ID_DIALOG } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { PlatformUtil } from '../../Util/PlatformUtil.ts';
import { SignupDialog } from './SignupDialog.ts';

const BACK_TO_LOGIN = '5';

export class LoginRegisterDlg extends SignupDialog {
  protected readonly dialogId = ENUM_ID_DIALOG.REGISTER;
  protected readonly codeEvent = BaseEvent.EVT_REGISTER_VERIFYCODR;
  protected readonly nextEvent = BaseEvent.EVT_REGISTER_VERIFY;

  protected showAgreement(): void {
    PlatformUtil.showPrivacyAgreement();
  }
  override onClickBtn(event: unknown, data: string): void {
    super.onClickBtn(event, data);
    if (data !== BACK_TO_LOGIN) return;
    this.onClose();
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGIN);
  }
}
