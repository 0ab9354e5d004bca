/*
 * Builds a two-second celebration with beams, a flash, a word and the amount won. Parts later in
 * the list are drawn over earlier ones, so the flare covers the amount.
 */
import { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import { Amount, beams, Celebration, drops, flashes, pops } from '../effects/celebration.tsx';

/** Shown when a shot breaks through the armour of a fish. */
export default () => {
  // The same panel goes to Celebration and to Amount, so the number shown belongs to the panel
  // that runs the effect.
  const panel = new FishBinggo();
  panel.removeFinish = true;
  return (
    <Celebration
      name="prefab_Bingo5"
      panel={panel}
      seconds={2}
      parts={[
        ...beams(12, 2, { y: 40, size: 0.5 }),
        { name: 'flash', picture: 'fx/star', blend: 'add', y: 40, opacity: 0, keys: flashes(0, 1, 7, 0.35) },
        { name: 'word', picture: 'word/crit', keys: [...drops(0, 68), ...pops(0)] },
        { name: 'amount', keys: pops(0.15, 0.86), holds: <Amount panel={panel} /> },
        { name: 'flare', picture: 'win/flare', blend: 'add', y: 26, opacity: 0, keys: flashes(0.3, 0.4, 1.3, 0.5) },
      ]}
    />
  );
};
