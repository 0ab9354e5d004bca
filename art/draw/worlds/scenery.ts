// Building blocks of the seas. Things are drawn in their own colours and then tinted like the water in front of them.
import { rng } from '../../random.ts';
import { type Picture, pic } from '../../recipe.ts';
import { mix } from '../recolour.ts';
import { band, between, oval, type Point, steps, through, trace, tube } from '../stars/form.ts';
import { box, disc, f, group, line, linear, nextId, path, radial, type Stop } from '../svg.ts';

/**
 * The colour that shadows lean towards, also the shadow under a boulder.
 */
const NIGHT = '#04102C';
export const lit = (colour: string, u = 0.3) => mix(colour, '#E6FFF6', u);
export const shaded = (colour: string, u = 0.4) => mix(colour, NIGHT, u);
export const faint = (opacity: number) => `opacity="${opacity}"`;
/**
 * Scales first, then turns, then moves, so the drawing's own 0,0 lands exactly on `x, y` whatever
 * `k` and `turn` are. That is why things are drawn with their foot at 0,0.
 */
export const put = (s: string, x: number, y: number, k = 1, turn = 0) =>
  group(s, `translate(${f(x)} ${f(y)}) rotate(${turn}) scale(${k})`);

/** A shape with a gradient from top to bottom, or from left to right. */
export function washed(d: string, stops: Stop[], sideways = false): string {
  // Each gradient needs its own id, because `url(#…)` is looked up in the whole picture and two
  // equal ids would share one gradient.
  const id = `wa${nextId()}`;
  return linear(id, stops, sideways ? 'x1="0" y1="0" x2="1" y2="0"' : undefined) + path(d, `url(#${id})`);
}
/**
 * Gives path data, not an element, so it can be filled, clipped with or joined to other paths.
 */
export const rect = (x: number, y: number, w: number, h: number) => `M${f(x)} ${f(y)}h${f(w)}v${f(h)}h${f(-w)}Z`;
/**
 * Spreads the colours evenly from top to bottom: six of them sit at 0, 0.2, 0.4 and so on to 1.
 * Needs at least two, as one would divide 0 by 0.
 */
export const water = (...colours: string[]) =>
  washed(
    rect(0, 0, 1280, 720),
    colours.map((colour, i): Stop => [i / (colours.length - 1), colour]),
  );
/** A shape that is lit from above. */
export const solid = (d: string, colour: string) =>
  washed(d, [
    [0, lit(colour, 0.18)],
    [0.45, colour],
    [1, shaded(colour)],
  ]);
/** A round shape that is lit from the left. */
export const round = (d: string, colour: string) =>
  washed(
    d,
    [
      [0, shaded(colour, 0.15)],
      [0.22, lit(colour)],
      [0.55, colour],
      [1, shaded(colour, 0.6)],
    ],
    true,
  );
/**
 * Both arguments use the same coordinates, so a `put` around the result moves clip and content
 * together. The fill of the clip has no effect; only its outline counts.
 */
export function inside(d: string, s: string): string {
  const id = `in${nextId()}`;
  return `<clipPath id="${id}">${path(d, '#000')}</clipPath>${group(s, '', `clip-path="url(#${id})"`)}`;
}
export function shine(x: number, y: number, rx: number, ry: number, colour: string, strength: number): string {
  const id = `sh${nextId()}`;
  return (
    radial(id, [
      [0, colour, strength],
      [0.4, colour, strength * 0.42],
      [1, colour, 0],
    ]) + path(oval(x, y, rx, ry), `url(#${id})`)
  );
}

/** Makes a drawing look far away under water: tinted, blurred, with light on its upper edges. */
export function hazy(s: string, colour: string, amount: number, blur = 0, rim = '#CFFFF6'): string {
  const id = `hz${nextId()}`;
  // The shape is shifted right and down and cut out of a flood of `rim`, which leaves light only
  // along the upper and left edges. `atop` then keeps light and tint within the drawing. With
  // `amount` 0.79 a solid spot keeps 21% of its colour. The filter sees the group as one shape, so
  // things passed together get no light between them where they overlap. The blur comes last to
  // soften everything, and the extra 6% on each side gives it room.
  return (
    `<filter id="${id}" x="-6%" y="-6%" width="112%" height="112%" color-interpolation-filters="sRGB">` +
    `<feOffset in="SourceAlpha" dx="1.5" dy="3.5"/><feGaussianBlur stdDeviation="1.2" result="o"/><feFlood flood-color="${rim}" flood-opacity=".55"/><feComposite in2="o" operator="out"/>` +
    `<feComposite in2="SourceGraphic" operator="atop" result="lit"/><feFlood flood-color="${colour}" flood-opacity="${amount}"/><feComposite in2="lit" operator="atop"/>` +
    `${blur ? `<feGaussianBlur stdDeviation="${blur}"/>` : ''}</filter>${group(s, '', `filter="url(#${id})"`)}`
  );
}
/** Mist over the ground around `y`. */
export const mist = (y: number, h: number, colour: string, strength: number) =>
  washed(rect(0, y - h, 1280, h * 2), [
    [0, colour, 0],
    [0.5, colour, strength],
    [1, colour, 0],
  ]);

