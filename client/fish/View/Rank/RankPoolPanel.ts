import { Component, type Label } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { rollUp } from '../../Common/rollUp.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';

const POLL = 5;
const STEPS = 17.5;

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
    this.node.stopAll();
    if (Math.abs(Math.floor((total - this.shown) / STEPS)) <= 1) this.write(total);
    else rollUp(this.node, { from: this.shown, total, every: 0.04, steps: STEPS, write: n => this.write(n), ended() {} });
  }
  private write(amount: number): void {
    this.shown = amount;
    this.label.text = MoneyUtil.thousandFormat(amount);
  }
}
