import { Component, call, curve, ease, fadeIn, fadeOut, type Point, parallel, scaleTo, sequence } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { SIZES } from './phases.ts';

/** Moves the sea god to another position, together with his collision shape. It belongs on the root node of the fish. */
export class WorldBossCollider extends Component {
  private size = 1;
  private travelling = false;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UPDATE_WORLD_BOSS_PANL: () => this.updateView() });
    this.updateView();
  }

  updateView(): void {
    this.size = SIZES[GameModel.worldBossInfo.bossState] ?? this.size;
  }

  hideBoss(to: Point): void {
    if (this.travelling) return;
    this.travelling = true;
    const { node } = this;
    const { angle } = node;
    // only keep the direction and not the size, because he may already have started to grow
    const mirror = Math.sign(node.scaleY);
    const arrive = (): void => {
      node.setPosition(to.x, to.y);
      node.angle = angle;
      const scale = this.size * WindowUtil.SCALE_FIT;
      const there = call(() => {
        this.travelling = false;
      });
      node.run(sequence(parallel(ease(curve.backOut, scaleTo(0.5, scale, scale * mirror)), fadeIn(0.5)), there));
    };
    node.run(sequence(parallel(ease(curve.backIn, scaleTo(0.5, 0)), fadeOut(0.5)), call(arrive)));
  }
}
