// Backgrounds and decorations for the shop's offers.
import { C } from './colours.ts';
import { burst } from './controls.ts';
import { bean, coin, shell } from './currency.ts';
import { digits } from './digits.ts';
import { icon } from './icons.ts';
import type { Recolour } from './recolour.ts';
import { bubbles, fan, ridge, shafts, THEMES, water, weed } from './scene.ts';
import { box, disc, group, nextId, path, place, spark } from './svg.ts';
import { base, gun } from './turrets.ts';

export type Theme = keyof typeof THEMES;

/** A window on the sea, with light around x, y. */
export function stage(w: number, h: number, theme: Theme, [x, y]: [number, number], inside = ''): string {
  // Ids are shared by the whole page, so each stage adds a part from nextId. With a fixed id, a
  // second stage of another size could be cut by the clip path of the first.
  const clip = `st${nextId()}`;
  const [, , , deep, darkest] = THEMES[theme];
  // SVG paints in the order of the string. The front ridge comes last and covers the feet of the
  // corals and the weed, which are rooted on the lower edge at h. Both ridges get w and h, as they
  // would otherwise be drawn for 1280 × 720.
  const reef =
    ridge(h - 44, 16, 3, deep, '', w, h) +
    fan(30, h, 24, 5, '#E86FA2', '#FFB4D0', 5) +
    fan(w - 30, h, 21, 9, '#E88A4A', '#FFCE98', 5) +
    weed(w - 70, h, 56, 4, '#1FA47A', '#7CE8B0') +
    ridge(h - 16, 10, 8, darkest, '', w, h);
  const light = disc(x, y, h * 0.55, 'url(#glowW)', 'opacity=".35"') + burst(x, y, h * 0.85, 14, '#FFF6BE', 0.45);
  // The water is opaque and has to come first. The number of shafts grows with the width: 300
  // gives 3, 700 gives 5.
  const sea =
    water(theme, w, h) + shafts(7, Math.ceil(w / 140), w, h, 0.2) + light + reef + bubbles(w - 34, h * 0.7, 2, 6, 22, h * 0.5);
  // Only the scene and `inside` are clipped. The frame is drawn after them and is inset by half of
  // its stroke of 3, so that its outer edge falls on the edge of w × h.
  return (
    `<clipPath id="${clip}">${box(0, 0, w, h, 18, '#000')}</clipPath>` +
    group(sea + inside, '', `clip-path="url(#${clip})"`) +
    box(1.5, 1.5, w - 3, h - 3, 17, 'none', `stroke="${C.ink}" stroke-width="3"`)
  );
}

/** Sparks around 0,0, for something 300 wide. */
export const glints = (): string =>
  [
    [-128, -70, 16],
    [118, -92, 20],
    [142, 14, 11],
    [-92, -122, 9],
    [-146, 22, 10],
  ]
    .map(([x, y, R]) => spark(x, y, R, '#FFF6BE'))
    .join('');

const premium = (x: number, y: number, R: number) => coin(x, y, R, { silver: true });

/** Beans, coins and shells, spilt in front of something that stands around 0,0. */
export const spill = (): string =>
  bean(-112, 78, 27) +
  coin(110, 74, 25, { rot: 14 }) +
  shell(-74, 96, 29) +
  bean(76, 98, 28) +
  premium(-26, 108, 23) +
  coin(24, 108, 26, { rot: -12 });

/** A large icon with sparks around it. */
export const treasure = (name: string, rc?: Recolour): string => glints() + icon(name, 0, -8, 204, { rc }) + spill();

/**
 * The top of the outline is 54 above the centre, so R / 54 brings it to R. The contour is scaled
 * as well: 4 wide at R = 54, but 2 at R = 27.
 */
export const moon = (x: number, y: number, R: number): string =>
  place(
    path(
      'M0-54A54 54 0 1 0 46 24A44 44 0 0 1 0-54Z',
      'url(#brass)',
      `stroke="${C.ink}" stroke-width="4" stroke-linejoin="round"`,
    ),
    x,
    y,
    R / 54,
  );

/** The month card, around 0,0: 280 × 176. */
export const monthCard = (): string =>
  group(
    box(-138, -80, 280, 176, 22, C.night, 'opacity=".35"') +
      box(-140, -88, 280, 176, 22, C.ink) +
      box(-136, -84, 272, 168, 18, 'url(#brass)') +
      box(-127, -75, 254, 150, 12, 'url(#violet)', `stroke="${C.ink}" stroke-width="2"`) +
      box(-122, -71, 244, 52, 10, 'url(#gloss)', 'opacity=".5"') +
      moon(70, -8, 54) +
      digits(30, 92, -20, 40, { s: 'white', a: 'c' }) +
      spark(108, -56, 11, '#FFF6BE') +
      spark(2, 52, 8, '#FFF6BE') +
      group(place(base() + gun(3), 0, 0, 0.92), 'translate(-62 26) rotate(24)') +
      icon('crown', -112, -84, 76, { rot: -24 }),
    'rotate(-8)',
  );
