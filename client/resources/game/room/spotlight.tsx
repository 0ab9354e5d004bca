/*
 * Builds a dark shade with a round hole and a label with an arrow, and gives both to
 * TurretLocationTip.
 */
import { Mask, type Node, Sprite } from '#engine';
import { TurretLocationTip } from '#fish/View/Game/Tips/TurretLocationTip';
import { Gold, Shade } from '#kit';

/** Darkens everything except the player's turret. Touches pass through. */
export const Spotlight = ({ scale, ref }: { scale: number; ref: (tip: TurretLocationTip) => void }) => {
  const tip = new TurretLocationTip();
  // The scale goes into the size of the hole, not into the mask's node, because scaling the node
  // would also shrink the shade inside it.
  const hole = 190 * scale;
  ref(tip);
  return (
    <node name="myTurretLocationLayer" z={100} active={false} components={[tip]}>
      <Mask name="mask" shape="ellipse" inverted width={hole} height={hole} ref={m => (tip.maskNode = m.node)}>
        <Shade width={3600} height={1500} opacity={170} />
      </Mask>
      <node name="locationTip" scale={scale} ref={(n: Node) => (tip.tipLabel = n)}>
        <Gold text="这是您的炮台" size={30} y={44} />
        <Sprite frame="kit/arrow_down" />
      </node>
    </node>
  );
};
