import { Component, type Label, type Node } from '#engine';
import { make, type Template } from '../../../Common/template.ts';
import type { KKDISPLAYFISH } from '../../../Core/AppDef.ts';
import { HelpFishItem } from './HelpFishItem.ts';

/** A section of fish with its title and a help button. It is only in the gallery, because the fish book uses rows instead. */
export class HelpFishKind extends Component {
  title!: Label;
  container!: Node;
  fishItemPrefab!: Template;
  private _id = -1;
  private _callback: ((section: number) => void) | null = null;

  refresh(title: string, id: number, fish: KKDISPLAYFISH[]): void {
    this._id = id;
    this.title.text = title;
    this.container.destroyChildren();
    for (const one of fish) this.container.add(make(this.fishItemPrefab)).get(HelpFishItem)?.refresh(one);
  }
  registerHelpCallback(callback: (section: number) => void): void {
    this._callback = callback;
  }
  onHelpBtnClick(): void {
    this._callback?.(this._id);
  }
}
