import type { Button, Label, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { prompt } from '#main/Net/Web/Account/refusal';
import { CommonUtil } from '#main/Util/CommonUtil';
import type { Stepper } from '../../Common/Controls/Stepper.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_QUICK_BUY_TYPE, KKPROPCONFIG, KKSHOPPROPEXCHANGEINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FISH_ICON_SHELL } from '../../Core/AppRes.ts';
import { MOST_AT_ONCE } from '../../Net/Web/shop/types.ts';
import { bill } from './bill.ts';
import { getPriceIconRes } from './prices.ts';

/** Lets the player choose an amount and buy a prop, a bundle or a product of the new-year shop. */
export class ShopPropBuyInfo extends BaseDialog {
  icon!: Sprite;
  propName!: Label;
  description!: Label;
  amount!: Label;
  stepper!: Stepper;
  addTenBtn!: Button;
  priceIcon!: Sprite;
  price!: Label;
  coinsLeft!: Label;
  limit!: Label;
  private goods = new KKSHOPPROPEXCHANGEINFO();
  private propType?: string;

  refresh(goods: KKSHOPPROPEXCHANGEINFO): void {
    const prop = GameConfig.getPropInfoByType(goods.product_type) ?? new KKPROPCONFIG();
    this.goods = goods;
    this.propType = prop.propType;
    CommonUtil.updateSpriteFrame(this.icon, prop.res ?? '');
    this.propName.text = prop.name;
    // the description of a bundle is its content
    this.description.text = (goods.extra_pack && goods.product_note) || (prop.des ?? '');
    CommonUtil.updateSpriteFrame(this.priceIcon, getPriceIconRes(goods.price_type) ?? FISH_ICON_SHELL);
    bill(this.coinsLeft, goods.forgeShortcutPay ? ` x${AccountModel.myUserInfo.coin}` : null);
    bill(this.limit, this.isNewYear && goods.limit > 0 ? goods.limit : null);

    const max = goods.limit > 0 ? goods.limit : MOST_AT_ONCE;
    this.stepper.init({
      max,
      changed: count => {
        this.addTenBtn.interactable = count < max;
        this.price.text = String(count * goods.price_amount);
        this.amount.text = `x${count * goods.product_amount}`;
      },
    });
  }

  onAddTenBtn(): void {
    this.stepper.value += 10;
  }

  onBuy(): void {
    const { product_id, price_amount, extra_pack, activityid, key } = this.goods;
    const amount = this.stepper.value;
    if (!this.isNewYear) {
      const purchase = { propId: product_id, amount, propType: this.propType };
      dispatchEvent(extra_pack ? AppEvent.WEB_BUY_SHOP_GIFTS : AppEvent.WEB_PAY_PROP, purchase);
    } else if (AccountModel.myUserInfo.coin < amount * price_amount) prompt('Tamsu币不足了哦，补充点再来购买吧~');
    else {
      dispatchEvent(AppEvent.WEB_BUY_ACTIVE_NEW_YEAR_SHOP, { activityid, index: key, amount });
      this.onClose();
    }
  }

  private get isNewYear(): boolean {
    return this.goods.type === ENUM_QUICK_BUY_TYPE.kNewYearActive;
  }
}
