/*
 * Defines the main package's web requests and sends them. Each entry of `requests` joins a path, a
 * function that builds the parameters, a mode such as `normal` or `none`, and the handler for the
 * answer; `createSender` turns the table into methods of the same names. When an answer arrives,
 * the handler gets it together with what was sent. `BaseWebManager` creates the sender on first
 * use and keeps it until `clear`. `AccountContract` derives the expected answers from the same
 * table, so the two can't drift apart.
 */
import { now } from '#engine';
import { log } from '#platform';
import { AppProfile } from '../../Core/AppProfile.ts';
import { AppVersion } from '../../Core/AppVersion.ts';
import type { Events } from '../../Event/EventTable.ts';
import { AccountModel } from '../../Models/AccountModel.ts';
import { BaseModel } from '../../Models/BaseModel.ts';
import { PlatformUtil } from '../../Util/PlatformUtil.ts';
import type { Expected, Heard } from '../wire.ts';
import type { Login } from './Account/types.ts';
import { ParseWebMsgAccount as account } from './ParseWebMsgAccount.ts';
import { ParseWebMsgHotUpdate } from './ParseWebMsgHotUpdate.ts';
import { actGet, delay, get, getBare, type Keys, me, none, normal, post, postBare } from './request.ts';
import { createSender, type Sender } from './sender.ts';

/**
 * A function, so that channel and versions are read for each request instead of once when the
 * module loads.
 */
const app = (): Keys => ({
  channelId: PlatformUtil.getChannelType(),
  appVer: AppVersion.getClientVersion(),
  version: BaseModel.scriptsVersion,
});
const phone = (): Keys => ({ deviceId: PlatformUtil.getDeviceId(), ...app() });
const SCRIPT = { runtimeEnv: 'h5' };

const proof = ({ password, mobile, verifycode }: Events['EVT_REGISTER_VERIFY']): Keys => ({ password, mobile, verifycode });
/**
 * The form's `telNum` goes out as `mobile`, and the device id is added here under the key
 * `deviceid`, not `deviceId` as in the logins.
 */
const signup = ({ telNum, authcode, id, name }: Events['EVT_REGISTER_COMMIT']): Keys => ({
  mobile: telNum,
  authcode,
  id,
  name,
  deviceid: PlatformUtil.getDeviceId(),
});
/**
 * Shared by both Baidu logins. The login by code sends `encryptedData` and `iv` as well, even if
 * they are empty.
 */
const baidu = ({ code, appId, data, iv }: Events['EVT_BAIDU_LOGIN']): Keys => ({
  ...app(),
  code,
  appId,
  encryptedData: data,
  iv,
  ...SCRIPT,
});
const goods = (productId: string): Keys => ({ productId });

/**
 * Drops the second argument that the sender passes to handlers. `onLogin` takes it as the typed
 * name and password, so `doCommonLogin` names `onLogin` directly, while logins by guest, token or
 * vendor go through this wrapper and hand over no credentials.
 */
const loggedIn = (answer: Heard<Login>): void => account.onLogin(answer);

/**
 * `post` and `actGet` add the player's id and session; the `Bare` forms don't, which suits logins
 * and registration, where there is no session yet. `sendAppUpgradeValidate` and
 * `sendAppUpgradeCommit` are bare but append `me()` themselves. A value of undefined is left out
 * of the request, but an empty text is sent: the empty password of `doThirdSdkLogin` goes out as
 * `password=`, whereas `sendMarkPointInfo` turns an empty `value` into undefined to omit it.
 */
