/*
 * Turns two imported drawings into recipes with fixed picture sizes.
 */
import { flame, hall } from '../../draw/seaGod/temple.ts';
import { pic, recipes } from '../../recipe.ts';

export default recipes({
  'seaTemple/hall': pic(1280, 720, hall),
  'seaTemple/flame': pic(80, 120, flame),
});
