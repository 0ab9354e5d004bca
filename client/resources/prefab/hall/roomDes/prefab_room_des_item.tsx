import { Sprite } from '#engine';
import { HallRoomDesItem } from '#fish/View/Hall/RoomDes/HallRoomDesItem';
import { Body, Heading, Row } from '#kit';

const WIDTH = 404;
const TEXT = 80 - WIDTH / 2;

/** A card with the description of a room. Its origin is 45 units to the left of its centre. */
export default () => {
  const item = new HallRoomDesItem();
  const line = { align: 'left', x: TEXT, width: WIDTH / 2 - TEXT - 8, overflow: 'shrink' } as const;
  return (
    <node name="prefab_room_des_item" components={[item]}>
      <Row width={WIDTH} height={88} x={45}>
        <Sprite name="icon" x={42 - WIDTH / 2} scale={1.08} ref={s => (item.icon = s)} />
        <Heading name="title" size={24} y={18} height={34} {...line} ref={l => (item.title = l)} />
        <Body name="des" size={18} y={-18} height={28} {...line} ref={l => (item.des = l)} />
      </Row>
    </node>
  );
};
