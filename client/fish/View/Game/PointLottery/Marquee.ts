/*
 * Moves a row of lights along a list of places, one place per step, slower at the start and end of
 * the run, and calls back on the last step.
 */
import { Component, call, curve, ease, type Node, repeat, sequence, wait } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE } from '../../../Core/AppRes.ts';

const ROUNDS = 4;
const STEP = 0.05;

/** A light with a tail that moves around the prizes, and stops at one of them. */
export class Marquee extends Component {
  /** The lights, starting with the first. */
  lights: Node[] = [];

  run(places: Node[], index: number, ended: () => void): void {
    // With 10 places, index 3 and 3 lights, moves is 44 and steps is 46. Step 44 puts the first
    // light on (44 - 1) % 10 = 3, and it stays there while the tail goes out from its end.
    const moves = ROUNDS * places.length + index + 1;
    const steps = moves + this.lights.length - 1;
    let k = 0;
    const step = (): void => {
      k++;
      for (const [behind, light] of this.lights.entries()) {
        light.active = k > behind && k <= steps - behind;
        const place = places[(Math.min(k, moves) - 1 - behind + places.length) % places.length];
        light.setPosition(place.x, place.y);
      }
      if (k <= moves) MusicUtil.playEffectMusic(FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE);
      if (k === steps) ended();
    };
    // Also stops a run that is still going, so its callback never comes.
    this.hide();
    this.node.run(ease(curve.quadInOut, repeat(steps, sequence(call(step), wait(STEP)))));
  }
  hide(): void {
    this.node.stopAll();
    for (const light of this.lights) light.active = false;
  }
}
