import { Component, type Label, type List, type Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { GameConfig } from '../../Config/GameConfig.ts';

export class FishExchangeStairItem extends Component {
  cells: Label[] = [];

  updateView(...figures: [day: number, charge5: number, charge10: number, charge20: number]): void {
    for (const [i, cell] of this.cells.entries()) cell.text = String(figures[i]);
  }
}

/** The price of phone top-ups. It depends on the number of exchanges in this week. */
export class FishExchangeStair extends BaseDialog {
  list!: List;

  override onLoad(): void {
    super.onLoad();
    this.list.setCount(GameConfig.getStairCharge().length);
  }

  onUpdateItem(row: Node, index: number): void {
    const { day, charge5, charge10, charge20 } = GameConfig.getStairCharge()[index];
    row.get(FishExchangeStairItem)?.updateView(day, charge5, charge10, charge20);
  }
}
