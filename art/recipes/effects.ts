// What flies and bursts over the room.
import { atlas, recipes, same } from '../recipe.ts';

/** A turn of a coin. */
const turning = (metal: string) => atlas(Object.fromEntries([0, 1, 2, 3].map(i => [String(i), same(`coin/${metal}_${i}`)])));

export default recipes({
  'coin/gold': turning('gold'),
  'coin/silver': turning('silver'),
});
