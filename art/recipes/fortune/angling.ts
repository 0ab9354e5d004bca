// The angling garden: its pond, a site on it, and the rods.

import { C } from '../../draw/colours.ts';
import { framed } from '../../draw/framed.ts';
import { icon } from '../../draw/icons.ts';
import { float, RODS, type Rod, rod } from '../../draw/rods.ts';
import { cloud, waves } from '../../draw/scene.ts';
import { animal } from '../../draw/stars/index.ts';
import { box, disc, group, line, linear, path, place } from '../../draw/svg.ts';
import { each, pic, recipes } from '../../recipe.ts';

/**
 * The size of the pond scene. It sets the frame, the width of the waves and the water, which
 * starts at y = 98 and is H high, so it runs on past the lower edge. The sky reaches down to 110
 * and the water overlaps it, hiding the feet of the hills. Hills, plants and fish have fixed
 * coordinates, so a new size would not rearrange them.
 */
const [W, H] = [866, 524];

/**
 * The leaf is a circle of radius 28 with a wedge left open on its right side. It is turned first
 * and flattened to 45% afterwards, because the rightmost transform acts first; this way `turn`
 * spins the leaf on the water, while the reverse order would tilt the flattened shape. The veins
 * repeat the same transform to stay on the leaf. Shadow and flower are outside it, so the shadow
 * stays level and the flower upright. A `flower` of 0 means none; otherwise it is the icon's size
 * before the pad's own scaling.
 */
const pad = (x: number, y: number, size: number, turn = 0, flower = 0) =>
  place(
    `<ellipse cx="2" cy="7" rx="29" ry="13" fill="${C.abyss}" opacity=".3"/>` +
      group(
        path('M0 0L27-8A28 28 0 1 0 27 8Z', '#3FB65C', 'stroke="#1F7A45" stroke-width="2.5"'),
        `scale(1 .45) rotate(${turn})`,
      ) +
      group(line('M0 0L-20-10M0 0L-23 6M0 0L-4 20M0 0L2-21', '#8FE08A', 2, 'opacity=".7"'), `scale(1 .45) rotate(${turn})`) +
      (flower ? icon('lotus', 0, -12, flower) : ''),
    x,
    y,
    size,
  );

/** A tuft of reeds with cattails, from its foot up. */
const reeds = (x: number, y: number, size: number, flip = 1) =>
  group(
    path(
      'M-4 0Q-20-50-40-74Q-16-56 2 0ZM2 0Q2-70 18-104Q16-52 10 0ZM8 0Q26-46 50-62Q32-30 16 0ZM-10 0Q-38-30-60-34Q-32-12-2 0Z',
      '#3E9A4C',
    ) +
      path('M0 0Q-8-64-18-92Q-2-62 6 0ZM6 0Q14-58 34-88Q26-46 13 0Z', '#6CCB5A') +
      line('M-4 0Q-8-60-6-116M10 0Q18-50 20-88', '#2C7A3E', 3) +
      line('M-6-96V-120M20-70V-92', '#8F4A1A', 9) +
      line('M-7.5-98V-117M18.5-72V-89', '#D98A4A', 2.5),
    `translate(${x} ${y}) scale(${size * flip} ${size})`,
  );

/**
 * The fish is drawn from above with its nose at x = 32 and its tail at -58, so a turn of 0 faces
 * right and 180 faces left. The tail and fins come first and the body covers their roots, with the
 * coloured patches on top. The shadow is kept out of the turned group, so it falls below the fish
 * on the page whatever the direction: for 398,306 at size 0.8 its centre is 406,320.4. The slight
 * transparency of the group lets the water tint the fish.
 */
const koi = (x: number, y: number, size: number, turn: number, colour: string) =>
  `<ellipse cx="${x + 8}" cy="${y + 18 * size}" rx="${38 * size}" ry="${9 * size}" fill="${C.abyss}" opacity=".28"/>` +
  group(
    path('M-30 0Q-48-16-58-12Q-50-2-56 12Q-46 14-30 0Z', '#FFE3CC') +
      path('M-4-9Q-12-22-20-22Q-16-12-14-6ZM-4 9Q-12 22-20 22Q-16 12-14 6Z', '#FFE3CC') +
      path('M-36 0C-20-15 14-15 32 0C14 15-20 15-36 0Z', '#FFF6EA') +
      path(
        'M32 0C24-9 14-12 8-12C14-4 14 4 8 12C14 12 24 9 32 0ZM-4-12.4C-12-12-20-9-24-7C-18 1-8 3-2-2C0-6-1-10-4-12.4Z',
        colour,
      ),
    `translate(${x} ${y}) rotate(${turn}) scale(${size})`,
    'opacity=".85"',
  );

