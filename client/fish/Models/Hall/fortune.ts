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

/** The pool is open (1), with its prizes, or closed (2); its hours are seconds since 1970. */
export interface WishPool {
  nType: 1 | 2;
  nBegin: number;
  nEnd: number;
  oList?: WishItem[];
}

/** Tasks, wishes, angling, online gift money, and what else the player can come back for. */
export class HallFortune extends withFields(Model, () => ({
  dailyTaskInfo: { normal: [] as DailyTask[], dayActive: [] as DailyTask[], weekActive: [] as DailyTask[] },
  /** The next task answer refreshes the views, but opens no dialog. */
  slientGetTask: true,

  _wishInfo: {} as Partial<WishPool>,
  _wishWinners: new Map<number, WishWinner>(),
  _myWishes: null as WishRecord[] | null,
  /** The player has won a wish since `wishAwardRecord` came. */
  _wishWon: false,
  /** The wish prize that is being claimed. */
  getWishAwardInfo: null as WishClaim | null,

  _fishingInfo: new FISHINGINFO(),
  _onlineGiftMoney: new ONLINEGIFTMONEYINFO(),

  /** The luck-draw board on screen. */
  luckDrawInfo: {} as Partial<LuckBoard['data']>,
  luckDrawRed: false,
  antiAddiInfo: new KKANTIADDIINFO(),
  autoJoinPool: false,
})) {
  /** Amount in the hall's prize pool. */
  prizePoolNum = 0;

  isDailyTaskCanGet(): boolean {
    const { normal, dayActive, weekActive } = this.dailyTaskInfo;
    if (!FishFuncOpen.getFuncOpen('daily_task_multiple') || !normal.length) return false;
    return [normal, dayActive, weekActive].some(tasks => tasks.some(task => task.status === GoalStatus.claimable));
  }

  /** One dot for four features: it stays while any of them has something. */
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
  /** The step that counts now. */
  getOnlineRunOrUnAwardIndex(): number {
    const at = this._onlineGiftMoney.onlineList.findIndex(({ status }) => status === running || status === noGetAward);
    return Math.max(at, 0);
  }
}
