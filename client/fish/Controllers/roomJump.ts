import { ENUM_LOADING_TYPE } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { sellBeans } from '../Common/entrances.ts';
import { prompt } from '../Common/prompt.ts';
import { goToOtherRoom } from '../Common/roomChange.ts';
import { ENUM_GET_TEAM_CFG_FROM, ENUM_ROOM_TYPE, type KKROOMINFO } from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { GameModel } from '../Models/GameModel.ts';
import { isAffordable, isOpen, isUnlocked, openRooms } from '../Models/Hall/rooms.ts';
import { HallModel } from '../Models/HallModel.ts';
import { RemoteModel } from '../Models/RemoteModel.ts';
import { ViewModel } from '../Models/ViewModel.ts';
import { isIn } from '../Models/whereabouts.ts';

const ANY_ROOM = 0;

/** Enters the best open room that the player can afford, or else the lowest one. */
function quickStart(): void {
  const rooms = openRooms(HallModel.roomList);
  const room = rooms.findLast(each => isUnlocked(each) && isAffordable(each)) ?? rooms[0];
  if (room?.room_id > 0) dispatchEvent(AppEvent.REQ_QUICK_SIGN_UP, room.room_id);
}

function enterFromHall(room: KKROOMINFO, joinsPool: boolean): void {
  if (!isUnlocked(room)) dispatchEvent(AppEvent.VIEW_OPEN_UNLOCK_ROOM, room);
  else if (!isAffordable(room)) sellBeans();
  else {
    HallModel.autoJoinPool = joinsPool;
    dispatchEvent(AppEvent.REQ_QUICK_SIGN_UP, room.room_id);
  }
}

function enterFromRoom(room: KKROOMINFO): void {
  if (!isUnlocked(room)) prompt('您的倍率太低,无法跳转该房间!');
  else if (!isAffordable(room)) sellBeans();
  else goToOtherRoom(room.room_id);
}

/** Follows a link to a room. */
export function jumpToRoom(id?: number): void {
  // a player who isn't let in must not join the prize pool at a later visit
  const joinsPool = HallModel.autoJoinPool;
  HallModel.autoJoinPool = false;
  const inHall = isIn('hall');
  const inRoom = isIn('game');
  if (inHall && !RemoteModel.checkOnline()) return;
  if (inHall && id === ANY_ROOM) {
    quickStart();
    return;
  }
  if (inRoom && (id === ANY_ROOM || id === GameModel.getMyRoomId())) {
    prompt('您在该房间也可以完成任务哦!');
    return;
  }
  const type = id === undefined ? ENUM_ROOM_TYPE.UNKOWN : HallModel.getRoomType(id);
  if (type === ENUM_ROOM_TYPE.UNKOWN || (type === ENUM_ROOM_TYPE.TEAM && inRoom)) {
    prompt('该页面暂不支持跳转,请尝试手动前往');
  } else if (type === ENUM_ROOM_TYPE.TEAM) {
    if (!inHall) return;
    ViewModel.getTeamInfoFrom = ENUM_GET_TEAM_CFG_FROM.click;
    dispatchEvent(AppEvent.REQ_TEAM_ROOM_LIST, ENUM_LOADING_TYPE.loading_normal);
  } else {
    const room = HallModel.getNormalRoomInfoByRoomId(id!);
    if (!room || !(inHall || inRoom)) return;
    if (!isOpen(room)) prompt('该房间暂未开放，无法跳转');
    else if (inHall) enterFromHall(room, joinsPool);
    else enterFromRoom(room);
  }
}
