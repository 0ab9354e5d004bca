import type { Atlas, Frame } from '#engine';
import { DigitWheel } from '../../Game/Binggo/DigitWheel.ts';

/** The digit of a day. */
export class ActiveWheel extends DigitWheel {
  atlas!: Atlas;
  protected baseTimes = 40;
  protected pitch = 145;

  /** Shows a digit without an animation. */
  updateNum(digit: number): void {
    this.node.active = true;
    this.originalValue = digit;
    this.setTargetValue(digit);
  }

  /** Turns from 0 to a digit. The duration is the same for all digits. */
  rollTo(digit: number, stopped: () => void): void {
    this.updateNum(0);
    this.setTargetValue(digit);
    this.callBack = stopped;
    this.startAction();
  }

  protected frameOf(digit: number): Frame | null {
    return this.atlas.get(`upgrade_vorn_${digit}`) ?? null;
  }
}
