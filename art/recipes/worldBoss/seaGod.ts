// The parts of the sea god, his stones and his lightning.
import { type PieceName, RIG } from '../../../client/resources/game/worldBoss/rig.ts';
import * as God from '../../draw/seaGod/figure.ts';
import { bolt, signs } from '../../draw/seaGod/temple.ts';
import { disc, line, place } from '../../draw/svg.ts';
import { each, pic, recipes } from '../../recipe.ts';

function cut(name: PieceName, draw: () => string) {
  // The box comes from the same rig that the client uses. Moving the drawing by -left, -top puts
  // the corner of the box at 0, 0.
  const [left, top, width, height] = RIG[name].box;
  return pic(width, height, () => place(draw(), -left, -top));
}
/**
 * A plain object made from the module's exports, so that a piece is found by its name.
 */
const drawings = { ...God };
/**
 * The face is left out because it needs a mood and gets four pictures of its own. Any other piece
 * in RIG needs a drawing of the same name.
 */
const pieces = Object.keys(RIG).filter(name => name !== 'face') as Exclude<PieceName, 'face'>[];

const whirl = () =>
  disc(32, 32, 27, 'url(#dome)', 'stroke="#BFF0FF" stroke-width="2"') +
  line('M32 32c-6-6 2-14 10-8s4 22-10 22S10 32 16 20M32 32c6 6-2 10-7 6', '#fff', 3, 'opacity=".85"');

/**
 * For the bolts, 3 and 8 are seeds, while the file names count 0 and 1.
 */
export default recipes({
  ...each(pieces, name => [`seaGod/${name}`, cut(name, drawings[name])]),
  ...each(['calm', 'rage', 'hurt', 'weary'] as const, mood => [`seaGod/face_${mood}`, cut('face', () => God.face(mood))]),
  ...each([0, 1, 2], colour => [`seaGod/stone_${colour}`, pic(72, 72, () => God.stone(colour, 36, 36, 30))]),
  ...each([3, 8], (seed, i) => [`seaGod/bolt_${i}`, pic(200, 520, () => bolt(seed))]),
  'seaGod/whirl': pic(64, 64, whirl),
  'seaGod/signs': pic(480, 480, () => place(signs(228), 240, 240)),
});
