// Start and loading: sky and sea, the cast, the logo.
import { C } from '../draw/colours.ts';
import * as K from '../draw/controls.ts';
import { coin } from '../draw/currency.ts';
import { icon } from '../draw/icons.ts';
import { RC } from '../draw/recolour.ts';
import { brain, cloud, fan, ridge, sky, splash, tubes, waves, weed } from '../draw/scene.ts';
import { add, box, disc, group, linear, spark } from '../draw/svg.ts';
import { pic, recipes } from '../recipe.ts';

const back = () =>
  sky() +
  group(
    cloud(120, 190, 1.3) +
      cloud(1130, 150, 1.5) +
      cloud(980, 290, 0.9, 0.9) +
      cloud(300, 300, 0.8, 0.9) +
      cloud(640, 60, 1.1, 0.8),
    '',
    'filter="url(#b1)"',
  ) +
  group(ridge(430, 120, 41, '#8CCBEA') + ridge(432, 70, 17, '#5BB0D2'), '', 'opacity=".9" filter="url(#b2)"') +
  group(
    icon('lighthouse', 1168, 344, 170, { f: null }) + icon('desert-island', 316, 392, 104, { f: null }),
    '',
    'opacity=".95"',
  ) +
  waves(424, '#9FF0F2', '#2FB4E4', 5, 100, 10) +
  waves(452, '#5AD6EE', '#1C8FD6', 7, 150, 60) +
  add(disc(640, 230, 420, 'url(#glowW)', 'opacity=".55"')) +
  K.burst(640, 230, 460, 18, '#FFF3B0', 0.5);

const reef = () =>
  group(ridge(690, 70, 31, '#0C4A92'), '', 'opacity=".7" filter="url(#b1)"') +
  group(
    fan(70, 700, 34, 4, '#C23A7A', '#FF8FB0', 9, 4) +
      brain(150, 728, 40, '#B5561A', '#FFA84A') +
      tubes(222, 725, 42, 3, '#3A3FB8', '#7C8CFF') +
      weed(20, 730, 80, 5, '#0F7A5A', '#5FE08A', 3) +
      fan(1206, 700, 34, 9, '#C2551A', '#FFB45A', 9, 4) +
      brain(1130, 728, 38, '#1A7A8A', '#5FE0D0') +
      tubes(1060, 726, 40, 8, '#8A2FA8', '#E08CFF') +
      weed(1262, 730, 80, 15, '#0F7A5A', '#5FE08A', 3),
    '',
    'opacity=".92"',
  ) +
  box(0, 540, 1280, 180, 0, 'url(#fadeD)', 'opacity=".5"');

const inFoam = (x: number, y: number, w: number, h: number, animal: string) =>
  splash(x, y, w, h, 'b') + animal + splash(x, y, w, h, 'f');

/** Letters on an arc, drawn from the widest outline to the face. */
const logo = () => {
  const letters = (fill: string, width: number, dy = 0, more = '') =>
    `<text font-size="142" text-anchor="middle" letter-spacing="4" fill="${fill}" stroke="${fill}" stroke-width="${width}" stroke-linejoin="round" transform="translate(0 ${dy})" ${more}><textPath href="#arc" startOffset="50%">WexoKapro</textPath></text>`;
  return (
    '<path id="arc" d="M50 200Q440 120 830 200" fill="none"/>' +
    linear(
      'logo',
      [
        [0, '#FFFDE0'],
        [0.48, '#FFE14A'],
        [0.54, '#FFB41A'],
        [1, '#FF7A0A'],
      ],
      'gradientUnits="userSpaceOnUse" x1="0" y1="64" x2="0" y2="210"',
    ) +
    letters('#06183A', 58, 12, 'opacity=".35" filter="url(#b4)"') +
    letters(C.ink, 56, 8) +
    letters(C.ink, 56) +
    letters('#2FA6F5', 44) +
    letters('#FFFFFF', 32) +
    letters('#A8300C', 20, 3) +
    letters('#A8300C', 20) +
    letters('url(#logo)', 10) +
    icon('crown', 90, 50, 92, { rot: -18 }) +
    coin(836, 94, 26, { rot: 12 }) +
    coin(858, 140, 15, { rot: -16, sx: 0.7 }) +
    spark(220, 40, 20) +
    spark(705, 50, 16)
  );
};

export default recipes({
  'start/back': pic(1280, 720, back),
  'start/front': pic(1280, 250, () =>
    group(
      waves(488, '#4FCBF0', '#1478CC', 8, 190, 30) + waves(540, '#2AA6E6', '#0A3F8E', 10, 230, 120) + reef(),
      'translate(0 -470)',
    ),
  ),
  'start/logo': pic(880, 260, logo),
  'start/dolphin': pic(260, 260, () => inFoam(130, 212, 200, 104, icon('dolphin', 114, 118, 196, { flip: true, rot: -14 }))),
  'start/octopus': pic(250, 240, () => inFoam(125, 194, 196, 100, icon('octopus', 125, 108, 176, { rc: RC.hue(290), rot: 8 }))),
  'start/bar': pic(
    100,
    48,
    () =>
      box(1, 2, 98, 46, 23, C.night, 'opacity=".35"') +
      box(2, 1, 96, 44, 22, C.ink) +
      box(4.5, 3.5, 91, 39, 19.5, 'url(#brass)') +
      K.tube(9, 8, 82, 30),
    [28, 0, 28, 0],
  ),
  'start/bar_fill': pic(694, 24, () => K.fill(0, 0, 694, 24, 'yellow')),
  // the logo hides where it ends
  // rises out of the logo, so it ends below its fins
  'start/updateVORN/load_update_big_shark_vorn': pic(464, 314, () => icon('shark', 232, 232, 400, { rot: 14 })),
  // far away, below the waves
  'start/updateVORN/load_update_kinds_fish_vorn': pic(560, 60, () =>
    group(
      ['fish', 'tropical-fish', 'clown', 'fancy', 'fish', 'angel', 'slim', 'tropical-fish']
        .map((name, i) => icon(name, 40 + i * 68, 20 + (i % 3) * 9, 30 + (i % 2) * 8, { flip: true, f: null }))
        .join(''),
      '',
      'opacity=".55"',
    ),
  ),
  'start/updateVORN/load_update_small_spray_vorn': pic(180, 46, () => splash(90, 26, 116, 62, 'f')),
  'start/updateVORN/load_update_big_spray_vorn': pic(280, 64, () => splash(140, 36, 198, 102, 'f')),
});
