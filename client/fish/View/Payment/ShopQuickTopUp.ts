/*
 * Fills a small dialog with one pack and pays for it on request. `refresh` takes the shortage and
 * the pack from the event, works out the bonuses and keeps the pack for `recharge`, which starts
 * the payment and asks for the dialog to be closed.
 */
import type { Label, Node, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { KKSHOPITEMINFO } from '#main/Core/BaseDef';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { ENUM_SHOP_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FISH_ICON_GAME_BEAN, FISH_ICON_TAMSU_COINS } from '../../Core/AppRes.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { firstBonus, nobleBonus, noblePercent } from '../Shop/prices.ts';

const BEANS_SHORT = 1;
const NOBLE_YELLOW = 0xffff07;

/** Offers a pack to a player who doesn't have enough beans or premium coins. */
export class ShopQuickTopUp extends BaseDialog {
  title!: Label;
  tip!: Label;
  icon!: Sprite;
  doubleIcon!: Node;
  amount!: Label;
  price!: Label;
  private pack = new KKSHOPITEMINFO();

  refresh({ type, payData: pack }: Events['VIEW_OPEN_FISH_QUICK_TOP_UP']): void {
    const beans = type === BEANS_SHORT;
    const name = beans ? '游戏豆' : 'Tamsu币';
    // Only beans earn bonuses. For coins both stay 0, so the tip asks for a top-up and the double
    // icon is hidden.
    const noble = beans ? nobleBonus('beans', pack.goodsnum) : 0;
    const first = beans ? firstBonus(pack) : 0;
    // `Object.assign` changes the pack of the event itself and returns it, so `recharge` pays with
    // that same object, including its `style`.
    this.pack = Object.assign(pack, { style: beans ? ENUM_SHOP_TYPE.bean : ENUM_SHOP_TYPE.coin });
    this.title.text = `${name}不足`;
    this.tip.text = noble
      ? `贵族${HallModel.getMyNobleLevel()}赠送${noblePercent('beans')}%`
      : `${name}不足，充值一笔${name}再来吧`;
    if (noble) this.tip.fill = NOBLE_YELLOW;
    CommonUtil.updateSpriteFrame(this.icon, beans ? FISH_ICON_GAME_BEAN : FISH_ICON_TAMSU_COINS);
    this.doubleIcon.active = first > 0;
    // The total includes the bonuses: 1000 with a noble bonus of 50 and a first bonus of 1000
    // shows 2050.
    this.amount.text = String(pack.goodsnum + noble + first);
    // The price is in fen, so 600 is shown as ￥6元.
    this.price.text = `￥${pack.price / 100}元`;
  }

  recharge(): void {
    PlatformUtil.startPay(this.pack);
    dispatchEvent(AppEvent.VIEW_CLOSE_FISH_QUICK_TOP_UP);
  }
}
