/*
 * Checks that a trade happens completely or not at all. Invalid or unaffordable trades must return
 * undefined and leave the user equal to a copy made before, while a valid one returns new totals
 * and books the net changes.
 */
import { expect, test } from 'vitest';
import { enter } from '../caller.ts';
import { testGame } from '../testing.ts';
import { type Amounts, books, trade } from './money.ts';

test.each<[string, Amounts, Amounts]>([
  ['more than the player has', { b: 1, o: 21 }, { ac: 1 }],
  ['a price that the award would cover', { o: 21 }, { o: 50 }],
  ['a negative price', { b: -5 }, {}],
  ['a negative award', {}, { ac: -1 }],
  ['half a shell', { b: 1 }, { o: 0.5 }],
  ['something that is not a number', { b: Number.NaN }, { o: 1 }],
  ['an unknown key', { b: 1 }, { constructor: 1 } as Amounts],
  ['an amount that is too large', {}, { b: Number.MAX_SAFE_INTEGER }],
])('%s changes nothing', (_, price, award) => {
  const { game } = testGame();
  const { user } = enter(game);
  const before = structuredClone(user);
  expect(trade(game.world, user, 'test', price, award)).toBeUndefined();
  expect(user).toEqual(before);
});

test('a trade returns the new totals of everything that changed, and is added to the books', () => {
  const { game } = testGame();
  const { user } = enter(game);
  // Paying 5 ac and getting 1 is a net change of -4, so the player starts with 5 ac, and with
  // 40,000 b.
  expect(trade(game.world, user, 'test', { b: 500, ac: 5 }, { ac: 1, d: 3 })).toEqual({ b: 39_500, ac: 1, d: 3 });
  expect(books(game.world).test).toEqual({ b: -500, ac: -4, d: 3 });
});
