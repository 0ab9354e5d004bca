import { Component, type Node } from '#engine';
import { NobleClaim } from '../../Net/Web/noble/types.ts';

/** The three states of a nobility gift: available, collected, not available. */
export class ClaimButton extends Component {
  button!: Node;
  taken!: Node;
  grey!: Node;

  show(state: NobleClaim): void {
    if (!(state in NobleClaim)) return;
    this.button.active = state === NobleClaim.open;
    this.taken.active = state === NobleClaim.taken;
    this.grey.active = state > NobleClaim.taken;
  }
}
