/*
 * Shows the name that ModifyUserNameDialog left in AccountModel.curModifyUserName and asks for a
 * confirmation. The name is copied in onLoad, so the model must hold it before this dialog loads.
 */
import type { Label } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { ENUM_ID_DIALOG } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';

export class ModifyUserNameConfirm extends BaseDialog {
  userName!: Label;

  override onLoad(): void {
    super.onLoad();
    this.userName.text = AccountModel.curModifyUserName;
  }

  /** Data 0 confirms the name, 1 returns to the form. */
  onClickBtn(_event: unknown, data: string): void {
    if (data === '0') {
      // The event carries no name, and this branch leaves the dialog open.
      dispatchEvent(BaseEvent.EVT_ACCOUNT_SETUPREFID);
      return;
    }
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.MODIFYUSERNAME);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.MODIFYUSERNAMECONFIRM);
  }
}
