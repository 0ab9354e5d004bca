import { type Node, type NodeProps, view } from '#engine';

/** The four seats, the skill bar and what hangs at the top edge. */
export const Seats = (props: NodeProps & { ref?: (node: Node) => void }) => (
  <node name="roleLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} />
);
