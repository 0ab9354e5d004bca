import { Component } from '#engine';
import type { FoCardWheel } from './FoCardWheel.ts';

/** Seconds per step for hundreds, tens and units. The units stop first. */
const STEPS = [0.23, 0.2, 0.17];

/** Three wheels that show how many tickets were won. */
export class FoCardComing extends Component {
  wheelList: FoCardWheel[] = [];

  init(count: number): void {
    for (const [i, wheel] of this.wheelList.entries()) {
      wheel.setTargetValue(Math.floor(count / 10 ** (2 - i)) % 10, STEPS[i]);
      wheel.startAction();
    }
  }
}
