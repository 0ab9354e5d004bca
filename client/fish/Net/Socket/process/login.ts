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
import { isBetweenTables } from './rooms.ts';

export function onLogin({ result_id }: Reply): void {
  if (result_id !== 0) return;
  const { isNew } = session;
  session.loggedIn = true;
  const again = session.getReconnectTime() > 0;
  if (again) {
    dispatchEvent(AppEvent.NTF_RECONNECT_SUCCESS);
    // in a room, the reconnecting message stays until the table has been restored
    dispatchEvent(isIn('game') ? AppEvent.REQ_GAME_RECONNECT : AppEvent.VIEW_CLOSE_RECONNECT);
    session.resetReconnectTime();
  }
  // the connection may have been lost before the list of rooms arrived, or the server may still reserve a seat (a hall that is
  // loading sends these requests itself)
  if (isIn('hall') && !BaseModel.bSenceLoding && (isNew || !again || !HallModel.roomList.length)) {
    dispatchEvent(AppEvent.REQ_ROOM_LIST);
    dispatchEvent(AppEvent.REQ_HALL_POOL_INFO);
  }
  // when the hall requested them, there was no connection yet
  if (!again && isIn('hall') && !BaseModel.bSenceLoding) renewDailyTasks();
}

export function onReconnect({ result_id }: Reply): void {
  // the next table information assigns robots again
  RobotModel.reset();
  // the list of rooms also contains the player's new seat
  if (result_id === 0) dispatchEvent(isBetweenTables() ? AppEvent.REQ_ROOM_LIST : AppEvent.VIEW_CLOSE_RECONNECT);
  else if (result_id < 0 && isIn('game')) dispatchEvent(AppEvent.EVT_GET_USER_INFO);
}

/** The account has logged in on another device. */
export function onRepeatLogin(): void {
  session.close();
  if (isIn('game') || isIn('gameLoading') || isIn('hall')) {
    AccountModel.repeatLogin = true;
    dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
  } else dispatchEvent(BaseEvent.NTF_QUIT_GAME);
  AccountModel.repeatLoginStauts = true;
}
