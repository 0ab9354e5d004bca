import { type Node, type NodeProps, view } from '#engine';

/** Coins, props, celebrations and banners over the field. */
export const Effects = (props: NodeProps & { ref?: (node: Node) => void }) => (
  <node name="actionLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} />
);
