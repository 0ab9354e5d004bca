// Strokes of varying width, and shapes with light, shade and contour.
import { C } from '../colours.ts';
import { f, group, line, linear, nextId, path, type Stop } from '../svg.ts';

/** A point on the middle line of a stroke, and half the stroke's width there. */
export type Knot = [x: number, y: number, r: number];
export type Tones = [light: string, base: string, shade: string];

/** Position and direction on the smooth line through the knots. `t` runs from 0 to 1. */
export function along(knots: Knot[], t: number) {
  const at = (u: number) => {
    const s = Math.min(Math.max(u, 0), 1) * (knots.length - 1);
    const i = Math.min(Math.floor(s), knots.length - 2);
    const k = s - i;
    const [a, b, c, d] = [i - 1, i, i + 1, i + 2].map(n => knots[Math.min(Math.max(n, 0), knots.length - 1)]);
    return [0, 1, 2].map(
      n => b[n] + 0.5 * k * (c[n] - a[n] + k * (2 * a[n] - 5 * b[n] + 4 * c[n] - d[n] + k * (3 * (b[n] - c[n]) + d[n] - a[n]))),
    );
  };
  const [[x, y, r], from, to] = [at(t), at(t - 0.01), at(t + 0.01)];
  const angle = Math.atan2(to[1] - from[1], to[0] - from[0]);
  /** A point across the stroke: -1 and 1 are its edges. */
  const side = (v: number): [number, number] => [x + Math.sin(angle) * r * v, y - Math.cos(angle) * r * v];
  return { x, y, r, angle, side };
}

const STEPS = 36;
export const edge = (knots: Knot[], v: number, from = 0, to = 1): string[] =>
  Array.from({ length: STEPS + 1 }, (_, i) =>
    along(knots, from + ((to - from) * i) / STEPS)
      .side(v)
      .map(f)
      .join(' '),
  );
/** The outline of a stroke, or of a part of it. */
export const taper = (knots: Knot[], [left, right] = [-1, 1], from = 0, to = 1): string =>
  `M${[...edge(knots, left, from, to), ...edge(knots, right, from, to).reverse()].join('L')}Z`;

export const mirrored = (s: string): string => group(s, 'scale(-1 1)');
export const both = (s: string): string => mirrored(s) + s;

export function paint(stops: Stop[], direction?: string): [defs: string, fill: string] {
  const id = `p${nextId()}`;
  return [linear(id, stops, direction), `url(#${id})`];
}
export function within(d: string, s: string): string {
  const id = `c${nextId()}`;
  return `<clipPath id="${id}">${path(d)}</clipPath>${group(s, '', `clip-path="url(#${id})"`)}`;
}
/** What remains of a shape when its shifted copy is taken away. */
function crescent(d: string, dx: number, dy: number, colour: string, opacity: number): string {
  const id = `m${nextId()}`;
  const cut = path(d, '#fff') + path(d, '#000', `transform="translate(${dx} ${dy})"`);
  return `<mask id="${id}">${cut}</mask>${path(d, colour, `mask="url(#${id})" opacity="${opacity}"`)}`;
}

type Finish = { depth?: number; ink?: string; width?: number; inner?: string };

export function solid(d: string, [light, base, shade]: Tones, { depth = 6, ink = C.ink, width = 2.4, inner = '' }: Finish = {}) {
  const [defs, fill] = paint([
    [0, light],
    [0.5, base],
    [1, base],
  ]);
  return (
    defs +
    (width ? line(d, ink, width * 2) : '') +
    path(d, fill) +
    (inner && within(d, inner)) +
    crescent(d, -depth * 0.45, -depth, shade, 0.8) +
    crescent(d, depth * 0.15, Math.min(depth * 0.45, 2.6), '#fff', 0.65)
  );
}

const GOLD_INK = '#4A1F05';
/** Metal: a hard highlight and a dark reflection below it. */
export function gold(d: string, { depth = 4, width = 2.2, inner = '' }: Finish = {}): string {
  const [defs, fill] = paint(
    [
      [0, '#FFFBD6'],
      [0.3, '#FFDF5E'],
      [0.52, '#FDB725'],
      [0.56, '#E38A10'],
      [0.8, '#FFC93C'],
      [1, '#D97A0C'],
    ],
    'x1="0.2" y1="0" x2="0.6" y2="1"',
  );
  return (
    defs +
    line(d, GOLD_INK, width * 2) +
    path(d, fill) +
    (inner && within(d, inner)) +
    crescent(d, -depth * 0.5, -depth, '#A8500A', 0.75) +
    crescent(d, 1, 2, '#fff', 0.85)
  );
}
export const engraved = (d: string, width = 1.6): string =>
  line(d, '#FFF6BE', width, 'transform="translate(.7 1)" opacity=".8"') + line(d, '#9A4A08', width);
