/*
 * Builds the face of a room's card from a short description of the room: picture, bubbles,
 * animals, name and limits. The parts that change later, such as the lock and the two labels, go
 * to a RoomCard through refs. The text written here is thus only the first state, which the card
 * can replace.
 */
import { call, fadeTo, forever, Layout, type Motion, moveBy, parallel, Sprite, sequence, Wave, wait } from '#engine';
import { ROOM_NAME } from '#fish/Core/AppDef';
import { RoomCard } from '#fish/View/Hall/RoomCard';
import { BlueTitle, Icon, Light, Lock, Plaque, Title } from '#kit';
import { sway } from '#main/Common/Float';

export interface Animal {
  frame: string;
  x: number;
  y: number;
  motion?: Motion;
  /** Movements per second. */
  rate?: number;
  /**
   * If it is not set, the picture is mirrored with a scaleX of -1.
   */
  right?: boolean;
  turn?: number;
}

/**
 * Without a card, RoomFace creates one that no node here carries; it merely receives the refs.
 */
export interface RoomProps {
  /** The component that updates the card. */
  card?: RoomCard;
}

interface Room {
  /**
   * Counts from 0, while the names of nodes and pictures count from 1: 0 gives `hall/room_1` and
   * the first entry of ROOM_NAME.
   */
  at: number;
  /** The limits that are shown until the server has sent the real ones. */
  mul: [min: number, max: number];
  num: string;
  animals: Animal[];
  /**
   * Selects the coral name plate with its own style of title, and adds a golden glow that pulses
   * between the opacities 60 and 140.
   */
  coral?: boolean;
  /**
   * Only with this does the face create the sign and set `card.noOpen`, so code that uses that
   * field has to expect rooms without it.
   */
  mayBeClosed?: boolean;
}

/**
 * The outer node has the position and the sway, the inner one the mirroring and the fixed angle,
 * so the two movements don't overwrite each other. The phase keeps the animals out of step: the
 * second animal of the last room gets (0.9 + 0.4) % 1 = 0.3.
 */
const Swimmer = ({ frame, x, y, right, turn = 0, motion, rate, phase }: Animal & { phase: number }) => (
  <node x={x} y={y} components={[sway({ dx: 4, dy: 5, turn: 2, period: 4.4, phase })]}>
    <Wave frame={`hall/${frame}`} motion={motion} rate={rate} scaleX={right ? 1 : -1} angle={turn} />
  </node>
);

/** A bubble that rises and fades out, repeatedly. */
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

/** The content of a room's card. */
export const RoomFace = ({ at, card = new RoomCard(), ...room }: RoomProps & Room) => {
  const [min_multiple, max_multiple] = room.mul;
  // Repeats the limits under the field names `enter_condition`, `min_multiple` and `max_multiple`,
  // so the card has them as data and not just as text. For [1, 100] the label starts as "1-100倍炮".
  card.usual = { enter_condition: { min_multiple, max_multiple } };
  // The capital letter is needed, since JSX takes a lower-case tag for a built-in element and not
  // for a variable.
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
          <Name text={Object.values(ROOM_NAME)[at]} size={30} letterSpacing={1} y={2} />
        </Sprite>
        <node name="mulLimit">
          <Light
            name="mul"
            text={`${min_multiple}-${max_multiple}倍炮`}
            y={-139}
            size={22}
            fill={0xffe27a}
            ref={l => (card.mul = l)}
          />
          <Layout gap={6} y={-175}>
            <Icon frame="icon/bean" size={27} />
            <Light name="num" text={room.num} size={22} fill={0xffffff} ref={l => (card.num = l)} />
          </Layout>
        </node>
      </node>
      {room.mayBeClosed && (
        <node name="no_open" y={80} active={false} ref={n => (card.noOpen = n)}>
          <Plaque text="暂未开放" small width={170} />
        </node>
      )}
    </node>
  );
};
