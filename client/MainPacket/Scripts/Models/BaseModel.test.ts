/*
 * Runs the rules for real names, the time limit of the scene flag and the profile lookup against
 * the one shared `BaseModel`, which is why the engine is booted and the model reset before each
 * test.
 */
import { beforeEach, expect, test } from 'vitest';
import { advance, bootEngine } from '#engine/testing';
import { MGPROFILEINFO } from '../Core/BaseDef.ts';
import { BaseModel } from './BaseModel.ts';

beforeEach(() => {
  bootEngine();
  BaseModel.reset();
});

test.each([
  // level, is set, asks on login, forces the player, shows the entrance, asks on payment with `true` and with `false`
  [1, true, false, false, false, false, false],
  [2, true, true, false, true, false, true],
  [3, true, true, false, true, true, false],
  [4, true, true, true, true, true, false],
])('real-name level %d decides when players are asked for their name', (level, known, pop, force, entrance, asked, unasked) => {
  BaseModel.newRealNameLevel = level;
  expect([BaseModel.hasNewRealName(), BaseModel.isPopRealName(), BaseModel.isForceRealName()]).toEqual([known, pop, force]);
  expect(BaseModel.isShowRealNameEntrance()).toBe(entrance);
  expect([BaseModel.needRealNameOnPay(true), BaseModel.needRealNameOnPay(false)]).toEqual([asked, unasked]);
});

// The timer of the first load is due at 3000 ms and keeps running when the flag is cleared at 1000
// ms. It therefore also ends the load that starts at 2000 ms: the flag is still true at 2900 ms
// and false at 3100 ms.
test('a scene that never loads blocks the next scene change for at most 3 s', () => {
  BaseModel.bSenceLoding = true;
  advance(1000);
  BaseModel.bSenceLoding = false;
  advance(1000);
  BaseModel.bSenceLoding = true;
  advance(900);
  expect(BaseModel.bSenceLoding).toBe(true);
  advance(200);
  expect(BaseModel.bSenceLoding).toBe(false);
});

test('the last of several entries with the same key is used', () => {
  const entry = (key: string, status: number) => Object.assign(new MGPROFILEINFO(), { key, status });
  // A key without an entry gives status 0.
  BaseModel.setProfileInfos([entry('shop', 1), entry('shop', 2), entry('team', 3)]);
  expect([BaseModel.getProfileStatus('shop'), BaseModel.getProfileStatus('none')]).toEqual([2, 0]);
});
