/*
 * Offers the payment types that the shop configuration supports and starts the payment for one
 * product. `onLoad` hides the unsupported buttons and preselects a type, `setPayGoodsName` sets
 * the product, and `onConfirm` hands both to `PlatformUtil`. The product must be set before the
 * player confirms.
 */
import type { Label, Node, TouchEvent } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { ShopConfig } from '#main/Config/ShopConfig';
import { prompt } from '#main/Net/Web/Account/refusal';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { yuan } from '../Shop/prices.ts';

/** Lets the player choose how to pay for a product. It stays open until the product is delivered. */
export class ShopPayType extends BaseDialog {
  goodsName!: Label;
  price!: Label;
  /** Buttons and check marks, by payment type. */
  payButtons: Node[] = [];
  marks: Node[] = [];
  private chosen = -1;
  private productCode = '';

  override onLoad(): void {
    super.onLoad();
    for (const [type, button] of this.payButtons.entries()) button.active = ShopConfig.isSupportPayType(type);
    // `findIndex` returns -1 if no button is active. Then no mark is shown, and `onConfirm`
    // prompts instead of paying.
    this.payTypeSelect(this.payButtons.findIndex(button => button.active));
  }

  setPayGoodsName(index: number): void {
    // `index` is the position in the goods configuration, not a product code.
    const goods = ShopConfig.getGoodsInfoConfig()[index];
    this.productCode = goods.productCode;
    this.goodsName.text = goods.goodsName;
    this.price.text = yuan(goods.price);
  }

  payTypeSelect(type: number): void {
    this.chosen = type;
    for (const [i, mark] of this.marks.entries()) mark.active = i === type;
  }
  onChoose(_event: TouchEvent, type?: string): void {
    this.payTypeSelect(Number(type));
  }

  onConfirm(): void {
    if (this.chosen < 0) prompt('请选择支付类型');
    else PlatformUtil.payType(this.chosen, this.productCode);
  }
}
