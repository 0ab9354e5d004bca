// Food that players collect in activities, where the icon set has no picture of it. Drawn in a box of 64 units.
import { C } from './colours.ts';
import { icon } from './icons.ts';
import { box, box64, disc, f, group, line, path, place } from './svg.ts';

/**
 * Each food is a string of SVG pieces drawn around 0,0 and handed to `box64`, which moves it to x,
 * y and scales it by R / 32. Pieces are joined in painting order, so a later one covers an earlier
 * one. The small helpers below supply outlines, highlights, balls, leaves and plates. Outlines are
 * part of the scaled drawing, so they grow and shrink with R. The balls use the gradient `ball`,
 * which the finished picture has to define.
 */
const INKED = `stroke="${C.ink}" stroke-width="2.4" stroke-linejoin="round"`;
const shine = (d: string) => line(d, '#fff', 2.4, 'opacity=".7"');
/**
 * The shading disc is 1.2 smaller, half the outline's width, so it ends at the inner edge of the
 * ink.
 */
const ball = (x: number, y: number, R: number, fill: string) =>
  disc(x, y, R, fill, INKED) + disc(x, y, R - 1.2, 'url(#ball)', 'opacity=".55"');
/**
 * The stalk end stays at 0,0 and the tip points right before the turn. Negative angles lift it:
 * -20 points right and a little up, -165 left and a little up.
 */
const leaf = (turn: number) =>
  group(path('M0 0Q10-10 25 0Q10 9 0 0Z', '#4CC23F', INKED) + line('M3 0H18', '#1F7A2A', 1.3), `rotate(${turn})`);
/**
 * y is the height of the rim's two ends. The far rim rises 9 above it and the bowl reaches 14
 * below, so food must be added after the plate to stand in front of the far rim.
 */
const plate = (y: number) =>
  path(`M-31 ${y}A31 9 0 0 1 31 ${y}Q28 ${y + 14} 0 ${y + 14}T-31 ${y}Z`, '#F2F8FF', INKED) +
  line(`M-25 ${y + 6}Q0 ${y + 14} 25 ${y + 6}`, '#3FA0F0', 2);

/** The bumps of a lychee. A spiral spreads them evenly. */
const rind = () =>
  Array.from({ length: 34 }, (_, i) => {
    // The square root gives each bump an equal share of area, and 2.4 radians is close to the
    // golden angle, so no rows form. The last bump lies 2.75 * √33.5 ≈ 15.9 out, inside the ball
    // of 19.
    const [r, a] = [2.75 * Math.sqrt(i + 0.5), i * 2.4];
    return line(`M${f(r * Math.cos(a) - 1.5)} ${f(r * Math.sin(a) + 0.8)}l1.5-1.8l1.5 1.8`, '#9C1230', 1.1);
  }).join('');

/** Two lychees, one of them half peeled. */
export const lychees = (x: number, y: number, R: number) =>
  box64(
    place(leaf(-20) + leaf(-165), -2, -24) +
      line('M-10-12Q-8-22-1-27', C.ink, 5) +
      line('M-10-12Q-8-22-1-27', '#A8672A', 2.2) +
      place(ball(0, 0, 19, '#F03A4E') + rind(), -10, 2) +
      ball(13, 14, 16, '#FFFDF4') +
      path('M-4 13L2 18L7 13L13 20L19 13L24 18L30 13A17 18 0 0 1-4 13Z', '#F03A4E', INKED) +
      [4, 10, 16, 22].map((at, i) => line(`M${at - 1.5} ${i % 3 ? 27 : 23}l1.5-1.8l1.5 1.8`, '#9C1230', 1.1)).join('') +
      shine('M4 8Q6 3 11 2'),
    x,
    y,
    R,
  );

/** A steamed bun in a bamboo steamer. */
export const bun = (x: number, y: number, R: number) =>
  box64(
    path('M-5-19Q-7-27-2-25Q0-29 3-25Q8-27 5-19C20-15 27-4 26 8Q24 20 0 20T-26 8C-27-4-20-15-5-19Z', '#FFF8EA', INKED) +
      path('M21-5Q27 18 0 18Q-18 18-23 10Q14 16 21-5Z', '#EBD3AC') +
      line('M-4-18Q-14-13-17-5M-2-17Q-7-10-7-2M2-17Q6-10 5-2M4-18Q13-13 15-5', '#C99A5B', 1.8) +
      box(-29, 12, 58, 17, 5, '#E3A857', INKED) +
      line('M-27 18H27M-27 23H27', '#A8672A', 1.4) +
      box(-4, 13, 8, 15, 1, '#F6D79A'),
    x,
    y,
    R,
  );

