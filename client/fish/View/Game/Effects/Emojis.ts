/*
 * Throws an emoji from one player's portrait to another's, with both ends worked out before the
 * prefab loads and the stage running the flight and the removal.
 */
import { call, curve, ease, moveTo, type Point, removeSelf, sequence, wait } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { KKUSEEMOJINFO } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { isAtTop } from '../positions.ts';
import { RoleEiAction } from '../Role/RoleEiAction.ts';
import type { EffectStage } from './EffectStage.ts';
import { glideTime } from './Podium.ts';

/** Emojis that players throw at each other. */
export class Emojis {
  constructor(private stage: EffectStage) {}

  shwoEmojiAction = ({ uId, tId, key }: KKUSEEMOJINFO): void => {
    const emoji = GameConfig.getEiCfgByKey(key);
    const [from, to] = [this.aboveHead(uId), this.aboveHead(tId)];
    // Both players need a seat and a portrait, otherwise nothing is thrown.
    if (!emoji?.actRes || !from || !to) return;
    this.stage.spawnEffect(emoji.actRes, {
      at: from,
      show: node => node.get(RoleEiAction)?.refreshView(emoji),
      run: sequence(
        ease(curve.in(3), moveTo(glideTime(from, to), to.x, to.y)),
        call(node => node.get(RoleEiAction)?.showBoom()),
        wait(2),
        removeSelf(),
      ),
    });
  };
  /**
   * The y axis points up, so the point is 20 units below the portrait's position for seats at the
   * top and 50 above it for the others.
   */
  private aboveHead(userId: number): Point | null {
    const seat = GameModel.seatOf(userId);
    const head = seat === null ? null : this.stage.seats?.getHeadWordPos(seat);
    // The seat is compared with null, so that seat 0 isn't taken for a missing one.
    if (seat === null || !head) return null;
    const { x, y } = this.stage.node.toLocal(head);
    return { x, y: y + (isAtTop(seat) ? -20 : 50) * WindowUtil.SCALE_FIT };
  }
}
