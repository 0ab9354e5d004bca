/*
 * Prepares a banner, plays its animations one after the other, and then moves it out to the left
 * and destroys it. Bosses fill the icon, the multiplier and the drops, while the other
 * announcements hide these parts. Both ways end in `play`, which decides by the completed
 * animation whether to continue or to leave. A banner can be used for one announcement, because
 * its node is gone afterwards.
 */
import { type Armature, Clips, Component, call, moveTo, type Node, type Sprite, sequence } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { AwardMap } from '../../../Core/AppDef.ts';
import { FISH_TASK_MYSTERIOUS_GIFT } from '../../../Core/AppRes.ts';

export interface ComingBoss {
  /** Type of the fish. */
  type: number;
  multi: number;
  /** What the fish drops in addition to chips. */
  fall?: AwardMap;
}

/** A banner that announces an event, or the end of a task. */
export class FishComing extends Component {
  action!: Armature;
  animNode!: Node;
  icon!: Sprite;
  number!: Node;
  icons!: Node;
  shadow!: Node;

  bossComing({ type, multi, fall }: ComingBoss): void {
    CommonUtil.updateSpriteFrame(this.icon, `game/binggoVORN/fish_bingo_boss_${type}_vorn.png`);
    const digits = CommonUtil.getImageLabel('game/numVORN/boss_mul', multi, 'boss_mul{0}', 3).node;
    // Anchors the digits at their right edge, so a longer multiplier grows to the left.
    digits.anchorX = 1;
    this.number.add(digits);
    // Drops with an amount of 0 get no icon. The amount itself isn't shown.
    for (const [key, amount] of Object.entries(fall ?? {})) if (amount > 0) this.addDrop(key);
    this.play('Ani_boss_start', 'Ani_boss_loop', 2);
  }
  private addDrop(key: string): void {
    // A key without a picture gets the mysterious gift, so the drop remains visible.
    const drop = CommonUtil.addSprite(GameConfig.getTaskAwardIconResByKey(key)?.res || FISH_TASK_MYSTERIOUS_GIFT).node;
    drop.scale = 0.3;
    this.icons.add(drop);
  }

  tideComing(): void {
    this.plain('Ani_arrays_start', 'Ani_arrays_loop', 2);
  }
  limitTimeTaskComing(): void {
    this.plain('Ani_task_start', 'Ani_task_start_end');
  }
  mutiFishComing(): void {
    this.plain('Ani_rate_start', 'Ani_rate_loop');
  }
  showLimitTimeOver(): void {
    this.plain('Ani_task_end');
  }
  showLimitTimeFail(): void {
    this.plain('Ani_task_fail');
  }
  /** Plays the banner without the parts that are only used for bosses. */
  private plain(start: string, then?: string, times?: number): void {
    for (const part of [this.icon.node, this.number, this.icons]) part.active = false;
    this.play(start, then, times);
  }

  private play(start: string, then?: string, times = 1): void {
    const { action } = this;
    this.animNode.get(Clips)?.play();
    // The end of `start` leads to `then` and keeps the listener for the second completion. Without
    // `then`, the banner leaves after the first one. The tide, for example, plays its start once,
    // its loop with a count of 2, and leaves.
    const completed = (name: string): void => {
      if (name === start && then) return action.play(then, times);
      action.unlisten(completed);
      this.leave();
    };
    action.listen('complete', completed);
    action.play(start, 1);
  }
  private leave(): void {
    const end = call(() => this.node.destroy());
    this.animNode.run(sequence(moveTo(0.2, -WindowUtil.DESIGN_W, 0), end));
  }
}
