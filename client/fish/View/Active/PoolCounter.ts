/*
 * Keeps asking for the size of a prize pool and rolls a label from the amount it shows to each new
 * one. The base class sends a request on load and then at every POLL interval, while the
 * subclasses define the request and the text and pass the answers to updateNum. They register
 * their listeners before super.onLoad, since that already sends the first request.
 */
import { Component, type Label } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { rollPool } from '../../Common/rollUp.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import type { RankPage } from '../../Net/Web/activities/types.ts';

const POLL = 5;

/** Asks for a pool as long as it is shown, and rolls to each new amount. */
abstract class PoolCounter extends Component {
  num!: Label;
  private shown = 0;

  override onLoad(): void {
    super.onLoad();
    this.updateGetInfo();
    this.schedule(this.updateGetInfo, POLL);
  }

  /**
   * The shown amount is stored at each step of the roll. A total that arrives in the middle of a
   * roll therefore starts from the number on the label, without a jump.
   */
  updateNum(total: number): void {
    rollPool(this.node, this.shown, total, this.every, amount => {
      this.shown = amount;
      this.num.text = this.spell(amount);
    });
  }

  protected abstract readonly every: number;
  protected abstract updateGetInfo(): void;
  protected abstract spell(amount: number): string;
}

/** On the head of a ranking. */
export class AnnualNafuRankPool extends PoolCounter {
  protected readonly every = 0;

  override onLoad(): void {
    // The listener below reads the amount from HallModel and not from the event, so an amount from
    // earlier is cleared first.
    HallModel.nafuPoolNum = 0;
    hearWhileAlive(this, { NTF_UPDATE_NAFU_POOL: () => this.updateNum(HallModel.nafuPoolNum) });
    super.onLoad();
  }
  protected updateGetInfo(): void {
    const { id: activeId, data } = HallModel.activeInfo;
    const index = (data as Partial<RankPage>).issue?.index;
    // Without an issue, nothing is requested; the next interval tries again.
    if (index) dispatchEvent(AppEvent.WEB_GET_NAFU_POOL_INFO, { activeId, index });
  }
  protected spell(amount: number): string {
    return MoneyUtil.thousandFormat(amount);
  }
}

/** On the page of the draw. */
export class AnnualNafuPoolNum extends PoolCounter {
  protected readonly every = 0.04;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_NAFU_POOL_NUM: data => this.updateNum(data) });
    super.onLoad();
  }
  protected updateGetInfo(): void {
    dispatchEvent(AppEvent.WEB_GET_UPDATA_NAFU_POOL_INFO, HallModel.activeInfo.id);
  }
  protected spell(amount: number): string {
    return `奖金累计:${MoneyUtil.getCalculateMoney(amount)}`;
  }
}
