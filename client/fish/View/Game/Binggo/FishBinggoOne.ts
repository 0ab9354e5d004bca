import { FishBinggo } from './FishBinggo.ts';

/** A large fish. */
export class FishBinggoOne extends FishBinggo {
  refreshView(amount: number): void {
    this.initAwardNum(amount);
  }
}
