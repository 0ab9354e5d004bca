/*
 * Tests the handlers behind `ParseWebMsgAccount` by calling them with hand-made answers. Results
 * are observed in three places: events collected by `hear`, state in `AccountModel` and
 * `BaseStorageModel`, and native calls recorded by the scripted shell. The first group covers
 * logins, the second the login remembered on the device, and the rest sign-up, real name, codes
 * and orders. The models are shared by the tests, so `beforeEach` restores a known start: no
 * remembered accounts, no recorded login, and player 1.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import type { ScriptedShell } from '#platform/scripted';
import {
  ENUM_ID_DIALOG,
  ENUM_LOGIN_TYPE,
  ENUM_SAFETY_VERIFYTYPE,
  ENUM_SELF_LOCATION,
  KKACCOUNTINFO,
  KKREALNAMEINFO,
  KKUSERINFO,
} from '../../Core/BaseDef.ts';
import { addListener, removeAllListeners } from '../../Event/EventWrapper.ts';
import { AccountModel } from '../../Models/AccountModel.ts';
import { BaseModel } from '../../Models/BaseModel.ts';
import { BaseStorageModel } from '../../Models/BaseStorageModel.ts';
import { OnlineParams } from '../../OnlineParams.ts';
import { bootMain, hear } from '../../testing.ts';
import type { Heard } from '../wire.ts';
import { ParseWebMsgAccount as answers } from './ParseWebMsgAccount.ts';

const { unknown, kCommonLogin, kWeChatLogin } = ENUM_LOGIN_TYPE;

let shell: ScriptedShell;
/** First arguments of all calls of this native function. */
const told = (call: string) => shell.record.filter(r => r.call === call).map(r => r.args[0]);

const remember = (userId: number, userName = `name${userId}`) =>
  BaseStorageModel.saveRecordAccountInfo(Object.assign(new KKACCOUNTINFO(), { userId, userName, password: `old${userId}` }));
const accounts = () => BaseStorageModel.getRecordAccountInfo().map(a => `${a.userName} ${a.password}`);

const success = (userId = 1, token = '') =>
  ({
    code: 0,
    servers: [{ host: 'h', port: 9000 }],
    user_info: { user_id: userId, nick: 'n', avatar: 'a', avatarurl: 'u', tamsuid: 9 },
    tamsu_info: { wxuserinfo: { verifytoken: token } },
  }) as Heard;

beforeEach(() => {
  ({ shell } = bootMain());
  BaseModel.reset();
  // Loops over a copy, because a removal can change the list that is being read.
  for (const { userId } of [...BaseStorageModel.getRecordAccountInfo()]) BaseStorageModel.removeRecordAccountInfo(userId);
  BaseStorageModel.clearRecordLogin();
  // Player 1 is the current one, so changes of the player's account reach what `remember(1)` has
  // stored.
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), { user_id: 1 });
});

