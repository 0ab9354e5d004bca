import {
  Button,
  call,
  fadeTo,
  forever,
  Layout,
  type Motion,
  moveBy,
  type Node,
  type NodeProps,
  parallel,
  Sprite,
  sequence,
  Wave,
  wait,
} from '#engine';
import type { HallScene } from '#fish/HallScene';
import { RoomCard } from '#fish/View/Hall/RoomCard';
import { BlueTitle, Icon, Light, Lock, Plaque, Title } from '#kit';
import { sway } from '#main/Common/Float';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Badges } from './badges';
import { roomPlaces } from './places';

interface Animal {
  frame: string;
  x: number;
  y: number;
  motion?: Motion;
  /** Beats per second. */
  rate?: number;
  right?: boolean;
  turn?: number;
}

/** Until the server's list is here the cards show these. */
const ROOMS: { name: string; mul: string; num: string; coral?: boolean; animals: Animal[] }[] = [
  {
    name: '渔村港湾',
    mul: '50-1000倍炮',
    num: '≥0',
    animals: [
      { frame: 'mermaid', x: 0, y: 96, rate: 0.4, right: true },
      { frame: 'clown', x: 57, y: 10, rate: 1.5 },
      { frame: 'clown', x: -57, y: -6, rate: 1.7, right: true },
    ],
  },
  {
    name: '沿海码头',
    mul: '100-1000倍炮',
    num: '≥5000',
    animals: [
      { frame: 'captain', x: 0, y: 88, motion: 'paddle', rate: 0.4, right: true },
      { frame: 'fish', x: -61, y: -8, rate: 1.9, right: true },
      { frame: 'fish', x: -10, y: -22, rate: 1.7, right: true },
    ],
  },
  {
    name: '海域神殿',
    mul: '500-3000倍炮',
    num: '≥5万',
    coral: true,
    animals: [{ frame: 'dragon', x: 4, y: 70, motion: 'paddle', rate: 0.35 }],
  },
  {
    name: '深海探险',
    mul: '1000-10000倍炮',
    num: '≥10万',
    animals: [
      { frame: 'galleon', x: 0, y: 100, motion: 'still' },
      { frame: 'lantern', x: -55, y: -9, rate: 1.2, right: true },
    ],
  },
];

const Swimmer = ({ frame, x, y, right, turn = 0, motion, rate, phase }: Animal & { phase: number }) => (
  <node x={x} y={y} components={[sway({ dx: 4, dy: 5, turn: 2, period: 4.4, phase })]}>
    <Wave frame={`hall/${frame}`} motion={motion} rate={rate} scaleX={right ? 1 : -1} angle={turn} />
  </node>
);

/** Rises and fades, again and again. */
const Bubble = ({ x, y, size, rest }: { x: number; y: number; size: number; rest: number }) => (
  <Sprite
    frame="kit/bubble"
    x={x}
    y={y}
    scale={size / 64}
    opacity={0}
    ref={s =>
      s.node.run(
        forever(
          sequence(
            wait(rest),
            call(node => node.setPosition(x, y)),
            parallel(moveBy(3, 12 * (rest % 2) - 6, 130), sequence(fadeTo(0.4, 230), wait(1.8), fadeTo(0.8, 0))),
          ),
        ),
      )
    }
  />
);

/** What a card shows; `card` keeps it up to date. */
export const RoomFace = ({ at, card }: { at: number; card: RoomCard }) => {
  const room = ROOMS[at];
  const Name = room.coral ? Title : BlueTitle;
  return (
    <node name={`prefab_room_${at + 1}`}>
      <Sprite frame={`hall/room_${at + 1}`} y={-4} />
      {room.coral && (
        <Sprite
          frame="kit/glow_gold"
          y={86}
          blend="screen"
          ref={s => s.node.run(forever(sequence(fadeTo(1.6, 60), fadeTo(1.6, 140))))}
        />
      )}
      <Bubble x={-60 + 34 * at} y={-20} size={15} rest={0.7 + at * 0.5} />
      <Bubble x={48 - 26 * at} y={-30} size={10} rest={2.1 + at * 0.3} />
      {room.animals.map((animal, i) => (
        <Swimmer {...animal} phase={(at * 0.3 + i * 0.4) % 1} />
      ))}
      <node name="infoBg">
        <node name="lock" active={false} ref={n => (card.lock = n)}>
          <Sprite frame="hall/shade" y={54} width={198} height={278} />
          <Lock y={76} scale={1.4} />
        </node>
        <Sprite frame={room.coral ? 'hall/name_coral' : 'hall/name_blue'} y={-83}>
          <Name text={room.name} size={30} letterSpacing={1} y={2} />
        </Sprite>
        <node name="mulLimit">
          <Light name="mul" text={room.mul} y={-139} size={22} fill={0xffe27a} ref={l => (card.mul = l)} />
          <Layout gap={6} y={-175}>
            <Icon frame="icon/bean" size={27} />
            <Light name="num" text={room.num} size={22} fill={0xffffff} ref={l => (card.num = l)} />
          </Layout>
        </node>
      </node>
      {at === 3 && (
        <node name="no_open" y={80} active={false} ref={n => (card.noOpen = n)}>
          <Plaque text="暂未开放" small width={170} />
        </node>
      )}
    </node>
  );
};

const Card = ({ hall, at, x, y, scale }: { hall: HallScene; at: number; x: number; y: number; scale: number }) => {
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
      <node name="Background">
        <RoomFace at={at} card={card} />
      </node>
      <Button name="tip" x={85} y={177} width={56} height={56} press="scale" onClick={hall.rooms.clickRoomDes} data={String(at)}>
        <Sprite frame="kit/ring_blue" width={42} height={42} />
        <Icon frame="icon/question" size={26} />
      </Button>
    </Button>
  );
};

/** The rooms, placed from the left edge of the window. */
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
