import { Component } from '#engine';
import { ToggleItem } from './ToggleItem.ts';

type Chosen = (index: number, value: number | null) => void;

/** Finds out which of the `ToggleItem`s on its node is selected. */
export class CustomToggleGroup extends Component {
  private callback: Chosen | null = null;

  get items(): ToggleItem[] {
    return this.node.children.flatMap(child => child.get(ToggleItem) ?? []);
  }
  registerClickCallBack(callback: Chosen): void {
    this.callback = callback;
  }
  /** `index` is −1 if none is selected. */
  getSelectedItemInfo(): { index: number; value: number | null } {
    const index = this.items.findIndex(item => item.toggle.checked);
    return { index, value: this.items[index]?.value ?? null };
  }

  onToggleGroupCheck(): void {
    for (const item of this.items) item.updateSelected();
    const { index, value } = this.getSelectedItemInfo();
    this.callback?.(index, value);
  }
}
