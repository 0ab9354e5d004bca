import { call, forever, type Node, scaleTo, sequence, wait } from '#engine';

const ROLLING = 31;

interface Roll {
  total: number;
  /** The first number. It can be higher than the total. */
  from?: number;
  /** Seconds between two steps. 0 means every frame. */
  every: number;
  /** Approximate number of steps. */
  steps?: number;
  write(amount: number): void;
  /** Called when the total is reached. By default, the node grows for a moment. */
  ended?(): void;
}

/**
 * Counts up or down to a total, and ends exactly on it. The animation runs on the node, so it also ends when that is destroyed.
 */
export function rollUp(holder: Node, { total, from = 0, every, steps = 31.5, write, ended }: Roll): void {
  const way = total - from;
  // small amounts are shown at once
  const step = Math.floor(way / steps) || way;
  let shown = from;
  const count = (): void => {
    shown = step > 0 ? Math.min(total, shown + step) : Math.max(total, shown + step);
    write(shown);
    if (shown !== total) return;
    holder.stop(ROLLING);
    if (ended) ended();
    else holder.run(sequence(wait(0.1), scaleTo(0.2, 1.2)));
  };
  holder.stop(ROLLING);
  if (Number.isFinite(total - from)) holder.run(forever(sequence(wait(every), call(count))), ROLLING);
}

const POOL_STEPS = 17.5;

/** Counts from the visible amount of a prize pool to the new one. Very small changes are shown at once. */
export function rollPool(holder: Node, shown: number, total: number, every: number, write: Roll['write']): void {
  const from = Math.abs(Math.floor((total - shown) / POOL_STEPS)) <= 1 ? total : shown;
  // otherwise, a pool whose amount was unknown would show 0 for a moment
  if (from === total) write(total);
  rollUp(holder, { from, total, every, steps: POOL_STEPS, write, ended() {} });
}
