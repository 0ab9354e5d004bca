import type { Atlas, Frame } from '#engine';
import { DigitWheel } from '../../Game/Binggo/DigitWheel.ts';

/** The digit of one day. */
export class ActiveWheel extends DigitWheel {
  atlas!: Atlas;
  protected baseTimes = 40;
  protected pitch = 145;

  /** Rests on a digit. */
  updateNum(digit: number): void {
    this.node.active = true;
    this.originalValue = digit;
    this.setTargetValue(digit);
  }

  /** Turns from 0 to a digit, in the same time to any. */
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
