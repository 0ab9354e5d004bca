import { beforeEach, expect, test } from 'vitest';
import { advance, bootEngine } from '#engine/testing';
import { MGPROFILEINFO } from '../Core/BaseDef.ts';
import { BaseModel } from './BaseModel.ts';

beforeEach(() => {
  bootEngine();
  BaseModel.reset();
});

test.each([
  // level, known, pop, force, entrance, on pay asked with true, with false
  [1, true, false, false, false, false, false],
  [2, true, true, false, true, false, true],
  [3, true, true, false, true, true, false],
  [4, true, true, true, true, true, false],
])('real-name level %d', (level, known, pop, force, entrance, asked, unasked) => {
  BaseModel.newRealNameLevel = level;
  expect([BaseModel.hasNewRealName(), BaseModel.isPopRealName(), BaseModel.isForceRealName()]).toEqual([known, pop, force]);
  expect(BaseModel.isShowRealNameEntrance()).toBe(entrance);
  expect([BaseModel.needRealNameOnPay(true), BaseModel.needRealNameOnPay(false)]).toEqual([asked, unasked]);
});

test('a scene that never arrives blocks the next change for 3 s at most', () => {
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

test('of two entries with one key the later counts', () => {
  const entry = (key: string, status: number) => Object.assign(new MGPROFILEINFO(), { key, status });
  BaseModel.setProfileInfos([entry('shop', 1), entry('shop', 2), entry('team', 3)]);
  expect([BaseModel.getProfileStatus('shop'), BaseModel.getProfileStatus('none')]).toEqual([2, 0]);
});
