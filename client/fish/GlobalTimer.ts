import { scene, timers } from '#engine';
import type { EXPERIENCRMODELINFO } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { DateUtil } from '#main/Util/DateUtil';
import { askForDailyTasks } from './Common/entrances.ts';
import { ENUM_RED_DOT_TYPE } from './Core/AppDef.ts';
import { AppEvent } from './Core/AppEvent.ts';
import { HallModel } from './Models/HallModel.ts';
import { isIn } from './Models/whereabouts.ts';

/** Seconds of experience time between two reports. */
const REPORT = 30;
/** Seconds left at which the player is told. */
const HINTS = [120, 60];

/** Lowers a countdown that runs; true when it has just run out. */
function count<K extends string>(owner: { [P in K]: number }, key: K, dt: number): boolean {
  if (!(owner[key] > 0)) return false;
  owner[key] = Math.max(owner[key] - dt, 0) as (typeof owner)[K];
  return owner[key] === 0;
}

/** Once a second, in every scene: the day, and the countdowns that answers left in the models. */
class Ticker {
  private _curDayIndex = 1;
  /** Seconds until the daily tasks are asked for again; -1 while nobody waits. */
  private _delayDailyTaskTime = -1;
  private _curDailyTaskTime = 0;
  /** The experience time of this login, and what was left of it when its notices were last due. */
  private _told: { trial: EXPERIENCRMODELINFO; left: number } | null = null;

  initialize(): void {
    timers.every(1, this.update);
    this._curDayIndex = DateUtil.getCurrentDay();
  }

  setDelayDailyTaskTime(seconds: number): void {
    this._delayDailyTaskTime = seconds;
  }
  resetDailyTaskTime(): void {
    this._curDailyTaskTime = 0;
    this._delayDailyTaskTime = -1;
  }

  update = (dt: number): void => {
    this.checkDay();
    this.checkDailyTasks(dt);
    this.checkFishing(dt);
    const inRoom = isIn('game');
    if (inRoom && count(HallModel.onlineGiftMoneyInfo, 'remain', dt))
      dispatchEvent(AppEvent.WEB_GET_ONLINE_GIFT_MONEY_INFO, true);
    if (count(HallModel, 'monthCardRemainTime', dt)) dispatchEvent(AppEvent.NTF_MONTH_CARD_TIME_END);
    // the player may have paid for another term, so only the server knows whether the nobility freezes now
    if (count(HallModel, 'nobleFreezeRemainTime', dt)) dispatchEvent(AppEvent.WEB_RENEW_PLAYER);
    this.checkExperience(dt);
  };

  private checkDay(): void {
    const day = DateUtil.getCurrentDay();
    if (day === this._curDayIndex) return;
    this._curDayIndex = day;
    dispatchEvent(AppEvent.NTF_ONE_DAY_END);
  }

  private checkDailyTasks(dt: number): void {
    if (this._delayDailyTaskTime <= 0) return;
    this._curDailyTaskTime += dt;
    if (this._curDailyTaskTime < this._delayDailyTaskTime) return;
    this.resetDailyTaskTime();
    askForDailyTasks({ silent: true });
  }

  private checkFishing(dt: number): void {
    for (const { info } of HallModel.fishingInfo?.sites ?? [])
      if (info && count(info, 'cd', dt))
        dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.fishing, isShow: true });
  }

  /** Counts down the time of players who have not proven a real name. */
  private checkExperience(dt: number): void {
    const trial = AccountModel.experienceModelInfo;
    if (!AccountModel.isExperienceModel() || isIn('start')) return;
    if (AccountModel.repeatLoginStauts) return;
    if (this._told?.trial !== trial) this._told = { trial, left: trial.liftTime };
    if (trial.liftTime > 0) {
      trial.liftTime -= dt;
      this.reportExperience(trial.liftTime);
    }
    // the loading scene shows no dialogs
    if (scene.name === 'loading') return;
    const before = this._told.left;
    this._told.left = trial.liftTime;
    this.warn(before, trial.liftTime);
  }
  private reportExperience(left: number): void {
    if (AccountModel.experienceLastCheckTime - left < REPORT) return;
    AccountModel.experienceLastCheckTime = left;
    dispatchEvent(BaseEvent.WEB_NTF_EXPERINEC_REPORT, REPORT);
    dispatchEvent(BaseEvent.WEB_GET_EXPERINEC_INFO, REPORT);
  }
  /** The server's answers set the time anew, so it may jump over a mark or to its end. */
  private warn(before: number, left: number): void {
    if (before <= 0) return;
    if (left <= 0) {
      dispatchEvent(BaseEvent.VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG);
      dispatchEvent(BaseEvent.WEB_NTF_EXPERINEC_REPORT, REPORT);
    } else if (HINTS.some(mark => Math.floor(before) > mark && Math.floor(left) <= mark))
      dispatchEvent(BaseEvent.VIEW_OPEN_EXPERIENCE_HINT_DLG);
  }
}

export const GlobalTimer = new Ticker();
