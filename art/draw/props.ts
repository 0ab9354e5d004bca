// Props that the icon set lacks, drawn in a box of 64 units.
import { C } from './colours.ts';
import { card, coin } from './currency.ts';
import { icon } from './icons.ts';
import { box, box64, disc, f, group, path, spark } from './svg.ts';
import { text } from './text.ts';

/**
 * Shapes with a contour are drawn twice: first in ink with a wide stroke, then in colour without
 * it, so that only the outer half of the stroke remains visible. The counter follows the coins and
 * hides their lower edges, and the roof comes last because it hangs over the box.
 */
export const stall = (x: number, y: number, R: number) =>
  box64(
    box(-27, -8, 54, 36, 5, C.ink, `stroke="${C.ink}" stroke-width="5"`) +
      box(-27, -8, 54, 36, 5, '#8A4308') +
      box(-24, -8, 48, 20, 2, '#3A1C08') +
      coin(-9, 4, 8.5) +
      coin(9, 4, 8.5) +
      coin(0, 1, 9) +
      box(-29, 11, 58, 17, 4, 'url(#brass)', 'stroke="#6B3206" stroke-width="2"') +
      box(-24, 15, 48, 3, 1.5, '#fff', 'opacity=".5"') +
      path('M-25-28H25L32-8H-32Z', C.ink, `stroke="${C.ink}" stroke-width="6" stroke-linejoin="round"`) +
      [0, 1, 2, 3, 4]
        .map(i => {
          // `a` is the left end of a stripe on the upper edge of the roof and `b` on the lower
          // one. Five steps of 10 fill -25 to 25, and five of 12.8 fill -32 to 32. The last stripe
          // runs from 15 to 25 above and from 19.2 to 32 below.
          const a = -25 + i * 10,
            b = -32 + i * 12.8,
            c = i % 2 ? '#FFF7EC' : '#F8453F',
            d = i % 2 ? '#E3D2BF' : '#C2202E';
          // The second path is the scallop under the stripe. Its radius 6.4 is half of 12.8, which
          // makes an exact half circle, and drawing it from right to left with sweep 1 lets it
          // hang down. Another stripe width needs another radius.
          return (
            path(`M${a}-28H${a + 10}L${b + 12.8}-8H${b}Z`, c) +
            path(`M${b}-8H${b + 12.8}A6.4 6.4 0 0 1 ${b}-8Z`, d, `stroke="${C.ink}" stroke-width="1.5"`)
          );
        })
        .join('') +
      box(-24, -27, 48, 5, 2.5, '#fff', 'opacity=".45"'),
    x,
    y,
    R,
  );
/**
 * The outline stands here twice, for the contour and for the steel, and both copies have to change
 * together. The hammer and the spark are painted over it.
 */
export const anvil = (x: number, y: number, R: number) =>
  box64(
    path(
      'M-30-6H24C22 2 14 6 8 8V14L18 24V29H-18V24L-8 14V8C-18 8-28 4-30-6Z',
      C.ink,
      `stroke="${C.ink}" stroke-width="6" stroke-linejoin="round"`,
    ) +
      path('M-30-6H24C22 2 14 6 8 8V14L18 24V29H-18V24L-8 14V8C-18 8-28 4-30-6Z', 'url(#steel)') +
      path('M-28-5H22', 'none', 'stroke="#fff" stroke-width="3" stroke-linecap="round"') +
      icon('hammer', 7, -14, 46, { rot: -14 }) +
      spark(-16, -15, 11, '#FFE04A', 'stroke="#E8890C" stroke-width="1.5"'),
    x,
    y,
    R,
  );
/**
 * The filter of the bag follows from 68, its size inside the box, and not from R. It is therefore
 * finM at whatever size the pouch is shown.
 */
export const pouch = (x: number, y: number, R: number) => box64(icon('money-bag', 0, 0, 68) + coin(-1, 10, 13.5), x, y, R);
/**
 * The two upper tokens are 28 apart with a radius of 15, so they overlap slightly. The third is
 * larger and drawn last, which puts it in front of both.
 */
