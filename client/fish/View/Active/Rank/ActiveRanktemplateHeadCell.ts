/*
 * Fills the head of a ranking: banner, the player's rank and score, the choice of issues, and the
 * remaining times of the activity and of the double score card. createScoreHead is the entry point
 * and leaves the two times to showTime and showCard. showCard also keeps the card for
 * onClickUseProp, and a chosen issue goes back to the caller through the callback.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '#main/Net/Web/Account/refusal';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { CheckBox } from '../../../Common/Controls/CheckBox.ts';
import { countDown } from '../../../Common/Countdown.ts';
import { ACTIVE_STAUST, ENUM_RANK_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { RankPage } from '../../../Net/Web/activities/types.ts';
import { showBanner } from '../ActivePage.ts';
import { durationText } from './rankTexts.ts';

/**
 * Types without an entry use the general prefix for points. In COLUMNS, they get an empty heading.
 */
const SCORES: Record<number, string> = { [ENUM_RANK_TYPE.NAFU]: '纳福数字之和:', [ENUM_RANK_TYPE.ANNUALMEET]: '我的周年币:' };
const COLUMNS: Record<number, string> = { [ENUM_RANK_TYPE.NAFU]: '纳福数字之和', [ENUM_RANK_TYPE.KNOWLEDGRSEA]: '胜率' };

export class ActiveRanktemplateHeadCell extends Component {
  sprite!: Sprite;
  time!: Label;
  rank!: Label;
  score!: Label;
  ruleBtn!: Node;
  checkBox!: CheckBox;
  doubleCradTime!: Label;
  doubleCardBtn!: Node;
  txt5!: Label;
  nafuRankPool!: Node;
  private card: RankPage['double_card'];

  createScoreHead(info: Partial<RankPage>, issue: RankPage['issue'], choose: (issue: number) => void): void {
    const { type = ENUM_RANK_TYPE.NORMAL, rank = 0, value = 0 } = info.rank ?? {};
    const { dates = [] } = info;
    showBanner(this.sprite, info.banner);
    this.ruleBtn.active = !!info.rulestr;
    if (rank > 0) this.rank.text = `排名:${rank}`;
    this.score.text = (SCORES[type] ?? '活动积分:') + MoneyUtil.getCalculateMoney(value);
    this.txt5.text = COLUMNS[type] ?? '';
    this.nafuRankPool.active = type === ENUM_RANK_TYPE.NAFU;
    // With one date or none there is nothing to choose, so the box is hidden.
    this.checkBox.node.active = dates.length > 1;
    // Issues count from 1 and positions in the box from 0: issue 3 selects position 2, and
    // choosing position 0 asks for issue 1.
    this.checkBox.refresh(dates, issue.index - 1, position => choose(position + 1));
    this.showTime(info, issue);
    this.showCard(info.double_card);
  }

  /**
   * Works on the card of the last showCard. A missing card counts as an amount of 0 and leads to
   * the message.
   */
  onClickUseProp(): void {
    const { type = 0, amount = 0 } = this.card ?? {};
    if (amount > 0) dispatchEvent(AppEvent.VIEW_OPEN_KNAPSACK_BATCH_USE, { product_type: type, myAmount: amount });
    else prompt('您的双倍积分卡不足，补充了再来吧！');
  }

  /**
   * An issue before the current one has ended whatever the status says, for example index 2 with
   * current 3. A status that is neither END nor RUNNING counts as not started, and its text is set
   * once, without a countdown.
   */
  private showTime({ status, remain = 0 }: Partial<RankPage>, { index, current }: RankPage['issue']): void {
    const { time } = this;
    if (index < current || status === ACTIVE_STAUST.END) time.text = '活动时间: 已结束';
    else if (status !== ACTIVE_STAUST.RUNNING) time.text = `${durationText(remain)}后开始`;
    else countDown(time.node, remain, left => (time.text = `剩余时间:${durationText(left)}`));
  }

  /**
   * The button and the time exclude each other. A card with a countdown of 0 shows the button, one
   * with 600 shows the time, starting at 10分钟, and without a card type both are hidden.
   */
  private showCard(card: RankPage['double_card']): void {
    const { doubleCradTime: time } = this;
    this.card = card;
    const { type, countdown = 0 } = card ?? {};
    this.doubleCardBtn.active = !!type && countdown <= 0;
    time.node.active = !!type && countdown > 0;
    countDown(time.node, countdown, left => (time.text = `（双倍积分卡: 剩余${durationText(left)}）`));
  }
}
