// The prize pool's sign at the top edge of the room.
import { C } from '../../draw/colours.ts';
import { coin } from '../../draw/currency.ts';
import { heap } from '../../draw/props.ts';
import { box, disc, place } from '../../draw/svg.ts';
import { text } from '../../draw/text.ts';
import { pic, recipes } from '../../recipe.ts';

const [W, H] = [350, 92];

/**
 * Thirteen bulbs run from 55 to 295, centred on W / 2 = 175, and both ends are coral. They sit at
 * y 84, halfway along the brass strip between the inner plate's edge at 80 and the brass edge at
 * 88.
 */
const bulbs = Array.from({ length: 13 }, (_, i) => disc(55 + i * 20, 84, 2.6, i % 2 ? '#fff' : C.coral)).join('');

/**
 * The name plate and its text come last because they overlap the sign's upper edge. The light
 * repeats the sign's outer box, moved by 10 and 20, on a canvas that is 20 wider and 40 higher.
 * Place it 10 to the left of the sign and 20 above it and the two outlines meet; the extra room is
 * for the glow. If the sign's box changes, the light's box must change too.
 */
export default recipes({
  'prizePool/sign': pic(
    W,
    H,
    () =>
      box(26, 22, 298, 69, 24, C.ink) +
      box(29, 25, 292, 63, 21, 'url(#brass)') +
      box(37, 33, 276, 47, 15, 'url(#plate)', 'stroke="#6B3206" stroke-width="2"') +
      bulbs +
      place(heap(coin, 5), 28, 62, 0.52) +
      place(heap(coin, 5), W - 28, 62, 0.52) +
      box(110, 2, 130, 34, 13, C.ink) +
      box(112.5, 4.5, 125, 29, 11, 'url(#coral)', `stroke="${C.brass}" stroke-width="2"`) +
      text('黄金奖池', W / 2, 19, 'cap', { a: 'c', size: 22 }),
  ),
  'prizePool/sign_light': pic(W + 20, H + 40, () =>
    box(36, 42, 298, 69, 24, 'none', 'stroke="#FFE62E" stroke-width="14" filter="url(#b4)"'),
  ),
});
