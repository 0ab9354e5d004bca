// The start screen: the sea in the morning, animals in the waves, and the game's logo.
import { fill } from '../draw/controls.ts';
import { coin } from '../draw/currency.ts';
import { icon } from '../draw/icons.ts';
import { brain, cloud, fan, ridge, splash, tubes, weed } from '../draw/scene.ts';
import { animal } from '../draw/stars/index.ts';
import { add, box, disc, f, group, linear, path } from '../draw/svg.ts';
import { each, pic, recipes } from '../recipe.ts';

/** A strip of `count` waves, each `len` units long. Its ends fit together, so that it can scroll. */
const water = (len: number, count: number, amp: number, depth: number, light: string, dark: string) => {
  // The level around which the waves swing. The control points lie amp above and below it, but the
  // curve goes only half as far: with amp 10 the level is 12 and the line runs between 7 and 17,
  // so the white stroke stays inside the picture.
  const crest = amp + 2;
  let d = `M${-len} ${crest}`;
  // One spare wave is drawn beyond each side, so the ends of the stroke stay out of sight. With
  // len 100 and count 6, the line runs from -100 to 700 in a picture of 600. T mirrors the control
  // point of Q, which turns the crest into an equal trough.
  for (let x = -len; x < len * (count + 1); x += len)
    d += `Q${f(x + len * 0.25)} ${crest - amp} ${f(x + len * 0.5)} ${crest}T${f(x + len)} ${crest}`;
  // The width is a whole number of waves, so both edges meet at the same height. The gradient is
  // measured in units, not in parts of the shape: it ends at crest + 130, so shallow strips show
  // only its upper part. The white line follows the open path, because the closed one would also
  // get a stroke at its sides and bottom.
  return pic(
    len * count,
    depth,
    () =>
      linear(
        'deep',
        [
          [0, light],
          [1, dark],
        ],
        `gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${crest + 130}"`,
      ) +
      path(`${d}V${depth + 9}H${-len}Z`, 'url(#deep)') +
      path(d, 'none', 'stroke="#fff" stroke-width="3" opacity=".55"'),
  );
};

/**
 * The room depends on the size alone, so a turn adds none. Size 108 gives 118.8, rounded up to
 * 119.
 */
const star = (id: number, size: number, turn = 0) => {
  const room = Math.ceil(size * 1.1);
  return pic(room, room, () => animal(id, room / 2, room / 2, size, { rot: turn }));
};

/** The game's name on an arc, with five outlines. */
const logo = () => {
  // One layer of the name. Fill and stroke share a paint, so the letters grow by half the width on
  // each side. The anchor and the offset of 50% centre every layer on the same arc, which keeps
  // them in line.
  const name = (paint: string, width: number, y = 0, more = '') =>
    `<text font-size="142" text-anchor="middle" letter-spacing="4" fill="${paint}" stroke="${paint}" stroke-width="${width}" stroke-linejoin="round" transform="translate(0 ${y})" ${more}><textPath xlink:href="#arc" startOffset="50%">WexoKapro</textPath></text>`;
  // Layers go from wide to narrow, since each covers the middle of the one before. What stays
  // visible is half the difference: 52 over 40 leaves a dark edge of 6. The copies moved down by 8
  // and 3 give the letters thickness below.
  return (
    linear(
      'sun',
      [
        [0, '#FFFDE0'],
        [0.48, '#FFE14A'],
        [0.54, '#FFB41A'],
        [1, '#FF7A0A'],
      ],
      'gradientUnits="userSpaceOnUse" x1="0" y1="44" x2="0" y2="190"',
    ) +
    '<path id="arc" d="M90 180Q460 100 830 180" fill="none"/>' +
    name('#06183A', 56, 12, 'opacity=".35" filter="url(#b4)"') +
    name('#0B2447', 52, 8) +
    name('#0B2447', 52) +
    name('#2FA6F5', 40) +
    name('#FFFFFF', 28) +
    name('#A8300C', 17, 3) +
    name('#A8300C', 17) +
    name('url(#sun)', 7)
  );
};

/**
 * The inside of opening/bar is 694 by 24 and starts at 18,16; opening/bar_fill has exactly that
 * size, so change both together. Coins get 6 free units around the radius: 26 gives a picture of
 * 64.
 */
