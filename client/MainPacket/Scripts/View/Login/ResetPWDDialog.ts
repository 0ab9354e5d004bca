/*
 * Collects a new password and raises it together with the data of the earlier verification.
 * updateView must run first, because it stores the event to raise and the phone number or email;
 * onClickConfirm then adds the password. Confirming doesn't close the dialog.
 */
import type { EditBox, Label } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { ENUM_ACCOUNT_SAFE_TYPE, ENUM_ID_DIALOG, RESETPWDINFO } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import type { EventName } from '../../Event/EventTable.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { CharsetUtil } from '../../Util/CharsetUtil.ts';
import { LoginUtil } from '../../Util/LoginUtil.ts';
import { raise } from './raise.ts';

/** Asks for a new password, after a verification by phone or email. */
export class ResetPWDDialog extends BaseDialog {
  userNameLabel!: Label;
  numLabel!: Label;
  passwordEditBox!: EditBox;
  private _proof = new RESETPWDINFO();
  private _returnEvent: EventName | '' = '';

  updateView(userName: string, num: string, returnEvent: EventName | ''): void {
    this._returnEvent = returnEvent;
    // A name that fails the strict check is shown as not modified yet.
    this.userNameLabel.text = `用户名:  ${CharsetUtil.validateStrictUserName(userName) ? userName : '(未修改)'}`;
    // The '@' tells an email address from a phone number and so selects the reset type and the
    // field that is filled.
    if (num.includes('@')) {
      Object.assign(this._proof, { resetType: ENUM_ACCOUNT_SAFE_TYPE.kAccountSafeByEmail, emailNum: num });
      this.numLabel.text = `邮    箱:  ${num}`;
    } else {
      Object.assign(this._proof, { resetType: ENUM_ACCOUNT_SAFE_TYPE.kAccountSafeByMobile, telNum: num });
      this.numLabel.text = `手机号:  ${CharsetUtil.showUserPhoneNum(num)}`;
    }
  }

  onClickConfirm(): void {
    const newPwd = this.passwordEditBox.text;
    // Spreading into a new object keeps the password out of _proof, so another attempt starts from
    // the same data.
    if (LoginUtil.validatePassword(newPwd)) raise(this._returnEvent, { ...this._proof, newPwd });
  }
  override onClose(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.FORGETPSWD);
  }
}
