import { PirateShipBingo } from '#fish/View/Game/pirateTreasure/PirateShipBingo';
import { Gold } from '#kit';
import { Celebration, drops, fades, glints, IN_MIDDLE, pops, turns } from '../../effects/celebration.tsx';

export default () => {
  const panel = new PirateShipBingo();
  return (
    <Celebration
      name="prefab_hdbz"
      panel={panel}
      seconds={4}
      place={{ ...IN_MIDDLE, scale: 0.9 }}
      parts={[
        { name: 'rays', picture: 'kit/burst', blend: 'screen', scale: 1.3, y: 60, keys: [...turns(4), ...fades(0)] },
        { name: 'helm', picture: 'pirates/helm', x: -140, y: 90, keys: [...pops(0.15), ...turns(4, 60)] },
        { name: 'helm2', picture: 'pirates/helm', x: 140, y: 90, keys: [...pops(0.15), ...turns(4, -60)] },
        { name: 'chest', picture: 'pirates/chest', y: 110, keys: pops() },
        { name: 'band', picture: 'kit/award_band', y: -100, keys: fades(0.1) },
        { name: 'word', picture: 'pirates/word_win', keys: drops(0.2, 14) },
        { name: 'amount', y: -66, keys: pops(0.1), holds: <node name="numNode" ref={n => (panel.numNode = n)} /> },
        {
          name: 'score',
          y: -108,
          keys: fades(0.6),
          holds: <Gold name="scoreNode" anchorY={1} size={26} ref={l => (panel.scoreNode = l)} />,
        },
        ...glints([
          [-90, 170],
          [100, 150],
          [-190, 30],
          [180, 20],
        ]),
      ]}
    />
  );
};
