/*
 * Displays the state of a real-name check from the data given to updateView. The status selects
 * both pictures, the tip and whether the retry button is visible. That button requests the
 * real-name dialog and closes this one.
 */
import type { Label, Node, Sprite } from '#engine';
import { BaseDialog } from '../../Common/BaseDialog.ts';
import { type KKREALNAMEINFO, ENUM_REALNAME_STATUS as STATUS } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { CommonUtil } from '../../Util/CommonUtil.ts';

/** Shows whether the real name has been verified. */
export class RealNameResultDialog extends BaseDialog {
  resultIcon!: Sprite;
  resultStatus!: Sprite;
  tip!: Label;
  idCard!: Label;
  idName!: Label;
  rerealNameBtn!: Node;

  updateView({ status, freshTime, id, name }: KKREALNAMEINFO): void {
    // The status becomes part of the picture paths below, so a value out of range leaves the whole
    // view as it was.
    if (status < STATUS.kRealNameCertifySubmitted || status > STATUS.kRealNameCertifyFailed) return;
    CommonUtil.updateSpriteFrame(this.resultIcon, `hall/accountVORN/fish_icon_realname_${status}_vorn.png`);
    CommonUtil.updateSpriteFrame(this.resultStatus, `hall/accountVORN/fish_txt_realname_${status}_vorn.png`);
    const failed = status === STATUS.kRealNameCertifyFailed;
    if (failed) this.tip.text = '请重新填写认证信息';
    // Expects a text laid out as YYYY-MM-DD: characters 5 and 6 are the month, 8 and 9 the day,
    // with leading zeros kept.
    if (status === STATUS.kRealNameCertifySubmitted && freshTime)
      this.tip.text = `（预计${freshTime.slice(5, 7)}月${freshTime.slice(8, 10)}日完成）`;
    this.tip.node.active = !!this.tip.text;
    this.rerealNameBtn.active = failed;
    this.idCard.text = `身份证号：${id}`;
    this.idName.text = `姓        名：${name}`;
  }

  onClickNext(): void {
    dispatchEvent(BaseEvent.NTF_REALNAME_DIALOG);
    this.onClose();
  }
}
