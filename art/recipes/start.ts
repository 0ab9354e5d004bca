// Loading screens: sky and sea, the cast in the waves.
import * as K from '../draw/controls.ts';
import { icon } from '../draw/icons.ts';
import { brain, cloud, fan, ridge, sky, splash, tubes, waves, weed } from '../draw/scene.ts';
import { animal } from '../draw/stars/index.ts';
import { add, box, disc, group } from '../draw/svg.ts';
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

export default recipes({
  'loading/back': pic(
    1280,
    720,
    () => back() + waves(488, '#4FCBF0', '#1478CC', 8, 190, 30) + waves(540, '#2AA6E6', '#0A3F8E', 10, 230, 120) + reef(),
  ),
  // rises out of the logo
  'start/updateVORN/load_update_big_shark_vorn': pic(464, 314, () => animal(216, 226, 176, 404, { left: true, rot: 16 })),
  // far away, below the waves
  'start/updateVORN/load_update_kinds_fish_vorn': pic(560, 60, () =>
    group(
      [120, 127, 121, 125, 120, 129, 119, 127]
        .map((id, i) => animal(id, 40 + i * 68, 20 + (i % 3) * 9, 30 + (i % 2) * 8))
        .join(''),
      '',
      'opacity=".55"',
    ),
  ),
  'start/updateVORN/load_update_small_spray_vorn': pic(180, 46, () => splash(90, 26, 116, 62, 'f')),
  'start/updateVORN/load_update_big_spray_vorn': pic(280, 64, () => splash(140, 36, 198, 102, 'f')),
});
