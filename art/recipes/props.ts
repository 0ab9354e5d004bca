// Everything that players can own. All pictures have the same size, because the cells of lists have a fixed size.

import { C } from '../draw/colours.ts';
import { ring } from '../draw/controls.ts';
import { bean, card, coin, score, shell } from '../draw/currency.ts';
import type { Token } from '../draw/hoards.ts';
import { type IconOptions, icon } from '../draw/icons.ts';
import * as P from '../draw/props.ts';
import { RC, type Recolour } from '../draw/recolour.ts';
import { parcel, RODS, type Rod, tackle } from '../draw/rods.ts';
import { stone } from '../draw/seaGod/figure.ts';
import { captainsHat } from '../draw/stars/octopus.ts';
import { box, disc, group, line, place, spark } from '../draw/svg.ts';
import { text } from '../draw/text.ts';
import { bun, cake, fruitPlate, greenCakes, kelp, lychees, stocking } from '../draw/treats.ts';
import { METALS, type Metal, warhead } from '../draw/weapons.ts';
import { each, pic, recipes, same } from '../recipe.ts';

/** A picture of a prop that is drawn around 0,0 in a box of 96 units. */
const thing = (draw: () => string) => pic(136, 104, () => place(draw(), 68, 52));
/**
 * A prop made of one drawing. Its size of 92 leaves 2 units on each side of the box of 96. The
 * options go straight to icon, mostly to change the colours.
 */
const plain = (name: string, o?: IconOptions) => thing(() => icon(name, 0, 0, 92, o));
/**
 * Gives the drawing its centre 0,0 and the radius 43, and nothing more. Functions such as coin can
 * be passed directly, but their options can't be set this way.
 */
const token = (draw: Token) => thing(() => draw(0, 0, 43));
/**
 * Binds the silver option, because token passes three numbers only.
 */
const premium: Token = (x, y, R) => coin(x, y, R, { silver: true });
/**
 * Returns the bare drawing, not a picture, because it is used at two scales: as the prop lc at
 * normal size and in the larger luck draw icon at 1.83. There the radius of 43 becomes about 79,
 * which still fits the 88 units from the centre to the edge.
 */
const luckCoin = () => coin(0, 0, 43) + icon('four-leaf-clover', 14, 12, 52);
/**
 * One upright strip, centred on x, with its characters below each other. The step of 40 suits two
 * characters, at -20 and 20; a third would land at 60, below the strip's end at 48. Strips at -23
 * and 23 cover -44 to -2 and 2 to 44, which leaves a gap of 4 between them.
 */
const couplet = (x: number, words: string) =>
  box(x - 21, -48, 42, 96, 4, C.ink) +
  box(x - 18, -45, 36, 90, 2, '#E0301E', `stroke="${C.brass}" stroke-width="2"`) +
  [...words].map((word, i) => text(word, x, 40 * i - 20, 'gold', { a: 'c', size: 29 })).join('');
/**
 * The badge is added after the drawing, so that it lies on top, towards the lower right.
 */
const numbered = (badge: string, draw: () => string) => thing(() => draw() + text(badge, 26, 28, 'gold', { a: 'c', size: 30 }));

/**
 * The order matters: the warheads below take their metal from METALS by position, so the first row
 * here goes with the first key there. The recolouring is used only for the fragments. Key and file
 * become parts of picture names letter for letter, as in prop_whb and fish_wh_sliver_frag, so a
 * change to either renames a picture.
 */
const metals: [key: string, rc: Recolour, file: string][] = [
  ['b', RC.bronze, 'bronze'],
  ['s', RC.grey, 'sliver'],
  ['g', RC.gold, 'gold'],
  ['d', RC.hue(190), 'diamond'],
];

/**
 * A key becomes part of the picture's name: c gives common/propVORN/prop_c_vorn, which an alias
 * further down also uses. Renaming a key therefore renames its picture. Keys must differ from
 * those of the rods and from wh plus a metal's key, because these groups share one prefix. In a
 * prop made of several drawings, the later ones lie on top, so the order of the sum decides what
 * is covered.
 */
