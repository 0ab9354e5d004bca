// The background on which the shop demonstrates a turret's shots.
import { stage } from '../../draw/offers.ts';
import { pic, recipes } from '../../recipe.ts';

export default recipes({ 'shop/range': pic(268, 392, () => stage(268, 392, 'reef', [134, 300])) });
