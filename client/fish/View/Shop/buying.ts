import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { fill } from '#main/Net/Commands/CommonParser';
import { prompt } from '#main/Net/Web/Account/refusal';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import {
  ENUM_PRICE_TYPE,
  ENUM_SHOP_TYPE,
  KKSHOPBATTERYSINFO,
  KKSHOPCONCHINFO,
  KKSHOPPROPEXCHANGEINFO,
} from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GameModel } from '../../Models/GameModel.ts';
import type { Ware } from './cards.ts';

/** Buys shells. If the player doesn't have enough money, a pack with the missing amount is offered. */
function buyShells(pack: KKSHOPCONCHINFO): void {
  const forBeans = pack.price_type === ENUM_PRICE_TYPE.bean;
  const { myId, myUserInfo } = AccountModel;
  // this has to be the same balance as in the bar above the shop
  const short = pack.price_amount - (forBeans ? GameModel.getUserBeanNum(myId) : myUserInfo.coin);
  if (short > 0) {
    const payData = forBeans ? GameConfig.getSuitBeanPay(short) : GameConfig.getSuitCoinPay(short);
    if (payData) dispatchEvent(AppEvent.VIEW_OPEN_FISH_QUICK_TOP_UP, { type: forBeans ? 1 : 2, payData });
    else prompt(forBeans ? '游戏豆不足，兑换失败' : 'Tamsu币不足，兑换失败');
  } else if (forBeans) dispatchEvent(AppEvent.VIEW_OPEN_SHELL_EXCHANGE_CONFIRM, { type: 1, payData: pack });
  else dispatchEvent(AppEvent.VIEW_OPEN_SHOP_BATCH_INFO_DLG, pack);
}

/** Starts the purchase of a card on this tab. */
export function buy(tab: ENUM_SHOP_TYPE, ware: Ware): void {
  if ('payname' in ware) PlatformUtil.startPay(Object.assign(ware, { style: tab }));
  else if (tab === ENUM_SHOP_TYPE.shell) buyShells(fill(new KKSHOPCONCHINFO(), ware));
  else if (tab === ENUM_SHOP_TYPE.battery)
    dispatchEvent(AppEvent.VIEW_OPEN_PAY_BATTERY_INFO, fill(new KKSHOPBATTERYSINFO(), ware));
  else {
    const extra_pack = tab === ENUM_SHOP_TYPE.recommend;
    dispatchEvent(AppEvent.VIEW_OPEN_PAY_PROP_INFO, fill(new KKSHOPPROPEXCHANGEINFO(), { ...ware, extra_pack }));
  }
}
