import { Armature, call, moveTo, type Node, removeSelf, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { type AwardMap, ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { EffectStage } from './EffectStage.ts';
import type { PropFlight } from './PropFlight.ts';

const { PROP_FLY } = ENUM_ZORDER;

const figureOf = (node: Node): Armature | null => node.get(Armature) ?? node.children.map(figureOf).find(Boolean) ?? null;

/** The prize of a timed task. */
export class TaskChest {
  constructor(
    private stage: EffectStage,
    private drops: PropFlight,
  ) {}

  /** Moves a chest to the winner, where it opens. */
  showLimitTimeTaskAward = (seat: number, award: AwardMap): void => {
    const { DEVICE_W: w, DEVICE_H: h, SCALE_X, SCALE_Y } = WindowUtil;
    const to = this.stage.before(seat, 160);
    const drop = this.stage.before(seat, 260);
    if (!to || !drop) return;
    this.stage.spawnEffect('game/prefabVORN/prefab_TaskChest_Close', {
      at: { x: w - 80 * SCALE_X, y: h - 155 * SCALE_Y },
      z: PROP_FLY,
      run: sequence(
        wait(3),
        moveTo(1.5, to.x, to.y),
        call(chest => {
          dispatchEvent(AppEvent.NTF_CLEAR_TASK_RANK);
          figureOf(chest)?.play('vorn_TaskChest_open', 1);
        }),
        wait(0.5),
        call(() => this.drops.createProps(seat, drop, award, true)),
        wait(3),
        removeSelf(),
      ),
    });
  };
}
