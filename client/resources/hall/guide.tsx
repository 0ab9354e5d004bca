/*
 * Lays a shade over the whole window and draws a second card of the first room on top of it, with
 * a pulsing light behind the card and a prompt beside it. The position and scale come from
 * `roomPlaces`, as in the list of rooms, so the copy lies over the real card. The ForceGuideHall
 * component handles its click.
 */
import { Button, fadeTo, forever, type Node, type NodeProps, Sprite, sequence, view } from '#engine';
import type { HallScene } from '#fish/HallScene';
import { RoomCard } from '#fish/View/Hall/RoomCard';
import { ForceGuideHall } from '#fish/View/NewPlayerGuide/ForceGuideHall';
import { Gold, Light, Shade } from '#kit';
import { WindowUtil } from '#main/Util/WindowUtil';
import FirstRoom from '../prefab/hall/prefab_room_1.tsx';
import { roomPlaces } from './places.ts';

/** The tutorial of the hall. It covers everything except the first room. */
export const HallGuide = ({ hall, ...props }: NodeProps & { hall: HallScene; ref: (node: Node) => void }) => {
  const guide = new ForceGuideHall();
  guide.rooms = hall.rooms;
  const card = new RoomCard();
  const { width, height } = view;
  const places = roomPlaces();
  // This layer counts from the lower edge of the window, but `places.y` counts from the middle.
  // With a height of 720 and a y of 19, the card is at 360 + 19 = 379.
  const [x, y] = [places.cards[0], height / 2 + places.y];
  // The right edge of the card, as 111 is half of its width of 222. The prompt is centred between
  // here and the window's right edge: with 400 and a width of 1280, it is at 840 and min(620, 850)
  // = 620 wide.
  const words = x + 111 * places.scale;
  return (
    <node name="newPlayerGuideLayer" anchorX={0} anchorY={0} width={width} height={height} {...props} components={[guide]}>
      <Shade x={width / 2} y={height / 2} opacity={170} />
      <Sprite
        frame="guide/spot"
        x={x}
        y={y}
        width={470 * places.scale}
        height={640 * places.scale}
        blend="screen"
        ref={s => s.node.run(forever(sequence(fadeTo(0.8, 150), fadeTo(0.8, 255))))}
      />
      <Button
        name="guideRoom"
        x={x / WindowUtil.SCALE_X}
        y={y}
        width={222}
        height={410}
        scale={places.scale}
        press="scale"
        onClick={guide.onClickRoom}
        components={[card]}
        ref={b => (guide.guideRoom = b)}
      >
        <node name="Background">
          <FirstRoom card={card} />
        </node>
      </Button>
      <Sprite frame="kit/prompt" x={(words + width) / 2} y={y} width={Math.min(620, width - words - 30)} height={116}>
        <Gold text="绚丽的海洋冒险即将开始" y={20} size={32} />
        <Light text="(点击进入游戏)" y={-26} size={23} />
      </Sprite>
    </node>
  );
};
