/*
 * Lists the awards of HallModel.noviceGiftPackInfo and shows whether they can be collected yet.
 * The state decides between the button and its grey picture, and a countdown fills the tip while
 * the player waits. A click reads the state from the model again, so it follows the latest
 * response and not what was drawn.
 */
import type { Label, Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '#main/Net/Web/Account/refusal';
import { DateUtil } from '#main/Util/DateUtil';
import { countDown } from '../../../Common/Countdown.ts';
import { make, type Template } from '../../../Common/template.ts';
import { ENUM_SHOW_NOVICE_GIFT_BY, ENUM_NOVICE_GIFT_PACK_STATE as STATE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NoviceGiftPackAwardItem } from './NoviceGiftPackAwardItem.ts';

/** A free gift for new players. They have to wait some time before they can collect it. */
export class NoviceGiftPack extends BaseDialog {
  awardLayout!: Node;
  awardItem!: Template;
  receiveTip!: Label;
  receiveBtn!: Node;
  receiveGrayImg!: Node;

  override onLoad(): void {
    super.onLoad();
    this.initView();
  }

  /**
   * Adds award items without removing earlier ones, so a second call on the same dialog would list
   * the awards twice.
   */
  initView(): void {
    const { award, remain, state } = HallModel.noviceGiftPackInfo;
    for (const [key, amount] of Object.entries(award ?? {})) {
      const item = make(this.awardItem);
      this.awardLayout.add(item);
      item.get(NoviceGiftPackAwardItem)!.refreshView(key, amount);
    }
    const waits = state === STATE.watting;
    // The button is shown in each state but watting, although a click collects the gift in the
    // running state only.
    this.receiveBtn.active = !waits;
    this.receiveGrayImg.active = waits;
    if (state === STATE.running) this.receiveTip.text = '可以领取喽';
    if (waits && remain > 0) countDown(this.node, remain, left => this._updateAwardRemain(left), askAgain);
  }
  private _updateAwardRemain(seconds: number): void {
    // The countdown is in seconds and the formatter gets milliseconds, so 90 becomes 90000. At 0
    // the tip is cleared.
    this.receiveTip.text = seconds ? `${DateUtil.getHHORSSTimeString(seconds * 1000)}后可领取` : '';
  }

  onClick(): void {
    const { state } = HallModel.noviceGiftPackInfo;
    if (state === STATE.watting) prompt('暂时还不能领取哦!');
    if (state !== STATE.running) return;
    dispatchEvent(AppEvent.WEB_GET_NOVICE_GIFT_PACK_AWARD);
    // The dialog closes right after the request is sent.
    dispatchEvent(AppEvent.VIEW_CLOSE_NOVICE_GIFT_PACK);
  }
}

const askAgain = (): void => dispatchEvent(AppEvent.WEB_GET_NOVICE_GIFT_PACK_INFO, ENUM_SHOW_NOVICE_GIFT_BY.update);
