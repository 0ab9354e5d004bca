import { type Node, view } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Member, RoomLayer } from '../RoomLayer.ts';
import { LimitTimeTaskRank } from '../Task/LimitTimeTaskRank.ts';
import { SeatNodes } from './SeatNodes.ts';
import { slideIn } from './slideIn.ts';

/** The panel of the timed task, and the rank at each seat. */
export class TimedTask implements Member {
  /** Positions of the ranks. */
  rankPosNodes: Node[] = [];
  limitTaskPanel!: () => Node;
  limitTaskRank!: () => Node;

  private _limitTaskNode: Node | null = null;
  readonly _limitTaskRank: SeatNodes;

  constructor(private layer: RoomLayer) {
    this._limitTaskRank = new SeatNodes(layer);
  }

  vacate(seat: number): void {
    this._limitTaskRank.remove(seat);
  }
  clear(): void {
    this.closeLimitTimeTask();
    this.onClearRank();
  }

  showLimitTimeTask = (): void => {
    if (this._limitTaskNode) return;
    const { DEVICE_W: w, DEVICE_H: h, SCALE_X, SCALE_Y } = WindowUtil;
    const y = h - 155 * SCALE_Y;
    this._limitTaskNode = this.limitTaskPanel();
    slideIn(this.layer.node, this._limitTaskNode, { x: w + this._limitTaskNode.width * SCALE_X, y }, { x: w - view.cover, y });
  };
  closeLimitTimeTask = (): void => {
    this._limitTaskNode?.destroy();
    this._limitTaskNode = null;
  };
  onShowTaskRank(): void {
    const ranks: number[] = GameModel.limitTimeTaskInfo?.rank ?? [];
    for (const [place, user] of ranks.entries()) {
      const seat = GameModel.tablePlayerInfo.get(user)?.seat_no;
      if (seat === undefined) return;
      if (!this._limitTaskRank.get(seat)) {
        const badge = this.limitTaskRank();
        this._limitTaskRank.put(seat, badge);
        this.rankPosNodes[GameConfig.getTopoSeat(seat)]?.add(badge);
      }
      this._limitTaskRank
        .get(seat)
        ?.get(LimitTimeTaskRank)
        ?.setRank(place + 1);
    }
  }
  onClearRank(): void {
    this._limitTaskRank.clear();
  }
}
