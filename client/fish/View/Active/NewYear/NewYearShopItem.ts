/*
 * Shows one product of the shop with its first reward, prices, discount label and sold-out state.
 * refreshItme also prepares the offer for the payment view and stores it, or null if the product
 * is sold out. onClickItem relies on that field alone: it opens the view with the offer, or tells
 * the player that the limit is reached.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '#main/Net/Web/Account/refusal';
import { showProp, withDays } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { PropInfo } from '../../../Config/rows.ts';
import { ENUM_QUICK_BUY_TYPE, KKSHOPPROPEXCHANGEINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { MysteryEntry } from '../../../Net/Web/activities/types.ts';

const PREMIUM_COIN = 2;

/**
 * A prop with a day value is named by withDays and its amount isn't shown. For others the amount
 * follows the name, as in "namex3".
 */
function nameOf(prop: PropInfo | undefined, amount: number): string {
  if (!prop) return '神秘礼物';
  return prop.day ? withDays(prop) : `${prop.name}x${amount}`;
}

export class NewYearShopItem extends Component {
  pIcon!: Sprite;
  pName!: Label;
  pNewPrice!: Label;
  pOldPrice!: Label;
  pLine!: Node;
  pDisBg!: Node;
  /** Labels for the discounts, starting with the highest. */
  pDiscountBg: Node[] = [];
  pDiscount: Label[] = [];
  speAni!: Node;
  private offer: KKSHOPPROPEXCHANGEINFO | null = null;

  refreshItme(
    { key, goods = {}, cost, price, off, buys = 0, limit, des }: MysteryEntry,
    activityid: number,
    isBargain: boolean,
  ): void {
    // Only the first reward with a count above 0 is shown and sold: { a: 0, b: 3, c: 1 } gives b
    // and 3. If there is none, the amount is 0.
    const [propKey, amount] = Object.entries(goods).find(([, count]) => count > 0) ?? ['', 0];
    const prop = GameConfig.getPropInfoByKey(propKey);
    const isSoldOut = buys >= limit;
    showProp(this.pIcon, prop);
    this.pName.text = nameOf(prop, amount);
    this.pNewPrice.text = String(cost || '');
    this.pOldPrice.text = String(price || '');
    // The line is 10 wider than the old price, so the price text has to be set before.
    this.pLine.width = this.pOldPrice.node.width + 10;
    this.pDisBg.active = isSoldOut;
    this.speAni.active = isBargain && !isSoldOut;

    // The first test that holds selects the label: 3.5 gives 0, 6 gives 2 because 6 < 6 fails, and
    // 10 gives 3. Above 10 the result is -1, which hides all labels and skips the text.
    const style = [off < 4, off < 6, off < 8, off <= 10].indexOf(true);
    for (const [i, badge] of this.pDiscountBg.entries()) badge.active = i === style;
    if (style >= 0) this.pDiscount[style].text = `${off}折`;

    // The limit in the offer is what the player can still buy: 3 with 1 bought leaves 2. An entry
    // without a limit is never sold out and gets -1.
    this.offer = isSoldOut
      ? null
      : Object.assign(new KKSHOPPROPEXCHANGEINFO(), {
          key,
          des,
          activityid,
          type: ENUM_QUICK_BUY_TYPE.kNewYearActive,
          limit: limit ? limit - buys : -1,
          name: prop?.name ?? '',
          product_type: prop?.product_type ?? -1,
          product_amount: amount,
          price_type: PREMIUM_COIN,
          price_amount: cost,
        });
  }

  onClickItem(): void {
    if (this.offer) dispatchEvent(AppEvent.VIEW_OPEN_PAY_PROP_INFO, this.offer);
    else prompt('当前商品到达购买上限了哦，去看看其他商品吧~');
  }
}
