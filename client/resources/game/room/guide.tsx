import { type Node, type NodeProps, view } from '#engine';

/** Shows a new player how to fire. */
export const FireGuide = (props: NodeProps & { ref?: (node: Node) => void }) => (
  <node name="fireGuideLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} />
);
