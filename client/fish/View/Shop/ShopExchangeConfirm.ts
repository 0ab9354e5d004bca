import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { AppEvent } from '../../Core/AppEvent.ts';

/** Sells shells for beans. */
export class ShopExchangeConfirm extends BaseDialog {
  cost!: Label;
  amount!: Label;
  private product = 0;

  refresh({ payData }: Events['VIEW_OPEN_SHELL_EXCHANGE_CONFIRM']): void {
    this.product = payData.product_id;
    this.cost.text = `${MoneyUtil.getCalculateMoney(payData.price_amount)}游戏豆`;
    this.amount.text = payData.product_name;
  }

  onConfirm(): void {
    dispatchEvent(AppEvent.WEB_PAY_CONCH_BY_BEAN, this.product);
    dispatchEvent(AppEvent.VIEW_CLOSE_SHELL_EXCHANGE_CONFIRM);
  }
}
