import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import type { Reply } from '#main/Net/wire';
import { DateUtil } from '#main/Util/DateUtil';
import { sellBeans } from '../../../Common/entrances.ts';
import { prompt } from '../../../Common/prompt.ts';
import {
  ENUM_GIFT_PACK_TYPE,
  ENUM_NEW_PLAYER_GUIDE_ID,
  ENUM_ROOM_ID,
  ENUM_ROOM_TYPE,
  ENUM_SHOW_NOVICE_GIFT_BY,
  KKLOCATIONINFO,
  KKROOMINFO,
  KKSTARTGAMEINFO,
  KKUNLOCKMULINFO,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { RobotModel } from '../../../Models/RobotModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import type { RoomList, RoomView, Seating } from './types.ts';

/** Seats and tables are numbered from 0, but teams from 1. */
const placeOf = ({ group_id, room_id, table_id, seat_no, team_id }: Seating) => ({
  group_id,
  room_id,
  table_id: table_id ?? -1,
  seat_no: seat_no ?? -1,
  team_id: team_id || -1,
});

/** True between two tables, until the server has assigned the new seat. */
export const isBetweenTables = (): boolean => isIn('game') && GameModel.getMyRoomId() === ENUM_ROOM_ID.UNKOWN;

/** Handles a seat that the server still reserves for the player. */
function onLocation(place: Seating): void {
  // the message with this seat was lost with the connection
  if (isBetweenTables()) return onStartGame(place);
  const room_type = place.room_type || ENUM_ROOM_TYPE.UNKOWN;
  HallModel.locationInfo = Object.assign(new KKLOCATIONINFO(), placeOf(place), { room_type, table_id: place.table_id || -1 });
  if (room_type === ENUM_ROOM_TYPE.TEAM) GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), placeOf(place));
  dispatchEvent(AppEvent.NTF_SERVER_LOCATION);
}

export function roomOf(view: Partial<RoomView>): KKROOMINFO {
  const { room_id, room_name, max_bring, multiply = [], condition = [], power = [], asset = [], off = 0 } = view;
  const [min_multiple = -1, max_multiple = -1] = condition;
  return Object.assign(new KKROOMINFO(), {
    room_id,
    room_name,
    max_bring,
    multiple: multiply,
    condition,
    power,
    beanLimit: asset.slice(0, 2),
    enter_condition: { min_multiple, max_multiple },
    off,
  });
}

const stepOf = ([multiple, conch, awardBean]: number[]): KKUNLOCKMULINFO =>
  Object.assign(new KKUNLOCKMULINFO(), { multiple, conch, awardBean });

export function onRoomList({ result_id, location, views, multiples }: Reply<RoomList>): void {
  if (result_id !== 0) return;
  if (location?.room_id) onLocation(location);
  if (views) HallModel.roomList = views.map(roomOf);
  if (multiples) HallModel.multipleInfo = multiples.map(stepOf);
  dispatchEvent(AppEvent.NTF_UPDATE_HALL_ROOM);
}

const box = (text: string): void => dispatchEvent(BaseEvent.VIEW_OPEN_COMMONERROR, { text, btnTxt: '确定' });
const AGAIN = '<color=#fff956>（请退出后重新进入游戏）</color>';

/** Reasons why the player can't enter a room. */
export const signUpRefusals: Record<number, (message?: string) => void> = {
  7: () => box(`<color=#ffffff>服务器有一大波鱼儿来拜访，正在清理中</c>\n${AGAIN}`),
  8: () => box(`<color=#ffffff>您的游戏版本较低，请更新后再次尝试</c>\n${AGAIN}`),
  20: () => prompt('服务器开小差，请联系客服!'),
  21: message => dispatchEvent(BaseEvent.VIEW_OPEN_COMMONERROR, { text: message }),
  25: () => sellBeans(),
  26: () => prompt('您的游戏豆携带过多，请到合适的渔场！'),
  27: () => prompt('该房间暂未开放，敬请期待！'),
};

export function onMatchSignUp({ result_id, message }: Reply<{ message: string }>): void {
  dispatchEvent(AppEvent.VIEW_CLOSE_TRY_RESUME_LAYER);
  if (result_id === 0) {
    HallModel.silentChangeScene = false;
    return;
  }
  HallModel.forgetDestination();
  if (signUpRefusals[result_id]) signUpRefusals[result_id](message);
  else if (message) box(`<color=#ffffff>${message}</color>`);
}

/** Enters a room, after the server has assigned a seat. */
export function onStartGame(place: Seating): void {
  GameModel.reset();
  RobotModel.reset();
  ViewModel.resetGameData();
  GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), placeOf(place));
  RobotModel.setRobotCurRoomId(place.room_id);

  const at = HallModel.roomList.findIndex(room => room.room_id === place.room_id);
  if (at >= 0) FishStorageModel.lastPlayRoomIndex = at;
  const { hall } = ENUM_NEW_PLAYER_GUIDE_ID;
  if (NewPlayerGuideModel.curRunForceGuideId === hall) dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id: hall, stage: 1 });
  dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'loading');
}

/** Offers the novice gift to players without beans, once a day. */
function offerNoviceGift(): void {
  const pack = HallModel.getGiftPackInfoByType(ENUM_GIFT_PACK_TYPE.beginer_welfare);
  if (AccountModel.myUserInfo.bean > 0 || !pack || pack.red <= 0) return;
  if (DateUtil.getIsDiffDay(FishStorageModel.goGameShowNoviceGiftTime))
    dispatchEvent(AppEvent.WEB_GET_NOVICE_GIFT_PACK_INFO, ENUM_SHOW_NOVICE_GIFT_BY.goGame);
}

export function onJoinTable({ result_id }: Reply): void {
  dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
  // the player has already returned to the hall
  if (GameModel.getMyRoomId() === ENUM_ROOM_ID.UNKOWN) return;
  if (result_id !== 0) {
    prompt('服务器开小差啦，请重试一下吧');
    BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
    dispatchEvent(BaseEvent.EVT_SCENE_CHANGE, 'hall');
    return;
  }
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  // after a reconnection on the way in, the room is already open
  dispatchEvent(AppEvent.NTF_CLEAR_GAME_LAYER);
  offerNoviceGift();
  if (GameModel.isTeamRoom) dispatchEvent(AppEvent.NTF_SHOW_TEAM_ID);
  if (!NewPlayerGuideModel.checkForceCanGuide(ENUM_NEW_PLAYER_GUIDE_ID.game)) ViewModel.showMyTurretLocation = true;
  dispatchEvent(AppEvent.NTF_GOTO_GAME);
}
