import { Component, type Label } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { rollPool } from './rollUp.ts';

const POLL = 5;

/** Asks for a pool as long as it is shown, and rolls to each new amount. */
export abstract class PoolCounter extends Component {
  num!: Label;
  protected shown = 0;
  /** Seconds between two steps of a roll. */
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
