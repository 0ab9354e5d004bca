import { dispatchEvent } from '#main/Event/EventWrapper';
import {
  ENUM_EXCHAGNE_TYPE,
  ENUM_GIFT_ID,
  ENUM_GIFT_TYPE,
  ENUM_SHOP_TYPE,
  ENUM_TASK_ARER,
  ENYM_INNER_TYPE,
} from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { HallModel } from '../Models/HallModel.ts';
import { FishFuncOpen } from './FishFuncOpen.ts';
import { prompt } from './prompt.ts';

/** Functions that open a feature, for buttons and links in several places. */

/** Opens the shop. It is shown when the list of products has arrived. */
export function openShop(tab: ENUM_SHOP_TYPE): void {
  HallModel.shopContentType = tab;
  dispatchEvent(AppEvent.WEB_GET_HALL_SHOP_INFO);
}

/** Tells the player that there aren't enough beans for a room, and opens the shop where they are sold. */
export function sellBeans(text = '游戏豆不足，无法进入该渔场!'): void {
  prompt(text);
  openShop(ENUM_SHOP_TYPE.bean);
}

/** Opens the prize exchange. It also requests the backpack, because the exchange compares its prices with it. */
export function openExchange(category = ENUM_EXCHAGNE_TYPE.prop): void {
  dispatchEvent(AppEvent.WEB_GET_KNAPSACK_INFO, false);
  HallModel.ExchangeType = category;
  dispatchEvent(AppEvent.WEB_GET_AND_CREATE_EXCHANGE, category);
}

/** Requests the daily tasks. With `silent`, the response updates the views but opens no dialog. */
export function askForDailyTasks({ silent = false } = {}): void {
  // the player may have asked for the dialog a moment before
  if (!silent) HallModel.slientGetTask = false;
  dispatchEvent(AppEvent.REQ_TASK_SCHEDULE, { area: ENUM_TASK_ARER.daily });
}
/** Updates the daily tasks without opening them. Their red dot and the timer that ends at midnight depend on them. */
export function renewDailyTasks(): void {
  const isOpen = ['fortune_multiple', 'daily_task_multiple'].every(FishFuncOpen.getFuncOpen);
  if (isOpen && HallModel.hallFunSwitch.kDailyTask === 1) askForDailyTasks({ silent: true });
}

/** Updates the month card without opening it. Its red dot and unlimited auto fire depend on it. */
export const renewMonthCard = (): void =>
  dispatchEvent(AppEvent.WEB_UPDATA_MONTHLY_CARD_INFO, { type: ENUM_GIFT_TYPE.monthly, id: ENUM_GIFT_ID.monthly });

export const offerDailyPack = (): void =>
  dispatchEvent(AppEvent.EVT_INNER_LINK, {
    nInnerType: ENYM_INNER_TYPE.kInnerTypeGiftPack,
    nFstLevel: ENUM_GIFT_TYPE.everyDay,
    nSndLevel: ENUM_GIFT_ID.everyDay,
  });

/** The message for a feature that is still locked. Without a multiple from the server, it never opens. */
export function lockedText(func: string): string {
  const multiple = HallModel.getOpenFuncNeedMul(func);
  return multiple == null ? '该功能暂未开放，敬请期待！' : `炮台倍率达到${multiple}即可开启该功能`;
}

/** Opens the fortune dialog on the daily tasks, or on the online gift money while the tasks are locked. */
export function openFortune(): void {
  if (HallModel.hallFunSwitch.kDailyTask === 1 && FishFuncOpen.getFuncOpen('daily_task_multiple')) askForDailyTasks();
  else dispatchEvent(AppEvent.WEB_GET_ONLINE_GIFT_MONEY_INFO, false);
}
