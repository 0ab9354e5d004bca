import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import type { Reply } from '#main/Net/wire';
import { renewDailyTasks } from '../../../Common/entrances.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { session } from '../Session.ts';

export function onLogin({ result_id }: Reply): void {
  if (result_id !== 0) return;
  const { isNew } = session;
  session.loggedIn = true;
  const again = session.getReconnectTime() > 0;
  if (again) {
    dispatchEvent(AppEvent.NTF_RECONNECT_SUCCESS);
    // In a room the overlay stays until the table is back.
    dispatchEvent(isIn('game') ? AppEvent.REQ_GAME_RECONNECT : AppEvent.VIEW_CLOSE_RECONNECT);
    session.resetReconnectTime();
  }
  // The link may have been lost before the rooms came, or with a seat that the server still holds. A loading hall asks for itself.
  if (isIn('hall') && !BaseModel.bSenceLoding && (isNew || !again || !HallModel.roomList.length)) {
    dispatchEvent(AppEvent.REQ_ROOM_LIST);
    dispatchEvent(AppEvent.REQ_HALL_POOL_INFO);
  }
  // the hall asked for them when there was no link yet
  if (!again && isIn('hall') && !BaseModel.bSenceLoding) renewDailyTasks();
}

export function onReconnect({ result_id }: Reply): void {
  // The next table information hands them out again.
  RobotModel.reset();
  if (result_id === 0) dispatchEvent(AppEvent.VIEW_CLOSE_RECONNECT);
  else if (result_id < 0 && isIn('game')) dispatchEvent(AppEvent.EVT_GET_USER_INFO);
}

/** Somebody logged in to this account elsewhere. */
export function onRepeatLogin(): void {
  session.close();
  if (isIn('game') || isIn('gameLoading') || isIn('hall')) {
    AccountModel.repeatLogin = true;
    dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
  } else dispatchEvent(BaseEvent.NTF_QUIT_GAME);
  AccountModel.repeatLoginStauts = true;
}
