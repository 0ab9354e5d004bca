// The boards of the luck draw.
import { C } from '../../draw/colours.ts';
import { framed } from '../../draw/framed.ts';
import { add, box, disc, group, line, linear, path, place, rays, spark } from '../../draw/svg.ts';
import { warhead } from '../../draw/weapons.ts';
import { pic, recipes } from '../../recipe.ts';

/**
 * The bulb counts below are fitted to this size by hand. Another width or height needs new counts
 * or steps as well.
 */
const [W, H] = [866, 524];

/**
 * Bulbs are made in pairs that face each other across the board: 22 pairs for top and bottom, 11
 * for the sides. The last column is at 13 + 21 * 40 = 853, which is W - 13, so the left and right
 * margins agree.
 */
const bulbs = () => {
  const across = Array.from({ length: 22 }, (_, i) => [
    [13 + i * 40, 11],
    [13 + i * 40, H - 11],
  ]);
  // The corners already belong to the rows above, so the sides start one step lower, at 53, and
  // end at 473, which is 40 above the bottom row at 513. No bulb is drawn twice.
  const down = Array.from({ length: 11 }, (_, i) => [
    [13, 53 + i * 42],
    [W - 13, 53 + i * 42],
  ]);
  // Both bulbs of a pair share the index i, so opposite bulbs have the same colour, yellow for
  // even and white for odd. The sides count on from 22 and therefore begin with yellow. Each bulb
  // is a faint halo of radius 8 under a core of 4.5.
  return [...across, ...down]
    .flatMap((pair, i) =>
      pair.map(([x, y]) => disc(x, y, 8, '#FFE04A', 'opacity=".3"') + disc(x, y, 4.5, i % 2 ? '#fff' : '#FFE04A')),
    )
    .join('');
};

/**
 * The bulbs come last so that the rays and glows in more can't cover them. That argument is a
 * finished piece of SVG, built when the table below is built, not inside the callback.
 */
const stage = (top: string, bottom: string, more: string) =>
  pic(W, H, () =>
    framed(
      W,
      H,
      linear('stage', [
        [0, top],
        [1, bottom],
      ]) +
        box(0, 0, W, H, 0, 'url(#stage)') +
        more +
        bulbs(),
    ),
  );

/**
 * Three nested boxes leave an ink edge of 2.5 and a rim of 3.5. Each radius shrinks by its inset,
 * 16 to 13.5 to 10, which keeps the corners concentric. The rim is the id of a gradient such as
 * brass, not a colour.
 */
const cell = (top: string, bottom: string, rim: string) =>
  pic(
    64,
    64,
    () =>
      linear('cell', [
        [0, top],
        [1, bottom],
      ]) +
      box(0, 0, 64, 64, 16, C.ink) +
      box(2.5, 2.5, 59, 59, 13.5, `url(#${rim})`) +
      box(6, 6, 52, 52, 10, 'url(#cell)'),
    [20, 20, 20, 20],
  );

/** A drop of 75 × 118 whose tip is at x, y. */
const drop = (x: number, y: number) => `M${x} ${y}l33 62a37.5 37.5 0 1 1-66 0Z`;

/**
 * The drop and the glass use the same outline, with the tip at 38, 0 in one and at 46, 11 in the
 * other, so the drop fits the glass when it lies 8 to the right and 11 down. The liquid is a plain
 * rectangle of the drop's size and is not cut to its shape. In the light, the strokes run from
 * wide and faint to narrow and solid; the widest reaches from 2 to 94 on the canvas of 96, so it
 * isn't clipped.
 */
export default recipes({
  'luckDraw/daily': stage('#7A3FE0', '#35157E', rays(W / 2, H / 2, 600, 20, '#fff', 0.07)),
  'luckDraw/warheads': stage(
    '#101C5A',
    '#5A1A6E',
    rays(W / 2, 220, 600, 16, '#FF9AE0', 0.08) + add(disc(W / 2, 220, 260, 'url(#glowB)', 'opacity=".5"')),
  ),
  'luckDraw/cell': cell('#4FC0FA', '#1772D0', 'steel'),
  'luckDraw/cell_gold': cell('#FFD45A', '#F07F14', 'brass'),
  /** The light that moves around the board and stops on the prize. */
  'luckDraw/light': pic(
    96,
    96,
    () =>
      [
        [20, 0.18],
        [14, 0.35],
        [9, 1],
      ]
        .map(([w, op]) => box(12, 12, 72, 72, 17, 'none', `stroke="#FFE62E" stroke-width="${w}" opacity="${op}"`))
        .join('') + box(12, 12, 72, 72, 17, '#fff', 'fill-opacity=".22" stroke="#fff" stroke-width="4"'),
    [36, 36, 36, 36],
  ),
  'luckDraw/drop': pic(76, 118, () => path(drop(38, 0), '#0A2F66')),
  'luckDraw/glass': pic(
    92,
    138,
    () =>
      line(drop(46, 11), C.ink, 9) +
      line(drop(46, 11), 'url(#brass)', 5) +
      line('M21 98A26 26 0 0 1 24 76L38 48', '#fff', 4, 'opacity=".6"'),
  ),
  'luckDraw/liquid': pic(
    76,
    118,
    () =>
      linear('luck', [
        [0, '#8CF5A0'],
        [1, '#18A85A'],
      ]) + box(0, 0, 76, 118, 0, 'url(#luck)'),
  ),
  'luckDraw/surface': pic(76, 14, () => '<ellipse cx="38" cy="7" rx="37" ry="6" fill="#D6FFDC"/>'),
  'luckDraw/top_warhead': pic(
    180,
    190,
    () => place(group(warhead('diamond'), 'rotate(25)'), 90, 94, 1.25) + spark(30, 44, 14) + spark(156, 140, 11, '#FFE04A'),
  ),
});
