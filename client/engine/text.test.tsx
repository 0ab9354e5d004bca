import { beforeEach, expect, test } from 'vitest';
import { Label } from './label';
import { advance, bootEngine } from './testing';
import { layoutText, parseRich } from './textlayout';

beforeEach(() => bootEngine());

const label = (node: { get(type: typeof Label): Label | null }): Label => node.get(Label)!;

test('a label is as wide as its text in the same call', () => {
  const l = label(<Label text="鱼" size={20} />);
  const one = l.node.width;
  l.text = '鱼鱼鱼';
  expect([Math.round(l.node.width / one), l.node.height]).toEqual([3, 29]);
});

test.each([
  ['wrap', 100, 3 * 29],
  ['shrink', 100, 40],
] as const)('a text of ten letters keeps to a box of 100: %s', (overflow, width, height) => {
  const l = label(
    <Label text="一二三四五六七八九十一二" size={20} width={100} height={overflow === 'wrap' ? 0 : 40} overflow={overflow} />,
  );
  expect([l.node.width, l.node.height]).toEqual([width, height]);
});

test('closing marks stay with their word, long words break', () => {
  const style = { family: '"ZCOOL KuaiLe"', size: 20, lineHeight: 0, letterSpacing: 0 };
  const lines = layoutText([{ text: '恭喜发财，大吉大利。' }], style, 85).lines.map(l => l.pieces.map(p => p.text).join(''));
  expect(lines.every(l => !/^[，。]/.test(l))).toBe(true);
  expect(layoutText([{ text: 'x'.repeat(100) }], style, 100).lines.length).toBeGreaterThan(3);
});

test.each([
  ['a<color=#ff0000>b</c>c', [['a'], ['b', 0xff0000], ['c']]],
  ['a<color=#ff0000>b</color></color>c', [['a'], ['b', 0xff0000], ['c']]],
  ['<size=30>x</size><b>y</b>', [['x'], ['<b>y</b>']]],
  ['&lt;color=#ff0000>name', [['<color=#ff0000>name']]],
])('tags of %s', (text, spans) => {
  expect(parseRich(text).map(s => (s.color === undefined ? [s.text] : [s.text, s.color]))).toEqual(spans);
  advance(0);
});