export const crew = (x: number, y: number, R: number) => {
  // Draws one token: an ink edge 2.5 wide, a brass rim 3.5 wide and a coloured middle. The icon's
  // side of 1.42 q is about the side of a square inscribed in the brass disc, 21.3 for q = 15. It
  // has no filter of its own.
  const h = (a: number, b: number, n: string, c: string, q: number) =>
    disc(a, b, q + 2.5, C.ink) +
    disc(a, b, q, 'url(#brass)') +
    disc(a, b, q - 3.5, c) +
    icon(n, a, b + 0.5, q * 1.42, { f: null });
  return box64(
    h(-14, -9, 'fox', '#FFE1A8', 15) + h(14, -9, 'panda', '#BDF0A8', 15) + h(0, 11, 'tiger-face', '#BFD8FF', 17),
    x,
    y,
    R,
  );
};
/**
 * Both ink paths come before both green ones, otherwise the contour of the arrowheads would cut
 * across the green arcs. The strokes match: 11 against 6 on the arcs and 5 on the heads both leave
 * 2.5 of ink. The second arrow is the first with all signs reversed, which is half a turn.
 */
export const swap = (x: number, y: number, R: number) =>
  box64(
    card(0, 0, 26) +
      path(
        'M-26-16A29 29 0 0 1 12-27M26 16A29 29 0 0 1 -12 27',
        'none',
        `stroke="${C.ink}" stroke-width="11" stroke-linecap="round"`,
      ) +
      path('M10-35L24-24L8-16ZM-10 35L-24 24L-8 16Z', C.ink, `stroke="${C.ink}" stroke-width="5" stroke-linejoin="round"`) +
      path(
        'M-26-16A29 29 0 0 1 12-27M26 16A29 29 0 0 1 -12 27',
        'none',
        'stroke="#7BE05A" stroke-width="6" stroke-linecap="round"',
      ) +
      path('M10-35L24-24L8-16ZM-10 35L-24 24L-8 16Z', '#7BE05A'),
    x,
    y,
    R,
  );
/**
 * This one works in the caller's units without box64, so the ink edge stays 2.5 wide at any R
 * while the inner discs follow R. For R = 40 the rim has a radius of 37.5, the background 29.6,
 * and the icon is 49.6 wide. An empty `rim` also falls back to brass.
 */
export const avatar = (x: number, y: number, R: number, n: string, bg: string, o: { rim?: string } = {}) =>
  disc(x, y + 3, R, C.night, 'opacity=".4"') +
  disc(x, y, R, C.ink) +
  disc(x, y, R - 2.5, o.rim || 'url(#brass)') +
  disc(x, y, R * 0.78, C.ink) +
  disc(x, y, R * 0.74, bg) +
  icon(n, x, y + 1, R * 1.24, { f: null });

/**
 * The sectors are covered by the shading disc, then by the studs and the hub. The pointer comes
 * last, since its tip at y = -17 reaches into the sectors, whose radius is 22.
 */
export const wheel = (x: number, y: number, R: number) =>
  box64(
    disc(0, 0, 31, C.ink) +
      disc(0, 0, 28.5, 'url(#brass)') +
      disc(0, 0, 23, C.ink) +
      [...Array(8).keys()]
        .map(i => {
          // The start is moved back by half a sector, so that the middles lie on multiples of 45
          // degrees, where the studs are too. Sector 6 runs from 247.5 to 292.5 degrees; as y
          // points down, 270 is the top, and the pointer stands over its middle.
          const a = (i * Math.PI) / 4 - Math.PI / 8,
            b = a + Math.PI / 4;
          // Four colours go round twice, so opposite sectors match and neighbours differ, also
          // where sector 7 meets sector 0.
          return path(
            `M0 0L${f(22 * Math.cos(a))} ${f(22 * Math.sin(a))}A22 22 0 0 1 ${f(22 * Math.cos(b))} ${f(22 * Math.sin(b))}Z`,
            ['#FF5A4A', '#FFE04A', '#2FA6F5', '#fff'][i % 4],
            `stroke="${C.ink}" stroke-width="1"`,
          );
        })
        .join('') +
      disc(0, 0, 22, 'url(#ball)', 'opacity=".5"') +
      [...Array(8).keys()]
        .map(i => disc(25.8 * Math.cos((i * Math.PI) / 4), 25.8 * Math.sin((i * Math.PI) / 4), 1.9, '#fff'))
        .join('') +
      disc(0, 0, 8.5, C.ink) +
      disc(0, 0, 6.5, 'url(#brass)') +
      path('M-7-34H7L0-17Z', 'url(#coral)', `stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"`),
    x,
    y,
    R,
  );
