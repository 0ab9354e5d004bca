import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { SECONDS } from '#main/Util/DateUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { LabelButton } from '../../../Common/Controls/LabelButton.ts';
import { ENUM_LUA_ACTIVE_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { type WishedProp, wished } from './WishedProp.ts';

type Offer = Events['VIEW_OPEN_ANNUAL_WISH_CONFIRM_DLG'];

/** Warheads and turrets. In these categories the buttons show name and amount, and in the others only the amount. */
const NAMED = [4, 5];

/** The days until the activity ends, including today. The activity takes a year, but the player may wish late. */
function daysLeft(): number {
  const { remain = 365 * SECONDS.day } = HallModel.activeData(ENUM_LUA_ACTIVE_TYPE.ANNUAL_WISH);
  return Math.ceil(remain / SECONDS.day);
}

/** The prizes of a category. There are as many as there are buttons. */
export class AnnualWishList extends BaseDialog {
  btnList: LabelButton[] = [];
  award!: WishedProp;
  contentList: Label[] = [];
  private chosen: Offer | null = null;

  initView({ activeId, data }: Events['VIEW_OPEN_ANNUAL_WISH_LIST_DLG']): void {
    for (const [i, button] of this.btnList.entries()) {
      const offer = data[i];
      button.node.active = !!offer;
      if (!offer) continue;
      const { name, amount } = wished(offer.award);
      button.setString(NAMED.includes(offer.category) && name ? `${name} x ${amount}` : amount);
      button.setCallback(() => this.updataContent({ ...offer, activeId }, button));
    }
    if (data.length) this.updataContent({ ...data[0], activeId }, this.btnList[0]);
  }

  onWish(): void {
    if (this.chosen) dispatchEvent(AppEvent.VIEW_OPEN_ANNUAL_WISH_CONFIRM_DLG, this.chosen);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_ANNUAL_WISH_LIST_DLG);
  }

  private updataContent(offer: Offer, tapped: LabelButton): void {
    this.chosen = offer;
    for (const button of this.btnList) button.setEnable(button !== tapped);
    this.award.updataPropInfo(offer.award);
    const { name, isTurret, amount } = wished(offer.award);
    const [score, days, prize] = this.contentList;
    score.text = `每日捕鱼获取许愿积分${MoneyUtil.getCalculateMoney(offer.score)}`;
    days.text = `累计${offer.target}天（${daysLeft()}天内完成）`;
    prize.text = `${name}${isTurret ? '(永久)' : ''}x${amount}`;
  }
}

export class AnnualWishConfirm extends BaseDialog {
  award!: WishedProp;
  txt!: Label;
  private offer: Offer | null = null;

  initView(offer: Offer): void {
    this.offer = offer;
    this.award.updataPropInfo(offer.award);
    this.txt.text = `（每日许愿积分${MoneyUtil.getCalculateMoney(offer.score)}，累计完成${offer.target}天）`;
  }

  onConfirm(): void {
    if (this.offer) dispatchEvent(AppEvent.WEB_GET_ANNYAL_WISH_RESULT, this.offer);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_ANNUAL_WISH_CONFIRM_DLG);
  }
}
