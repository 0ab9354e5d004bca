import type { Digits } from '#engine';
import { rollUp } from '../../../Common/rollUp.ts';
import type { Bingo } from '../Room/layers.ts';
import { wonDigits } from './FishBinggo.ts';
import { FishBinggoTwoStepTwo } from './FishBinggoTwoStepTwo.ts';

/** A fish that took others along: the amount rolls up. */
export class FishBinggoSpecial extends FishBinggoTwoStepTwo {
  private row: Digits | null = null;

  override refreshView(bingo: Bingo): void {
    super.refreshView(bingo);
    if (this.numNode) rollUp(this.numNode, { total: bingo.co, every: 0.03, write: amount => this.initAwardNum(amount) });
  }
  /** The row is rewritten, not added to. */
  override initAwardNum(value: number | string): Digits | null {
    if (!this.row && this.numNode) {
      this.row = wonDigits(value);
      this.row.node.scale = 0.5;
      this.numNode.add(this.row.node);
    } else if (this.row) this.row.text = String(value);
    return this.row;
  }
}
