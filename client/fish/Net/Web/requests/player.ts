import type { WechatAuth } from '#main/Core/BaseEvent';
import { AccountModel } from '#main/Models/AccountModel';
import {
  act,
  delay,
  get,
  getBare,
  me,
  none,
  normal,
  only,
  post,
  postBare,
  postQuery,
  postQueryBare,
} from '#main/Net/Web/request';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { HallModel } from '../../../Models/HallModel.ts';
import { device, fields, joined, renamed, safety, value, verification } from './keys.ts';

/** Requests about the player: data, profile, account safety, guides, mail and backpack. */
export const player = {
  // Player data and state of the hall
  sendGetUserInfo: get('/smallgame/refresh', only, normal, 'onGetUserInfo'),
  // the same after a connection error, without a waiting layer, and without changing the scene
  renewPlayer: get('/smallgame/refresh', only, none, 'onPlayerRenewed', () => ({
    holding: HallModel.watchTotals(),
    isSame: HallModel.watchPlayer(),
  })),
  renewProps: get('/smallgame/packs', only, none, 'onPropsRenewed', HallModel.watchTotals),
  renewFirstPurchases: get('/app/pay/product/times', only, none, 'onFirstPurchasesRenewed'),
  renewOffers: get('/smallgame/products', only, none, 'onOffersRenewed'),
  renewDeliveries: post('/app/pay/deliver', only, none, 'onAppPurchaseDeliver'),
  sendUpdateMoneyToServer: get('/smallgame/moneyupdate', only, delay, 'onUpdateMoneyToServer'),
  sendPurchaseDeliver: post('/app/pay/deliver', only, normal, 'onAppPurchaseDeliver'),
  sendApplePurchaseDeliver: post('/app/pay/apple/deliver', fields('receipt'), normal, 'onAppAppleDeliverComplete'),
  sendShopBeanDoubleList: get('/app/pay/product/times', only, delay, 'snedGetshopBeanList'),
  sendGetFunsSwitch: get('/smallgame/funs', only, none, 'getHallFunsSwitch'),
  sendGetTempPropList: get('/smallgame/temp/props', only, none, 'getTempPropList'),
  sendGetUrlListInfo: post('/smallgame/propslist', only, none, 'onGetUrlListInfo'),
  sendGetAntiAddictConfig: post('/smallgame/antiaddi/cfg/v3', only, normal, 'onAntiAddictionConfig'),
  sendAntiAddiAgreeSet: act('/smallgame/antiaddi/set/v3', fields('type', 'amount'), normal, 'onAntiAddicAgreeSet'),
  sendRemoveAnti: act('/smallgame/antiaddi/repent', only, normal, 'removeAnti'),
  sendGetGuideInfo: post('/smallgame/noviceguicfg', only, normal, 'getGuideInfo'),
  renewGuides: post('/smallgame/noviceguicfg', only, none, 'onGuidesRenewed'),
  sendGuideEnd: post('/smallgame/noviceguidone', fields('id', 'stage'), normal, 'onGuideEnd'),
  sendFeedback: post(
    '/smallgame/feedback/submit',
    ({ content, contact = '' }: { content: string; contact?: string }) => ({ content, contact }),
    normal,
    'onGetFeedbackResult',
  ),
  sendWeChatSync: postBare(
    '/app/user/wechat/refresh-token',
    ({ openId, refreshToken }: WechatAuth) => ({ appId: PlatformUtil.getWXAppId(), openId, refreshToken, ...me() }),
    normal,
    'sendWeChatSync',
  ),
  sendGetQqGroupUrl: get('/smallgame/qqGroup', only, normal, 'getQqGroupUrl'),

  // Profile and account safety
  sendAppModifyGender: post('/app/user-info/modify/gender', value('gender'), none, 'modifyGender'),
  sendAppModifyNick: post('/app/user-info/modify/nick', value('nick'), none, 'modifyNick'),
  sendAppModifyFace: post('/app/user-info/modify/avatar', value('avatar'), none, 'modifyFace'),
  doGetAccountInfo: get('/app/real-name/info', only, delay, 'getAccountInfo'),
  sendRealName: post('/app/real-name/auth', fields('id', 'name'), normal, 'realName'),
  sendAccountPrecheck: postQuery('/app/account/safety/pre-check', joined(value('action'), device), delay, 'accountPrecheck'),
  doAccountCheck: postQuery('/app/account/safety/pre-check', joined(device, value('action')), delay, 'getAccountInfo'),
  sendAppAccountSafetyVerifyCode: get(
    '/app/account/safety/code',
    () => ({ verifytype: AccountModel.verifyTyp, ...verification() }),
    delay,
    'accountSafetyVerifyCode',
  ),
  sendAppAccountSafetyVerify: postQuery(
    '/app/account/safety/verify',
    joined(verification, value('verifycode')),
    delay,
    'accountSafetyVerify',
  ),
  sendGetMobileBindVerifyCode: get(
    '/app/account/bind/mobile/code',
    joined(value('mobile'), safety),
    delay,
    'mobileBindVerifyCode',
  ),
  sendBindMobile: get('/app/account/bind/mobile', joined(renamed({ verifycode: 'verifyCode' }), safety), delay, 'bindMobile'),
  sendGetEmailBoxBindVerifyCode: get(
    '/app/account/bind/email/code',
    joined(value('email'), safety),
    delay,
    'emailBoxBindVerifyCode',
  ),
  sendBindEmailBox: get('/app/account/bind/email', joined(value('verifycode'), safety), delay, 'bindEmailBox'),
  sendUnbindEmailBox: postQuery('/app/account/unbind/email', safety, delay, 'unbindEmailBox'),
  sendAppAccountModifyPassword: postQuery(
    '/app/account/modify/password',
    joined(safety, value('password')),
    delay,
    'accountModifyPassword',
  ),
  sendAccountSetupRefId: postQuery(
    '/app/account/setup/ref-id',
    (refid: string, password: string) => ({ ...safety(), password, refid }),
    delay,
    'accountSetupRefId',
  ),

  // Password recovery, before the player has logged in
  sendAppPWDFindByMobileGetCode: postQueryBare('/app/account/pwd-find/mobile/code', value('mobile'), delay, 'registerVerifyCode'),
  sendAppPWDFindByEmailGetCode: postQueryBare('/app/account/pwd-find/email/code', value('email'), delay, 'registerVerifyCode'),
  sendAppPWDFindByMobile: postQueryBare(
    '/app/account/pwd-find/mobile/verify',
    renamed({ mobile: 'telNum', verifycode: 'verifyCode' }),
    delay,
    'verifyResetPWD',
  ),
  sendAppPWDFindByEmail: postQueryBare(
    '/app/account/pwd-find/email/verify',
    renamed({ email: 'emailNum', verifycode: 'verifyCode' }),
    delay,
    'verifyResetPWD',
  ),
  sendAppPWDFindByMobileReset: postQueryBare(
    '/app/account/pwd-find/mobile/reset',
    (mobile: string, newpwd: string, authcode: string | number) => ({ mobile, newpwd, authcode }),
    delay,
    'resetPWD',
  ),
  sendAppPWDFindByEmailReset: postQueryBare(
    '/app/account/pwd-find/email/reset',
    (email: string, newpwd: string, authcode: string | number) => ({ email, newpwd, authcode }),
    delay,
    'resetPWD',
  ),

  // Mail, backpack and recycling
  sendGetMailListInfo: post('/smallgame/mail/list', only, normal, 'onGetMailListInfo'),
  sentGetMailInfo: post('/smallgame/mail/detail', value('mailid'), normal, 'onGetMailInfo'),
  sendGetMailAward: act('/smallgame/mail/attach', value('mailid'), delay, 'onGetMailAward'),
  sendDeleteMail: act(
    '/smallgame/mail/delete',
    (mailid: number, nextid?: number) => ({ mailid, nextid: nextid || null }),
    normal,
    'onDeleteMail',
  ),
  sendGetTamsuIdInfo: getBare(
    '/smallgame/tamsu/users',
    (tamsuid: number) => ({ userid: AccountModel.myId, tamsuid, session: AccountModel.session }),
    delay,
    'onGetTamsuIdInfo',
  ),
  sendGetKnapsackInfo: get('/smallgame/packs', only, normal, 'onGetKnapsackInfo', (open?: boolean | null) => ({
    open,
    holding: HallModel.watchTotals(),
  })),
  sendGetRecyclePropList: get('/smallgame/recycle/prop/list/v1', only, normal, 'getRecyclePropList'),
  sendGetRecycleAward: act('/smallgame/recycle/prop/claim/v1', fields('key', 'num'), normal, 'recycleAward'),
};
