/*
 * Draws the card of one prop and opens the matching dialog on a tap. The pack from refresh stays
 * with the card, and later changes of the number are written into it, so a tap works with the
 * current amount.
 */
import { Component, type Label, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { propTitle, showCard } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { KKPACKINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';

export class KnapsackItem extends Component {
  card!: Sprite;
  icon!: Sprite;
  propName!: Label;
  propNum!: Label;
  private pack = new KKPACKINFO();

  refresh(pack: KKPACKINFO): void {
    this.pack = pack;
    const prop = GameConfig.newGetPropInfoByType(this.getProductType());
    this.propName.text = prop ? propTitle(prop) : '神秘礼物';
    showCard(this, prop);
    this.refreshPropNum(pack.productAmount ?? 0);
  }
  refreshPropNum(count: number): void {
    // The pack given to refresh is changed itself, not a copy, because onClick reads the amount
    // from it and passes it on.
    this.pack.productAmount = count;
    this.propNum.text = String(count);
  }
  getProductType(): number {
    return this.pack.productType ?? -1;
  }

  onClick(): void {
    const { product_batch, productAmount: myAmount } = this.pack;
    // Batch use also needs an amount above 0. With none left, the tap opens the ordinary dialog.
    if (product_batch === 1 && myAmount)
      dispatchEvent(AppEvent.VIEW_OPEN_KNAPSACK_BATCH_USE, { product_type: this.getProductType(), myAmount });
    else dispatchEvent(AppEvent.VIEW_OPEN_KNAPSACK_INFO_DIALOG, this.pack);
  }
}
