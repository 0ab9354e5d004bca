import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { GiftPurchase } from '../../../Core/Event/data.ts';
import type { Gift, GiftItem } from '../../../Net/Web/giftPack/types.ts';

export const purchaseOf = (
  { id, type }: Pick<Gift, 'id' | 'type'>,
  { productid, price }: Omit<GiftItem, 'goods'>,
): GiftPurchase => ({
  giftid: id,
  type,
  productid,
  price,
});

/** Every pack is bought through the same question. */
export const askToBuy = (...what: Parameters<typeof purchaseOf>): void =>
  dispatchEvent(AppEvent.VIEW_OPEN_GIFT_BACK_BUY_SEC_CONFIRM, purchaseOf(...what));
