// The activity centre, the carnival, and the pages of their templates. The large backdrops each load with their page.

import { lock, panel, ring } from '../../draw/controls.ts';
import { bean } from '../../draw/currency.ts';
import { headline, type Mood, stage } from '../../draw/festive.ts';
import { icon } from '../../draw/icons.ts';
import { heap, vip } from '../../draw/props.ts';
import { RC } from '../../draw/recolour.ts';
import { animal } from '../../draw/stars/index.ts';
import { box, disc, group, line, path, place, spark } from '../../draw/svg.ts';
import { text, word } from '../../draw/text.ts';
import { base, gun } from '../../draw/turrets.ts';
import { each, pic, recipes } from '../../recipe.ts';

/**
 * A dark edge without a stroke: the ball, the wheel window and the tug bars paint a full shape in
 * this colour, then a smaller one 3 units inside it. In the ball, radius 55 goes under radius 52,
 * so a ring 3 units wide stays visible.
 */
const INK = '#0B2447';

/**
 * The cast is passed as a function and is called only inside the callback given to pic, so its
 * drawing work belongs to the picture and not to the table below. The light is a point in page
 * coordinates; pages usually put it near their main figure, as with 730,250 for the turret that
 * stands at 738,300.
 */
const page = (mood: Mood, light: [number, number], cast: () => string) =>
  pic(858, 526, () => stage(858, 526, mood, light, cast()));
/** The page below a banner. */
const body = (mood: Mood, cast: () => string = () => '') => pic(858, 356, () => stage(858, 356, mood, [429, 150], cast()));

/**
 * Only the ready chest is gold. The other two share the grey recolouring and differ in the badge
 * at the lower right: a lock while shut, a check mark once empty. The chest keeps its place and
 * size in the three states, so one picture can replace another without a jump.
 */
const chest = (state: 'shut' | 'ready' | 'empty') =>
  pic(96, 96, () =>
    state === 'ready'
      ? icon('treasure-chest', 48, 48, 78, { f: 'goldL' })
      : icon('treasure-chest', 48, 48, 78, { rc: RC.grey }) +
        (state === 'shut' ? lock(70, 66, 15) : icon('check-mark-button', 72, 70, 32)),
  );

/**
 * The stamp is drawn around 0,0 and then moved to 66,42, the middle of the picture. SVG applies
 * the rightmost transform first, so the tilt of -12 degrees turns it about its own centre. With
 * its stroke the frame is 116 by 52, and tilted it needs about 124 by 75, which fits in 132 by 84.
 * A longer label doesn't widen the frame.
 */
const stamp = (label: string, colour: string) =>
  pic(132, 84, () =>
    group(
      box(-56, -24, 112, 48, 10, '#FFFFFF', `fill-opacity=".85" stroke="${colour}" stroke-width="4"`) +
        box(-50, -18, 100, 36, 6, 'none', `stroke="${colour}" stroke-width="1.5"`) +
        text(label, 0, 0, 'h2', { a: 'c', fill: colour }),
      'translate(66 42) rotate(-12)',
    ),
  );

/**
 * The sign is appended after the ring and therefore lies on top of it. It must be drawn in the
 * coordinates of the 56 by 56 picture, whose middle is 28,28, because nothing moves it here.
 */
const marker = (fill: string, sign: () => string) => pic(56, 56, () => ring(28, 28, 23, { fill }) + sign());

/** One half of a clam. The hinge is at 0,0, and `up` is its height. */
const valve = (up: number, fill: string, rib: string) => {
  // Eight points run along the edge from left to right. The angle goes from 1.04 to -0.04 half
  // turns, slightly past level at both ends, so the outer corners dip back towards the hinge.
  const rim = Array.from({ length: 8 }, (_, i) => {
    // The step is 1.08 / 7 of a half turn. For i = 0 the cosine is about -0.99, which puts x near
    // -111; for i = 7 it is the same distance to the right.
    const a = Math.PI * (1.04 - (i / 7) * 1.08);
    // Height scales with `up` while the width stays at 112 to each side. With 180 the highest
    // points lie near y = -170. A negative value mirrors the half below the hinge: -66 puts the
    // lowest points near y = 62, which makes the bowl.
    return [Math.cos(a) * 112, -up * 0.36 - Math.sin(a) * up * 0.6] as const;
  });
  // Seven arcs join the eight points into a scalloped edge, and the outline closes across a base
  // from -26 to 26. Mirroring the points reverses the direction in which they run round the shell,
  // so the sweep flag changes with the sign of `up`; otherwise the scallops of the bowl would
  // curve inwards.
  const outline = `M-26 0L${rim[0].join(' ')}${rim
    .slice(1)
    .map(([x, y]) => `A30 ${Math.abs(up) * 0.17} 0 0 ${up > 0 ? 1 : 0} ${x} ${y}`)
    .join('')}L26 0Z`;
  // The order is fill, ribs, shading, so that the shading also falls on the ribs. The ribs skip
  // the first and last points, which already lie on the sides, and the other six lead to the
  // notches between scallops. They stop at 97% of the way, short of the outline.
  return (
    path(outline, fill, `stroke="#5A0F3A" stroke-width="6" stroke-linejoin="round"`) +
    rim
      .slice(1, -1)
      .map(([x, y]) => line(`M${x * 0.14} ${y * 0.08}L${x * 0.97} ${y * 0.97}`, rib, 4))
      .join('') +
    path(outline, 'url(#ball)', 'opacity=".7"')
  );
};
/**
 * A plain string in the coordinates of the valve, centred near 0,0 and wide enough to hide the
 * shell's base of 52 units. It has to follow the valve in the same placed group. Only the shut
 * clam includes it; the lid and the bowl are drawn without it.
 */
