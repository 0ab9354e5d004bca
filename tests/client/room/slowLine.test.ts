import { beforeEach, expect, test } from 'vitest';
import type { KKSHOTBULLETINFO } from '#fish/Core/AppDef';
import { SKILL_ID } from '#fish/Core/AppDef';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { GameModel } from '#fish/Models/GameModel';
import { RoleSkill } from '#fish/View/Game/Role/RoleSkill';
import type { Item } from '../../../server/room/sea/programme.ts';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';
import { spent, UNDISTURBED, withoutEvents } from '../support/backstage.ts';

/** Tests that players pay the right price if every message takes 150 ms. */

/** With this turret skin, bullets cost ten times as much during the speed skill. */
const HEAVY = 8;
const SKILL = 20_000;

let player: Player;
const button = (id: SKILL_ID) => player.all(RoleSkill)[id].node;
const KEYS = ['ac', 'fc', 'cc', 'sc'] as const;
const cards = (): number => KEYS.reduce((sum, key) => sum + player.record.props[key], 0);
beforeEach(async () => {
  player = await startPlayer({ beans: 1e7, latency: 150, server: UNDISTURBED });
  Object.assign(player.record, { battery: HEAVY });
  Object.assign(player.record.props, Object.fromEntries(KEYS.map(key => [key, 100])));
  FishStorageModel.setBattertSpeedTipSelect(HEAVY, true);
  // a catch can start a game, which blocks the turret
  player.dev('ratio', { value: 0.1 });
  await player.enter(1100);
  // a wave of fish would block the skills
  withoutEvents(player.game);
});

test.each(KEYS)('a double tap on skill %s uses one card', async key => {
  const before = cards();
  for (let tap = 0; tap < 2; tap++) player.press(button(SKILL_ID[key]));
  player.pass(1000);
  expect(cards()).toBe(before - 1);
});

test('only shots of the speed skill have its price, even if messages cross at its start and end', async () => {
  const [multiple, before] = [GameModel.myCurMul, spent(player.game)];
  const shots = player.hear('REQ_SHOT_BULLET');
  player.touch.start(0, SEA);
  player.pass(1000);
  player.touch.start(1, button(SKILL_ID.sc).toWorld());
  player.pass(50);
  player.touch.end(1, button(SKILL_ID.sc).toWorld());
  player.pass(SKILL + 2000);
  player.touch.end(0, SEA);
  player.pass(1000);
  const isHeavy = ([, [{ bullets }]]: (typeof shots)[number]) => bullets.some((one: KKSHOTBULLETINFO) => one.i);
  const heavy = shots.filter(isHeavy).length;
  expect([heavy > 5, shots.length - heavy > 5]).toEqual([true, true]);
  expect(before - spent(player.game)).toBe(multiple * (10 * heavy + shots.length - heavy));
});

test('automatic use of the lock skill takes one card at a time, waits during a wave of fish, and continues after a change of scene', async () => {
  const wave: Item = { act: 'tide', at: 60_000, until: 135_000 };
  player.game.world.rooms.world.tables[0].sea.programme = [wave];
  await player.until(() => GameModel.passTime > wave.at - 27_000, 400);
  const before = cards();
  const starts = player.hear('NTF_LOCK_SKILL');
  const notices = player.hear('NTF_SHOW_PROMPT');
  player.hold(button(SKILL_ID.ac).toWorld(), 2100);
  await player.until(() => GameModel.passTime > wave.at + 2000, 40);
  expect(starts.map(([, { time }]) => time < wave.at)).toEqual([true, false]);
  expect(notices).toEqual([]);

  player.pass(10_000);
  // the third skill ends while skills are blocked before the next scene
  player.dev('scene');
  player.pass(12_000);
  expect([starts.length, before - cards()]).toEqual([3, 3]);
});
