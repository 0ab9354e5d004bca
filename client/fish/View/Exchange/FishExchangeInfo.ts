import type { Button, Label, Node, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { Stepper } from '../../Common/Controls/Stepper.ts';
import { prompt } from '../../Common/prompt.ts';
import { showProp } from '../../Common/propLooks.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_EXCHAGNE_TYPE, KKEXCCFG } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { Delivery } from '../../Net/Web/exchange/types.ts';
import { confirmAddress } from './Address/confirmAddress.ts';
import { ownedFor, showGood, stockText, UNLIMITED } from './goods.ts';

const { phone_charge, product, award, warhead } = ENUM_EXCHAGNE_TYPE;
const MOST = 50;
/** How much higher the controls are if there is no stepper above them. */
const RAISED = 45;
const folded = MoneyUtil.getCalculateMoney;

const isUncapped = ({ exc_limit }: KKEXCCFG): boolean => [exc_limit.user_left, exc_limit.user_total].includes(UNLIMITED);

/** The reason why the product isn't available, regardless of the player's money. Empty if it is available. */
function whyGone({ category, exc_limit }: KKEXCCFG): string {
  if (category === award || category === warhead) return '';
  if (exc_limit.all_left === 0) return '商品没有库存啦，等明个vav进货再来吧';
  return exc_limit.user_left === 0 ? '您剩余兑换次数为0，无法兑换' : '';
}

/** A product with its limits, and the button to exchange it. */
export class FishExchangeInfo extends BaseDialog {
  icon!: Sprite;
  nameLabel!: Label;
  note!: Label;
  infoBtn!: Node;
  hadNum!: Label;
  hadIcon!: Sprite;
  limits!: Label;
  counter!: Node;
  stepper!: Stepper;
  addTenBtn!: Button;
  /** Contains the controls for both ways to pay, and the messages about missing items. */
  controls!: Node;
  btnExchange!: Node;
  buyBtn!: Node;
  priceIcon!: Sprite;
  price!: Label;
  curFuCardNum!: Label;
  foCradNotEnough!: Label;
  message!: Label;
  private good = new KKEXCCFG();

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_UPDATA_PROUDCT_NUM: ({ exc_cfg }) => {
        const fresh = exc_cfg.find(({ product_id }) => product_id === this.good.product_id);
        if (fresh) this.updateView(fresh);
      },
      NTF_UPDATE_PROP: () => this.updateView(this.good),
      NTF_GET_ADDRESS_SUCCEED: () => {
        confirmAddress({ product_id: this.good.product_id });
        this.onClose();
      },
    });
  }

  updateView(good: KKEXCCFG): void {
    this.good = good;
    const { category, exc_limit: limit } = good;
    const currency = GameConfig.getPropInfoByType(good.price_type);
    showGood(this.icon, good);
    showProp(this.priceIcon, currency);
    showProp(this.hadIcon, currency);
    this.note.text = good.product_note;
    this.infoBtn.active = category === phone_charge || category === award;
    this.hadNum.node.active = category === warhead;
    this.hadNum.text = `当前拥有${' '.repeat(10)}${ownedFor(good)}个`;

    const single = category === product || category === award;
    if (isUncapped(good)) this.limits.text = single ? '该商品无兑换次数上限' : '';
    else this.limits.text = `${stockText(limit.all_left)}\n今日可兑${limit.user_left}件，每日0点刷新`;
    this.counter.active = isUncapped(good) && !single && limit.batch_buy;
    this.controls.y = this.counter.active ? 0 : RAISED;
    this.stepper.init({
      max: this.counter.active ? MOST : 1,
      value: this.stepper.value,
      changed: count => this.showCount(count),
    });
  }

  onAddTenBtn(): void {
    this.stepper.value += 10;
  }

  onBuyBtn(): void {
    const { good } = this;
    const needed = good.exc_limit.min_noble;
    const level = HallModel.getMyNobleLevel();
    if (needed > 0 && level > 0 && HallModel.getMyNobleState()) return prompt('兑换该商品需要激活贵族哦！');
    if (level < needed) return prompt(`兑换该商品需要激活贵族${needed}哦！`);
    const counted = [Delivery.prop, Delivery.giftCard].includes(good.exchange_type);
    if (counted) good.amount = this.stepper.value;
    if (counted || [Delivery.credit, Delivery.parcel].includes(good.exchange_type))
      dispatchEvent(AppEvent.REQ_EXCHANGE_PRODUCT, good);
    this.onClose();
  }

  onMenuClick(): void {
    if (this.good.category === phone_charge) dispatchEvent(AppEvent.VIEW_OPEN_EXCHANGE_STAIR);
    else if (this.good.category === award) dispatchEvent(AppEvent.VIEW_OPEN_PRODUCT_EXPLAIN);
  }

  private showCount(count: number): void {
    const { good } = this;
    const cost = count * good.price_amount;
    const missing = cost - ownedFor(good);
    this.nameLabel.text = good.product_name.replace(folded(good.product_amount), folded(count * good.product_amount));
    this.price.text = this.counter.active ? folded(cost) : String(cost);
    for (const button of [this.stepper.plus, this.addTenBtn]) button.interactable = count < MOST && missing <= 0;

    this.message.text = whyGone(good);
    const onSale = !this.message.text;
    this.btnExchange.active = onSale && missing <= 0 && good.category === award;
    this.buyBtn.active = onSale && missing <= 0 && good.category !== award;
    this.curFuCardNum.node.active = this.foCradNotEnough.node.active = onSale && missing > 0;
    if (missing > 0) this.showShortfall(missing);
  }

  private showShortfall(missing: number): void {
    const { name = '', key = '' } = GameConfig.getPropInfoByType(this.good.price_type) ?? {};
    const unit = key === 'ec' ? '张' : '个';
    this.curFuCardNum.text = `当前${name}${ownedFor(this.good)}${unit}`;
    this.foCradNotEnough.text = `很遗憾${name}缺少${missing}${unit}，无法兑换`;
  }
}
