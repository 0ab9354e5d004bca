/*
 * Shows one rod with its number and selection mark. It keeps no selection itself: a click reports
 * the key, and the owner then calls `updateView` on the items.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { showProp } from '../../../Common/propLooks.ts';
import { HallModel } from '../../../Models/HallModel.ts';

/** A type of rod that can be selected, with the player's number of these rods. */
export class FortuneFishingRodSelectItem extends Component {
  rodIcon!: Sprite;
  rodNum!: Label;
  rodSelect!: Node;
  private rodKey = '';
  /**
   * Does nothing until `initView` sets the real callback.
   */
  private clickFunc = (_rod: string): void => {};

  initView(key: string, clickFunc: (rod: string) => void): void {
    this.rodKey = this.node.name = key;
    this.clickFunc = clickFunc;
    showProp(this.rodIcon, { key });
  }
  updateView(chosen: string): void {
    this.rodNum.text = `x${HallModel.getMyPropNum(this.rodKey)}`;
    this.rodSelect.active = this.rodKey === chosen;
  }

  onClick(): void {
    this.clickFunc(this.rodKey);
  }
}
