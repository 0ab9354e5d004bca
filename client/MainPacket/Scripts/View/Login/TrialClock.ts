import { Component } from '#engine';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { addListener, removeAllListeners } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';

/** The longest time to show, because there are no hours. A full hour would be shown as 00:00. */
const LONGEST = 3599;

/** Counts down the trial time for a view. It is updated whenever the server reports the remaining time. */
export class TrialClock extends Component {
  /** Called every second with the remaining seconds, and whether the time is over. */
  show: (seconds: number, over: boolean) => void = () => {};
  private _nTime = 0;

  override start(): void {
    addListener(BaseEvent.NTF_SYNCHRONIZATION_EXPERIENCE_LEFT_TIME, () => this.read(), this);
    this.read();
  }
  override onDestroy(): void {
    removeAllListeners(this);
  }

  private read(): void {
    const { liftTime } = AccountModel.experienceModelInfo;
    this._nTime = Math.max(0, Math.min(Math.floor(liftTime), LONGEST));
    this.show(this._nTime, liftTime <= 0);
    if (liftTime > 0) this.schedule(this.count, 1);
    else this.unschedule(this.count);
  }
  /** The time is paused while the account is used on another device. */
  private count(): void {
    if (AccountModel.repeatLoginStauts) return;
    const over = --this._nTime < 0;
    if (over) this.unschedule(this.count);
    this.show(Math.max(0, this._nTime), over);
  }
}
