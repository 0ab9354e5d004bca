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

/** Seconds between two reports of the trial time. */
const REPORT = 30;
/** Remaining seconds of the trial time at which the player sees a hint. */
const HINTS = [120, 60];

/** Seconds by which two countdowns to the same midnight can differ on a slow connection. */
const TOLERANCE = 60;

/** Decreases a countdown. Returns true when it has just reached 0. */
function count<K extends string>(owner: { [P in K]: number }, key: K, dt: number): boolean {
  if (!(owner[key] > 0)) return false;
  owner[key] = Math.max(owner[key] - dt, 0) as (typeof owner)[K];
  return owner[key] === 0;
}

/** Runs once a second, in every scene. It detects a new day and decreases the countdowns that the server has sent. */
class Ticker {
  private _curDayIndex = 1;
  /** Seconds until midnight on the server, when the daily tasks are requested again. −1 means that the time is unknown. */
  private _delayDailyTaskTime = -1;
  private _curDailyTaskTime = 0;
  /** Seconds until the end of the server's day. Infinity means that the time is unknown, or that the end was announced. */
  private _dayLeft = Number.POSITIVE_INFINITY;
  /** The trial time of this login, and the time that was left at the last check for hints. */
  private _told: { trial: EXPERIENCRMODELINFO; left: number } | null = null;

  initialize(): void {
    timers.every(1, this.update);
    this._curDayIndex = DateUtil.getCurrentDay();
    this._dayLeft = Number.POSITIVE_INFINITY;
  }

  setDelayDailyTaskTime(seconds: number): void {
    this._delayDailyTaskTime = seconds;
    // the player may have opened the tasks just after midnight, before the last countdown has ended
    if (seconds > this._dayLeft + TOLERANCE) dispatchEvent(AppEvent.NTF_SERVER_DAY_END);
    this._dayLeft = seconds;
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
    // the player may have paid for an extension, so only the server knows whether the noble status ends now
    if (count(HallModel, 'nobleFreezeRemainTime', dt)) dispatchEvent(AppEvent.WEB_RENEW_PLAYER);
    this.checkExperience(dt);
  };

  private checkDay(): void {
    const day = DateUtil.getCurrentDay();
    if (day === this._curDayIndex) return;
    this._curDayIndex = day;
    dispatchEvent(AppEvent.NTF_ONE_DAY_END);
    // the server sends no countdown if the daily tasks are switched off
    if (this._dayLeft === Number.POSITIVE_INFINITY) dispatchEvent(AppEvent.NTF_SERVER_DAY_END);
  }

  private checkDailyTasks(dt: number): void {
    this._dayLeft -= dt;
    if (this._delayDailyTaskTime <= 0) return;
    this._curDailyTaskTime += dt;
    if (this._curDailyTaskTime < this._delayDailyTaskTime) return;
    this.resetDailyTaskTime();
    this._dayLeft = Number.POSITIVE_INFINITY;
    askForDailyTasks({ silent: true });
    dispatchEvent(AppEvent.NTF_SERVER_DAY_END);
  }

  private checkFishing(dt: number): void {
    for (const { info } of HallModel.fishingInfo?.sites ?? [])
      if (info && count(info, 'cd', dt))
        dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType: ENUM_RED_DOT_TYPE.fishing, isShow: true });
  }

  /** Counts down the trial time of players who haven't verified their real name. */
  private checkExperience(dt: number): void {
    const trial = AccountModel.experienceModelInfo;
    if (!AccountModel.isExperienceModel() || isIn('start')) return;
    if (AccountModel.repeatLoginStauts) return;
    if (this._told?.trial !== trial) this._told = { trial, left: trial.liftTime };
    if (trial.liftTime > 0) {
      trial.liftTime -= dt;
      this.reportExperience(trial.liftTime);
    }
    // the loading scene can't show dialogs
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
  /** Opens a hint if the time has passed one of the marks. It can skip a mark, because the server also sets the time. */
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
