// The novice gift.

import { stage, treasure } from '../../draw/offers.ts';
import { animal } from '../../draw/stars/index.ts';
import { place } from '../../draw/svg.ts';
import { pic, recipes } from '../../recipe.ts';

/**
 * The animal is painted before the gift, which covers it where the two overlap.
 */
export default recipes({
  'giftPack/novice_stage': pic(852, 384, () =>
    stage(
      852,
      384,
      'reef',
      [150, 200],
      animal(213, 180, 88, 180, { rot: -18 }) + place(treasure('wrapped-gift'), 150, 222, 0.88),
    ),
  ),
});
