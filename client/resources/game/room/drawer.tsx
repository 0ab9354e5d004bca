import { Component, Layout, Mask, type Node, type NodeProps, Sprite, toNodes } from '#engine';
import { Spot } from '#fish/View/Game/Spot';

/** Width of a tab. The panel comes out beside it. */
export const TAB = 40;

/** The visible part of a drawer's panel. Positions of the children are relative to the centre of the tab. */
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

/** A panel with a row of buttons. The drawer sets its width. */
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
