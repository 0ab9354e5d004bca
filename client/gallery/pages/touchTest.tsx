/*
 * Builds a page where one script follows touches across the whole view while another backs a
 * button and a log label. Both script objects are made before the JSX, because the ref callbacks
 * hand them the nodes and widgets they work on.
 */
import { Sprite, view } from '#engine';
import { Helloworld } from '#fish/Tools/Helloworld';
import { TouchTestScript } from '#fish/Tools/TouchTestScript';
import { BlueButton, Hud } from '#kit';

/** Touch anywhere to see the path of a shot. The buttons write to the log. */
export default () => {
  // The node that carries this script has anchor 0 and sits at minus half the view size, so
  // positions inside it count from a corner of the view.
  const ray = new TouchTestScript();
  const hello = new Helloworld();
  return (
    <node name="touchTest" components={[hello]}>
      <Sprite frame="room/reef/water" width={view.width} height={view.height} />
      <node
        x={-view.width / 2}
        y={-view.height / 2}
        anchorX={0}
        anchorY={0}
        width={view.width}
        height={view.height}
        components={[ray]}
      >
        <Sprite frame="kit/arrow_up" x={640} y={40} ref={s => (ray.testNode = s.node)} />
      </node>
      <Hud y={300} size={32} ref={l => (hello.label = l)} />
      <BlueButton text="点一下" data="hello" y={236} onClick={hello.onClick} ref={b => (hello.button = b)} />
    </node>
  );
};
