// The coats of arms of the eight noble levels, and the chest with the monthly gift.
import { C } from '../../draw/colours.ts';
import { rivet } from '../../draw/controls.ts';
import { coin } from '../../draw/currency.ts';
import { digits } from '../../draw/digits.ts';
import { icon } from '../../draw/icons.ts';
import { RC } from '../../draw/recolour.ts';
import { box, disc, group, line, linear, path, spark } from '../../draw/svg.ts';
import { word, wordSize } from '../../draw/text.ts';
import { atlas, each, pic, recipes, same } from '../../recipe.ts';

/**
 * Level 0 is included, so an atlas has nine frames. arms() gives it a grey face and a white digit,
 * without fins, gems or crown.
 */
const LEVELS = [0, 1, 2, 3, 4, 5, 6, 7, 8];
const INK = `stroke="${C.ink}" stroke-width="4" stroke-linejoin="round"`;
/**
 * Symmetrical around x = 0. arms() draws it at full size for the metal and again at .8 for the
 * face, so the metal remains as a rim.
 */
const SHIELD = 'M0 -48Q24 -38 46 -42V8Q46 48 0 70Q-46 48 -46 8V-42Q-24 -38 0 -48Z';

/** Higher levels have a more precious metal and more decoration. */
function arms(level: number, lit: boolean): string {
  // Levels 0 to 2 are steel and levels from 3 are brass. An unlit coat of arms is steel at any
  // level.
  const metal = lit && level > 2 ? 'url(#brass)' : 'url(#steel)';
  // The face is blue enamel for levels 1 and 2, violet for 3 to 5 and coral from 6. Level 0 and
  // the unlit ones get the grey.
  const face = !lit || !level ? '#7F9DBE' : level > 5 ? 'url(#coral)' : level > 2 ? 'url(#violet)' : 'url(#enamel)';
  // Every second level adds a fin: level 1 has one on each side, level 3 has two, level 8 has
  // four. Each further fin is 7 shorter, sits 13 lower and turns 22 degrees more. The list is
  // reversed so that the topmost and longest fin is painted last, over the others.
  const fins = Array.from({ length: Math.ceil(level / 2) }, (_, i) =>
    group(
      path(`M0 0Q26 -24 ${70 - 7 * i} -18Q${52 - 5 * i} 16 0 18Z`, metal, INK),
      `translate(30 ${-14 + 13 * i}) rotate(${-24 + 22 * i})`,
    ),
  )
    .reverse()
    .join('');
  // Levels 6 and up have three gems. The unlit ones keep them in a pale colour, so that the
  // outline of a level is the same in both states.
  const gems =
    level > 5
      ? [
          [-40, -34],
          [40, -34],
          [0, 62],
        ]
          .map(([x, y]) => disc(x, y, 7, lit ? '#5FF0E0' : '#DDEBF7', INK))
          .join('')
      : '';
  // Everything is drawn around x = 0, so scale(-1 1) is enough to make the left fins from the
  // right ones. The fins come first and disappear behind the shield. Only the last translate moves
  // the arms into the 220 × 180 picture. The crown grows from 52 at level 1 to 66 at level 8.
  return group(
    fins +
      group(fins, 'scale(-1 1)') +
      path(SHIELD, metal, INK) +
      group(
        path(SHIELD, face, INK) + path('M0 -44Q22 -35 42 -37V-4Q0 -16 -42 4V-37Q-22 -35 0 -44Z', '#fff', 'opacity=".22"'),
        'translate(0 2) scale(.8)',
      ) +
      gems +
      (level ? icon('crown', 0, -62, 50 + 2 * level, lit ? {} : { rc: RC.ice }) : '') +
      digits(level, 0, 8, 58, { a: 'c', s: lit && level ? 'gold' : 'white' }),
    'translate(110 98)',
  );
}

/**
 * This is the definition that url(#wood) refers to. body() doesn't include it, so a picture with
 * the chest has to put WOOD in front, as both do.
 */
const WOOD = linear('wood', [
  [0, '#E8586A'],
  [0.5, '#B82744'],
  [1, '#7D1230'],
]);
/**
 * d gets the left side of a strap. With a width of 22 the straps lie at 52 to 74 and 166 to 188,
 * symmetrical around the middle of the chest at 120. The rivets in body() sit on their centre
 * lines, 63 and 177.
 */
