import { Node, removeSelf, sequence, wait } from '#engine';
import { BlockingView } from './BlockingView.ts';

/** Seconds until players notice that a view has closed. Earlier input was meant for that view. */
const UNNOTICED = 0.3;

/** Call this when a view closes or changes by itself. For a moment, it blocks taps and the back key, which were meant for the view. */
export function takeLateTaps(node: Node): void {
  const { parent, x, y, width, height, anchorX, anchorY, scaleX, scaleY, z } = node;
  const shield = Object.assign(new Node(), { x, y, width, height, anchorX, anchorY, scaleX, scaleY });
  shield.addComponent(new BlockingView());
  parent?.add(shield, z);
  shield.run(sequence(wait(UNNOTICED), removeSelf()));
}
