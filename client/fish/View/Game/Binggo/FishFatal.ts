import { Component, type Node } from '#engine';
import { wonDigits } from './FishBinggo.ts';

/** What a lucky bet has paid in addition to the catches. */
export class FishFatal extends Component {
  container!: Node;

  updateView(amount: number): void {
    const row = wonDigits(amount).node;
    row.scale = 0.5;
    this.container.add(row);
  }
}
