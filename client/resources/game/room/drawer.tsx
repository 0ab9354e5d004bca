import { Component, Layout, Mask, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { Spot } from '#fish/View/Game/Spot';

/** Panels come out beside their tab. */
export const TAB = 40;

/** What of a drawer's panel is seen. Children count from the middle of the tab; `y` keeps open panels apart. */
export const DrawerWindow = ({ y = 0, children }: NodeProps) => (
  <Mask name="mask" anchorX={0} x={TAB} y={y} width={900} height={330}>
    <node x={-TAB}>{toNodes(children)}</node>
  </Mask>
);

class AsWideAsParent extends Component {
  override update(): void {
    this.node.width = this.node.parent?.width ?? 0;
  }
}

/** A panel that ends at its place, with a row in it. Its drawer gives it the width of the row. */
export const RowPanel = ({
  height = 122,
  row,
  children,
  ...props
}: NodeProps & { ref: (panel: Node) => void; row: (row: Node) => void }) => (
  <node name="layoutBg" anchorX={1} height={height} {...props}>
    <Sprite frame="room/drawer" anchorX={1} height={height} components={[new AsWideAsParent(), new Spot()]} />
    <Layout anchorX={1} gap={8} margin={18} ref={l => row(l.node)}>
      {toNodes(children)}
    </Layout>
  </node>
);
