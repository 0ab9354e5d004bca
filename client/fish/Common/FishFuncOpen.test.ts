/*
 * Checks which features unlock at which multiple, and when their pop-ups and guides appear. Each
 * test logs a player in with server thresholds, raises the multiple through `setCurFuncOpen`, and
 * then plays the pop-ups through in a given place. The gate is one shared object, so its queue and
 * its player outlive a login.
 */
import { beforeEach, expect, test } from 'vitest';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import type { Funs } from '#main/Net/Web/Account/types';
import { hear } from '#main/testing';
import { GameConfig } from '../Config/GameConfig.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../Core/AppDef.ts';
import { HallModel } from '../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../Models/NewPlayerGuideModel.ts';
import { FishFuncOpen } from './FishFuncOpen.ts';

const FUNS = {
  fortune_multiple: 50,
  auto_shot_multiple: 70,
  daily_task_multiple: 100,
  build_battery_power: 100,
  mail_gift: 300,
};
const { hall, game } = ENUM_SELF_LOCATION;

/** Logs in a player with this multiple. */
function logIn(multiple: number, funs: Funs = FUNS): void {
  // The multiple has to be set before the switch is saved, because the new thresholds are compared
  // with it at that moment.
  HallModel.reset();
  AccountModel.myUserInfo.multiple = multiple;
  HallModel.saveHallSwitch({ funs });
}
/** Confirms all pop-ups one after another, and returns their names. */
function popUps(place: ENUM_SELF_LOCATION): unknown[] {
  BaseModel.myLocation = place;
  const heard = hear('VIEW_OPEN_FUNC_UNLOCK');
  FishFuncOpen.checkFuncOpen();
  // `funOpenEnd` triggers the next pop-up, so `heard` grows during the loop and its length is read
  // anew each time. The limit of 9 ends the loop if a feature never leaves the queue.
  for (let i = 0; i < heard.length && i < 9; i++) FishFuncOpen.funOpenEnd(heard[i][1] as string);
  return heard.map(([, name]) => name);
}

beforeEach(() => {
  GameConfig.initFuncOpenInfo();
  GameConfig.initUnForceGuideInfo();
  NewPlayerGuideModel.reset();
  FishFuncOpen.removeCurFuncOpen();
});

test('features that are open at login need no pop-up, and those that the server does not offer never open', () => {
  logIn(100);
  const state = (name: string) => [FishFuncOpen.funcExist(name), FishFuncOpen.getFuncOpen(name)];
  expect(state('daily_task_multiple')).toEqual([true, true]);
  expect(state('mail_gift')).toEqual([true, false]);
  expect(state('emoji_interact')).toEqual([false, false]);
  // Far above each threshold, but `emoji_interact` has none in `FUNS` and so isn't in the list at
  // all. `mail_gift` is queued now, but it belongs to the hall, so the check in a room below finds
  // nothing.
  FishFuncOpen.setCurFuncOpen(10_000);
  expect(state('emoji_interact')).toEqual([false, false]);
  expect(popUps(game)).toEqual([]);
});

test.each([
  ['the more important feature is shown first', 70, 100, hall, ['build_battery_power', 'daily_task_multiple'], []],
  ['the pop-up for auto fire is shown in a room', 50, 70, hall, [], ['auto_shot_multiple']],
  ['some features open without a pop-up', 10, 50, hall, [], []],
])('%s', (_, from, to, place, first, later) => {
  logIn(from);
  FishFuncOpen.setCurFuncOpen(to);
  // The queue is sorted by rising `isPriv` and read from its end, so `build_battery_power` with 4
  // comes before `daily_task_multiple` with 1.
  expect(popUps(place)).toEqual(first);
  expect(popUps(game)).toEqual(later);
  // The same multiple again must not queue anything, since these features are already open.
  FishFuncOpen.setCurFuncOpen(to);
  expect(popUps(game)).toEqual([]);
});

test('a pop-up that was lost in a change of scenes is shown again, but never to another player', () => {
  logIn(50);
  FishFuncOpen.setCurFuncOpen(70);
  BaseModel.myLocation = game;
  const heard = hear('VIEW_OPEN_FUNC_UNLOCK');
  FishFuncOpen.checkFuncOpen();
  // Without `funOpenEnd` the feature stays in the queue, so the second check announces it again.
  FishFuncOpen.checkFuncOpen();
  expect(heard).toHaveLength(2);
  // The new id makes the login empty the queue. Locking the feature again would not be enough,
  // because `checkFuncOpen` doesn't look at `isOpen`.
  AccountModel.myId++;
  logIn(50);
  FishFuncOpen.checkFuncOpen();
  expect(heard).toHaveLength(2);
});

test('a new feature starts its guide', () => {
  logIn(70);
  const { dailyTask, buildBattery, autoFire } = ENUM_NEW_PLAYER_GUIDE_ID;
  NewPlayerGuideModel.guideList = [dailyTask, buildBattery, autoFire].map(id => ({
    id,
    name: '',
    force: false,
    stage: 1,
    dostage: 0,
  }));
  // The login opened `auto_shot_multiple` silently and without its guide, which is why this call
  // has to arm it.
  FishFuncOpen.firstCheckFuncGuide(70);
  const armed = () => [dailyTask, buildBattery, autoFire].map(id => NewPlayerGuideModel.bExsitNeedUnForceGuide(id));
  expect(armed()).toEqual([false, false, true]);
  FishFuncOpen.setCurFuncOpen(100);
  expect(armed()).toEqual([true, true, true]);
});

test.each([
  ['the same player', 7, ['auto_shot_multiple']],
  ['another player', 8, []],
])('a pop-up that was not shown yet, after a new login of %s', (_, id, owed) => {
  AccountModel.myId = 7;
  logIn(50);
  FishFuncOpen.setCurFuncOpen(70);
  AccountModel.myId = id;
  // At 70 the feature is already open after the login, so a pop-up can come only from the queue
  // kept for the same player.
  logIn(70);
  expect(popUps(game)).toEqual(owed);
});
