import { type Node, type NodeProps, view } from '#engine';

/** The broadcast line. */
export const Horn = (props: NodeProps & { ref?: (node: Node) => void }) => (
  <node name="hornLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} />
);
