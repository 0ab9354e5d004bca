/*
 * Builds the node tree of the play field around one GameLayer component. The layer exists before
 * the tree, so that the refs can write each node into it while the tree is created. Hit effects
 * and the task mark reach the layer as functions, not as finished nodes, so it can make a new one
 * whenever it needs it.
 */
import { fadeOut, type Node, type NodeProps, parallel, rotateBy, Sprite, scaleTo, view } from '#engine';
import { GameLayer } from '#fish/View/Game/GameLayer';
import { Frost, Hint, Lock } from './shots.tsx';

/** The flash of a hit. */
const burst =
  (seconds: number, size: number) =>
  ({ node }: Sprite) =>
    node.run(parallel(scaleTo(seconds, size), rotateBy(seconds, 90), fadeOut(seconds)));

/**
 * Grows from scale 0.2 to 0.5 and turns by 90 while it fades out, all within 0.2 seconds.
 */
const ThroughHit = () => <Sprite frame="fx/wave" scale={0.2} ref={burst(0.2, 0.5)} />;
const HarpoonHit = () => <Sprite frame="fx/star" blend="add" scale={1.2} ref={burst(0.4, 3.6)} />;
/** The mark on fish that the current task asks for. */
const TaskSign = () => <Sprite frame="icon/aim" />;

/** The play field. From bottom to top: shadows, fish, bullets and nets, crosshairs, ice. */
export const Field = (props: NodeProps & { ref?: (node: Node) => void }) => {
  const field = new GameLayer();
  field.sparks.bulThroEffect = ThroughHit;
  field.sparks.armsEffect = HarpoonHit;
  field.fish.taskSign = TaskSign;
  // Frost and the hints are siblings of bgLayer, so moving bgLayer leaves them in place. Props are
  // spread before components, so a caller can change the position or size but can't replace the
  // layer.
  return (
    <node name="gameLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} components={[field]}>
      <node name="bgLayer" ref={n => (field.bgLayer = n)}>
        <node name="shadowLayer" ref={n => (field.fish.shadowLayer = n)} />
        <node name="fishLayer" ref={n => (field.fish.fishLayer = n)} />
        <node name="bulletLayer" ref={n => (field.bulletLayer = n)} />
        {[0, 1, 2, 3].map(seat => (
          <Lock ref={lock => (field.aiming.playerLockLayer[seat] = lock)} />
        ))}
      </node>
      <Frost ref={n => (field.freeze.sceneFrozen = n)} />
      <Hint text="鱼币不足，已自动降低炮台倍率" x={view.width / 2} y={150} ref={n => (field.imgHint = n)} />
      <Hint text="鱼币不足，已自动降低炮台威力" x={view.width / 2} y={150} ref={n => (field.imgHintPow = n)} />
    </node>
  );
};
