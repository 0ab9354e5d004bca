/*
 * Draws a group of tasks as stages on one bar and shows the details of one stage at a time.
 * Filling the row places a marker for each stage and then selects one; a tap selects another. Both
 * ways go through select, which also replaces the task that the inherited award and link buttons
 * act on.
 */
import { Label, type Node, Sprite } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { type ActivityTask, GoalStatus } from '../../../Net/Web/activities/types.ts';
import { outOf, TaskCell } from './TaskNorCell.ts';

const LOOKS: Record<number, string> = { [GoalStatus.claimable]: 'active/stage_ready', [GoalStatus.claimed]: 'active/stage_done' };

/** Several stages of a task, arranged along a progress bar. A tap on a mark shows that stage. */
export class TaskSpeCell extends TaskCell {
  markers!: Node;
  marker!: (stage: number) => Node;
  private stages: ActivityTask[] = [];

  createNorItem(stages: ActivityTask[], index: number): void {
    this.stages = stages;
    this.index = index;
    const reached = Math.max(0, ...stages.map(({ schedule = 0 }) => schedule));
    // The 1 keeps the divisions below from dividing by zero if no stage has a target.
    const last = Math.max(1, ...stages.map(({ target = 0 }) => target));
    this.bar.progress = reached / last;
    this.markers.destroyChildren();
    for (const [i, { target = 0, status }] of stages.entries()) {
      const marker = this.marker(i);
      // On a bar 400 wide, targets 10, 50 and 100 are placed at 39.2, 196 and 392.
      marker.x = this.bar.node.width * (target / last) * 0.98;
      marker.child('look')!.get(Sprite)!.frame = LOOKS[status] ?? 'active/stage_open';
      marker.child('target')!.get(Label)!.text = MoneyUtil.getCalculateMoney(target);
      this.markers.add(marker);
    }
    // show the first stage whose award wasn't collected yet, so that the player sees what to do next
    const next = stages.findIndex(({ status }) => status !== GoalStatus.claimed);
    this.select(next < 0 ? stages.length - 1 : next);
    // This counts towards the last stage, while a tap counts towards the tapped one. With 60
    // reached of 10, 50 and 100, it is 60 of 100 here, and 50 of 50 after a tap on the second
    // mark.
    this.count.text = outOf(Math.min(reached, last), last);
  }

  onClickStaustBtn(_event: unknown, stage: string): void {
    const { schedule = 0, target = 0 } = this.stages[Number(stage)];
    this.select(Number(stage));
    this.count.text = outOf(Math.min(schedule, target), target);
  }

  private select(stage: number): void {
    for (const [i, marker] of this.markers.children.entries()) marker.child('chosen')!.active = i === stage;
    this.showTask(this.stages[stage]);
  }
}
