/*
 * Turns a number of seconds into one of two looks of an icon and its label. Event data goes
 * through the `nTime` setter, which passes it to `Countdown` and draws at once. The overridden
 * `showTime` and `timeOver` lead to the same two looks.
 */
import type { Frame, Label, Sprite } from '#engine';
import { DateUtil } from '#main/Util/DateUtil';
import { Countdown } from '../../Common/Countdown.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';

/** Shows when the sea god arrives, or that he is there. */
export class HallWorldBossTip extends Countdown {
  icon!: Sprite;
  /** The icon while the boss is there, and the icon before that. */
  iconFrame: (Frame | string)[] = [];
  label!: Label;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UPDATE_HALL_WORLD_BOSS_TIME: data => this.updateTimeView(data) });
  }

  updateTimeView(seconds: number): void {
    this.nTime = seconds;
  }
  /**
   * An accessor that overrides only the setter would make reads return undefined, so the getter is
   * repeated.
   */
  override get nTime(): number {
    return super.nTime;
  }
  override set nTime(seconds: number) {
    super.nTime = seconds;
    // Zero and negative values mean that the fight is on.
    if (seconds > 0) this.countDown(seconds);
    else this.timeOver();
  }

  protected override showTime(left: number): void {
    this.countDown(left);
  }
  protected override timeOver(): void {
    super.timeOver();
    this.setNomal();
  }
  countDown(seconds: number): void {
    // Fractions are cut off: 90.7 is shown as 90 seconds.
    this.write(1, `${DateUtil.getMMSSBySec(Math.floor(seconds))}后海神降临`, 22, 1);
  }
  setNomal(): void {
    this.write(0, '世界首领交战中', 24, 2);
  }
  private write(frame: 0 | 1, text: string, size: number, letterSpacing: number): void {
    this.icon.frame = this.iconFrame[frame];
    Object.assign(this.label, { text, size, letterSpacing });
  }
}
