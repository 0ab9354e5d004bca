import { Sprite, view } from '#engine';
import { ExitTip } from '#fish/View/Game/Exit/ExitTip';
import { PropCard } from '../../common/widgets.tsx';

/** The origin is the lower left corner of the window, because the position is set in window coordinates. */
export default () => {
  const tip = new ExitTip();
  tip.needEnterAnim = false;
  return (
    <node name="prefab_result_prop_info" anchorX={0} anchorY={0} width={view.width} height={view.height} components={[tip]}>
      <node name="container" width={330} height={112} ref={n => (tip.container = n)}>
        <Sprite frame="kit/row" width={338} height={120} />
        <PropCard of={tip} x={-60} width={212} />
      </node>
    </node>
  );
};
