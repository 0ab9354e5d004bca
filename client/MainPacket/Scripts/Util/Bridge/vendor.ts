/*
 * Handles sign-ins and purchases that run through other companies' apps and libraries. A sign-in
 * starts a native call, and its callback raises an event with the account data. A purchase goes
 * from `startPay` through the real-name checks to `platformPay` and `payType`; except for Apple,
 * that requests an order from the server, which `pay` then hands to the matching library. The
 * callbacks get text from the native code and read it with `read`, so damaged data ends there
 * without an event.
 */
import { decodeBase64url, log } from '#platform';
import { RealNameConfig } from '../../Config/RealNameConfig.ts';
import { ShopConfig } from '../../Config/ShopConfig.ts';
import { AppProfile } from '../../Core/AppProfile.ts';
import { AppVersion } from '../../Core/AppVersion.ts';
import {
  ENUM_ID_DIALOG,
  ENUM_PAY_REALNAME_RESULT,
  ENUM_PAY_TYPE,
  type KKALIGETORDERRESULT,
  KKCOMMONEVENT,
  type KKMIGETORDERRESULT,
  type KKSHOPITEMINFO,
  type KKWECHATGETORDERRESULT,
} from '../../Core/BaseDef.ts';
import { BaseEvent, type WechatAuth } from '../../Core/BaseEvent.ts';
import type { EventName } from '../../Event/EventTable.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';
import { BaseModel } from '../../Models/BaseModel.ts';
import { OnlineParams } from '../../OnlineParams.ts';
import { JsonUtil } from '../JsonUtil.ts';
import { callAndroid, callIos, isAndroid, isIos } from './calls.ts';
import { device } from './device.ts';

const VENDOR = 'com/tamsu/sdk/mi/MiSdkUtil';

const prompt = (text: string): void => dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text });

/** Parses data from the native code. Returns null if it is damaged, and never logs it. */
function read(entry: string, text: string, packed = false): any {
  try {
    // Packed text is base64url encoded JSON, and damage in either layer leads to the same null.
    return JsonUtil.parse(packed ? decodeBase64url(text) : text);
  } catch {
    log(`PlatformUtil::${entry} >>> damaged data`);
    return null;
  }
}

/**
 * A function, so that the values are read at each login. The channel and the device id can change
 * while the game runs.
 */
const client = () => ({
  deviceId: device.getDeviceId(),
  channelId: device.getChannelType(),
  appVer: AppVersion.getClientVersion(),
  version: BaseModel.scriptsVersion,
});

/** Event to raise after the next WeChat authorisation. */
let _sEventAuthFinish: EventName | '' = '';

