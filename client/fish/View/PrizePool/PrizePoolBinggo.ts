import { type Armature, Component, type Label } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';

/** A prize of the pool. It goes when its figure has played once. */
export class PrizePoolBinggo extends Component {
  label!: Label;
  action!: Armature;

  override onLoad(): void {
    super.onLoad();
    this.action.listen('loop', () => this.node.destroy());
  }
  updateView(amount: number): void {
    this.label.text = MoneyUtil.thousandFormat(amount);
  }
}
