import type { Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { type LabelButton, pressTab } from '../../../Common/Controls/LabelButton.ts';
import { make, type Template } from '../../../Common/template.ts';

/** Explains the features and the fish of a room. The tabs are counted from 1. */
export class HelpView extends BaseDialog {
  tabBtns: LabelButton[] = [];
  detailContainer!: Node;
  /** A page for each tab. It is created again whenever the tab is selected. */
  details: Template[] = [];

  override onLoad(): void {
    super.onLoad();
    this.onClickSelectButton(1);
  }
  onClickSelectButton(index: number): void {
    pressTab(this.tabBtns, index);
    this.detailContainer.destroyChildren();
    this.detailContainer.add(make(this.details[index - 1]));
  }
}
