import { Component } from '#engine';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { addListener, removeAllListeners } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';

/** The clock has no hours: a full one would read as none. */
const LONGEST = 3599;

/** Counts the experience time down for a view, and takes it anew from every report. */
export class TrialClock extends Component {
  /** Gets whole seconds, never fewer than 0, and whether the time is used up. */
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
  /** The time stands still while the account plays elsewhere. */
  private count(): void {
    if (AccountModel.repeatLoginStauts) return;
    const over = --this._nTime < 0;
    if (over) this.unschedule(this.count);
    this.show(Math.max(0, this._nTime), over);
  }
}
