import { type Node, type NodeProps, view } from '#engine';

/** The left column with its drawers, and the menu. */
export const Menu = (props: NodeProps & { ref?: (node: Node) => void }) => (
  <node name="navigateLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} />
);
