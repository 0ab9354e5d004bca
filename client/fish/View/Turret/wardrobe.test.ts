import { expect, test } from 'vitest';
import { KKCHANGETURRETINFO } from '../../Core/AppDef.ts';
import { validityAfter, validityText } from './wardrobe.ts';

test.each([
  [-1, '永久'],
  [0, '1小时'],
  [7_200_000, '2小时'],
  [86_400_000, '1天'],
  [100_800_000, '1天4小时'],
])('a duration of %i ms is shown as %s', (ms, text) => expect(validityText(ms)).toBe(text));

test.each([
  [{ tag: 0, status: 3, remain: 0 }, 7, '7天'],
  [{ tag: 1, status: 2, remain: 7_200_000 }, 7, '7天2小时'],
  [{ tag: 1, status: 1, remain: -1 }, 7, '永久'],
  [{ tag: 1, status: 1, remain: 5 }, -1, '永久'],
])('for the turret %o, a card for %i days leads to a duration of %s', (held, days, text) =>
  expect(validityText(validityAfter(Object.assign(new KKCHANGETURRETINFO(), held), days))).toBe(text),
);
