import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { unlockMultiple } from '../account/unlocks.ts';
import type { Feature } from '../feature.ts';
import { enter, setUp, shoot } from './fixture.ts';
import { ROOMS } from './rooms.ts';
import { placeOf } from './world.ts';

/** A player in the second room, with all multiples up to 800 and money for each of them. */
function visitor() {
  let cap: number | undefined;
  const limit: Feature = { name: 'Limit', table: { caps: () => cap } };
  const game = setUp({ features: [limit], ratio: 0 });
  const user = game.addUser(1, { bean: 1e6, multiple: 800, power: 1 });
  const select = (m: number) => game.request(1, Id.MSGID_FISH_GAME_SWITCH_BARREL, { m });
  const selectPower = (p: number) => game.request(1, Id.MSGID_FISH_GAME_SWITCH_POWER, { p });
  const leave = () => game.request(1, Id.MSGID_SMALL_GAME_QX_QUIT);
  const visit = (money = 1e6) => {
    Object.assign(user, { bean: money, chip: 0 });
    enter(game, 1, 1101);
    return placeOf(game.rooms.world, 1)!.seat.multiple;
  };
  const limitTo = (most?: number) => {
    cap = most;
  };
  const power = () => placeOf(game.rooms.world, 1)!.seat.power;
  return { game, user, select, selectPower, power, leave, visit, limitTo };
}
type Visitor = ReturnType<typeof visitor>;

test.each(ROOMS.slice(1))('the least money for $name is enough for a long visit', ({ id, assets, multiples }) => {
  const game = setUp();
  game.addUser(1, { bean: assets, multiple: 10_000 });
  enter(game, 1, id);
  const { multiple } = placeOf(game.rooms.world, 1)!.seat;
  expect([multiple, assets / multiple]).toEqual([multiples[0], 800]);
});

test('players begin with the highest multiple for which their money lasts, or with a lower one that they have chosen', () => {
  const { select, leave, visit } = visitor();
  const next = (money?: number) => {
    leave();
    return visit(money);
  };
  expect([visit(), next(200_000), next(90_000)]).toEqual([800, 200, 100]);
  select(300);
  expect([next(), next(200_000), next()]).toEqual([300, 200, 300]);
  select(800);
  expect(next()).toBe(800);
});

test('after an unlock of a multiple that the room doesn’t have, the player’s next choice is remembered', () => {
  const { game, user, select, leave, visit } = visitor();
  user.multiple = 1000;
  visit();
  select(800);
  unlockMultiple(game.ctx, user, 1200);
  select(1000);
  leave();
  expect(visit()).toBe(1000);
});

test('players begin with the power that they have chosen in this room, or with a lower one if their money wouldn’t last', () => {
  const { game, user, select, selectPower, power, leave, visit } = visitor();
  user.power = 3;
  const next = (money?: number) => {
    leave();
    return [visit(money), power()];
  };
  visit();
  expect(power()).toBe(1);
  selectPower(3);
  expect([next(), next(200_000), next(90_000), next()]).toEqual([
    [400, 3],
    [100, 2],
    [100, 1],
    [400, 3],
  ]);
  // the client reduces both when the money is not enough for another shot, and repeats it on a slow line
  Object.assign(user, { bean: 250, chip: 0 });
  for (let i = 0; i < 2; i++) {
    select(100);
    selectPower(2);
  }
  expect(next()).toEqual([400, 3]);
  leave();
  enter(game, 1, 1100);
  expect(power()).toBe(1);
});

test.each<[string, (visitor: Visitor) => void]>([
  [
    'after an unlock',
    ({ game, user, select }) => {
      unlockMultiple(game.ctx, user, 1000);
      select(1000);
    },
  ],
  [
    'after relief',
    ({ game, user, select }) => {
      Object.assign(user, { bean: 0, chip: 0 });
      game.request(1, Id.MSGID_FISH_GAME_ALMS_HELP);
      select(100);
    },
  ],
  [
    'because the money is not enough for another shot',
    ({ game, user, select }) => {
      Object.assign(user, { bean: 350, chip: 0 });
      shoot(game, 1, 0);
      select(150);
    },
  ],
  [
    'twice, because the line is slow',
    ({ user, select }) => {
      Object.assign(user, { bean: 150, chip: 0 });
      select(150);
      select(150);
    },
  ],
  [
    'because it doesn’t show the last win yet',
    ({ user, select }) => {
      Object.assign(user, { bean: 150 + 1000, chip: 0 });
      select(150);
    },
  ],
  [
    'because the player has agreed to a limit',
    ({ limitTo, select }) => {
      limitTo(100);
      select(100);
      limitTo();
    },
  ],
])('a multiple that the client selects by itself %s doesn’t replace the player’s choice', (_, happen) => {
  const player = visitor();
  player.visit();
  player.select(200);
  happen(player);
  player.leave();
  expect(player.visit()).toBe(200);
});
