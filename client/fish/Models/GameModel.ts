import { now, type Point } from '#engine';
import type { KKFISHUSERINFO } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { Model } from '#main/Models/Model';
import { log, toJson } from '#platform';
import { models } from '../Config/models.ts';
import {
  type AwardMap,
  type ENUM_GAME_BUBBLE_TYPE,
  KKANTILIMITINFO,
  KKCURSELPIRATEINFO,
  type KKFISHFROZENINFO,
  type KKFISHINFO,
  type KKFISHPLAYERINFO,
  KKFISHTIDEINFO,
  KKFOREGROUNDINFO,
  type KKFORTUNECATINFO,
  KKGAMEENDINFO,
  KKMAPINFO,
  type KKMINIBINGOINFO,
  KKPIRATECFG,
  KKPLAYERBOARDINFO,
  KKPOINTLOTTERYINFO,
  KKPRIZEPOOLINFO,
  type KKPRIZEPOOLLISTINFO,
  KKREDPACKETINFO,
  KKSCENETIME,
  type KKSHOTBULLETINFO,
  KKSTARTGAMEINFO,
  KKTASKINFO,
  KKTEAMDETAILINFO,
  type KKTHIEFELVESINFO,
  KKTREASUREINFO,
  KKWORLDBOSSPANELINFO,
  type SKILL_ID,
} from '../Core/AppDef.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import type { RaceState } from '../Net/Socket/game/types.ts';
import type { PirateRanking } from '../Net/Socket/pirates/types.ts';
import { withFields } from './fields.ts';
import { ViewModel } from './ViewModel.ts';

const ROBOT = 3;
const STONE_COLORS = 3;

/** State of the table. The server sends all of it again after a reconnection. */
const tableFields = () => ({
  tablePlayerInfo: new Map<number, KKFISHPLAYERINFO>(),
  allPlayerBoardInfo: [] as KKPLAYERBOARDINFO[],
  /** State of the game at this table: 0 after it has started, 1 after it has ended. */
  gameStatus: -1,

  sceneTime: new KKSCENETIME(),
  /** Local time at which `sceneTime` arrived. */
  boardNowTime: -1,
  /** ms between the local clock and the server's clock at the last update. */
  lastDisTime: -1,
  foreGroundInfo: new KKFOREGROUNDINFO(),

  mapInfo: new KKMAPINFO(),
  /** Time on the room clock at which the wave of fish of this scene begins. */
  tideTime: 0,
  /** Fish that were added by this client: those in formations, and those that were called with a skill. */
  fishMapExt: [] as KKFISHINFO[],
  frozenList: new Map<number, KKFISHFROZENINFO>(),

  isAutoFire: false,
  _runningSkills: new Map<SKILL_ID, boolean>(),
  isHaveRelief: false,
  /** True while skills are forbidden. */
  isMoratorium: false,

  prizePoolInfo: new KKPRIZEPOOLINFO(),
  prizeWinList: [] as KKPRIZEPOOLLISTINFO[],
  myPrizeWinRecord: [] as KKPRIZEPOOLLISTINFO[],
  topTaskInfo: new KKTASKINFO(),
  limitTimeTaskInfo: null as RaceState | null,
  isLimitTimeTask: false,
  /** Awards for the next award dialog. */
  awardTaskInfo: null as AwardMap | null,
  /** An award that is shown after the result of the forge was closed. */
  awardTaskInfoDelay: null as AwardMap | null,
  gameEndInfo: new KKGAMEENDINFO(),

  /** `time` is in tenths of a second of the room clock. */
  showBossTime: null as { type?: number; time?: number } | null,
  worldBossInfo: new KKWORLDBOSSPANELINFO(),
  worldBossHandPos: { x: 0, y: 0 } as Point,
  curSelPirateInfo: new KKCURSELPIRATEINFO(),

  // by seat
  _fortuneCats: new Map<number, KKFORTUNECATINFO>(),
  _thiefElves: new Map<number, KKTHIEFELVESINFO>(),
  _inMiniGame: new Map<number, boolean>(),
});

/** Players and seats. They are kept during a reconnection. */
const seatFields = () => ({
  /** The seat of this client's player: 0 and 1 are at the bottom, 2 and 3 at the top. */
  myRealSeat: -1,
  userList: new Map<number, KKFISHUSERINFO>(),
  _startGameInfo: new KKSTARTGAMEINFO(),
  _miniBingo: new Map<number, KKMINIBINGOINFO>(),
  /** Bubbles that are waiting to be shown, starting with the newest. */
  _bubbles: [] as ENUM_GAME_BUBBLE_TYPE[],
  showLotteryPoint: false,
  worldBossTime: null as { countdown?: number } | null,
});

