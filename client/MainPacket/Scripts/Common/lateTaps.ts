import { keys, Node, removeSelf, sequence, swallowTouches, touch, wait } from '#engine';
import { BlockingView } from './BlockingView.ts';

/** Seconds until players notice that a view has closed. Earlier input was meant for that view. */
const UNNOTICED = 0.3;
/** Seconds between two taps of a double tap. Buttons also rest for this time. */
const DOUBLE_TAP = 0.5;
/** Two taps are a double tap if there is less than half of this distance between them. */
const FINGERTIP = 120;

/**
 * Call this when a view closes or changes. For a moment, it blocks the input that was meant for the view: taps and the back key if
 * the view closes by itself, or only the second half of a double tap if the player closes it with a tap.
 */
export function takeLateTaps(view: Node): void {
  const { parent, x, y, width, height, anchorX, anchorY, scaleX, scaleY, z } = view;
  if (!parent || keys.handled) return;
  const seconds = touch.handled ? DOUBLE_TAP : UNNOTICED;
  const shield = Object.assign(new Node(), { name: 'waiting_taps' });
  if (touch.handled) {
    Object.assign(shield, parent.toLocal(touch.handled), { width: FINGERTIP, height: FINGERTIP });
    swallowTouches(shield);
  } else {
    Object.assign(shield, { x, y, width, height, anchorX, anchorY, scaleX, scaleY });
    shield.addComponent(new BlockingView());
  }
  parent.add(shield, z);
  shield.run(sequence(wait(seconds), removeSelf()));
}
