import type { Label } from '#engine';
import type { DailyTask } from '../../../Net/Web/fortune/types.ts';
import { ActivityBoxes } from './ActivityBoxes.ts';

/** This week's chests. The text below each chest is the required number of points, or its state when that is reached. */
export class FortuneTaskWeekActive extends ActivityBoxes {
  num: Label[] = [];
  state: Label[] = [];

  protected describe(at: number, { target }: DailyTask, state: string): void {
    this.num[at].text = state ? '' : String(target);
    this.state[at].text = state;
  }
}
