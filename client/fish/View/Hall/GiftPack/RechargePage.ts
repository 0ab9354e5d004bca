import { Component, type Label, type Node } from '#engine';
import { make, type Template } from '../../../Common/template.ts';
import type { RechargeOffer } from '../../../Net/Web/giftPack/types.ts';
import { RechargeItem } from './RechargeItem.ts';

export class RechargePage extends Component {
  /** Pictures and titles of the offers, by style. */
  letIconList: Node[] = [];
  titleList: Node[] = [];
  limit!: Label;
  price!: Label;
  rate!: Label;
  contentLayout!: Node;
  awardItem!: Template;
  buyBtn!: Node;

  /** Offers without a style have no pictures, but they have to show their price. */
  updateInfo({ price, limit, ebate, goods }: RechargeOffer, style: number): void {
    for (const list of [this.letIconList, this.titleList])
      for (const [i, picture] of list.entries()) picture.active = i === style;
    this.price.text = String(price);
    this.limit.text = limit;
    this.rate.text = `${Math.round(100 * ebate)}%`;
    for (const [key, amount] of Object.entries(goods ?? {})) {
      const item = make(this.awardItem);
      this.contentLayout.add(item);
      item.get(RechargeItem)!.refresh(key, amount);
    }
  }
}
