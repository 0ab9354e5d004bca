import { dispatchEvent } from '#main/Event/EventWrapper';
import { LUCK_ENUM_TYPE, OPEN_WAY } from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { HallModel } from '../Models/HallModel.ts';
import { renewDailyTasks, renewMonthCard } from './entrances.ts';
import { FishFuncOpen } from './FishFuncOpen.ts';

const ON = 1;

/** Requests everything that the red dots depend on. The responses open no dialogs. */
export function renewRedDots(): void {
  const { kActivity, kWish, kAngling } = HallModel.hallFunSwitch;
  const fortune = FishFuncOpen.getFuncOpen('fortune_multiple');

  if (kActivity === ON) dispatchEvent(AppEvent.WEB_GET_ACTIVE_LIST_INFO);
  // the boards are counted from 1
  if (fortune && HallModel.luckDrawSwitch.includes(LUCK_ENUM_TYPE.everyDay + 1)) dispatchEvent(AppEvent.WEB_UPDATA_LUCK_DRAW_RED);
  renewMonthCard();
  renewDailyTasks();
  if (fortune && kWish === ON) dispatchEvent(AppEvent.WEB_GET_WISH_AWARD_DETAIL, true);
  if (fortune && kAngling === ON) dispatchEvent(AppEvent.WEB_GET_FISHING_INFO, true);
  if (fortune) dispatchEvent(AppEvent.WEB_GET_ONLINE_GIFT_MONEY_INFO, true);
  dispatchEvent(AppEvent.WEB_GET_MAIL_LIST_INFO);
  dispatchEvent(AppEvent.WEB_GET_SIGN_INFO, OPEN_WAY.ONLY_GET_INFO);
  dispatchEvent(AppEvent.WEB_GET_CARNIVAL_LIST_INFO);
}
