import type { Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { type LabelButton, pressTab } from '../../../Common/Controls/LabelButton.ts';
import { make, type Template } from '../../../Common/template.ts';

/** What the things and the fish of a room are good for. Its tabs are counted from 1. */
export class HelpView extends BaseDialog {
  tabBtns: LabelButton[] = [];
  detailContainer: Node | null = null;
  /** A page for each tab, built anew whenever it is chosen. */
  details: Template[] = [];

  override onLoad(): void {
    super.onLoad();
    this.onClickSelectButton(1);
  }
  onClickSelectButton(index: number): void {
    pressTab(this.tabBtns, index);
    this.detailContainer?.destroyChildren();
    this.detailContainer?.add(make(this.details[index - 1]));
  }
}
