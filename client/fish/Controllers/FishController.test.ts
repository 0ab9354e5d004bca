import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Node, resources, scene } from '#engine';
import { advance, expectFault, hide } from '#engine/testing';
import { ENUM_SAFETY_ACTION as Action, ENUM_SELF_LOCATION, KKUSERINFO, ENUM_SAFETY_TYPE as Safety } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { OnlineParams } from '#main/OnlineParams';
import { bootMain, hear } from '#main/testing';
import { sys } from '#platform';
import { GameModel } from '../Models/GameModel.ts';
import { HallModel } from '../Models/HallModel.ts';
import { ViewModel } from '../Models/ViewModel.ts';
import { TcpManager } from '../Net/Socket/TcpManager.ts';
import { WebManager } from '../Net/Web/WebManager.ts';
import { FishController } from './FishController.ts';

new FishController().register();

/** The requests that were sent: method and arguments. */
let sent: unknown[][];
let shell: ReturnType<typeof bootMain>['shell'];
let broken: string[];

beforeEach(() => {
  ({ shell } = bootMain());
  sys.os = 'android';
  OnlineParams.inReview = false;
  sent = [];
  const note =
    (_: object, method: string) =>
    (...args: unknown[]) =>
      sent.push([method, ...args]);
  WebManager.singleInstance = new Proxy({}, { get: note }) as never;
  HallModel.reset();
  GameModel.reset();
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), { user_id: 7 });
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
  BaseModel.bSenceLoding = false;
  broken = [];
  const load = (name: string) => async () => ({
    default: () => {
      if (broken.includes(name)) throw new Error(`${name} is broken`);
      return new Node();
    },
  });
  const names = ['start', 'hall', 'loading', 'game'].map(name => `scene/${name}`);
  resources.add({ modules: Object.fromEntries(names.map(name => [name, load(name)])) });
  resources.release(names);
});

describe('requests', () => {
  test('parameters come from the event or from a model', () => {
    dispatchEvent('WEB_USE_PROP', { productType: 7 });
    dispatchEvent('WEB_DELETE_MAIL_INFO', { delMailId: 3, nextMailId: 4 });
    dispatchEvent('WEB_GET_WISH_AWARD');
    HallModel.getWishAwardInfo = { wid: 9, type: 1, index: 0 };
    dispatchEvent('WEB_GET_WISH_AWARD');
    dispatchEvent('EVT_ACCOUNT_VERIFYMOBILE', { telNum: '', verifyCode: '55' });
    expect(sent).toEqual([
      ['sendUseProp', 7, undefined],
      ['sendDeleteMail', 3, 4],
      ['sendGetWishAward', { wid: 9, type: 1, index: 0 }],
      ['sendAppAccountSafetyVerify', '55'],
    ]);
    expect(AccountModel.verifyTyp).toBe(1);
  });

  test.each([
    [1, ['sendAppPWDFindByMobileReset', '138', 'new', 'ticket']],
    [2, ['sendAppPWDFindByEmailReset', 'a@b', 'new', 'ticket']],
    [0, undefined],
  ])('a password reset of type %i is sent to the right address', (resetType, request) => {
    AccountModel.authCode = 'ticket';
    dispatchEvent('EVT_RESET_PWD', { resetType, telNum: '138', emailNum: 'a@b', newPwd: 'new' });
    expect([sent[0], AccountModel.resetPWD]).toEqual([request, 'new']);
  });

  test.each([
    ['android', true, 'update'],
    ['android', false, 'gift'],
    ['ios', true, 'gift'],
  ] as const)('on %s, the welcome gift (with an update allowed: %s) starts with: %s', (os, mayUpdate, asked) => {
    sys.os = os;
    dispatchEvent('WEB_GET_NEW_PLAYER_GIFT_GUID_INFO', mayUpdate);
    const updates = shell.record.some(({ call }) => call === 'AppUpdateUtil.doCheckUpdate');
    expect(updates ? 'update' : sent[0]?.[0] === 'sendGetNewPlayerGiftInfo' ? 'gift' : '').toBe(asked);
  });

  test('a bankrupt player’s skills stop after the server has been told, but not if a robot is bankrupt', () => {
    const order: unknown[] = [];
    vi.spyOn(TcpManager.getInstance(), 'request').mockImplementation((_, body) => void order.push(body));
    const heard = hear('NTF_STOP_AUTO_USE_SKILL');
    const robot = { b: true, u: 8 };
    for (const report of [false, robot]) dispatchEvent('REQ_BANKRUPT_MSG', report);
    expect([order, heard.length]).toEqual([[{ b: false, u: 7 }, robot], 0]);
    dispatchEvent('REQ_BANKRUPT_MSG', true);
    expect([order.length, heard.length]).toEqual([3, 1]);
    vi.restoreAllMocks();
  });
});

