/*
 * Collects a user name and password and sends them with EVT_COMMON_LOGIN. The inputs report to
 * inputEnd, which copies their texts into fields, and the login button reads those fields. The
 * other two buttons open a different dialog and remove this one.
 */
import type { EditBox, Label } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { ENUM_ID_DIALOG, ENUM_SAFETY_ACTION } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';

const { LOGIN, REGISTER, VERIFYTYPE } = ENUM_ID_DIALOG;

/** Login by user name and password. */
export class LoginDlg extends BaseDialog {
  nameLabel!: Label;
  passwordEdit!: EditBox;
  /**
   * The name is handed over once: it is read when the dialog is created, and onLoad then clears it
   * in the model, so the next dialog starts empty unless the name is set again.
   */
  nameStr = AccountModel.nameToLogIn;
  passwordStr = '';

  override onLoad(): void {
    super.onLoad();
    AccountModel.nameToLogIn = '';
  }

  inputEnd(_event: unknown, data: string): void {
    if (data === 'name') this.nameStr = this.nameLabel.text;
    else if (data === 'password') this.passwordStr = this.passwordEdit.text;
  }

  onClickBtn(_event: unknown, data: string): void {
    if (data === 'login') dispatchEvent(BaseEvent.EVT_COMMON_LOGIN, { userName: this.nameStr, password: this.passwordStr });
    else if (data === 'register') this.leaveFor(REGISTER);
    else if (data === 'forget') {
      // Set before the event goes out, so that its listeners already find the action in the model.
      AccountModel.safetyAction = ENUM_SAFETY_ACTION.kSafetyActionResetPassword;
      this.leaveFor(VERIFYTYPE);
    }
  }
  private leaveFor(dialog: ENUM_ID_DIALOG): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, dialog);
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, LOGIN);
  }

  override onClose(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, LOGIN);
  }
}
