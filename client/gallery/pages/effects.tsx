import { view } from '#engine';
import Room from '#res/game/prefab_game';
import Sea from '#res/game/sea/sea';

/** The room with its sea, for effects above it. */
export default () => {
  const sea = Sea(1);
  sea.setPosition(view.width / 2, 360);
  sea.scaleX = view.width / 1280;
  return (
    <node anchorX={0} anchorY={0} width={view.width} height={view.height}>
      {sea}
      {Room()}
    </node>
  );
};
