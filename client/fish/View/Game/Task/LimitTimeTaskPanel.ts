/*
 * Copies the timed task from GameModel into the labels and icons, once at the start and again on
 * each NTF_UPDATE_TL_TASK_VIEW, while countDown keeps the time label current.
 */
import { Component, type Label, type Sprite } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { DateUtil } from '#main/Util/DateUtil';
import { countDown } from '../../../Common/Countdown.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { GameModel } from '../../../Models/GameModel.ts';

const WHITE = 0xffffff;
const YELLOW = 0xfdff5d;

/** The fish for the timed task, and the remaining time. */
export class LimitTimeTaskPanel extends Component {
  timeLabel!: Label;
  icons: Sprite[] = [];
  plans: Label[] = [];

  override start(): void {
    hearWhileAlive(this, { NTF_UPDATE_TL_TASK_VIEW: () => this.updateView() });
    this.updateView();
  }
  updateView(): void {
    const { time, tasks = [] } = GameModel.limitTimeTaskInfo ?? {};
    if (time) countDown(this.node, time, left => (this.timeLabel.text = DateUtil.getMMSSBySec(left)));
    // Tasks beyond the number of plan labels are dropped. Both lists are read with the same index,
    // so icons needs an entry for each plan.
    for (const [i, { fish_type, schedule, target }] of tasks.slice(0, this.plans.length).entries()) {
      // A target of 0 doesn't count as done, and progress is capped: 12 of 10 reads 10/10 in
      // yellow.
      const done = target !== 0 && schedule >= target;
      this.plans[i].text = `${done ? target : schedule}/${target}`;
      this.plans[i].node.color = done ? YELLOW : WHITE;
      CommonUtil.updateSpriteFrame(this.icons[i], GameConfig.getTaskFishIcon(fish_type));
    }
  }
}
