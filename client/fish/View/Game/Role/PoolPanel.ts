import type { Node } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import type { Member, RoomLayer } from '../RoomLayer.ts';
import { slideIn } from './slideIn.ts';

/** The prize pool at the upper edge. */
export class PoolPanel implements Member {
  prizePoolNode!: () => Node;
  private _prizePoolNode: Node | null = null;

  constructor(private layer: RoomLayer) {}

  clear(): void {
    this._prizePoolNode?.destroy();
    this._prizePoolNode = null;
  }

  _onShowPrizePoolNode(): void {
    if (this._prizePoolNode) return;
    const { DEVICE_W: w, DEVICE_H: h, SCALE_FIT: f } = WindowUtil;
    this._prizePoolNode = this.prizePoolNode();
    this._prizePoolNode.scale *= f;
    slideIn(this.layer.node, this._prizePoolNode, { x: w / 2, y: h + 48 * f }, { x: w / 2, y: h - 48 * f });
  }
}
