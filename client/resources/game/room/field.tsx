import { type Node, type NodeProps, view } from '#engine';
import { GameLayer } from '#fish/View/Game/GameLayer';

/** The water in which everything is shot at. From the bottom up: shadows, fish, nets, bullets, ice. */
export const Field = (props: NodeProps & { ref?: (node: Node) => void }) => {
  const field = new GameLayer();
  return (
    <node name="gameLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} components={[field]}>
      <node name="bgLayer" ref={n => (field.bgLayer = n)}>
        <node name="shadowLayer" ref={n => (field.shadowLayer = n)} />
        <node name="fishLayer" ref={n => (field.fishLayer = n)} />
        <node name="netLayer" />
        <node name="bulletLayer" />
      </node>
      <node name="sceneFrozen" active={false} />
    </node>
  );
};
