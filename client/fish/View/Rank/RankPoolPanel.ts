/*
 * Connects the shared counter to the warhead pool: `updateGetInfo` requests the total, and a
 * notification brings it back to the counter.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { PoolCounter } from '../../Common/PoolCounter.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';

/** The content of the warhead pool. It is updated regularly. */
export class RankPoolPanel extends PoolCounter {
  override onLoad(): void {
    // Negative totals and the one already shown are ignored. The listener is registered before the
    // base class loads, so it hears anything triggered there.
    hearWhileAlive(this, { NTF_UPDATE_WARHEAD_POOL_NUM: total => total >= 0 && total !== this.shown && this.updateNum(total) });
    super.onLoad();
  }
  protected updateGetInfo(): void {
    dispatchEvent(AppEvent.WEB_GET_WARHEAD_POOL_INFO);
  }
}
