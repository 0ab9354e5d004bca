/*
 * Shows a tip whose texts and callbacks all come from initData. Confirming also closes the dialog,
 * so closeCall runs after confirmCall, not instead of it.
 */
import type { Label } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { BaseEvent, type Tip } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';

/** A dialog with one or two lines of text and one button. */
export class LoginAccountTipDlg extends BaseDialog {
  text1!: Label;
  text2!: Label;
  btnTxt!: Label;
  confirmCallBack: (() => void) | null = null;
  closeCallBack: (() => void) | null = null;

  initData({ text1, text2, btnText, confirmCall, closeCall }: Tip): void {
    for (const [label, text] of [
      [this.text1, text1],
      [this.text2, text2],
    ] as const) {
      // A missing or empty text hides its line, so a tip with only text1 shows one line.
      label.node.active = !!text;
      label.text = text ?? '';
    }
    // Without btnText the button keeps the text it has.
    if (btnText) this.btnTxt.text = btnText;
    this.confirmCallBack = confirmCall ?? null;
    this.closeCallBack = closeCall ?? null;
  }

  onClickConfirm(): void {
    this.confirmCallBack?.();
    this.onClose();
  }
  override onClose(): void {
    this.closeCallBack?.();
    dispatchEvent(BaseEvent.NTF_CLOSE_TIP);
  }
}
