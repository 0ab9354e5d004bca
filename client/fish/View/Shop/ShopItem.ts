import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { ENUM_SHOP_TYPE } from '../../Core/AppDef.ts';
import { cardOf, type Ware } from './cards.ts';

const ACTIVITY_BROWN = 0x9c4a01;
const CREAM = 0xfff6d8;
/** Position and size of the picture if there is a label below it. */
const ABOVE_FLAG = { y: 24, scale: 0.8 };
/** How much wider a label is than its text. */
const FLAG_ROOM = 30;

/** Shows a text on its label, and adjusts the width of the label. */
function showFlag(label: Label, text?: string): void {
  const flag = label.node.parent!;
  flag.active = !!text;
  label.text = text ?? '';
  flag.width = label.node.width + FLAG_ROOM;
}

/** A card in the shop or in the turret dialog. */
export class ShopItem extends Component {
  /** Background for products that can be bought, and for those that can't. */
  blueCard!: Node;
  yellowCard!: Node;
  icon!: Sprite;
  nameLabel!: Label;
  priceIcon!: Sprite;
  priceWords!: Label;
  price!: Label;
  originalPrice!: Label;
  strikeLine!: Node;
  bonusTag!: Label;
  doubleTag!: Label;
  limitTag!: Label;
  private tab = ENUM_SHOP_TYPE.recommend;
  private ware: Ware | null = null;
  private callback: ((tab: ENUM_SHOP_TYPE, ware: Ware) => void) | null = null;

  setCallback(callback: (tab: ENUM_SHOP_TYPE, ware: Ware) => void): void {
    this.callback = callback;
  }

  refreshData(tab: ENUM_SHOP_TYPE, ware: Ware): void {
    this.tab = tab;
    this.ware = ware;
    const card = cardOf(tab, ware);
    this.blueCard.active = !card.special;
    this.yellowCard.active = !!card.special;
    if (card.special)
      for (const label of [this.nameLabel, this.priceWords]) Object.assign(label, { fill: ACTIVITY_BROWN, stroke: CREAM });
    CommonUtil.updateSpriteFrame(this.icon, card.picture ?? '');
    if (card.bonus || card.double) Object.assign(this.icon.node, ABOVE_FLAG);
    this.nameLabel.text = card.name ?? '';

    this.priceIcon.node.active = !!card.currency;
    CommonUtil.updateSpriteFrame(this.priceIcon, card.currency ?? '');
    this.priceWords.text = card.words ?? '';
    this.price.text = card.price ?? '';
    this.originalPrice.node.active = !!card.before;
    this.originalPrice.text = card.before ?? '';
    this.strikeLine.width = this.originalPrice.node.width;

    showFlag(this.bonusTag, card.bonus);
    showFlag(this.doubleTag, card.double);
    showFlag(this.limitTag, card.limit);
  }

  onClick(): void {
    if (this.ware) this.callback?.(this.tab, this.ware);
  }
}
