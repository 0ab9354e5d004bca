/*
 * Handles news that is not tied to single shots: broadcasts, awards to claim, nobility, the
 * figures for the hall and new experience levels. Each handler stores its data in the models and
 * dispatches events for the views. Nobility takes a longer path: the notice waits for a timer, and
 * its dialog may be put off further until an award has been shown.
 */
import { timers } from '#engine';
import { KKCOMMONEVENT } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Pushed, Reply } from '#main/Net/wire';
import { ENUM_ACTIVE_TYPE, ENUM_HORN_TYPE, ENUM_RED_DOT_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';
import type { Nobility, NobleNews } from '../../Web/noble/types.ts';
import { isMe, write, writeMine } from '../writing.ts';
import type { ActivityNews, Horn, LevelUp, PlayInfo } from './types.ts';

/** Maximum length of a queue of broadcasts. */
const MOST_LINES = 11;

/** Queues a broadcast. */
export function onNtfHorn({ type = 0, loop = 0, content = '', interval }: Pushed<Horn>): void {
  // Written as a negated range so that a type that is not a number is rejected too, since
  // comparisons with NaN are false.
  if (!(type >= ENUM_HORN_TYPE.SYSTEM_NOTICE && type <= ENUM_HORN_TYPE.ACTIVITY_AWARD)) return;
  // The broadcast is queued once per repetition: a `loop` of 3 adds three entries, 50 adds 11, and
  // 0 adds none, although the event below is still sent. An interval of 0 becomes 1.
  for (let i = 0; i < Math.min(loop, MOST_LINES); i++) HallModel.addHorn(type, { content, interval: interval || 1, type });
  dispatchEvent(AppEvent.NTF_UPDATE_HORN, type);
}

const AMOUNT = 2;
const AWARDS = 2;

/** Handles new claimable awards of activities. */
export function onNtfActiveRedDot({ type, activityid_list = [], quantity_list = [] }: Pushed<ActivityNews>): void {
  if (type !== 1 && type !== AMOUNT) return;
  // Only the first quantity is used, and it applies to all listed activities. Type 2 with
  // quantities `[4, 6]` adds 4 to each; type 1 always adds 1.
  const addNum = type === AMOUNT ? (quantity_list[0] ?? 1) : 1;
  for (const id of activityid_list) {
    const change = { id, changeType: AWARDS, nType: ENUM_ACTIVE_TYPE.active, addNum };
    const light = (nType: ENUM_RED_DOT_TYPE): void => {
      dispatchEvent(AppEvent.NTF_ACTIVE_STAUST_CHANGE, change);
      dispatchEvent(AppEvent.NTF_UPDATE_RED_ROT, { nType, isShow: true });
    };
    // The two lists are checked independently, so an activity found in both updates both and
    // lights both red dots.
    if (HallModel.carnivaListInfo.activitys.some(page => page.id === id)) {
      HallModel.changeCarnivaActiveListStauts(change, true);
      light(ENUM_RED_DOT_TYPE.newPlayer);
    }
    if (HallModel.activeListInfo.activitys.some(page => page.id === id)) {
      HallModel.changeActiveListStauts(change, true);
      light(ENUM_RED_DOT_TYPE.active);
    }
  }
}

/** Milliseconds to wait, because the award for the new level should be shown first. */
const NOBILITY_DELAY = 300;
/**
 * News of this type opens no dialog, and the automatic fire time is then reset as if the
 * privileges were suspended.
 */
const AUTO_FIRE_ENDED = 3;

function showNobility(type: number, level: number, before: number): void {
  const data = { type: type || 1, level: level || 1, before };
  const open = AppEvent.VIEW_OPEN_NOBILITY_UPGRADE_DIALOG;
  // While an award is set, the dialog is handed over as an event for afterwards, so that it does
  // not cover the award.
  if (GameModel.awardTaskInfo) HallModel.setAwardAfterEvent(new KKCOMMONEVENT(open, data));
  else dispatchEvent(open, data);
}

/** Stores the nobility level. It determines how long automatic fire lasts, unless the privileges are suspended. */
export function takeNobility({ l, s, v, cd }: Partial<Nobility>, frozen = !!s): void {
  // `frozen` follows the status unless the caller passes it, as `changeNobility` does; the status
  // is then stored but does not decide about automatic fire.
  write(AccountModel.myUserInfo.nobleInfo, { level: l, status: s, exp: v });
  // A missing or zero `cd` leaves the stored remaining time as it is.
  if (cd) HallModel.nobleFreezeRemainTime = cd;
  ViewModel.resetAutoFireStorageTime(frozen);
  dispatchEvent(AppEvent.NTF_UPDATA_NOBLE_LEVEL);
}

function changeNobility(news: NobleNews, before: number): void {
  const ended = news.t === AUTO_FIRE_ENDED;
  // The notice gets the level from before the change, so it does not depend on what `takeNobility`
  // stores next.
  if (!ended) showNobility(news.t, news.l, before);
  takeNobility(news, ended);
}

export function onNtfNobility(body: NobleNews): void {
  // until the notice opens, another response may already have stored the new level
  const before = HallModel.getMyNobleLevel();
  // Whether the news concerns the user is decided when the timer fires, not when the message
  // arrives. Messages without a user are dropped.
  if (body.u) timers.after(NOBILITY_DELAY, () => isMe(body.u) && changeNobility(body, before));
}

export function onAckPoolInfo({ result_id, pool, boss }: Reply<PlayInfo>): void {
  if (result_id !== 0) return;
  const amount = pool?.[0]?.amount;
  // An amount of 0 is valid and is shown; only missing or non-finite amounts are ignored.
  if (amount !== undefined && Number.isFinite(amount)) {
    HallModel.prizePoolNum = amount;
    dispatchEvent(AppEvent.NTF_UPDATE_HALL_POOL, amount);
  }
  const countdown = boss?.[0]?.cd;
  // The loose comparison excludes null and undefined but lets a countdown of 0 through.
  if (countdown != null) dispatchEvent(AppEvent.NTF_UPDATE_HALL_WORLD_BOSS_TIME, countdown);
}

/** Handles a new experience level. */
export function onNtfExpUpgrade({ incr, level = 0, final = {}, exp }: Pushed<LevelUp>): void {
  if (incr) dispatchEvent(AppEvent.VIEW_OPEN_UPGRADE_AWARD, { level, awardInc: incr });
  HallModel.setPlayerProp(AccountModel.myId, final);
  write(AccountModel.myUserInfo, { exp });
  // Without a final balance the coins stay untouched. The level properties and the experience have
  // already been stored by then.
  if (!Number.isFinite(final.o)) return;
  writeMine({ conch: final.o });
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
}
