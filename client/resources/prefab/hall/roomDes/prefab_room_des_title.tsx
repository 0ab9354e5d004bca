/*
 * Builds the heading strip of the room guide, whose caption label goes to HallRoomDesTitle so it
 * can be changed.
 */
import { HallRoomDesTitle } from '#fish/View/Hall/RoomDes/HallRoomDesTitle';
import { Plaque } from '#kit';

export default () => {
  const head = new HallRoomDesTitle();
  return (
    <node name="prefab_room_des_title" width={760} height={52} components={[head]}>
      <Plaque text="房间说明" tone="blue" small caption={l => (head.title = l)} />
    </node>
  );
};
