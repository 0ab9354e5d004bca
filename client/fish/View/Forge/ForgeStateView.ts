import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';

/** Shows the value before and after a successful attempt. */
export class ForgeStateView extends BaseDialog {
  leftLabel!: Label;
  rightLabel!: Label;

  refresh({ cur_multiple = 0, next_multiple = 0 }): void {
    this.leftLabel.text = `${cur_multiple}倍`;
    this.rightLabel.text = `${next_multiple}倍`;
  }
  /** `HallMediator` closes the dialog, and then shows an award that was held back. */
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_FORGE_DIALOG);
  }
}
