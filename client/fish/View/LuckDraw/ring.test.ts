import { expect, test } from 'vitest';
import { coinsToBuy } from './asking.ts';
import { getScale, orderOn, stepsTo } from './ring.ts';

test.each([
  [30, [10, 1, 0, 3, 2, 5, 4, 7, 6, 9, 8, 11]],
  [21, [1, 10, 0, 3, 2, 5, 4, 7, 6, 9, 8, 11]],
  [6, [6, 1, 0, 3, 2, 5, 10, 7, 4, 9, 8, 11]],
])('the order of the prizes on day %i of the month', (day, order) => {
  expect(orderOn(day, [...order.keys()])).toEqual(order);
});

test('the frame goes around the ring once, and then to the prize', () => {
  expect([stepsTo(5, 2), stepsTo(2, 2), stepsTo(1, 11), stepsTo(-1, 5)]).toEqual([15, 12, 14, 31]);
});

test('the surface in the luck meter is as wide as the drop at that height', () => {
  expect([0, 10, 30, 50, 80, 100].map(luck => +getScale(luck).toFixed(4))).toEqual([0, 0.6988, 1, 0.9084, 0.3633, 0]);
});

test.each([
  [5, 0, 0],
  [2, 1200, 3],
  [2, 1000, 5],
  [0, 9000, 5],
])('for five draws, a player with %i luck coins and %i premium coins has to buy %i luck coins', (owned, coins, count) => {
  expect(coinsToBuy(5, owned, 400, coins)).toBe(count);
});
