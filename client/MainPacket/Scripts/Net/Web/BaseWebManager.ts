import { now } from '#engine';
import { log } from '#platform';
import { AppProfile } from '../../Core/AppProfile.ts';
import { AppVersion } from '../../Core/AppVersion.ts';
import { ENUM_LOADING_TYPE } from '../../Core/BaseDef.ts';
import type { Events } from '../../Event/EventTable.ts';
import { AccountModel } from '../../Models/AccountModel.ts';
import { BaseModel } from '../../Models/BaseModel.ts';
import { PlatformUtil } from '../../Util/PlatformUtil.ts';
import type { Heard } from '../wire.ts';
import { ParseWebMsgAccount as account } from './ParseWebMsgAccount.ts';
import { ParseWebMsgHotUpdate } from './ParseWebMsgHotUpdate.ts';
import { sendIfSound } from './unanswered.ts';
import { WebCommand } from './WebCommand.ts';
import { WebProxy } from './WebProxy.ts';

const { loading_normal: normal, loading_none: none, loading_delay: delay } = ENUM_LOADING_TYPE;

/** Key → value, in the order of the wire. What is undefined is not sent. */
type Keys = Record<string, string | number | boolean | undefined>;

interface Request<A extends unknown[] = any> {
  verb: 'get' | 'post';
  path: string | ((...args: A) => string);
  keys: (...args: A) => Keys;
  loading: ENUM_LOADING_TYPE;
  /** The request begins a payment, so it must not go out while prices may be stale. */
  pays?: boolean;
  /** The answer's handler; it also gets the first argument of the request. */
  answered: ((answer: Heard, sent: A[0]) => void) | null;
}

const row =
  (verb: Request['verb']) =>
  <A extends unknown[]>(
    path: Request<A>['path'],
    keys: Request<A>['keys'],
    loading: ENUM_LOADING_TYPE,
    answered: Request<NoInfer<A>>['answered'],
  ): Request<A> => ({ verb, path, keys, loading, answered });
const get = row('get');
const post = row('post');
const order = <A extends unknown[]>(path: string, keys: Request<A>['keys'], answered: Request<A>['answered']): Request<A> => ({
  ...get(path, keys, normal, answered),
  pays: true,
});

const me = (): Keys => ({ userid: AccountModel.myId, session: AccountModel.session });
const app = (): Keys => ({
  channelId: PlatformUtil.getChannelType(),
  appVer: AppVersion.getClientVersion(),
  version: BaseModel.scriptsVersion,
});
const phone = (): Keys => ({ deviceId: PlatformUtil.getDeviceId(), ...app() });
const SCRIPT = { runtimeEnv: 'h5' };

const proof = ({ password, mobile, verifycode }: Events['EVT_REGISTER_VERIFY']): Keys => ({ password, mobile, verifycode });
const signup = ({ telNum, authcode, id, name }: Events['EVT_REGISTER_COMMIT']): Keys => ({
  mobile: telNum,
  authcode,
  id,
  name,
  deviceid: PlatformUtil.getDeviceId(),
});
const goods = (productId: string): Keys => ({ ...me(), productId });

const loggedIn = (answer: Heard): void => account.onLogin(answer);

