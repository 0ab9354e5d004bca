/*
 * Runs the form that registration and guest upgrade share, while subclasses supply the dialog id,
 * the events and the agreement. The player first requests a code for the phone number, then
 * submits number, password and code together. The submit goes out only when all three are valid
 * and the agreement is ticked.
 */
import { call, type EditBox, fadeIn, fadeOut, type Label, moveBy, type Node, parallel, sequence, wait } from '#engine';
import type { ENUM_ID_DIALOG } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';
import { LoginUtil } from '../../Util/LoginUtil.ts';
import { PlatformUtil } from '../../Util/PlatformUtil.ts';
import { CodeDialog } from './CodeDialog.ts';

/** Asks for phone number, password and code, for a new account or a guest's upgrade. */
export abstract class SignupDialog extends CodeDialog {
  phoneLabel!: Label;
  passwordEdit!: EditBox;
  verifyLabel!: Label;
  /** The tick in the check box of the agreement. */
  agreeFlag!: Node;
  /** A hint that the agreement must be accepted. */
  tipBg!: Node;

  protected abstract readonly dialogId: ENUM_ID_DIALOG;
  protected abstract readonly codeEvent: 'EVT_REGISTER_VERIFYCODR' | 'EVT_GUESTUPGRADE_VERIFYCODR';
  protected abstract readonly nextEvent: 'EVT_REGISTER_VERIFY' | 'EVT_GUESTUPGRADE_VERIFY';
  protected abstract showAgreement(): void;

  onClickBtn(_event: unknown, data: string): void {
    // The keys are the data of the buttons. 5 has no action here and is left to subclasses;
    // unknown data does nothing.
    const acts: Record<string, () => void> = {
      1: () => this.askForCode(),
      2: () => (this.agreeFlag.active = !this.agreeFlag.active),
      3: () => this.showAgreement(),
      4: () => this.next(),
      6: () => PlatformUtil.showPrivacyGuide(),
      7: () => PlatformUtil.showPrivacyGuideChildren(),
    };
    acts[data]?.();
  }

  private askForCode(): void {
    if (!LoginUtil.validateTelNum(this.phoneLabel.text)) return;
    // Reached only with a valid number, so a mistyped one starts no countdown.
    this.beginCountdown();
    dispatchEvent(this.codeEvent, this.phoneLabel.text);
  }
  private next(): void {
    const [mobile, password, verifycode] = [this.phoneLabel.text, this.passwordEdit.text, this.verifyLabel.text];
    // The checks stop at the first failure, and the tick is asked for only after all three pass.
    if (!LoginUtil.validateTelNum(mobile) || !LoginUtil.validatePassword(password) || !LoginUtil.validateVerifyCode(verifycode))
      return;
    if (!this.agreeFlag.active) {
      this.askForTick();
      return;
    }
    // Stored before the event, so that its listeners find the account in the model, with the phone
    // number as user name.
    AccountModel.registAccountInfo = { userName: mobile, password };
    dispatchEvent(this.nextEvent, { mobile, password, verifycode });
  }
  private askForTick(): void {
    const { tipBg } = this;
    // A second tap restarts the hint. Without the stop, the old sequence could hide the new hint,
    // and without the reset, each relative move would push it further up.
    tipBg.stopAll();
    tipBg.setPosition(-332, -185);
    tipBg.opacity = 0;
    tipBg.active = true;
    const hide = call(() => (tipBg.active = false));
    // The hint moves from y -185 to -175 while it fades in, stays for 1.5 seconds and fades out:
    // 0.2 + 1.5 + 0.1 = 1.8 seconds until it is hidden.
    tipBg.run(sequence(parallel(fadeIn(0.2), moveBy(0.2, 0, 10)), wait(1.5), fadeOut(0.1), hide));
  }

  override onClose(): void {
    dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG_REMOVE, this.dialogId);
  }
}
