import { beforeEach, expect, test, vi } from 'vitest';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import type { Login } from '#main/Net/Web/Account/types';
import type { Heard } from '#main/Net/wire';
import { bootMain, hear } from '#main/testing';
import { sys } from '#platform';
import { HallModel } from './Models/HallModel.ts';
import { TcpManager } from './Net/Socket/TcpManager.ts';
import { ParseInfo } from './ParseInfo.ts';

const answer = (more: object = {}) =>
  ({
    code: 0,
    servers: [
      { host: 'h', port: 9000 },
      { host: 'other', port: 1 },
    ],
    session: 's1',
    exchange_card: 4,
    user_info: { nick: '船长', user_id: 7, tamsuid: 70, bean: 500, multiple: 50, power: 0, exp: 0 },
    funs: { initial_multiple: 50 },
    ...more,
  }) as unknown as Heard<Login>;

beforeEach(() => {
  bootMain();
  sys.os = 'android';
  BaseModel.myLocation = ENUM_SELF_LOCATION.start;
});

test('a login sets up the game in this order', () => {
  const heard = hear(
    'EVT_SCENE_CHANGE',
    'EVT_TCP_CONNECT',
    'NTF_APP_LOGIN_COMPLETE',
    'WEB_GET_HALL_FUNS_SWITCH',
    'WEB_GET_NEW_PLAYER_GUIDE_INFO',
    'WEB_GET_SHOP_BEAN_DOUBLE_LIST',
    'WEB_URL_ICON_LIST_INFO',
  );
  const address = vi.spyOn(TcpManager.getInstance(), 'reset');
  ParseInfo.parseLoginInfo(answer());
  expect(address).toHaveBeenCalledWith('http://h:9000');
  expect(heard.map(([name]) => name)).toEqual([
    'WEB_GET_HALL_FUNS_SWITCH',
    'NTF_APP_LOGIN_COMPLETE',
    'EVT_TCP_CONNECT',
    'EVT_SCENE_CHANGE',
    'WEB_URL_ICON_LIST_INFO',
    'WEB_GET_NEW_PLAYER_GUIDE_INFO',
    'WEB_GET_SHOP_BEAN_DOUBLE_LIST',
  ]);
  expect([AccountModel.myId, AccountModel.session, HallModel.playerDefaultMul]).toEqual([7, 's1', 50]);
  expect(AccountModel.myUserInfo).toMatchObject({ nick: '船长', tamsu_id: 70, bean: 500, power: 1, exchange_card: 4, conch: 0 });
});

test('the account part of the response is optional, and two of its fields are renamed', () => {
  const before = AccountModel.realNameInfo;
  ParseInfo.parseLoginInfo(answer());
  expect(AccountModel.realNameInfo).toBe(before);
  expect(AccountModel.myUserInfo.tamsu_info).toMatchObject({ mobile: '', experienceinfo: { status: -1 } });

  const tamsu_info = {
    mobile: '138',
    realnamelevel: 4,
    realnameinfo: { status: 2, freshtime: 'today', adult: false },
    experienceinfo: { status: 0, lefttime: 95 },
  };
  ParseInfo.parseLoginInfo(answer({ tamsu_info, noble_info: { l: 3, s: 0, v: 9, cd: 60 } }));
  expect(AccountModel.myUserInfo.tamsu_info.mobile).toBe('138');
  expect(AccountModel.realNameInfo).toMatchObject({ status: 2, freshTime: 'today', adult: false });
  expect([BaseModel.newRealNameLevel, AccountModel.experienceLastCheckTime]).toEqual([4, 95]);
  expect([AccountModel.myUserInfo.nobleInfo.level, HallModel.nobleFreezeRemainTime]).toEqual([3, 60]);
});
