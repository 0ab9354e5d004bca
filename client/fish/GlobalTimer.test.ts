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

test('midnight is told once', () => {
  boot(localDate().setHours(23, 59, 57));
  const heard = hear('NTF_ONE_DAY_END');
  advance(10_000);
  expect(heard).toHaveLength(1);
});

test('daily tasks are asked for again, once, without opening their dialog', () => {
  const heard = hear('REQ_TASK_SCHEDULE');
  GlobalTimer.setDelayDailyTaskTime(5);
  advance(4500);
  expect(heard).toEqual([]);
  advance(20_000);
  expect([heard, HallModel.slientGetTask]).toEqual([[['REQ_TASK_SCHEDULE', { area: 3 }]], true]);
});

test('online money counts in rooms only, and catches up after a rest', () => {
  HallModel.onlineGiftMoneyInfo.remain = 20;
  const heard = hear('WEB_GET_ONLINE_GIFT_MONEY_INFO');
  advance(30_000);
  expect(HallModel.onlineGiftMoneyInfo.remain).toBe(20);
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  advance(5000);
  expect(HallModel.onlineGiftMoneyInfo.remain).toBe(15);
  hide(60_000);
  advance(3000);
  expect([heard, HallModel.onlineGiftMoneyInfo.remain]).toEqual([[['WEB_GET_ONLINE_GIFT_MONEY_INFO', true]], 0]);
});

test('every angling site that is ready lights the dot', () => {
  const sites = [2, 2, 9, 0].map((cd, id) => ({ id, open: true, info: { cd } }));
  HallModel.fishingInfo = Object.assign(new FISHINGINFO(), { sites });
  const heard = hear('NTF_UPDATE_RED_ROT');
  advance(4000);
  expect(heard.map(([, dot]) => dot)).toEqual([
    { nType: 5, isShow: true },
    { nType: 5, isShow: true },
  ]);
});

test('a month card ends by itself; at the end of a noble’s term the server is asked, once', () => {
  HallModel.nobleFreezeRemainTime = 3;
  HallModel.monthCardRemainTime = 2;
  const heard = hear('WEB_RENEW_PLAYER', 'NTF_MONTH_CARD_TIME_END');
  advance(10_000);
  expect(heard.map(([name]) => name)).toEqual(['NTF_MONTH_CARD_TIME_END', 'WEB_RENEW_PLAYER']);
});

function beginExperience(liftTime: number): void {
  BaseModel.newRealNameLevel = 4;
  BaseModel.loginType = ENUM_LOGIN_TYPE.kWeChatLogin;
  AccountModel.repeatLoginStauts = false;
  AccountModel.experienceModelInfo = { status: 0, liftTime };
  AccountModel.experienceLastCheckTime = liftTime;
}

test.each([
  [121.5, 110, ['VIEW_OPEN_EXPERIENCE_HINT_DLG']],
  [300, 50, ['VIEW_OPEN_EXPERIENCE_HINT_DLG']],
  [110, 90, []],
  [130, 0, ['VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG']],
])('experience time that the server sets from %d s to %d s brings %j', (from, to, notices) => {
  beginExperience(from + 1);
  advance(1100);
  const heard = hear('VIEW_OPEN_EXPERIENCE_HINT_DLG', 'VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG');
  AccountModel.experienceModelInfo.liftTime = AccountModel.experienceLastCheckTime = to;
  advance(5000);
  expect(heard.map(([name]) => name)).toEqual(notices);
});

test('experience time: reports every 30 s, a hint, then the real name, once', () => {
  beginExperience(95);
  const heard = hear('WEB_NTF_EXPERINEC_REPORT', 'VIEW_OPEN_EXPERIENCE_HINT_DLG', 'VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG');
  const after = (seconds: number) => {
    advance(seconds * 1000);
    return heard.splice(0).map(([name]) => name);
  };
  expect(after(29)).toEqual([]);
  expect(after(2)).toEqual(['WEB_NTF_EXPERINEC_REPORT']);
  expect(after(5)).toEqual(['VIEW_OPEN_EXPERIENCE_HINT_DLG']);
  expect(after(58)).toEqual(['WEB_NTF_EXPERINEC_REPORT', 'WEB_NTF_EXPERINEC_REPORT']);
  expect(after(60)).toEqual(['VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG', 'WEB_NTF_EXPERINEC_REPORT']);
});
