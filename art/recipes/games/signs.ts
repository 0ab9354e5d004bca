// Signs that show the other players at the table that somebody plays a mini-game.
import { lantern } from '../../draw/games/lanterns.ts';
import { centred, chest, lettering } from '../../draw/games/things.ts';
import { each, recipes } from '../../recipe.ts';

/**
 * The three lanterns share one size, so they can replace each other in place; the one that is out
 * gets a palette of grey blues. The list of words runs from first to third prize, so its order
 * decides which text becomes word_1. The chest is the same drawing, at the same size, as the
 * broken box in elves.ts.
 */
export default recipes({
  'riddle/lantern': centred(140, 250, () => lantern('谜')),
  'riddle/lantern_lit': centred(140, 250, () => lantern('福')),
  'riddle/lantern_out': centred(140, 250, () => lantern('', ['#A8B8D8', '#6A7AA8', '#46507C'])),
  ...each(['灯谜一等奖', '灯谜二等奖', '灯谜三等奖'], (words, i) => [`riddle/word_${i + 1}`, lettering(words, 42)]),
  'riddle/word_right': lettering('猜对啦', 40),
  'riddle/word_wrong': lettering('猜错了', 40, true),
  'games/chest': centred(134, 132, () => chest(true)),
  'games/word_free': lettering('免费游戏', 44),
  'games/word_playing': lettering('游戏中', 30),
});