const hinge = box(-40, -16, 80, 30, 13, '#F06AA6', 'stroke="#5A0F3A" stroke-width="6"') + box(-30, -11, 60, 9, 4, 'url(#gloss)');

/**
 * Discs are stacked from the outside in, and the translucent shading comes last so that it rounds
 * both the coloured rim and the white plate. The plate is left blank, and the fill is the sole
 * difference between the two balls.
 */
const ball = (fill: string) =>
  pic(
    116,
    116,
    () =>
      disc(58, 58, 55, INK) +
      disc(58, 58, 52, fill) +
      disc(58, 58, 35, '#FFFFFF', 'opacity=".92"') +
      disc(58, 58, 52, 'url(#ball)', 'opacity=".6"'),
  );

/**
 * Both fund banners share the subtitle and layout, so a change here alters the two together. The
 * light at 640,55 falls between the sign at 600 and the heap of beans at 716.
 */
const plan = (mood: Mood, title: string, sign: string) =>
  pic(858, 110, () =>
    stage(
      858,
      110,
      mood,
      [640, 55],
      headline(title, '提升炮台倍率，逐级领取返利', 28, 36, 42, mood) + icon(sign, 600, 55, 92) + place(heap(bean, 6), 716, 54),
    ),
  );

/**
 * Keys are the names under which pictures are found, so renaming one also means changing whatever
 * asks for it. Where numbers follow a drawing function, they reach past the rounded corners: the
 * glass has a radius of 16 one unit from the edge and gets 20, the chosen frame ends its corners
 * at 22 and gets 24. Keep them in step with the radii. Pages built by `body` with no cast are bare
 * backdrops. The clam's lid is 10 units taller than the shut shell's valve, and its hinge point is
 * set 10 lower.
 */
