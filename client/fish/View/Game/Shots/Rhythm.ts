import { call, forever, type Node, now, sequence, wait } from '#engine';

/** Tag of the action that fires while a finger is down. */
const HELD = 1;

/** Decides when a turret fires: immediately for a new touch, and regularly while a finger is down, but never faster than its interval. */
export class Rhythm {
  /** Time of the last touch that fired, in ms. */
  private _lastTouchTime = 0;
  /** Time of the last shot without a new touch, in ms. */
  private lastRepeat = 0;

  constructor(
    private node: Node,
    /** Seconds between two shots. */
    readonly interval: number,
    private shoot: () => void,
  ) {}

  /** Call this for a new touch. Returns whether it fires now. */
  touch(): boolean {
    if (now() - Math.max(this._lastTouchTime, this.lastRepeat) < 1000 * this.interval) return false;
    this._lastTouchTime = now();
    this.onAutoFire(this.interval);
    return true;
  }
  /** Call this for each shot without a new touch. */
  repeat(): void {
    this.lastRepeat = now();
  }
  /** Fires as long as a finger is down. If the turret has just fired without a new touch, that rhythm continues. */
  hold(): void {
    if (this.node.isRunning(HELD)) return;
    const rest = this.interval - (now() - this.lastRepeat) / 1000;
    this.onAutoFire(rest > 0 ? rest : this.interval);
  }
  private onAutoFire(delay: number): void {
    this.stop();
    const shot = call(this.shoot);
    this.node.run(sequence(wait(delay), shot, forever(sequence(wait(this.interval), shot))), HELD);
  }
  stop(): void {
    this.node.stop(HELD);
  }
}
