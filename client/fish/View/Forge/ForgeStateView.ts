import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';

/** A success: the value before and after. */
export class ForgeStateView extends BaseDialog {
  leftLabel!: Label;
  rightLabel!: Label;

  refresh({ cur_multiple = 0, next_multiple = 0 }): void {
    this.leftLabel.text = `${cur_multiple}倍`;
    this.rightLabel.text = `${next_multiple}倍`;
  }
  /** Leaves closing to the host, which then shows an award that was held back. */
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_FORGE_DIALOG);
  }
}
