import { Component, type Node } from '#engine';
import { make, type Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { KnapsackItem } from './KnapsackItem.ts';

/** A card for each prop that the player holds. */
export class KnapsackPackPanel extends Component {
  grid!: Node;
  emptyPanel!: Node;
  item!: Template;

  override onLoad(): void {
    const follow = ({ type, amount }: { type: number; amount: number }) => this.updateView(type, amount);
    hearWhileAlive(this, { USE_PROP_SUCCEED: follow, PRESENT_PROP_SUCCEED: follow });
    for (const pack of HallModel.packInfos) this.grid.add(make(this.item)).get(KnapsackItem)!.refresh(pack);
    this.showEmpty();
  }

  updateView(type: number, amount: number): void {
    const cell = this.grid.children.map(node => node.get(KnapsackItem)!).find(item => item.getProductType() === type);
    if (amount > 0) cell?.refreshPropNum(amount);
    else cell?.node.destroy();
    this.showEmpty();
  }
  private showEmpty(): void {
    this.emptyPanel.active = !HallModel.packInfos.length;
    this.grid.active = !this.emptyPanel.active;
  }
}
