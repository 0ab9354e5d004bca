/*
 * Fills one list entry and, on a tap, hands its index and text back to the owner.
 */
import { Component, type Label, type Node } from '#engine';

/** An entry of a drop-down list. */
export class SelectNumItem extends Component {
  count!: Label;
  /** Visible if the entry is selected. */
  selected!: Node;
  private index = 0;
  private text = '';
  private callback: ((index: number, text: string) => void) | null = null;

  init(index: number, chosen: number, text: string, callback: (index: number, text: string) => void): void {
    this.index = index;
    this.text = text;
    this.callback = callback;
    this.count.text = text;
    // The mark is set only here. A tap doesn't move it, so the owner has to call `init` again to
    // show another choice.
    this.selected.active = index === chosen;
  }
  onClick(): void {
    this.callback?.(this.index, this.text);
  }
}