const requests = {
  // Logins
  doGuestLogin: postBare(
    '/app/login/guest',
    (deviceId: string) => ({
      deviceId,
      ...app(),
      ...SCRIPT,
      ignoreCreation: AppProfile.isAccountEnabled() && !AppProfile.admitsGuests() ? 1 : undefined,
    }),
    normal,
    loggedIn,
  ),
  /** Logs in with the host app's key and token, or only with the token. */
  doTokenLogin: getBare(
    '/smallgame/login/v1',
    (data: { userkey?: string; usertoken?: string; token?: string; gameId: number }) => ({
      userkey: data.userkey ?? '',
      usertoken: data.usertoken ?? data.token,
      minigameid: AppVersion.MINI_GAME_ID,
      gameid: data.gameId,
      version: BaseModel.scriptsVersion,
      ...SCRIPT,
    }),
    normal,
    loggedIn,
  ),
  doThirdSdkLogin: postBare(
    '/app/login/xiaomi',
    ({ miUid, miSession, deviceId, channelId, appVer, version }: Events['EVT_THIRD_LOGIN']) => ({
      miuId: miUid,
      miSession,
      password: '',
      deviceId,
      channelId,
      appVer,
      version,
      ...SCRIPT,
    }),
    normal,
    loggedIn,
  ),
  doWeChatLogin: postBare(
    '/app/login/wechat/refresh-token',
    (refreshToken?: string, openId?: string) => ({ ...phone(), appId: PlatformUtil.getWXAppId(), openId, refreshToken }),
    normal,
    loggedIn,
  ),
  doWeChatVerifyLogin: postBare(
    '/app/login/wechat/verify-token',
    (verifyToken: string) => ({ ...phone(), verifyToken }),
    normal,
    loggedIn,
  ),
  doBaiduMiniLoginData: postBare('/app/login/baidu/mini/data', baidu, normal, loggedIn),
  doBaiduMiniLoginCode: postBare('/app/login/baidu/mini/code', baidu, normal, loggedIn),
  doCommonLogin: postBare(
    '/app/login',
    ({ userName, password }: Events['EVT_COMMON_LOGIN']) => ({ password, user: userName, ...phone(), ...SCRIPT }),
    normal,
    account.onLogin,
  ),

  // Registration, account upgrade, real name
  sendAppRegisterVerifyCode: getBare(
    '/app/account/register/code',
    (mobile: string) => ({ mobile }),
    normal,
    account.registerVerifyCode,
  ),
  sendAppRegisterValidate: postBare('/app/account/register/verify', proof, normal, account.registerValidate),
  sendAppRegisterCommit: postBare('/app/account/register/commit', signup, normal, account.registerCommit),
  sendAppUpgradeVerifyCode: getBare(
    '/app/account/upgrade/code',
    (mobile: string) => ({ mobile }),
    normal,
    account.registerVerifyCode,
  ),
  sendAppUpgradeValidate: postBare(
    '/app/account/upgrade/verify',
    (data: Parameters<typeof proof>[0]) => ({ ...proof(data), ...me() }),
    normal,
    account.upgradeValidate,
  ),
  sendAppUpgradeCommit: postBare(
    '/app/account/upgrade/commit',
    (data: Parameters<typeof signup>[0]) => ({ ...signup(data), ...me() }),
    normal,
    account.upgradeCommit,
  ),
  sendRealName: post('/app/real-name/auth', ({ id, name }: Events['EVT_REALNAME']) => ({ id, name }), normal, account.realName),
  sendRealNameInfo: post(
    '/app/real-name/report',
    () => ({ adult: AccountModel.getSDKRealNameAdult(), channel: PlatformUtil.getChannelType() }),
    none,
    null,
  ),

  // Payment orders
  doBaiduGetOrder: actGet(
    '/app/pay/baidu/game/get-order',
    (productId: string, appId: string) => ({ ...goods(productId), appId }),
    normal,
    account.onBaiduGetOrderInfo,
  ),
  doOppoGetOrder: actGet('/app/pay/oppo/get-order', goods, normal, account.onOppoGetOrderInfo),
  doGetAppAliOrder: actGet('/app/pay/alipay/get-order/v2', goods, normal, account.onAliGetOrderInfo),
  doGetWeChatOrder: actGet(
    '/app/pay/wechat/get-order',
    (productId: string, appId: string) => ({ ...goods(productId), appId }),
    normal,
    account.onWeChatGetOrderInfo,
  ),
  doMiGetOrder: actGet('/app/pay/xiaomi/get-order', goods, normal, account.onMiGetOrderInfo),
  doUniversalGetOrder: actGet(
    '/app/universal/getorder',
    (productId: string, method: string, appId: string) => ({ ...goods(productId), method, appId }),
    normal,
    account.onUniversalGetOrderInfo,
  ),

  // Trial, reward, reports
  sendNtfExperienceReport: post(
    '/app/experience/report',
    (seconds: number) => ({ deviceid: PlatformUtil.getDeviceId(), exptime: seconds }),
    none,
    account.sendExperienceReport,
  ),
  sendNtfExperienceInfo: get(
    '/app/experience/info',
    () => ({ deviceid: PlatformUtil.getDeviceId() }),
    none,
    account.sendExperienceInfo,
  ),
  getSDKRealNameSucceedRewardList: get(
    '/smallgame/welfare/event/reward',
    () => ({ event: 1 }),
    delay,
    account.getSDKRealNameRewardList,
  ),
  getSDKRealNameSucceedReward: post(
    '/smallgame/welfare/event/reward',
    () => ({ event: 1 }),
    none,
    account.getSDKRealNameSucceedReward,
  ),
  sendMarkPointInfo: postBare(
    '/smallgame/mark/point',
    (type: number, point: number, value?: string) => ({
      gameid: AppVersion.TAMSU_GAME_ID,
      tamsuid: AccountModel.myId,
      type: type + 10000,
      point: point + 20000,
      timestamp: now(),
      value: value || undefined,
    }),
    none,
    () => log('打点成功'),
  ),
  sendErrorReportInfo: postBare(
    '/smallgame/reportmessage',
    (message: string) => ({
      gameid: AppVersion.TAMSU_GAME_ID,
      userid: AccountModel.myId,
      timestamp: now(),
      message,
      version: AppVersion.getClientVersion(),
    }),
    none,
    () => log('上报错误成功'),
  ),
  sendGetHotUpdateConfig: getBare(
    '/app/update/fish/h5',
    () => ({
      client_version: AppVersion.getClientVersion(),
      env_version: BaseModel.scriptsVersion,
      channel: PlatformUtil.getChannelType(),
    }),
    none,
    ParseWebMsgHotUpdate.hotUpdateConfig,
  ),
};