const requests = {
  // Logins
  doGuestLogin: post(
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
  /** The host app names the player by key and token, or by the token alone. */
  doTokenLogin: get(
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
  doThirdSdkLogin: post(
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
  doWeChatLogin: post(
    '/app/login/wechat/refresh-token',
    (refreshToken?: string, openId?: string) => ({ ...phone(), appId: PlatformUtil.getWXAppId(), openId, refreshToken }),
    normal,
    loggedIn,
  ),
  doWeChatVerifyLogin: post(
    '/app/login/wechat/verify-token',
    (verifyToken: string) => ({ ...phone(), verifyToken }),
    normal,
    loggedIn,
  ),
  doBaiduMiniLogin: post(
    ({ valid }: Events['EVT_BAIDU_LOGIN']) => `/app/login/baidu/mini/${valid ? 'data' : 'code'}`,
    ({ code, appId, data, iv }) => ({ ...app(), code, appId, encryptedData: data, iv, ...SCRIPT }),
    normal,
    loggedIn,
  ),
  doCommonLogin: post(
    '/app/login',
    ({ userName, password }: Events['EVT_COMMON_LOGIN']) => ({ password, user: userName, ...phone(), ...SCRIPT }),
    normal,
    (answer, typed) => account.onLogin(answer, typed),
  ),

  // Registration, account upgrade, real name
  sendAppRegisterVerifyCode: get(
    '/app/account/register/code',
    (mobile: string) => ({ mobile }),
    normal,
    answer => account.registerVerifyCode(answer),
  ),
  sendAppRegisterValidate: post('/app/account/register/verify', proof, normal, answer => account.registerValidate(answer)),
  sendAppRegisterCommit: post('/app/account/register/commit', signup, normal, answer => account.registerCommit(answer)),
  sendAppUpgradeVerifyCode: get(
    '/app/account/upgrade/code',
    (mobile: string) => ({ mobile }),
    normal,
    answer => account.registerVerifyCode(answer),
  ),
  sendAppUpgradeValidate: post(
    '/app/account/upgrade/verify',
    (data: Parameters<typeof proof>[0]) => ({ ...proof(data), ...me() }),
    normal,
    answer => account.upgradeValidate(answer),
  ),
  sendAppUpgradeCommit: post(
    '/app/account/upgrade/commit',
    (data: Parameters<typeof signup>[0]) => ({ ...signup(data), ...me() }),
    normal,
    answer => account.upgradeCommit(answer),
  ),
  sendRealName: post(
    '/app/real-name/auth',
    ({ id, name }: Events['EVT_REALNAME']) => ({ ...me(), id, name }),
    normal,
    answer => account.realName(answer),
  ),
  sendRealNameInfo: post(
    '/app/real-name/report',
    () => ({ ...me(), adult: AccountModel.getSDKRealNameAdult(), channel: PlatformUtil.getChannelType() }),
    none,
    null,
  ),

  // Payment orders
  doBaiduGetOrder: order(
    '/app/pay/baidu/game/get-order',
    (productId: string, appId: string) => ({ ...goods(productId), appId }),
    answer => account.onBaiduGetOrderInfo(answer),
  ),
  doOppoGetOrder: order('/app/pay/oppo/get-order', goods, answer => account.onOppoGetOrderInfo(answer)),
  doGetAppAliOrder: order('/app/pay/alipay/get-order/v2', goods, answer => account.onAliGetOrderInfo(answer)),
  doGetWeChatOrder: order(
    '/app/pay/wechat/get-order',
    (productId: string, appId: string) => ({ ...goods(productId), appId }),
    answer => account.onWeChatGetOrderInfo(answer),
  ),
  doMiGetOrder: order('/app/pay/xiaomi/get-order', goods, answer => account.onMiGetOrderInfo(answer)),
  doUniversalGetOrder: order(
    '/app/universal/getorder',
    (productId: string, method: string, appId: string) => ({ ...goods(productId), method, appId }),
    answer => account.onUniversalGetOrderInfo(answer),
  ),

  // Experience mode, reward, reports
  sendNtfExperienceReport: post(
    '/app/experience/report',
    (seconds: number) => ({ ...me(), deviceid: PlatformUtil.getDeviceId(), exptime: seconds }),
    none,
    answer => account.sendExperienceReport(answer),
  ),
  sendNtfExperienceInfo: get(
    '/app/experience/info',
    () => ({ ...me(), deviceid: PlatformUtil.getDeviceId() }),
    none,
    answer => account.sendExperienceInfo(answer),
  ),
  getSDKRealNameSucceedRewardList: get(
    '/smallgame/welfare/event/reward',
    () => ({ ...me(), event: 1 }),
    delay,
    answer => account.getSDKRealNameRewardList(answer),
  ),
  getSDKRealNameSucceedReward: post(
    '/smallgame/welfare/event/reward',
    () => ({ ...me(), event: 1 }),
    none,
    answer => account.getSDKRealNameSucceedReward(answer),
  ),
  sendMarkPointInfo: post(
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
  sendErrorReportInfo: post(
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
  sendGetHotUpdateConfig: get(
    '/app/update/fish/h5',
    () => ({
      client_version: AppVersion.getClientVersion(),
      env_version: BaseModel.scriptsVersion,
      channel: PlatformUtil.getChannelType(),
    }),
    none,
    answer => ParseWebMsgHotUpdate.hotUpdateConfig(answer),
  ),
};

type Requests = typeof requests;
/** Every request as a method that sends it and returns at once. */
type Senders = { [K in keyof Requests]: (...args: Parameters<Requests[K]['keys']>) => void };

/** Sends the account and payment requests. A login asks anew where the server is; the requests after it go there, too. */
export type AccountSender = Senders & { getProxy(): WebProxy; reset(): void };

function createSender(): AccountSender {
  const proxy = new WebProxy();
  const reset = (): void => proxy.init(AppVersion.getEncryptServerHost(), AppVersion.COOKIE_NAME_REGEX);
  const senders = Object.entries<Request>(requests).map(([name, { verb, path, keys, loading, pays, answered }]) => {
    const send = (...args: unknown[]): void => {
      const action = typeof path === 'string' ? path : path(...args);
      log(`BaseWebManager::${name} >>> ${action}`);
      if (/\/login\b/.test(action)) reset();
      const take = (answer: Heard): void => answered?.(answer, args[0]);
      const command = new WebCommand(action, take);
      for (const [key, value] of Object.entries(keys(...args))) if (value !== undefined) command.getVariables().input(key, value);
      const go = (): void => proxy[verb](command, loading);
      if (pays) sendIfSound(go, take);
      else go();
    };
    return [name, send];
  });
  reset();
  return { ...(Object.fromEntries(senders) as Senders), getProxy: () => proxy, reset };
}

let sender: AccountSender | null = null;

/** The main package's way to the game web server. */
export const BaseWebManager = {
  getInstance: (): AccountSender => (sender ??= createSender()),
  /** The next request asks anew where the server is. */
  clear(): void {
    sender = null;
  },
};