/**
 * The tilt is applied inside the box around 0,0, so x and y remain the centre of the tilted card.
 * The crown comes after the dark band and covers part of it.
 */
export const vip = (x: number, y: number, R: number) =>
  box64(
    group(
      box(-29, -20, 58, 42, 8, C.ink, `stroke="${C.ink}" stroke-width="5"`) +
        box(-29, -20, 58, 42, 8, 'url(#brass)') +
        box(-24, -15, 48, 32, 5, 'none', 'stroke="#fff" stroke-width="2" opacity=".6"') +
        box(-29, 6, 58, 8, 0, '#C46A06', 'opacity=".55"') +
        icon('crown', 0, -6, 32, { f: null }) +
        path('M-24-17H8', 'none', 'stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".8"'),
      'rotate(-8)',
    ),
    x,
    y,
    R,
  );

/** A gold, silver or violet token with a star, for points. */
export const points = (x: number, y: number, R: number) =>
  box64(
    path('M0-29L25-14.5V14.5L0 29L-25 14.5V-14.5Z', '#6B2E00', 'stroke="#6B2E00" stroke-width="7" stroke-linejoin="round"') +
      path(
        'M0-29L25-14.5V14.5L0 29L-25 14.5V-14.5Z',
        'url(#brass)',
        'stroke="#FFF3B0" stroke-width="1.5" stroke-linejoin="round"',
      ) +
      path(
        'M0-17l5 10.5 11.5 1.5-8.4 8 2.1 11.4-10.2-5.6-10.2 5.6 2.1-11.4-8.4-8L-5-6.5Z',
        '#FFF9D8',
        'stroke="#A85204" stroke-width="2.5" stroke-linejoin="round"',
      ),
    x,
    y,
    R,
  );
export const helm = (x: number, y: number, R: number) => {
  // Each bar passes through the centre and makes two handles, so four angles give eight. The
  // rotation has no centre of its own and works because the bar lies evenly around 0,0.
  const spokes = [0, 45, 90, 135]
    .map(a => box(-31, -4, 62, 8, 4, 'url(#bronze)', `stroke="${C.ink}" stroke-width="3" transform="rotate(${a})"`))
    .join('');
  // The ring is made of strokes on a radius of 20. The ink reaches from 13.5 to 26.5 and the
  // bronze from 16 to 24, which leaves a contour of 2.5 on both sides. The spokes lie below it,
  // and their ends show outside as handles.
  return box64(
    spokes +
      disc(0, 0, 20, 'none', `stroke="${C.ink}" stroke-width="13"`) +
      disc(0, 0, 20, 'none', 'stroke="#B8622A" stroke-width="8"') +
      disc(0, 0, 20, 'none', 'stroke="#FFDCB8" stroke-width="2" stroke-dasharray="18 13"') +
      disc(0, 0, 8, C.ink) +
      disc(0, 0, 6, 'url(#brass)'),
    x,
    y,
    R,
  );
};
/** A piece of a treasure map. */
export const chart = (x: number, y: number, R: number) =>
  box64(
    path('M-27-20L-9-26L9-19L27-25V19L9 26L-9 19L-27 25Z', C.ink, `stroke="${C.ink}" stroke-width="6" stroke-linejoin="round"`) +
      path('M-27-20L-9-26V19L-27 25ZM9-19L27-25V19L9 26Z', '#F6D79A') +
      path('M-9-26L9-19V26L-9 19Z', '#E2B56A') +
      path(
        'M-20 12C-14 2-8 14-2 4S8-6 10 4',
        'none',
        'stroke="#8A4308" stroke-width="3" stroke-dasharray="5 4" stroke-linecap="round"',
      ) +
      path('M12-14L21-5M21-14L12-5', 'none', 'stroke="#E0301E" stroke-width="5" stroke-linecap="round"') +
      path('M-25-18L-10-23', 'none', 'stroke="#fff" stroke-width="2.5" stroke-linecap="round" opacity=".7"'),
    x,
    y,
    R,
  );
