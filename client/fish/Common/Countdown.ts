import { Component, type Node, now } from '#engine';

/** Counts seconds down. It uses the real time, so it is also right after a slow frame or a time in the background. */
export class Countdown extends Component {
  protected _nTime = 0;
  /** Time at which the countdown started. 0 means that none is running. */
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

class CountdownFor extends Countdown {
  show: (left: number) => void = () => {};
  over?: () => void;

  stop(): void {
    super.timeOver();
  }
  protected override showTime(left: number): void {
    this.show(Math.max(0, left));
  }
  protected override timeOver(): void {
    super.timeOver();
    this.over?.();
  }
}

/**
 * Calls `show` with the remaining whole seconds, at once and until they are 0, and then `over`. If there is no time left, it only
 * shows 0. A node has only one countdown: a new one replaces the old one. It ends when the node is destroyed.
 */
export function countDown(holder: Node, seconds: number, show: (left: number) => void, over?: () => void): void {
  const count = holder.get(CountdownFor) ?? holder.addComponent(new CountdownFor());
  count.stop();
  Object.assign(count, { show, over });
  if (seconds > 0) count.nTime = Math.ceil(seconds);
  else show(0);
}

export const stopCountDown = (holder: Node): void => holder.get(CountdownFor)?.stop();
