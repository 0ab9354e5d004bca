/*
 * Fills one row of the daily task list from a `DailyTask` and requests its award when the button
 * is clicked. The row keeps nothing of the task but its id, so a reused row claims whichever task
 * `updateView` received last.
 */
import { type Button, Component, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { showProp } from '../../../Common/propLooks.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GoalStatus } from '../../../Net/Web/activities/types.ts';
import type { DailyTask } from '../../../Net/Web/fortune/types.ts';

/** A daily task. */
export class FortuneTaskItem extends Component {
  icon!: Sprite;
  num!: Label;
  des!: Label;
  progressBar!: ProgressBar;
  progressDes!: Label;
  activeNum!: Label;
  taskState!: Node;
  awardBtn!: Button;
  private taskId = 0;

  updateView({ id, award, value, desc, schedule, target, status }: DailyTask): void {
    // If a task has several awards, the last entry is shown. An award without entries gives an
    // empty key and the text `x0`.
    const [key, amount] = Object.entries(award).at(-1) ?? ['', 0];
    this.taskId = id;
    this.awardBtn.subject = `task ${id}`;
    showProp(this.icon, { key });
    this.num.text = `x${amount}`;
    this.activeNum.text = `+${value}`;
    this.des.text = desc;
    this.progressDes.text = [schedule, target].map(MoneyUtil.getCalculateMoney).join('/');
    this.progressBar.progress = schedule / target;
    // The mark and the button exclude each other. A claimed task shows neither, and its row is
    // dimmed to 140 of 255.
    this.taskState.active = status === GoalStatus.underWay;
    this.awardBtn.node.active = status === GoalStatus.claimable;
    this.node.opacity = status === GoalStatus.claimed ? 140 : 255;
  }

  onClickAward(): void {
    dispatchEvent(AppEvent.REQ_GET_TASK_AWARD, this.taskId);
    CommonUtil.delayBtnClick(this.awardBtn, 0.5);
  }
}
