import { FishBinggoOne } from '#fish/View/Game/Binggo/FishBinggoOne';
import { Amount, AT_TURRET, Celebration, drops, fades, glints, pops, turns } from '../effects/celebration.tsx';

/** A large fish: a heap of coins and what it is worth. */
export default () => {
  const panel = new FishBinggoOne();
  panel.removeFinish = true;
  return (
    <Celebration
      name="prefab_bingo1_B"
      panel={panel}
      seconds={2.4}
      place={AT_TURRET}
      parts={[
        { name: 'rays', picture: 'kit/burst', blend: 'screen', scale: 0.62, y: 34, keys: [...turns(2.4), ...fades(0)] },
        { name: 'coins', picture: 'coin/heap', y: 44, keys: pops(0, 1.3) },
        { name: 'word', picture: 'word/harvest', scale: 0.66, keys: drops(0.2, 118) },
        { name: 'amount', y: -36, keys: pops(0.3, 0.75), holds: <Amount panel={panel} /> },
        ...glints([
          [-100, 60],
          [108, 30],
          [-70, -20],
        ]),
      ]}
    />
  );
};
