import type { Button, Toggle } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { Choice } from './agreements.ts';

/** The final confirmation. The player has to tick a box before the agreement is sent. */
export class AgreeSecConfirmView extends BaseDialog {
  toggle!: Toggle;
  confirmBtn!: Button;
  private _choice: Choice | null = null;

  setData(choice: Choice): void {
    this._choice = choice;
  }
  toggleSelectEvent(): void {
    this.confirmBtn.interactable = this.toggle.checked;
  }
  onConfirmBtnClick(): void {
    if (!this.toggle.checked || !this._choice) return;
    dispatchEvent(AppEvent.WEB_ANTI_AGREE_SET, this._choice);
    this.onClose();
  }
}