const props = {
  c: token(coin),
  g: token(P.points),
  s: token(score),
  ws: plain('gem-stone', { rc: RC.hue(70) }),
  st: thing(() => icon('gem-stone', 0, 8, 72) + icon('hammer', 16, -18, 56, { rot: -10 })),
  n: thing(() => icon('crown', 0, 4, 88) + spark(34, -34, 13, '#FFF6B0', 'stroke="#E8890C" stroke-width="1.5"')),
  fl: thing(() => icon('hook', -14, -6, 76) + icon('worm', 12, 14, 62)),
  lc: thing(luckCoin),
  ap: thing(() => score(0, 0, 42) + icon('party-popper', 20, 18, 50)),
  dc: thing(() => card(0, 0, 42) + text('x2', 14, 16, 'gold', { a: 'c', size: 38 })),
  zz: token(P.dumpling),
  yb: plain('moon-cake'),
  rc: thing(() => card(0, 0, 42) + icon('red-heart', 18, 14, 50)),
  jnb: thing(() => coin(0, 0, 43) + cake(14, 10, 26)),
  c7o: thing(() => P.voucher(0, 0, 44, '7折', 'enamel')),
  c6o: thing(() => P.voucher(0, 0, 44, '6折', 'violet')),
  c5o: thing(() => P.voucher(0, 0, 44, '5折', 'coral')),
  xma: plain('red-apple'),
  xms: token(stocking),
  nym: thing(() => coin(0, 0, 43) + icon('mouse-face', 8, 8, 56)),
  nyc: thing(() => couplet(-23, '迎春') + couplet(23, '接福')),
  nyf: plain('firecracker'),
  ty: thing(
    () =>
      [-20, 0, 20].map(x => disc(x, -16, 13, '#0B2447') + disc(x, -16, 10.8, '#FFF6EA')).join('') +
      icon('bowl-with-spoon', 0, 4, 88),
  ),
  rs: plain('rose'),
  qt: token(greenCakes),
  gp: token(fruitPlate),
  dz: plain('glass-of-milk'),
  lz: token(lychees),
  bz: token(bun),
  hz: plain('jellyfish', { rc: RC.hue(130) }),
  hd: token(kelp),
  sw: plain('falafel'),
  lk: plain('four-leaf-clover'),
  cs: thing(() =>
    parcel(
      ['#B488FF', '#7438DC'],
      icon('snowflake', -14, -28, 42) +
        icon('postal-horn', 18, -28, 42) +
        icon('bullseye', -20, -7, 40) +
        icon('high-voltage', 18, -8, 46),
    ),
  ),
  sr: token(P.helm),
  cbp: token(P.chart),
  sjs: thing(() => stone(0, -24, 16, 23) + stone(2, 24, 16, 23) + stone(1, 0, -16, 25)),
  vcb: thing(() => icon('treasure-chest', 0, -2, 84) + P.points(24, 24, 19)),
  vhd: thing(() => captainsHat(0, -6, 86) + P.points(24, 24, 19)),
  wbw: thing(() => P.wheel(0, 2, 42) + icon('trident-emblem', 20, 16, 44, { rc: RC.gold })),
  fc: plain('snowflake'),
  ac: plain('bullseye'),
  sc: plain('high-voltage'),
  cc: plain('postal-horn'),
  whe: plain('battery'),
  xz51: plain('sports-medal'),
  anc2: plain('military-medal'),
  ei1: plain('red-heart'),
  ei2: token(P.bomb),
  ei3: plain('thumbs-up'),
  ei4: plain('boxing-glove'),
};

/**
 * The argument of same is the full name of another entry, and some of those names are built by the
 * loops: prop_whb comes from the metals, so removing that row also takes away the target of the
 * warhead's task icon. The transform of a warhead works from right to left: scale, then move up by
 * 4, then turn by 35. The packs need as const, so that their values stay exact keys of RODS
 * instead of plain strings. The flying coins change only sx, from full width to 0.12, so all four
 * pictures keep the same size and centre.
 */
export default recipes({
  ...each(Object.entries(props), ([key, picture]) => [`common/propVORN/prop_${key}_vorn`, picture]),
  ...each(metals, ([key], i) => [
    `common/propVORN/prop_wh${key}_vorn`,
    thing(() => group(warhead(Object.keys(METALS)[i] as Metal), 'rotate(35) translate(0 -4) scale(.72)')),
  ]),
  ...each(metals, ([, rc, file]) => [`game/warheadVORN/fish_wh_${file}_frag_vorn`, plain('puzzle-piece', { rc })]),
  ...each(Object.keys(RODS) as Rod[], key => [`common/propVORN/prop_${key}_vorn`, thing(() => tackle(key))]),
  ...each(Object.entries({ frbg: 'frc', frsg: 'frs', frgg: 'frg' } as const), ([pack, key]) => [
    `common/propVORN/prop_${pack}_vorn`,
    thing(() => parcel(RODS[key], icon('worm', 12, -6, 34) + place(tackle(key), 12, -15, 0.9))),
  ]),

  'common/iconVORN/icon_coin_vorn': token(bean),
  'common/iconVORN/icon_game_bean_vorn': same('common/iconVORN/icon_coin_vorn'),
  'common/iconVORN/icon_money_vorn': token(premium),
  'common/iconVORN/icon_tamsu_coins_vorn': same('common/iconVORN/icon_money_vorn'),
  'common/iconVORN/icon_shell_vorn': token(shell),
  'common/iconVORN/icon_fuca_vorn': token(card),
  // the drawing is larger, because its money bar shows it smaller than other icons
  'common/iconVORN/fish_active_luck_draw_money_icon_vorn': pic(176, 176, () => place(luckCoin(), 88, 88, 1.83)),
  'common/taskVORN/iconVORN/task_icon_money1005_vorn': same('common/iconVORN/icon_fuca_vorn'),
  'common/taskVORN/iconVORN/task_icon_money1_vorn': same('common/iconVORN/icon_coin_vorn'),
  'common/taskVORN/iconVORN/task_icon_money3_vorn': same('common/propVORN/prop_c_vorn'),
  'common/taskVORN/iconVORN/task_icon_money4_vorn': same('common/iconVORN/icon_shell_vorn'),
  'common/taskVORN/iconVORN/task_icon_warhead_vorn': same('common/propVORN/prop_whb_vorn'),
  'common/shopVORN/delivered': thing(
    () =>
      ring(0, -2, 42, { fill: 'url(#b-green)' }) +
      line('M-17-1L-5 12L18-14', '#0B4A1E', 15) +
      line('M-17-1L-5 12L18-14', '#fff', 9),
  ),
  'common/shopVORN/shop_mysterious_gift': numbered('?', () => icon('wrapped-gift', 0, 0, 92, { rc: RC.hue(270) })),

  // flying coins: four widths make one turn
  ...each([1, 0.72, 0.36, 0.12], (sx, i) => [`coin/gold_${i}`, pic(48, 48, () => coin(24, 24, 22, { sx }))]),
  ...each([1, 0.72, 0.36, 0.12], (sx, i) => [`coin/silver_${i}`, pic(48, 48, () => coin(24, 24, 22, { sx, silver: true }))]),
  'coin/heap': thing(() => P.heap(coin, 8)),
  ...each(Object.entries({ coin, bean, shell, score, card, points: P.points }), ([name, draw]) => [
    `icon/${name}`,
    pic(56, 56, () => draw(28, 28, 25)),
  ]),
});
