import type { Node } from '#engine';
import type { Bingo } from '../Room/layers.ts';
import { FishBinggo } from './FishBinggo.ts';

/** Second step of a multiplied win. It shows the amount and the fish. */
export class FishBinggoTwoStepTwo extends FishBinggo {
  /** Only visible for fish with a crown. */
  crown!: Node;

  refreshView({ co, fType, isCrown }: Bingo): void {
    this.initAwardNum(co);
    this.showAnimal(fType);
    this.crown.active = isCrown;
  }
}
