import { beforeEach, describe, expect, test, vi } from 'vitest';
import { ENUM_SELF_LOCATION, KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { bootMain, hear } from '#main/testing';
import { ENUM_SHOP_TYPE, ENYM_INNER_TYPE, KKROOMINFO, KKSTARTGAMEINFO } from '../Core/AppDef.ts';
import { GameModel } from '../Models/GameModel.ts';
import { HallModel } from '../Models/HallModel.ts';
import { ProtocolDef as ID } from '../Net/Socket/ProtocolDef.ts';
import { TcpManager } from '../Net/Socket/TcpManager.ts';
import { FishInnerController } from './FishInnerController.ts';

new FishInnerController().register();

const ME = 7;
const [A, B, C, D] = [1100, 1101, 1102, 1103];
const room = (room_id: number, least: number, beans: number, off = 0) =>
  Object.assign(new KKROOMINFO(), {
    room_id,
    off,
    multiple: [least, least * 2],
    beanLimit: [beans, -1],
    enter_condition: { min_multiple: least, max_multiple: -1 },
  });

const jump = (nFstLevel?: number, nInnerType = ENYM_INNER_TYPE.kInnerTypeGame) =>
  dispatchEvent('EVT_INNER_LINK', { nInnerType, nFstLevel });

function sit(roomId: number, chip: number): void {
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: roomId });
  const userInfo = Object.assign(new KKUSERINFO(), { user_id: ME, chip });
  GameModel.userList.set(ME, Object.assign(new KKFISHUSERINFO(), { userInfo }));
}

beforeEach(() => {
  bootMain();
  HallModel.reset();
  GameModel.reset();
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), { user_id: ME, multiple: 500, bean: 1000 });
  HallModel.roomList = [room(D, 1000, 0), room(A, 1, 0), room(C, 200, 0, 1), room(B, 50, 5000)];
  vi.spyOn(TcpManager.getInstance(), 'getConnected').mockReturnValue(true);
});

test.each([
  ['the best room that the player can afford', {}, [A]],
  ['the lowest room if the player can’t afford any', { multiple: 0 }, [A]],
  ['a better room for a player with more beans', { bean: 6000 }, [B]],
])('quick start chooses %s, and never a closed room', (_, means, rooms) => {
  Object.assign(AccountModel.myUserInfo, means);
  const heard = hear('REQ_QUICK_SIGN_UP');
  jump(0);
  HallModel.roomList = [];
  jump(0);
  expect(heard.map(([, id]) => id)).toEqual(rooms);
});

const NO_WAY = '该页面暂不支持跳转,请尝试手动前往';
const POOR = '游戏豆不足，无法进入该渔场!';
test.each([
  ['hall', A, ['REQ_QUICK_SIGN_UP'], null],
  ['hall', B, ['WEB_GET_HALL_SHOP_INFO'], POOR],
  ['hall', C, [], '该房间暂未开放，无法跳转'],
  ['hall', D, ['VIEW_OPEN_UNLOCK_ROOM'], null],
  ['hall', undefined, [], NO_WAY],
  ['hall', 4711, [], NO_WAY],
  ['room', 0, [], '您在该房间也可以完成任务哦!'],
  ['room', A, [], '您在该房间也可以完成任务哦!'],
  ['room', C, [], '该房间暂未开放，无法跳转'],
  ['room', D, [], '您的倍率太低,无法跳转该房间!'],
  ['room', undefined, [], NO_WAY],
])('a link in the %s to room %s sends %j and shows "%s"', (place, id, events, text) => {
  if (place === 'room') sit(A, 0);
  const heard = hear('REQ_QUICK_SIGN_UP', 'REQ_QUIT_GAME', 'WEB_GET_HALL_SHOP_INFO', 'VIEW_OPEN_UNLOCK_ROOM');
  const prompts = hear('NTF_SHOW_PROMPT');
  jump(id);
  expect(heard.map(([name]) => name)).toEqual(events);
  expect(prompts.map(([, prompt]) => prompt.text)).toEqual(text ? [text] : []);
});

describe('from one room to another', () => {
  test('the player’s chips at the table count as beans, and the old room is left first', () => {
    const heard = hear('NTF_CLOSE_CHANGE_SCENE', 'NTF_WAITING_SHOW', 'REQ_QUIT_GAME', 'WEB_GET_HALL_SHOP_INFO');
    HallModel.shopContentType = ENUM_SHOP_TYPE.coin;
    sit(A, 3999);
    jump(B);
    expect(HallModel.shopContentType).toBe(ENUM_SHOP_TYPE.bean);
    sit(A, 4000);
    jump(B);
    const road = ['NTF_CLOSE_CHANGE_SCENE', 'NTF_WAITING_SHOW', 'REQ_QUIT_GAME'];
    expect(heard.map(([name]) => name)).toEqual(['WEB_GET_HALL_SHOP_INFO', ...road]);
    expect([HallModel.goToRoom, HallModel.silentChangeScene]).toEqual([B, true]);
  });

  test.each([
    ['quit', ID.MSGID_SMALL_GAME_QX_QUIT, ['NTF_WAITING_HIDE']],
    ['sign-up', ID.MSGID_SMALL_GAME_QX_SIGN_UP, ['NTF_WAITING_HIDE', 'EVT_SCENE_CHANGE']],
  ])('if the server refuses the %s, the change ends', (_, id, events) => {
    sit(A, 9000);
    jump(B);
    const heard = hear('NTF_WAITING_HIDE', 'EVT_SCENE_CHANGE');
    TcpManager.getInstance().handlers.get(id | ID.MSGID_ACK)!({ result_id: 27 });
    expect(heard.map(([name]) => name)).toEqual(events);
    expect([HallModel.goToRoom, HallModel.silentChangeScene]).toEqual([-1, false]);
  });

  test('without a connection, the player stays in the room', () => {
    vi.spyOn(TcpManager.getInstance(), 'getConnected').mockReturnValue(false);
    const heard = hear('REQ_QUIT_GAME', 'NTF_WAITING_SHOW');
    sit(A, 9000);
    jump(B);
    expect([heard, HallModel.goToRoom, HallModel.silentChangeScene]).toEqual([[], -1, false]);
  });
});

test('an unknown pop-up is skipped, but only in the hall', () => {
  const heard = hear('WEB_GET_ACTIVE_LIST_INFO');
  const inlink = { link: ENYM_INNER_TYPE.kInnerTypeActive, value: 0, param: 5 };
  HallModel.forcedPopList = [{ inlink }, { inlink }];
  jump(undefined, ENYM_INNER_TYPE.kInnerTypeMail);
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  jump(undefined, ENYM_INNER_TYPE.kInnerTypeMail);
  expect(heard).toEqual([['WEB_GET_ACTIVE_LIST_INFO', { type: -1, id: 5, isOpenDialog: true, isFrocedPop: true }]]);
  expect(HallModel.forcedPopList).toHaveLength(1);
});
