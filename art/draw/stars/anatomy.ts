// Body parts that the animals share: skin, eyes, fins, jaws and scales, and the golden finish.
import { rng } from '../../random.ts';
import { C } from '../colours.ts';
import { mix } from '../recolour.ts';
import { disc, f, group, line, path, rays, spark } from '../svg.ts';
import type { Figure, Layer, Move } from './figure.ts';
import { across, along, band, between, bounds, type Form, oval, type Point, steps, streak, through, trace } from './form.ts';

export type Coat = { back: string; side: string; belly: string; accent: string; iris: string; metal?: boolean };
export const coat = (back: string, side: string, belly: string, accent: string, iris = '#FFC93C'): Coat => ({
  back,
  side,
  belly,
  accent,
  iris,
});
export const GOLD: Coat = { ...coat('#B85E00', '#FFBE1E', '#FFEFA0', '#FFF6C4', '#FF2E3E'), metal: true };
const ENGRAVED = '#7A3400';
/** Polished gold from top to bottom: sky, a dark horizon, the ground's reflection. */
export const POLISH = ['#FFF8C8', '#FFDD4A', '#FFC21E', '#F09A08', '#B45A00', '#FFC62E', '#FFE680', '#D47A04'];

export const faint = (opacity: number) => `opacity="${opacity}"`;
export const edged = (colour: string = C.ink, width = 1.6) =>
  `stroke="${colour}" stroke-width="${width}" stroke-linejoin="round"`;
export const soft = (s: string, blur: 1 | 2 | 4 | 10 = 2) => group(s, '', `filter="url(#b${blur})"`);
export const inkOf = (c: Coat) => (c.metal ? '#4E2000' : C.ink);
/** A fold of the skin: a dark line with a light one beside it. */
export const crease = (d: string, c: Coat, width = 1.6) =>
  group(line(d, '#fff', width * 0.8, faint(c.metal ? 0.85 : 0.3)), `translate(${f(width * 0.7)} ${f(width * 0.6)})`) +
  line(d, c.metal ? ENGRAVED : mix(c.back, C.ink, 0.5), width, faint(0.8));

export const sheen = (form: Form, from = 0.25, to = 0.92) =>
  soft(path(streak(form, 0.2, 0.2, from, to), '#fff', faint(0.3))) +
  path(streak(form, 0.15, 0.06, from + 0.2, to - 0.04), '#fff', faint(0.75));

/** Rows of scales, each lit at its free edge. */
export function scales(form: Form, c: Coat, columns: number, rows: number, [from, to] = [0, 1], [upper, lower] = [0, 1]) {
  const [du, dv] = [(to - from) / columns, (lower - upper) / rows];
  const arcs = (shift: number) =>
    steps(columns, from, to)
      .flatMap((u, i) =>
        steps(rows - 1, upper, lower - dv).map(v => {
          const top = v + (i % 2 ? dv / 2 : 0) - dv / 4;
          return through(steps(6).map(t => form(u + du * (shift - Math.sin(t * Math.PI) ** 0.7), top + dv * t)));
        }),
      )
      .join('');
  return (
    line(arcs(0.24), c.metal ? '#FFFBDC' : c.accent, 1.5, faint(c.metal ? 0.8 : 0.5)) +
    line(arcs(0), c.metal ? ENGRAVED : mix(c.back, C.ink, 0.35), 1.2, faint(0.7))
  );
}

export const gem = (x: number, y: number, r: number, fill = 'url(#domeR)') =>
  disc(x, y, r + 2, '#FFE680', edged(ENGRAVED, 1.2)) +
  disc(x, y, r, fill, edged(ENGRAVED, 0.8)) +
  disc(x - r * 0.3, y - r * 0.35, r * 0.28, '#fff');

/** Sharp bands of light and dark along the body, which make it look like metal. */
export const metal = (form: Form) =>
  path(band(form, -0.3, 1.3), '#FFC41F') +
  soft(path(band(form, -0.3, 0.1), '#D47800') + path(band(form, 0.42, 0.6), '#E88A00') + path(band(form, 0.88, 1.3), '#E08600')) +
  path(streak(form, 0.24, 0.24, 0, 1), '#FFE866') +
  path(streak(form, 0.58, 0.15, 0, 0.97), '#9A4200') +
  path(band(form, 0.64, 0.82), '#FFE98A');

