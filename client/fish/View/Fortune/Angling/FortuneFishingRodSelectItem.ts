import { Component, type Label, type Node } from '#engine';
import { HallModel } from '../../../Models/HallModel.ts';

/** A kind of rod to choose, and how many of it the player has. */
export class FortuneFishingRodSelectItem extends Component {
  rodKey = '';
  rodNum!: Label;
  rodSelect!: Node;

  updateView(chosen: string): void {
    this.rodNum.text = `x${HallModel.getMyPropNum(this.rodKey)}`;
    this.rodSelect.active = this.rodKey === chosen;
  }
}
