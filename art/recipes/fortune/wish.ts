// The wish pool, and its prizes, whose addresses the server sends.
import { C } from '../../draw/colours.ts';
import { bean, coin } from '../../draw/currency.ts';
import { framed } from '../../draw/framed.ts';
import { HOARDS } from '../../draw/hoards.ts';
import { icon } from '../../draw/icons.ts';
import { moon } from '../../draw/offers.ts';
import { RC } from '../../draw/recolour.ts';
import { tackle } from '../../draw/rods.ts';
import { waves } from '../../draw/scene.ts';
import { box, disc, group, line, linear, place, spark } from '../../draw/svg.ts';
import { text } from '../../draw/text.ts';
import { warhead } from '../../draw/weapons.ts';
import { each, pic, recipes } from '../../recipe.ts';

const [W, H] = [866, 524];

/**
 * The sky has to look the same on each run, so the places come from the index and not from a
 * random number.
 */
const stars = () =>
  Array.from({ length: 46 }, (_, i) => {
    // Star 5 is at 985 % 866 = 119 and 775 % 380 = 15. The limit of 380 keeps the stars above the
    // waves, which are set at 440 and 478.
    const [x, y] = [(i * 197) % W, (i * i * 31) % 380];
    // Each fifth star, beginning with star 0, is a yellow spark; the others are dots with a radius
    // of 1, 1.5 or 2.
    return i % 5 ? disc(x, y, 1 + (i % 3) * 0.5, '#fff', 'opacity=".7"') : spark(x, y, 7, '#FFF3B0');
  }).join('');

/**
 * The thin line and the spark at its lower end, 498, 45, form a falling star, so move them
 * together. The waves come last, the darker band at 478 in front of the one at 440.
 */
const night = () =>
  linear('dusk', [
    [0, '#1B1466'],
    [0.6, '#4A35B0'],
    [1, '#B06AD8'],
  ]) +
  box(0, 0, W, H, 0, 'url(#dusk)') +
  stars() +
  line('M560 18L500 44', '#fff', 2, 'opacity=".5"') +
  spark(498, 45, 10) +
  moon(56, 46, 28) +
  group(waves(440, '#3FA0F0', '#12307E', 7, 120, 0, W) + waves(478, '#2B7BDC', '#0A2060', 6, 150, 2, W));

/**
 * Each key becomes the last part of a served/wish/ address in the table below, so renaming a key
 * renames the picture. Each function draws for a canvas of 160 by 160, whose middle is 80, 80.
 */
const PRIZES: Record<string, () => string> = {
  // A hoard takes the function that draws one piece, here the bean; the luck prize passes the coin
  // to another hoard in the same way.
  beans: () => place(HOARDS[3](bean), 80, 80, 1.35),
  // The two small stones come first so that the large one in the middle overlaps them, and the
  // hammer lies on top.
  stones: () =>
    icon('gem-stone', 46, 104, 66) +
    icon('gem-stone', 114, 104, 66) +
    icon('gem-stone', 80, 78, 96) +
    icon('hammer', 108, 46, 64),
  rod: () => place(tackle('frg'), 80, 80, 1.4),
  warhead: () => place(group(warhead('gold'), 'rotate(35)'), 80, 78, 1.08),
  luck: () => place(HOARDS[1](coin), 80, 78, 1.35) + icon('four-leaf-clover', 116, 112, 70),
  // The label covers 70 to 152 and 88 to 138, so its middle is 111, 113, where the text (10 yuan)
  // is centred. Move both together.
  credit: () =>
    icon('mobile-phone', 66, 76, 126) +
    box(70, 88, 82, 50, 12, 'url(#coral)', `stroke="${C.ink}" stroke-width="3"`) +
    text('10元', 111, 113, 'cap', { a: 'c', size: 30 }),
  dolphin: () => icon('dolphin', 80, 80, 132, { rc: RC.hue(120) }) + icon('ribbon', 108, 46, 46),
};

/**
 * The card holds no prize, since the prizes are pictures of their own. Its violet panel lies over
 * the top of the inner box and ends at y 229. The two pale discs share a centre and are both
 * translucent, so the light is strongest where they overlap.
 */
export default recipes({
  'fortune/wish/night': pic(W, H, () => framed(W, H, night())),
  'fortune/wish/card': pic(
    200,
    404,
    () =>
      box(0, 0, 200, 404, 20, C.ink) +
      box(3, 3, 194, 398, 17, 'url(#brass)') +
      box(7, 7, 186, 390, 14, 'url(#well)') +
      box(7, 7, 186, 222, 14, 'url(#violet)') +
      disc(100, 134, 80, '#fff', 'opacity=".14"') +
      disc(100, 134, 58, '#fff', 'opacity=".18"') +
      spark(30, 76, 8) +
      spark(172, 196, 10) +
      spark(168, 70, 5),
  ),
  ...each(Object.entries(PRIZES), ([name, draw]) => [`served/wish/${name}`, pic(160, 160, draw)]),
});
