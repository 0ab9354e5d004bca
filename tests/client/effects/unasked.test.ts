import { expect, test, vi } from 'vitest';
import { type Component, type ComponentType, resources, scene, timers } from '#engine';
import { expectFault } from '#engine/testing';
import { GetAwardView } from '#fish/Common/Awards/GetAwardView';
import { offerDailyPack } from '#fish/Common/entrances';
import { Moment } from '#fish/Common/Moment';
import { AppEvent } from '#fish/Core/AppEvent';
import { MainLayer } from '#fish/MainLayer';
import { GameModel } from '#fish/Models/GameModel';
import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import type { ActionLayer } from '#fish/View/Game/ActionLayer';
import { LeaveUpAward } from '#fish/View/Game/LeaveUp/LeaveUpAward';
import type { Bingo } from '#fish/View/Game/Room/layers';
import { AntiTimeReminder } from '#fish/View/Game/Tips/AntiTimeReminder';
import { AppointHintDialog } from '#fish/View/Game/Tips/AppointHintDialog';
import { AutoFireTimeTip } from '#fish/View/Game/Tips/AutoFireTimeTip';
import { GameConchNotEnough } from '#fish/View/Game/Tips/GameConchNotEnough';
import { GameUnlockNewScene } from '#fish/View/Game/Tips/GameUnlockNewScene';
import { GiftPackEveryDay } from '#fish/View/Hall/GiftPack/GiftPackEveryDay';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';
import { holdPictures } from '../support/latePictures.ts';
import { closeDialogs, sees } from '../support/player.ts';
import { preload } from '../support/seating.ts';

const boss = (player: number, userId: number): Bingo => ({
  player,
  userId,
  bingo: 3,
  co: 3_000_000,
  fType: 402,
  fPos: { x: 400, y: 300 },
  fishName: '杰克章',
  score: 300,
  mul: 1,
  health: 300,
  isCrown: false,
  isKing: false,
});

/** Celebrates a boss whose pictures take three seconds to load. */
function slowBoss(effects: ActionLayer, id: number): void {
  effects.fishBinggo(boss(0, id));
  timers.after(3000, holdPictures());
}

/** Celebrates a boss whose pictures can't be loaded. */
function lostBoss(effects: ActionLayer, id: number): void {
  expectFault(/nowhere/);
  const { load } = resources;
  vi.spyOn(resources, 'load').mockImplementationOnce((_path, _kind, done) => load('nowhere', 'prefab', done));
  effects.fishBinggo(boss(0, id));
}

function leaveAtBoss(effects: ActionLayer, id: number): void {
  effects.fishBinggo(boss(0, id));
  timers.after(100, () => dispatchEvent(AppEvent.NIF_VIEW_OPEN_EXIT_DIALOG));
}

async function atSea(): Promise<Player> {
  await preload(/game\/prefabVORN\/prefab/);
  const player = await startPlayer();
  player.dev('company', { on: 0 });
  player.dev('seat', { no: 0 });
  await player.enter(1100);
  // banners of the sea would delay the dialogs
  Object.assign(player.game.world.rooms.world.tables[0].sea, { programme: [], herald: Number.POSITIVE_INFINITY });
  player.pass(3000);
  return player;
}
const reachLevel = () => dispatchEvent(AppEvent.VIEW_OPEN_UPGRADE_AWARD, { level: 4, awardInc: { ac: 1 } });

/** Seconds until the dialog for a new level opens, rounded to 0.5. */
async function opensAfter(happens: (effects: ActionLayer, id: number) => void): Promise<number> {
  const player = await atSea();
  happens(player.all(MainLayer)[0].effects as ActionLayer, player.id);
  reachLevel();
  for (let halves = 0; halves < 40; halves++) {
    player.pass(100);
    if (player.all(LeaveUpAward).length) return halves / 2;
    player.pass(400);
  }
  return Number.POSITIVE_INFINITY;
}

test.each<[string, (effects: ActionLayer, id: number) => void, from: number, to: number]>([
  ['nothing happens', () => {}, 0, 0],
  ["another player's boss is celebrated", (effects, id) => effects.fishBinggo(boss(1, id)), 0, 0],
  ["the player's boss is celebrated", (effects, id) => effects.fishBinggo(boss(0, id)), 3.5, 4.5],
  ["the player's boss is celebrated, and the pictures load slowly", slowBoss, 6.5, 7.5],
  ["the celebration of the player's boss can't be loaded", lostBoss, 0, 0.5],
  ["the player's boss is celebrated, and the player wants to leave", leaveAtBoss, 0.5, 1],
  [
    "the player's large fish is celebrated",
    (effects, id) => effects.fishBinggo({ ...boss(0, id), bingo: 1, fType: 216 }),
    2.5,
    3.5,
  ],
  [
    'a prize of the pool is about to be shown',
    (effects, id) => effects.fishPrizePoolAward({ uid: id, plevel: 1, pchip: 5e7 }),
    6.5,
    8,
  ],
  ['a banner has just appeared', effects => effects.onFishTideComing(), 2, 3],
])('the dialog for a new level opens at the right time if %s', async (_, happens, from, to) => {
  const seconds = await opensAfter(happens);
  expect(seconds).toBeGreaterThanOrEqual(from);
  expect(seconds).toBeLessThanOrEqual(to);
});

