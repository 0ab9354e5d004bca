import { Node, removeSelf, sequence, swallowTouches, wait } from '#engine';

/** Seconds until a player has noticed that something is gone. Taps before that were meant for it. */
const UNNOTICED = 0.3;

/** Call this for the node of a view that closes or changes by itself. A tap that was still meant for it then reaches nothing. */
export function takeLateTaps(node: Node): void {
  const { parent, x, y, width, height, anchorX, anchorY, scaleX, scaleY, z } = node;
  const shield = Object.assign(new Node(), { x, y, width, height, anchorX, anchorY, scaleX, scaleY });
  swallowTouches(shield);
  parent?.add(shield, z);
  shield.run(sequence(wait(UNNOTICED), removeSelf()));
}
