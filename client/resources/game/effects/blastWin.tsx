import type { FishBinggo } from '#fish/View/Game/Binggo/FishBinggo';
import { Celebration, drops, fades, flashes, glints, IN_MIDDLE, pops, turns } from './celebration.tsx';

/** A warhead over its blast, and the amount. */
export const BlastWin = ({
  name,
  panel,
  seconds,
  children,
}: {
  name: string;
  panel: FishBinggo;
  seconds: number;
  children?: unknown;
}) => {
  panel.removeFinish = true;
  return (
    <Celebration
      name={name}
      panel={panel}
      seconds={seconds}
      place={IN_MIDDLE}
      parts={[
        { name: 'rays', picture: 'kit/burst', blend: 'screen', scale: 1.3, y: 40, keys: [...turns(seconds), ...fades(0)] },
        { name: 'wave', picture: 'fx/wave', blend: 'add', y: 40, opacity: 0, keys: flashes(0, 0.4, 4, 0.6) },
        { name: 'fire', picture: 'fx/explosion', y: 40, keys: pops(0, 1.25) },
        { name: 'warhead', picture: 'common/propVORN/prop_whg_vorn', y: 44, keys: pops(0.1, 1.6) },
        { name: 'word', picture: 'word/harvest', keys: drops(0.2, 170) },
        { name: 'amount', y: -90, keys: pops(0.3), holds: <node name="numNode" ref={n => (panel.numNode = n)} /> },
        ...glints([
          [-150, 110],
          [164, 70],
          [-170, -40],
        ]),
      ]}
    >
      {children}
    </Celebration>
  );
};