type Requests = typeof requests;

/** The response that the handler of each request expects, by verb and path. */
export type AccountContract = {
  /**
   * Builds a key such as `GET /app/account/register/code` for each entry. The verb is needed
   * because the reward list and the reward claim share the path `/smallgame/welfare/event/reward`
   * and differ in the verb.
   */
  [M in keyof Requests as `${Requests[M]['verb']} ${Requests[M]['path']}`]: Expected<Requests[M]['answer']>;
};

interface AccountSender extends Sender<Requests> {
  /** Logs in with the player's data if it is valid, or else with the code. */
  doBaiduMiniLogin(data: Events['EVT_BAIDU_LOGIN']): void;
}
/**
 * Handlers expect answers of different types; this common shape lets the sender call them in one
 * place. The cast gives up the type check there.
 */
type Handler = (answer: Heard, sent: unknown) => void;

function createAccountSender(): AccountSender {
  // Logs the name and path, then returns the function that receives the answer. That function
  // keeps `sent`, so overlapping calls each get their own data back.
  const web = createSender(requests, ({ path, answer }, sent, name) => {
    log(`BaseWebManager::${name} >>> ${path}`);
    // `sendRealNameInfo` has null as its handler, so `?.` lets its answer pass without effect.
    return heard => (answer as Handler | null)?.(heard, sent);
  });
  return {
    ...web,
    // Tests `valid` at each call: true goes to `/app/login/baidu/mini/data`, false to
    // `/app/login/baidu/mini/code`.
    doBaiduMiniLogin: data => (data.valid ? web.doBaiduMiniLoginData(data) : web.doBaiduMiniLoginCode(data)),
  };
}

let sender: AccountSender | null = null;

/** Sends the requests of the main package to the web server. */
export const BaseWebManager = {
  // `??=` creates the sender at the first call and again after `clear`. A caller that stores the
  // returned object still has the earlier sender after `clear`, so call this anew for each
  // request.
  getInstance: (): AccountSender => (sender ??= createAccountSender()),
  /** Makes the next request read the server's address again. */
  clear(): void {
    sender = null;
  },
};
