import { expect, test } from 'vitest';
import { Digits } from './digits.ts';
import { bootEngine } from './testing.ts';

test.each([
  ['9999', 0],
  ['50000', 1],
  ['+149000', 1],
  ['1500000', 2],
  ['50,000,000', 0],
  ['x100000倍', 0],
])('%s is read in groups by %i gaps', (text, gaps) => {
  bootEngine();
  const widthOf = (grouped: boolean): number => (<Digits atlas="num/gold" text={text} grouped={grouped} />).width;
  const { height } = <Digits atlas="num/gold" text="0" />;
  expect(widthOf(true) - widthOf(false)).toBeCloseTo(gaps * 0.1 * height);
});
