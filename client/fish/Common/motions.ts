import { type Action, bezierTo, moveBy, type Point, removeSelf, repeat, sequence, wait } from '#engine';

export const goesAfter = (seconds: number): Action => sequence(wait(seconds), removeSelf());

/** Moves a node up and down. */
export const bob = (times: number, height = 5): Action =>
  repeat(times, sequence(moveBy(0.2, 0, height), moveBy(0.2, 0, -height)));

/** Moves sideways first, and then straight to the target. */
export const swoop = (seconds: number, from: Point, to: Point): Action =>
  bezierTo(seconds, { x: (from.x + to.x) / 2, y: from.y }, { x: to.x, y: (from.y + to.y) / 2 }, to);
