import { type Label, now, type Toggle } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { BlockingView } from '#main/Common/BlockingView';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { openShop } from '../../Common/entrances.ts';
import { ENUM_SHOP_TYPE, ENYM_INNER_TYPE } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FishStorageModel } from '../../Models/FishStorageModel.ts';
import { USUAL_WORTH } from '../../Net/Web/luckDraw/answers.ts';
import type { DrawRequest } from '../../Net/Web/luckDraw/types.ts';
import { sendDraw } from './asking.ts';

/** Dialogs that tell the player why a draw isn't possible yet. */

interface Purchase {
  /** Number of luck coins, and the price of each in premium coins. */
  count: number;
  price: number;
}

const totalOf = ({ count, price }: Purchase): number => (count || 1) * (price || USUAL_WORTH);

/** Asks whether the missing luck coins should be bought. */
export class LuckDrawCoinNotEnough extends BaseDialog {
  priceLabel!: Label;
  countLabel!: Label;
  todayToggle!: Toggle;
  private request: DrawRequest | null = null;

  refreshView(purchase: Purchase & { award: DrawRequest }): void {
    this.request = purchase.award;
    this.priceLabel.text = `${totalOf(purchase)}Tamsu币`;
    this.countLabel.text = `${purchase.count || 1}枚`;
  }
  onConfrim(): void {
    if (this.todayToggle.checked) FishStorageModel.luckDrawCoinTime = now();
    if (this.request) sendDraw(this.request);
    this.onClose();
  }
  onClickGetWay(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_GET_WAY_DLG, ENUM_SHOP_TYPE.prop);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_LUCK_DRAW_COST_COIN_DLG);
  }
}

/** Tells the player that there aren't enough premium coins to buy the missing luck coins. */
export class LuckDrawTMBNotEnough extends BaseDialog {
  priceLabel!: Label;
  countLabel!: Label;

  refreshView(purchase: Purchase): void {
    this.priceLabel.text = String(totalOf(purchase));
    this.countLabel.text = `${purchase.count || 1}枚`;
  }
  onConfrim(): void {
    openShop(ENUM_SHOP_TYPE.coin);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_LUCK_DRAW_TMB_NOT_ENOUGHT);
  }
}

/** Tells the player that the free draw is only available after some fishing. */
export class LuckDrawLimit extends BlockingView {
  tip!: Label;

  refresh(score: string): void {
    this.tip.text = score;
  }
  onConfirm(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_LUCK_DRAW_DLG);
    this.onClose();
    dispatchEvent(AppEvent.EVT_INNER_LINK, { nInnerType: ENYM_INNER_TYPE.kInnerTypeGame, nFstLevel: 0 });
  }
  onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_LUCK_DRAW_LIMIT_DIALOG);
  }
}
