import { Component, type Label, type Node } from '#engine';

/** An entry of a drop-down list. */
export class SelectNumItem extends Component {
  count: Label | null = null;
  /** Visible if the entry is selected. */
  selected: Node | null = null;
  private index = 0;
  private text = '';
  private callback: ((index: number, text: string) => void) | null = null;

  init(index: number, chosen: number, text: string, callback: (index: number, text: string) => void): void {
    this.index = index;
    this.text = text;
    this.callback = callback;
    if (this.count) this.count.text = text;
    if (this.selected) this.selected.active = index === chosen;
  }
  onClick(): void {
    this.callback?.(this.index, this.text);
  }
}