/** Shafts of light that spread from a sun above `x`. */
export function sunbeams(x: number, colour: string, strength: number, seed: number, count = 9): string {
  // The random values are taken in a fixed order here and in the other seeded drawings; one more
  // call of `R` would change everything after it.
  const R = rng(seed);
  const beams = steps(count - 1, -0.75, 0.75).map(slant => {
    const [a, wide, long] = [slant + R() * 0.1, 0.02 + R() * 0.06, 440 + R() * 300];
    // All beams spread from one point 520 above the picture: with `x` 640 and an angle of 0.5 the
    // edge is at 895 for `y` -10 and at 1120 for `y` 440.
    const at = (angle: number, y: number): Point => [x + angle * (y + 520), y];
    const d = `${through([at(a, -10), at(a + wide, -10), at(a + wide, long), at(a, long)])}Z`;
    return washed(d, [
      [0, colour, strength * (0.5 + R() * 0.5)],
      [1, colour, 0],
    ]);
  });
  // Relies on a filter `b4` in the surrounding picture.
  return group(beams.join(''), '', 'filter="url(#b4)"');
}

/** A rock with flat faces; `x, y` is the middle of its foot. */
export function boulder(x: number, y: number, w: number, h: number, colour: string, seed: number): string {
  const R = rng(seed);
  // Runs from the left foot over the top to the right foot; the faces below pick points by index,
  // so the order must stay. Foot points have `v` 0 and keep to `y`. With `y` 730 and `h` 130 the
  // peak lies between about 590 and 616.
  const rim = [
    [-0.42, 0],
    [-0.52, 0.42],
    [-0.32, 0.86],
    [-0.04, 1],
    [0.28, 0.9],
    [0.52, 0.4],
    [0.44, 0],
  ].map(([u, v]): Point => [x + w * (u + (R() - 0.5) * 0.1), y - h * v * (0.88 + R() * 0.2)]);
  // The two inner corners are shared by the faces, which therefore meet without holes.
  const [a, b]: Point[] = [
    [x - w * (0.12 + R() * 0.12), y - h * 0.56],
    [x + w * (0.12 + R() * 0.1), y - h * 0.62],
  ];
  // The outline in the same colour covers fine seams between neighbours and rounds the corners.
  const face = (points: Point[], fill: string) =>
    path(`${through(points)}Z`, fill, `stroke="${fill}" stroke-width="6" stroke-linejoin="round"`);
  return (
    shine(x, y, w * 0.75, h * 0.24, NIGHT, 0.7) +
    face(rim, colour) +
    washed(`${through([rim[0], rim[1], a, b, rim[5], rim[6]])}Z`, [
      [0, colour],
      [1, shaded(colour, 0.55)],
    ]) +
    face([b, rim[4], rim[5], rim[6], [x + w * 0.24, y]], shaded(colour, 0.42)) +
    face([rim[1], rim[2], rim[3], rim[4], b, a], lit(colour, 0.14)) +
    line(through([a, [a[0] + w * 0.05, y - h * 0.34], [a[0] - w * 0.02, y - h * 0.16]]), shaded(colour, 0.5), 2, faint(0.6))
  );
}
/** Rocks piled along a line, the lower before the upper. */
export function crag(d: string, size: number, colour: string, seed: number, count = 9): string {
  const R = rng(seed);
  const points = trace(d);
  // Picks points by rounded index, so a line with few points may give the same one twice. Sorting
  // by `y` paints rocks further down later, in front of those above. `seed + i` gives each rock
  // its own shape.
  return steps(count - 1, 0, points.length - 1)
    .map(i => points[Math.round(i)])
    .sort((a, b) => a[1] - b[1])
    .map(([x, y], i) =>
      boulder(
        x + (R() - 0.5) * size * 0.3,
        y,
        size * (0.8 + R() * 0.6),
        size * (0.6 + R() * 0.5),
        shaded(colour, R() * 0.2),
        seed + i,
      ),
    )
    .join('');
}

