import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';

/** The price in premium coins for each remaining day. The server charges it. */
const FEE_A_DAY = 50;

/** Ends the suspension of an account early. */
export class AgreeRemoveView extends BaseDialog {
  days!: Label;
  daysLeft!: Label;
  fee!: Label;

  override start(): void {
    this.initView();
  }
  initView(): void {
    const { amount, schedule } = HallModel.antiAddiInfo.now_agree;
    this.days.text = String(amount);
    this.daysLeft.text = `(剩余${amount - schedule}天)`;
    this.fee.text = String(FEE_A_DAY * (amount - schedule));
  }
  onClickRemove(): void {
    dispatchEvent(AppEvent.WEB_REMOVE_ANTI);
  }
}
