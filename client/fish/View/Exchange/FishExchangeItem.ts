import { Component, type Label, type Node, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { showProp } from '../../Common/propLooks.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_EXCHAGNE_TYPE, KKEXCCFG, STYPE_TAG } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import {
  FISG_EXCHANGE_NEW_PRODUCT_ICON,
  FISG_EXCHANGE_PROMOTION_ICON,
  FISG_EXCHANGE_PROMOTION5_ICON,
} from '../../Core/AppRes.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { exchangedText, ownedFor, showGood, stockText, UNLIMITED } from './goods.ts';

const BADGES: Partial<Record<STYPE_TAG, string>> = {
  [STYPE_TAG.DISCOUNT]: FISG_EXCHANGE_PROMOTION_ICON,
  [STYPE_TAG.DISCOUNT5]: FISG_EXCHANGE_PROMOTION5_ICON,
  [STYPE_TAG.ONENEW]: FISG_EXCHANGE_NEW_PRODUCT_ICON,
};
const [WHITE, YELLOW] = [0xffffff, 0xfdff5d];

/** A product in the prize exchange. */
export class FishExchangeItem extends Component {
  icon!: Sprite;
  nameLabel!: Label;
  stock!: Label;
  exchanged!: Label;
  priceIcon!: Sprite;
  price!: Label;
  originalPrice!: Label;
  strikeLine!: Node;
  badge!: Sprite;
  soldOut!: Node;
  buyDesc!: Label;
  private good = new KKEXCCFG();
  /** Whether the product is paid with a special token that is only available in an activity. */
  private isLimited = false;
  private tab = -1;

  updateView(category: ENUM_EXCHAGNE_TYPE, good: KKEXCCFG, tab: number): void {
    this.isLimited = category === ENUM_EXCHAGNE_TYPE.award;
    this.tab = tab;
    showGood(this.icon, good);
    if (good.price_amount && !this.isLimited) this.showPrice(good);
    if (good.product_amount > 0) this.nameLabel.text = good.product_name;
    this.upDataSilent(good);
  }

  upDataSilent(good: KKEXCCFG): void {
    this.good = good;
    this.stock.text = stockText(this.isLimited ? UNLIMITED : good.exc_limit.all_left);
    this.soldOut.active = !this.isLimited && good.exc_limit.all_left === 0;
    this.exchanged.text = exchangedText(good.exc_limit.all_exc);
    if (!this.isLimited) return;
    const owns = ownedFor(good) > 0;
    this.buyDesc.text = owns ? '兑换' : '活动限定';
    this.buyDesc.fill = owns ? WHITE : YELLOW;
  }

  onMenuClick(): void {
    const good = HallModel.getExchangeItemInfo(this.good.product_id);
    if (good) dispatchEvent(AppEvent.VIEW_OPEN_EXCHANGE_INFO_DETAIL, Object.assign(good, { prop: this.tab }));
  }

  private showPrice({ price_type, price_amount, price_original_amount, exchange_style }: KKEXCCFG): void {
    const currency = GameConfig.getPropInfoByType(price_type);
    if (!currency?.res) return;
    showProp(this.priceIcon, currency);
    this.price.text = MoneyUtil.getCalculateMoneyTwoValid(price_amount);
    CommonUtil.updateSpriteFrame(this.badge, BADGES[exchange_style] ?? '');
    if (exchange_style !== STYPE_TAG.DISCOUNT && exchange_style !== STYPE_TAG.DISCOUNT5) return;
    this.originalPrice.node.active = true;
    this.originalPrice.text = MoneyUtil.getCalculateMoneyTwoValid(price_original_amount);
    this.strikeLine.width = this.originalPrice.node.width + 6;
  }
}
