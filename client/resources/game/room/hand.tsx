import {
  call,
  curve,
  ease,
  fadeTo,
  forever,
  moveTo,
  type Node,
  type NodeProps,
  parallel,
  Sprite,
  scaleTo,
  sequence,
  wait,
} from '#engine';

const TAP = 0.35;
const REST = 0.15;
const BACK = 0.5;

/** Moves a hand to its current position and away again, repeatedly. */
export function press(node: Node, x: number, y: number): void {
  const home = { x: node.x, y: node.y };
  node.setPosition(home.x + x, home.y + y);
  const there = ease(curve.in(2), moveTo(TAP, home.x, home.y));
  const back = ease(curve.sineOut, moveTo(BACK, home.x + x, home.y + y));
  node.run(forever(sequence(there, wait(REST), back, wait(REST))));
}
/** A ring that grows when the finger touches the screen. */
function spread(node: Node): void {
  const begin = call(ring => {
    ring.scale = 0.3;
    ring.opacity = 0;
  });
  const grow = ease(curve.sineOut, scaleTo(BACK + REST, 1.1));
  const fade = sequence(fadeTo(0.05, 255), fadeTo(BACK + REST - 0.05, 0));
  node.run(forever(sequence(begin, wait(TAP), parallel(fade, grow), wait(REST))));
}

/** A hand that taps its position. It comes from above, because most buttons are at the lower edge. Its box contains every pose. */
export const TappingHand = (props: NodeProps & { ref?: (node: Node) => void }) => (
  <node width={88} height={132} anchorY={0} {...props}>
    <Sprite frame="guide/ring" opacity={0} ref={s => spread(s.node)} />
    <Sprite frame="guide/hand" x={1} y={56} ref={s => press(s.node, 5, 18)} />
  </node>
);
