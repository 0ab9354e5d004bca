import type { Point } from '#engine';
import { MathUtil } from '#main/Util/MathUtil';

/** Positions of the twelve cells of the daily board, clockwise from the upper left. */
export const RING: Point[] = [
  ...[10, 210, 409, 609].map(x => ({ x, y: 479 })),
  ...[359, 240].map(y => ({ x: 609, y })),
  ...[609, 409, 210, 10].map(x => ({ x, y: 121 })),
  ...[240, 359].map(y => ({ x: 10, y })),
];

/** Sorts the prizes. The order depends on the day of the month. */
export const orderOn = <T>(day: number, awards: readonly T[]): T[] => MathUtil.randomArrayByDate([...awards], day);

/** Number of steps for one lap and the way to the target. If the target doesn't exist, it ends at the first cell. */
export const stepsTo = (target: number, from: number): number =>
  target < 0 ? 3 * RING.length - from : RING.length + ((target - from + RING.length) % RING.length);

/** The luck meter is a drop with a height of 118. This returns the width of the liquid's surface, for 0 to 100 luck points. */
export function getScale(luck: number): number {
  const h = (luck / 100) * 118;
  if (h < 35) return (2 * Math.sqrt(35 ** 2 - (35 - h) ** 2)) / 75;
  if (h < 43) return 1;
  return h < 118 ? ((118 - h) * Math.tan(Math.PI / 6) * 2) / 75 : 0;
}
