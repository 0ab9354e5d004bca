// The four rods of the angling garden, and the packs they are sold in.
import { C } from './colours.ts';
import { box, disc, group, line, path, place, spark } from './svg.ts';

/** Light and dark of each, by its prop key. */
export const RODS = {
  frb: ['#B4E57A', '#3F9B3A'],
  frc: ['#F6BE8C', '#B8622A'],
  frs: ['#FFFFFF', '#9DB8D4'],
  frg: ['#FFF3A0', '#F5A80F'],
} as const;
export type Rod = keyof typeof RODS;

const INKED = `stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"`;

/** A rod from its grip at 10, 100 to its tip at 132, 14. */
export function rod(key: Rod, thick = 6): string {
  const [light, dark] = RODS[key];
  const bow = 'M10 100Q50 22 132 14';
  return (
    line(bow, C.ink, thick + 5) +
    line(bow, dark, thick) +
    line('M9 98Q49 21 131 13', light, thick * 0.4) +
    path(bow, 'none', `stroke="${C.ink}" stroke-width="${thick}" stroke-dasharray="2 26" stroke-dashoffset="-2" opacity=".55"`) +
    line('M10 100L23 77', C.ink, thick + 8) +
    line('M10 100L23 77', '#7A3B14', thick + 3) +
    disc(38, 79, thick + 7, C.ink) +
    disc(38, 79, thick + 4, dark) +
    disc(37, 78, thick + 1, light) +
    disc(38, 79, thick / 2, C.ink)
  );
}

/** A float around x, y. */
export const float = (x: number, y: number): string =>
  line(`M${x} ${y - 21}v12`, C.ink, 4) +
  disc(x, y, 11, C.ink) +
  disc(x, y, 8.5, '#fff') +
  path(`M${x - 8.5} ${y}a8.5 8.5 0 0 1 17 0Z`, C.coral);

/** A rod with line and float in a box of 96 units around 0,0, thick enough for a small icon. */
export const tackle = (key: Rod): string =>
  place(line('M131 16V60', C.ink, 4.5) + line('M131 16V60', '#fff', 1.8) + float(131, 72) + rod(key, 11), -57, -46, 0.8) +
  (key === 'frg' ? spark(-26, -30, 12, '#FFF6BE') : '');

/** A box with a ribbon around 0,0. Its content sticks out behind the front. */
export const parcel = ([light, dark]: readonly [string, string], inside: string): string =>
  path('M-36 4L-50-10L-30-14L-24 4ZM36 4L50-10L30-14L24 4Z', dark, INKED) +
  inside +
  box(-36, 6, 72, 41, 5, dark, INKED) +
  box(-31, 16, 8, 26, 3, light, 'opacity=".7"') +
  box(-40, 2, 80, 12, 4, light, INKED) +
  box(-6, 2, 12, 45, 1, 'url(#coral)', INKED) +
  group(path('M0 0C-8-14-24-12-22-1C-21 8-8 6 0 0C8-14 24-12 22-1C21 8 8 6 0 0Z', 'url(#coral)', INKED), 'translate(0 23)') +
  disc(0, 23, 5, C.coral, INKED);
