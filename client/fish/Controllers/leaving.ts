import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_TASK_ARER } from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import type { Reminder } from '../Core/Event/data.ts';
import { HallModel } from '../Models/HallModel.ts';

const ACTIVITY = 'hall/hallVORN/fish_hall_active_icon_vorn';
const FORTUNE = 'hall/hallVORN/fish_hall_find_money_icon_vorn';

/** Returns one thing that the player can collect in the fortune dialog. Daily tasks come first. */
function checkFortune(): Reminder[] {
  if (HallModel.isDailyTaskCanGet()) {
    // while this flag is set, the response only updates the tasks, and doesn't open a dialog
    const fun = (): void => {
      HallModel.slientGetTask = false;
    };
    return [{ icon: FORTUNE, event: AppEvent.REQ_TASK_SCHEDULE, userData: { area: ENUM_TASK_ARER.daily }, fun }];
  }
  if (HallModel.checkWishRedDot()) return [{ icon: FORTUNE, event: AppEvent.WEB_GET_WISH_INFO, userData: false }];
  if (HallModel.checkFishingRedDot()) return [{ icon: FORTUNE, event: AppEvent.WEB_GET_FISHING_INFO, userData: false }];
  return [];
}

/** Returns what the player can still collect before leaving. */
export function checkExitMsg(): Reminder[] {
  const id = HallModel.isHaveActiveGifts();
  const userData = { isOpenDialog: true, type: 1, id };
  const gifts = id === -1 ? [] : [{ icon: ACTIVITY, event: AppEvent.WEB_GET_ACTIVE_LIST_INFO, userData }];
  return [...gifts, ...checkFortune()];
}

export function leaveHall(): void {
  const func = (): void => dispatchEvent(BaseEvent.NTF_QUIT_GAME);
  const info = checkExitMsg();
  if (info.length) dispatchEvent(AppEvent.VIEW_OPEN_EXIT_DIALOG, { info, func });
  else func();
}
