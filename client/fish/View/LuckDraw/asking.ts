import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { DateUtil } from '#main/Util/DateUtil';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FishStorageModel } from '../../Models/FishStorageModel.ts';
import { USUAL_WORTH } from '../../Net/Web/luckDraw/answers.ts';
import { Draw, type DrawRequest, type Roulette } from '../../Net/Web/luckDraw/types.ts';

/** Requests a draw. All taps are blocked until the board has shown the result. */
export function sendDraw(request: DrawRequest): void {
  dispatchEvent(BaseEvent.VIEW_OPEN_ACTIVE_SHIELD_LAYER);
  dispatchEvent(AppEvent.WEB_GET_LUCK_DRAW_AWARD, request);
}

/**
 * Number of luck coins that have to be bought for a draw. If the player can't pay for the missing coins, it returns the complete
 * price of the draw.
 */
export function coinsToBuy(cost: number, owned: number, price: number, coins: number): number {
  if (owned >= cost) return 0;
  return coins >= (cost - owned) * price ? cost - owned : cost;
}

/** Requests a draw. If luck coins have to be bought, the player is asked first, unless that question was turned off for today. */
export function askForDraw(type: Draw, category: number, board: Roulette, owned: number): void {
  const price = board.worth || USUAL_WORTH;
  const cost = type === Draw.five ? board.five_price : board.once_price;
  const count = type === Draw.free ? 0 : coinsToBuy(cost, owned, price, AccountModel.myUserInfo.coin);
  const request = { type, category, uniqueid: board.uniqueid, notEnoughCoin: count, price };
  if (count && DateUtil.getIsDiffDay(FishStorageModel.luckDrawCoinTime))
    dispatchEvent(AppEvent.VIEW_OPEN_LUCK_DRAW_COST_COIN_DLG, { count, price, award: request });
  else sendDraw(request);
}
