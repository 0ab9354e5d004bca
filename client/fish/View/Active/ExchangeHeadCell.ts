import { Component, type Label, type Node, type Sprite } from '#engine';
import { DateUtil, SECONDS } from '#main/Util/DateUtil';
import { ACTIVE_STAUST } from '../../Core/AppDef.ts';
import type { PageHead } from '../../Net/Web/activities/types.ts';
import { openRules, pageUnder, periodText, showBanner } from './ActivePage.ts';

const FOR_EVER = 3650 * SECONDS.day;

/** Shows the remaining time of the page, or the period of an activity that isn't running. */
abstract class TimeHead extends Component {
  time!: Label;
  protected info: Partial<PageHead> = {};

  override onLoad(): void {
    super.onLoad();
    this.info = pageUnder(this.node).head;
    if (this.info.status !== ACTIVE_STAUST.RUNNING) this.time.text = this.period();
  }
  override update(): void {
    if (this.info.status === ACTIVE_STAUST.RUNNING) this.time.text = this.timeLeft(pageUnder(this.node).left);
  }

  protected abstract period(): string;
  protected timeLeft(seconds: number): string {
    return `剩余时间:${DateUtil.getDHSBySec(seconds)}`;
  }
}

/** The header of most pages, with banner, rules and time. */
export class ExchangeHeadCell extends TimeHead {
  sprite!: Sprite;
  ruleBtn!: Node;

  override onLoad(): void {
    super.onLoad();
    showBanner(this.sprite, this.info.banner);
    this.ruleBtn.active = !!this.info.rulestr;
  }
  onClickRuleBtn(): void {
    openRules(this.info.rulestr);
  }
  protected period(): string {
    return `时间:${periodText(this.info, DateUtil.getYearMonthDayStringSp)}`;
  }
}

/** The header of task pages without a banner. */
export class TaskNorHead extends TimeHead {
  protected period(): string {
    return `活动时间:${periodText(this.info)}`;
  }
  protected override timeLeft(seconds: number): string {
    return seconds > FOR_EVER ? '活动时间：永久有效' : super.timeLeft(seconds);
  }
}