describe('a login', () => {
  test('is stored before its event is raised, and uses the type of login that the listeners have set', () => {
    const order: unknown[] = [];
    const answer = success(1, 'token');
    const game = {};
    addListener(
      'EVT_LOGIN_COMPLETE',
      () => {
        // Runs during the event: the answer is already in the model, `me` is recorded, and the
        // page event has not been reported yet. That is why the last part is an empty list here
        // but has an entry after the call.
        order.push(AccountModel.loginInfo === answer, BaseStorageModel.getRecordUserName(), [...told('SysUtil.reportPageEvent')]);
        // Set by the listener and not before the call, so the token expected at the end shows that
        // the handler reads the type after the event.
        BaseModel.loginType = kWeChatLogin;
      },
      game,
    );
    answers.onLogin(answer, { userName: 'me', password: 'secret' });
    removeAllListeners(game);
    expect(order).toEqual([true, 'me', []]);
    expect(told('SysUtil.reportPageEvent')).toEqual(['登录成功']);
    expect(BaseStorageModel.weChatVerifyToken).toBe('token');
  });

  test.each([
    ['server', { servers: [] }],
    ['user', { user_info: undefined }],
  ])('without a %s in the response fails, and nothing is stored', (_, part) => {
    BaseModel.myLocation = ENUM_SELF_LOCATION.start;
    const before = AccountModel.loginInfo;
    const heard = hear('NTF_SHOW_PROMPT', 'NTF_LOGIN_DIALOG', 'EVT_LOGIN_COMPLETE');
    answers.onLogin({ ...success(), ...part }, { userName: 'me', password: 'secret' });
    expect(heard.map(([name]) => name)).toEqual(['NTF_SHOW_PROMPT', 'NTF_LOGIN_DIALOG']);
    expect([AccountModel.loginInfo, BaseStorageModel.hasRecordLogin(), told('SysUtil.reportPageEvent')]).toEqual([
      before,
      false,
      [],
    ]);
  });

  test.each([
    ['with a typed password adds the account to the list', kCommonLogin, ['me secret', 'name2 old2', 'name1 old1']],
    ['that is automatic does not change the list', unknown, ['name2 old2', 'name1 old1']],
  ])('%s', (_, type, list) => {
    remember(1);
    remember(2);
    BaseModel.loginType = type;
    answers.onLogin(success(3), { userName: 'me', password: 'secret' });
    expect(accounts().sort()).toEqual(list.sort());
    // The recorded login gets the password in both cases, even when the list stays as it was.
    expect(BaseStorageModel.getRecordPassword()).toBe('secret');
  });

  // Columns: accepted version, version from the online parameters, version stored afterwards, and
  // what the phone is told. A newer version replaces an older one and is reported (3 and 4 give
  // 4); an equal or older one changes nothing (3 and 2 keep 3). With 0 accepted, a version that is
  // not a number is stored and reported as 0.
  test.each([
    [0, 2, 2, ['2']],
    [0, Number.NaN, 0, ['0']],
    [3, 4, 4, ['4']],
    [3, 3, 3, []],
    [3, 2, 3, []],
  ])('with accepted policy %d and current policy %d stores policy %d', (agreed, newest, then, sent) => {
    BaseStorageModel.agreeProVersion = agreed;
    OnlineParams.onCheckVarsFinish(true, new Map([['__privacy_version', String(newest)]]));
    answers.onLogin(success());
    expect(BaseStorageModel.agreeProVersion).toBe(then);
    expect(told('PlatformFunction.setPrivacyVersion')).toEqual(sent);
  });

  const { start, hall } = ENUM_SELF_LOCATION;
  // Code -20 on the start screen opens the login dialog and the start screen's own error view.
  // Code 5 puts the reason inside colour tags, so the angle bracket in it must come out escaped.
  // In the hall the login dialog isn't opened: code 7 without a reason gets a general text with
  // the number, and code 24 raises none of the watched events.
  test.each<[ENUM_SELF_LOCATION, object, unknown[]]>([
    [
      start,
      { code: -20, reason: '请求超时' },
      [
        ['NTF_LOGIN_DIALOG', 1],
        ['VIEW_OPEN_COMMONERROR_START', '请求超时'],
      ],
    ],
    [
      start,
      { code: 5, reason: '密码<错误' },
      [
        ['NTF_LOGIN_DIALOG', 1],
        ['VIEW_OPEN_COMMONERROR', { text: '<color=#ffffff>密码&lt;错误</c>' }],
      ],
    ],
    [
      hall,
      { code: 7 },
      [['VIEW_OPEN_COMMONERROR', { text: '<color=#ffffff>未知错误，请联系客服人员</c>\n<color=#fff956>(错误码=7)</color>' }]],
    ],
    [hall, { code: 24, reason: 'x' }, []],
  ])('that was refused on screen %i with %o shows %o', (place, answer, shown) => {
    BaseModel.myLocation = place;
    const heard = hear('NTF_LOGIN_DIALOG', 'VIEW_OPEN_COMMONERROR_START', 'VIEW_OPEN_COMMONERROR', 'EVT_LOGIN_COMPLETE');
    answers.onLogin(answer as Heard);
    expect(heard).toEqual(shown);
  });

  test.each([
    ['', ['该功能暂未开放，请切换账号试试吧！'], []],
    ['https://help.test/', [], ['browse https://help.test/']],
  ])('with a frozen account offers to leave the game or to see details at "%s"', (contacturl, prompts, opened) => {
    BaseModel.myLocation = start;
    const heard = hear('NTF_SHOW_COMMON_TIP', 'NTF_SHOW_PROMPT', 'NTF_QUIT_GAME');
    answers.onLogin({ code: -100, reason: '冻结', contacturl });
    // Takes the tip out of `heard`, so that what remains comes from pressing the buttons: green
    // gives a prompt without an address and the browser with one, yellow quits the game.
    const { text, btnGreen, btnYellow } = heard.shift()![1];
    btnGreen.call();
    expect([text, heard.map(([, data]) => data.text), shell.shown]).toEqual(['冻结', prompts, opened]);
    btnYellow.call();
    expect(heard.at(-1)![0]).toBe('NTF_QUIT_GAME');
  });
});

