import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { openShop } from '../../../Common/entrances.ts';
import { ENUM_SHOP_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

/** Tells players whose noble status is frozen how to activate it again. */
export class SignRetroact extends BaseDialog {
  onClickSignOne(): void {
    openShop(ENUM_SHOP_TYPE.bean);
    // true stops the pop-ups of the day, because they would cover the shop
    dispatchEvent(AppEvent.VIEW_CLOSE_NOBILITY_LIMIT_DIALOG, true);
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_NOBILITY_LIMIT_DIALOG);
  }
}
