import { Label, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { Caption } from './text';

export type Rarity = 'common' | 'rare' | 'precious';

/** An item in its frame: picture, count, and a name under it if given. */
export const AwardCell = ({
  picture,
  count = '',
  label,
  rarity = 'common',
  icon,
  number,
  ref,
  children,
  ...props
}: NodeProps & {
  picture?: string;
  count?: string | number;
  label?: string;
  rarity?: Rarity;
  icon?: (sprite: Sprite) => void;
  number?: (label: Label) => void;
  ref?: (node: Node) => void;
}) => (
  <node width={104} height={112} {...props} ref={ref}>
    <Sprite name="frame" frame={`kit/frame_${rarity}`} />
    <Sprite name="icon" frame={picture ?? null} y={10} width={62} height={62} ref={icon} />
    <Caption name="count" text={count} y={-38} size={20} ref={number} />
    {label && <Caption name="label" text={label} y={-74} />}
    {toNodes(children)}
  </node>
);

/** The frame of a currency bar: plate, icon over the left end, digits from the right, and "+" when it can be bought. */
export const MoneyBar = ({
  icon,
  width = 210,
  amount,
  plus,
  children,
  ...props
}: NodeProps & { icon: string; amount?: (label: Label) => void; plus?: Node }) => (
  <Sprite frame="kit/money_bar" width={width} height={42} {...props}>
    <Sprite name="icon" frame={icon} x={-width / 2 + 18} width={48} height={48} />
    <Label
      name="amount"
      text="0"
      size={25}
      x={width / 2 - (plus ? 46 : 22)}
      anchorX={1}
      align="right"
      fill={0xffffff}
      stroke={0x0b2447}
      strokeWidth={3}
      ref={amount}
    />
    {plus}
    {toNodes(children)}
  </Sprite>
);
