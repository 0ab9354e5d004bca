/*
 * Runs a whole game on a fixture to check what nobility changes: the relief after a bankruptcy,
 * and the score from catches. Both tests compare an active level 8 with a frozen one, which must
 * get no bonus although its level is the same.
 */
import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { enter, setUp, shoot, strike, Viewer } from '../room/fixture.ts';

const NONE = { l: 0, s: 0, v: 0 };
const HIGHEST = { ...NONE, l: 8, v: 1_000_000 };
const FROZEN = { ...HIGHEST, s: 1 };

test.each([
  [NONE, 3000],
  [HIGHEST, 200_000],
  [FROZEN, 3000],
])('with the nobility %o, the relief is %i', (noble, amount) => {
  const game = setUp();
  game.addUser(1, { bean: 49, noble });
  enter(game, 1);
  game.request(1, Id.MSGID_FISH_GAME_BANKRUPT, { b: true, u: 1 });
  game.request(1, Id.MSGID_FISH_GAME_ALMS_HELP);
  expect(game.sent.findLast(({ id }) => id === Id.MSGID_FISH_GAME_ALMS_HELP)!.data.a).toBe(amount);
});

test.each([
  [HIGHEST, 1.08],
  [FROZEN, 1],
])('with the nobility %o, a player gets %f points for each experience point, also from small fish', (noble, rate) => {
  const game = setUp();
  const user = game.addUser(1, { noble });
  enter(game, 1);
  const viewer = new Viewer(game, 1);
  game.rooms.dev('catch', { count: '1000' });
  for (let shot = 0; shot < 600; shot++) {
    game.pass(2000);
    shoot(game, 1, shot);
    strike(game, 1, shot, viewer.target());
  }
  // nobleBonus rounds fractions at random, so the rate only shows over many catches. With 2
  // digits, toBeCloseTo accepts a deviation below 0.005.
  expect(user.score / user.exp).toBeCloseTo(rate, 2);
});
