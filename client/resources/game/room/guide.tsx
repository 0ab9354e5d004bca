/*
 * Builds the tutorial overlay: a shade over the window, four hidden copies of a turret and a
 * tapping hand with a tip in the middle. The refs push the parts of each copy into lists of
 * ForceGuideFire. The copies are created in the order of their places, so the index in each list
 * is the place.
 */
import { fadeTo, forever, type Node, type NodeProps, Sprite, sequence, view } from '#engine';
import { ForceGuideFire } from '#fish/View/NewPlayerGuide/ForceGuideFire';
import { Gold, Shade } from '#kit';
import { WindowUtil } from '#main/Util/WindowUtil';
import { TappingHand } from './hand.tsx';

/** A copy of the player's turret for the tutorial. */
const Turret = ({ place, guide }: { place: number; guide: ForceGuideFire }) => {
  // Places 0 and 1 are at the bottom, 0 and 3 on the left. Place 2 gives up = -1 and side = -1:
  // the turret is turned by 180, the multiplier plate is at y 43 and spPow at -58, 34.
  const up = place < 2 ? 1 : -1;
  const side = place === 0 || place === 3 ? 1 : -1;
  return (
    <node name={`role_${place}`} scale={WindowUtil.SCALE_FIT} active={false} ref={n => guide.roles.push(n)}>
      <Sprite
        frame="guide/spot"
        width={400}
        height={400}
        blend="screen"
        ref={s => s.node.run(forever(sequence(fadeTo(0.8, 150), fadeTo(0.8, 255))))}
      />
      <Sprite frame="turret/base_own" />
      <node name="turret" angle={up > 0 ? 0 : 180} scale={1.08} ref={n => guide.turrets.push(n)} />
      <Sprite frame="room/multiple_own" y={up * -43}>
        <node name="mulNode" scale={0.88} ref={n => guide.mulNode.push(n)} />
      </Sprite>
      <Sprite name="spPow" x={side * 58} y={up * -34} ref={s => guide.spPow.push(s)} />
    </node>
  );
};

/** Shows a new player how to fire. */
export const FireGuide = (props: NodeProps & { ref?: (node: Node) => void }) => {
  const guide = new ForceGuideFire();
  const { width, height } = view;
  const scale = WindowUtil.SCALE_FIT;
  return (
    <node name="fireGuideLayer" anchorX={0} anchorY={0} width={width} height={height} {...props} components={[guide]}>
      <Shade x={width / 2} y={height / 2} opacity={150} />
      {[0, 1, 2, 3].map(place => (
        <Turret place={place} guide={guide} />
      ))}
      <node x={width / 2} y={height / 2} scale={scale}>
        <Sprite frame="kit/prompt" name="tip" y={-72} width={560} height={64}>
          <Gold text="点击海面，炮台就会开火" size={28} />
        </Sprite>
        <TappingHand name="handNode" />
      </node>
    </node>
  );
};