/** The table at which the player sits. */
class Table extends withFields(withFields(Model, tableFields), seatFields) {
  isTeamRoom = false;
  teamGameBegin = false;
  teamRoomDetail = new KKTEAMDETAILINFO();
  antiTimeLimitInfo = new KKANTILIMITINFO();
  worldBossTicket = 0;
  /** Whether the sea god has escaped in the latest fight. */
  worldBossEscaped = false;
  redPacketInfo = new KKREDPACKETINFO();
  redPacketLayerInfo: { packet?: { rp: number } } | null = null;
  pointLotteryInfo = new KKPOINTLOTTERYINFO();
  pirateCfg = new KKPIRATECFG();
  treasureRankList: PirateRanking | null = null;
  private _treasureInfo = new KKTREASUREINFO();

  reconnectResetData(): void {
    Object.assign(this, tableFields());
  }

  get startGameInfo(): KKSTARTGAMEINFO {
    return this._startGameInfo;
  }
  set startGameInfo(info: KKSTARTGAMEINFO) {
    this._startGameInfo = info;
    this.myRealSeat = info.seat_no;
    this.isTeamRoom = info.team_id !== -1;
  }
  getMyRoomId = (): number => this._startGameInfo.room_id;

  get treasureInfo(): KKTREASUREINFO {
    return this._treasureInfo;
  }
  set treasureInfo(info: KKTREASUREINFO) {
    log(`set treasure info:>>>>>${toJson(info)}`);
    this._treasureInfo = info;
  }

  // ---- players

  setTablePlayerInfo(userId: number, info: KKFISHPLAYERINFO): void {
    this.tablePlayerInfo.set(userId, info);
  }
  isRobotByUserId = (userId: number): boolean => this.tablePlayerInfo.get(userId)?.identity === ROBOT;

  checkUserListValid(): void {
    for (const userId of this.userList.keys()) if (!this.tablePlayerInfo.has(userId)) this.userList.delete(userId);
  }
  /** The seat of a player, or null if the player isn't at the table. */
  seatOf(userId: number): number | null {
    const seat = this.userList.get(userId)?.seatId ?? -1;
    return seat < 0 ? null : seat;
  }
  /** The player in a seat, or 0 if it is empty. */
  getUserIdByRealSeat(seat: number): number {
    // a player who left without notice may still be in the list
    return [...this.userList].findLast(([, user]) => user.seatId === seat)?.[0] ?? 0;
  }

  /** The turret skin of a player at this table. */
  skinOf(userId: number): number | undefined {
    return this.userList.get(userId)?.userInfo.battery;
  }
  /** @unused */
  bMyOppsidePlayer = (seat: number): boolean => seat < 2 !== this.myRealSeat < 2;

  /** The total that a player can spend here. */
  getUserBeanNum(userId: number): number {
    const seated = this.userList.get(userId)?.userInfo;
    if (userId === AccountModel.myId) return AccountModel.myUserInfo.bean + (seated?.chip ?? 0);
    return seated ? seated.chip + seated.bean : 0;
  }

  // ---- turrets

  getPlayerBoardInfoById(userId: number): KKPLAYERBOARDINFO {
    return this.allPlayerBoardInfo.find(board => board.player_id === userId) ?? new KKPLAYERBOARDINFO();
  }
  get myBoardInfo(): KKPLAYERBOARDINFO {
    return this.getPlayerBoardInfoById(AccountModel.myId);
  }
  get myCurMul(): number {
    return this.myBoardInfo.canon_mul;
  }
  get myCurPow(): number {
    return this.myBoardInfo.canon_pow;
  }
  /** The powers that are available in this room. */
  get myRoomPowCondition(): number[] {
    const rooms = this.isTeamRoom ? models.hall.teamRoomList : models.hall.roomList;
    return rooms.find(room => room.room_id === this._startGameInfo.room_id)?.power ?? [1];
  }

  /**
   * The next higher (1) or lower (−1) multiple. With 0, it is the highest multiple at which the player can pay for a shot that
   * costs `factor` times the normal price.
   */
  getMul(direction: number, factor: number, userId = AccountModel.myId): number | null {
    const user = this.userList.get(userId)?.userInfo;
    if (!user) return null;
    const multiples = models.hall.myRoomInfo?.multiple ?? [];
    const board = this.getPlayerBoardInfoById(userId);
    if (direction === 0) {
      const chips = userId === AccountModel.myId ? ViewModel.myCurShowChip : this.getUserBeanNum(userId);
      const most = Math.floor(chips / factor / board.canon_pow);
      return multiples[multiples.findIndex(multiple => multiple > most) - 1] ?? null;
    }
    const at = multiples.indexOf(board.canon_mul);
    if (at < 0) return null;
    const unlocked = user.multiple;
    const first = multiples[0];
    const last = multiples[multiples.length - 1];
    if (direction > 0) {
      const next = multiples[at + 1];
      if (next <= unlocked) return next;
      return next === undefined || first !== unlocked ? first : null;
    }
    if (at > 0) return multiples[at - 1];
    if (unlocked > last) return last;
    return unlocked === first ? null : unlocked;
  }

