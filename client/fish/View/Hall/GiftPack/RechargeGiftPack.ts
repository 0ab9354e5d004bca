/*
 * Supplies the pages of the recharge offers: the base class makes each page, and RechargePage
 * fills it in the style that belongs to the price.
 */
import type { Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { RechargeOffer } from '../../../Net/Web/giftPack/types.ts';
import { PagedGiftPack } from './PagedGiftPack.ts';
import { RechargePage } from './RechargePage.ts';

/** Prices with their own style, in the order of the styles. */
const PRICES = [100, 600, 1200, 3000];

/** Offers that contain more than their price. */
export class RechargeGiftPack extends PagedGiftPack<RechargeOffer> {
  protected details() {
    return HallModel.rechargeGiftPackInfo;
  }
  protected fill(node: Node, offer: RechargeOffer): Node {
    const page = node.get(RechargePage)!;
    page.updateInfo(offer, this.findIndexByPrice(offer.price));
    // The base class puts the offer's index on this button, so the click has to come from it.
    return page.buyBtn;
  }

  /**
   * The price has to match exactly: 600 gives style 1, while 500 gives -1, which matches no
   * picture or title.
   */
  findIndexByPrice = (price: number): number => PRICES.indexOf(price);

  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_GIFT_PACK_RO);
  }
}
