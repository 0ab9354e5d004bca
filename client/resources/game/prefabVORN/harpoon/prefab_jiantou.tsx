import { forever, moveBy, Sprite, sequence } from '#engine';
import { Hud } from '#kit';

const swipes = ({ node }: Sprite) => node.run(forever(sequence(moveBy(0.7, 110, 0), moveBy(0.7, -110, 0))));

/** The arrow that shows the direction of the harpoon. */
export default () => (
  <node name="prefab_jiantou">
    <Sprite frame="kit/arrow_left" x={-105} y={92} scale={0.8} />
    <Sprite frame="kit/arrow_right" x={105} y={92} scale={0.8} />
    <Sprite frame="guide/hand" x={-50} y={78} scale={0.7} ref={swipes} />
    <Sprite frame="kit/prompt" width={400} height={42} />
    <Hud text="滑动调整方向 松开手指发射" size={23} />
  </node>
);
