/*
 * Turns the server's answers to order requests into calls of the phone's payment service. One
 * factory builds the handlers, which differ in the record they fill, the payment type and the text
 * shown on failure. An answer with code 0 is paid, and any other goes to `tellFailure`.
 */
import { log } from '#platform';
import {
  ENUM_PAY_TYPE,
  KKALIGETORDERRESULT,
  KKBAIDUGETORDERRESULT,
  KKMIGETORDERRESULT,
  KKOPPOGETORDERRESULT,
  KKUNIVERSALGETORDERRESULT,
  KKWECHATGETORDERRESULT,
} from '../../../Core/BaseDef.ts';
import { PlatformUtil } from '../../../Util/PlatformUtil.ts';
import { fill } from '../../Commands/CommonParser.ts';
import type { Heard } from '../../wire.ts';
import { tellFailure } from './refusal.ts';
import type { AliOrder, BaiduOrder, OppoOrder, UniversalOrder, VendorOrder, WeChatOrder } from './types.ts';

const NO_ORDER = '生成订单失败，请稍后再试';

/** Passes an order to the phone's payment service. With `tellsReason`, the player sees the server's reason for a failure. */
const orderAnswer =
  <T>(handler: string, create: new () => object, type: ENUM_PAY_TYPE, tellsReason = false) =>
  (answer: Heard<T>): void => {
    log(`ParseWebMsgAccount::${handler}`);
    // `fill` goes through the keys of the new record, so its class decides which fields of the
    // answer reach the payment service.
    if (answer.code === 0) PlatformUtil.pay(fill(new create(), answer), type);
    else tellFailure(answer, (tellsReason && answer.reason) || NO_ORDER);
  };

const { custom, alipay, wechat, apple } = ENUM_PAY_TYPE;

export const orderAnswers = {
  // `fill` matches keys exactly, including case, so the order id is added to the answer under a
  // second spelling before the record is filled.
  onBaiduGetOrderInfo: (answer: Heard<BaiduOrder>): void =>
    orderAnswer<BaiduOrder>(
      'onBaiduGetOrderInfo',
      KKBAIDUGETORDERRESULT,
      custom,
    )(Object.assign(answer, { tporderId: answer.tporderid })),
  onOppoGetOrderInfo: orderAnswer<OppoOrder>('onOppoGetOrderInfo', KKOPPOGETORDERRESULT, custom),
  onAliGetOrderInfo: orderAnswer<AliOrder>('onAliGetOrderInfo', KKALIGETORDERRESULT, alipay, true),
  onWeChatGetOrderInfo: orderAnswer<WeChatOrder>('onWeChatGetOrderInfo', KKWECHATGETORDERRESULT, wechat, true),
  onMiGetOrderInfo: orderAnswer<VendorOrder>('onMiGetOrderInfo', KKMIGETORDERRESULT, custom),
  onUniversalGetOrderInfo: orderAnswer<UniversalOrder>('onUniversalGetOrderInfo', KKUNIVERSALGETORDERRESULT, apple),
};
