import { call, forever, type Node, scaleTo, sequence, wait } from '#engine';

const ROLLING = 31;

interface Roll {
  total: number;
  /** Where the count begins; it may lie above the total. */
  from?: number;
  /** Seconds between two steps; 0 for every frame. */
  every: number;
  /** Into how many steps the total is cut. */
  steps?: number;
  write(amount: number): void;
  /** Called on the total; by default the holder swells. */
  ended?(): void;
}

/** Counts an amount up; it ends exactly on its total. The holder carries the count: what ends it, ends the count. */
export function rollUp(holder: Node, { total, from = 0, every, steps = 31.5, write, ended }: Roll): void {
  const step = Math.max(1, Math.floor(Math.abs(total - from) / steps));
  let shown = from;
  const count = (): void => {
    shown = shown < total ? Math.min(total, shown + step) : Math.max(total, shown - step);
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

/** A pool goes from what it shows to its new amount. A small change is not worth a roll. */
export function rollPool(holder: Node, shown: number, total: number, every: number, write: Roll['write']): void {
  const from = Math.abs(total - shown) < 2 * POOL_STEPS ? total : shown;
  write(from);
  rollUp(holder, { from, total, every, steps: POOL_STEPS, write, ended() {} });
}
