import { call, forever, type Node, scaleTo, sequence, wait } from '#engine';

const ROLLING = 31;

interface Roll {
  total: number;
  /** Seconds between two steps; 0 for every frame. */
  every: number;
  /** Into how many steps the total is cut. */
  steps?: number;
  write(amount: number): void;
  /** By default the holder swells. */
  ended?(): void;
}

/** Counts an amount up; it ends exactly on its total. The holder carries the count: what ends it, ends the count. */
export function rollUp(holder: Node, { total, every, steps = 31.5, write, ended }: Roll): void {
  const step = Math.max(1, Math.floor(total / steps));
  let shown = 0;
  const count = (): void => {
    shown = Math.min(total, shown + step);
    write(shown);
    if (shown < total) return;
    holder.stop(ROLLING);
    if (ended) ended();
    else holder.run(sequence(wait(0.1), scaleTo(0.2, 1.2)));
  };
  holder.stop(ROLLING);
  if (Number.isFinite(total)) holder.run(forever(sequence(wait(every), call(count))), ROLLING);
}
