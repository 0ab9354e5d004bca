import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { KKSHOPCONCHINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { bill } from './bill.ts';
import { nobleBonus } from './prices.ts';

/** Sells shells for premium coins, and shows the bonus for noble players and for the first purchase. */
export class ShopBatchInfo extends BaseDialog {
  base!: Label;
  noble!: Label;
  first!: Label;
  total!: Label;
  price!: Label;
  private order = { id: 0, amount: 0 };

  init({ product_id, product_amount, first_add, product_price }: KKSHOPCONCHINFO): void {
    const noble = nobleBonus('shells', product_amount);
    const first = Math.max(first_add, 0);
    const total = product_amount + first + noble;
    bill(this.base, product_amount);
    bill(this.noble, noble);
    bill(this.first, first || null);
    bill(this.total, total);
    this.price.text = product_price;
    this.order = { id: product_id, amount: Math.floor(total) };
  }

  onBuy(): void {
    dispatchEvent(AppEvent.WEB_PAY_CONCH, this.order);
    this.onClose();
  }
}
