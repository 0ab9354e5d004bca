import { Component, type Label, type Sprite } from '#engine';
import { propName, showProp } from '../../../Common/propLooks.ts';

/** A prop in the daily award of the month card. */
export class GiftPackMonthCardPropItem extends Component {
  propName!: Label;
  propNum!: Label;
  propIcon!: Sprite;

  show(key: string, amount: number): void {
    showProp(this.propIcon, { key });
    this.propName.text = propName(key);
    this.propNum.text = `×${amount}`;
  }
}
