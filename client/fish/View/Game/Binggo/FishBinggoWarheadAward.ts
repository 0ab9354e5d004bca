/*
 * Shows the win of the catch first, and after a pause counts up to the sum of win and award. Both
 * stages write to the same row of digits, and the particles start separately when the clip of the
 * explosion has finished.
 */
import { Clips, call, type Digits, type Particles, sequence, wait } from '#engine';
import { rollUp } from '../../../Common/rollUp.ts';
import type { WarheadBingo } from '../Room/layers.ts';
import { FishBinggo } from './FishBinggo.ts';

/** The explosion of a warhead, with an additional award. */
export class FishBinggoWarheadAward extends FishBinggo {
  effectYellowL!: Particles;
  effectYellowR!: Particles;
  effectGreenL!: Particles;
  effectGreenR!: Particles;
  effectBuleL!: Particles;
  effectBuleR!: Particles;

  override onLoad(): void {
    super.onLoad();
    this.dragAction.get(Clips)?.listen('finished', () => this.sparkle());
  }
  private sparkle(): void {
    const left = [this.effectYellowL, this.effectGreenL, this.effectBuleL];
    for (const effect of [...left, this.effectYellowR, this.effectGreenR, this.effectBuleR]) effect.node.active = true;
  }

  refreshView({ co, award }: WarheadBingo): void {
    this.initAwardNum(co);
    const { numNode } = this;
    // The total includes the catch: with `co` 500 and `award` 200, the count ends at 700.
    const roll = { total: co + award, every: 0.05, write: (amount: number) => void this.initAwardNum(amount) };
    numNode?.run(
      sequence(
        wait(1.2),
        call(() => rollUp(numNode, roll)),
      ),
    );
  }
  override initAwardNum(value: number | string): Digits | null {
    // `rewrite` creates the row once and then only changes its text. The inherited method would
    // add another row with every amount.
    return this.rewrite(value, 1);
  }
}
