import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import { taskIcon } from '../../../Common/propLooks.ts';
import type { DayTask } from '../../../Net/Web/activities/types.ts';
import type { GoalMarks } from '../GoalMarks.ts';
import { DayTaskItemAward } from './DayTaskItemAward.ts';

export class DayTaskItem extends Component {
  fishIcon!: Sprite;
  taskDes!: Label;
  taskSchedule!: Label;
  awardLayout!: AwardStrip;
  marks!: GoalMarks;
  private receiveCall = (): void => {};

  refreshView(task: DayTask, receive: (task: DayTask) => void): void {
    CommonUtil.loadTexture(taskIcon(task.icon || 'fish0'), frame => {
      if (!this.node.valid || this.taskDes.text !== task.desc) return;
      this.fishIcon.frame = frame;
      this.fishIcon.node.width = (this.fishIcon.node.height * frame.width) / frame.height;
    });
    this.taskDes.text = task.desc;
    this.taskSchedule.text = `${task.schedule}/${task.target}`;
    this.awardLayout.fill(Object.entries(task.award ?? {}), ({ node }, award) =>
      node.get(DayTaskItemAward)!.refreshView(...award),
    );
    this.marks.show(task.status);
    this.receiveCall = () => receive(task);
  }

  onClickReceive(): void {
    this.receiveCall();
  }
}
