import { now, touch, watchFingers } from '#engine';
import { SuddenView } from './SuddenView.ts';

const shown = new Set<SuddenOffer>();
watchFingers(() => {
  for (const offer of shown) offer.wait();
});

/**
 * Add this to the parent of a button that spends something, if the button can slide under a finger that taps fish. The button ignores
 * taps until there was a pause between two taps anywhere on the screen.
 */
export class SuddenOffer extends SuddenView {
  protected override unnoticed = 500;

  override onEnable(): void {
    super.onEnable();
    shown.add(this);
  }
  override onDisable(): void {
    super.onDisable();
    shown.delete(this);
  }
  /** Call this when the button starts to move. It ignores taps at least until it arrives, after `seconds`. */
  override appear(seconds = 0): void {
    const moving = Math.max(0, 1000 * seconds - this.unnoticed);
    // players who move it themselves know what they tap next
    this.since = touch.handled ? Number.NEGATIVE_INFINITY : now() + moving;
  }
  /** Called for every new touch. */
  wait(): void {
    if (now() - this.since < this.unnoticed) this.since = Math.max(this.since, now());
  }
}
