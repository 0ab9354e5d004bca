import { now, type Toggle } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { GameConfig } from '../../Config/GameConfig.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FishStorageModel } from '../../Models/FishStorageModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { WarheadSlider } from './WarheadSlider.ts';

/** Makes warheads from those of the next lower metal. */
export class QuickExchangeWarhead extends WarheadSlider {
  toggle!: Toggle;
  protected tooFew = '兑换弹头数量不能少于一个';
  private productId = -1;

  refreshView(productId: number): void {
    this.productId = productId;
    const [wanted, below] = [productId, productId - 1].map(id => GameConfig.getWarheadConfigById(id));
    const price = HallModel.getWarheadExchangeInfoById(productId)?.price_amount;
    if (wanted && below && price)
      this.offer({ pays: below.key, gets: wanted.key, own: HallModel.getMyPropNum(below.key), price });
  }
  protected order(amount: number): void {
    // without the question, the next tap exchanges immediately, so a player who refuses keeps it
    if (this.toggle.checked) FishStorageModel.warheadExchgTime = now();
    dispatchEvent(AppEvent.WEB_GAME_EXCHANGE_WARHEAD, { productId: this.productId, amount });
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_WARHEAD_EXCHANGE);
  }
}
