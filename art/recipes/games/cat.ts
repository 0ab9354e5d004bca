// The cat itself, which also sits at the seats; the rest of its game is in shrine.ts.
import { catBody, catHead, catPaw } from '../../draw/games/cat.ts';
import { centred, lettering } from '../../draw/games/things.ts';
import { each, recipes } from '../../recipe.ts';

export default recipes({
  'cat/body': centred(280, 216, catBody),
  'cat/paw': centred(120, 200, catPaw),
  ...each(['calm', 'glad', 'sad'] as const, mood => [`cat/head_${mood}`, centred(226, 204, () => catHead(mood))]),
  'cat/word_playing': lettering('招财中', 34),
  'cat/word_won': lettering('招财进宝', 40),
  'cat/word_lost': lettering('招财失败', 36, true),
});
