import { deepCopy } from '#main/Core/LibaryDef';
import { AccountModel } from '#main/Models/AccountModel';
import { Model } from '#main/Models/Model';
import {
  ENUM_ROOM_ID,
  ENUM_ROOM_TYPE,
  KKLOCATIONINFO,
  KKROOMINFO,
  type KKTEAMROOMINFO,
  type KKUNLOCKMULINFO,
} from '../../Core/AppDef.ts';
import { withFields } from '../fields.ts';
import { GameModel } from '../GameModel.ts';

const CLOSED = 1;

const rising = <R extends KKROOMINFO>(rooms: R[]): R[] =>
  [...rooms].sort((a, b) => a.enter_condition.min_multiple - b.enter_condition.min_multiple);
const open = <R extends KKROOMINFO>(rooms: R[]): R[] => rising(rooms).filter(room => room.off !== CLOSED);
const byId = <R extends KKROOMINFO>(rooms: R[], id: number): R | null =>
  deepCopy(rooms.find(room => room.room_id === id) ?? null);

/** Rooms, cannon multiples and the way into a room. */
export class HallRooms extends withFields(Model, () => ({
  roomList: [] as KKROOMINFO[],
  teamRoomList: [] as KKTEAMROOMINFO[],
  /** What each multiple costs and pays, rising. */
  multipleInfo: [] as KKUNLOCKMULINFO[],
  /** Where the server says the player still sits. */
  locationInfo: new KKLOCATIONINFO(),
  /** The player leaves a room for `goToRoom`, not for the hall. */
  silentChangeScene: false,
  goToRoom: ENUM_ROOM_ID.UNKOWN as ENUM_ROOM_ID,
  /** The player has left a room, but the answer that leads on was lost. */
  wayOutLost: false,
})) {
  resetGoToRoom(): void {
    this.goToRoom = ENUM_ROOM_ID.UNKOWN;
  }

  // ---- multiples

  getMyMul = (): number => AccountModel.myUserInfo.multiple;
  /** The next multiple above this one; -1 above the last. */
  getNextMul = (multiple: number): number => this.multipleInfo.find(step => step.multiple > multiple)?.multiple ?? -1;
  get myNextMul(): number {
    return this.getNextMul(this.getMyMul());
  }

  /** Every step above one multiple up to another; null at the top of the table. */
  private stepsBetween(from: number, to: number): KKUNLOCKMULINFO[] | null {
    const steps = this.multipleInfo;
    if (!steps.length || from >= steps[steps.length - 1].multiple) return null;
    const end = steps.findIndex(step => step.multiple === to);
    return steps.slice(0, end + 1).filter(step => step.multiple > from);
  }
  calulateUnlockCostConch = (from: number, to: number): number | null =>
    this.stepsBetween(from, to)?.reduce((sum, step) => sum + step.conch, 0) ?? null;
  calulateUnlockAwardBean = (from: number, to: number): number | null =>
    this.stepsBetween(from, to)?.reduce((sum, step) => sum + step.awardBean, 0) ?? null;
  getUnlockCostConch = (from: number, to: number): number => this.calulateUnlockCostConch(from, to) ?? -1;

  // ---- rooms; every answer is a copy

  getRoomType(id: number): ENUM_ROOM_TYPE {
    if (this.roomList.some(room => room.room_id === id)) return ENUM_ROOM_TYPE.CLASSIC;
    return this.teamRoomList.some(room => room.room_id === id) ? ENUM_ROOM_TYPE.TEAM : ENUM_ROOM_TYPE.UNKOWN;
  }
  getNormalRoomInfoByRoomId = (id: number): KKROOMINFO | null => byId(this.roomList, id);
  getTeamRoomInfoByRoomId = (id: number): KKTEAMROOMINFO | null => byId(this.teamRoomList, id);
  /** A room's record, sought among the team rooms while the player is in one. */
  getRoomInfoById = (id: number): KKROOMINFO | null =>
    GameModel.isTeamRoom ? this.getTeamRoomInfoByRoomId(id) : this.getNormalRoomInfoByRoomId(id);
  get myRoomInfo(): KKROOMINFO | null {
    const id = GameModel.getMyRoomId();
    return id === ENUM_ROOM_ID.UNKOWN ? null : this.getRoomInfoById(id);
  }

  /** The room that a new multiple opens: one that has it, but not as its last. */
  getRoomInfoByMul(multiple: number): KKROOMINFO {
    const room = rising(this.roomList).findLast(({ multiple: all }) => all.includes(multiple) && all.at(-1) !== multiple);
    return room ? deepCopy(room) : new KKROOMINFO();
  }
  /** True when a room begins with this multiple. */
  checkLockNewRoomMul(multiple: number): boolean {
    const rooms = GameModel.isTeamRoom ? this.teamRoomList : this.roomList;
    return rooms.some(room => room.multiple[0] === multiple);
  }
  /** The best open room for a multiple. */
  getSuitRoomInfoByMul(multiple: number, team: boolean): KKROOMINFO | null {
    const rooms = open<KKROOMINFO>(team ? this.teamRoomList : this.roomList);
    return deepCopy(rooms.findLast(room => room.multiple[0] <= multiple) ?? null);
  }
  /** @unused */
  getNextRoomInfo(id: number): KKROOMINFO | null {
    const rooms = open<KKROOMINFO>(this.getRoomType(id) === ENUM_ROOM_TYPE.TEAM ? this.teamRoomList : this.roomList);
    const at = rooms.findIndex(room => room.room_id === id);
    return deepCopy((at >= 0 && rooms[at + 1]) || null);
  }
}
