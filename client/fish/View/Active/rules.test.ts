/*
 * Checks the calculations behind the activity pages with plain data, without building a page or
 * sending a request. The casts allow the inputs to contain only the fields that matter to the
 * function under test.
 */
import { expect, test } from 'vitest';
import type { ActivityTask, MysteryEntry, Ranked } from '../../Net/Web/activities/types.ts';
import { tugOfWar } from './ActiveAnnual/AnnualDualMeet.ts';
import { periodText } from './ActivePage.ts';
import { taskRows } from './ActiveTaskTempLate/TaskTempLate.ts';
import { bargainOf } from './NewYear/NewYearShop.ts';
import { durationText, placesOf, shareText } from './Rank/rankTexts.ts';

test('tasks are sorted by category, and single tasks come last', () => {
  // The ids 0 to 3 get the categories 0, 5, 2 and 2. The two tasks of category 2 share a row in
  // their original order, and category 0 marks a single task.
  const [single, late, early, next] = [0, 5, 2, 2].map((category, id) => ({ id, category }) as ActivityTask);
  expect(taskRows([single, late, early, next])).toEqual([[early, next], [late], single]);
});

test('a ranking has a row for every player and every prize', () => {
  const players = [{ nick: 'a' }, { nick: 'b' }] as Ranked[];
  // The ratio is the number of the range, so the result tells which range was used. [3, 2] is
  // empty and leaves rank 3 without a prize, and rank 5 is covered twice, where the later range
  // wins.
  const ranges = (
    [
      [1, 1],
      [4, 5],
      [3, 2],
      [5, 5],
    ] as [number, number][]
  ).map((rank, ratio) => ({ rank, ratio, award: [] }));
  expect(placesOf(players, ranges).map(({ nick, ratio }) => `${nick ?? ''}${ratio ?? ''}`)).toEqual(['a0', 'b', '', '1', '3']);
});

// Exactly two hours already give 3, since 1 is added to the whole hours, while minutes are cut
// off.
test.each([
  [durationText(190_000), '3天'],
  [durationText(7200), '3小时'],
  [durationText(3599), '59分钟'],
  [durationText(-1), '0秒'],
  [shareText(0.145), '瓜分奖池14.5%'],
  [shareText(0.07), '瓜分奖池7%'],
  [shareText(), '0%'],
])('the text "%s" has the right unit and precision', (text, expected) => {
  expect(text).toBe(expected);
});

test('a period can be given in seconds or in milliseconds', () => {
  expect(periodText({ start_time: 1_709_294_400, end_time: 1_711_886_400_000 }, String)).toBe('1709294400000-1711886400000');
});

test('both players of a duel always have a visible part of the bar', () => {
  // 900 to 100 would be 0.9 and is held at 0.7; 0 to 5 is held at 0.3. 2 to 3 stays at its true
  // share of 0.4, and two zeros are split evenly.
  expect([tugOfWar(0, 0), tugOfWar(900, 100), tugOfWar(0, 5), tugOfWar(2, 3)]).toEqual([0.5, 0.7, 0.3, 0.4]);
});

test('the recommended product is the first one with the best discount that is still available', () => {
  // Only the product with 3.5 has reached its limit. Of the two with 5, the first wins because
  // sorting keeps the order of equal elements.
  const articles = [8.8, 3.5, 5, 5].map(off => ({ off, buys: Number(off === 3.5), limit: 1 }) as MysteryEntry);
  expect(bargainOf(articles)).toBe(articles[2]);
});