/** The floor from `y` down, with ripples and pebbles. */
export function sand(y: number, far: string, near: string, seed: number): string {
  const R = rng(seed);
  const ripples = steps(70).map(() => {
    // One number sets place, width, thickness and pebble size, so ripples grow towards the viewer:
    // with `y` 580 they lie from 602 to 722 and are 26 to 106 wide in their first wave.
    const depth = R();
    const [x, at, w] = [R() * 1320 - 60, y + 22 + depth * (700 - y), 26 + depth * 80];
    const d = `M${f(x)} ${f(at)}q${f(w / 2)} ${f(-w * 0.12)} ${f(w)} 0t${f(w * 0.7)} ${f(-w * 0.02)}`;
    const pebble = R() < 0.3 ? solid(oval(x, at + 6, 3 + depth * 7, 2 + depth * 4), shaded(near, 0.2)) : '';
    // The lighter copy 2.5 higher makes the dark line look like a ridge lit from above.
    return (
      line(d, shaded(near, 0.3), 1.5 + depth * 2.5, faint(0.3)) +
      put(line(d, lit(near, 0.5), 1 + depth * 1.5, faint(0.3)), 0, -2.5) +
      pebble
    );
  });
  return (
    washed(`M0 ${y - 14}C220 ${y - 40} 380 ${y + 16} 640 ${y + 4}C900 ${y - 8} 1060 ${y - 44} 1280 ${y - 18}V720H0Z`, [
      [0, far],
      [1, near],
    ]) + ripples.join('')
  );
}

/** A stalk with leaves, from 0,0 upwards. */
export function kelp(h: number, colour: string, seed: number): string {
  const R = rng(seed);
  const phase = R() * 6;
  // The factor `t` keeps the root at 0,0 and lets the sway grow to at most 17 at the tip.
  const stalk = steps(Math.round(h / 17)).map((t): Point => [Math.sin(t * 5 + phase) * 17 * t, -h * t]);
  // Skips the root, so no leaf grows from the ground. The leaf at the tip can rise about 65 above
  // `h`, which has to fit into the picture too.
  const leaves = stalk.slice(1).map(([x, y], i) => {
    const leaf = solid(
      'M0 0C-13 -14 -6 -30 -9 -42C-8 -52 -2 -58 3 -68C4 -50 15 -40 11 -24C9 -12 4 -8 0 0Z',
      mix(colour, '#C8E860', R() * 0.22),
    );
    return put(
      leaf + line('M0 0Q3 -28 0 -54', shaded(colour), 1.2, faint(0.5)),
      x,
      y,
      0.62 + R() * 0.4,
      (i % 2 ? 1 : -1) * (24 + R() * 26),
    );
  });
  return line(through(stalk), shaded(colour, 0.25), 4) + leaves.join('');
}
/** A tuft of long blades, from 0,0 upwards. */
export function grass(h: number, colour: string, seed: number): string {
  const R = rng(seed);
  return steps(8, -1, 1)
    .map(side => {
      // `bend` pushes the two middle points in opposite directions, for a slight S, while foot and
      // tip stay put. The blades fan out from 14 to 40 on either side.
      const [tall, bend] = [h * (0.55 + R() * 0.45), (R() - 0.5) * 34];
      const blade = tube(
        [side * 14, 0, 4],
        [side * 22 - bend * 0.5, -tall * 0.36, 6],
        [side * 30 + bend * 0.5, -tall * 0.7, 4.5],
        [side * 40, -tall, 0.3],
      );
      return solid(band(blade), shaded(colour, R() * 0.35));
    })
    .join('');
}

/** Little fish far away. */
export function shoal(x: number, y: number, colour: string, seed: number): string {
  const R = rng(seed);
  // The sum of two random values gathers the fish around the middle, with few near the limits of
  // 120 and 44.
  const all = steps(26).map(() =>
    put(
      path('M7 0Q0 -4 -5 0L-9 -3V3L-5 0Q0 4 7 0Z', colour),
      x + (R() + R() - 1) * 120,
      y + (R() + R() - 1) * 44,
      0.5 + R() * 0.4,
      -10,
    ),
  );
  // Fading the group as a whole keeps overlapping fish from looking denser.
  return group(all.join(''), '', faint(0.3));
}

