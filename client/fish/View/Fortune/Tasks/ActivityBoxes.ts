/*
 * Handles the display and touches of a row of chests, while subclasses supply the text through
 * `describe`. Tasks, `box` and `pictures` belong together by index, so there must be a sprite and
 * a pair of pictures for each task. `updateView` stores the tasks that the touch handlers use
 * later. Previews are only announced by events, and `FortuneDialog` draws them.
 */
import {
  Component,
  contains,
  forever,
  type Label,
  type Point,
  repeat,
  rotateTo,
  type Sprite,
  sequence,
  type TouchEvent,
  wait,
} from '#engine';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '#main/Core/BaseRes';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GoalStatus } from '../../../Net/Web/activities/types.ts';
import type { DailyTask } from '../../../Net/Web/fortune/types.ts';

const STATES: Record<number, string> = { [GoalStatus.claimable]: '可领取', [GoalStatus.claimed]: '已领取' };
const SHAKE = 1;
/**
 * One round is a wait of 1 and four swings of 4 × 0.1, together 2.6, and then starts again.
 */
const shake = () => forever(sequence(wait(1), repeat(4, sequence(...[20, 0, -20, 0].map(angle => rotateTo(0.1, angle))))));

/**
 * A row of chests that are unlocked with activity points. A tap collects an unlocked chest. Pressing any other one shows its
 * content.
 */
export abstract class ActivityBoxes extends Component {
  points!: Label;
  box: Sprite[] = [];
  /** Pictures of each closed and open chest. */
  pictures: [closed: string, open: string][] = [];
  private tasks: DailyTask[] = [];

  override onLoad(): void {
    super.onLoad();
    this.node.on('start', this.touchStart, this);
    this.node.on('end', this.touchEnd, this);
    this.node.on('cancel', this.hidePreview, this);
  }

  updateView(tasks: DailyTask[]): void {
    this.tasks = tasks;
    // The points are taken from the last task, and are 0 if there are no tasks.
    this.points.text = String(tasks.at(-1)?.schedule ?? 0);
    for (const [i, task] of tasks.entries()) {
      const { status } = task;
      const { node } = this.box[i];
      CommonUtil.updateSpriteFrame(this.box[i], this.pictures[i][status === GoalStatus.claimed ? 1 : 0]);
      this.describe(i, task, STATES[status] ?? '');
      if (status !== GoalStatus.claimable) {
        node.stop(SHAKE);
        // Stopping in the middle of a swing would leave the chest tilted.
        node.angle = 0;
      } else if (!node.isRunning(SHAKE)) node.run(shake(), SHAKE);
    }
  }

  /** `state` is empty until the player has enough points. */
  protected abstract describe(at: number, task: DailyTask, state: string): void;

  private boxAt(point: Point): number {
    // Goes through the tasks and not the sprites, so a chest without a task cannot be hit. The
    // result is -1 outside all chests.
    return this.tasks.findIndex((_, i) => contains(this.box[i].node.worldBox(), point));
  }
  private touchStart(e: TouchEvent): void {
    const at = this.boxAt(e.point);
    if (at < 0) return;
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
    const { status, award } = this.tasks[at];
    if (status !== GoalStatus.claimable)
      dispatchEvent(AppEvent.NTF_FORUNE_SHOW_AWARD_PANEL, { pos: this.box[at].node.toWorld(), award });
  }
  private touchEnd(e: TouchEvent): void {
    e.stopPropagation();
    // The preview goes away wherever the finger is lifted.
    this.hidePreview();
    // What counts is the chest under the finger on release. Outside all chests the index is -1,
    // which gives no task and sends nothing.
    const task = this.tasks[this.boxAt(e.point)];
    if (task?.status === GoalStatus.claimable) dispatchEvent(AppEvent.REQ_GET_TASK_AWARD, task.id);
  }
  private hidePreview(): void {
    dispatchEvent(AppEvent.NTF_FORUNE_HIDE_AWARD_PANEL);
  }
}
