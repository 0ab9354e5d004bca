// The seas of the rooms in layers, so that they can drift apart. The middle stays empty and low in contrast.
import { icon } from './icons.ts';
import { mix, RC } from './recolour.ts';
import { brain, bubbles, column, fan, masks, ridge, rock, shafts, surface, THEMES, tubes, water, weed } from './scene.ts';
import { box, group, path } from './svg.ts';

/**
 * Builds the undersea backdrop of a room as one SVG string, 1280 by 720. The theme name picks the
 * palette in THEMES, the coral colours and the distant landmark. Both tables here are records over
 * the theme names, so a new theme does not compile until it has an entry in each. SVG paints in
 * document order, so the layers are joined from back to front: water, far, middle, near. The
 * layers refer to the filters b4, b2 and b1 and the gradient fadeD by id, so these must exist in
 * the same document.
 */
export type Theme = keyof typeof THEMES;

/** Corals of a sea in pairs of dark and light. */
const CORALS: Record<Theme, [fan: Pair, fan2: Pair, tubes: Pair, tubes2: Pair, brain: Pair, brain2: Pair, weed: Pair]> = {
  reef: [
    ['#C23A7A', '#FF8FB0'],
    ['#C2551A', '#FFB45A'],
    ['#3A3FB8', '#7C8CFF'],
    ['#8A2FA8', '#E08CFF'],
    ['#B5561A', '#FFA84A'],
    ['#1A7A8A', '#5FE0D0'],
    ['#0F7A5A', '#5FE08A'],
  ],
  wreck: [
    ['#1F8A5A', '#8FE89A'],
    ['#B5761A', '#FFD07A'],
    ['#0F6A6A', '#5FD8C0'],
    ['#8A5A1A', '#E8B45A'],
    ['#6A7A1A', '#C8D85A'],
    ['#1A7A6A', '#7FE8C0'],
    ['#0F6A4A', '#4FC98A'],
  ],
  temple: [
    ['#1A7A8A', '#6FE8E0'],
    ['#B5861A', '#FFE07A'],
    ['#2A5AA8', '#7CB8FF'],
    ['#0F7A8A', '#5FD8E8'],
    ['#8A6A2A', '#E8C87A'],
    ['#1A6A9A', '#6FC0F0'],
    ['#0F7A6A', '#5FE0B0'],
  ],
  abyss: [
    ['#6A2FA8', '#C88CFF'],
    ['#2F5FD0', '#7CD0FF'],
    ['#4A2FB8', '#A08CFF'],
    ['#A82F8A', '#FF8CD8'],
    ['#2A3AA8', '#7C9CFF'],
    ['#7A2F9A', '#D88CF0'],
    ['#2A4AA0', '#5F9CF0'],
  ],
  dusk: [
    ['#A82F5A', '#FF8FA0'],
    ['#C2551A', '#FFC06A'],
    ['#6A2FA0', '#C08CF0'],
    ['#B53A6A', '#FF9CB8'],
    ['#B5461A', '#FF9C5A'],
    ['#7A3A9A', '#D89CF0'],
    ['#5A3A8A', '#B08CE0'],
  ],
};
/**
 * The fixed length lets a pair be spread into a call as two arguments, dark first. Swapping the
 * two would swap the coral's tones.
 */
type Pair = [dark: string, light: string];

/** Water with light from above; fills the whole picture. */
export const seaWater = (theme: Theme) =>
  masks + water(theme) + surface() + shafts(5, 10, 1280, 720, theme === 'abyss' ? 0.2 : 0.34);

