import { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import { Celebration, drops, fades, pops, turns } from '../../effects/celebration.tsx';

/** A spinning helm in front of the turret of the player who has called a ship. */
export default () => (
  <Celebration
    name="prefab_hdbz_zhaohuan"
    panel={new FishBinggo()}
    seconds={4}
    parts={[
      { name: 'rays', picture: 'kit/burst', blend: 'screen', scale: 0.45, y: 16, keys: [...turns(4, -30), ...fades(0)] },
      { name: 'helm', picture: 'pirates/helm', y: 16, keys: [...pops(0, 0.85), ...turns(4, -200)] },
      { name: 'word', picture: 'pirates/word_call', keys: drops(0.2, -26) },
    ]}
  />
);
