/*
 * Draws the room cards and the badges on one layer whose origin is the left edge. A single result
 * of `roomPlaces` supplies all positions, so cards and badges fit together. Each card puts its
 * Button into `hall.rooms.roomList`, and `hall.rooms` also handles the clicks.
 */
import { Button, type Node, type NodeProps, Sprite } from '#engine';
import type { HallScene } from '#fish/HallScene';
import { RoomCard } from '#fish/View/Hall/RoomCard';
import { Icon } from '#kit';
import { WindowUtil } from '#main/Util/WindowUtil';
import Room1 from '../prefab/hall/prefab_room_1.tsx';
import Room2 from '../prefab/hall/prefab_room_2.tsx';
import Room3 from '../prefab/hall/prefab_room_3.tsx';
import Room4 from '../prefab/hall/prefab_room_4.tsx';
import { Badges } from './badges.tsx';
import { roomPlaces } from './places.ts';

/**
 * The index links a face to its position, its name and its slot in `roomList`. Each position from
 * `roomPlaces` needs an entry, otherwise the call of `FACES[at]` throws.
 */
const FACES = [Room1, Room2, Room3, Room4];

/**
 * The two buttons number the room differently: for the third room, the card sends "3" and the
 * question mark sends "2".
 */
const Card = ({ hall, at, x, y, scale }: { hall: HallScene; at: number; x: number; y: number; scale: number }) => {
  // The same instance is a component of the button and is passed to the face, so what the face
  // stores in it belongs to this button.
  const card = new RoomCard();
  return (
    <Button
      name={`room_${at + 1}`}
      x={x / WindowUtil.SCALE_X}
      y={y}
      width={222}
      height={410}
      scale={scale}
      press="scale"
      onClick={hall.rooms.onClickRoom}
      data={String(at + 1)}
      components={[card]}
      ref={b => (hall.rooms.roomList[at] = b)}
    >
      <node name="Background">{FACES[at]({ card })}</node>
      <Button name="tip" x={85} y={177} width={56} height={56} press="scale" onClick={hall.rooms.clickRoomDes} data={String(at)}>
        <Sprite frame="kit/ring_blue" width={42} height={42} />
        <Icon frame="icon/question" size={26} />
      </Button>
    </Button>
  );
};

/** The list of rooms. Positions are relative to the left edge of the window. */
export const Rooms = ({ hall, ...props }: NodeProps & { hall: HallScene; ref: (node: Node) => void }) => {
  const { cards, badges, y, scale } = roomPlaces();
  return (
    <node name="touchLayer" anchorX={0} height={720} {...props}>
      {cards.map((x, at) => (
        <Card hall={hall} at={at} x={x} y={y} scale={scale} />
      ))}
      <Badges hall={hall} at={badges} />
    </node>
  );
};
