import { Component, type Label, type Sprite } from '#engine';

/** A line of the record dialog. */
export class CommonRecordCell extends Component {
  /** The columns, from the left. */
  contents: Label[] = [];
  /** Lightens every other line. */
  stripe: Sprite | null = null;

  refreshData(texts: readonly string[], index: number): void {
    for (const [i, label] of this.contents.entries()) label.text = texts[i] ?? '';
    if (this.stripe) this.stripe.node.visible = index % 2 === 0;
  }
}
