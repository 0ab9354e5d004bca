import { dispatchEvent } from '#main/Event/EventWrapper';
import type { ENUM_SHOP_TYPE } from './Core/AppDef.ts';
import { AppEvent } from './Core/AppEvent.ts';
import { HallModel } from './Models/HallModel.ts';

/** The shop opens only through its catalogue. */
export function openShop(tab: ENUM_SHOP_TYPE): void {
  HallModel.shopContentType = tab;
  dispatchEvent(AppEvent.WEB_GET_HALL_SHOP_INFO);
}
