/*
 * Keeps the text and value of one tab and colours its label by the state of the toggle. Setting
 * `bChecked` doesn't repaint, so `updateSelected` has to follow.
 */
import { Component, type Label, type Toggle } from '#engine';

/** A tab that works like a toggle. */
export class ToggleItem extends Component {
  toggle!: Toggle;
  label!: Label;
  desp = '';
  value: number | null = null;

  refresh(text = '', value: number | null = null, checked = false): void {
    this.desp = this.label.text = text;
    this.value = value;
    this.bChecked = checked;
    this.updateSelected();
  }
  set bChecked(checked: boolean) {
    this.toggle.checked = checked;
  }
  updateSelected(): void {
    [this.label.fill, this.label.stroke] = this.toggle.checked ? [0xffffff, 0x8a3a06] : [0xbfe6ff, 0x0a2f66];
  }
}
