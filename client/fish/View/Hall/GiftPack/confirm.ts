import type { Component } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { OPEN_WAY } from '../../../Core/AppDef.ts';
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

/** Opens the confirmation, which is the same for all packs. */
export const askToBuy = (...what: Parameters<typeof purchaseOf>): void =>
  dispatchEvent(AppEvent.VIEW_OPEN_GIFT_BACK_BUY_SEC_CONFIRM, purchaseOf(...what));

/** Requests the gift pack again after network problems, while its dialog is open. */
export function keepCurrent(view: Component, gift: () => Pick<Gift, 'id' | 'type'> | null): void {
  const ask = (): void => {
    const { type, id } = gift() ?? {};
    if (type !== undefined && id !== undefined)
      dispatchEvent(AppEvent.WEB_GET_GIFT_INFO, { type, id, way: OPEN_WAY.ONLY_UPDTAT });
  };
  hearWhileAlive(view, { NTF_CAUGHT_UP: ask });
}
