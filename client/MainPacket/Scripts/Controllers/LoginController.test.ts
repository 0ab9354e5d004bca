/*
 * Runs the login controller against a scripted phone and a scripted server. The tests dispatch the
 * events that buttons and scenes would raise, then compare the native calls, request paths and
 * dialogs that follow. Time only moves with advance, so responses are seen after that call. The
 * models are shared by all tests and have to be reset before each one.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { advance } from '#engine/testing';
import { rot47 } from '#platform';
import type { ScriptedShell } from '#platform/scripted';
import { AppProfile } from '../Core/AppProfile.ts';
import { ENUM_ID_DIALOG, ENUM_LOGIN_TYPE, LOCAL_GUEST_LOGIN_RECORD } from '../Core/BaseDef.ts';
import type { EventName } from '../Event/EventTable.ts';
import { dispatchEvent, removeAllListeners } from '../Event/EventWrapper.ts';
import { AccountModel } from '../Models/AccountModel.ts';
import { BaseModel } from '../Models/BaseModel.ts';
import { BaseStorageModel } from '../Models/BaseStorageModel.ts';
import { bootMain, hear } from '../testing.ts';
import { PlatformUtil } from '../Util/PlatformUtil.ts';
import { LoginController } from './LoginController.ts';

const { kGuestLogin, kCommonLogin, kWeChatLogin, kCustomizedLogin, unknown } = ENUM_LOGIN_TYPE;
const { LOGINLAYER, LOGINNOPRIVACY } = ENUM_ID_DIALOG;

let shell: ScriptedShell;
let lines: string[];
/** Paths of the requests. */
let sent: string[];
let controller: LoginController;

const signIns = () => shell.record.filter(({ call }) => /doSdkLogin|doWeChatAuth/.test(call)).map(({ call }) => call);

/** Call this after changing the stored login, which is only read when the controller is created. */
function start(): void {
  controller = new LoginController(() => PlatformUtil.launchWithPolicyAgreed());
  controller.register();
}

beforeEach(() => {
  sent = [];
  // Each request is recorded by its path and answered with code 0. That answer doesn't complete a
  // login here, so tests dispatch NTF_APP_LOGIN_COMPLETE themselves.
  ({ shell, lines } = bootMain(({ url }) => {
    sent.push(new URL(url).pathname.replace('/__enc', ''));
    return { text: rot47('{"code":0}') };
  }));
  BaseModel.reset();
  BaseModel.bExit = false;
  BaseStorageModel.recordLoginType = unknown;
  BaseStorageModel.devicesGuestLoginRecord = LOCAL_GUEST_LOGIN_RECORD.kNoRecord;
  BaseStorageModel.clearRecordLogin();
});
afterEach(() => {
  // Without this, the controllers of earlier tests would handle the events too, and requests would
  // be sent several times.
  removeAllListeners(controller);
  vi.restoreAllMocks();
});

test('by default the phone signs the player in once, and the type of login is stored', () => {
  start();
  const dialogs = hear('NTF_LOGIN_DIALOG');
  // Starts as false to show that the automatic login itself sets it, before the login is complete.
  BaseStorageModel.hasAgreeProvision = false;
  dispatchEvent('NTF_AUTO_LOGIN');
  advance(100);
  expect([signIns(), sent, dialogs]).toEqual([['MiSdkUtil.doSdkLogin'], ['/app/login/xiaomi'], []]);
  // Until the login is complete, its type is held only by the controller. A login that fails
  // therefore leaves the stored type as it was.
  expect([BaseStorageModel.hasAgreeProvision, BaseStorageModel.recordLoginType]).toEqual([true, unknown]);
  dispatchEvent('NTF_APP_LOGIN_COMPLETE');
  expect([BaseModel.loginType, BaseStorageModel.recordLoginType]).toEqual([kCustomizedLogin, kCustomizedLogin]);
});

test.each([
  ['an account service that was started twice', 'NTF_THIRD_LOGIN', 'NTF_THIRD_LOGIN', '/app/login/xiaomi'],
  ['an account service that a guest no longer needs', 'NTF_THIRD_LOGIN', 'EVT_GUEST_LOGIN', '/app/login/guest'],
  ['WeChat that a guest no longer needs', 'NTF_WECHAT_LOGIN', 'EVT_GUEST_LOGIN', '/app/login/guest'],
] as const)('a late response of %s doesn’t log the player in again', (_, first, second, login) => {
  start();
  // With these scripts the test gives the responses itself, by calling answer at the moment it
  // needs.
  shell.script('MiSdkUtil.doSdkLogin', {});
  shell.script('PlatformFunction.doWeChatAuth', {});
  const answer = (): void => {
    if (first === 'NTF_WECHAT_LOGIN') PlatformUtil.onAuthFinish('{"refreshToken":"r","openId":"o"}');
    else PlatformUtil.onLoginComplete('{"miUid":"m","miSession":"s"}');
  };
  dispatchEvent(first);
  dispatchEvent(second);
  // When the service was started twice, the first response is expected and sends the one login. It
  // also ends the waiting, so the second response finds nobody waiting.
  if (second === first) answer();
  advance(100);
  // Completing the login clears isSigningIn. In the guest cases this is what makes the controller
  // drop the response that follows.
  dispatchEvent('NTF_APP_LOGIN_COMPLETE');
  answer();
  advance(100);
  expect(sent).toEqual([login]);
});

