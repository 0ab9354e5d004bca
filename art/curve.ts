import { rng } from './random.ts';

/** x, y in design pixels from the lower left corner of the field; heading in degrees, clockwise from "right". */
export type PathPoint = [x: number, y: number, heading: number];
export type XY = [x: number, y: number];

export interface Route {
  start: PathPoint;
  via: XY[];
  end: PathPoint;
}

/** The same seed always gives the same numbers, so a path keeps its shape in every build. */
export function randoms(seed: number): (low: number, high: number) => number {
  const next = rng(seed);
  return (low, high) => low + next() * (high - low);
}

const distance = (a: XY, b: XY): number => Math.hypot(b[0] - a[0], b[1] - a[1]);
const towards = (heading: number): XY => [Math.cos((heading * Math.PI) / 180), -Math.sin((heading * Math.PI) / 180)];

/** The result is between -90 and 270 degrees, so that a fish flips over when it swims straight up. */
export function headingOf(from: XY, to: XY): number {
  const degrees = (-Math.atan2(to[1] - from[1], to[0] - from[0]) * 180) / Math.PI;
  return degrees < -90 ? degrees + 360 : degrees;
}

/** A smooth curve through all points. Its curvature never jumps, because a fish can't turn abruptly. */
export function curve({ start, via, end }: Route): XY[] {
  const knots: XY[] = [[start[0], start[1]], ...via, [end[0], end[1]]];
  const gaps = knots.slice(1).map((knot, i) => distance(knots[i], knot));
  const slopes: XY[] = knots.map(() => [0, 0]);
  slopes[0] = towards(start[2]);
  slopes[knots.length - 1] = towards(end[2]);
  for (let round = 0; round < 40; round++)
    for (let i = 1; i < knots.length - 1; i++)
      for (const axis of [0, 1]) {
        const before = ((knots[i][axis] - knots[i - 1][axis]) / gaps[i - 1]) * 3 - slopes[i - 1][axis];
        const after = ((knots[i + 1][axis] - knots[i][axis]) / gaps[i]) * 3 - slopes[i + 1][axis];
        slopes[i][axis] = (before * gaps[i] + after * gaps[i - 1]) / (2 * (gaps[i - 1] + gaps[i]));
      }
  const fine: XY[] = [];
  for (let i = 0; i < gaps.length; i++)
    for (let step = 0; step < 200; step++) {
      const t = step / 200;
      const at = (axis: number): number =>
        (1 + 2 * t) * (1 - t) ** 2 * knots[i][axis] +
        t * (1 - t) ** 2 * gaps[i] * slopes[i][axis] +
        t * t * (3 - 2 * t) * knots[i + 1][axis] -
        t * t * (1 - t) * gaps[i] * slopes[i + 1][axis];
      fine.push([at(0), at(1)]);
    }
  return [...fine, knots[knots.length - 1]];
}

export const lengthOf = (line: XY[]): number => line.slice(1).reduce((sum, p, i) => sum + distance(line[i], p), 0);

/** Points at equal distances, so that the fish swims at a constant speed. */
export function sample(route: Route, line: XY[], count: number): PathPoint[] {
  const step = lengthOf(line) / (count - 1);
  const even: XY[] = [line[0]];
  let walked = 0;
  for (let i = 1; i < line.length; i++) {
    const piece = distance(line[i - 1], line[i]);
    while (even.length * step <= walked + piece && even.length < count - 1) {
      const t = (even.length * step - walked) / piece;
      even.push([line[i - 1][0] + (line[i][0] - line[i - 1][0]) * t, line[i - 1][1] + (line[i][1] - line[i - 1][1]) * t]);
    }
    walked += piece;
  }
  even.push(line[line.length - 1]);
  const short = (n: number): number => Math.round(n * 10) / 10;
  const inner = even.slice(1, -1).map((p, i): PathPoint => [short(p[0]), short(p[1]), short(headingOf(p, even[i + 2]))]);
  return [route.start, ...inner, route.end];
}
