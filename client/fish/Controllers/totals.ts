import type { KKADDPROPNUM } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { AppEvent } from '../Core/AppEvent.ts';
import { HallModel } from '../Models/HallModel.ts';
import { storeMoney } from '../Net/Web/process/userRecord.ts';

/** Called when a purchase has arrived. It also updates the player's record and the marks for first purchases. */
export function onReceiveMoneyChange({ money, coin }: { money: number; coin: number }): void {
  storeMoney({ bean: money, coin });
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, AccountModel.myId);
  dispatchEvent(BaseEvent.WEB_UPDATE_MONEY_TO_SERVER);
  dispatchEvent(AppEvent.WEB_GET_SHOP_BEAN_DOUBLE_LIST);
  dispatchEvent(AppEvent.NTF_REST_BROKE_FLAG);
}

export function updateMyPropNum(award: KKADDPROPNUM | null): void {
  if (award) HallModel.applyAward(award.action ? award.detail : null, award.final);
}
