import type { Label, Node, ProgressBar } from '#engine';
import type { DailyTask } from '../../../Net/Web/fortune/types.ts';
import { ActivityBoxes } from './ActivityBoxes.ts';

/**
 * Progress of the bar, from 0 to 1. It ends a little before the exact value, and clearly before the last chest until that is
 * reached.
 */
export function barProgress(points: number, most: number, length: number): number {
  if (points >= most) return 1;
  return Math.max(0, most - points < (21 * most) / length ? 1 - 33 / length : points / most - 12 / length);
}

/** Position of a chest, measured from the left end of the bar. */
export function boxPlace(target: number, most: number, length: number): number {
  const x = (target / most) * length - 22;
  return x < 0 ? 33 : x;
}

/** Today's chests, arranged along a progress bar. */
export class FortuneTaskDayActive extends ActivityBoxes {
  progressBar!: ProgressBar;
  /** Each node contains a chest with its text and arrows. */
  places: Node[] = [];
  boxDes: Label[] = [];
  arrow: Node[] = [];

  override updateView(tasks: DailyTask[]): void {
    super.updateView(tasks);
    const last = tasks.at(-1);
    if (!last) return;
    const { width } = this.progressBar.node;
    this.progressBar.progress = barProgress(last.schedule, last.target, width);
    for (const [i, { target }] of tasks.entries()) this.places[i].x = boxPlace(target, last.target, width);
  }

  protected describe(at: number, { target }: DailyTask, state: string): void {
    this.boxDes[at].text = state || String(target);
    this.arrow[at].active = !!state;
  }
}
