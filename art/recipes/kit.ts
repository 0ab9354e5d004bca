// Controls that all screens use.
import { BTN, C, type Face } from '../draw/colours.ts';
import * as K from '../draw/controls.ts';
import { icon } from '../draw/icons.ts';
import { RC } from '../draw/recolour.ts';
import { box, disc, linear, spark } from '../draw/svg.ts';
import { each, pic, recipes } from '../recipe.ts';

/**
 * Object.keys returns plain strings, so the cast is needed to pass the names on as Face. Each face
 * found here gets four buttons below: heights 54 and 46, both at rest and pressed. A new entry in
 * BTN therefore adds four pictures without a change in this list. The disabled buttons are not
 * made from this list; they use the grey face only.
 */
const faces = Object.keys(BTN) as Face[];
/** A thin line that fades out at both ends. */
const hairline = (y: number, w: number, h = 2) => box(0, y, w, h, 0, 'url(#fadeLine)');
/**
 * Gradients that a picture must contain before it can use their ids. hairline paints with
 * fadeLine, so a picture that calls it has to include this string as well, as kit/prompt and
 * kit/award_band do. The stops are fractions of the painted box, followed by a colour and, where
 * given, an opacity. On the prompt, 600 wide, fadeNight reaches 0.92 at 84 and starts to fade
 * again at 516; on the band, 720 wide, fadeBlue is at full strength from about 130 to 590.
 * fadeLine has no flat part: it is brightest exactly in the middle.
 */
const fades =
  linear(
    'fadeNight',
    [
      [0, C.night, 0],
      [0.14, C.night, 0.92],
      [0.86, C.night, 0.92],
      [1, C.night, 0],
    ],
    'x1="0" x2="1" y1="0" y2="0"',
  ) +
  linear(
    'fadeBlue',
    [
      [0, C.abyss, 0],
      [0.18, C.deep, 0.96],
      [0.82, C.deep, 0.96],
      [1, C.abyss, 0],
    ],
    'x1="0" x2="1" y1="0" y2="0"',
  ) +
  linear(
    'fadeLine',
    [
      [0, '#FFD654', 0],
      [0.5, C.brassL],
      [1, '#FFD654', 0],
    ],
    'x1="0" x2="1" y1="0" y2="0"',
  );

// Every control is centred in its picture, because the game positions pictures by their centre.
const button = (face: Face, h: number, state: '' | 'down' | 'off') =>
  pic(104, h + 12, () => K.btn(6, 6, 92, h, face, state), [32, 27, 32, 27]);

/**
 * The picture is the plaque plus 37 units at the left and right and 14 above and below: 130 + 74 =
 * 204 wide, and a height of 60 gives 88. Equal space on opposite sides keeps the plaque in the
 * centre. The side margin of 72 covers the 37 free units and 35 of the plaque itself, while 14
 * covers just the free space. Change the offsets, the size and the margins together.
 */
const plaque = (c: 'coral' | 'blue', h: number) => pic(204, h + 28, () => K.plaque(37, 14, 130, h, c), [72, 14, 72, 14]);

/**
 * Each key ends a picture's name and each value is the fill, so coral gives kit/ring_coral. The
 * values point at gradients by id, and a ring picture adds no gradient of its own, unlike those
 * that use fades. Only the fill is passed on, so these rings share one rim; kit/ring_off stands
 * apart because it sets a rim too. The Record type lets the names from Object.keys look up a fill
 * without a cast.
 */
const rings: Record<string, string> = {
  blue: 'url(#enamel)',
  dark: 'url(#enamelD)',
  coral: 'url(#coral)',
  violet: 'url(#violet)',
  green: 'url(#b-green)',
  sky: 'url(#dome)',
};

/**
 * Sizes here depend on each other. The coloured progress pictures are 6 units lower than their
 * tubes, 22 in 28 and 10 in 16, which leaves 3 above and below. A frame gets 6 free units on each
 * side, so 104 by 112 needs 116 by 124. The arrow points left when it is not turned; 180, 90 and
 * 270 make it point right, up and down, and the upright ones swap width and height to 56 by 40.
 * When a control changes size, adapt its picture, its centre and its margins in the same step.
 */
