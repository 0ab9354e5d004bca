import { Component, call, curve, ease, fadeIn, fadeOut, type Point, parallel, scaleTo, sequence } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { SIZES } from './phases.ts';

/** On the root of the sea god's fish: takes him, and what can be hit of him, to another place. */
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
    // keeps only the side that he looks to, not the size: he may have begun to grow already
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
