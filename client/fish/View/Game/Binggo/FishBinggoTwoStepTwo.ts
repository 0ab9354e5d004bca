import type { Node } from '#engine';
import type { Bingo } from '../Room/layers.ts';
import { FishBinggo } from './FishBinggo.ts';

/** Second step of a multiplied win: the amount, with the fish that brought it. */
export class FishBinggoTwoStepTwo extends FishBinggo {
  /** Only crowned fish wear it. */
  crown: Node | null = null;

  refreshView({ co, fType, isCrown }: Bingo): void {
    this.initAwardNum(co);
    this.showAnimal(fType);
    if (this.crown) this.crown.active = isCrown;
  }
}
