import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { STEPS } from './guideSteps.ts';
import { WarheadSlider } from './WarheadSlider.ts';

/** Makes warheads from energy. */
export class WarheadFragmentSyn extends WarheadSlider {
  protected override step = STEPS.make;
  protected tooFew = '合成弹头数量不能少于一个';
  private productId = -1;

  refreshView({ index, myCount = 0, whKey = '' }: Events['VIEW_OPEN_WARHEAD_FRAGMENT_SYN']): void {
    const recipe = HallModel.warheadEneryCfg.list[index];
    if (!recipe) return;
    this.productId = recipe.fid;
    this.offer({ pays: 'whe', gets: whKey, own: myCount, price: recipe.use });
  }
  protected order(amount: number): void {
    dispatchEvent(AppEvent.WEB_GAME_SYNTHETIC_WARHEAD, { productId: this.productId, amount });
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_WARHEAD_FRAGMENT_SYN);
  }
}
