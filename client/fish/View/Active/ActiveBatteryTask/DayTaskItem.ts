import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import type { DayTask } from '../../../Net/Web/activities/types.ts';
import type { GoalMarks } from '../GoalMarks.ts';
import { DayTaskItemAward } from './DayTaskItemAward.ts';

const RENAMED = new Map([
  ['fish0', 'func2'],
  ['money0', 'money3'],
]);

export class DayTaskItem extends Component {
  fishIcon!: Sprite;
  taskDes!: Label;
  taskSchedule!: Label;
  awardLayout!: AwardStrip;
  marks!: GoalMarks;
  private receiveCall = (): void => {};

  refreshView(task: DayTask, receive: (task: DayTask) => void): void {
    const icon = task.icon || 'fish0';
    CommonUtil.loadTexture(`common/taskVORN/iconVORN/task_icon_${RENAMED.get(icon) ?? icon}_vorn`, frame => {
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