/** Sign-ins and payments with external services. Purchases are only credited by the server. */
export const vendor = {
  doWeChatAuth(event: EventName): void {
    // Stored before the native call, so the callback finds it. There is one slot: a second request
    // replaces the event of the first.
    _sEventAuthFinish = event;
    callAndroid('com/tamsu/jniutil/PlatformFunction', 'doWeChatAuth');
    callIos('doWeChatAuth');
  },
  onAuthFinish(text: string): void {
    if (!isAndroid() && !isIos()) return;
    // iOS sends this result packed, Android sends plain JSON.
    const result: WechatAuth | null = read('onAuthFinish', text, isIos());
    const event = _sEventAuthFinish;
    // Damaged data keeps the waiting event, so a later valid result can still be delivered.
    if (!result || !event) return;
    // Emptied before the dispatch. A repeated callback is then ignored, and a listener can start
    // another authorisation without losing its event.
    _sEventAuthFinish = '';
    dispatchEvent(event, result as never);
  },

  // The systems answer through different callbacks: `onLoginFinish` ignores Android and expects
  // packed data, while `onLoginComplete` reads plain JSON. Both raise `EVT_THIRD_LOGIN`, but with
  // different fields.
  doCustomLogin(): void {
    callIos('doAppLogin');
    if (!isAndroid()) return;
    callAndroid(VENDOR, 'doSdkLogin');
    device.reportPageEvent('请求第三方登录');
  },
  onLoginComplete(text: string): void {
    const result = read('onLoginComplete', text);
    if (!result) return;
    const { miUid, miSession } = result;
    dispatchEvent(BaseEvent.EVT_THIRD_LOGIN, { miUid, miSession, ...client() });
  },
  onLoginFinish(text: string): void {
    const result = isAndroid() ? null : read('onLoginFinish', text, true);
    if (!result) return;
    const { user, code, token } = result;
    // The fields get the names that the login event uses: `token` becomes `identityToken`, and
    // `code` becomes `authorizationCode`.
    dispatchEvent(BaseEvent.EVT_THIRD_LOGIN, { identityToken: token, user, authorizationCode: code, ...client() });
  },

  /** Buys a pack of the shop with money. */
  startPay(pack: KKSHOPITEMINFO): void {
    // Comes before the other checks, so a trial account gets no further than the real-name dialog.
    if (AccountModel.isExperienceModel()) {
      prompt('请先完成实名认证！');
      dispatchEvent(BaseEvent.VIEW_OPEN_EXPERIENCE_MODEL_REALNAME_DLG);
      return;
    }
    const needed = RealNameConfig.checkPayRealName();
    if (needed === ENUM_PAY_REALNAME_RESULT.kNeedUpgrade) {
      dispatchEvent(BaseEvent.NTF_LOGIN_DIALOG, ENUM_ID_DIALOG.UDGRAGE);
      prompt('请先升级账号');
    } else if (needed === ENUM_PAY_REALNAME_RESULT.kNeedRealName) {
      // If either source asks for the real name on payment, the pack travels with the dialog as an
      // `EVT_PAY` event, so the purchase can continue afterwards. Otherwise the dialog opens
      // without one.
      const resumes = OnlineParams.needRealNameOnPay(false) || BaseModel.needRealNameOnPay(false);
      dispatchEvent(BaseEvent.NTF_REALNAME_DIALOG, resumes ? new KKCOMMONEVENT(BaseEvent.EVT_PAY, pack) : null);
    } else vendor.platformPay(pack);
  },
  platformPay(pack: KKSHOPITEMINFO): void {
    // With several payment types the player chooses first. Otherwise the pack's `payname` is
    // looked up in the shop's goods, and its product code goes to the custom type.
    if (AppProfile.isMorePayTypeEnabled()) {
      dispatchEvent(BaseEvent.VIEW_OPEN_PAY_TYPE, pack);
      return;
    }
    const goods = ShopConfig.getGoodsInfoConfig()[pack.payname];
    if (goods) vendor.payType(ENUM_PAY_TYPE.custom, goods.productCode);
    else log(`PlatformUtil::platformPay >>> no goods ${pack.payname}`);
  },
  payType(type: ENUM_PAY_TYPE, productId: string): void {
    // Apple's payment starts on the phone without an order. The other types first ask the server
    // for one.
    if (type === ENUM_PAY_TYPE.apple) {
      log('payType >>> apple pay start >>>');
      callIos('startPay', productId);
    } else if (type === ENUM_PAY_TYPE.wechat)
      dispatchEvent(BaseEvent.WEB_WECHAT_ORDER, { productId, wxAppId: device.getWXAppId() ?? '' });
    else if (type === ENUM_PAY_TYPE.alipay) dispatchEvent(BaseEvent.WEB_ALIPAY_ORDER, { productId });
    else if (type === ENUM_PAY_TYPE.custom) dispatchEvent(BaseEvent.WEB_MI_ORDER, { productId });
    else prompt('不支持的支付类型');
  },

  /** Passes the server's order to the payment service. */
  pay(order: object, type: ENUM_PAY_TYPE): void {
    // Apple is absent here because its payment has no server order.
    if (type === ENUM_PAY_TYPE.wechat) vendor.doWeChatSdkPay(order as KKWECHATGETORDERRESULT);
    else if (type === ENUM_PAY_TYPE.alipay) vendor.doAliSdkPay(order as KKALIGETORDERRESULT);
    else if (type === ENUM_PAY_TYPE.custom) vendor.doCustomSdkPay(order as KKMIGETORDERRESULT);
  },
  doWeChatSdkPay(order: KKWECHATGETORDERRESULT): void {
    // Renamed because `package` is a reserved word in modules.
    const { partnerid, noncestr, package: name, prepayid, timestamp, sign } = order;
    callAndroid(
      'com/tamsu/sdk/wechat/WeChatSdkUtil',
      'doSdkPay',
      [partnerid, noncestr, name, prepayid, timestamp, sign].map(String),
    );
  },
  doAliSdkPay: ({ orderinfo }: KKALIGETORDERRESULT): void =>
    void callAndroid('com/tamsu/sdk/ali/AliSdkUtil', 'doSdkPay', [String(orderinfo)]),
  doCustomSdkPay: ({ orderid, userinfo, productid, count }: KKMIGETORDERRESULT): void =>
    void callAndroid(VENDOR, 'doSdkPay', [String(orderid), String(userinfo), String(productid), Math.trunc(Number(count))]),
  onPayComplete(text: string): void {
    const result = read('onPayComplete', text);
    // Success shows nothing here, since this result does not credit the purchase. `1` and `"1"`
    // both count as success.
    if (result && Number(result.success) !== 1) prompt('订单支付失败，请稍后再试！');
  },

  onCompleteTransaction(text: string): void {
    const result = read('onCompleteTransaction', text, true);
    if (!result) return;
    const { base64Receipt: receipt, productCode: productId, transactionId } = result;
    // The receipt goes to the server, which decides about the delivery. The transaction id goes
    // with it to identify the purchase.
    dispatchEvent(BaseEvent.WEB_APP_APPLE_PURCHASE_DELIVER, { receipt, productId, transactionId });
  },
  showAlert: (text: string): void => void callIos('showAlert', text),
  dissmissAlert: (): void => void callIos('dismissAlert'),
  finishDeliver: (value: string | number): void => void callIos('finishDeliver', value),
};
