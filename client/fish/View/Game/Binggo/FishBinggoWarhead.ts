import { FishBinggo } from './FishBinggo.ts';

/** The explosion of a warhead. */
export class FishBinggoWarhead extends FishBinggo {
  refreshView(amount: number): void {
    this.initAwardNum(amount, 1);
  }
}
