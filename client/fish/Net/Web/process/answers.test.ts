import { beforeEach, describe, expect, test, vi } from 'vitest';
import { KKUSERINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { bootMain, hear } from '#main/testing';
import { sys } from '#platform';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { RemoteModel } from '../../../Models/RemoteModel.ts';
import { TcpManager } from '../../Socket/TcpManager.ts';
import { ParseWebMsgProcess as answers } from './answers.ts';

let shell: ReturnType<typeof bootMain>['shell'];
beforeEach(() => {
  ({ shell } = bootMain());
  HallModel.reset();
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), { user_id: 7, bean: 100, coin: 5 });
});
const names = (heard: unknown[][]) => heard.map(([name]) => name);

describe('after leaving a room, the response with the player’s data', () => {
  const answer = { code: 0, user_info: { user_id: 7, bean: 300, coin: null }, exchange_card: 2 };

  test.each([
    ['the hall', false, 1101, true, ['EVT_SCENE_CHANGE']],
    ['another room that was chosen', true, 1101, true, ['NTF_CLEAR_GAME_LAYER', 'NTF_WAITING_SHOW', 'REQ_QUICK_SIGN_UP']],
    ['the hall, if no other room was chosen', true, -1, true, ['EVT_SCENE_CHANGE']],
    ['the hall, if there is no connection', true, 1101, false, ['NTF_WAITING_HIDE', 'EVT_SCENE_CHANGE']],
  ])('leads to %s', (_, silent, room, connected, events) => {
    vi.spyOn(TcpManager.getInstance(), 'getConnected').mockReturnValue(connected);
    Object.assign(HallModel, { silentChangeScene: silent, goToRoom: room });
    const heard = hear('EVT_SCENE_CHANGE', 'NTF_CLEAR_GAME_LAYER', 'NTF_WAITING_SHOW', 'NTF_WAITING_HIDE', 'REQ_QUICK_SIGN_UP');
    answers.onGetUserInfo(answer as never);
    expect(names(heard)).toEqual(events);
    expect(AccountModel.myUserInfo).toMatchObject({ bean: 300, coin: 5, exchange_card: 2, nobleInfo: { level: 0 } });
  });

  test('ends the game if it is a refusal', () => {
    const heard = hear('NTF_SHOW_TIP', 'EVT_SCENE_CHANGE', 'NTF_QUIT_GAME');
    answers.onGetUserInfo({ code: 401, reason: '登录已失效' });
    expect([names(heard), heard[0][1].text1]).toEqual([['NTF_SHOW_TIP'], '登录已失效']);
    heard[0][1].closeCall();
    expect(names(heard)).toEqual(['NTF_SHOW_TIP', 'NTF_QUIT_GAME']);
  });
});

const delivery = { orders: [{ orderid: 'a', productid: 'naskohd_dou6' }], bean: 900, coin: 0 };
const ANNOUNCED = ['NTF_APP_PURCHASE_SUCCESS', 'NTF_CLOSE_PAY_TYPE', 'NTF_RECEIVE_MONEY_CHANGE'];

test.each([
  [{ code: 0, ...delivery }, ANNOUNCED],
  [{ code: 0, ...delivery, orders: [] }, []],
  [{ code: 0, ...delivery, bean: 0 }, []],
  [{ code: 5, ...delivery }, []],
])('the delivery %j of a purchase raises %j', (answer, events) => {
  const heard = hear('NTF_APP_PURCHASE_SUCCESS', 'NTF_CLOSE_PAY_TYPE', 'NTF_RECEIVE_MONEY_CHANGE');
  answers.onAppPurchaseDeliver(answer);
  expect(names(heard)).toEqual(events);
});

test.each([
  [0, true, null, ANNOUNCED.length],
  [1, true, null, 0],
  [1204, true, '支付验证失败，请联系客服人员。', 0],
  [9, false, '支付验证发生错误[错误码=9]', 0],
])('a store receipt with code %i finishes the order (%s) and shows the message %s', (code, finished, alert, events) => {
  sys.os = 'ios';
  const heard = hear('NTF_APP_PURCHASE_SUCCESS', 'NTF_CLOSE_PAY_TYPE', 'NTF_RECEIVE_MONEY_CHANGE');
  answers.onAppAppleDeliverComplete({ code, ...delivery }, { transactionId: 't9' });
  const calls = (name: string) => shell.record.filter(({ call }) => call.includes(name)).map(({ args }) => args[0]);
  sys.os = 'android';
  expect([calls('finishDeliver'), calls('showAlert'), heard.length]).toEqual([
    finished ? ['t9'] : [],
    alert ? [alert] : [],
    events,
  ]);
});

test('each pack gives double beans until it has been bought once', () => {
  answers.snedGetshopBeanList({ code: 0, dou4: 1 });
  expect([0, 1, 2, 3].map(i => RemoteModel.getBeanDoubleOpportunityByIndex(i))).toEqual([true, true, false, true]);
});

test.each([
  ['20200330', false],
  ['20210101', true],
  ['', false],
])('a prop table with version "%s" is loaded: %s', (version, asked) => {
  FishStorageModel.tempPropListVersion = '20200330';
  const heard = hear('WEB_GET_TEMP_PROP_LIST_INFO');
  answers.getHallFunsSwitch({ code: 0, temprop: { version } });
  expect(heard.length === 1).toBe(asked);
});
