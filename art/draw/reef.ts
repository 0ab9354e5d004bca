// The sunny reef of the loading scene in layers, so that they can drift apart.
import { mix } from './recolour.ts';
import { brain, bubbles, column, fan, masks, ridge, rock, shafts, surface, THEMES, tubes, water, weed } from './scene.ts';
import { box, group, path } from './svg.ts';

/** Water with light from above; fills the whole picture. */
export const reefWater = () => masks + water('reef') + surface() + shafts(5, 10, 1280, 720, 0.34);

/**
 * The path is a beam laid across the top of the first column. If that column moves or changes its
 * height, the beam has to follow by hand.
 */
const columns = (c: string) =>
  column(1020, 610, 34, 250, c) +
  column(1090, 620, 34, 190, c, true) +
  path('M985 352H1060V372H985Z', c) +
  column(240, 600, 26, 180, c) +
  column(186, 600, 26, 130, c, true);

export const reefFar = () => {
  // Distance is made with colour and opacity: this layer mixes the palette's entries 1 and 2 at
  // under half opacity, the middle one starts from 2 and 3 at .75, and the near one uses 3 and 4.
  const c = mix(THEMES.reef[2], THEMES.reef[1], 0.45);
  return (
    group(ridge(560, 170, 11, c), '', 'opacity=".45" filter="url(#b4)"') +
    group(columns(c), '', 'opacity=".42" filter="url(#b2)"')
  );
};

export const reefMiddle = () => {
  const c = mix(THEMES.reef[3], THEMES.reef[2], 0.45);
  const light = mix(c, THEMES.reef[1], 0.3);
  // The opacity belongs to the group, so overlapping branches and the ridge fade as one picture
  // and don't show through each other.
  return group(
    ridge(620, 120, 23, c) + fan(470, 640, 34, 8, c, light, 8, 4) + fan(820, 640, 30, 12, c, light, 8, 4),
    '',
    'opacity=".75" filter="url(#b1)"',
  );
};

export const reefNear = () => {
  const stone = mix(THEMES.reef[3], '#8FA8D8', 0.2);
  // The rocks come before the corals that grow in front of them. The gradient over the lower 290
  // units goes last, because it has to tint rocks, corals and bubbles alike.
  return (
    ridge(690, 60, 31, mix(THEMES.reef[3], THEMES.reef[4], 0.2)) +
    rock(70, 740, 250, 150, stone, 3) +
    rock(1215, 740, 250, 170, stone, 5) +
    rock(640, 750, 300, 70, mix(stone, THEMES.reef[4], 0.35), 6) +
    group(
      fan(60, 640, 44, 4, '#C23A7A', '#FF8FB0', 11, 5) +
        tubes(150, 700, 62, 3, '#3A3FB8', '#7C8CFF') +
        brain(20, 720, 54, '#B5561A', '#FFA84A') +
        weed(205, 730, 120, 5, '#0F7A5A', '#5FE08A', 4) +
        fan(1232, 620, 46, 9, '#C2551A', '#FFB45A', 11, 5) +
        tubes(1140, 706, 60, 8, '#8A2FA8', '#E08CFF') +
        brain(1262, 722, 58, '#1A7A8A', '#5FE0D0') +
        weed(1075, 730, 130, 15, '#0F7A5A', '#5FE08A', 4) +
        brain(640, 735, 38, '#8A2FA8', '#E08CFF') +
        weed(560, 735, 70, 25, '#0F7A5A', '#5FE08A', 3) +
        fan(735, 730, 20, 29, '#B5561A', '#FFA84A', 7, 4),
      '',
      'opacity=".92"',
    ) +
    bubbles(170, 560, 3, 8) +
    bubbles(1120, 520, 9, 9) +
    bubbles(700, 640, 19, 6, 20, 110) +
    box(0, 430, 1280, 290, 0, 'url(#fadeD)', 'opacity=".42"')
  );
};