test.each([
  ['', '昵称不能为空'],
  ['abcdefghijk', '昵称不能超过5个汉字或10个字符'],
  ['海上明月光啊', '昵称不能超过5个汉字或10个字符'],
  ['a b', '昵称不能包含空格或特殊字符'],
  ['海上明月光', null],
])('the new nickname "%s" is answered with: %s', (nick, fault) => {
  const heard = hear('NTF_SHOW_PROMPT', 'NTF_CHANGE_NICK_FAILED');
  dispatchEvent('EVT_MODIFY_NICK', nick);
  expect(heard[0]?.[1].text ?? null).toBe(fault);
  expect([heard.length, sent.length]).toEqual(fault ? [2, 0] : [0, 1]);
});

describe('scenes', () => {
  const go = (name: 'hall' | 'game' | 'start' | 'loading') => dispatchEvent('EVT_SCENE_CHANGE', name);
  const settle = async () => {
    for (let i = 0; i < 5; i++) {
      advance(30);
      await new Promise(done => setImmediate(done));
    }
  };

  test('a change of scenes is ignored while another one is running', async () => {
    go('game');
    go('start');
    await settle();
    expect([scene.name, BaseModel.myLocation]).toEqual(['game', ENUM_SELF_LOCATION.game]);
    go('loading');
    await settle();
    expect([scene.name, BaseModel.myLocation]).toEqual(['loading', ENUM_SELF_LOCATION.game]);
  });

  test('the hall reports a login on another device once, and cancels a change to another room', async () => {
    const heard = hear('NTF_SHOW_COMMON_TIP');
    AccountModel.repeatLogin = true;
    HallModel.silentChangeScene = true;
    HallModel.goToRoom = 1101;
    for (const name of ['hall', 'game', 'hall'] as const) {
      go(name);
      await settle();
    }
    expect([heard.length, HallModel.silentChangeScene, HallModel.goToRoom]).toEqual([1, false, -1]);
  });

  test('if a room does not load, the player returns to the hall; if the hall does not load, a retry is offered', async () => {
    go('loading');
    await settle();
    broken = ['scene/game'];
    expectFault(/game failed/);
    go('game');
    await settle();
    expect(scene.name).toBe('hall');

    const heard = hear('VIEW_OPEN_COMMONERROR');
    go('start');
    await settle();
    broken = ['scene/hall'];
    resources.release(['scene/hall']);
    expectFault(/hall failed/);
    go('hall');
    await settle();
    expect([scene.name, heard.length]).toEqual(['start', 1]);
    broken = [];
    heard[0][1].call();
    await settle();
    expect(scene.name).toBe('hall');
  });
});

describe('back from the background', () => {
  const { hall, game, start } = ENUM_SELF_LOCATION;
  test.each([
    [hall, 60_000, false],
    [hall, 60_001, true],
    [start, 90_000, false],
    [game, 60_001, true],
    [game, 1000, false],
    [game, 20_000, true],
  ])('in location %i, the client reconnects after %i ms in the background: %s', (place, ms, renewed) => {
    BaseModel.myLocation = place;
    dispatchEvent('NTF_ENTER_BACKGROUND_EVENT');
    Object.assign(GameModel.foreGroundInfo, { uptime: 5000, nowTime: HallModel.enterBackGroundTime, scenellTime: 20_000 });
    const heard = hear('VIEW_SHOW_RECONNECT');
    hide(ms);
    dispatchEvent('NTF_ENTER_FOREGROUND_EVENT');
    expect(heard.length === 1).toBe(renewed);
    expect(HallModel.enterBackGroundTime).toBe(0);
  });
});