describe('the stored login is updated', () => {
  test('after a password reset, for the right account', () => {
    remember(2);
    remember(1);
    // Account 2 is recorded although the current player is 1. The reset must therefore find the
    // account by the id from `verifyResetPWD` and not by the player's own.
    BaseStorageModel.setRecordLogin('name2', 'old2');
    answers.verifyResetPWD({ code: 0, user: 'name2', userid: 2, telnum: '138', authcode: 'c' });
    AccountModel.resetPWD = 'new';
    answers.resetPWD({ code: 5 });
    expect(accounts()).toContain('name2 old2');
    answers.resetPWD({ code: 0 });
    expect(accounts()).toEqual(['name2 new', 'name1 old1']);
    expect(BaseStorageModel.getRecordPassword()).toBe('new');
  });

  // Each row starts with account 1 and the password `old1`. In the first phone row the answer has
  // no number, so the typed 13900139000 is used; in the second the server's 13700137000 wins over
  // it. The last row has the name `me`, which is no phone number and so survives.
  test.each<[string, string, () => void, string]>([
    ['with a new password', 'me', () => answers.accountModifyPassword({ code: 0 }, 'new'), 'me new'],
    ['with a new user name', '13800138000', () => answers.accountSetupRefId({ code: 0 }, 'captain'), 'captain old1'],
    ['with a new phone', '13800138000', () => answers.bindMobile({ code: 0 }, { telNum: '13900139000' }), '13900139000 old1'],
    [
      'with the phone number that the server has linked',
      '13800138000',
      () => answers.bindMobile({ code: 0, mobile: '13700137000', time: 5 }, { telNum: '13900139000' }),
      '13700137000 old1',
    ],
    ['but keeps a user name', 'me', () => answers.bindMobile({ code: 0 }, { telNum: '13900139000' }), 'me old1'],
  ])('%s', (_, userName, change, then) => {
    remember(1, userName);
    BaseStorageModel.setRecordLogin(userName, 'old1');
    change();
    expect(accounts()).toEqual([then]);
    expect(`${BaseStorageModel.getRecordUserName()} ${BaseStorageModel.getRecordPassword()}`).toBe(then);
  });

  test('but accounts that are not stored are not added', () => {
    const heard = hear('NTF_SHOW_PROMPT', 'NTF_MOBILE_VALID_CLOSE');
    // Nothing is remembered here, so the list stays empty, but the player's own data still takes
    // the number in the form that the server sent.
    answers.bindMobile({ code: 0, mobile: '139****9000', time: 5 }, { telNum: '13900139000' });
    expect(heard.map(([name]) => name)).toEqual(['NTF_SHOW_PROMPT', 'NTF_MOBILE_VALID_CLOSE']);
    expect([accounts(), AccountModel.myUserInfo.tamsu_info.mobile]).toEqual([[], '139****9000']);
  });
});

