/*
 * Passes purchase events on: the three order events become web requests for a product, while
 * EVT_PAY hands its data unchanged to the phone's payment code. It keeps no state between events.
 */
import { BaseEvent } from '../Core/BaseEvent.ts';
import type { EventName } from '../Event/EventTable.ts';
import { BaseWebManager } from '../Net/Web/BaseWebManager.ts';
import { PlatformUtil } from '../Util/PlatformUtil.ts';
import { Controller } from './Controller.ts';

/** Requests orders for purchases with money. */
export class PayController extends Controller {
  protected override _name = 'PayController';

  /**
   * A new event needs an entry here and a branch in execute. With only one of them, nothing
   * happens.
   */
  override getEventList(): EventName[] {
    return [BaseEvent.WEB_WECHAT_ORDER, BaseEvent.WEB_ALIPAY_ORDER, BaseEvent.WEB_MI_ORDER, BaseEvent.EVT_PAY];
  }

  override execute(name: EventName, data: any): void {
    super.execute(name, data);
    const web = BaseWebManager.getInstance();
    if (name === BaseEvent.WEB_WECHAT_ORDER) web.doGetWeChatOrder(data.productId, data.wxAppId);
    else if (name === BaseEvent.WEB_ALIPAY_ORDER) web.doGetAppAliOrder(data.productId);
    else if (name === BaseEvent.WEB_MI_ORDER) web.doMiGetOrder(data.productId);
    else if (name === BaseEvent.EVT_PAY) PlatformUtil.platformPay(data);
  }
}