/** Three leaves of kelp. */
export const kelp = (x: number, y: number, R: number) => {
  // Transforms work from right to left: the blade is scaled and turned about its root, then moved
  // down 27. So all the blades fan out from one point, which the brown foot, drawn last, covers.
  const blade = (turn: number, size: number, fill: string) =>
    group(
      path('M-2 0Q-11-8-6-16T-8-31T-4-46Q-3-54 4-58Q12-50 8-43T9-29T7-14Q9-6 2 0Z', fill, INKED) +
        line('M0-3Q-2-12 1-20T1-35T3-51', '#CDEB7A', 1.6),
      `translate(0 27) rotate(${turn}) scale(${size})`,
    );
  return box64(
    blade(-27, 0.88, '#2E8A45') +
      blade(25, 0.84, '#2E8A45') +
      blade(-2, 1, '#5BAE3A') +
      path('M-12 31Q-9 22 0 22T12 31Z', '#8A6A4A', INKED),
    x,
    y,
    R,
  );
};

/**
 * The upper cake comes first, so the two in front overlap it. Each shine is joined to its own
 * ball, or the next cake could not cover it.
 */
export const greenCakes = (x: number, y: number, R: number) =>
  box64(
    plate(13) +
      [
        [0, -10],
        [-13, 6],
        [13, 6],
      ]
        .map(([a, b]) => ball(a, b, 13.5, '#5DBE3C') + shine(`M${a - 8} ${b - 3}q1-5 6-6`))
        .join(''),
    x,
    y,
    R,
  );

/**
 * The plate goes first and the tangerine last, so the fruit lie on the plate and the tangerine is
 * in front.
 */
export const fruitPlate = (x: number, y: number, R: number) =>
  box64(
    plate(15) +
      icon('grapes', 9, -10, 38, { f: null }) +
      icon('watermelon', -11, 3, 38, { f: null }) +
      icon('tangerine', 14, 9, 25, { f: null }),
    x,
    y,
    R,
  );

/**
 * Coordinates are for an upright stocking; the group tilts it as a whole. The green toe repeats
 * the red outline's curve from -10,31 to -17,12, so a change to one needs the same change in the
 * other.
 */
export const stocking = (x: number, y: number, R: number) =>
  box64(
    group(
      path('M-8-18H18V12Q18 22 8 26L-10 31C-24 33-28 17-17 12L-8 7Z', '#E8352E', INKED) +
        path('M-17 12Q-8 19-10 31C-24 33-28 17-17 12ZM18 8Q6 12 8 26Q19 22 18 8Z', '#35B04A', INKED) +
        shine('M-3-10V5') +
        icon('snowflake', 6, -2, 15, { f: null, rc: () => '#fff' }) +
        box(-12, -30, 34, 15, 6, '#fff', INKED) +
        line('M-7-19H17', '#CFE2F5', 3),
      'rotate(8)',
    ),
    x,
    y,
    R,
  );

/** The icon set's cake has a glow around its candles, which turns black under the contour filter. */
export const cake = (x: number, y: number, R: number) => {
  // Drawn at x 0 and then moved sideways. The wax ends at -19 + 16 = -3, the top of the cake's
  // body, and the flame's tip at -31 just fits the box of 64.
  const candle = (at: number, fill: string) =>
    place(box(-2.5, -19, 5, 16, 1.5, fill, INKED) + path('M0-31Q8-20 0-20T0-31Z', '#FFD429', 'stroke="#E8890C"'), at, 0);
  return box64(
    plate(17) +
      box(-24, -3, 48, 27, 6, '#F6BE6C', INKED) +
      line('M-21.5 17H21.5', '#F0566A', 3) +
      path(
        'M-25 0Q-25-6-18-6H18Q25-6 25 0V6A5 5 0 0 1 15 6A5 6 0 0 1 5 6A5 5 0 0 1-5 6A5 6 0 0 1-15 6A5 5 0 0 1-25 6Z',
        '#FFF6EA',
        INKED,
      ) +
      candle(-12, '#FF8FB0') +
      candle(0, '#6CC4FA') +
      candle(12, '#8FE06A'),
    x,
    y,
    R,
  );
};
