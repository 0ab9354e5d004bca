/*
 * Draws the trophy and the plate of the rankings; the plate is three boxes, each smaller than the
 * last, so ink and brass stay visible as borders.
 */
import { C } from '../../draw/colours.ts';
import { icon } from '../../draw/icons.ts';
import { box, spark } from '../../draw/svg.ts';
import { pic, recipes } from '../../recipe.ts';

export default recipes({
  'rank/cup': pic(150, 140, () => icon('trophy', 75, 70, 112, { f: 'goldL' }) + spark(20, 36, 11) + spark(130, 92, 8)),
  'rank/pool': pic(
    72,
    70,
    () => box(1, 1, 70, 68, 18, C.ink) + box(3, 3, 66, 64, 16, 'url(#brass)') + box(7, 7, 58, 56, 12, 'url(#plate)'),
    22,
  ),
});
