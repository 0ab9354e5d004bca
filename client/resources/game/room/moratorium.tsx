/*
 * Shows a countdown as rich text on a prompt strip. FishMoratorium is the component of the strip's
 * node and gets the label, which starts empty, through the ref.
 */
import { type Node, type NodeProps, Sprite } from '#engine';
import { FishMoratorium } from '#fish/View/Game/Binggo/FishMoratorium';
import { Light } from '#kit';

/** Seconds until fishing is banned for a while. */
export const Moratorium = (props: NodeProps & { ref?: (node: Node) => void }) => {
  const countdown = new FishMoratorium();
  return (
    <node name="moratorium" {...props} components={[countdown]}>
      <Sprite frame="kit/prompt" width={420} height={46} />
      <Light rich text="" size={23} ref={label => (countdown.timeLabel = label as never)} />
    </node>
  );
};
