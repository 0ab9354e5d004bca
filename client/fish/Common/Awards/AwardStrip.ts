import { Component } from '#engine';
import { make, type Template } from '../template.ts';
import { CommonAwardItem } from './CommonAwardItem.ts';

/** Shows a cell for each prop of an award. It reuses its cells, so it also works in the reused rows of a list. */
export class AwardStrip extends Component {
  cell!: Template;
  named = false;

  show(award: Readonly<Record<string, number>> | null | undefined): void {
    this.fill(Object.entries(award ?? {}), (cell, [key, amount]) => cell.show(key, amount, this.named));
  }

  fill<T>(items: readonly T[], write: (cell: CommonAwardItem, item: T) => void): void {
    while (this.node.children.length < items.length) this.node.add(make(this.cell));
    for (const [i, node] of this.node.children.entries()) {
      node.active = i < items.length;
      if (node.active) write(node.get(CommonAwardItem)!, items[i]);
    }
  }
}
