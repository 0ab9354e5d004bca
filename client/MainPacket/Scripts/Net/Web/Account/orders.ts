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
import { type Answer, prompt } from './refusal.ts';

const NO_ORDER = '生成订单失败，请稍后再试';

/** Hands an order to the payment service of the phone. Some services tell why there is none. */
const orderAnswer =
  <T extends object>(handler: string, create: new () => T, type: ENUM_PAY_TYPE, tellsReason = false) =>
  (answer: Answer): void => {
    log(`ParseWebMsgAccount::${handler}`);
    if (answer.code === 0) PlatformUtil.pay(fill(new create(), answer), type);
    else prompt((tellsReason && answer.reason) || NO_ORDER);
  };

const { custom, alipay, wechat, apple } = ENUM_PAY_TYPE;

export const orderAnswers = {
  onBaiduGetOrderInfo: (answer: Answer): void =>
    orderAnswer('onBaiduGetOrderInfo', KKBAIDUGETORDERRESULT, custom)({ ...answer, tporderId: answer.tporderid }),
  onOppoGetOrderInfo: orderAnswer('onOppoGetOrderInfo', KKOPPOGETORDERRESULT, custom),
  onAliGetOrderInfo: orderAnswer('onAliGetOrderInfo', KKALIGETORDERRESULT, alipay, true),
  onWeChatGetOrderInfo: orderAnswer('onWeChatGetOrderInfo', KKWECHATGETORDERRESULT, wechat, true),
  onMiGetOrderInfo: orderAnswer('onMiGetOrderInfo', KKMIGETORDERRESULT, custom),
  onUniversalGetOrderInfo: orderAnswer('onUniversalGetOrderInfo', KKUNIVERSALGETORDERRESULT, apple),
};
