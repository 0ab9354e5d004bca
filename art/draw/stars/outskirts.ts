// Large animals are also hit at their fins, tails and hats, which the circles of their bodies leave out.
import type { Figure } from './figure.ts';
import { bounds, type Circle, type Point, steps, trace } from './form.ts';

/** Rows and columns of points at which the animal is sampled. */
const GRID = 44;
/** How far a circle may reach over the outline, in steps of this grid. */
const OVER = 0.8;
/** A further circle must cover at least this part of the animal. */
const WORTH = 0.012;
const MOST = 10;

function contains(outline: Point[], [x, y]: Point): boolean {
  let odd = false;
  for (const [i, [ax, ay]] of outline.entries()) {
    const [bx, by] = outline.at(i - 1)!;
    if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) odd = !odd;
  }
  return odd;
}
const distance = (a: Point, b: Point): number => Math.hypot(a[0] - b[0], a[1] - b[1]);

/** Circles that cover the parts of a figure that `hits` leaves out, beginning with the most useful one. */
export function outskirts({ layers, hits }: Figure): Circle[] {
  const outlines = layers.filter(({ light, slide }) => !light && !slide).map(({ shape }) => trace(shape));
  const { x, y, w, h } = bounds(outlines.flat());
  const step = Math.max(w, h) / GRID;
  // one more step on each side, so that water surrounds the animal
  const across = steps(GRID + 2, -1, GRID + 1);
  const points = across.flatMap(row => across.map((column): Point => [x + step * column, y + step * row]));
  const seen = points.filter(p => outlines.some(outline => contains(outline, p)));
  const water = points.filter(p => !seen.includes(p));
  const circles = seen.map((p): Circle => [...p, Math.min(...water.map(q => distance(p, q))) + OVER * step]);

  const found: Circle[] = [];
  const isOpen = (p: Point): boolean => [...hits, ...found].every(([cx, cy, radius]) => distance(p, [cx, cy]) > radius);
  for (let open = seen.filter(isOpen); found.length < MOST; open = open.filter(isOpen)) {
    const gains = circles.map(([cx, cy, radius]) => open.filter(p => distance(p, [cx, cy]) <= radius).length);
    const most = Math.max(...gains);
    if (most < WORTH * seen.length) break;
    found.push(circles[gains.indexOf(most)]);
  }
  return found;
}
