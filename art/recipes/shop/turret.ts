// Where a turret of the shop shows its shots.
import { stage } from '../../draw/offers.ts';
import { pic, recipes } from '../../recipe.ts';

export default recipes({ 'shop/range': pic(268, 392, () => stage(268, 392, 'reef', [134, 300])) });
