import { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import { Celebration, drops, fades, flashes, pops, turns } from '../effects/celebration.tsx';

/** A shot went through an armour. */
export default () => {
  const panel = new FishBinggo();
  panel.removeFinish = true;
  return (
    <Celebration
      name="prefab_Bingo5"
      panel={panel}
      seconds={2.2}
      parts={[
        { name: 'rays', picture: 'kit/burst', blend: 'screen', scale: 0.6, keys: [...turns(2.2), ...fades(0)] },
        { name: 'flash', picture: 'fx/star', blend: 'add', opacity: 0, keys: flashes(0, 1, 7, 0.35) },
        { name: 'word', picture: 'word/crit', keys: [...drops(0, 46), ...pops(0)] },
        { name: 'amount', y: -40, keys: pops(0.15), holds: <node name="numNode" ref={n => (panel.numNode = n)} /> },
      ]}
    />
  );
};
