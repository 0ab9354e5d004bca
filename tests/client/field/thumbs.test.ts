import { expect, test } from 'vitest';
import { hide } from '#engine/testing';
import { Bullet } from '#fish/Bullet';
import { type Newcomer, type Player, ROOMS, SEA, startPlayer } from '../support/atTable.ts';
import { takeUp } from '../weapons/hands.ts';

/** A player with several fingers on the sea, at a real table. */

const AIM = { x: 900, y: 500 };
const PALM = { x: 500, y: 250 };
const CAVE = 'prefab_game_thief_elves_layer';
const HARPOON = '滑动调整方向 松开手指发射';

async function atSea(ready?: (player: Newcomer) => unknown): Promise<Player> {
  const player = await startPlayer({ beans: 1_000_000, server: { rooms: { company: false } }, ready });
  await player.enter(ROOMS[0]!);
  // nothing is caught, because a harpoon would interrupt the shots
  player.game.world.random = () => 0.999;
  player.pass(2000);
  return player;
}

async function getHarpoon(player: Player): Promise<void> {
  player.dev('harpoon');
  await player.until(() => player.texts().includes(HARPOON));
  player.pass(600);
}

test('a warhead flies to the finger that has dragged the crosshair, whatever another finger does', async () => {
  const player = await atSea(({ dev }) => dev('warheads'));
  await takeUp(player, 'whb');
  const sent = player.hear('REQ_SWITCH_WAR_HEAD');
  const { touch } = player;
  touch.start(0, player.find('aimIcon')!.toWorld());
  touch.move(0, AIM);
  touch.start(1, PALM);
  touch.move(1, SEA);
  touch.end(1, SEA);
  expect(player.find('aimIcon')!.toWorld()).toEqual(AIM);
  touch.end(0, AIM);
  expect(sent.map(([, data]) => data)).toEqual([{ t: 1, p: AIM }]);
});

test('a harpoon is launched by the finger that aims it, and no other', async () => {
  const player = await atSea();
  const { touch } = player;
  touch.start(0, PALM);
  await getHarpoon(player);
  const sent = player.hear('REQ_LAUNCH_ARMS');
  // a thumb that rests never lies quite still
  touch.move(0, { ...PALM, x: PALM.x + 1 });
  touch.start(1, SEA);
  touch.move(1, AIM);
  touch.start(2, PALM);
  touch.end(2, PALM);
  touch.end(0, PALM);
  touch.start(2, PALM);
  expect(sent).toEqual([]);
  touch.end(1, AIM);
  // the server hasn't answered yet
  touch.move(2, SEA);
  touch.end(2, SEA);
  expect(sent).toHaveLength(1);
});

test.each<[what: string, befall: (player: Player) => unknown]>([
  [
    'a lost connection',
    async ({ game: { world }, id, until }) => {
      const link = world.links.get(id)!;
      link.drop();
      await until(() => world.links.has(id) && world.links.get(id) !== link, 20);
    },
  ],
  [
    'a minute in the background, as soon as it moves',
    ({ touch }) => {
      hide(60_000);
      touch.move(9, SEA);
    },
  ],
  [
    'a mini-game, where it fires, too',
    async player => {
      player.dev('elves');
      await player.until(() => player.find(CAVE));
      player.pass(2000);
      player.touch.start(1, AIM);
      player.touch.end(1, AIM);
      player.pass(2000);
      expect(player.all(Bullet, player.find(CAVE)!).length).toBeGreaterThan(0);
      player.dev('games-end');
      await player.until(() => !player.find(CAVE));
    },
  ],
  [
    'a harpoon of another finger',
    async player => {
      await getHarpoon(player);
      player.touch.start(1, AIM);
      player.touch.end(1, AIM);
      await player.until(() => !player.find('prefab_game_harpoon'), 20);
    },
  ],
  [
    'a change of rooms',
    async player => {
      await player.leave();
      await player.enter(ROOMS[1]!);
    },
  ],
])('a finger that stays down fires again after %s', async (_, befall) => {
  const player = await atSea();
  const shots = player.hear('REQ_SHOT_BULLET');
  player.touch.start(9, SEA);
  player.pass(1000);
  await befall(player);
  player.pass(3000);
  shots.length = 0;
  player.pass(2000);
  expect(shots.length).toBeGreaterThanOrEqual(7);
  player.touch.end(9, SEA);
  shots.length = 0;
  player.pass(2000);
  expect(shots).toEqual([]);
});

test('a new player’s second press fires as soon as the tutorial has faded, if the finger stays down', async () => {
  const player = await atSea(({ record }) => delete record.marks['guide202']);
  await player.until(() => player.texts().includes('点击海面，炮台就会开火'));
  const shots = player.hear('REQ_SHOT_BULLET');
  player.press(SEA);
  player.pass(250);
  player.touch.start(0, SEA);
  player.pass(2000);
  expect(shots.length).toBeGreaterThan(1);
  player.touch.end(0, SEA);
});
