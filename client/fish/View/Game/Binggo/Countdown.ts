import { Component, now } from '#engine';

/** Counts seconds down by the clock on the wall, whatever the frames do. */
export class Countdown extends Component {
  protected _nTime = 0;
  /** When the count began, 0 while none runs. */
  protected _dt = 0;

  get nTime(): number {
    return this._nTime;
  }
  set nTime(seconds: number) {
    this._nTime = seconds;
    if (!(seconds > 0)) return;
    this.unscheduleAll();
    this._dt = now();
    this.showTime(seconds);
    this.schedule(this.tick, 0.3);
  }
  protected tick(): void {
    const left = this._nTime - Math.floor((now() - this._dt) / 1000);
    this.showTime(left);
    if (left <= 0) this.timeOver();
  }
  protected showTime(_left: number): void {}
  protected timeOver(): void {
    this.unscheduleAll();
    this._dt = 0;
  }
}
