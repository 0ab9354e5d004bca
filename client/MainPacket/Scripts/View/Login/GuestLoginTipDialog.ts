import { BaseDialog } from '../../Common/BaseDialog.ts';
import { ENUM_ID_DIALOG } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';

/** Warns before a guest login that guests can only play on this device. */
export class GuestLoginTipDialog extends BaseDialog {
  onClickCommonLogin(): void {
    this.onClose();
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.LOGIN);
  }
  onClickGoOn(): void {
    dispatchEvent(BaseEvent.EVT_GUEST_LOGIN);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, ENUM_ID_DIALOG.GUESTLOGINTIP);
  }
}
