// The ships at sea, and what celebrates their voyage.
import { hull, LIVERIES, rigging, wake } from '../../draw/games/ships.ts';
import { centred, chest, lettering } from '../../draw/games/things.ts';
import { helm } from '../../draw/props.ts';
import { place } from '../../draw/svg.ts';
import { each, recipes } from '../../recipe.ts';

/**
 * Each ship is split into rigging and hull, which take the same livery by id and share the width
 * of 480. Their canvases differ in height, so the rigging is moved down by 72 and the hull up by
 * 36; a change to either offset shifts that part against the other. The chest is the open form of
 * the shared one, enlarged 1.8 times. The captions say "set sail" and "pirates' treasure".
 */
export default recipes({
  ...each([1, 2], id => [`pirates/rigging_${id}`, centred(480, 270, () => place(rigging(LIVERIES[id]), 0, 72))]),
  ...each([1, 2], id => [`pirates/hull_${id}`, centred(480, 200, () => place(hull(LIVERIES[id]), 0, -36))]),
  'pirates/wake': centred(460, 100, () => place(wake(), 0, -100)),
  'pirates/helm': centred(140, 140, () => helm(0, 0, 62)),
  'pirates/chest': centred(250, 240, () => place(chest(true), 0, 6), 1.8),
  'pirates/word_call': lettering('扬帆起航', 40),
  'pirates/word_win': lettering('海盗宝藏', 66),
});
