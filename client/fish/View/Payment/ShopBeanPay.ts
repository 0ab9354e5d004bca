import type { Label, Node, TouchEvent } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { ShopConfig } from '#main/Config/ShopConfig';
import type { KKSHOPITEMINFO } from '#main/Core/BaseDef';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { ENUM_SHOP_TYPE } from '../../Core/AppDef.ts';
import { bill } from '../Shop/bill.ts';
import { firstBonus, nobleBonus, yuan } from '../Shop/prices.ts';

/** Shows the content of a pack, and lets the player choose how to pay. */
export class ShopBeanPay extends BaseDialog {
  currency!: Label;
  base!: Label;
  noble!: Label;
  first!: Label;
  extra!: Label;
  total!: Label;
  price!: Label;
  /** The buttons, by payment type. */
  payButtons: Node[] = [];
  private productCode = '';

  override onLoad(): void {
    super.onLoad();
    for (const [type, button] of this.payButtons.entries()) button.active = ShopConfig.isSupportPayType(type);
  }

  setPayGoodsName(pack: KKSHOPITEMINFO): void {
    const goods = ShopConfig.getGoodsInfoConfig()[pack.payname];
    const beans = pack.style !== ENUM_SHOP_TYPE.coin;
    const noble = beans ? nobleBonus('beans', pack.goodsnum) : 0;
    const first = beans ? firstBonus(pack) : 0;
    const extra = beans && !first ? pack.extraNum : 0;
    this.productCode = goods.productCode;
    this.currency.text = beans ? '游 戏 豆' : 'Tamsu  币';
    bill(this.base, pack.goodsnum);
    bill(this.noble, beans ? noble : null);
    bill(this.first, first || null);
    bill(this.extra, extra || null);
    bill(this.total, pack.goodsnum + noble + first + extra);
    bill(this.price, yuan(goods.price));
  }

  onConfirm(_event: TouchEvent, type?: string): void {
    PlatformUtil.payType(Number(type), this.productCode);
    this.onClose();
  }
}
