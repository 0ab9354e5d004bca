// Geometry of bodies. A form describes where the back and the belly are, so that patterns can follow them.
import { f } from '../svg.ts';

export type Point = [x: number, y: number];
export type Circle = [x: number, y: number, radius: number];
/** `u` runs from the tail (0) to the head (1), `v` from the back (0) to the belly (1). */
export type Form = (u: number, v: number) => Point;

export const steps = (n: number, from = 0, to = 1) => Array.from({ length: n + 1 }, (_, i) => from + ((to - from) * i) / n);
export const through = (points: Point[]) => `M${points.map(([x, y]) => `${f(x)} ${f(y)}`).join('L')}`;
export const lerp = (a: number, b: number, t: number) => a + (b - a) * t;
export const between = (a: Point, b: Point, t: number): Point => [lerp(a[0], b[0], t), lerp(a[1], b[1], t)];
const bezier = (points: Point[], t: number): Point =>
  points.length === 1
    ? points[0]
    : bezier(
        points.slice(1).map((p, i) => between(points[i], p, t)),
        t,
      );

/** Points along a path of absolute M, L, Q and C. */
export function trace(d: string): Point[] {
  const all: Point[] = [];
  for (const [, command, rest] of d.matchAll(/([MLQC])([^MLQCZ]*)/g)) {
    const numbers = (rest.match(/-?\d*\.?\d+/g) ?? []).map(Number);
    const points = numbers.flatMap((x, i): Point[] => (i % 2 ? [] : [[x, numbers[i + 1]]]));
    if (command === 'M' || command === 'L') all.push(...points);
    else all.push(...steps(12).map(t => bezier([all.at(-1)!, ...points], t)));
  }
  return all;
}

/** The same path with every point moved. */
export const moved = (d: string, to: (x: number, y: number) => Point) =>
  d.replace(/(-?\d*\.?\d+)[ ,]*(-?\d*\.?\d+)/g, (_, x, y) => `${to(Number(x), Number(y)).map(f).join(' ')} `);
export const mirrored = (d: string) => moved(d, (x, y) => [x, -y]);
export const oval = (x: number, y: number, rx: number, ry = rx) =>
  `${through(steps(40, 0, Math.PI * 2).map(a => [x + rx * Math.cos(a), y + ry * Math.sin(a)]))}Z`;

export function bounds(points: Point[]) {
  const [xs, ys] = [points.map(p => p[0]), points.map(p => p[1])];
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return { x, y, w: Math.max(...xs) - x, h: Math.max(...ys) - y };
}

/** A smooth run through rows of numbers. */
const spline = (rows: number[][], u: number) => {
  const at = Math.min(Math.max(u, 0), 0.99999) * (rows.length - 1);
  const i = Math.floor(at);
  const t = at - i;
  const [a, b, c, d] = [-1, 0, 1, 2].map(k => rows[Math.min(Math.max(i + k, 0), rows.length - 1)]);
  return b.map(
    (_, k) =>
      b[k] + 0.5 * t * (c[k] - a[k] + t * (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k] + t * (3 * (b[k] - c[k]) + d[k] - a[k]))),
  );
};

/** The form of a body whose outline lies along the x axis. */
export function trunk(d: string): Form {
  const points = trace(d);
  const { x: left, w } = bounds(points);
  const columns = steps(14, left + 0.5, left + w - 0.5).map(x => {
    const ys = points.flatMap((a, i) => {
      const b = points[(i + 1) % points.length];
      return a[0] < x !== b[0] < x ? [lerp(a[1], b[1], (x - a[0]) / (b[0] - a[0]))] : [];
    });
    return [x, Math.min(...ys), Math.max(...ys)];
  });
  return (u, v) => {
    const [x, top, bottom] = spline(columns, u);
    return [x, lerp(top, bottom, v)];
  };
}

/** The form of an arm, a tentacle or a snake: a tube through the given circles. */
export const tube =
  (...circles: Circle[]): Form =>
  (u, v) => {
    const [x, y, r] = spline(circles, u);
    const within = Math.min(Math.max(u, 0), 1);
    const [[ax, ay], [bx, by]] = [spline(circles, within - 0.03), spline(circles, within + 0.03)];
    const k = ((v * 2 - 1) * r) / Math.hypot(bx - ax, by - ay);
    return [x - (by - ay) * k, y + (bx - ax) * k];
  };

type Edge = number | ((u: number) => number);
const edge = (form: Form, v: Edge, from: number, to: number) =>
  steps(56, from, to).map(u => form(u, typeof v === 'number' ? v : v(u)));
/** The strip between two lines along the body. */
export const band = (form: Form, upper: Edge = 0, lower: Edge = 1, from = 0, to = 1) =>
  `${through([...edge(form, upper, from, to), ...edge(form, lower, to, from)])}Z`;
/** A strip with pointed ends. */
export const streak = (form: Form, v: number, width: number, from: number, to: number) => {
  const half = (u: number) => (width / 2) * Math.sin(((u - from) / (to - from)) * Math.PI);
  return band(
    form,
    u => v - half(u),
    u => v + half(u),
    from,
    to,
  );
};
export const along = (form: Form, v: number, from = 0, to = 1) => through(edge(form, v, from, to));
/** A line across the body, bowed towards the tail. */
export const across = (form: Form, u: number, upper = 0, lower = 1, bow = 0.02) =>
  through(steps(8).map(t => form(u - bow * Math.sin(t * Math.PI), lerp(upper, lower, t))));
export const girth = (form: Form, u: number) => {
  const [a, b] = [form(u, 0), form(u, 1)];
  return Math.hypot(a[0] - b[0], a[1] - b[1]);
};

/** Circles that cover the body. Shots hit the fish there. */
export const filling = (form: Form, ...places: number[]): Circle[] =>
  places.map(u => [...form(u, 0.5), Math.max(15, girth(form, u) * 0.56)]);
