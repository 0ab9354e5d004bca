/*
 * Names the pictures of the lantern riddle game and gives each its size: the night scene, the
 * scroll, the two verdict marks and the title.
 */
import { night, scroll, verdict } from '../../draw/games/lanterns.ts';
import { centred, lettering } from '../../draw/games/things.ts';
import { pic, recipes } from '../../recipe.ts';

/**
 * Both verdicts come from one function and have the same canvas, so one can take the place of the
 * other without a shift.
 */
export default recipes({
  'riddle/night': pic(1000, 600, night),
  'riddle/scroll': centred(710, 204, scroll),
  'riddle/right': centred(56, 56, () => verdict(true)),
  'riddle/wrong': centred(56, 56, () => verdict(false)),
  'riddle/word': lettering('猜灯谜', 70),
});
