/*
 * Gives a digit wheel its pictures from an atlas and exposes the target digit as a property.
 */
import type { Atlas, Frame } from '#engine';
import { DigitWheel } from '../Binggo/DigitWheel.ts';

export class WorldBossWheel extends DigitWheel {
  atlas!: Atlas;
  protected baseTimes = 40;
  protected pitch = 145;

  override onLoad(): void {
    super.onLoad();
    // Passes the initial target through the same setter as later changes.
    this.setTargetValue(this.target);
  }
  get targetValue(): number {
    return this.target;
  }
  set targetValue(digit: number) {
    this.setTargetValue(digit);
  }
  protected frameOf(digit: number): Frame | null {
    return this.atlas.get(`fish_wold_boss_num_${digit}`) ?? null;
  }
}
