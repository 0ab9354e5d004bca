/*
 * Draws the first offer of HallModel.monthCardGiftInfo as either for sale or active, and turns the
 * two buttons into events. The offer isn't kept here: drawing and clicks read it from the model,
 * so refreshView has to run again when the model changes. A purchase passes through the
 * confirmation dialog, while the award is requested directly with the same kind of data.
 */
import type { Digits, Label, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { askToBuy, keepCurrent, purchaseOf } from './confirm.ts';
import { GiftPackMonthCardPropItem } from './GiftPackMonthCardPropItem.ts';

/** Sells the month card, or shows the daily award if the player has one. */
export class GiftPackMonthCard extends BaseDialog {
  awardList: Node[] = [];
  giftTitle!: Node;
  awardDesc!: Node;
  extraPresent!: Label;
  valueNode!: Digits;
  payBtn!: Node;
  costMoney!: Label;
  monthActivated!: Node;
  remainDay!: Label;
  getAwardBtn!: Node;
  getNextDayBtn!: Node;

  override onLoad(): void {
    super.onLoad();
    // This requests the gift again but doesn't redraw the dialog.
    keepCurrent(this, () => HallModel.monthCardGiftInfo);
    this.refreshView();
  }

  refreshView(): void {
    const card = HallModel.monthCardGiftInfo?.list[0];
    const goods = Object.entries(card?.goods ?? {});
    for (const [i, slot] of this.awardList.entries()) {
      // Goods fill the slots in order: with 3 goods and 5 slots, the last 2 slots are hidden.
      // Without a card there are no goods, so the slots are all hidden and the rest keeps its last
      // state.
      slot.active = i < goods.length;
      if (slot.active) slot.get(GiftPackMonthCardPropItem)!.show(...goods[i]);
    }
    if (!card) return;
    const { enable, done } = card;
    for (const node of [this.giftTitle, this.awardDesc, this.extraPresent.node, this.payBtn]) node.active = !enable;
    this.monthActivated.active = enable;
    // An active card shows one of these two buttons, depending on whether the award has been
    // collected.
    this.getAwardBtn.active = enable && !done;
    this.getNextDayBtn.active = enable && done;
    this.valueNode.text = String(card.rmb);
    this.extraPresent.text = `购买月卡额外赠送${MoneyUtil.getCalculateMoney(card.rebate?.b ?? 0)}游戏豆`;
    this.costMoney.text = String(card.price);
    this.remainDay.text = `${card.left}天`;
  }

  onPay(): void {
    const gift = HallModel.monthCardGiftInfo;
    if (gift) askToBuy(gift, gift.list[0]);
  }
  onGetAward(): void {
    const gift = HallModel.monthCardGiftInfo;
    if (gift) dispatchEvent(AppEvent.WEB_GET_MONTHLY_AWARD, purchaseOf(gift, gift.list[0]));
  }
}