const straps = (d: (x: number) => string) => [52, 166].map(x => path(d(x), 'url(#brass)', INK)).join('');
/**
 * Call this after the lid and the coins. The brass rim from y = 104 to 124 hides the lower ends of
 * both, which makes the coins seem to lie inside.
 */
const body = () =>
  box(26, 112, 188, 80, 12, 'url(#wood)', INK) +
  line('M30 142H210M30 166H210', '#5A0C22', 2, 'opacity=".5"') +
  straps(x => `M${x} 112h22v80h-22Z`) +
  box(20, 104, 200, 20, 8, 'url(#brass)', INK) +
  [63, 177].map(x => rivet(x, 148) + rivet(x, 176)).join('') +
  path('M98 104h44v34q0 16 -22 24q-22 -8 -22 -24Z', 'url(#brass)', INK) +
  disc(120, 130, 11, '#5FF0E0', INK) +
  spark(116, 126, 6);
/**
 * Centres of the coins, painted in this order, so the two highest lie on top. The lowest reach y =
 * 100 + 22 = 122, still behind the rim that body() paints over them.
 */
const HOARD = [
  [58, 100],
  [182, 100],
  [86, 92],
  [154, 92],
  [120, 96],
  [102, 74],
  [138, 76],
];

const title = (text: string) => {
  // The size is needed before the picture is made, as the picture is cut to the word. Keep the 76
  // here and in word() the same.
  const { w, h } = wordSize(text, 76);
  return pic(w, h, () => word(text, w / 2, h / 2 - 2, 76, { ls: 3 }));
};

/**
 * The upgrade frames are not drawn again: same() points to the frames of fish_noble_level_big as
 * atlas#frame. If those names change, the reference has to change too. In nobility/chest_open the
 * order is wood, lid, lining, coins, body, sparks.
 */
export default recipes({
  'hall/nobility/fish_noble_level_big': atlas(
    each(LEVELS, n => [`fish_noble_level_big_${n}`, pic(220, 180, () => arms(n, true))]),
  ),
  'hall/nobility/fish_noble_level_dis': atlas(
    each(LEVELS, n => [`fish_noble_level_dis_${n}`, pic(220, 180, () => arms(n, false))]),
  ),
  'hall/nobility/upgrade_vorn': atlas(
    each(LEVELS, n => [`upgrade_vorn_${n}`, same(`hall/nobility/fish_noble_level_big#fish_noble_level_big_${n}`)]),
  ),
  'nobility/word_risen': title('贵族升级'),
  'nobility/word_restored': title('特权恢复'),
  'nobility/velvet': pic(
    96,
    96,
    () =>
      linear('velvet', [
        [0, '#6A3CC8'],
        [1, '#2E1670'],
      ]) +
      box(1, 1, 94, 94, 20, C.ink) +
      box(3, 3, 90, 90, 18, 'url(#brass)') +
      box(7, 7, 82, 82, 14, C.ink) +
      box(8, 8, 80, 80, 13, 'url(#velvet)'),
    24,
  ),
  'nobility/seal': pic(
    136,
    56,
    () =>
      box(3, 3, 130, 50, 12, '#F0FFE8', 'stroke="#1FA43A" stroke-width="4"') +
      box(9, 9, 118, 38, 7, 'none', 'stroke="#1FA43A" stroke-width="1.5"'),
  ),
  'nobility/chest_shut': pic(
    240,
    200,
    () =>
      WOOD +
      path('M26 108V88Q26 44 72 44H168Q214 44 214 88V108Z', 'url(#wood)', INK) +
      box(44, 52, 152, 18, 9, 'url(#gloss)', 'opacity=".5"') +
      straps(x => `M${x} 108V46h22v62Z`) +
      icon('crown', 120, 74, 50) +
      body(),
  ),
  'nobility/chest_open': pic(
    240,
    200,
    () =>
      WOOD +
      path('M34 108L22 34Q22 10 56 10H184Q218 10 218 34L206 108Z', 'url(#brass)', INK) +
      path('M46 108L36 38Q36 24 58 24H182Q204 24 204 38L194 108Z', '#5A0C22', INK) +
      HOARD.map(([x, y], i) => coin(x, y, 22, { rot: i * 25 })).join('') +
      body() +
      spark(66, 56, 14) +
      spark(176, 48, 11),
  ),
});