describe('leaving the hall', () => {
  test('without anything to collect, the game ends at once', () => {
    const heard = hear('NTF_QUIT_GAME', 'VIEW_OPEN_EXIT_DIALOG');
    dispatchEvent('NTF_HALL_RETURN');
    expect(heard.map(([name]) => name)).toEqual(['NTF_QUIT_GAME']);
  });

  test('the player is reminded of a gift, and of one thing in the fortune dialog', () => {
    HallModel.activeListInfo = { activitys: [{ id: 12, quantity: 1, audit: 0 } as any] };
    HallModel.setMyWishAward();
    HallModel.fishingInfo.free = true;
    const heard = hear('NTF_QUIT_GAME', 'VIEW_OPEN_EXIT_DIALOG');
    dispatchEvent('NTF_HALL_RETURN');
    const [[, { info, func }]] = heard;
    expect(info.map(({ event, userData }: any) => [event, userData])).toEqual([
      ['WEB_GET_ACTIVE_LIST_INFO', { isOpenDialog: true, type: 1, id: 12 }],
      ['WEB_GET_WISH_INFO', false],
    ]);
    func();
    expect(heard[1][0]).toBe('NTF_QUIT_GAME');
  });
});

test('a purchase updates the totals first, then the server’s record and the first purchases', () => {
  const heard = hear('NTF_UPDATE_USER_COIN', 'WEB_UPDATE_MONEY_TO_SERVER', 'WEB_GET_SHOP_BEAN_DOUBLE_LIST');
  AccountModel.myUserInfo.coin = 3;
  dispatchEvent('NTF_RECEIVE_MONEY_CHANGE', { money: 900, coin: undefined as never });
  expect([AccountModel.myUserInfo.bean, AccountModel.myUserInfo.coin]).toEqual([900, 3]);
  expect(heard.map(([name]) => name)).toEqual([
    'NTF_UPDATE_USER_COIN',
    'WEB_UPDATE_MONEY_TO_SERVER',
    'WEB_GET_SHOP_BEAN_DOUBLE_LIST',
  ]);
});

test('a reconnection resets the room and starts it again', () => {
  const heard = hear('NTF_SHOW_OR_HIDE_GAME_PREFAB', 'NTF_CLEAR_GAME_LAYER', 'NTF_GOTO_GAME');
  dispatchEvent('NTF_RECONNECT_SUCCESS');
  expect(heard).toEqual([]);
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  ViewModel.setPlayerArms(1, 1);
  dispatchEvent('NTF_RECONNECT_SUCCESS');
  expect(heard.map(([name]) => name)).toEqual(['NTF_SHOW_OR_HIDE_GAME_PREFAB', 'NTF_CLEAR_GAME_LAYER', 'NTF_GOTO_GAME']);
  expect(ViewModel.getPlayerArms(1)).toBe(-1);
});

describe('protected account actions', () => {
  test.each([
    [Action.kSafetyActionBindMobile, Safety.kSafetyTypePassed, '', 'NTF_MOBILE_VALID_OPEN', { returnEvent: 'EVT_MOBILE_BIND' }],
    [Action.kSafetyActionBindMobile, Safety.kSafetyTypeNeedVerify, '138', 'NTF_MOBILE_VALID_OPEN', { telNum: '138' }],
    [Action.kSafetyActionBindMobile, Safety.kSafetyTypeNeedVerify, '', 'NTF_SHOW_PROMPT', { text: '无法验证身份，请联系客服' }],
    [Action.kSafetyActionModifyPassword, Safety.kSafetyTypePassed, '138', 'NTF_SHOW_RESETPWD', { telNum: '138' }],
  ])('action %i after a pre-check of type %i with mobile "%s" raises %s', (action, type, mobile, event, data) => {
    AccountModel.myUserInfo.tamsu_info.mobile = mobile;
    const heard = hear('NTF_MOBILE_VALID_OPEN', 'NTF_SHOW_PROMPT', 'NTF_SHOW_RESETPWD');
    dispatchEvent('EVT_ACCOUNT_PRECHECK', action);
    dispatchEvent('EVT_DO_SAFE_CHECK');
    expect(sent).toEqual([['sendAccountPrecheck', action]]);
    AccountModel.safetyType = type;
    dispatchEvent('EVT_ACCOUNT_PRECHECK_COMPLETE', 0);
    expect(heard).toEqual([[event, expect.objectContaining(data)]]);
  });
});