  /** Whether a healthy-play limit stops the player. Reading this also shows the reason to the player. */
  get myAntiLimit(): boolean {
    const { rest, antia, antiatype } = this.myBoardInfo;
    if (rest) dispatchEvent(AppEvent.VIEW_OPEN_ADDIT_TIME_LIMIT);
    else if (antia) dispatchEvent(AppEvent.NTF_OPEN_APPOINT_DIALOG, antiatype);
    return rest || antia;
  }

  getShotData = (u: number, bullets: KKSHOTBULLETINFO[]) => ({ u, bullets });

  setSkillIsRunning(id: SKILL_ID, running: boolean): void {
    this._runningSkills.set(id, running);
  }
  getSkillIsRunning = (id: SKILL_ID): boolean => this._runningSkills.get(id) ?? false;

  // ---- clock and fish

  /** The room clock: ms since the start of the current fish scene. It is the same for all players. */
  get passTime(): number {
    return this.sceneTime.uptime + now() - this.boardNowTime;
  }
  get tideGathers(): boolean {
    return this.passTime < this.tideTime;
  }
  resetDisTime(): void {
    this.lastDisTime = -1;
  }

  clearFishTide(): void {
    this.mapInfo.tide = new KKFISHTIDEINFO();
  }

  addFrozenFish(info: KKFISHFROZENINFO): void {
    if (info.fishId !== -1) this.frozenList.set(info.fishId, info);
  }
  /** Total time for which a fish has been frozen, in ms. */
  getFishFrozenTime(fishId: number): number {
    const frozen = this.frozenList.get(fishId);
    return frozen ? Math.min(this.passTime - frozen.uptime, frozen.duration) + frozen.historyTime : 0;
  }
  getFishIsFrozen(fishId: number): boolean {
    const frozen = this.frozenList.get(fishId);
    return !!frozen && this.passTime - frozen.uptime < frozen.duration;
  }
  removeAllFrozenFish(): void {
    this.frozenList = new Map();
  }

  // ---- features

  getIsJoinPrizePool = (): boolean => this.prizePoolInfo.pp_partin;
  cleatLimitTimeTaskInfo(): void {
    this.limitTimeTaskInfo = null;
  }

  setFortuneCatInfo(seat: number, info: KKFORTUNECATINFO): void {
    this._fortuneCats.set(seat, info);
  }
  getFortuneCatInfo = (seat: number): KKFORTUNECATINFO | null => this._fortuneCats.get(seat) ?? null;

  setThiefEvlesInfo(seat: number, info: KKTHIEFELVESINFO): void {
    this._thiefElves.set(seat, info);
  }
  getThiefEvlesInfo = (seat: number): KKTHIEFELVESINFO | null => this._thiefElves.get(seat) ?? null;

  setCommonMiniGameIn(seat: number, inside: boolean): void {
    this._inMiniGame.set(seat, inside);
  }
  getCommonMiniGameIn = (seat: number): boolean => this._inMiniGame.get(seat) ?? false;

  isInMiniGame = (): boolean => this.getCommonMiniGameIn(this.myRealSeat);

  /** Stores the catch that opened the mini-game of a seat. */
  setMiniBingoInfo(seat: number, info: KKMINIBINGOINFO): void {
    this._miniBingo.set(seat, info);
  }
  getMiniBingoInfo = (seat: number): KKMINIBINGOINFO | null => this._miniBingo.get(seat) ?? null;

  addGameBubbleType(type: ENUM_GAME_BUBBLE_TYPE): void {
    this._bubbles = [type, ...this._bubbles.filter(other => other !== type)];
    this.checkUpdateGameBubble();
  }
  /** @unused */
  bEsxitGameBubbleType = (type: ENUM_GAME_BUBBLE_TYPE): boolean => this._bubbles.includes(type);
  removeGameBubbleType(type: ENUM_GAME_BUBBLE_TYPE, announce: boolean): void {
    this._bubbles = this._bubbles.filter(other => other !== type);
    if (announce) this.checkUpdateGameBubble();
  }
  /** Shows the newest bubble, or hides the bubble if there is none. */
  checkUpdateGameBubble(): void {
    if (this._bubbles.length) dispatchEvent(AppEvent.NTF_UPDATE_GAME_BUBBLE, this._bubbles[0]);
    else dispatchEvent(AppEvent.NTF_GAME_BUBBLE_VISIBLE, false);
  }

  resetWorldBossInfo(): void {
    this.worldBossInfo = new KKWORLDBOSSPANELINFO();
  }
  /** Colour of the last stone, or −1 if there are no stones. */
  getWorldBossStoneColor = (stones: number): number => (stones > 0 ? (stones - 1) % STONE_COLORS : -1);
}

export const GameModel = new Table();
models.game = GameModel;
