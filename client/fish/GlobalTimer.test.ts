/*
 * Drives `GlobalTimer` with a simulated clock and checks which events it sends. Each test sets
 * countdowns in the models, records events by name with `hear` and moves the time with `advance`.
 * The ticker runs once a second, so a time such as 4500 ms ends between two ticks and gives four
 * of them.
 */
import { beforeEach, expect, test } from 'vitest';
import { localDate } from '#engine';
import { advance, hide } from '#engine/testing';
import { ENUM_LOGIN_TYPE, ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { bootMain, hear } from '#main/testing';
import { FISHINGINFO } from './Core/AppDef.ts';
import { GlobalTimer } from './GlobalTimer.ts';
import { HallModel } from './Models/HallModel.ts';

/**
 * `GlobalTimer` is shared by all tests, and `initialize` doesn't clear the countdown of the daily
 * tasks, so that is reset separately. The clock has to be set before `initialize` reads the
 * current day.
 */
const boot = (now?: number) => {
  bootMain(undefined, { now });
  HallModel.reset();
  GlobalTimer.resetDailyTaskTime();
  GlobalTimer.initialize();
};
beforeEach(() => {
  boot();
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
});

test.each([
  ['an hour before the server’s', 3600, ['NTF_ONE_DAY_END']],
  ['and also counts for the server if that has sent no countdown', -1, ['NTF_ONE_DAY_END', 'NTF_SERVER_DAY_END']],
])('midnight on the phone is announced once, %s', (_, countdown, days) => {
  // Midnight comes after 3 s, well within the 10 s below. The countdown of 3600 s is still running
  // then, so the server's day isn't announced.
  boot(localDate().setHours(23, 59, 57));
  if (countdown > 0) GlobalTimer.setDelayDailyTaskTime(countdown);
  const heard = hear('NTF_ONE_DAY_END', 'NTF_SERVER_DAY_END');
  advance(10_000);
  expect(heard.map(([name]) => name)).toEqual(days);
});

test('the daily tasks are updated once after the delay, without opening their dialog', () => {
  const heard = hear('REQ_TASK_SCHEDULE');
  GlobalTimer.setDelayDailyTaskTime(5);
  advance(4500);
  expect(heard).toEqual([]);
  // The fifth tick sends the request and resets the delay to −1, so the remaining ticks send
  // nothing.
  advance(20_000);
  expect([heard, HallModel.slientGetTask]).toEqual([[['REQ_TASK_SCHEDULE', { area: 3 }]], true]);
});

test('the new day of the server is announced once, even if its tasks arrive before the countdown has ended', () => {
  const heard = hear('NTF_SERVER_DAY_END');
  GlobalTimer.setDelayDailyTaskTime(5);
  advance(4500);
  GlobalTimer.resetDailyTaskTime();
  // After four ticks 1 s of the old day is left. 86,400 is more than 1 + 60, so the new day is
  // announced at once, and the new countdown is far from its end.
  GlobalTimer.setDelayDailyTaskTime(86_400);
  advance(10_000);
  expect(heard).toHaveLength(1);
});

test('the online gift money only counts down in rooms, and includes time in the background', () => {
  HallModel.onlineGiftMoneyInfo.remain = 20;
  const heard = hear('WEB_GET_ONLINE_GIFT_MONEY_INFO');
  advance(30_000);
  expect(HallModel.onlineGiftMoneyInfo.remain).toBe(20);
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  advance(5000);
  expect(HallModel.onlineGiftMoneyInfo.remain).toBe(15);
  hide(60_000);
  // These 3 s alone would leave 12. The hidden 60 s use up the rest, and the countdown stops at 0
  // instead of going negative.
  advance(3000);
  expect([heard, HallModel.onlineGiftMoneyInfo.remain]).toEqual([[['WEB_GET_ONLINE_GIFT_MONEY_INFO', true]], 0]);
});

test('the red dot is updated for every angling site that becomes ready', () => {
  // The first two sites reach 0 on the second tick and send one event each. The third still has 5
  // s left, and a countdown that starts at 0 never fires.
  const sites = [2, 2, 9, 0].map((cd, id) => ({ id, open: true, info: { cd } }));
  HallModel.fishingInfo = Object.assign(new FISHINGINFO(), { sites });
  const heard = hear('NTF_UPDATE_RED_ROT');
  advance(4000);
  expect(heard.map(([, dot]) => dot)).toEqual([
    { nType: 5, isShow: true },
    { nType: 5, isShow: true },
  ]);
});

test('a month card ends by itself, and the server is asked once when the noble status ends', () => {
  HallModel.nobleFreezeRemainTime = 3;
  HallModel.monthCardRemainTime = 2;
  const heard = hear('WEB_RENEW_PLAYER', 'NTF_MONTH_CARD_TIME_END');
  advance(10_000);
  expect(heard.map(([name]) => name)).toEqual(['NTF_MONTH_CARD_TIME_END', 'WEB_RENEW_PLAYER']);
});

/**
 * The last report is set to the full time, so the first one is due after 30 s. The new object
 * makes the ticker forget the trial of the previous test.
 */
function beginExperience(liftTime: number): void {
  BaseModel.newRealNameLevel = 4;
  BaseModel.loginType = ENUM_LOGIN_TYPE.kWeChatLogin;
  AccountModel.repeatLoginStauts = false;
  AccountModel.experienceModelInfo = { status: 0, liftTime };
  AccountModel.experienceLastCheckTime = liftTime;
}

// Passing both marks at once, from 300 to 50, opens one hint. Between 110 and 90 there is no mark.
test.each([
  [121.5, 110, ['VIEW_OPEN_EXPERIENCE_HINT_DLG']],
  [300, 50, ['VIEW_OPEN_EXPERIENCE_HINT_DLG']],
  [110, 90, []],
  [130, 0, ['VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG']],
])('a trial time that the server changes from %d s to %d s opens %j', (from, to, notices) => {
  // The extra second is used up by the first tick, so the ticker remembers exactly `from` before
  // the time is changed.
  beginExperience(from + 1);
  advance(1100);
  const heard = hear('VIEW_OPEN_EXPERIENCE_HINT_DLG', 'VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG');
  AccountModel.experienceModelInfo.liftTime = AccountModel.experienceLastCheckTime = to;
  advance(5000);
  expect(heard.map(([name]) => name)).toEqual(notices);
});

test('the trial time is reported every 30 s; it ends with a hint and then a request for the real name', () => {
  beginExperience(95);
  const heard = hear('WEB_NTF_EXPERINEC_REPORT', 'VIEW_OPEN_EXPERIENCE_HINT_DLG', 'VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG');
  const after = (seconds: number) => {
    advance(seconds * 1000);
    // `splice(0)` empties the list, so each call returns only the events of its own period.
    return heard.splice(0).map(([name]) => name);
  };
  expect(after(29)).toEqual([]);
  expect(after(2)).toEqual(['WEB_NTF_EXPERINEC_REPORT']);
  // 35 s after the start, 60 s are left, which is the second mark. The first, 120, was never
  // passed because the trial began below it.
  expect(after(5)).toEqual(['VIEW_OPEN_EXPERIENCE_HINT_DLG']);
  expect(after(58)).toEqual(['WEB_NTF_EXPERINEC_REPORT', 'WEB_NTF_EXPERINEC_REPORT']);
  // The time ends after 95 s, only 5 s after the last regular report. This report is sent together
  // with the dialog, and nothing follows once the time is 0.
  expect(after(60)).toEqual(['VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG', 'WEB_NTF_EXPERINEC_REPORT']);
});
