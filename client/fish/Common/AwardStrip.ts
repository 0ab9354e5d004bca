import { Component } from '#engine';
import { CommonAwardItem } from './CommonAwardItem.ts';
import { make, type Template } from './template.ts';

/** A cell for each prop of an award. The cells are kept, so it may stand in a list row that is reused. */
export class AwardStrip extends Component {
  cell: Template | null = null;
  named = false;

  show(award: Readonly<Record<string, number>> | null | undefined): void {
    const props = Object.entries(award ?? {});
    while (this.cell && this.node.children.length < props.length) this.node.add(make(this.cell));
    for (const [i, node] of this.node.children.entries()) {
      node.active = i < props.length;
      if (node.active) node.get(CommonAwardItem)?.show(...props[i], this.named);
    }
  }
}
