import { Component, type Label, type Sprite } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { showProp } from '../../../Common/propLooks.ts';

/** A prop with its amount, without any interaction. It is used in the preview of a chest and on the sea god's wheel. */
export class FortuneTaskDailyAward extends Component {
  icon!: Sprite;
  label!: Label;

  updateView(key: string, amount: number): void {
    showProp(this.icon, { key });
    this.label.text = `x${MoneyUtil.getCalculateMoney(amount)}`;
  }
}
