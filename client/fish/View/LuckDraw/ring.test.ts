import { expect, test } from 'vitest';
import { coinsToBuy } from './asking.ts';
import { getScale, orderOn, stepsTo } from './ring.ts';

test.each([
  [30, [10, 1, 0, 3, 2, 5, 4, 7, 6, 9, 8, 11]],
  [21, [1, 10, 0, 3, 2, 5, 4, 7, 6, 9, 8, 11]],
  [6, [6, 1, 0, 3, 2, 5, 10, 7, 4, 9, 8, 11]],
])('the ring on day %i', (day, order) => {
  expect(orderOn(day, [...order.keys()])).toEqual(order);
});

test('a walk is one lap and the way to its cell', () => {
  expect([stepsTo(5, 2), stepsTo(2, 2), stepsTo(1, 11), stepsTo(-1, 5)]).toEqual([15, 12, 14, 31]);
});

test('the surface of the luck meter follows the shape of the drop', () => {
  expect([0, 10, 30, 50, 80, 100].map(luck => +getScale(luck).toFixed(4))).toEqual([0, 0.6988, 1, 0.9084, 0.3633, 0]);
});

test.each([
  [5, 0, 0],
  [2, 1200, 3],
  [2, 1000, 5],
  [0, 9000, 5],
])('for five draws with %i luck coins and %i premium coins, %i are to be bought', (owned, coins, count) => {
  expect(coinsToBuy(5, owned, 400, coins)).toBe(count);
});
