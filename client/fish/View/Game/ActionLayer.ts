import type { Node } from '#engine';
import { fitted } from './Effects/MoneyFlight.ts';
import { Relief } from './Effects/Relief.ts';
import { SeatNodes } from './Role/SeatNodes.ts';

/** Everything that flies, bursts and is celebrated over the field. */
export class ActionLayer extends Relief {
  /** Whatever lies in them goes with the room. */
  addMoneyNode: Node[] = [];

  // marks of the mini-games at the seats
  _catBingoPool = new SeatNodes(this);
  _shipNodePool = new SeatNodes(this);
  _commonMiniNode = new SeatNodes(this);

  refreshView(): void {
    this._coinInfo = fitted(this.coinJson);
    this._propInfo = fitted(this.propJson);
    this.actionNodePool = [[], [], [], []];
  }
  onClear(): void {
    this.endVisit();
    this.unscheduleAll();
    this._commonMiniNode.clear();
    this.clearRelief();
    this._warheadBlinkNode?.destroy();
    this._warheadBlinkNode = null;
    for (const node of this.addMoneyNode) node.destroyChildren();
    this.clearMultiples();
    for (const nodes of [this._skillStateNode, this._catBingoPool, this._shipNodePool]) nodes.clear();
  }
  delPlayer(seat: number): void {
    this._catBingoPool.remove(seat);
    this._shipNodePool.remove(seat);
  }
}