export default recipes({
  'kit/panel': pic(240, 240, () => K.panel(24, 24, 192, 192), 72),
  'kit/well': pic(64, 64, () => K.well(2, 2, 60, 60), 22),
  'kit/inset': pic(48, 48, () => box(0, 0, 48, 48, 16, C.night, 'opacity=".55"'), 18),
  'kit/plaque_coral': plaque('coral', 60),
  'kit/plaque_blue': plaque('blue', 60),
  'kit/plaque_coral_small': plaque('coral', 48),
  'kit/plaque_blue_small': plaque('blue', 48),
  'kit/close': pic(60, 60, () => K.close(30, 30, 26)),
  ...each(faces, face => [`kit/btn_${face}_54`, button(face, 54, '')]),
  ...each(faces, face => [`kit/btn_${face}_54_down`, button(face, 54, 'down')]),
  ...each(faces, face => [`kit/btn_${face}_46`, button(face, 46, '')]),
  ...each(faces, face => [`kit/btn_${face}_46_down`, button(face, 46, 'down')]),
  'kit/btn_off_54': button('grey', 54, 'off'),
  'kit/btn_off_46': button('grey', 46, 'off'),
  'kit/tab_on': pic(84, 66, () => K.tab(4, 4, 76, 58, true), 28),
  'kit/tab_off': pic(84, 66, () => K.tab(4, 4, 76, 58, false), 28),
  'kit/tab_top_on': pic(84, 60, () => K.tab(4, 4, 76, 52, true), 26),
  'kit/tab_top_off': pic(84, 60, () => K.tab(4, 4, 76, 52, false), 26),
  'kit/row': pic(72, 72, () => K.row(4, 4, 64, 64), 24),
  'kit/row_on': pic(72, 72, () => K.row(4, 4, 64, 64, true), 24),
  'kit/row_head': pic(48, 40, () => box(0, 0, 48, 40, 12, 'url(#enamelD)'), [16, 14, 16, 14]),
  'kit/input': pic(64, 52, () => K.input(2, 2, 60, 48), [20, 20, 20, 20]),
  'kit/input_on': pic(64, 52, () => K.input(2, 2, 60, 48, true), [20, 20, 20, 20]),
  'kit/toggle_on': pic(88, 42, () => K.toggle(1, 1, true)),
  'kit/toggle_off': pic(88, 42, () => K.toggle(1, 1, false)),
  'kit/check_on': pic(28, 28, () => K.check(1, 1, true)),
  'kit/check_off': pic(28, 28, () => K.check(1, 1, false)),
  'kit/slider_track': pic(36, 18, () => box(0, 0, 36, 18, 9, C.ink) + box(3, 3, 30, 12, 6, '#0A3B80'), [12, 6, 12, 6]),
  'kit/slider_fill': pic(
    24,
    12,
    () => box(0, 0, 24, 12, 6, 'url(#b-yellow)') + box(4, 1.5, 16, 3.5, 2, '#fff', 'opacity=".6"'),
    [8, 4, 8, 4],
  ),
  'kit/slider_knob': pic(42, 42, () => K.knob(21, 21)),
  'kit/progress': pic(60, 28, () => K.tube(0, 0, 60, 28), [16, 0, 16, 0]),
  'kit/progress_thin': pic(40, 16, () => K.tube(0, 0, 40, 16), [9, 0, 9, 0]),
  ...each(['yellow', 'green', 'blue', 'red'] as Face[], face => [
    `kit/progress_${face}`,
    pic(400, 22, () => K.fill(0, 0, 400, 22, face)),
  ]),
  ...each(['yellow', 'green', 'blue', 'red'] as Face[], face => [
    `kit/progress_thin_${face}`,
    pic(260, 10, () => K.fill(0, 0, 260, 10, face)),
  ]),
  'kit/money_bar': pic(60, 42, () => K.plate(0, 0, 60, 42), [22, 0, 22, 0]),
  'kit/plus': pic(40, 40, () => K.plus(20, 20)),
  ...each(Object.keys(rings), face => [`kit/ring_${face}`, pic(84, 84, () => K.ring(42, 42, 36, { fill: rings[face] }))]),
  'kit/ring_off': pic(84, 84, () => K.ring(42, 42, 36, { fill: '#5A6A80', rim: 'url(#steel)' })),
  'kit/frame_common': pic(116, 124, () => K.frame(6, 6, 104, 112, 'blue')),
  'kit/frame_rare': pic(116, 124, () => K.frame(6, 6, 104, 112, 'violet')),
  'kit/frame_precious': pic(116, 124, () => K.frame(6, 6, 104, 112, 'gold')),
  'kit/card_common': pic(210, 234, () => K.frame(6, 6, 198, 222, 'blue')),
  'kit/card_rare': pic(210, 234, () => K.frame(6, 6, 198, 222, 'violet')),
  'kit/card_precious': pic(210, 234, () => K.frame(6, 6, 198, 222, 'gold')),
  'kit/dot': pic(24, 24, () => K.dot(12, 12)),
  'kit/dot_number': pic(32, 30, () => K.dot(16, 15, 12), [14, 0, 14, 0]),
  'kit/lock': pic(60, 68, () => K.lock(30, 34, 32)),
  ...each(['red', 'green', 'blue', 'yellow'] as Face[], face => [
    `kit/tag_${face}`,
    pic(72, 36, () => K.tag(3, 3, '', face, { w: 66 }), [12, 0, 22, 0]),
  ]),
  'kit/medal_1': pic(60, 76, () => K.medal(30, 35, 32, 1)),
  'kit/medal_2': pic(60, 76, () => K.medal(30, 35, 32, 2)),
  'kit/medal_3': pic(60, 76, () => K.medal(30, 35, 32, 3)),
  'kit/prompt': pic(600, 46, () => fades + box(0, 0, 600, 46, 0, 'url(#fadeNight)') + hairline(0, 600) + hairline(44, 600)),
  'kit/award_band': pic(
    720,
    142,
    () => fades + box(0, 2, 720, 138, 0, 'url(#fadeBlue)') + hairline(0, 720, 3) + hairline(139, 720, 3),
  ),
  'kit/burst': pic(520, 520, () => K.burst(260, 260, 260, 18, '#FFC93C', 1)),
  'kit/burst_white': pic(520, 520, () => K.burst(260, 260, 260, 16, '#FFF6D8', 1)),
  'kit/burst_blue': pic(320, 320, () => K.burst(160, 160, 160, 12, '#9CF0FF', 1)),
  'kit/glow_gold': pic(256, 256, () => disc(128, 128, 128, 'url(#glowY)')),
  'kit/glow_white': pic(256, 256, () => disc(128, 128, 128, 'url(#glowW)')),
  'kit/glow_blue': pic(256, 256, () => disc(128, 128, 128, 'url(#glowB)')),
  'kit/vignette': pic(320, 320, () => disc(160, 160, 160, 'url(#vig)')),
  'kit/rivet': pic(12, 12, () => K.rivet(6, 6, 4)),
  'kit/line': pic(4, 52, () => box(1, 0, 2, 52, 1, '#4FA3E8', 'opacity=".45"')),
  'kit/anchor': pic(92, 92, () => icon('anchor', 46, 46, 88, { f: null, op: 0.16, rc: RC.flat('#BFF0FF') })),
  'kit/empty': pic(
    200,
    150,
    () =>
      '<ellipse cx="100" cy="128" rx="86" ry="16" fill="#A9D4EE" opacity=".6"/>' +
      icon('spiral-shell', 96, 80, 108, { rc: RC.ice }) +
      [
        [160, 50, 9],
        [174, 24, 6],
        [36, 44, 6],
      ]
        .map(([x, y, r]) => disc(x, y, r, '#fff', 'stroke="#7FB8DE" stroke-width="2.5"'))
        .join(''),
  ),
  'kit/fade_down': pic(16, 160, () => box(0, 0, 16, 160, 0, 'url(#fadeD)')),
  'kit/fade_up': pic(
    16,
    112,
    () =>
      linear('hd', [
        [0, '#06234F', 0.85],
        [1, '#06234F', 0],
      ]) + box(0, 0, 16, 112, 0, 'url(#hd)'),
  ),
  'kit/night': pic(16, 16, () => box(0, 0, 16, 16, 0, C.night), 4),
  'kit/white': pic(16, 16, () => box(0, 0, 16, 16, 0, '#fff'), 4),
  'kit/arrow_left': pic(40, 56, () => K.arrow(20, 28)),
  'kit/arrow_right': pic(40, 56, () => K.arrow(20, 28, 180)),
  'kit/arrow_up': pic(56, 40, () => K.arrow(28, 20, 90)),
  'kit/arrow_down': pic(56, 40, () => K.arrow(28, 20, 270)),
  'kit/spark': pic(44, 44, () => spark(22, 22, 21)),
  'kit/bubble': pic(64, 64, () => K.bubble(32, 32, 30)),
});
