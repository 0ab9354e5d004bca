import { now, type Point, touch, watchFingers } from '#engine';
import { SuddenView } from './SuddenView.ts';

/** Taps with less than this time between them, in ms, belong to one series. */
const PAUSE = 500;
/** The taps of a series are closer together than this. They don't hit the same point, because fish swim. */
const NEAR = 120;
/** Milliseconds until players can react to a button that starts to move. */
const REACTION = 300;

interface Tap {
  at: Point;
  time: number;
  /** Time of the first tap of the series, and the offer for which it was meant. */
  began: number;
  offer?: SuddenOffer;
}
let recent: Tap[] = [];
watchFingers(at => {
  const time = now();
  // tests set the clock back
  recent = recent.filter(tap => Math.abs(time - tap.time) < PAUSE);
  const before = recent.find(tap => Math.hypot(at.x - tap.at.x, at.y - tap.at.y) < NEAR);
  recent.push({ began: time, ...before, at, time });
});

/**
 * Add this to the parent of a button that spends something, if the button can slide under a finger that taps fish. The button ignores
 * taps until the player has noticed it. A player who was already tapping something else in its place has to pause first.
 */
export class SuddenOffer extends SuddenView {
  protected override unnoticed = 500;
  /** From this time on, players can react to the button. A series of taps that began earlier is not meant for it. */
  private seen = 0;
  private arrives = 0;

  /** Call this when the button starts to move. It ignores taps at least until it arrives, after `seconds`. */
  override appear(seconds = 0): void {
    // players who move it themselves know what they tap next
    const time = touch.handled ? Number.NEGATIVE_INFINITY : now();
    this.seen = time + REACTION;
    this.arrives = time + 1000 * seconds;
    this.since = Math.max(this.seen, this.arrives - this.unnoticed);
  }
  protected override startTime(): number {
    const tap = recent.at(-1)!;
    // while the button is moving, players may already tap the place where it will be
    if (tap.began === tap.time || tap.began < this.arrives) tap.offer = this;
    return tap.offer === this && tap.began >= this.seen ? tap.time : tap.began;
  }
}
