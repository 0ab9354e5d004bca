import { curve } from './easing.ts';
import { loop, registry, STEP } from './loop.ts';
import type { Node } from './node.ts';

const SECONDS = 0.14;
const released = registry('released buttons', new Map<Node, number>());

/** Animates a released button with a small bounce. Only the drawing is scaled, not the node, so other animations still work. */
export function swing(node: Node): void {
  if (node.view) released.set(node, loop.step);
}

loop.beforeDraw(() => {
  for (const [node, step] of released) {
    const t = Math.min(1, ((loop.step - step) * STEP) / SECONDS);
    const size = 0.9 + 0.1 * curve.backOut(t);
    if (node.valid) node.view?.scale.set(node.scaleX * size, node.scaleY * size);
    if (t === 1 || !node.valid) released.delete(node);
  }
});
