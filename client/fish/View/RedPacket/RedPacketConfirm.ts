/*
 * Shows the sum, account and name of a cash-out once more before it is requested. Assigning
 * `oInfo` keeps the whole object, and `onClick` sends it on as it came.
 */
import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';

type CashOut = Events['VIEW_OPEN_RP_CONFIRM_DIALOG'];

export class RedPacketConfirm extends BaseDialog {
  moneyLabel!: Label;
  accountLabel!: Label;
  nameLabel!: Label;
  private cashOut: CashOut | null = null;

  set oInfo(cashOut: CashOut) {
    this.cashOut = cashOut;
    this.moneyLabel.text = String(cashOut.value);
    this.accountLabel.text = cashOut.account;
    this.nameLabel.text = cashOut.name;
  }

  onClick(): void {
    // Without details no request is sent, but the dialog still closes.
    if (this.cashOut) dispatchEvent(AppEvent.WEB_GET_RP_MONEY, this.cashOut);
    this.onClose();
  }
}
