import { Component, type Label } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';

/** The first page of the prize pool in the hall. It explains the rules, and shows the current amount. */
export class PrizePoolGuide extends Component {
  amount!: Label;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UPDATE_HALL_POOL: chips => (this.amount.text = MoneyUtil.thousandFormat(chips)) });
  }
  override start(): void {
    dispatchEvent(AppEvent.REQ_HALL_POOL_INFO);
  }
}
