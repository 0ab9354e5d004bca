import { FishBinggo } from './FishBinggo.ts';

/** First step of a multiplied win. It shows the multiplier at the position of the fish. */
export class FishBinggoTwoStepOne extends FishBinggo {
  refreshView(multiple: number): void {
    this.dragAction.play('vorn_bingo2_A', 0);
    this.initAwardNum(`x${multiple}`);
  }
}
