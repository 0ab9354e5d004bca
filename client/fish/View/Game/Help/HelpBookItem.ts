import { Component } from '#engine';
import { make, type Template } from '../../../Common/template.ts';
import { HelpBookItemTitle } from './HelpBookItemTitle.ts';
import { HelpFishItem } from './HelpFishItem.ts';
import type { BookRow } from './handbook.ts';

/** A row of the fish book: a title or several fish. */
export class HelpBookItem extends Component {
  title: Template | null = null;
  fishItem: Template | null = null;

  updateView({ tip, callBack, data = [] }: BookRow): void {
    this.node.destroyChildren();
    if (tip !== undefined && this.title) {
      const title = this.node.add(make(this.title)).get(HelpBookItemTitle)!;
      if (title.title) title.title.text = tip;
      title.callBack = callBack ?? null;
    }
    for (const fish of data) if (this.fishItem) this.node.add(make(this.fishItem)).get(HelpFishItem)?.refresh(fish);
  }
}
