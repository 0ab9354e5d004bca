import { Sprite, view } from '#engine';
import Room from '#res/game/prefab_game';

/** The room with four players and fish. The samples decide what happens. */
export default () => (
  <node anchorX={0} anchorY={0} width={view.width} height={view.height}>
    <Sprite frame="room/reef/water" x={view.width / 2} y={360} width={view.width} height={720} />
    {Room()}
  </node>
);