/** The skin of a large animal. Golden animals have engraved plates instead of the `pattern`. */
export function hide(form: Form, c: Coat, pattern = '', belly: number | ((u: number) => number) = 0.6): string {
  if (c.metal) {
    const seams = steps(4, 0.14, 0.62);
    return (
      metal(form) +
      scales(form, c, 13, 4, [0.1, 0.62], [0.04, 0.56]) +
      crease(seams.map(u => across(form, u, 0.62, 1.1, 0.012)).join('') + along(form, 0.63, 0, 0.64), c, 1.3) +
      line(across(form, 0.665, -0.1, 1.1, 0.03), ENGRAVED, 7.5) +
      line(across(form, 0.665, -0.1, 1.1, 0.03), '#FFEE9A', 4.6) +
      path(streak(form, 0.19, 0.09, 0.2, 0.62) + streak(form, 0.2, 0.14, 0.69, 0.95), '#fff', faint(0.95)) +
      [0.16, 0.38, 0.6]
        .map(v => gem(...form(0.665 - 0.03 * Math.sin(((v + 0.1) / 1.2) * Math.PI), v), 2.6, 'url(#dome)'))
        .join('')
    );
  }
  return (
    path(band(form, -0.3, 1.3), c.side) +
    soft(path(band(form, -0.4, 0.3), c.back), 4) +
    soft(path(streak(form, 0.52, 0.16, 0.05, 0.95), mix(c.side, c.accent, 0.45)), 4) +
    path(band(form, belly, 1.4), c.belly) +
    pattern +
    sheen(form)
  );
}

/** The skin of a small animal. It keeps its pattern in gold, because plates would be too small to see. */
export const skin = (form: Form, c: Coat, pattern = '', belly = 0.66) =>
  c.metal
    ? metal(form) + scales(form, c, 6, 3, [0.1, 0.62], [0.04, 0.56]) + pattern + path(streak(form, 0.19, 0.11, 0.3, 0.9), '#fff')
    : hide(form, c, pattern, belly);
/** The colours of a coat for fins, which use its accent colour. */
export const trim = (c: Coat): Coat => ({ ...c, back: c.accent, side: mix(c.accent, '#fff', 0.2), accent: '#fff' });
/** The thieves' bandana, across a body seen from above. */
export const bandana = (x: number) =>
  path(`M${x - 5} -30h10v60h-10Z`, '#F0282E', edged()) + [-9, 0, 9].map(y => disc(x, y, 1.6, '#fff')).join('');

export function spots(form: Form, colour: string, count: number, size: number, [upper, lower] = [0.1, 0.5], to = 0.78) {
  const R = rng(count);
  const all = steps(count, 0.08, to).map(u => {
    const [x, y] = form(u, upper + R() * (lower - upper));
    const r = size * (0.45 + R() * 0.7);
    return `<ellipse cx="${f(x)}" cy="${f(y)}" rx="${f(r * 1.3)}" ry="${f(r)}"/>`;
  });
  return group(all.join(''), '', `fill="${colour}" opacity=".6"`);
}

/** An eye that looks to the right. `frown` (0 to 1) lowers the brow, which makes the animal look fierce. */
export function eye(x: number, y: number, r: number, c: Coat, frown = 1): string {
  const ink = inkOf(c);
  const [back, front] = [-9 + frown, -9 + 8 * frown];
  const lid = `M-11 ${back}Q0 ${-15 + 9 * frown} 11 ${front}`;
  const ball = `${lid}C12 12 -13 14 -11 ${back}Z`;
  const iris = 2.2 * frown - 1.4;
  return group(
    soft(disc(0, -1, 14, c.metal ? ENGRAVED : c.back, faint(0.55))) +
      path(ball, '#fff', edged(ink, 2.2)) +
      disc(1.6, iris, 7.4 - 1.4 * frown, c.iris, edged(ink, 1)) +
      `<ellipse cx="2.2" cy="${f(iris)}" rx="${f(4.6 - 2.3 * frown)}" ry="4.8" fill="#0A1226"/>` +
      disc(-0.8, iris - 2, 2, '#fff') +
      path(`M-16 ${back - 1}Q0 ${-19 + 7 * frown} 16 ${front + 2}Q0 ${-12 + 8 * frown} -16 ${back - 1}Z`, ink, edged(ink, 1)),
    `translate(${x} ${y}) scale(${f(r / 10)})`,
  );
}