describe('an automatic login', () => {
  // The last column lists dialogs, then native calls, then requests. A stored guest login isn't
  // repeated in such a build: only WeChat and a complete name and password are, and everything
  // else leads to the login screen.
  test.each<[string, ENUM_LOGIN_TYPE, () => void, unknown[]]>([
    ['nothing', unknown, () => {}, [LOGINNOPRIVACY]],
    ['a guest', kGuestLogin, () => {}, [LOGINNOPRIVACY]],
    ['a name and a password', kCommonLogin, () => BaseStorageModel.setRecordLogin('me', 'secret'), ['/app/login']],
    ['a name without a password', kCommonLogin, () => {}, [LOGINNOPRIVACY]],
    ['a WeChat token', kWeChatLogin, () => (BaseStorageModel.weChatVerifyToken = 't'), ['/app/login/wechat/verify-token']],
    [
      'a WeChat login without a token',
      kWeChatLogin,
      () => (BaseStorageModel.weChatVerifyToken = ''),
      ['PlatformFunction.doWeChatAuth', '/app/login/wechat/refresh-token'],
    ],
  ])('in a build with accounts, with %s stored', (_, type, remember, then) => {
    vi.spyOn(AppProfile, 'isAccountEnabled').mockReturnValue(true);
    BaseStorageModel.recordLoginType = type;
    remember();
    start();
    const dialogs = hear('NTF_LOGIN_DIALOG');
    dispatchEvent('NTF_AUTO_LOGIN');
    advance(100);
    // Joining the three lists also proves that nothing else happened, for example that no request
    // was sent when a dialog was shown.
    expect([...dialogs.map(([, id]) => id), ...signIns(), ...sent]).toEqual(then);
  });

  test('shows the login screen to a player who has left the game', () => {
    start();
    // This flag stops the automatic login before EVT_AUTO_LOGIN is raised, so the player has to
    // choose a login. It is cleared when a login completes.
    BaseModel.bExit = true;
    const dialogs = hear('NTF_LOGIN_DIALOG');
    dispatchEvent('NTF_AUTO_LOGIN');
    expect([dialogs, signIns()]).toEqual([[['NTF_LOGIN_DIALOG', LOGINLAYER]], []]);
  });

  test('is not repeated on a device whose guest login was refused', () => {
    // Otherwise doAutoLogin would choose the phone's account service and never look at the guest
    // record.
    vi.spyOn(AppProfile, 'isCustomizedVersion').mockReturnValue(false);
    start();
    dispatchEvent('NTF_AUTO_LOGIN');
    // The first automatic login was not a choice of the player, so the second one goes through
    // doAutoLogin again and finds this record.
    BaseStorageModel.devicesGuestLoginRecord = LOCAL_GUEST_LOGIN_RECORD.kNoExsitGuestLogin;
    dispatchEvent('NTF_AUTO_LOGIN');
    advance(100);
    expect(sent).toEqual(['/app/login/guest']);
  });
});

test('a guest who logs in with an account is not a guest any more', () => {
  start();
  dispatchEvent('EVT_GUEST_LOGIN');
  expect(BaseModel.isGuest).toBe(true);
  // Each login sets isGuest anew when it begins, so the guest flag is already gone before this
  // login completes.
  dispatchEvent('NTF_THIRD_LOGIN');
  dispatchEvent('NTF_APP_LOGIN_COMPLETE');
  expect([BaseModel.isGuest, BaseModel.loginType]).toEqual([false, kCustomizedLogin]);
});

test('without a password or a WeChat authorisation, no login is sent', () => {
  start();
  const prompts = hear('NTF_SHOW_PROMPT');
  dispatchEvent('EVT_COMMON_LOGIN', { userName: 'me', password: '' });
  shell.script('PlatformFunction.doWeChatAuth', {});
  // The controller has to be waiting for WeChat. Without this event it would ignore the cancelled
  // response below, and the second prompt would be missing.
  dispatchEvent('NTF_WECHAT_LOGIN');
  dispatchEvent('EVT_WECHAT_LOGIN', { error: 'cancelled' });
  advance(100);
  expect([prompts.map(([, { text }]) => text), sent]).toEqual([['密码不能为空', '微信授权失败，请稍后重试。'], []]);
});

test('on a phone, leaving the game closes the app', () => {
  start();
  const scenes = hear('EVT_SCENE_CHANGE');
  dispatchEvent('NTF_QUIT_GAME');
  expect([shell.record.at(-1)!.call, scenes]).toEqual(['MiSdkUtil.exit', []]);
});

test('the real-name reward opens the activity that its link names', () => {
  start();
  const links = hear('EVT_INNER_LINK' as EventName);
  // Both -1 and 0 mean that there is no activity to open, so only 7 produces a link.
  for (const id of [-1, 0, 7]) {
    AccountModel.realNameActivityId = id;
    dispatchEvent('EVT_GOTO_REALNAME');
  }
  expect(links.map(([, link]) => link)).toEqual([{ nInnerType: 14, nFstLevel: 1, nSndLevel: 7 }]);
});

test('data of account events is never logged', () => {
  start();
  const secret = 'S3CRET';
  // Every field holds the secret, whichever one a handler reads. Only the error is empty, because
  // an error would end the WeChat login before its request.
  const everything = new Proxy({}, { get: (_, key) => (key === 'error' ? '' : secret) });
  for (const name of controller.getEventList()) {
    // The verification events carry the phone number as plain text. They also start with EVT, so
    // they must be tested first.
    const data = /VERIFYCODR$/.test(name) ? secret : /^EVT/.test(name) ? everything : 30;
    dispatchEvent(name, data as never);
    // identical lines are logged only once a second
    advance(1100);
  }
  // Shows that the handlers really ran. If they had done nothing, the check of the log would prove
  // little.
  expect(sent.length).toBeGreaterThan(10);
  expect(lines.filter(line => line.includes(secret))).toEqual([]);
});
