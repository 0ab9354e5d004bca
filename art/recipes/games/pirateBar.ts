/*
 * Draws two small icons of whole ships, one for each livery, for the pirates' game.
 */
import { LIVERIES, wholeShip } from '../../draw/games/ships.ts';
import { centred } from '../../draw/games/things.ts';
import { each, recipes } from '../../recipe.ts';

/**
 * The id, 1 or 2, picks the livery and also goes into the name. The large icons in treasure.ts
 * draw the same ships at 0.72, four times this scale.
 */
export default recipes(
  each([1, 2], id => [
    `game/pirateTreasure/pirTre_call_small_icon_${id}_vorn`,
    centred(84, 66, () => wholeShip(LIVERIES[id]), 0.18),
  ]),
);
