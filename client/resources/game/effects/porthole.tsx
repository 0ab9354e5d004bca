import { resources, Sprite } from '#engine';
import type { FishBinggoTwoStepTwo } from '#fish/View/Game/Binggo/FishBinggoTwoStepTwo';
import { Amount, AT_TURRET, Celebration, drops, fades, glints, pops, turns } from './celebration.tsx';

/** The caught animal in a porthole, with its worth below. */
export const Porthole = ({ name, panel, glass }: { name: string; panel: FishBinggoTwoStepTwo; glass: string }) => {
  panel.removeFinish = true;
  // the pages of the animals come with the panel
  for (const animal of ['308', '370', 'crown_501', 'crown_557']) resources.frame(`game/binggoVORN/fish_bingo_${animal}_vorn`);
  return (
    <Celebration
      name={name}
      panel={panel}
      seconds={2.8}
      place={AT_TURRET}
      parts={[
        { name: 'rays', picture: 'kit/burst', blend: 'screen', scale: 0.74, y: 36, keys: [...turns(2.8), ...fades(0)] },
        { name: 'glass', picture: glass, y: 40, keys: pops(0, 0.62) },
        {
          name: 'animal',
          y: 44,
          keys: pops(0.1),
          holds: <Sprite name="fishIcon" frame={null} width={158} height={158} ref={s => (panel.fishIcon = s)} />,
        },
        { name: 'word', picture: 'word/harvest', scale: 0.6, keys: drops(0.2, 126) },
        { name: 'amount', y: -40, keys: pops(0.3, 0.8), holds: <Amount panel={panel} /> },
        ...glints([
          [-88, 70],
          [92, 40],
          [-96, -10],
        ]),
      ]}
    />
  );
};
