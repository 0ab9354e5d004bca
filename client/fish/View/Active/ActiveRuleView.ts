/*
 * Shows a text in a dialog, where null leaves the label empty, and sends
 * VIEW_CLOSE_ACTIVE_RULE_DIALOG when the dialog closes.
 */
import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';

export class ActiveRuleView extends BaseDialog {
  rules!: Label;

  refresh(text: string | null): void {
    this.rules.text = text ?? '';
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_ACTIVE_RULE_DIALOG);
  }
}
