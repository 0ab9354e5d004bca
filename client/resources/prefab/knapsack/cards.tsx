import { type Label, Layout, type NodeProps, Sprite, toNodes } from '#engine';
import { Body, Heading, Icon } from '#kit';

/** The content of a scroll view, with four cards in each row. */
export const CardGrid = () => <Layout flow="grid" columns={4} gap={12} margin={14} anchorX={0} anchorY={1} x={-428} />;

/** A large picture of a prop, with its name and description. */
export const PropShow = ({
  of,
  children,
  ...props
}: NodeProps & { of: { card: Sprite; icon: Sprite; propName: Label; propDesc: Label } }) => (
  <node {...props}>
    <Sprite frame="kit/card_common" x={-170} scale={0.76} ref={s => (of.card = s)} />
    <Icon x={-170} y={4} size={104} ref={s => (of.icon = s)} />
    <Heading x={-72} y={58} size={28} align="left" width={320} height={40} overflow="shrink" ref={l => (of.propName = l)} />
    <Body
      x={-72}
      y={30}
      anchorY={1}
      width={320}
      height={112}
      size={22}
      lineHeight={31}
      align="left"
      valign="top"
      overflow="shrink"
      ref={l => (of.propDesc = l)}
    />
    {toNodes(children)}
  </node>
);
