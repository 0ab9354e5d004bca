/** Schools of fish that swim in the shape of a figure. `x` is the distance behind the first fish, `y` the height. */
import type { XY } from './curve.ts';

const turn = (i: number, count: number): number => (i / count) * 2 * Math.PI;
const row = (count: number, at: (i: number) => XY): XY[] => Array.from({ length: count }, (_, i) => at(i));

const ring = (count: number, [x, y]: XY, rx: number, ry: number): XY[] =>
  row(count, i => [x - rx * Math.cos(turn(i, count)), y + ry * Math.sin(turn(i, count))]);

const line = (count: number, from: XY, to: XY): XY[] =>
  row(count, i => [from[0] + ((to[0] - from[0]) * i) / count, from[1] + ((to[1] - from[1]) * i) / count]);

/** A fish made of fish: body, gill and tail. */
const giant = ([x, y]: XY): XY[] => [
  ...ring(60, [x, y], 430, 190),
  ...row(12, i => [x - 230 - 50 * Math.sin(((i + 0.5) / 12) * Math.PI), y + 20 * (i - 5.5)]),
  ...line(10, [x + 460, y], [x + 700, y + 170]),
  ...line(5, [x + 700, y + 170], [x + 620, y]),
  ...line(5, [x + 620, y], [x + 700, y - 170]),
  ...line(10, [x + 700, y - 170], [x + 460, y]),
];

/** Arrow heads, one behind the other, pointing forward. */
const arrows = (count: number, [x, y]: XY, height: number, gap: number): XY[] =>
  row(count, i => {
    const side = (i % 17) - 8;
    return [x + Math.abs(side) * 34 + Math.floor(i / 17) * gap, y + (side / 8) * height];
  });

const MIDDLE_1 = 360;
const MIDDLE_2 = 363;

/** The groups in each formation file. A group of one is a large fish that the others surround. */
const FORMATIONS: XY[][][] = [
  [
    [...ring(44, [440, MIDDLE_1], 400, 200), ...ring(30, [440, MIDDLE_1], 260, 115)],
    giant([1390, MIDDLE_1]),
    [...ring(34, [2660, MIDDLE_1], 360, 200), ...ring(22, [2660, MIDDLE_1], 230, 115)],
    [[440, MIDDLE_1]],
    [[1460, MIDDLE_1]],
    [[2660, MIDDLE_1]],
  ],
  [
    arrows(51, [48, MIDDLE_2], 182, 150),
    ring(41, [1080, MIDDLE_2], 370, 182),
    arrows(51, [1700, MIDDLE_2], 182, 150),
    ring(41, [2740, MIDDLE_2], 370, 182),
    ...[880, 1080, 1280, 2540, 2740, 2940, 3382].map((x): XY[] => [[x, MIDDLE_2]]),
  ],
];

/** Keys are "fish_", group and member, both counted from 1. */
export function formation(file: 1 | 2): Record<string, XY> {
  const members = FORMATIONS[file - 1].flatMap((group, g) =>
    group.map(([x, y], m) => [`fish_${g + 1}_${m + 1}`, [Math.round(x), Math.round(y)]] as const),
  );
  return Object.fromEntries(members) as Record<string, XY>;
}