/** A voucher with a word on it. */
export const voucher = (x: number, y: number, R: number, label: string, face: 'coral' | 'violet' | 'enamel') =>
  box64(
    group(
      path(
        'M-31-18H31V-6A6 6 0 0 0 31 6V18H-31V6A6 6 0 0 0 -31-6Z',
        C.ink,
        `stroke="${C.ink}" stroke-width="6" stroke-linejoin="round"`,
      ) +
        path('M-31-18H31V-6A6 6 0 0 0 31 6V18H-31V6A6 6 0 0 0 -31-6Z', `url(#${face})`) +
        path('M-18-15V15', 'none', 'stroke="#fff" stroke-width="2" stroke-dasharray="4 3" opacity=".8"') +
        path('M-28-15H28', 'none', 'stroke="#fff" stroke-width="2.5" stroke-linecap="round" opacity=".5"') +
        text(label, 7, 0, 'cap', { a: 'c', size: 20 }),
      'rotate(-8)',
    ),
    x,
    y,
    R,
  );
/** Tokens in a heap; large heaps stand before a chest. */
export const heap = (token: (x: number, y: number, R: number) => string, level: number) => {
  // Each number is the count of tokens in a row, from the bottom up. Above level 6 three patterns
  // take turns: 7 gives [4], 8 gives [5], 9 gives [5, 4], and 10 starts again with [4]. The level
  // has to be a whole number from 1.
  const rows = level > 6 ? [[4], [5], [5, 4]][(level - 7) % 3] : [[1], [2], [2, 1], [3, 1], [3, 2], [4, 3, 1]][level - 1];
  const R = level > 6 ? 13 : [40, 30, 26, 22, 22, 18][level - 1];
  // Used only above level 6: the bag is 84 wide at level 7 and each further level adds 2.5. At
  // level 10 that makes 91.5, and the chest takes 4 less.
  const size = 84 + (level - 7) * 2.5;
  // The token's place and radius are shares of the bag's size, so it keeps its spot on the bag as
  // that grows. For 84 its radius is 21.
  const bag = () => icon('money-bag', 0, -8, size) + token(-0.015 * size, -8 + 0.12 * size, 0.25 * size);
  const chest = level > 9 ? icon('treasure-chest', 0, -8, size - 4) : level > 6 ? bag() : '';
  // Height of the centres in the bottom row. With 44 - R the small heaps all stand on y = 44,
  // whatever the radius of their tokens: 4 for R = 40, 26 for R = 18.
  const floor = level > 6 ? 36 : 44 - R;
  // Tokens follow the bag or chest and so stand in front of it. A step of 1.55 R is less than a
  // diameter, which makes neighbours overlap. Three tokens with R = 22 lie at -34.1, 0 and 34.1,
  // and each higher row is 1.05 R further up.
  return (
    chest +
    rows
      .map((n, row) =>
        Array.from({ length: n }, (_, i) => token((i - (n - 1) / 2) * R * 1.55, floor - row * R * 1.05, R)).join(''),
      )
      .join('')
  );
};

/** Rice in a leaf, tied with a string. */
export const dumpling = (x: number, y: number, R: number) => {
  // Shared by the contour and the leaf, so that the two can't drift apart when the shape changes.
  const outline = 'M0-28C6-28 30 14 29 21C28 28-28 28-29 21C-30 14-6-28 0-28Z';
  return box64(
    path(outline, '#0B4A1E', 'stroke="#0B2447" stroke-width="6" stroke-linejoin="round"') +
      path(outline, 'url(#b-green)') +
      path('M0-28C-4-8-2 10 8 26L-20 25C-31 23-29 15-22 4Z', '#0F6B2C', 'opacity=".35"') +
      path('M-12-6L15-4M-19 7L22 9', 'none', 'stroke="#7A3410" stroke-width="5" stroke-linecap="round"') +
      path('M-12-6L15-4M-19 7L22 9', 'none', 'stroke="#FFE0A0" stroke-width="2.6" stroke-linecap="round"') +
      path('M-4-20C-8-12-12-6-16 2', 'none', 'stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".6"'),
    x,
    y,
    R,
  );
};

/** The bomb is red, because a black one is hard to see on the room's dark plates. */
export const bomb = (x: number, y: number, R: number) =>
  icon('bomb', x, y, 2.1 * R, { rc: colour => ({ '#4d4d4d': '#E8352E', '#757575': '#FFB09A' })[colour] ?? colour });
