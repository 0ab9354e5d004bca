/*
 * Shows one offer with its pictures, red dot and remaining time, and sends its link when tapped.
 * refreshView stores the offer, and the later events, the timer and the tap all work on that
 * stored offer. The timer runs once a second until the time is up.
 */
import { Component, type Label, type Node, now, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { DateUtil } from '#main/Util/DateUtil';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_GIFT_PACK_TYPE, ENYM_INNER_TYPE, KKGIFTPACKINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { RemoteModel } from '../../Models/RemoteModel.ts';

/** An offer in the list of gift packs. A tap follows its link. */
export class GiftPackItem extends Component {
  giftIcon!: Sprite;
  giftTxt!: Sprite;
  redDot!: Node;
  timeBg!: Node;
  timeTxt!: Label;
  /**
   * An empty offer stands here until refreshView, so that an early event finds an object to read.
   */
  private info = new KKGIFTPACKINFO();

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_UPDATE_RED_ROT: () => this.updateRedDot(),
      NTF_OPEN_ASSIGN_ACTIVE_FAILED: data => this.onActiveGone(data),
    });
  }

  refreshView(info: KKGIFTPACKINFO): void {
    this.info = info;
    const pictures = GameConfig.getGiftPackResByType(info.type);
    // An offer type without pictures passes an empty path.
    CommonUtil.updateSpriteFrame(this.giftIcon, pictures?.icon ?? '');
    CommonUtil.updateSpriteFrame(this.giftTxt, pictures?.txt ?? '');
    this.updateRedDot();
    this.updateTime();
    // updateTime has just set timeBg, so offers without time left get no timer.
    if (this.timeBg.active) this.schedule(this.updateTime, 1);
  }

  /** The countdown starts when the list arrives. */
  updateTime(): void {
    // The countdown is in seconds and the clock in milliseconds. With a countdown of 60 and a list
    // that came 15 seconds ago, 60000 - 15000 leaves 45000.
    const left = this.info.countdown * 1000 - (now() - HallModel.getGiftPackListTime);
    this.timeBg.active = left > 0;
    // The timer has to be removed with the same method that was scheduled.
    if (left <= 0) this.unschedule(this.updateTime);
    else this.timeTxt.text = DateUtil.getHHORSSTimeString(left);
  }

  private updateRedDot(): void {
    const { type, red } = this.info;
    // The dot for new players comes from the model, as their offer doesn't use its own red count.
    const waits = type === ENUM_GIFT_PACK_TYPE.newPlayer ? HallModel.isHaveRedRotNewPlayer() : red > 0;
    this.redDot.active = waits;
  }

  onClick(): void {
    if (!RemoteModel.checkOnline()) return;
    const { link, value, param } = this.info.inlink;
    dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: link, nFstLevel: value, nSndLevel: param });
  }
  /** Requests new offers when the activity of this offer has ended. */
  private onActiveGone(activity: number): void {
    const { link, param } = this.info.inlink;
    // A param of 0 names no activity, so it must not match an activity of 0.
    if (link === ENYM_INNER_TYPE.kInnerTypeActive && param && param === activity)
      dispatchEvent(AppEvent.WEB_GET_GIFT_PACK_LIST, true);
  }
}
