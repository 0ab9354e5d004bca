/*
 * Shows the first pack of HallModel.speedGiftPackInfo in its 100 or 1000 variant and handles its
 * buttons. onLoad only registers the repeated request, so refresh has to be called to draw the
 * pack, and again after the model changes. One click handler serves the buttons and tells them
 * apart by their data.
 */
import type { Label, Node, TouchEvent } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { BoostPack } from '../../../Net/Web/giftPack/types.ts';
import { askToBuy, keepCurrent } from './confirm.ts';
import type { RechargeItem } from './RechargeItem.ts';

/** The `data` of the buttons. */
export const BOOST_BUTTON = { close: '1', buy: '2', rules: '3' };

/**
 * A pack whose multiple isn't a number counts as 100. The drawing and the rules both use this
 * function, so they agree on the variant.
 */
const multipleOf = ({ multiple }: BoostPack): number => (typeof multiple === 'number' ? multiple : 100);

/** Raises the turret's multiple to 100 or 1000 at once. */
export class SpeedUpGiftPack extends BaseDialog {
  slots: RechargeItem[] = [];
  icon100!: Node;
  icon1000!: Node;
  title100!: Node;
  title1000!: Node;
  firstName!: Label;
  price!: Label;

  override onLoad(): void {
    super.onLoad();
    keepCurrent(this, () => HallModel.speedGiftPackInfo);
  }

  refresh(): void {
    const pack = HallModel.speedGiftPackInfo?.list[0];
    if (!pack) return;
    // There are just two looks: a multiple other than 100 is shown as 1000.
    const hundred = multipleOf(pack) === 100;
    this.icon100.active = this.title100.active = hundred;
    this.icon1000.active = this.title1000.active = !hundred;
    this.firstName.text = hundred ? '直升100倍' : '直升1000倍';
    this.price.text = String(pack.price);
    // the shells aren't shown, because they are used to unlock the multiples
    const goods = Object.entries(pack.goods ?? {}).filter(([key]) => key !== 'o');
    for (const [i, slot] of this.slots.entries()) {
      // The index counts the goods after the filter, so leaving out the shells makes no gap in the
      // slots. Slots without goods are hidden.
      slot.node.active = i < goods.length;
      if (slot.node.active) slot.refresh(...goods[i]);
    }
  }

  onClickCallBack(_event: TouchEvent, button?: string): void {
    const gift = HallModel.speedGiftPackInfo;
    // Without a gift there is nothing to buy or explain, so any button closes the dialog.
    if (button === BOOST_BUTTON.close || !gift) dispatchEvent(AppEvent.VIEW_CLOSE_GIFT_BACK_SPEED_LEVEL);
    else if (button === BOOST_BUTTON.buy) askToBuy(gift, gift.list[0]);
    else dispatchEvent(AppEvent.VIEW_OPEN_GIFT_BACK_SPEED_LEVEL_RULE, multipleOf(gift.list[0]));
  }
}
