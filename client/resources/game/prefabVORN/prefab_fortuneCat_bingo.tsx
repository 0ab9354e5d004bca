/*
 * Shows the cat game above a turret: the cat while playing, then a win or a loss. FortuneCatBingo
 * gets the figure to switch its animations, and a node for the number.
 */
import { FortuneCatBingo } from '#fish/View/Game/FortuneCat/FortuneCatBingo';
import { drops, Figure, fades, type Keys, pops, turns } from '../effects/celebration.tsx';
import { acting, catParts } from '../games/cat.tsx';

/**
 * The parts and the pop of the start animation share this scale, so the cat doesn't jump when the
 * calm animation follows.
 */
const SIZE = 0.42;
/**
 * Shows a part that is hidden at rest.
 */
const SEEN: Keys = [{ at: 0, opacity: 255 }];
/**
 * Fades a part out during the last 0.3 seconds before at: goes(3.6) holds until 3.3. The callers
 * pass the length of their animation.
 */
const goes = (at: number): Keys => [
  { at: at - 0.3, opacity: 255 },
  { at, opacity: 0 },
];

export default () => {
  const bingo = new FortuneCatBingo();
  // The number's node is outside the figure, so the fade of the part "all" doesn't reach it.
  return (
    <node name="prefab_fortuneCat_bingo" components={[bingo]}>
      <Figure
        first="FortuneCat_ingame"
        parts={[
          { name: 'all' },
          { name: 'rays', parent: 'all', picture: 'kit/burst', blend: 'screen', y: 40, scale: 0.6, opacity: 0 },
          ...catParts({ parent: 'all', y: 30, scale: SIZE }),
          ...['playing', 'won', 'lost'].map(name => ({ name, parent: 'all', picture: `cat/word_${name}`, y: -30, opacity: 0 })),
        ]}
        animations={{
          FortuneCat_ingame_start: acting('glad', 0.4, { cat: pops(0, SIZE), playing: fades(0) }),
          FortuneCat_ingame: acting('calm', 1.2, { playing: SEEN }),
          FortuneCat_bingo: acting('glad', 3.6, {
            cat: pops(0, 0.5),
            rays: [...turns(3.6), ...SEEN],
            won: drops(0.2, 108),
            all: goes(3.6),
          }),
          FortuneCat_bingo_lose: acting('sad', 3, { lost: SEEN, all: goes(3) }),
        }}
        ref={figure => (bingo.dragAction = figure)}
      />
      <node name="numNode" y={-42} ref={n => (bingo.numNode = n)} />
    </node>
  );
};
