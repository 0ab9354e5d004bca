import type { Label, List, Node, ProgressBar, ScrollView } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '#main/Net/Web/Account/refusal';
import { DateUtil } from '#main/Util/DateUtil';
import { countDown } from '../../../Common/Countdown.ts';
import { ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { type Goal, GoalStatus } from '../../../Net/Web/activities/types.ts';
import { ActivePage } from '../ActivePage.ts';
import type { DaySelectItem } from './DaySelectItem.ts';
import { DayTaskItem } from './DayTaskItem.ts';

/** From this day on, the list of days is scrolled to the right. */
const LATE = 5;
const NOTHING: Goal = { id: 0, schedule: 0, target: 1, status: GoalStatus.notBegun };

const isReached = ({ schedule, target }: Goal): boolean => schedule >= target;

/** Seven days of tasks, with a chest for each day, and a turret for completing all of them. */
export class ActiveBatteryTaskView extends ActivePage<Template.BATTERY_TASK> {
  protected readonly kind = Template.BATTERY_TASK;
  lblActiveLeftTime!: Label;
  scrolDaySelect!: ScrollView;
  chooseDayBtn: DaySelectItem[] = [];
  dayTaskSchedule!: Label;
  progress!: ProgressBar;
  btnBox!: Node;
  scrolDayTask!: List;
  receiveBatteryRedDot!: Node;
  receiveBatteryDaySchedule!: Label;
  protected override readonly refreshedBy = AppEvent.NTF_UPDATE_BATTERY_ACTIVITY;
  private curSelectDayIndex = 0;

  onClickChangeContent(day: number): void {
    this.curSelectDayIndex = day;
    this.updateView();
    this.scrolDayTask.scrollTo('start');
  }

  onRefreshItem(row: Node, index: number): void {
    row.get(DayTaskItem)!.refreshView(this.day!.tasks[index], task => this.claim(task));
  }

  onfinalAward(): void {
    const chest = this.day?.task ?? NOTHING;
    if (!isReached(chest)) prompt('完成当日所有任务才能领取奥~');
    else if (chest.status !== GoalStatus.claimable) prompt('您已经领取过当天的任务奖励啦~');
    else this.claim(chest);
  }

  onGetBattery(): void {
    const { prize } = this;
    if (prize.status === GoalStatus.claimable) this.claim(prize);
    else prompt(prize.status === GoalStatus.claimed ? '您已经领取过奖励了哦!' : '完成七天的所有任务才能领奖哦!');
  }

  protected initView(): void {
    const today = (this.info.beginger?.jackpot?.current || 1) - 1;
    const time = this.lblActiveLeftTime;
    countDown(time.node, this.info.remain ?? 0, left => (time.text = DateUtil.getDHSBySec(left)));
    for (const [day, tab] of this.chooseDayBtn.entries()) tab.refreshView(day, today, () => this.onClickChangeContent(day));
    if (today >= LATE) this.scrolDaySelect.scrollTo('end', 0.5);
    this.onClickChangeContent(today);
  }

  protected override updateView(): void {
    const { task: chest = NOTHING, tasks = [] } = this.day ?? {};
    for (const [day, { button }] of this.chooseDayBtn.entries()) {
      button.setEnable(day !== this.curSelectDayIndex);
      button.setRedRotVisible((this.info.beginger?.days?.[day]?.red ?? 0) > 0);
    }
    this.dayTaskSchedule.text = `${chest.schedule}/${chest.target}`;
    this.progress.progress = chest.schedule / chest.target;
    const look = !isReached(chest) ? 'noReceive' : chest.status === GoalStatus.claimable ? 'waitReceive' : 'receive';
    for (const child of this.btnBox.children) child.active = child.name === look;
    this.scrolDayTask.setCount(tasks.length);

    const { schedule, target, status } = this.prize;
    this.receiveBatteryRedDot.active = status === GoalStatus.claimable;
    this.receiveBatteryDaySchedule.text = `领取(${schedule} / ${target})`;
  }

  private get day() {
    return this.info.beginger?.days?.[this.curSelectDayIndex];
  }
  private get prize(): Goal {
    return this.info.beginger?.jackpot?.task ?? NOTHING;
  }

  private claim({ id }: Goal): void {
    dispatchEvent(AppEvent.WEB_ACTIVE_BATTERY_GET_AWARD, { activeId: this.activeId, id });
  }
}
