import { Component } from '#engine';
import { make, type Template } from '../../../Common/template.ts';
import { HelpBookItemTitle } from './HelpBookItemTitle.ts';
import { HelpFishItem } from './HelpFishItem.ts';
import type { BookRow } from './handbook.ts';

/** A row of the fish book: a title or several fish. */
export class HelpBookItem extends Component {
  title!: Template;
  fishItem!: Template;

  updateView({ tip, callBack, data = [] }: BookRow): void {
    this.node.destroyChildren();
    if (tip !== undefined) {
      const title = this.node.add(make(this.title)).get(HelpBookItemTitle)!;
      title.title.text = tip;
      title.callBack = callBack ?? null;
    }
    for (const fish of data) this.node.add(make(this.fishItem)).get(HelpFishItem)?.refresh(fish);
  }
}
