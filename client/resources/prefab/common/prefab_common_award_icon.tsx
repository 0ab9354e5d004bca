/*
 * Builds the common award cell: an icon with a count, and a name, day badge, glow and frame that
 * can be switched on. The item component receives every part and decides what to show. Callers can
 * pass their own item and extra components, which makes the cell a base for other awards.
 */
import { Button, type Node, type NodeProps, RichText, Sprite } from '#engine';
import { CommonAwardItem } from '#fish/Common/Awards/CommonAwardItem';
import { Caption, Icon, Num } from '#kit';
import { Detail } from '../../common/widgets.tsx';

/**
 * A hidden glow in screen blend. Its ref passes on the sprite's node instead of the sprite, so the
 * item can store it directly.
 */
const Light = ({ frame, color, ref }: { frame: string; color?: number; ref: (node: Node) => void }) => (
  <Sprite frame={frame} blend="screen" scale={0.78} opacity={210} color={color} active={false} ref={s => ref(s.node)} />
);

/** A cell for an award, with its name below. */
export default ({ item = new CommonAwardItem(), ...props }: NodeProps & { item?: CommonAwardItem } = {}) => {
  // The detail card is passed as a builder and is set on a caller's item too, replacing any value
  // it had.
  item.itemDetail = Detail;
  // The caller's props can replace the click handler, size and name because they are spread after
  // them. Components are merged instead, with the item first, so extra ones never push it out.
  // Only the common frame starts active. The greenLight glow is tinted 0xc48bff, a light purple,
  // so go by the tint and not by the field's name.
  return (
    <Button
      name="prefab_common_award_icon"
      width={104}
      height={112}
      onClick={item.onClick}
      {...props}
      components={[item, ...(props.components ?? [])]}
      ref={b => (item.button = b)}
    >
      <Light frame="kit/glow_blue" ref={n => (item.blueLight = n)} />
      <Light frame="kit/glow_gold" ref={n => (item.yellowLight = n)} />
      <Light frame="kit/glow_white" color={0xc48bff} ref={n => (item.greenLight = n)} />
      <Sprite name="blueBg" frame="kit/frame_common" ref={s => (item.blueBg = s.node)} />
      <Sprite name="yellowBg" frame="kit/frame_precious" active={false} ref={s => (item.yellowBg = s.node)} />
      <Sprite name="greenBg" frame="kit/frame_rare" active={false} ref={s => (item.greenBg = s.node)} />
      <Icon name="icon" size={68} y={10} ref={s => (item.icon = s)} />
      <Sprite name="tip" frame="kit/spark" x={36} y={40} scale={0.4} ref={s => (item.tip = s.node)} />
      <Sprite name="bar" frame="kit/pill" width={62} height={24} y={46} active={false} ref={s => (item.bar = s.node)}>
        <Caption name="day" size={18} ref={l => (item.day = l)} />
      </Sprite>
      <Num name="count" y={-37} width={94} height={30} overflow="shrink" ref={l => (item.count = l)} />
      <RichText
        name="propName"
        y={-72}
        size={19}
        stroke={0x0b2447}
        strokeWidth={4}
        active={false}
        ref={l => (item.propName = l)}
      />
    </Button>
  );
};
