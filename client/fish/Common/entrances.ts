import { dispatchEvent } from '#main/Event/EventWrapper';
import {
  ENUM_EXCHAGNE_TYPE,
  ENUM_GIFT_ID,
  ENUM_GIFT_TYPE,
  type ENUM_SHOP_TYPE,
  ENUM_TASK_ARER,
  ENYM_INNER_TYPE,
} from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { HallModel } from '../Models/HallModel.ts';
import { FishFuncOpen } from './FishFuncOpen.ts';

/** Ways into features that several places offer. */

/** The shop opens only through its catalogue. */
export function openShop(tab: ENUM_SHOP_TYPE): void {
  HallModel.shopContentType = tab;
  dispatchEvent(AppEvent.WEB_GET_HALL_SHOP_INFO);
}

/** The exchange sets its prices against the backpack. */
export function openExchange(category = ENUM_EXCHAGNE_TYPE.prop): void {
  dispatchEvent(AppEvent.WEB_GET_KNAPSACK_INFO, false);
  HallModel.ExchangeType = category;
  dispatchEvent(AppEvent.WEB_GET_AND_CREATE_EXCHANGE, category);
}

/** A silent answer refreshes the views and opens nothing. */
export function askForDailyTasks({ silent = false } = {}): void {
  // the player may have asked a moment before
  if (!silent) HallModel.slientGetTask = false;
  dispatchEvent(AppEvent.REQ_TASK_SCHEDULE, { area: ENUM_TASK_ARER.daily });
}
/** Keeps the daily tasks current without opening them: their red dot depends on it, and the timer that ends at midnight. */
export function renewDailyTasks(): void {
  const isOpen = ['fortune_multiple', 'daily_task_multiple'].every(FishFuncOpen.getFuncOpen);
  if (isOpen && HallModel.hallFunSwitch.kDailyTask === 1) askForDailyTasks({ silent: true });
}

/** Keeps the month card current without opening it: its red dot and unlimited auto fire depend on it. */
export const renewMonthCard = (): void =>
  dispatchEvent(AppEvent.WEB_UPDATA_MONTHLY_CARD_INFO, { type: ENUM_GIFT_TYPE.monthly, id: ENUM_GIFT_ID.monthly });

export const offerDailyPack = (): void =>
  dispatchEvent(AppEvent.EVT_INNER_LINK, {
    nInnerType: ENYM_INNER_TYPE.kInnerTypeGiftPack,
    nFstLevel: ENUM_GIFT_TYPE.everyDay,
    nSndLevel: ENUM_GIFT_ID.everyDay,
  });

/** What the player is told of a function that is still locked. */
export const lockedText = (func: string): string => `炮台倍率达到${HallModel.getOpenFuncNeedMul(func)}即可开启该功能`;

/** The fortune opens on its tasks, and on the online money as long as they are locked. */
export function openFortune(): void {
  if (HallModel.hallFunSwitch.kDailyTask === 1 && FishFuncOpen.getFuncOpen('daily_task_multiple')) askForDailyTasks();
  else dispatchEvent(AppEvent.WEB_GET_ONLINE_GIFT_MONEY_INFO, false);
}
