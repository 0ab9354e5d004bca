import { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import { Celebration, drops, fades, glints, pops, turns } from '../effects/celebration.tsx';

/** An effect that flies from the caught fish to the player. */
export default () => (
  <Celebration
    name="prefab_FreeGame_bingo"
    panel={new FishBinggo()}
    animation="FreeGame_bingo"
    seconds={2.7}
    parts={[
      { name: 'rays', picture: 'kit/burst', blend: 'screen', scale: 0.62, y: 16, keys: [...turns(2.7, 50), ...fades(0)] },
      { name: 'chest', picture: 'games/chest', y: 30, keys: pops() },
      { name: 'word', picture: 'games/word_free', keys: drops(0.15, -30) },
      ...glints([
        [-80, 40],
        [84, 20],
        [0, 96],
      ]),
    ]}
  />
);
