import type { Digits } from '#engine';
import { rollUp } from '../../../Common/rollUp.ts';
import type { Bingo } from '../Room/layers.ts';
import { FishBinggoTwoStepTwo } from './FishBinggoTwoStepTwo.ts';

/** Celebrates a fish that has caught other fish, too. The amount counts up. */
export class FishBinggoSpecial extends FishBinggoTwoStepTwo {
  override refreshView(bingo: Bingo): void {
    super.refreshView(bingo);
    if (this.numNode) rollUp(this.numNode, { total: bingo.co, every: 0.03, write: amount => this.initAwardNum(amount) });
  }
  override initAwardNum(value: number | string): Digits | null {
    return this.rewrite(value, 0.5);
  }
}
