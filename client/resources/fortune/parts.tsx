import { Button, type HandlersProp, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { FortuneWishCommonTitle } from '#fish/View/Fortune/Wish/FortuneWishCommonTitle';
import { beat } from '#fish/View/Hall/Beat';
import { Dot, TabBar } from '#kit';

/** Components that the pages of fortune, luck draw and forge share. */

export const propPicture = (key: string): string => `common/propVORN/prop_${key}_vorn`;

/** A dark plate for light texts. */
export const Plate = ({ children, ref, ...props }: NodeProps & { ref?: (node: Node) => void }) => (
  <Sprite frame="kit/row_head" borders={[16, 16, 16, 16]} {...props} ref={s => ref?.(s.node)}>
    {toNodes(children)}
  </Sprite>
);

export const HelpButton = ({ ref, ...props }: NodeProps & { onClick: HandlersProp; ref?: (node: Node) => void }) => (
  <Button name="help" width={56} height={56} press="scale" {...props} ref={b => ref?.(b.node)}>
    <Sprite frame="kit/ring_blue" scale={0.6} />
    <Sprite frame="icon/question" scale={0.8} />
  </Button>
);

/** A red dot. It is hidden at first. */
export const News = (props: NodeProps & { ref: (node: Node) => void }) => <Dot active={false} components={[beat()]} {...props} />;

/** The two tabs at the top of a wish dialog. */
export const WishTabs = ({
  texts,
  dots,
  ref,
  ...props
}: NodeProps & { texts: string[]; dots?: (dots: Node[]) => void; ref: (title: FortuneWishCommonTitle) => void }) => {
  const title = new FortuneWishCommonTitle();
  ref(title);
  return (
    <node {...props} components={[title]}>
      <TabBar across texts={texts} onTab={title.onClickTab} tabs={tabs => (title.tabs = tabs)} dots={dots} />
    </node>
  );
};
