// The novice gift.
import { icon } from '../../draw/icons.ts';
import { stage, treasure } from '../../draw/offers.ts';
import { place } from '../../draw/svg.ts';
import { pic, recipes } from '../../recipe.ts';

export default recipes({
  'giftPack/novice_stage': pic(852, 384, () =>
    stage(
      852,
      384,
      'reef',
      [150, 200],
      icon('dolphin', 196, 92, 130, { flip: true, rot: 8 }) + place(treasure('wrapped-gift'), 150, 222, 0.88),
    ),
  ),
});
