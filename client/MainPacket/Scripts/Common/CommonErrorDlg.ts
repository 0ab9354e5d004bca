import type { Label, RichText } from '#engine';
import { BaseEvent, type ErrorBox } from '../Core/BaseEvent.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';
import { BaseDialog } from './BaseDialog.ts';

/** A message box with one button. */
export class CommonErrorDlg extends BaseDialog {
  lblTitle!: Label;
  richContent!: RichText;
  btnText!: Label;
  call: (() => void) | null = null;

  refreshView({ title, text, btnTxt, call }: ErrorBox): void {
    this.lblTitle.text = title || '提示';
    this.richContent.text = text || '';
    this.btnText.text = btnTxt || '确定';
    this.call = call ?? null;
  }

  /** Closes the box. If the caller passed an action, that runs instead. */
  onClick(): void {
    if (this.call) this.call();
    else dispatchEvent(BaseEvent.VIEW_CLOSE_COMMONERROR);
  }

  /** The back key does the same as the button. Otherwise a player who has lost the seat would stay in the empty room. */
  override onClose(): void {
    this.onClick();
  }
}
