import type { Button, Label } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';

const CODE_PAUSE = 60;

/** A form with a button that requests a verification code. After that, the button is disabled for a minute. */
export abstract class CodeDialog extends BaseDialog {
  verifyBtn!: Button;
  verifyBtnTxt!: Label;
  override touchBlankClose = false;
  private _codeRemainTime = CODE_PAUSE;

  protected beginCountdown(): void {
    this.verifyBtn.interactable = false;
    this._codeRemainTime = CODE_PAUSE;
    this.schedule(this.count, 1);
  }
  private count(): void {
    if (--this._codeRemainTime > 0) this.verifyBtnTxt.text = `重新获取(${this._codeRemainTime})`;
    else this.endCountdown();
  }
  protected endCountdown(): void {
    this.unschedule(this.count);
    this.verifyBtnTxt.text = '获取验证码';
    this.verifyBtn.interactable = true;
  }
}