test('a new player verifies the phone number, then enters the real name, then is logged in', () => {
  const heard = hear('NTF_LOGIN_DIALOG_REMOVE', 'NTF_LOGIN_DIALOG', 'EVT_COMMON_LOGIN');
  // `registerCommit` logs in with these values, as its answer carries no name or password.
  AccountModel.registAccountInfo = { userName: '138', password: 'p' };
  answers.registerValidate({ code: 0, mobile: '138', authcode: 'c' });
  expect(AccountModel.accountInfo).toEqual({ telNum: '138', authcode: 'c', type: 1 });
  answers.registerCommit({ code: 0 });
  expect(heard).toEqual([
    ['NTF_LOGIN_DIALOG_REMOVE', ENUM_ID_DIALOG.REGISTER],
    ['NTF_LOGIN_DIALOG', ENUM_ID_DIALOG.REALNAME],
    ['NTF_LOGIN_DIALOG_REMOVE', ENUM_ID_DIALOG.REALNAME],
    ['EVT_COMMON_LOGIN', { userName: '138', password: 'p' }],
  ]);
});

test('minors see a message before the views are updated', () => {
  const heard = hear('NTF_SHOW_LOGIN_HINT_DIALOG', 'NTF_UPDATE_USER_INFO', 'WEB_GET_EXPERINEC_INFO');
  answers.realName({ code: 0, status: 2, adult: false, name: '王*', freshtime: '2024-05-01' });
  expect(heard.map(([name]) => name)).toEqual(['NTF_SHOW_LOGIN_HINT_DIALOG', 'NTF_UPDATE_USER_INFO', 'WEB_GET_EXPERINEC_INFO']);
  // fields that are missing in the response keep their defaults
  expect(AccountModel.realNameInfo).toStrictEqual(
    Object.assign(new KKREALNAMEINFO(), { status: 2, adult: false, name: '王*', freshTime: '2024-05-01' }),
  );
});

// The first row shows both the reason and the end of the countdown, whereas `mobileBindVerifyCode`
// gives one or the other, depending on whether there is a reason.
test.each([
  ['registerVerifyCode', { code: 2, reason: 'no' }, ['no', null]],
  ['registerVerifyCode', { code: 0 }, ['验证码发送成功!']],
  ['mobileBindVerifyCode', { code: 2, reason: 'no' }, ['no']],
  ['mobileBindVerifyCode', { code: 2 }, [null]],
  ['accountSafetyVerifyCode', { code: 0 }, ['获取邮箱验证码成功']],
] as const)('%s with %o shows prompts, or ends the countdown (null)', (handler, answer, shown) => {
  // Decides the text of the last row, as the answer itself doesn't say where the code was sent.
  AccountModel.verifyTyp = ENUM_SAFETY_VERIFYTYPE.kSafetyVerifyTypeEmail;
  const heard = hear('NTF_SHOW_PROMPT', 'NTF_VERIFYCODE_COUNTDOWN_END');
  answers[handler](answer);
  expect(heard.map(([, data]) => data?.text ?? null)).toEqual(shown);
});

// The last column is the argument order of the native call, which for `MiSdkUtil` is not that of
// the answer: order, user, product, count.
test.each([
  ['onMiGetOrderInfo', { orderid: 'o', productid: 'p', userinfo: 'u', count: 2 }, 'MiSdkUtil', ['o', 'u', 'p', 2]],
  ['onAliGetOrderInfo', { orderinfo: 'o' }, 'AliSdkUtil', ['o']],
] as const)('%s passes an order to the phone, and shows a message if there is none', (handler, order, service, args) => {
  const prompts = hear('NTF_SHOW_PROMPT');
  answers[handler]({ code: 0, ...order });
  expect(shell.record.at(-1)).toEqual({ call: `${service}.doSdkPay`, args });
  answers[handler]({ code: 3 });
  // Index 0 also proves that the successful order before it showed no prompt.
  expect(prompts[0][1]).toEqual({ text: '生成订单失败，请稍后再试' });
});
