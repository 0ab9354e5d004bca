import { type Node, type NodeProps, view } from '#engine';

/** The strip of a team room. */
export const TeamStrip = (props: NodeProps & { ref?: (node: Node) => void }) => (
  <node name="teamRoomLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} />
);
