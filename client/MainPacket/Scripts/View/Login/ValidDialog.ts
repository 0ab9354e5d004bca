import type { EditBox, Label, Node } from '#engine';
import { MOBILEVALIDINFO } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { addListener, removeAllListeners } from '../../Event/EventWrapper.ts';
import { LoginUtil } from '../../Util/LoginUtil.ts';
import { CodeDialog } from './CodeDialog.ts';
import { raise } from './raise.ts';

/** Verifies a phone number or an email address with a code. `updateView` sets the purpose. */
export abstract class ValidDialog extends CodeDialog {
  title!: Label;
  tip!: Label;
  /** A phone number or address that the player can't change. It replaces the input field. */
  telephoneNo!: Label;
  mobileInput!: Node;
  mobileEditBox!: EditBox;
  editVerify!: EditBox;
  nextBtnTxt!: Label;
  protected _data = new MOBILEVALIDINFO();

  protected abstract shown(target: string): string;
  protected abstract validate(target: string): boolean;
  protected abstract result(target: string, verifyCode: string): object;

  override onLoad(): void {
    super.onLoad();
    addListener(BaseEvent.NTF_VERIFYCODE_COUNTDOWN_END, () => this.endCountdown(), this);
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }

  updateView(data: MOBILEVALIDINFO): void {
    this._data = data;
    this.title.text = data.title;
    this.tip.text = data.tip;
    this.nextBtnTxt.text = data.label;
    this.telephoneNo.text = this.shown(data.telNum);
    this.mobileInput.active = !data.telNum;
  }

  /** Data 1 requests the code, 2 submits it. */
  onClickBtn(_event: unknown, data: string): void {
    const target = this._data.telNum || this.mobileEditBox.text;
    if (!this.validate(target)) return;
    if (data === '1') {
      this.beginCountdown();
      raise(this._data.getCodeEvent, target);
    } else if (LoginUtil.validateVerifyCode(this.editVerify.text))
      raise(this._data.returnEvent, this.result(target, this.editVerify.text));
  }
}
