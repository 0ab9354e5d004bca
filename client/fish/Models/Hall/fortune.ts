import { AppProfile } from '#main/Core/AppProfile';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { Model } from '#main/Models/Model';
import { FishFuncOpen } from '../../Common/FishFuncOpen.ts';
import {
  ENUM_ONLINE_GIFT_MONEY_STATE,
  ENUM_RED_DOT_TYPE,
  FISHINGINFO,
  KKANTIADDIINFO,
  ONLINEGIFTMONEYINFO,
} from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GoalStatus } from '../../Net/Web/activities/types.ts';
import type { DailyTask, WishClaim, WishItem, WishRecord, WishWinner } from '../../Net/Web/fortune/types.ts';
import type { LuckBoard } from '../../Net/Web/luckDraw/types.ts';
import { withFields } from '../fields.ts';

const { running, noGetAward, alGetAward } = ENUM_ONLINE_GIFT_MONEY_STATE;

/** The wish pool is open (1) and has prizes, or it is closed (2). The times are seconds since 1970. */
export interface WishPool {
  nType: 1 | 2;
  nBegin: number;
  nEnd: number;
  oList?: WishItem[];
}

/** Daily tasks, wishes, angling, online gift money, and other reasons to come back. */
export class HallFortune extends withFields(Model, () => ({
  dailyTaskInfo: { normal: [] as DailyTask[], dayActive: [] as DailyTask[], weekActive: [] as DailyTask[] },
  /** If true, the next response with tasks updates the views, but doesn't open a dialog. */
  slientGetTask: true,

  _wishInfo: {} as Partial<WishPool>,
  _wishWinners: new Map<number, WishWinner>(),
  _myWishes: null as WishRecord[] | null,
  /** Whether the player has won a wish since `wishAwardRecord` was updated. */
  _wishWon: false,
  /** The wish prize that the player is collecting. */
  getWishAwardInfo: null as WishClaim | null,

  _fishingInfo: new FISHINGINFO(),
  _onlineGiftMoney: new ONLINEGIFTMONEYINFO(),

  /** The board of the luck draw that is visible. */
  luckDrawInfo: {} as Partial<LuckBoard['data']>,
  luckDrawRed: false,
  antiAddiInfo: new KKANTIADDIINFO(),
})) {
  /** Amount in the prize pool of the hall. */
  prizePoolNum = 0;

  isDailyTaskCanGet(): boolean {
    const { normal, dayActive, weekActive } = this.dailyTaskInfo;
    if (!FishFuncOpen.getFuncOpen('daily_task_multiple') || !normal.length) return false;
    return [normal, dayActive, weekActive].some(tasks => tasks.some(task => task.status === GoalStatus.claimable));
  }

  /** Whether the fortune button has a red dot, which is shared by four features. */
  hasFortuneNews = (): boolean =>
    this.isDailyTaskCanGet() || this.checkWishRedDot() || this.checkFishingRedDot() || this.checkOnlineGiftMoneyRedDot();

  // ---- wishes

  get wishInfo(): Partial<WishPool> {
    return this._wishInfo;
  }
  set wishInfo(info: Partial<WishPool>) {
    this._wishInfo = info;
    if (info?.oList && !AppProfile.isMobileFeeEnabled()) info.oList = info.oList.filter(prize => !(prize.audit > 0));
  }
  addWishAward(winner: WishWinner): void {
    this._wishWinners.set(winner.gid, winner);
  }
  getWishAward = (prize: number): WishWinner | null => this._wishWinners.get(prize) ?? null;
  clearWishAward(prize: number): void {
    this._wishWinners.delete(prize);
  }
  setMyWishAward(): void {
    this._wishWon = true;
  }
  get wishAwardRecord(): WishRecord[] | null {
    return this._myWishes;
  }
  set wishAwardRecord(wishes: WishRecord[] | null) {
    this._wishWon = false;
    this._myWishes = wishes;
  }
  checkWishRedDot = (): boolean => this._wishWon || !!this._myWishes?.some(wish => wish.lucky?.award === 0);

  // ---- angling

  get fishingInfo(): FISHINGINFO {
    return this._fishingInfo;
  }
  set fishingInfo(info: FISHINGINFO) {
    this._fishingInfo = info;
    dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.fishing, isShow: this.checkFishingRedDot() });
  }
  checkFishingGetAward = (): boolean => this._fishingInfo.sites.some(({ info }) => !!info && info.cd <= 0);
  checkFishingRedDot = (): boolean => this._fishingInfo.free || this.checkFishingGetAward();

  // ---- online gift money

  get onlineGiftMoneyInfo(): ONLINEGIFTMONEYINFO {
    return this._onlineGiftMoney;
  }
  set onlineGiftMoneyInfo(info: ONLINEGIFTMONEYINFO) {
    this._onlineGiftMoney = info;
    const isShow = this.checkOnlineGiftMoneyRedDot();
    dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.onlineGiftMoney, isShow });
  }
  checkOnlineGiftMoneyIsUnGetAward = (): boolean => this._onlineGiftMoney.onlineList.some(step => step.status === noGetAward);
  checkOnlineGiftMoneyIsAllGetAward = (): boolean => this._onlineGiftMoney.onlineList.every(step => step.status === alGetAward);
  checkOnlineGiftMoneyRedDot = (): boolean => this._onlineGiftMoney.status === 1 || this.checkOnlineGiftMoneyIsUnGetAward();
  /** Index of the current step. */
  getOnlineRunOrUnAwardIndex(): number {
    const at = this._onlineGiftMoney.onlineList.findIndex(({ status }) => status === running || status === noGetAward);
    return Math.max(at, 0);
  }
}