/** The round eye of harmless fish. */
export const roundEye = (x: number, y: number, r: number, c: Coat) =>
  disc(x, y, r, '#fff', edged(inkOf(c))) +
  disc(x + r * 0.18, y, r * 0.68, c.metal ? c.iris : mix(c.back, C.ink, 0.45)) +
  disc(x + r * 0.22, y, r * 0.46, '#0A1226') +
  disc(x - r * 0.06, y - r * 0.3, r * 0.24, '#fff');

/** A fin whose rays spread from its pivot. */
export function fin(shape: string, c: Coat, move: Move & { pivot: Point }, more: Partial<Layer> & { rays?: number } = {}): Layer {
  const rim = trace(shape);
  const { rays = c.metal ? 9 : 0, marks = '', ...rest } = more;
  const tips = rays ? steps(rays, 0, rim.length - 1).map(i => rim[Math.round(i)]) : [];
  const spokes = tips.map(tip => through([between(move.pivot, tip, 0.3), tip])).join('');
  return {
    shape,
    fill: c.metal ? POLISH : [mix(c.back, c.side, 0.15), mix(c.back, c.side, 0.85)],
    marks: marks + soft(line(shape, c.accent, 5, faint(0.3)), 1) + (spokes && crease(spokes, c, 1.1)),
    depth: 3,
    beats: 2,
    ...move,
    ...rest,
  };
}
/** Darkens the far limb of a pair, which lies in the body's shade. */
export const far = (layer: Layer): Layer => ({
  ...layer,
  marks: (layer.marks ?? '') + path(layer.shape, C.night, faint(0.3)),
  lag: (layer.lag ?? 0) + 0.2,
});

/** A row of teeth; a negative `height` points up. */
export const teeth = (from: Point, to: Point, count: number, height: number) =>
  path(
    steps(count - 1, 0, 1 - 1 / count)
      .map((t, i) => {
        const [a, b] = [between(from, to, t), between(from, to, t + 1 / count)];
        const [x, y] = between(a, b, 0.4);
        return `${through([a, [x, y + height * (0.7 + 0.3 * t) * (i % 2 ? 0.8 : 1)], b])}Z`;
      })
      .join(''),
    '#FFFDF2',
    edged('#3A1020', 0.9),
  );
export const gullet = (shape: string, over = ''): Layer => ({ shape, fill: ['#3A0618', '#B8243C'], over, room: 12, depth: 1 });
export const jaw = (shape: string, c: Coat, pivot: Point, turn: number, under = ''): Layer => ({
  shape,
  fill: c.metal ? ['#FFF3A8', '#FFC41F', '#C86E00'] : c.belly,
  under,
  room: under ? 14 : 0,
  pivot,
  turn,
});

/** A light that swells and ebbs. */
export const glow = (x: number, y: number, r: number, colour: string): Layer => ({
  shape: oval(x, y, r),
  light: true,
  over:
    `<radialGradient id="g${colour.slice(1)}"><stop stop-color="#fff" stop-opacity=".9"/><stop offset=".34" stop-color="${colour}" stop-opacity=".75"/>` +
    `<stop offset=".6" stop-color="${colour}" stop-opacity=".18"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>` +
    disc(x, y, r, `url(#g${colour.slice(1)})`) +
    rays(x, y, r, 9, `url(#g${colour.slice(1)})`, 0.7),
  pivot: [x, y],
  pulse: 0.2,
  beats: 2,
});
/** The halo around what is precious. */
export const aura = (shape: string, colour: string): Layer => ({
  shape,
  light: true,
  room: 30,
  over: soft(path(shape, colour, `${edged(colour, 14)} opacity=".62"`), 10),
});

/** Gives a golden figure its halo, and glints that travel from head to tail. */
export function finished(c: Coat, body: string, figure: Figure): Figure {
  if (!c.metal) return figure;
  const { x, y, w, h } = bounds(trace(body));
  const glint = (r: number, v: number, lag: number): Layer => {
    const at: Point = [x + w * 0.88, y + h * v];
    const star =
      soft(disc(...at, r * 0.35, '#FFFBDC')) + spark(...at, r) + group(spark(...at, r * 0.5), `rotate(45 ${at.join(' ')})`);
    return { shape: oval(...at, r), light: true, over: star, pivot: at, slide: [-w * 0.7, h * 0.04], lag };
  };
  return {
    ...figure,
    ink: inkOf(c),
    shade: '#D9822B',
    layers: [aura(body, '#FFB81F'), ...figure.layers, glint(22, 0.24, 0), glint(13, 0.6, 0.45)],
  };
}
