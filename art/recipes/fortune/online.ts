// Online money: the banner of the month's gift.
import { C } from '../../draw/colours.ts';
import { burst } from '../../draw/controls.ts';
import { bean, coin } from '../../draw/currency.ts';
import { framed } from '../../draw/framed.ts';
import { pouch } from '../../draw/props.ts';
import { box, linear, spark } from '../../draw/svg.ts';
import { word } from '../../draw/text.ts';
import { pic, recipes } from '../../recipe.ts';

/**
 * On the banner the burst lies behind the pouch, and the coins and beans come after it so that
 * they overlap its foot. The dark panel starts at 646 and keeps a margin of 12 to the top, right
 * and bottom edges; the words 月度礼金 (monthly gift money) stay to its left. The reel is an empty
 * window: its gradient goes from dark to light and back to dark, which makes the flat box look
 * like a round drum.
 */
export default recipes({
  'fortune/online/banner': pic(850, 190, () =>
    framed(
      850,
      190,
      linear('gift', [
        [0, '#F8553F'],
        [1, '#A3162B'],
      ]) +
        box(0, 0, 850, 190, 0, 'url(#gift)') +
        burst(92, 100, 190, 14, '#FFD9A0', 0.5) +
        pouch(92, 92, 68) +
        coin(36, 156, 20) +
        bean(142, 156, 20) +
        coin(112, 168, 15) +
        bean(66, 170, 15) +
        spark(30, 40, 13) +
        spark(158, 34, 9) +
        word('月度礼金', 316, 42, 40) +
        box(646, 12, 192, 166, 14, C.night, 'opacity=".45"'),
    ),
  ),
  'fortune/online/reel': pic(
    54,
    74,
    () =>
      linear('reel', [
        [0, '#061A3D'],
        [0.5, '#1A5FB0'],
        [1, '#061A3D'],
      ]) +
      box(0, 0, 54, 74, 10, C.ink) +
      box(2, 2, 50, 70, 8, 'url(#brass)') +
      box(5.5, 5.5, 43, 63, 5, 'url(#reel)'),
  ),
});
