import { Sprite } from '#engine';
import { PirateShipBingo } from '#fish/View/Game/pirateTreasure/PirateShipBingo';
import { Gold } from '#kit';
import { Grand } from '../../effects/grand.tsx';

/** The win of a pirate ship. */
export default () => {
  const panel = new PirateShipBingo();
  const score = <Gold name="scoreNode" size={26} ref={l => (panel.scoreNode = l)} />;
  const chest = (
    <node>
      {[-150, 150].map(x => (
        <Sprite frame="pirates/helm" x={x} y={10} />
      ))}
      <Sprite frame="pirates/chest" scale={1.2} />
    </node>
  );
  const tree = (
    <Grand
      name="prefab_hdbz"
      panel={panel}
      seconds={4}
      stays={3.8}
      digits={0.58}
      word="pirates/word_win"
      holds={chest}
      winner={score}
    />
  );
  // the panel closes after a time, not at the end of its animation
  panel.removeFinish = false;
  return tree;
};