export default recipes({
  'active/glass': pic(
    64,
    64,
    () => box(1, 1, 62, 62, 16, '#061A3D', 'fill-opacity=".5" stroke="#FFFFFF" stroke-opacity=".3" stroke-width="2"'),
    20,
  ),
  'active/pill': pic(48, 32, () => box(0, 0, 48, 32, 16, '#061A3D', 'opacity=".62"'), [16, 0, 16, 0]),
  'active/chosen': pic(64, 64, () => box(4, 4, 56, 56, 18, 'none', 'stroke="#FF5B4D" stroke-width="5"'), 24),
  'active/claimed': stamp('已领取', '#E0453A'),
  'active/sold_out': stamp('已售罄', '#E0453A'),
  'active/reached': stamp('已达成', '#1FA43A'),
  'active/stage_open': marker('url(#enamelD)', () => icon('wrapped-gift', 28, 27, 28, { rc: RC.grey })),
  'active/stage_ready': marker('url(#domeR)', () => icon('wrapped-gift', 28, 27, 32)),
  'active/stage_done': marker('url(#domeG)', () => line('M18 28l7 8l14-16', '#FFFFFF', 5)),
  'active/stage_chosen': pic(
    76,
    76,
    () => disc(38, 38, 37, 'url(#glowY)') + disc(38, 38, 29, 'none', 'stroke="#FF5B4D" stroke-width="5"'),
  ),
  'active/chest_shut': chest('shut'),
  'active/chest_ready': chest('ready'),
  'active/chest_empty': chest('empty'),
  'active/waiting': page(
    'lagoon',
    [429, 220],
    () =>
      animal(219, 429, 200, 290, { left: true, rot: 8 }) +
      word('敬请期待', 429, 380, 70) +
      text('新的活动正在赶来的路上', 429, 450, 'cap', { a: 'c', size: 24 }),
  ),
  'active/no_notice': pic(150, 150, () => icon('open-mailbox-with-lowered-flag', 75, 75, 132)),
  'active/horn': pic(60, 60, () => icon('loudspeaker', 30, 30, 50)),

  'active/welcome': pic(1088, 526, () => stage(1088, 526, 'sunset', [120, 280])),
  'active/welcome_gift': pic(
    220,
    250,
    () =>
      icon('balloon', 44, 62, 96, { rot: -14 }) +
      icon('balloon', 176, 56, 88, { rot: 14, rc: RC.hue(190) }) +
      vip(110, 156, 84) +
      spark(190, 196, 14, '#FFF6B0'),
  ),

  'active/seven_days': page(
    'teal',
    [730, 250],
    () =>
      headline('七日任务', '完成七天的全部任务，赢取永久炮台', 26, 40, 48) +
      disc(738, 266, 112, 'url(#glowY)') +
      group(base() + gun(4), 'translate(738 300) rotate(18) scale(1.55)') +
      spark(660, 190, 14, '#FFF6B0') +
      spark(820, 330, 11, '#FFF6B0'),
  ),

  ...each(Object.entries({ aim: 'bullseye', freeze: 'snowflake', skill: 'high-voltage', shot: 'fire' }), ([name, sign]) => [
    `common/taskVORN/iconVORN/task_icon_${name}_vorn`,
    pic(96, 96, () => icon(sign, 48, 48, 80)),
  ]),

  'active/fund': page(
    'jade',
    [560, 50],
    () =>
      word('成长基金', 26, 42, 50, { a: 'start', ls: 3 }) +
      text('一次投入，炮台倍率越高，返利越多', 262, 50, 'cap') +
      icon('potted-plant', 640, 42, 72),
  ),
  'active/fund_plus': plan('lagoon', '进阶基金', 'seedling'),
  'active/fund_alpha': plan('violet', '至尊基金', 'deciduous-tree'),

  'active/lucky_number': page(
    'violet',
    [429, 240],
    () =>
      headline('幸运数字', '每天签到摇一个数字，第7天领取大奖', 30, 46, 54) +
      icon('four-leaf-clover', 560, 62, 84, { rot: 12 }) +
      place(heap(bean, 6), 666, 66, 1.05) +
      panel(24, 130, 810, 216) +
      text('x', 663, 224, 'gold', { a: 'c', size: 54 }),
  ),
  'active/wheel_window': pic(
    104,
    144,
    () =>
      box(0, 0, 104, 144, 16, INK) +
      box(3, 3, 98, 138, 13, 'url(#well)') +
      box(3, 3, 98, 22, 12, '#0A3B80', 'opacity=".14"') +
      box(3, 119, 98, 22, 12, '#0A3B80', 'opacity=".14"'),
  ),

  'active/class': page(
    'night',
    [620, 220],
    () =>
      disc(630, 220, 160, '#FFF3B8') +
      icon('rabbit', 620, 250, 230) +
      icon('moon-cake', 760, 410, 120) +
      icon('red-paper-lantern', 800, 70, 110) +
      headline('中秋学堂', '捕鱼收获月饼，争当本期状元', 44, 112, 86),
  ),

  'active/blessing': body(
    'festive',
    () =>
      icon('red-paper-lantern', 70, 70, 120) +
      icon('red-paper-lantern', 788, 70, 120) +
      icon('red-envelope', 318, 170, 96, { rot: -20 }) +
      icon('red-envelope', 540, 170, 96, { rot: 20 }) +
      icon('money-bag', 429, 152, 160) +
      disc(427, 172, 40, '#D21F30', 'stroke="#FFE27A" stroke-width="4"') +
      text('福', 427, 172, 'gold', { a: 'c', size: 54 }),
  ),
  'active/ball': ball('url(#dome)'),
  'active/ball_special': ball('url(#domeR)'),
  'active/wish': body('night'),
  'active/wish_bubble': pic(
    132,
    132,
    () =>
      disc(66, 66, 64, 'url(#glowB)', 'opacity=".7"') +
      disc(66, 66, 60, 'url(#bub)') +
      disc(66, 66, 60, 'url(#ball)', 'opacity=".5"'),
  ),
  'active/duel': body('teal'),
  'active/duel_cup': pic(
    200,
    150,
    () =>
      icon('boxing-glove', 40, 92, 70, { rot: -24, flip: true, rc: RC.hue(200) }) +
      icon('boxing-glove', 160, 92, 70, { rot: 24 }) +
      icon('trophy', 100, 74, 120, { f: 'goldL' }),
  ),
  'active/versus': pic(110, 84, () => word('VS', 55, 40, 56)),
  ...each(['yellow', 'green'], tone => [
    `active/tug_${tone}`,
    pic(
      48,
      30,
      () => box(0, 0, 48, 30, 12, INK) + box(3, 3, 42, 24, 9, `url(#b-${tone})`) + box(7, 5, 34, 8, 4, 'url(#gloss)'),
      [14, 0, 14, 0],
    ),
  ]),
  'active/mystery': body('violet'),

  'active/shell_sea': pic(1080, 600, () => stage(1080, 600, 'lagoon', [540, 270], word('周周乐', 540, 62, 66))),
  'active/clam_shut': pic(270, 220, () => place(valve(180, '#FFB3D1', '#F06AA6') + hinge, 135, 196)),
  'active/clam_lid': pic(270, 220, () => place(valve(190, '#FFEAF4', '#FFC2DC'), 135, 206)),
  'active/clam_bowl': pic(270, 90, () => place(valve(-66, '#FFB3D1', '#F06AA6'), 135, 10)),
});