/** A garden pond in the evening sun. */
const pond = () =>
  linear('air', [
    [0, '#6FC4FF'],
    [0.55, '#FFE3A8'],
    [1, '#FFB877'],
  ]) +
  linear('pond', [
    [0, '#FFD79A'],
    [0.09, '#58D6C8'],
    [0.4, '#1FA3C4'],
    [1, '#0D4F9A'],
  ]) +
  linear(
    'glitter',
    [
      [0, '#FFF3C0', 0],
      [0.5, '#FFF3C0', 0.75],
      [1, '#FFF3C0', 0],
    ],
    'x1="0" x2="1" y1="0" y2="0"',
  ) +
  box(0, 0, W, 110, 0, 'url(#air)') +
  cloud(250, 42, 0.5) +
  cloud(760, 34, 0.4) +
  disc(520, 78, 74, 'url(#glowY)') +
  disc(520, 78, 24, '#FFF8D8') +
  path('M0 96Q90 30 190 74T380 62T560 84T730 54T866 80V110H0Z', '#8C7BD0', 'opacity=".55"') +
  path('M0 100Q60 66 170 84Q270 100 400 82Q520 68 610 92Q740 62 866 78V112H0Z', '#3F9E78') +
  [
    [178, 74, 44, 'deciduous-tree'],
    [216, 80, 34, 'deciduous-tree'],
    [668, 80, 36, 'deciduous-tree'],
    [706, 74, 46, 'deciduous-tree'],
    [430, 86, 24, 'deciduous-tree'],
    [846, 70, 50, 'deciduous-tree'],
  ]
    .map(([x, y, size, name]) => icon(name as string, x as number, y as number, size as number))
    .join('') +
  box(0, 98, W, H, 0, 'url(#pond)') +
  [106, 116, 128, 143, 161, 184]
    .map((y, i) => box(520 - 92 + i * 9, y, 184 - i * 18, 3 + i * 0.4, 2, 'url(#glitter)', `opacity="${0.95 - i * 0.13}"`))
    .join('') +
  group(
    [150, 250, 350, 440, 500].map((y, i) => waves(y, '#fff', '#0D4F9A', 4, 90 + 14 * i, i * 2, W)).join(''),
    '',
    'opacity=".09"',
  ) +
  koi(398, 306, 0.8, 160, '#FF5A36') +
  koi(452, 326, 0.62, 178, '#FF9D1E') +
  koi(640, 296, 0.85, 14, '#F0442E') +
  koi(700, 500, 0.8, -12, '#FF9D1E') +
  koi(458, 488, 0.7, -170, '#F0442E') +
  koi(830, 318, 0.6, 30, '#FF5A36') +
  pad(200, 136, 0.5, 40, 26) +
  pad(240, 130, 0.4, 200) +
  pad(772, 134, 0.5, 80, 26) +
  pad(622, 512, 0.9, 200, 34) +
  pad(668, 520, 0.6, 20) +
  pad(846, 300, 0.9, 120, 32) +
  pad(390, 512, 0.8, 300) +
  icon('frog', 388, 496, 30) +
  icon('swan', 384, 128, 34) +
  reeds(168, 524, 0.72) +
  reeds(852, 526, 0.8, -1) +
  reeds(852, 178, 0.5, -1);

/** A jetty with a lantern, and open water beside it. */
const site = () =>
  `<ellipse cx="146" cy="86" rx="70" ry="26" fill="#0A2F66" opacity=".38"/>` +
  '<ellipse cx="146" cy="84" rx="70" ry="26" fill="none" stroke="#E8FFFB" stroke-width="3" opacity=".85"/>' +
  '<ellipse cx="146" cy="85" rx="46" ry="16" fill="none" stroke="#BFF0FF" stroke-width="2" opacity=".5"/>' +
  path('M4 100Q48 116 96 100Q90 112 48 114Q8 112 4 100Z', '#0A2F66', 'opacity=".35"') +
  [14, 70].map(x => box(x, 84, 13, 34, 4, '#6B3206', `stroke="${C.ink}" stroke-width="2.5"`)).join('') +
  path('M16 58H84L94 86V96H4V86Z', '#8F4A1A', `stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"`) +
  path('M17 60H83L92 86H6Z', '#E8AC62') +
  path('M17 60H83L85 66H15Z', '#FFD79A', 'opacity=".8"') +
  line('M33 60L27 86M50 60V86M67 60L72 86', '#8F4A1A', 2) +
  box(8, 22, 7, 44, 3, '#8F4A1A', `stroke="${C.ink}" stroke-width="2.5"`) +
  line('M11 25H28', C.ink, 6) +
  line('M11 25H28', '#8F4A1A', 2.5) +
  disc(29, 42, 21, 'url(#glowY)') +
  icon('red-paper-lantern', 29, 40, 28);

/**
 * Each key of RODS yields one rod picture of the same size, so a new rod there appears here
 * without further work. The cast is needed because Object.keys returns plain strings. Rod keys
 * share the `fortune/angling/` names with the other pictures, so a rod must not be called `pond`,
 * `site`, `float`, `ripple` or `fish`. The line stops at y = 80 and the float is placed at 91,
 * drawn afterwards to lie over the line's end. The ripple's radii plus half its stroke come to
 * 38.25 and 14.25, just inside its 80 by 32 picture.
 */
export default recipes({
  'fortune/angling/pond': pic(W, H, () => framed(W, H, pond())),
  'fortune/angling/site': pic(220, 122, site),
  ...each(Object.keys(RODS) as Rod[], key => [`fortune/angling/${key}`, pic(140, 110, () => rod(key))]),
  /** The line, with the float at its end. */
  'fortune/angling/float': pic(24, 104, () => line('M12 1V80', '#fff', 1.5) + float(12, 91)),
  'fortune/angling/ripple': pic(
    80,
    32,
    () => '<ellipse cx="40" cy="16" rx="37" ry="13" fill="none" stroke="#fff" stroke-width="2.5"/>',
  ),
  'fortune/angling/fish': pic(84, 84, () => animal(127, 42, 42, 68, { left: true, rot: 55 })),
});
