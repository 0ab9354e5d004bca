/*
 * Checks what `BaseWebManager` sends: verb, path, parameters and escaping, and which host receives
 * it. `bootMain` gets a function that takes the place of the server, undoes the scrambling of each
 * request and notes it in `sent`. The table calls one method per row and compares the first noted
 * request; two more tests cover an omitted value and a changed server address.
 */
import { beforeEach, expect, test } from 'vitest';
import { advance } from '#engine/testing';
import { decodeBase64url, rot47, settings } from '#platform';
import { AccountModel } from '../../Models/AccountModel.ts';
import { bootMain } from '../../testing.ts';
import { BaseWebManager } from './BaseWebManager.ts';

/** The unscrambled requests. */
let sent: string[];
const web = () => BaseWebManager.getInstance();

beforeEach(() => {
  sent = [];
  bootMain(({ method, url, body = '' }) => {
    const { pathname, searchParams } = new URL(url);
    // A GET has its parameters base64url-encoded in the query field `k`, while a POST has them in
    // the body under ROT47, which is its own inverse, so the same function decodes them.
    const keys = method === 'GET' ? decodeBase64url(searchParams.get('k')!) : rot47(body);
    sent.push(`${method} ${pathname.replace('/__enc', '')} ${keys}`);
    return 'silence';
  });
  AccountModel.myId = 42;
  // The `&` shows up as `%26` if values are escaped; unescaped, it would start another parameter.
  AccountModel.session = 'a&b';
});

test.each<[what: string, send: () => void, request: string]>([
  [
    'a phone number with special characters can’t add a parameter',
    () => web().sendAppRegisterVerifyCode('138&userid=1'),
    'GET /app/account/register/code mobile=138%26userid%3D1',
  ],
  [
    'an order has the player’s id and session',
    () => web().doGetWeChatOrder('dou6', 'wx1'),
    'GET /app/pay/wechat/get-order userid=42&session=a%26b&productId=dou6&appId=wx1',
  ],
  [
    'an account upgrade has them, too',
    () => web().sendAppUpgradeValidate({ mobile: '138', password: 'p=1', verifycode: '7' }),
    'POST /app/account/upgrade/verify password=p%3D1&mobile=138&verifycode=7&userid=42&session=a%26b',
  ],
  [
    'a vendor sign-in omits an id that is not known',
    () => web().doThirdSdkLogin({ user: 'u', identityToken: 't', deviceId: 'd', channelId: 'ios', appVer: '1', version: '2' }),
    'POST /app/login/xiaomi password=&deviceId=d&channelId=ios&appVer=1&version=2&runtimeEnv=h5',
  ],
  [
    'a mini-game platform signs players in with their data',
    () => web().doBaiduMiniLogin({ valid: true, code: 'c', appId: 'a', data: 'd', iv: 'i' }),
    'POST /app/login/baidu/mini/data channelId=tamsu&appVer=1.8.2&version=1.0.0&code=c&appId=a&encryptedData=d&iv=i&runtimeEnv=h5',
  ],
  [
    'a mini-game platform signs players in with a code if their data is not valid',
    () => web().doBaiduMiniLogin({ valid: false, code: 'c', appId: 'a', data: '', iv: '' }),
    'POST /app/login/baidu/mini/code channelId=tamsu&appVer=1.8.2&version=1.0.0&code=c&appId=a&encryptedData=&iv=&runtimeEnv=h5',
  ],
  [
    'a host app can pass only a token',
    () => web().doTokenLogin({ token: 't', gameId: 5 }),
    'GET /smallgame/login/v1 userkey=&usertoken=t&minigameid=3&gameid=5&version=1.0.0&runtimeEnv=h5',
  ],
  [
    'the age that the vendor has verified is reported',
    () => web().sendRealNameInfo(),
    'POST /app/real-name/report userid=42&session=a%26b&adult=1&channel=',
  ],
])('%s', (_, send, request) => {
  send();
  advance(50);
  // A part of the request is enough, so rows can leave out parameters that come before or after
  // theirs.
  expect(sent[0]).toContain(request);
});

test('an empty value is omitted', () => {
  web().sendMarkPointInfo(3, 7, '');
  // 3 + 10000 and 7 + 20000 give the expected type and point, and the `$` right after the
  // timestamp leaves no room for a `value` parameter.
  expect(sent[0]).toMatch(/type=10003&point=20007&timestamp=\d+$/);
});

test('each login reads the server’s address again, also for all later requests', () => {
  const hosts: string[] = [];
  bootMain(({ url }) => {
    hosts.push(new URL(url).host);
    return 'silence';
  });
  web().sendNtfExperienceInfo();
  const { devServer } = settings;
  settings.devServer = 'http://other.test';
  web().doGuestLogin('d');
  web().sendNtfExperienceInfo();
  settings.devServer = devServer;
  web().doGuestLogin('d');
  // The first host is the one before the change. The guest login reads the new address, the
  // request after it keeps that one, and the next login brings back the first.
  expect(hosts).toEqual([hosts[0], 'other.test', 'other.test', hosts[0]]);
  expect(hosts[0]).not.toBe('other.test');
});