// what stands in the distance tells the seas apart
const landmark: Record<Theme, (c: string) => string> = {
  reef: c =>
    column(1020, 610, 34, 250, c) +
    column(1090, 620, 34, 190, c, true) +
    path('M985 352H1060V372H985Z', c) +
    column(240, 600, 26, 180, c) +
    column(186, 600, 26, 130, c, true),
  // Hull, masts and sails are drawn about their own origin, tilted 9 degrees anticlockwise and
  // only then moved to 860, 610. The anchor stays outside the group, so it keeps its own place and
  // turn.
  wreck: c =>
    group(
      path('M0 0C40 30 250 40 330-10L352-60L318-52C260-20 90-20 30-46L-14-74Z', c) +
        path('M90-30L70-190M200-34L214-230M286-44L316-150', 'none', `stroke="${c}" stroke-width="11" stroke-linecap="round"`) +
        path('M150-196Q214-170 276-206L268-120Q214-96 160-112ZM30-160Q80-140 116-168L118-100Q80-84 46-94Z', c, 'opacity=".75"'),
      'translate(860 610) rotate(-9)',
    ) + icon('anchor', 226, 540, 170, { f: null, rot: 18, rc: RC.flat(c) }),
  // The gable reaches from 836 to 1114 with its tip at 975, the middle of the four columns from
  // 870 to 1080. Move them together.
  temple: c =>
    [870, 940, 1010, 1080].map(x => column(x, 620, 26, 210, c)).join('') +
    path('M836 402L975 330L1114 402V422H836Z', c) +
    column(170, 620, 28, 230, c) +
    column(240, 620, 28, 150, c, true) +
    column(310, 625, 24, 100, c, true),
  abyss: c =>
    path(
      'M-40 720C0 600 20 470 58 400C84 440 96 500 116 520C138 450 150 390 182 340C222 420 240 560 262 590C290 560 300 540 318 530C350 600 380 680 400 720Z',
      c,
    ) +
    path(
      'M900 720C930 640 950 560 984 530C1004 560 1010 590 1030 600C1050 500 1066 420 1100 370C1130 430 1140 500 1160 520C1184 430 1200 360 1230 320C1280 420 1310 600 1330 720Z',
      c,
    ),
  // The paler opening comes second, since the dome would cover it otherwise.
  dusk: c =>
    path(
      'M120 640C110 520 150 420 210 400C270 420 280 470 250 520C300 500 330 560 330 640ZM930 640C930 560 960 520 1000 530C990 430 1040 360 1110 350C1170 400 1190 520 1180 640Z',
      c,
    ) + path('M165 640C170 560 190 520 215 520C240 530 245 590 240 640Z', mix(c, '#FFFFFF', 0.25)),
};

/**
 * Opacity sits on the groups, not on single shapes, so overlapping parts of a landmark do not
 * darken each other. A shape's own opacity multiplies with it: the wreck's sails end at 0.75 ×
 * 0.42, about 0.32.
 */
export const seaFar = (theme: Theme) => {
  const c = mix(THEMES[theme][2], THEMES[theme][1], 0.45);
  return (
    group(ridge(560, 170, 11, c), '', 'opacity=".45" filter="url(#b4)"') +
    group(landmark[theme](c), '', 'opacity=".42" filter="url(#b2)"')
  );
};

export const seaMiddle = (theme: Theme) => {
  // Far, middle and near ridges blend palette entries 2 and 1, 3 and 2, 3 and 4, which keeps the
  // layers apart in tone.
  const c = mix(THEMES[theme][3], THEMES[theme][2], 0.45);
  const light = mix(c, THEMES[theme][1], 0.3);
  return group(
    ridge(620, 120, 23, c) + fan(470, 640, 34, 8, c, light, 8, 4) + fan(820, 640, 30, 12, c, light, 8, 4),
    '',
    'opacity=".75" filter="url(#b1)"',
  );
};

export const seaNear = (theme: Theme) => {
  // The order must match the tuple in CORALS. The small corals in the middle borrow colours: the
  // brain takes tube2 and the fan brain1, so changing those pairs changes two places.
  const [fan1, fan2, tube1, tube2, brain1, brain2, leaf] = CORALS[theme];
  const stone = mix(THEMES[theme][3], '#8FA8D8', 0.2);
  return (
    ridge(690, 60, 31, mix(THEMES[theme][3], THEMES[theme][4], 0.2)) +
    rock(70, 740, 250, 150, stone, 3) +
    rock(1215, 740, 250, 170, stone, 5) +
    rock(640, 750, 300, 70, mix(stone, THEMES[theme][4], 0.35), 6) +
    group(
      fan(60, 640, 44, 4, ...fan1, 11, 5) +
        tubes(150, 700, 62, 3, ...tube1) +
        brain(20, 720, 54, ...brain1) +
        weed(205, 730, 120, 5, ...leaf, 4) +
        fan(1232, 620, 46, 9, ...fan2, 11, 5) +
        tubes(1140, 706, 60, 8, ...tube2) +
        brain(1262, 722, 58, ...brain2) +
        weed(1075, 730, 130, 15, ...leaf, 4) +
        brain(640, 735, 38, ...tube2) +
        weed(560, 735, 70, 25, ...leaf, 3) +
        fan(735, 730, 20, 29, ...brain1, 7, 4),
      '',
      'opacity=".92"',
    ) +
    bubbles(170, 560, 3, 8) +
    bubbles(1120, 520, 9, 9) +
    bubbles(700, 640, 19, 6, 20, 110) +
    box(0, 430, 1280, 290, 0, 'url(#fadeD)', 'opacity=".42"')
  );
};

export const sea = (theme: Theme) => seaWater(theme) + seaFar(theme) + seaMiddle(theme) + seaNear(theme);
