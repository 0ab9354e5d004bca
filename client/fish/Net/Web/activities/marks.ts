import { dispatchEvent } from '#main/Event/EventWrapper';
import { ENUM_ACTIVE_TYPE, ENUM_RED_DOT_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';

export const READ = 1;
export const AWARDS = 2;

export const showCenterDot = (): void =>
  dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.active, isShow: HallModel.isHaveRedRotActive() });

export const showCarnivalDot = (): void =>
  dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.newPlayer, isShow: HallModel.isHaveRedRotNewPlayer() });

/** Updates the welcome page in the list of the carnival. It has the type of a message, and the other pages that of activities. */
export function changeWelcome(id: number, changeType: number): void {
  HallModel.changeCarnivaActiveListStauts({ id, changeType, nType: ENUM_ACTIVE_TYPE.message });
  showCarnivalDot();
}

export function markRead(id: number, nType: ENUM_ACTIVE_TYPE): void {
  if (nType === ENUM_ACTIVE_TYPE.newPlayer) {
    HallModel.changeCarnivaActiveListStauts({ id, changeType: READ, nType: ENUM_ACTIVE_TYPE.active });
    showCarnivalDot();
  } else {
    HallModel.changeActiveListStauts({ id, changeType: READ, nType });
    showCenterDot();
  }
}

/** Subtracts claimed awards of an activity from the red dots. */
export function upDataHallRedDotGetAward(activeId: number, subNum = 1): void {
  const change = { id: activeId, changeType: AWARDS, nType: ENUM_ACTIVE_TYPE.active, subNum };
  HallModel.changeActiveListStauts(change);
  showCenterDot();
  HallModel.changeCarnivaActiveListStauts(change);
  showCarnivalDot();
  dispatchEvent(AppEvent.NTF_UPDATA_RED_DOT_IN_GAME, { activeId, subNum });
}

/** Loads the list again that contains an expired page. */
export function askForListAgain(type?: ENUM_ACTIVE_TYPE): void {
  const event = type === ENUM_ACTIVE_TYPE.newPlayer ? AppEvent.WEB_GET_CARNIVAL_LIST_INFO : AppEvent.WEB_GET_ACTIVE_LIST_INFO;
  dispatchEvent(event, { isOpenDialog: true, type, again: true });
}
