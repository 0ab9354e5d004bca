import { BaseEvent } from '#main/Core/BaseEvent';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { keepScreenOn } from '#platform';
import {
  ENUM_KICK_RESON,
  ENUM_NEW_PLAYER_GUIDE_ID,
  ENUM_TABLE_EVENT,
  type KKPLAYERBOARDINFO,
  type KKUSERTABLESTATUS,
  SKILL_ID,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { MainLayer } from '../../../MainLayer.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';

/** Calls `act` with the seat of a player. Does nothing if the player isn't at the table. */
export function atSeatOf(userId: number, act: (seat: number) => void): void {
  const seat = GameModel.seatOf(userId);
  if (seat !== null) act(seat);
}

/** Updates a player's turret. */
export function applyBoard(room: MainLayer, seat: number, board: KKPLAYERBOARDINFO): void {
  const { field, seats } = room;
  field.setPlayerBoard(seat, board.bullet_num);
  seats.onPlayerMultiple(seat, board.canon_mul, false);
  seats.onPlayerPower(seat, board.canon_pow, false);
  seats.onPlayerAntiAddict(seat, board);
  takeWeapon(room, seat, board);
  const guide = seat === GameModel.myRealSeat && NewPlayerGuideModel.checkForceCanGuide(ENUM_NEW_PLAYER_GUIDE_ID.game);
  if (guide) dispatchEvent(AppEvent.NTF_SHOW_GAME_FIRE_GUIDE);
}

function takeWeapon({ seats }: MainLayer, player: number, { wh, as }: KKPLAYERBOARDINFO): void {
  if (wh && wh !== -1) return dispatchEvent(AppEvent.NTF_SWITH_WAR_HEAD_OR_TURRET, { state: 1, player, whType: wh });
  if (!as || as === -1) return dispatchEvent(AppEvent.NTF_SWITH_WAR_HEAD_OR_TURRET, { state: 2, player });
  seats.onSwitchArms(player, as);
}

export function showTableEvent(room: MainLayer, { userId, eventType, reason }: KKUSERTABLESTATUS): void {
  switch (eventType) {
    case ENUM_TABLE_EVENT.table_event_user_info:
      return showUser(room, userId);
    case ENUM_TABLE_EVENT.table_event_table_info:
      return showRow(room, userId);
    case ENUM_TABLE_EVENT.table_event_leave_table:
    case ENUM_TABLE_EVENT.table_event_force_quit:
      return room.delPlayer(userId);
    case ENUM_TABLE_EVENT.table_event_kick_off:
      room.delPlayer(userId);
      if (reason) showKick(room, userId, reason);
  }
}

function showUser({ seats }: MainLayer, userId: number): void {
  const seat = GameModel.seatOf(userId);
  if (seat === null) return;
  seats.updateTurret(seat, GameModel.userList.get(userId)!.userInfo.battery);
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, userId);
  if (RobotModel.getRobotIsBankrupt(userId)) RobotModel.changeRobotState(userId);
}

function showRow({ seats }: MainLayer, userId: number): void {
  const user = GameModel.userList.get(userId);
  const row = GameModel.tablePlayerInfo.get(userId);
  if (user && row && row.user_id !== -1) seats.initPlayerInfo(row.seat_no, user.userInfo);
}

const toHall = (): void => dispatchEvent(AppEvent.EVT_GET_USER_INFO);

const KICKS: Partial<Record<ENUM_KICK_RESON, Events['VIEW_OPEN_COMMONERROR']>> = {
  [ENUM_KICK_RESON.kick_reason_system_dissolve]: {
    text: '<color=#ffffff>来了一波鱼把房间挤满啦，正在清理中</c>\n<color=#fff956>(请重新进入房间)</color>',
    btnTxt: '退出',
    call: toHall,
  },
  [ENUM_KICK_RESON.kick_reason_system_maintain]: {
    text: '<color=#ffffff>服务器有一大群vav来拜访，正在清理中</c>\n<color=#fff956>(请退出后重新进入游戏)</color>',
    btnTxt: '退出',
    call: () => dispatchEvent(BaseEvent.NTF_QUIT_GAME),
  },
  [ENUM_KICK_RESON.kick_reason_team_close]: {
    text: '<color=#ffffff>小队已解散，您被请出本桌</c>\n<color=#fff956>(温馨提示：劳逸结合，休息会再来)</color>',
    btnTxt: '确认',
    call: toHall,
  },
};

function showKick({ field }: MainLayer, userId: number, reason: ENUM_KICK_RESON): void {
  if (reason === ENUM_KICK_RESON.kick_reason_long_time_no_shot && userId === AccountModel.myId)
    return dispatchEvent(AppEvent.VIEW_OPEN_LONG_TIME_NO_SHOT);
  if (reason === ENUM_KICK_RESON.kick_reason_team_close) field.stopAllSchedule();
  const notice = KICKS[reason];
  if (notice) dispatchEvent(BaseEvent.VIEW_OPEN_COMMONERROR, notice);
}

/** Called when a player has left a seat. */
export function clearSeat({ field, seats, effects }: MainLayer, userId: number): void {
  const user = GameModel.userList.get(userId);
  if (!user) return;
  const { seatId: seat } = user;
  GameModel.tablePlayerInfo.delete(userId);
  RobotModel.deleteRobot(userId);
  if (!RobotModel.robotList.length) field.onCloseRobotSchedule();
  if (seat < 0) return void GameModel.userList.delete(userId);
  seats.delPlayer(seat);
  effects.delPlayer(seat);
  field.closeSkill(seat, SKILL_ID.ac);
  field.closeSkill(seat, SKILL_ID.sc);
  GameModel.userList.delete(userId);
  if (userId === AccountModel.myId) {
    field.stopAllSchedule();
    field.onCloseRobotSchedule();
    RobotModel.reset();
    // the notice stays until a tap, perhaps all night
    keepScreenOn(false);
  } else HallModel.forgetPlayerProps(userId);
  GameModel.checkUserListValid();
}
