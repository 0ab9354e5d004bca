/*
 * Shows the daily tasks of `HallModel` in a list and hands the day and week chests to their own
 * components. Both events and the first load go through `updateView`, which sets the number of
 * rows; `onUpdateItem` then fills a row by its index in the same model array.
 */
import { Component, type List, type Node } from '#engine';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { GoalStatus } from '../../../Net/Web/activities/types.ts';
import type { FortuneTaskDayActive } from './FortuneTaskDayActive.ts';
import { FortuneTaskItem } from './FortuneTaskItem.ts';
import type { FortuneTaskWeekActive } from './FortuneTaskWeekActive.ts';

/** The daily tasks, and the chests for the activity of the day and the week. */
export class FortuneTaskPanel extends Component {
  noneNode!: Node;
  scrollView!: List;
  dayTask!: FortuneTaskDayActive;
  weekTask!: FortuneTaskWeekActive;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      // Of the two events, this one also moves the list back to its start.
      NTF_UPDATE_DAILY_TASK: () => {
        this.updateView();
        this.scrollView.scrollTo('start');
      },
      NTF_UPDATE_DAILY_NORMAL_TASK: () => this.updateView(),
    });
    this.updateView();
  }

  onUpdateItem(row: Node, index: number): void {
    const task = HallModel.dailyTaskInfo.normal[index];
    if (task) row.get(FortuneTaskItem)?.updateView(task);
  }

  private updateView(): void {
    const { normal, dayActive, weekActive } = HallModel.dailyTaskInfo;
    // `every` is true for an empty array too, so the placeholder replaces the list both when there
    // are no tasks and when all are claimed.
    this.noneNode.active = normal.every(({ status }) => status === GoalStatus.claimed);
    this.scrollView.node.active = !this.noneNode.active;
    this.scrollView.setCount(normal.length);
    this.dayTask.updateView(dayActive);
    this.weekTask.updateView(weekActive);
  }
}
