import { Component } from '#engine';
import type { FoCardWheel } from './FoCardWheel.ts';

/** Seconds per step, for hundreds, tens and units: the units stop first. */
const STEPS = [0.23, 0.2, 0.17];

/** Exchange cards that a catch brought, on three wheels. */
export class FoCardComing extends Component {
  wheelList: FoCardWheel[] = [];

  init(count: number): void {
    for (const [i, wheel] of this.wheelList.entries()) {
      wheel.setTargetValue(Math.floor(count / 10 ** (2 - i)) % 10, STEPS[i]);
      wheel.startAction();
    }
  }
}
