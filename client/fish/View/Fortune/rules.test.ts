/*
 * Pins down the numbers and messages that the fortune views show, by passing fixed inputs to their
 * pure functions without building a view.
 */
import { expect, test } from 'vitest';
import type { WishItem } from '../../Net/Web/fortune/types.ts';
import { sharesOf } from './Angling/FortuneFishingAwardListView.ts';
import { barProgress, boxPlace } from './Tasks/FortuneTaskDayActive.ts';
import { objectionTo } from './Wish/entries.ts';

// Two odds give three shares, and the third is what remains of 100: 66 and 30 leave 4. In the last
// case 49.5 has to become 49, because 51 + 50 would exceed 100.
test.each<[[number, number], number[]]>([
  [
    [0.655, 0.3],
    [66, 30, 4],
  ],
  [
    [0.994, 0],
    [99, 0, 1],
  ],
  [
    [0.505, 0.495],
    [51, 49, 0],
  ],
])('the probabilities %j are shown as %j percent', (odds, shares) => {
  expect(sharesOf(odds)).toEqual(shares);
});

test('the progress bar clearly ends before the last chest until that is reached', () => {
  expect([0, 60, 198, 200].map(points => +barProgress(points, 200, 500).toFixed(3))).toEqual([0, 0.276, 0.934, 1]);
  expect([1, 50, 200].map(target => boxPlace(target, 200, 500))).toEqual([33, 103, 478]);
});

test.each([
  [2, { mine: 98, done: 450 }, 1000, ''],
  [1, { done: 500 }, 1000, '本期许愿次数已达上限，请稍后再试'],
  [1, { done: 500, when: 1 }, 1000, ''],
  [7, { mine: 95 }, 300, '本次最多可许愿5人次，修改后再试试'],
  [5, { mine: 99 }, 35, '许愿石不足，快去游戏中收集吧！'],
])('buying %i entries in the draw %j with %i wish stones shows "%s"', (count, state, stones, objection) => {
  // The state of a case overrides these defaults. With 95 of 100 entries used, 5 are left, so 7
  // are refused; 5 entries cost 5 * 10 = 50 stones, so 35 are too few.
  const item = { price: 10, limit: 100, target: 500, when: 0, mine: 0, done: 0, ...state } as WishItem;
  expect(objectionTo(count, item, stones)).toBe(objection);
});
