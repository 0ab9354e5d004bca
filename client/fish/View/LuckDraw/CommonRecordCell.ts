import { Component, type Label, type Sprite } from '#engine';

/** A row in the dialog with the player's wins. */
export class CommonRecordCell extends Component {
  /** The columns, from left to right. */
  contents: Label[] = [];
  /** A lighter background for every second row. */
  stripe!: Sprite;

  refreshData(texts: readonly string[], index: number): void {
    for (const [i, label] of this.contents.entries()) label.text = texts[i] ?? '';
    this.stripe.node.visible = index % 2 === 0;
  }
}
