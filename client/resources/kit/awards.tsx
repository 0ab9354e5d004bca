/*
 * Provides the shared pieces that show awards, goods and amounts of money. They have default sizes
 * that the caller's props can replace, and callbacks such as `icon` and `number` hand out the
 * inner sprites and labels, so that code can update them without searching the tree. Children are
 * added on top of a cell, card or money bar, while AwardBand puts them into its own node for
 * cells.
 */
import { Button, type HandlersProp, type Label, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { Icon } from './marks.tsx';
import { turning } from './motion.ts';
import { Caption, Light, Num } from './text.tsx';

/**
 * Becomes part of a picture's name: 'rare' gives `kit/frame_rare` and `kit/card_rare`, so a new
 * value needs both pictures.
 */
export type Rarity = 'common' | 'rare' | 'precious';

/** An award in a frame: picture, amount and optional name. */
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
  /**
   * Only undefined leaves the caption out; an empty text still creates it. It is at y -74, outside
   * the cell, which ends at -56 with the default height.
   */
  label?: string;
  rarity?: Rarity;
  /**
   * The sprite exists even without `picture`, so the frame can also be set later through this
   * callback.
   */
  icon?: (sprite: Sprite) => void;
  number?: (label: Label) => void;
  ref?: (node: Node) => void;
}) => (
  <node width={104} height={112} {...props} ref={ref}>
    <Sprite name="frame" frame={`kit/frame_${rarity}`} />
    <Icon name="icon" frame={picture} y={10} size={68} ref={icon} />
    <Num name="count" text={count} y={-37} width={94} height={30} overflow="shrink" ref={number} />
    {label !== undefined && <Caption name="label" text={label} y={-74} />}
    {toNodes(children)}
  </node>
);

/** A card for shops, the backpack and the exchange, with name and picture. Put the price into `children`. */
export const GoodsCard = ({
  picture,
  text = '',
  rarity = 'common',
  icon,
  caption,
  ref,
  children,
  ...props
}: NodeProps & {
  picture?: string;
  /**
   * The label is created even if this is empty, so `caption` can fill it in later.
   */
  text?: string;
  rarity?: Rarity;
  icon?: (sprite: Sprite) => void;
  caption?: (label: Label) => void;
  ref?: (node: Node) => void;
}) => (
  <node width={198} height={222} {...props} ref={ref}>
    <Sprite name="frame" frame={`kit/card_${rarity}`} />
    <Icon name="icon" frame={picture} y={13} size={104} ref={icon} />
    <Caption name="name" text={text} y={83} width={172} height={30} overflow="shrink" ref={caption} />
    {toNodes(children)}
  </node>
);

/** The background of awards, with a title and a hint. The frames on it are 120 units apart. */
export const AwardBand = ({
  word = 'word/award',
  hint = '点击任意位置继续',
  width = 1280,
  height = 142,
  ref,
  children,
  ...props
}: NodeProps & { word?: string; hint?: string; ref?: (node: Node) => void }) => (
  <node width={width} height={height} {...props} ref={ref}>
    <Sprite name="rays" frame="kit/burst" y={8} scale={height / 110} blend="screen" opacity={120} ref={turning(18)} />
    <Sprite name="band" frame="kit/award_band" width={width} height={height} borders={[1, 8, 1, 8]} />
    <Sprite name="glow" frame="kit/glow_gold" scale={height / 105} blend="screen" opacity={90} />
    <Sprite name="word" frame={word} y={height / 2 + 15} scale={height > 160 ? 1 : 0.8} />
    <node name="cells" y={-6}>
      {toNodes(children)}
    </node>
    {hint !== '' && (
      <Sprite frame="kit/prompt" y={-height / 2 - 30} width={380} height={38}>
        <Light name="hint" text={hint} fill={0xbfe6ff} />
      </Sprite>
    )}
  </node>
);

/** Shows an amount of a currency, with a "+" button if it can be bought. */
export const MoneyBar = ({
  icon,
  width = 206,
  text = '0',
  amount,
  plus,
  onPlus,
  children,
  ...props
}: NodeProps & { icon: string; text?: string; amount?: (label: Label) => void; plus?: Node; onPlus?: HandlersProp }) => {
  // A node in `plus` takes precedence, and `onPlus` is then not used. Such a node has to bring its
  // own position, while the default button is placed 20 units inside the right edge. With neither,
  // the bar has no button.
  const button =
    plus ?? (onPlus ? <Button name="plus" frame="kit/plus" x={width / 2 - 20} press="scale" onClick={onPlus} /> : null);
  // Space at the right end that the amount leaves free. At the default width of 206 with a button,
  // the amount is at x 103 - 48 = 55 and is 206 - 48 - 44 = 114 wide; without one, it is at 87 and
  // 146 wide. The 44 keeps it clear of the icon on the left.
  const end = button ? 48 : 16;
  return (
    <Sprite frame="kit/money_bar" width={width} height={42} {...props}>
      <Icon name="icon" frame={icon} x={-width / 2 + 18} y={1} size={54} />
      <Num
        name="amount"
        text={text}
        x={width / 2 - end}
        width={width - end - 44}
        height={40}
        overflow="shrink"
        align="right"
        ref={amount}
      />
      {button}
      {toNodes(children)}
    </Sprite>
  );
};
