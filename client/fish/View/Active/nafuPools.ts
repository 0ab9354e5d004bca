/*
 * Connects two labels for the prize pool to their requests and events. Both find their activity
 * through the page they are on, and both register their listener before super.onLoad, so that they
 * don't miss an answer to anything it starts.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { PoolCounter } from '../../Common/PoolCounter.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import type { RankPage } from '../../Net/Web/activities/types.ts';
import { pageUnder } from './ActivePage.ts';

/** The prize pool of the lucky numbers, in the header of their ranking. */
export class AnnualNafuRankPool extends PoolCounter {
  protected override readonly every = 0;

  override onLoad(): void {
    // The event only signals a change and the amount is read from HallModel, so an old amount is
    // cleared first.
    HallModel.nafuPoolNum = 0;
    hearWhileAlive(this, { NTF_UPDATE_NAFU_POOL: () => this.updateNum(HallModel.nafuPoolNum) });
    super.onLoad();
  }
  protected updateGetInfo(): void {
    const { activeId, head } = pageUnder(this.node);
    const index = (head as Partial<RankPage>).issue?.index;
    // Without an issue, or with index 0, there is no ranking to ask for.
    if (index) dispatchEvent(AppEvent.WEB_GET_NAFU_POOL_INFO, { activeId, index });
  }
}

/** The prize pool of the lucky numbers, on the page where they are drawn. */
export class AnnualNafuPoolNum extends PoolCounter {
  override onLoad(): void {
    // Here the event itself carries the amount.
    hearWhileAlive(this, { NTF_NAFU_POOL_NUM: data => this.updateNum(data) });
    super.onLoad();
  }
  protected updateGetInfo(): void {
    dispatchEvent(AppEvent.WEB_GET_UPDATA_NAFU_POOL_INFO, pageUnder(this.node).activeId);
  }
  protected override spell(amount: number): string {
    return `奖金累计:${MoneyUtil.getCalculateMoney(amount)}`;
  }
}
