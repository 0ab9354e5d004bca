/*
 * Compares the width of the same text with and without `grouped`. Pictures and a bitmap font must
 * gain measurable gaps, while other fonts get thin spaces that don't show up in the label's
 * `text`.
 */
import { expect, test } from 'vitest';
import { Digits } from './digits.ts';
import { Label } from './label.ts';
import { bootEngine } from './testing.ts';

const Pictures = (props: { text: string; grouped: boolean }) => <Digits atlas="num/gold" {...props} />;
const Bitmap = (props: { text: string; grouped: boolean }) => <Label font="kit/num_gold" {...props} />;

test.each([
  ['9999', 0],
  ['50000', 1],
  ['+149000', 1],
  ['1500000', 2],
  ['50,000,000', 0],
  ['x100000倍', 0],
  ['10%/最低50000000', 2],
  ['12000/1500000', 3],
  ['900/1500', 0],
])('%s has %i gaps between its groups of digits, in pictures and in a bitmap font', (text, gaps) => {
  bootEngine();
  for (const Text of [Pictures, Bitmap]) {
    const { height } = Text({ text: '0', grouped: false });
    const widthOf = (grouped: boolean): number => Text({ text, grouped }).width;
    // The normal spacing is part of both widths and cancels out, so only the gaps remain:
    // 12000/1500000 is split as 12 000/1 500 000, which makes 1 + 2 = 3.
    expect(widthOf(true) - widthOf(false)).toBeCloseTo(gaps * 0.2 * height);
  }
});

test('other fonts have thin spaces as gaps, and the text stays as it is', () => {
  bootEngine();
  const row = <Label text="最低50000000" grouped />;
  expect(row.width).toBe((<Label text={'最低50\u2009000\u2009000'} />).width);
  expect(row.get(Label)!.text).toBe('最低50000000');
});
