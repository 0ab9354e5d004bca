import { now } from '#engine';
import { log } from '#platform';
import { AppProfile } from '../../Core/AppProfile.ts';
import { AppVersion } from '../../Core/AppVersion.ts';
import { ENUM_LOADING_TYPE } from '../../Core/BaseDef.ts';
import type { Events } from '../../Event/EventTable.ts';
import { AccountModel } from '../../Models/AccountModel.ts';
import { BaseModel } from '../../Models/BaseModel.ts';
import { PlatformUtil } from '../../Util/PlatformUtil.ts';
import type { Expected, Heard } from '../wire.ts';
import type { Login } from './Account/types.ts';
import { ParseWebMsgAccount as account } from './ParseWebMsgAccount.ts';
import { ParseWebMsgHotUpdate } from './ParseWebMsgHotUpdate.ts';
import { sendIfSound } from './unanswered.ts';
import { WebCommand } from './WebCommand.ts';
import { WebProxy } from './WebProxy.ts';

const { loading_normal: normal, loading_none: none, loading_delay: delay } = ENUM_LOADING_TYPE;

/** Key → value, in the order of the wire. What is undefined is not sent. */
type Keys = Record<string, string | number | boolean | undefined>;

interface Request<A extends unknown[] = any> {
  verb: 'GET' | 'POST';
  path: string | ((...args: A) => string);
  keys: (...args: A) => Keys;
  loading: ENUM_LOADING_TYPE;
  /** The request begins a payment, so it must not go out while prices may be stale. */
  pays?: boolean;
  answered: Handler<A> | null;
}

/** It also gets the first argument of the request, and declares what the server answers. */
type Handler<A extends unknown[]> = (answer: never, sent: A[0]) => void;

const row =
  <V extends Request['verb']>(verb: V) =>
  <P extends string, A extends unknown[], H extends Handler<NoInfer<A>> | null>(
    path: P | ((...args: A) => P),
    keys: Request<A>['keys'],
    loading: ENUM_LOADING_TYPE,
    answered: H,
  ) => ({ verb, path, keys, loading, answered });
const get = row('GET');
const post = row('POST');
const order = <P extends string, A extends unknown[], H extends Handler<NoInfer<A>>>(
  path: P,
  keys: Request<A>['keys'],
  answered: H,
) => ({ ...get(path, keys, normal, answered), pays: true });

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

const loggedIn = (answer: Heard<Login>): void => account.onLogin(answer);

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
    account.onLogin,
  ),

  // Registration, account upgrade, real name
  sendAppRegisterVerifyCode: get(
    '/app/account/register/code',
    (mobile: string) => ({ mobile }),
    normal,
    account.registerVerifyCode,
  ),
  sendAppRegisterValidate: post('/app/account/register/verify', proof, normal, account.registerValidate),
  sendAppRegisterCommit: post('/app/account/register/commit', signup, normal, account.registerCommit),
  sendAppUpgradeVerifyCode: get(
    '/app/account/upgrade/code',
    (mobile: string) => ({ mobile }),
    normal,
    account.registerVerifyCode,
  ),
  sendAppUpgradeValidate: post(
    '/app/account/upgrade/verify',
    (data: Parameters<typeof proof>[0]) => ({ ...proof(data), ...me() }),
    normal,
    account.upgradeValidate,
  ),
  sendAppUpgradeCommit: post(
    '/app/account/upgrade/commit',
    (data: Parameters<typeof signup>[0]) => ({ ...signup(data), ...me() }),
    normal,
    account.upgradeCommit,
  ),
  sendRealName: post(
    '/app/real-name/auth',
    ({ id, name }: Events['EVT_REALNAME']) => ({ ...me(), id, name }),
    normal,
    account.realName,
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
    account.onBaiduGetOrderInfo,
  ),
  doOppoGetOrder: order('/app/pay/oppo/get-order', goods, account.onOppoGetOrderInfo),
  doGetAppAliOrder: order('/app/pay/alipay/get-order/v2', goods, account.onAliGetOrderInfo),
  doGetWeChatOrder: order(
    '/app/pay/wechat/get-order',
    (productId: string, appId: string) => ({ ...goods(productId), appId }),
    account.onWeChatGetOrderInfo,
  ),
  doMiGetOrder: order('/app/pay/xiaomi/get-order', goods, account.onMiGetOrderInfo),
  doUniversalGetOrder: order(
    '/app/universal/getorder',
    (productId: string, method: string, appId: string) => ({ ...goods(productId), method, appId }),
    account.onUniversalGetOrderInfo,
  ),

  // Experience mode, reward, reports
  sendNtfExperienceReport: post(
    '/app/experience/report',
    (seconds: number) => ({ ...me(), deviceid: PlatformUtil.getDeviceId(), exptime: seconds }),
    none,
    account.sendExperienceReport,
  ),
  sendNtfExperienceInfo: get(
    '/app/experience/info',
    () => ({ ...me(), deviceid: PlatformUtil.getDeviceId() }),
    none,
    account.sendExperienceInfo,
  ),
  getSDKRealNameSucceedRewardList: get(
    '/smallgame/welfare/event/reward',
    () => ({ ...me(), event: 1 }),
    delay,
    account.getSDKRealNameRewardList,
  ),
  getSDKRealNameSucceedReward: post(
    '/smallgame/welfare/event/reward',
    () => ({ ...me(), event: 1 }),
    none,
    account.getSDKRealNameSucceedReward,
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
    ParseWebMsgHotUpdate.hotUpdateConfig,
  ),
};

type Requests = typeof requests;
type PathOf<R> = R extends { path: infer P | ((...args: never[]) => infer P) } ? P & string : never;

/** Verb and path of each request, with the answer that its handler counts on. */
export type AccountContract = {
  [M in keyof Requests as `${Requests[M]['verb']} ${PathOf<Requests[M]>}`]: Expected<Requests[M]['answered']>;
};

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
      const take = (answer: Heard): void => answered?.(answer as never, args[0]);
      const command = new WebCommand(action, take);
      for (const [key, value] of Object.entries(keys(...args))) if (value !== undefined) command.getVariables().input(key, value);
      const go = (): void => (verb === 'GET' ? proxy.get(command, loading) : proxy.post(command, loading));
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
