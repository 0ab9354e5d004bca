/*
 * Checks how labels measure themselves and how layoutText and parseRich cut a text into lines and
 * spans. Label tests read the node's size straight after a change, with no engine step in between.
 * Booting the engine before each test also installs measuring with the game fonts, on which the
 * expected widths rest.
 */
import { beforeEach, expect, test } from 'vitest';
import { Label } from './label.ts';
import { advance, bootEngine } from './testing.ts';
import { layoutText, parseRich } from './textlayout.ts';

beforeEach(() => bootEngine());

const label = (node: { get(type: typeof Label): Label | null }): Label => node.get(Label)!;

test('the width of a label is correct immediately after a change', () => {
  const l = label(<Label text="鱼" size={20} />);
  const one = l.node.width;
  l.text = '鱼鱼鱼';
  // At size 20 a line is 20 * 1.45 = 29 high, however many characters it holds.
  expect([Math.round(l.node.width / one), l.node.height]).toEqual([3, 29]);
});

test.each([
  ['wrap', 100, 3 * 29],
  ['shrink', 100, 40],
] as const)('a long text fits into its box: %s', (overflow, width, height) => {
  const l = label(
    <Label text="一二三四五六七八九十一二" size={20} width={100} height={overflow === 'wrap' ? 0 : 40} overflow={overflow} />,
  );
  expect([l.node.width, l.node.height]).toEqual([width, height]);
});

const style = { family: '"ZCOOL KuaiLe"', size: 20, lineHeight: 0, letterSpacing: 0 };
// Four characters fit into 85, but 财 and its comma are one unit for the line breaker, so both move
// down together. The eight x have no break between them and are wider than 52, so they are split
// by letter.
test.each([
  ['恭喜发财，大吉大利。', 85, ['恭喜发', '财，大吉', '大利。']],
  ['获得金币《深海》', 85, ['获得金币', '《深海》']],
  ['a big fish', 52, ['a big', 'fish']],
  ['xxxxxxxx', 52, ['xxxx', 'xxxx']],
  ['一\n二', 85, ['一', '二']],
])('%s is broken into lines for a width of %d', (text, width, expected) => {
  const { lines } = layoutText([{ text }], style, width);
  expect(lines.map(l => l.pieces.map(p => p.text).join(''))).toEqual(expected);
  // a space at the end of a line must not move centred text
  for (const [i, line] of lines.entries()) expect(line.width).toBeCloseTo(layoutText([{ text: expected[i] }], style).width);
});

test('a bitmap font sets its own font size, and the old size returns with the old font', () => {
  const l = label(<Label text="12" size={20} />);
  const before = [l.size, l.node.height];
  l.font = 'kit/num_gold';
  expect([l.size, l.node.height]).toEqual([48, 48]);
  // The 鱼 adds no width in this bitmap font.
  l.text = '1鱼2';
  const known = l.node.width;
  l.text = '12';
  expect(l.node.width).toBe(known);
  l.overflow = 'shrink';
  l.node.setSize(known / 2, 48);
  expect(l.node.width).toBe(known / 2);
  l.font = null;
  l.overflow = 'none';
  expect([l.size, l.node.height]).toEqual(before);
});

// The escaped bracket is decoded only after the tags are found, so an escaped tag stays text.
test.each([
  ['a<color=#ff0000>b</c>c', [['a'], ['b', 0xff0000], ['c']]],
  ['a<color=#ff0000>b</color></color>c', [['a'], ['b', 0xff0000], ['c']]],
  ['<size=30>x</size><b>y</b>', [['x'], ['<b>y</b>']]],
  ['&lt;color=#ff0000>name', [['<color=#ff0000>name']]],
])('only the supported tags in %s have an effect', (text, spans) => {
  expect(parseRich(text).map(s => (s.color === undefined ? [s.text] : [s.text, s.color]))).toEqual(spans);
  advance(0);
});
