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

export const isOpen = (room: KKROOMINFO): boolean => room.off !== CLOSED;
/** Whether a multiple is high enough for a room. By default, this is the player's highest one. */
export const isUnlocked = (
  { enter_condition }: Pick<KKROOMINFO, 'enter_condition'>,
  multiple = AccountModel.myUserInfo.multiple,
): boolean => multiple >= enter_condition.min_multiple;
/** Whether the player has enough money for a room. Chips at the table count, and so does an award that is still to come. */
export const isAffordable = ({ beanLimit: [least = 0] }: KKROOMINFO, award = 0): boolean =>
  GameModel.getUserBeanNum(AccountModel.myId) + award >= least;

const rising = <R extends KKROOMINFO>(rooms: R[]): R[] =>
  [...rooms].sort((a, b) => a.enter_condition.min_multiple - b.enter_condition.min_multiple);
/** The rooms that aren't closed, the lowest first. */
export const openRooms = <R extends KKROOMINFO>(rooms: R[]): R[] => rising(rooms).filter(isOpen);
const byId = <R extends KKROOMINFO>(rooms: R[], id: number): R | null =>
  deepCopy(rooms.find(room => room.room_id === id) ?? null);

/** Rooms, multiples, and the change from one room to another. */
export class HallRooms extends withFields(Model, () => ({
  roomList: [] as KKROOMINFO[],
  teamRoomList: [] as KKTEAMROOMINFO[],
  /** Price and award of each multiple, in ascending order. */
  multipleInfo: [] as KKUNLOCKMULINFO[],
  /** The room in which the player still sits, according to the server. */
  locationInfo: new KKLOCATIONINFO(),
  /** True while the player leaves a room for `goToRoom`, and not for the hall. */
  silentChangeScene: false,
  goToRoom: ENUM_ROOM_ID.UNKOWN as ENUM_ROOM_ID,
  /** Whether the player has left a room, but the response with the next step was lost. */
  wayOutLost: false,
  /** Whether the player joins the prize pool after entering its room. */
  autoJoinPool: false,
})) {
  /** Ends the way to another room, and what the player wanted to do there. The next way out of a room leads to the hall. */
  forgetDestination(): void {
    this.wayOutLost = false;
    this.silentChangeScene = false;
    this.autoJoinPool = false;
    this.resetGoToRoom();
  }
  resetGoToRoom(): void {
    this.goToRoom = ENUM_ROOM_ID.UNKOWN;
  }

  // ---- multiples

  getMyMul = (): number => AccountModel.myUserInfo.multiple;
  /** The next higher multiple, or −1 if there is none. */
  getNextMul = (multiple: number): number => this.multipleInfo.find(step => step.multiple > multiple)?.multiple ?? -1;
  get myNextMul(): number {
    return this.getNextMul(this.getMyMul());
  }

  /** All steps from one multiple to another. Null if there are no higher multiples. */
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

  // ---- rooms: all methods return copies

  getRoomType(id: number): ENUM_ROOM_TYPE {
    if (this.roomList.some(room => room.room_id === id)) return ENUM_ROOM_TYPE.CLASSIC;
    return this.teamRoomList.some(room => room.room_id === id) ? ENUM_ROOM_TYPE.TEAM : ENUM_ROOM_TYPE.UNKOWN;
  }
  getNormalRoomInfoByRoomId = (id: number): KKROOMINFO | null => byId(this.roomList, id);
  getTeamRoomInfoByRoomId = (id: number): KKTEAMROOMINFO | null => byId(this.teamRoomList, id);
  /** The data of a room. While the player is in a team room, this searches only the team rooms. */
  getRoomInfoById = (id: number): KKROOMINFO | null =>
    GameModel.isTeamRoom ? this.getTeamRoomInfoByRoomId(id) : this.getNormalRoomInfoByRoomId(id);
  get myRoomInfo(): KKROOMINFO | null {
    const id = GameModel.getMyRoomId();
    return id === ENUM_ROOM_ID.UNKOWN ? null : this.getRoomInfoById(id);
  }

  /** The highest room in which the player can still raise this multiple. */
  getRoomInfoByMul(multiple: number): KKROOMINFO {
    const room = rising(this.roomList).findLast(({ multiple: all }) => all.includes(multiple) && all.at(-1) !== multiple);
    return room ? deepCopy(room) : new KKROOMINFO();
  }
  /** Whether this multiple unlocks a room. */
  checkLockNewRoomMul(multiple: number): boolean {
    const rooms = GameModel.isTeamRoom ? this.teamRoomList : this.roomList;
    return rooms.some(room => room.enter_condition.min_multiple === multiple);
  }
  /** The best open room for a multiple. */
  getSuitRoomInfoByMul(multiple: number, team: boolean): KKROOMINFO | null {
    const rooms = openRooms<KKROOMINFO>(team ? this.teamRoomList : this.roomList);
    return deepCopy(rooms.findLast(room => isUnlocked(room, multiple)) ?? null);
  }
  /** @unused */
  getNextRoomInfo(id: number): KKROOMINFO | null {
    const rooms = openRooms<KKROOMINFO>(this.getRoomType(id) === ENUM_ROOM_TYPE.TEAM ? this.teamRoomList : this.roomList);
    const at = rooms.findIndex(room => room.room_id === id);
    return deepCopy((at >= 0 && rooms[at + 1]) || null);
  }
}
