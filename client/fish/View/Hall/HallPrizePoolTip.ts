/*
 * Asks for the pool amount on load and then every 5 seconds, and rolls the shown number towards
 * each amount that arrives. The model's stored amount and the event data take the same path.
 */
import { Component, type Label, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { rollPool } from '../../Common/rollUp.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';

/** Seconds between two requests. */
const EVERY = 5;
const ICON = 30;
const WIDEST = 225;

/** The current amount of the prize pool. */
export class HallPrizePoolTip extends Component {
  pNum!: Label;
  /** Contains the icon and the amount. It is scaled down if they don't fit. */
  pNode!: Node;
  private _nNum = 0;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UPDATE_HALL_POOL: data => this._updatePoolView(data) });
    this._updatePoolView(HallModel.prizePoolNum);
    this.ask();
    this.schedule(this.ask, EVERY);
  }
  private ask(): void {
    dispatchEvent(AppEvent.REQ_HALL_POOL_INFO);
  }

  _updatePoolView(amount: number): void {
    // Zero, NaN and an amount equal to the shown one start no roll.
    if (typeof amount !== 'number' || !amount || amount === this._nNum) return;
    // Each step stores its number in `_nNum`, so the next roll starts from what is on screen.
    rollPool(this.node, this._nNum, amount, 0, shown => this._updatePool(shown));
  }
  _updatePool(amount: number): void {
    this._nNum = amount;
    this.pNum.text = MoneyUtil.thousandFormat(amount);
    const width = ICON + this.pNum.node.width;
    // A label 270 wide makes 300 with the icon, so this gives 225 / 300 = 0.75. Content up to 225
    // wide gives 1.
    const fit = Math.min(WIDEST / width, 1);
    if (fit < 1) this.pNode.scale = fit;
    this.pNode.setPosition(-((width * fit) / 2 - ICON), 0);
  }
}
