import Room from '#res/game/prefab_game';
import Sea from '#res/game/room/sea';

/** The table with its sea, for what flies over it. */
export default () => {
  const sea = Sea(1);
  sea.setPosition(640, 360);
  return (
    <node anchorX={0} anchorY={0} width={1280} height={720}>
      {sea}
      {Room()}
    </node>
  );
};
