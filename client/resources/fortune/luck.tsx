/*
 * Builds the cells, draw buttons and skip box from which a luck draw board is put together. A cell
 * creates its component first, and the refs in its markup then store the nodes that this component
 * switches or fills later. Whoever uses a cell gets the component through `ref`, while the skip
 * box writes its toggle straight into the board as `jump`.
 */
import { type HandlersProp, type Label, Layout, type NodeProps, Sprite, Toggle, toNodes } from '#engine';
import type { LuckBoard } from '#fish/View/LuckDraw/LuckBoard';
import { LuckDrawAwardItem } from '#fish/View/LuckDraw/LuckDrawAwardItem';
import { Caption, Icon, Light, Tag, type YellowButton } from '#kit';
import { propPicture } from './parts.tsx';

/** Components of both boards of the luck draw. */

/** A prize on the board. Children replace its picture. */
export const Cell = ({
  width = 190,
  height = 112,
  children,
  ref,
  ...props
}: NodeProps & { ref?: (item: LuckDrawAwardItem) => void }) => {
  // Created by hand, because the markup below needs an object whose fields its refs can fill.
  const item = new LuckDrawAwardItem();
  const size = { width, height };
  // Both tags share the top left corner and start inactive. With the default size this is x = 32 -
  // 95 = -63 and y = 56 - 14 = 42.
  const corner = { x: 32 - width / 2, y: height / 2 - 14, scale: 0.86, active: false };
  item.xiyou = <Tag text="稀有" tone="blue" {...corner} />;
  item.jipin = <Tag text="极品" {...corner} />;
  // Called before the markup below is built, so the caller can store the item here but must not
  // yet read `icon`, `propName`, `drop` or `luckNum`.
  ref?.(item);
  return (
    <Sprite frame="luckDraw/cell" {...size} {...props} components={[item]}>
      <Sprite frame="luckDraw/cell_gold" {...size} active={false} ref={s => (item.yellowBg = s.node)} />
      {children ? toNodes(children) : <Icon y={13} size={height * 0.58} ref={s => (item.icon = s)} />}
      <Caption y={21 - height / 2} size={19} width={width - 16} height={28} overflow="shrink" ref={l => (item.propName = l)} />
      <Layout x={width / 2 - 10} y={height / 2 - 22} anchorX={1} gap={-4} active={false} ref={l => (item.drop = l.node)}>
        <Icon frame={propPicture('lk')} size={24} />
        <Caption size={18} ref={l => (item.luckNum = l)} />
      </Layout>
      {[item.xiyou, item.jipin]}
    </Sprite>
  );
};

/** The button for a draw, with its price in luck coins. */
export const DrawButton = ({
  look: Look,
  text,
  price,
  children,
  ...props
}: NodeProps & {
  /**
   * Renamed to `Look` above, because JSX treats only capitalised names as components.
   */
  look: typeof YellowButton;
  text: string;
  data: string;
  onClick: HandlersProp;
  /**
   * Receives the empty label beside the coin icon. The caller has to write the price into it.
   */
  price: (label: Label) => void;
}) => (
  <Look width={180} {...props}>
    <Layout y={3}>
      <Caption text={text} size={24} />
      <Icon frame={propPicture('lc')} size={32} />
      <Caption size={22} ref={price} />
    </Layout>
    {toNodes(children)}
  </Look>
);

/** The check box that skips the animation. */
export const Skip = ({ text, board, ...props }: NodeProps & { text: string; board: LuckBoard }) => (
  <Toggle
    name="skip"
    width={170}
    height={56}
    anchorX={0.12}
    {...props}
    mark={<Sprite frame="kit/check_on" z={1} />}
    ref={t => (board.jump = t)}
  >
    <Sprite frame="kit/check_off" />
    <Light text={text} x={22} size={19} align="left" />
  </Toggle>
);
