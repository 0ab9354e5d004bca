/*
 * Checks the typed name and hands it to ModifyUserNameConfirm through AccountModel; the name is
 * not submitted here. If the check fails, the dialog stays open with the typed text.
 */
import type { EditBox } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { ENUM_ID_DIALOG } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';
import { LoginUtil } from '../../Util/LoginUtil.ts';

/** Sets the user name. This is possible only once. */
export class ModifyUserNameDialog extends BaseDialog {
  useridEditBox!: EditBox;

  onClickBtn(): void {
    const name = this.useridEditBox.text;
    if (!LoginUtil.validateNewUserName(name)) return;
    // Must be stored before the confirm dialog opens, as that dialog reads it while loading.
    AccountModel.curModifyUserName = name;
    this.onClose();
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.MODIFYUSERNAMECONFIRM);
  }
  override onClose(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.MODIFYUSERNAME);
  }
}