export default recipes({
  'opening/sky': pic(
    16,
    430,
    () =>
      linear('air', [
        [0, '#1E8FE6'],
        [0.5, '#5CC4F8'],
        [0.87, '#C9F1FF'],
        [1, '#FFF2CF'],
      ]) + box(0, 0, 16, 430, 0, 'url(#air)'),
    [4, 0, 4, 0],
  ),
  'opening/cloud': pic(250, 124, () => group(cloud(134, 74, 1.5), '', 'filter="url(#b1)"')),
  'opening/hills': pic(680, 150, () =>
    group(
      ridge(132, 110, 41, '#8CCBEA', '', 680, 150) + ridge(136, 66, 17, '#5BB0D2', '', 680, 150),
      '',
      'opacity=".9" filter="url(#b2)"',
    ),
  ),
  'opening/lighthouse': pic(180, 180, () => icon('lighthouse', 90, 90, 170, { f: null, op: 0.95 })),
  'opening/island': pic(112, 112, () => icon('desert-island', 56, 56, 104, { f: null, op: 0.95 })),
  'opening/water1': water(100, 6, 5, 60, '#9FF0F2', '#2FB4E4'),
  'opening/water2': water(150, 4, 7, 70, '#5AD6EE', '#1C8FD6'),
  'opening/water3': water(190, 3, 8, 80, '#4FCBF0', '#1478CC'),
  'opening/water4': water(230, 2, 10, 196, '#2AA6E6', '#0A3F8E'),
  'opening/floor': pic(680, 90, () => group(ridge(62, 60, 31, '#0C4A92', '', 680, 90), '', 'opacity=".7" filter="url(#b1)"')),
  'opening/reef_left': pic(
    260,
    170,
    () =>
      fan(72, 150, 34, 4, '#C23A7A', '#FF8FB0', 9, 4) +
      brain(152, 178, 40, '#B5561A', '#FFA84A') +
      tubes(222, 175, 42, 3, '#3A3FB8', '#7C8CFF') +
      weed(22, 180, 80, 5, '#0F7A5A', '#5FE08A', 3),
  ),
  'opening/reef_right': pic(
    260,
    170,
    () =>
      fan(186, 150, 34, 9, '#C2551A', '#FFB45A', 9, 4) +
      brain(110, 178, 38, '#1A7A8A', '#5FE0D0') +
      tubes(40, 176, 40, 8, '#8A2FA8', '#E08CFF') +
      weed(242, 180, 80, 15, '#0F7A5A', '#5FE08A', 3),
  ),

  'opening/dolphin': star(213, 270, -32),
  'opening/octopus': star(402, 230),
  'opening/clown': star(121, 108),
  'opening/turtle': star(147, 150),
  'opening/blowfish': star(131, 99),
  'opening/tropical': star(127, 122),
  'opening/guide': star(120, 80),
  'opening/drops_big': pic(260, 180, () => splash(130, 160, 198, 102, 'b')),
  'opening/drops_small': pic(170, 120, () => splash(85, 106, 116, 62, 'b')),
  'opening/logo': pic(920, 236, logo),
  'opening/crown': pic(107, 107, () => icon('crown', 53.5, 53.5, 92, { rot: -18 })),
  ...each([26, 17, 20], r => [`opening/coin${r}`, pic(r * 2 + 12, r * 2 + 12, () => coin(r + 6, r + 6, r, { rot: 12 }))]),
  'opening/glow': pic(400, 400, () => add(disc(200, 200, 200, 'url(#glowW)'))),

  'opening/bar': pic(
    730,
    58,
    () =>
      box(7, 7, 716, 46, 23, '#061A3D', 'opacity=".35"') +
      box(8, 6, 714, 44, 22, '#0B2447') +
      box(10.5, 8.5, 709, 39, 19.5, 'url(#brass)') +
      box(15, 13, 700, 30, 15, '#0B2447') +
      box(18, 16, 694, 24, 12, '#0A2F66'),
  ),
  'opening/bar_fill': pic(694, 24, () => fill(0, 0, 694, 24, 'yellow')),
});
