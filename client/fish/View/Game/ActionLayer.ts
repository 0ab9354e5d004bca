import { fitted } from './Effects/MoneyFlight.ts';
import { PropFlight } from './Effects/PropFlight.ts';

/** Everything that flies, bursts and is celebrated over the field. */
export class ActionLayer extends PropFlight {
  refreshView(): void {
    this._coinInfo = fitted(this.coinJson);
    this._propInfo = fitted(this.propJson);
  }
  onClear(): void {
    this.endVisit();
    this.unscheduleAll();
  }
}
