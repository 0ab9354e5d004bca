import { beforeAll, expect, test } from 'vitest';
import type { Point } from '#engine';
import { FISH } from '#fish/Core/AppDef';
import { FEATURES } from '../../../server/features.ts';
import { miniGames } from '../../../server/miniGames/index.ts';
import { startApart } from '../support/apart.ts';
import type { Player } from '../support/atTable.ts';
import { drag, takeUp, throwAt } from './hands.ts';

/** Tests how two clients see weapons: one at the bottom of the table, and one at the top with a wider window. */

const WIDTH = { anna: 1280, ben: 1600 };
const WARHEAD = 'prefab_N_bomb';
const HARPOON = 'prefab_game_harpoon';
const SIDES = [
  ['anna', 'ben'],
  ['ben', 'anna'],
] as const;
/** Without mini-games, which could cover the drawer. */
const server = { features: FEATURES.filter(feature => feature !== miniGames) };
const at = {} as Record<keyof typeof WIDTH, Player>;

beforeAll(async () => {
  for (const account of ['anna', 'ben'] as const) {
    at[account] = await startApart({ account, beside: at.anna, width: WIDTH[account], server });
    at[account].dev('warheads', { user: at[account].id });
    await at[account].enter(1100);
  }
  at.ben.pass(3000);
});

/** Converts a position from one player's screen to the other's. */
const turned = ({ x, y }: Point, own: keyof typeof WIDTH, other: keyof typeof WIDTH) => ({
  x: expect.closeTo(WIDTH[other] * (1 - x / WIDTH[own]), 0),
  y: expect.closeTo(720 - y, 0),
});

async function expectAllSettled(player: Player, weapon: string): Promise<void> {
  await player.until(() => !at.anna.find(weapon) && !at.ben.find(weapon), 20);
  const [server] = player.money();
  expect([at.anna.money(player.id), at.ben.money(player.id)]).toEqual([Array(3).fill(server), Array(3).fill(server)]);
  const fired = player.hear('NTF_PLAYER_SHOT_BULLET');
  player.press({ x: 640, y: 400 });
  await player.until(() => fired.length);
  await player.quiet();
}

test.each([
  [...SIDES[0], 'whb'],
  [...SIDES[1], 'whs'],
  [...SIDES[0], 'whg'],
  [...SIDES[1], 'whd'],
] as const)('when %s throws a warhead, %s sees the explosion at the same position in the sea: %s', async (own, other, key) => {
  const player = at[own];
  await takeUp(player, key);
  await player.quiet();
  const turtle = await player.meet(147);
  const target = player.sea().get(turtle)!;
  const [before] = player.money();
  const left = player.record.props[key] - 1;
  const [blasts, caught, reports] = [
    player.hear('NTF_WAR_HEAD_BOOM'),
    at[other].hear('NTF_PLAYER_CATCH_FISH'),
    at[other].hear('REQ_FIRE_WAR_HEAD'),
  ];
  throwAt(player, target);
  await player.until(() => blasts.length);
  player.pass(300);

  expect(player.find(WARHEAD)!.toWorld()).toEqual({ x: expect.closeTo(target.x), y: expect.closeTo(target.y) });
  expect(at[other].find(WARHEAD)!.toWorld()).toEqual(turned(target, own, other));
  const [[, { wh, changeHitAward, fishList }]] = caught;
  expect([fishList, reports]).toEqual([expect.arrayContaining([turtle]), []]);
  expect([player.money()[0] - before, player.record.props[key]]).toEqual([changeHitAward.c + wh!.g + wh!.a, left]);
  expect(player.texts(player.find(key)!)).toContain(`x${left}`);
  await expectAllSettled(player, WARHEAD);
});

test.each(SIDES)('when %s uses a harpoon, %s sees the same movement', async (own, other) => {
  const player = at[own];
  await player.hunt(FISH.HARPOON);
  await player.until(() => player.texts().includes('滑动调整方向 松开手指发射') && at[other].find(HARPOON));
  await player.quiet();
  player.pass(600);
  const [before] = player.money();
  const [steps, echoes, ends] = [
    player.hear('REQ_LAUNCH_ARMS'),
    at[other].hear('REQ_LAUNCH_ARMS'),
    at[other].hear('NTF_REMOVE_ARMS'),
  ];
  // straight up from the turret, because this looks the same in both windows
  const { x } = player.find(HARPOON)!;
  drag(player, { x: 900, y: 300 }, { x, y: 500 });
  player.pass(100);
  expect([player, at[other]].map(({ find }) => Math.cos((find('sp')!.angle * Math.PI) / 180) > 0.98)).toEqual([true, true]);
  expect(player.find(HARPOON)!.y).toBeGreaterThan(100);
  expect(at[other].find(HARPOON)!.y).toBeLessThan(620);
  await player.until(() => ends.length);

  expect(at[other].find(HARPOON)!.x).toBeCloseTo(WIDTH[other] * (1 - x / WIDTH[own]), -2);
  expect([steps.map(([, { a }]) => a), echoes]).toEqual([[1, ...Array(11).fill(2)], []]);
  expect(player.money()[0] - before).toBe(ends[0][1].m);
  await expectAllSettled(player, HARPOON);
});

test.each([WARHEAD, HARPOON])('%s is kept after a reconnect, and when another player joins', async weapon => {
  const { anna, ben } = at;
  // enter another room first, or the player would get another table
  await ben.leave();
  await ben.enter(1101);
  await ben.leave();
  if (weapon === WARHEAD) await takeUp(anna, 'whb');
  else anna.dev('harpoon');
  await anna.until(() => anna.find(weapon));
  const first = anna.find(weapon)!;
  anna.game.world.links.get(anna.id)!.drop();
  await anna.until(() => !first.valid && anna.find(weapon), 20);
  await ben.enter(1100);
  await ben.until(() => ben.find(weapon));
  ben.pass(1000);

  const [before] = anna.money();
  if (weapon === WARHEAD) throwAt(anna, { x: 700, y: 400 });
  else drag(anna, { x: 600, y: 400 }, { x: 700, y: 400 });
  await anna.until(() => anna.money()[0] > before + 5000);
  await expectAllSettled(anna, weapon);
});
