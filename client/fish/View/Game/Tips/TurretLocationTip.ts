import { Component, call, curve, ease, type Node, type Point, scaleTo, sequence, wait } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';

/** A spotlight on the player's turret. It grows, and then disappears. */
export class TurretLocationTip extends Component {
  maskNode!: Node;
  tipLabel!: Node;
  private closeCallBack: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_GAME_LAYER_TOUCH_END: () => this.node.active && this.close() });
  }

  updateView({ x, y }: Point, close: () => void): void {
    const fit = WindowUtil.SCALE_FIT;
    this.closeCallBack = close;
    this.maskNode.stopAll();
    this.maskNode.scale = 1;
    this.maskNode.setPosition(x, y + 20 * fit);
    this.tipLabel.setPosition(x, y + 140 * fit);
    this.maskNode.run(
      sequence(
        wait(1),
        ease(curve.in(15), scaleTo(1, 8)),
        call(() => this.close()),
      ),
    );
  }
  private close(): void {
    this.maskNode.stopAll();
    this.closeCallBack?.();
  }
}
