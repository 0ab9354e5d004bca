/*
 * Fills a list row with one task and turns taps on its buttons into events or a jump to the task's
 * link. The base class keeps the shown task and draws its title, awards and marks, and the
 * subclass adds the count and the progress bar. The tap handlers read the stored task, so they
 * send nothing before one has been shown.
 */
import { Component, type Label, type ProgressBar } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { ActivityTask } from '../../../Net/Web/activities/types.ts';
import { leaveFor, pageUnder } from '../ActivePage.ts';
import type { GoalMarks } from '../GoalMarks.ts';

export const outOf = (part = 0, whole = 1): string =>
  `${MoneyUtil.getCalculateMoney(part)}/${MoneyUtil.getCalculateMoney(whole)}`;

/** A row that shows one task at a time. */
export class TaskCell extends Component {
  title!: Label;
  awards!: AwardStrip;
  bar!: ProgressBar;
  count!: Label;
  marks!: GoalMarks;
  protected index = 0;
  private task: ActivityTask | null = null;

  onClickGetAwardBtn(): void {
    const { activeId } = pageUnder(this.node);
    if (this.task) dispatchEvent(AppEvent.WEB_GET_ACTIVITY_TASK_AWARD, { activeId, taskId: this.task.id, index: this.index });
  }
  onClickGoToBtn(): void {
    if (this.task?.inlink) leaveFor(this.task.inlink);
  }

  protected showTask(task: ActivityTask): void {
    this.task = task;
    this.title.text = task.desc ?? '';
    this.awards.show(task.award);
    // A task without a link counts as link 0, and only values above 0 lead somewhere.
    this.marks.show(task.status, (task.inlink?.link ?? 0) > 0);
  }
}

export class TaskNorCell extends TaskCell {
  createNorItem(task: ActivityTask, index: number): void {
    const { schedule = 0, target = 1 } = task;
    this.index = index;
    this.showTask(task);
    this.count.text = outOf(schedule, target);
    // With neither value given this is 0 / 1, an empty bar; 30 of 120 gives 0.25.
    this.bar.progress = schedule / target;
  }
}