export const rope = (d: string, colour: string, width: number) =>
  line(d, colour, width) +
  path(d, 'none', `stroke="${shaded(colour, 0.45)}" stroke-width="${width}" stroke-dasharray="${width * 0.35} ${width}"`);

export function chain(d: string, size: number, colour: string): string {
  // Adds points between the traced ones, as links can only be placed on a point. The first traced
  // point has no predecessor and adds nothing.
  const fine = trace(d).flatMap((point, i, all) => (i ? steps(19, 0.05, 1).map(t => between(all[i - 1], point, t)) : []));
  let [last, links, count] = [fine[0], '', 0];
  for (const point of fine) {
    const [dx, dy] = [point[0] - last[0], point[1] - last[1]];
    // A link is set once the distance from the last one reaches `size`; a shorter rest at the end
    // stays bare. Rings are 1.4 `size` long and so overlap their neighbours.
    if (Math.hypot(dx, dy) < size) continue;
    const ring = (stroke: string, width: number) =>
      box(-size * 0.7, -size * 0.36, size * 1.4, size * 0.72, size, 'none', `stroke="${stroke}" stroke-width="${f(width)}"`);
    // Counts only placed links, so rings and links seen from the side alternate, starting with a
    // ring.
    const link =
      count++ % 2
        ? line(`M${-size * 0.66} 0H${size * 0.66}`, lit(colour, 0.12), size * 0.27)
        : ring(shaded(colour), size * 0.3) + ring(colour, size * 0.16);
    links += put(link, ...point, 1, f((Math.atan2(dy, dx) * 180) / Math.PI));
    last = point;
  }
  return links;
}

export const barrel = (colour: string) =>
  round('M-30 0Q-44 -44 -30 -88H30Q44 -44 30 0Z', colour) +
  line('M-16 0Q-24 -44 -16 -88M0 0V-88M16 0Q24 -44 16 -88', shaded(colour, 0.55), 1.6) +
  line('M-34 -18Q0 -10 34 -18M-34 -70Q0 -62 34 -70', '#3A4A5E', 7) +
  path(oval(0, -88, 30, 7), shaded(colour, 0.3), `stroke="${lit(colour)}" stroke-width="2.5"`);

/**
 * Corners lie 36° apart, in turn 20 and 7 from the middle. The last is at 324°, since 360° would
 * repeat the first. The dots are 72° apart and so sit on the arms.
 */
export const starfish = (colour: string) =>
  path(
    `${through(steps(9, 0, Math.PI * 1.8).map((a, i) => [Math.sin(a) * (i % 2 ? 7 : 20), -Math.cos(a) * (i % 2 ? 7 : 20)]))}Z`,
    colour,
    `stroke="${colour}" stroke-width="6" stroke-linejoin="round"`,
  ) +
  steps(4, 0, Math.PI * 1.6)
    .map(a => disc(Math.sin(a) * 11, -Math.cos(a) * 11, 1.8, lit(colour, 0.6)))
    .join('');

/** All layers are drawn in the field's 1280 × 720. */
export type World = {
  /** Water, light and the landmark. */
  far: () => string;
  /** Rocks and ruins at the edges of the screen. */
  middle: () => string;
  /** Things in the lower corners, not higher than `NEAR`. */
  near: () => string;
  /** A plant that sways in the foreground, up to 300 units high. */
  plant: () => string;
};
const NEAR = 290;
/** The background is blurred, so a lower resolution is enough. */
const FAR = 0.7;

/**
 * Drawings are handed over as functions. `near` is moved up by 430, so whatever it draws above `y`
 * 430 is cut off. A plant stands with its 0,0 at the middle of the lower edge.
 */
export const layers = (name: string, { far, middle, near, plant }: World): Record<string, Picture> => ({
  [`sea/${name}/far`]: pic(1280 * FAR, 720 * FAR, () => group(far(), `scale(${FAR})`)),
  [`sea/${name}/middle`]: pic(1280, 720, middle),
  [`sea/${name}/near`]: pic(1280, NEAR, () => put(near(), 0, NEAR - 720)),
  [`sea/${name}/plant`]: pic(160, 360, () => put(plant(), 80, 360)),
});
