/*
 * Fills the celebration with the amount won and the picture of the fish.
 */
import type { Bingo } from '../Room/layers.ts';
import { FishBinggo } from './FishBinggo.ts';

/** Celebrates a large fish. */
export class FishBinggoOne extends FishBinggo {
  refreshView({ co, fType }: Bingo): void {
    this.initAwardNum(co);
    this.showAnimal(fType);
  }
}
