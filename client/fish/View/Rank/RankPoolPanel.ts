import { Component, type Label } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { rollPool } from '../../Common/rollUp.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';

const POLL = 5;

/** What the warhead pool holds, asked for again and again. */
export class RankPoolPanel extends Component {
  label!: Label;
  private shown = 0;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_UPDATE_WARHEAD_POOL_NUM: data => this.countTo(data) });
    this.ask();
    this.schedule(this.ask, POLL);
  }

  private ask(): void {
    dispatchEvent(AppEvent.WEB_GET_WARHEAD_POOL_INFO);
  }
  private countTo(total: number): void {
    if (total < 0 || total === this.shown) return;
    rollPool(this.node, this.shown, total, 0.04, amount => this.write(amount));
  }
  private write(amount: number): void {
    this.shown = amount;
    this.label.text = MoneyUtil.thousandFormat(amount);
  }
}
