/*
 * Shows a tip with up to two buttons and runs the action of the pressed one. initData must come
 * first, as it fills in the texts and actions that the click and close handlers use. A tip that
 * needs an answer clears touchBlankClose, which also blocks the back key.
 */
import type { Label, Node } from '#engine';
import type { CommonTip, TipButton } from '../Core/BaseEvent.ts';
import { BaseDialog } from './BaseDialog.ts';

type Call = (() => void) | null;

/** A dialog that offers two actions. */
export class AccountCommonDlg extends BaseDialog {
  txt!: Label;
  /** The green button, which declines. */
  btn1!: Node;
  btn1Txt!: Label;
  /** The yellow button, which accepts. */
  btn2!: Node;
  btn2Txt!: Label;
  call1: Call = null;
  call2: Call = null;
  closeCall: Call = null;

  initData({ text, btnYellow, btnGreen, closeCall, needsAnswer }: CommonTip): void {
    if (text) this.txt.text = text;
    this.touchBlankClose = !needsAnswer;
    // A missing button, or one without an action, leaves the earlier action in place.
    this.call1 = this.setButton(this.btn1, this.btn1Txt, btnGreen) ?? this.call1;
    this.call2 = this.setButton(this.btn2, this.btn2Txt, btnYellow) ?? this.call2;
    if (closeCall) this.closeCall = closeCall;
  }
  private setButton(button: Node, caption: Label, given?: TipButton): (() => void) | undefined {
    if (!given) return undefined;
    button.active = true;
    if (given.txt) caption.text = given.txt;
    return given.call;
  }

  onCloseCall(): void {
    this.closeCall?.();
    this.onClose();
  }
  override onPhysicsBack(): void {
    if (this.touchBlankClose) super.onPhysicsBack();
  }

  onClick(_event: unknown, data: string): void {
    // The action runs before the dialog closes; other data just closes it.
    if (data === 'agree') this.call2?.();
    else if (data === 'deny') this.call1?.();
    this.onClose();
  }
}
