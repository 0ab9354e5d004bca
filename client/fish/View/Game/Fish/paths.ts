import { isTurned } from '../positions.ts';

/**
 * A point in design units. The origin is the lower left corner, and `heading` is measured in degrees, clockwise from the right.
 */
export type PathPoint = readonly [x: number, y: number, heading: number];
export type Path = readonly PathPoint[];

const LEFT = 180;
const DEGREES = LEFT / Math.PI;

const points = (count: number, at: (i: number) => PathPoint): Path => Array.from({ length: count }, (_, i) => at(i));
const lane = (y: number): Path => points(212, i => [1380 - 7 * i, y, LEFT]);
const wave = (height: number, length: number): Path =>
  points(212, i => {
    const swing = (7 * i) / length;
    return [1380 - 7 * i, 360 + height * Math.sin(swing), LEFT + Math.sign(height) * DEGREES * Math.cos(swing)];
  });

/** Paths without a data file, by id: the lanes of formations, and a path that goes across the field and back. */
export const LANES: readonly Path[] = [
  lane(560),
  lane(160),
  wave(180, 180),
  wave(-180, 180),
  wave(100, 120),
  wave(-100, 120),
  lane(360),
  points(230, i => [1300 - 6 * i, 0, LEFT]),
  points(560, i => (i < 280 ? [6 * i - 200, 360, 0] : [1680 - 7 * (i - 280), 360, LEFT])),
];
/** Paths with higher ids have a data file. */
export const LAST_LANE = 10;

/** Whether a fish on this path swims to the left, from the view of this player. */
export function getPathIsRightToLeft(path: Path | undefined): boolean {
  if (!path?.length) return false;
  return path[0][0] >= path[Math.floor(path.length / 2)][0] !== isTurned();
}
