/*
 * Checks which guide events the shared guide model dispatches and in what order. Each test fills
 * `guideList` first, because a guide that isn't listed can't be queued, and then drives the model
 * through its queue, stages and locations. `hear` collects the events from the moment it is
 * called, so a test calls it after any setup whose events don't matter.
 */
import { beforeEach, expect, test } from 'vitest';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { BaseModel } from '#main/Models/BaseModel';
import { hear } from '#main/testing';
import { GameConfig } from '../Config/GameConfig.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../Core/AppDef.ts';
import { FishStorageModel } from './FishStorageModel.ts';
import { NewPlayerGuideModel as guides } from './NewPlayerGuideModel.ts';

const { hall, game, warhead, upGrade, dailyTask, buildBattery, changeShip } = ENUM_NEW_PLAYER_GUIDE_ID;
const SHOW = 'NTF_UNFORCE_GUIDE';
const CLOSE = 'NTF_CLOSE_UNFORCE_GUIDE';
const listen = () => hear(SHOW, CLOSE, 'NTF_HIDE_GAME_FIRE_GUIDE');
/**
 * `stage` is the number of stages and `dostage` the number already finished. A guide with equal
 * numbers is done, and the `guideList` setter drops it.
 */
const guide = (id: number, stage = 1, dostage = 0) => ({ id, name: '', force: id > 200, stage, dostage });

// All tests share one model, so the queue and the running guides have to be emptied. The config
// supplies the priorities and locations used to choose a guide.
beforeEach(() => {
  GameConfig.initUnForceGuideInfo();
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  guides.reset();
});

test('an optional guide shows its stages one after another, and then the next guide follows', () => {
  // `upGrade` is already done (1 of 1), so it is dropped here and can't be queued below.
  guides.guideList = [guide(warhead, 2), guide(dailyTask), guide(upGrade, 1, 1)];
  guides.addNeedUnForceGuide(warhead);
  guides.addNeedUnForceGuide(dailyTask);
  guides.addNeedUnForceGuide(upGrade);
  FishStorageModel.needWarheadGuide = true;
  guides.curRunUnForceGuideId = warhead;
  const heard = listen();
  guides.completeNewPlayerGuideStage(warhead, true);
  expect(guides.curRunUnForceGuideId).toBe(ENUM_NEW_PLAYER_GUIDE_ID.unKnow);
  guides.completeNewPlayerGuideStage(warhead, true);
  // The second call finished stage 2 of 2 and removed the guide, so this third call finds nothing
  // and dispatches nothing.
  guides.completeNewPlayerGuideStage(warhead, true);
  expect(heard).toEqual([
    [CLOSE, warhead],
    [SHOW, warhead],
    [CLOSE, warhead],
    [SHOW, dailyTask],
  ]);
  expect([FishStorageModel.needWarheadGuide, guides.getGuideById(warhead)]).toEqual([false, null]);
});

test('the most important guide for the current location is shown first', () => {
  guides.guideList = [guide(dailyTask), guide(upGrade), guide(buildBattery), guide(changeShip)];
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
  const heard = listen();
  // The second `dailyTask` is ignored because it is already queued. Otherwise `buildBattery` would
  // be offered twice.
  for (const id of [dailyTask, upGrade, buildBattery, dailyTask]) guides.addNeedUnForceGuide(id);
  expect(heard).toEqual([[SHOW, buildBattery]]);
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  guides.updateUnForceGuideView();
  // With `atOnce`, the guide skips the priority order: the visible hand is closed without an id,
  // then this guide is shown.
  guides.addNeedUnForceGuide(changeShip, true);
  expect(heard.slice(1)).toEqual([
    [SHOW, upGrade],
    [CLOSE, null],
    [SHOW, changeShip],
  ]);
});

test('a forced guide blocks all others, and only starts in the right location', () => {
  guides.guideList = [guide(hall), guide(game, 2), guide(dailyTask)];
  expect([hall, game].map(id => guides.checkForceCanGuide(id))).toEqual([false, true]);
  guides.curRunForceGuideId = game;
  const heard = listen();
  guides.addNeedUnForceGuide(dailyTask);
  guides.showUnForceGuide(dailyTask);
  expect(heard).toEqual([]);
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
  // The location now fits, but `game` is still running and blocks `hall`.
  expect(guides.checkForceCanGuide(hall)).toBe(false);
  guides.completeNewPlayerGuideStage(game, true);
  expect(heard).toEqual([['NTF_HIDE_GAME_FIRE_GUIDE', null]]);
  // One of two stages of `game` is finished, so stage 1 is closed (1 < 1 fails) and stage 2 is
  // open (1 < 2).
  expect([guides.checkForceCanGuide(hall), guides.checkForceCanGuide(game), guides.checkForceCanGuide(game, 2)]).toEqual([
    true,
    false,
    true,
  ]);
});

test('unfinished guides return after a login if the server still lists them', () => {
  FishStorageModel.needWarheadGuide = true;
  FishStorageModel.needSeaSpeedGuide = true;
  FishStorageModel.needChangeShipGuide = true;
  guides.guideList = [guide(warhead), guide(changeShip), guide(dailyTask)];
  guides.initLocalNeedUnForceGuide();
  // `seaUseBatSpeed` has its flag but isn't listed, and `dailyTask` is listed but has no stored
  // flag, so neither is queued.
  const queued = [warhead, ENUM_NEW_PLAYER_GUIDE_ID.seaUseBatSpeed, changeShip, dailyTask].map(guides.bExsitNeedUnForceGuide);
  expect(queued).toEqual([true, false, true, false]);
});
