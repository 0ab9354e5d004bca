import { Component, type Label } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { rollPool } from './rollUp.ts';

const POLL = 5;

/** Shows the amount of a prize pool. It requests the amount as long as it is visible, and counts up or down to each new value. */
export abstract class PoolCounter extends Component {
  num!: Label;
  protected shown = 0;
  /** Seconds between two steps of the counting animation. */
  protected readonly every: number = 0.04;

  override onLoad(): void {
    super.onLoad();
    this.updateGetInfo();
    this.schedule(this.updateGetInfo, POLL);
  }

  updateNum(total: number): void {
    rollPool(this.node, this.shown, total, this.every, amount => {
      this.shown = amount;
      this.num.text = this.spell(amount);
    });
  }

  protected abstract updateGetInfo(): void;
  protected spell(amount: number): string {
    return MoneyUtil.thousandFormat(amount);
  }
}
