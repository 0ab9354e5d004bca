/*
 * Keeps one purchase from refresh until the player confirms it, then requests the payment. refresh
 * has to come first, because a confirmation without a purchase just closes the dialog.
 */
import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { GiftPurchase } from '../../../Core/Event/data.ts';

export class GiftPackSecConfirm extends BaseDialog {
  price!: Label;
  private purchase: GiftPurchase | null = null;

  refresh(purchase: GiftPurchase): void {
    this.purchase = purchase;
    // The label shows the price of the same object that is sent later.
    this.price.text = ` x${purchase.price}`;
  }

  onClickConfirm(): void {
    if (this.purchase) dispatchEvent(AppEvent.WEB_PAY_GIFT_PACK, this.purchase);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_GIFT_BACK_BUY_SEC_CONFIRM);
  }
}
