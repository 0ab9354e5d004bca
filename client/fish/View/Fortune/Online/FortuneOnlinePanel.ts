/*
 * Shows the online gift money from `HallModel`. `onLoad` fills the four sections once, and only
 * the countdown is refreshed after that, so changed data needs a new panel. The buttons just
 * dispatch events; the two that lead to nobility also close the fortune dialog.
 */
import { type Button, Component, type Label, type Node, type ScrollView, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { showNobleBadge } from '../../../Common/nobleBadge.ts';
import { make, type Template } from '../../../Common/template.ts';
import { ENUM_NOBILITY_POSITION } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { FortuneOnlineItem } from './FortuneOnlineItem.ts';

/** The gift of the month, and the daily rewards for time at a table. The panel is created again for new data. */
export class FortuneOnlinePanel extends Component {
  /** Digits of the month's gift, from left to right. */
  giftMoneyNum: Label[] = [];
  giftAwardBtn!: Button;
  nobleIcon!: Sprite;
  nobleLevel!: Label;
  nobleAward!: Label;
  becomeNobleBtn!: Node;
  resumeNobleBtn!: Node;
  nobleInForce!: Node;
  timeScrol!: ScrollView;
  timeItemPrefab!: Template;
  nextTip!: Label;
  nextTime!: Label;
  timeAwardBtn!: Button;

  override onLoad(): void {
    super.onLoad();
    this.showGift();
    this.showNobility();
    this.showMilestones();
    this.showNext();
  }

  override update(): void {
    // The remaining time is only read here, never reduced.
    const { remain } = HallModel.onlineGiftMoneyInfo;
    this.nextTime.text = DateUtil.getFormatLeftTimeString(Math.ceil(remain));
  }

  onClickGift(): void {
    dispatchEvent(AppEvent.WEB_GET_ONLINE_TOTAL_AWARD);
  }
  onClickTime(): void {
    dispatchEvent(AppEvent.WEB_GET_ONLINE_TIME_AWARD);
  }
  onBecomeNoble(): void {
    dispatchEvent(AppEvent.WEB_GET_NOBLE_LEVEL_INFO, ENUM_NOBILITY_POSITION.kGiftMoney);
    dispatchEvent(AppEvent.VIEW_CLOSE_FORTUNE_LAYER);
  }
  onResumeNoble(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_NOBILITY_LIMIT_DIALOG);
    dispatchEvent(AppEvent.VIEW_CLOSE_FORTUNE_LAYER);
  }
  onClickRule(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_ONLINE_RULE_LAYER);
  }

  private showGift(): void {
    const { cumulative, status } = HallModel.onlineGiftMoneyInfo;
    const digits = MoneyUtil.getSplitMoney(cumulative);
    // The first digit goes to the rightmost label, and labels without a digit show 0: [8, 8, 8, 1]
    // in five labels reads 01888. The array is copied because `reverse` would change
    // `giftMoneyNum` itself.
    for (const [i, label] of [...this.giftMoneyNum].reverse().entries()) label.text = String(digits[i] ?? 0);
    this.giftAwardBtn.interactable = status !== 0;
  }

  private showNobility(): void {
    const frozen = HallModel.getMyNobleState();
    const level = HallModel.getMyNobleLevel();
    showNobleBadge(this.nobleIcon, this.nobleLevel);
    // Turns the fraction into a percentage with at most two decimals: 0.125 gives 1250, then
    // +12.5%.
    this.nobleAward.text = `+${Math.round(HallModel.onlineGiftMoneyInfo.nobleAddPer * 10_000) / 100}%`;
    // Exactly one of the three nodes is visible. A frozen nobility comes first, whatever the
    // level.
    this.becomeNobleBtn.active = !frozen && level < 1;
    this.resumeNobleBtn.active = frozen;
    this.nobleInForce.active = !frozen && level >= 1;
  }

  private showMilestones(): void {
    const { onlineList } = HallModel.onlineGiftMoneyInfo;
    for (const milestone of onlineList) {
      const item = make(this.timeItemPrefab);
      this.timeScrol.content.add(item);
      item.get(FortuneOnlineItem)?.refreshView(milestone);
    }
    const at = HallModel.getOnlineRunOrUnAwardIndex();
    const count = onlineList.length;
    // Brings the current reward into view. With 8 rewards, index 2 scrolls to (2 - 0.164) / 5.12,
    // about 0.36, and from index 5 on the list goes to its end. Index 0 or below needs no
    // scrolling. Short lists always take the first branch, so the divisor stays positive.
    if (at > 0) this.timeScrol.scrollTo(at >= count - 3 ? 1 : (at - 27 / 165) / (count - 2.88), 0.5);
  }

  private showNext(): void {
    const isOver = HallModel.checkOnlineGiftMoneyIsAllGetAward();
    const isDue = HallModel.checkOnlineGiftMoneyIsUnGetAward();
    // While a reward is still running, the label keeps the text it already has and the countdown
    // is shown below.
    if (isOver || isDue) this.nextTip.text = isOver ? '今日礼金已领完' : '可以领取礼金啦';
    this.nextTime.node.active = !isOver && !isDue;
    this.timeAwardBtn.interactable = isDue;
    // Fills in the countdown at once.
    this.update();
  }
}