const RESULTS = ['prefab_fortuneCat_bingo', 'prefab_thief_evles_award_item', 'prefab_moonday_result_bingo'];

test.each(['cat', 'elves', 'riddle'])('the dialog for a new level waits for the result of a mini-game: %s', async game => {
  const player = await atSea();
  // a catch can start the game and bring the new level, which arrives while the game is still loading
  player.dev(game);
  const { wire } = player.game.world;
  wire.push(player.id, ProtocolDef.MSGID_SMALL_GAME_QX_EXP_UPGRADE, { level: 4, exp: 0, incr: { ac: 1 }, final: {} });
  await player.until(() => player.all(Moment).length);
  player.pass(4000);
  expect(player.all(LeaveUpAward)).toEqual([]);
  player.dev('games-end');
  const results = () => RESULTS.filter(name => player.find(name));
  await player.until(() => results().length);
  await player.until(() => player.all(LeaveUpAward).length);
  expect(results()).toEqual([]);
});

test.each<[string, () => void]>([
  ['the treasure map', () => dispatchEvent(AppEvent.VIEW_OPEN_PIRATE_TREASURE_DLG, 1)],
  ['the shop', () => dispatchEvent(AppEvent.VIEW_OPEN_SHOP_DIALOG, 1)],
  ['the sea god’s wheel', () => dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_AWARD_DLG)],
])('the dialog for a new level waits until the player has closed %s', async (_, open) => {
  const player = await atSea();
  open();
  reachLevel();
  await player.until(() => player.all(BaseDialog).length);
  player.pass(70_000);
  expect(player.all(LeaveUpAward)).toEqual([]);
  closeDialogs();
  await player.until(() => player.all(LeaveUpAward).length, 1);
});

const offer = { multiple: 500, room_id: 1100, room_name: '沿海码头', type: 'unlockNewRoom' };
const places = [200, 420, 640, 860, 1080].flatMap(x => [120, 240, 360, 480, 600].map(y => ({ x, y })));
/** Taps everywhere, before the player can have seen what has just opened. */
function tapEarly(player: Player): void {
  player.pass(200);
  for (const [finger, place] of places.entries()) player.touch.start(finger, place);
  player.pass(200);
  for (const [finger, place] of places.entries()) player.touch.end(finger, place);
  player.pass(500);
}

test.each<[what: string, view: ComponentType<Component>, open: () => void]>([
  ['the offer of another room', GameUnlockNewScene, () => dispatchEvent(AppEvent.NTF_OPEN_CHANGE_SCENE, offer)],
  [
    'an award',
    GetAwardView,
    () => {
      GameModel.awardTaskInfo = { c: 500 };
      dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
    },
  ],
  ['a limit of the play time', AntiTimeReminder, () => dispatchEvent(AppEvent.VIEW_OPEN_ADDIT_TIME_LIMIT)],
  ['the lack of shells for a repeated skill', GameConchNotEnough, () => dispatchEvent(AppEvent.VIEW_OPEN_CONCHNOT_DIALOG)],
  ['the end of auto fire', AutoFireTimeTip, () => dispatchEvent(AppEvent.VIEW_OPEN_AUTO_FIRE_TIME_TIP)],
  ['a limit of the losses', AppointHintDialog, () => dispatchEvent(AppEvent.NTF_OPEN_APPOINT_DIALOG, -1)],
])('%s that opens while the player taps on the sea stays open until the player has seen it', async (_, view, open) => {
  const player = await atSea();
  open();
  await player.until(() => player.all(view).length);
  tapEarly(player);
  expect([player.all(view).length, scene.name]).toEqual([1, 'game']);
  for (const place of places) player.press(place);
  player.pass(500);
  expect(player.all(view)).toEqual([]);
});

test('a player who runs out of money while tapping doesn’t select one of the gift packs that are offered then', async () => {
  const player = await atSea();
  offerDailyPack();
  await player.until(() => player.all(GiftPackEveryDay).length);
  const selected = player.hear('VIEW_OPEN_GIFT_BACK_BUY_SEC_CONFIRM');
  tapEarly(player);
  expect([player.all(GiftPackEveryDay).length, selected]).toEqual([1, []]);
});

test('a tap on the first page of an award doesn’t close the second one, which has appeared while the finger was down', async () => {
  const player = await atSea();
  GameModel.awardTaskInfo = { b: 1, o: 2, ac: 3, fc: 4, cc: 5, sc: 6, st: 77, ws: 88 };
  dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
  await player.until(() => sees('6'));
  player.pass(500);
  player.touch.start(0, SEA);
  await player.until(() => sees('77'));
  player.touch.end(0, SEA);
  player.pass(500);
  expect(sees('88')).toBe(true);
  player.press(SEA);
  expect(player.all(GetAwardView)).toEqual([]);
});
