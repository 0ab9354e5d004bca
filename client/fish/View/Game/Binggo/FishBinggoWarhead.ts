import { FishBinggo } from './FishBinggo.ts';

/** A warhead's blast. */
export class FishBinggoWarhead extends FishBinggo {
  refreshView(amount: number): void {
    this.initAwardNum(amount, 1);
  }
}
