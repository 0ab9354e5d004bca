import { type Armature, Component, type Digits, type Node } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { fitPlate } from '../Game/Binggo/FishBinggo.ts';

/** A win in the prize pool. It disappears when its animation has ended. */
export class PrizePoolBinggo extends Component {
  label!: Digits;
  plate!: Node;
  action!: Armature;

  override onLoad(): void {
    super.onLoad();
    this.action.listen('loop', () => this.node.destroy());
  }
  updateView(amount: number): void {
    this.label.text = MoneyUtil.thousandFormat(amount);
    fitPlate(this.plate, this.label, true);
  }
}
