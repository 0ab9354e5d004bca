/*
 * Supplies the pictures for a wheel of digits, blurred at first and sharp before it stops.
 */
import type { Atlas, Frame } from '#engine';
import { DigitWheel } from './DigitWheel.ts';

/** Number of steps with blurred digits. */
const BLURRED = 15;

export class FoCardWheel extends DigitWheel {
  disAtlas!: Atlas;
  protected baseTimes = 20;
  protected pitch = 95;

  protected frameOf(digit: number): Frame | null {
    // For the digit 3 the wheel makes 20 + 3 steps, and the digits are sharp from step 16 on.
    return this.disAtlas.get(`${this._curTimes <= BLURRED ? 'upgrade_dim' : 'upgrade_fuca'}_${digit}`) ?? null;
  }
}
