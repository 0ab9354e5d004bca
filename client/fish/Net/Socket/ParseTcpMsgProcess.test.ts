import { beforeEach, describe, expect, test } from 'vitest';
import { ENUM_SELF_LOCATION, KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import type { EventName } from '#main/Event/EventTable';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { hear } from '#main/testing';
import { ENUM_NEW_PLAYER_GUIDE_ID, KKROOMINFO, KKSTARTGAMEINFO, KKUNLOCKMULINFO } from '../../Core/AppDef.ts';
import { FishStorageModel } from '../../Models/FishStorageModel.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import { RobotModel } from '../../Models/RobotModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import * as Process from './ParseTcpMsgProcess.ts';
import { session } from './Session.ts';

const ME = 7;
const OTHER = 8;
const mine = () => AccountModel.myUserInfo;
const seat = (id: number) => GameModel.userList.get(id)!;
const sit = (id: number, money: Partial<KKUSERINFO> = {}) => {
  const user = Object.assign(new KKFISHUSERINFO(), { seatId: id % 4 });
  Object.assign(user.userInfo, money);
  GameModel.userList.set(id, user);
};
const at = (place: keyof typeof ENUM_SELF_LOCATION) => {
  BaseModel.myLocation = ENUM_SELF_LOCATION[place];
};
const names = (heard: unknown[][]) => heard.map(([name]) => name);
const room = (room_id: number, room_name: string, multiple: number[]) =>
  Object.assign(new KKROOMINFO(), {
    room_id,
    room_name,
    multiple,
    enter_condition: { min_multiple: multiple[0], max_multiple: -1 },
  });

beforeEach(() => {
  for (const model of [HallModel, GameModel, ViewModel, NewPlayerGuideModel]) model.reset();
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), { user_id: ME, multiple: 50, conch: 100, chip: 20, bean: 30 });
  session.resetReconnectTime();
  at('hall');
});

describe('login', () => {
  const all: EventName[] = [
    'NTF_RECONNECT_SUCCESS',
    'REQ_GAME_RECONNECT',
    'VIEW_CLOSE_RECONNECT',
    'REQ_ROOM_LIST',
    'REQ_HALL_POOL_INFO',
  ];
  test.each<[string, keyof typeof ENUM_SELF_LOCATION, 'first' | 'unanswered' | 'again', boolean, EventName[]]>([
    ['for the first time in the hall', 'hall', 'first', false, ['REQ_ROOM_LIST', 'REQ_HALL_POOL_INFO']],
    ['for the first time before the hall', 'start', 'first', false, []],
    ['again in the hall', 'hall', 'again', true, ['NTF_RECONNECT_SUCCESS', 'VIEW_CLOSE_RECONNECT']],
    [
      'again in a hall without a list of rooms',
      'hall',
      'again',
      false,
      ['NTF_RECONNECT_SUCCESS', 'VIEW_CLOSE_RECONNECT', 'REQ_ROOM_LIST', 'REQ_HALL_POOL_INFO'],
    ],
    [
      'again after the first login got no response',
      'hall',
      'unanswered',
      true,
      ['NTF_RECONNECT_SUCCESS', 'VIEW_CLOSE_RECONNECT', 'REQ_ROOM_LIST', 'REQ_HALL_POOL_INFO'],
    ],
    ['again in a room', 'game', 'again', true, ['NTF_RECONNECT_SUCCESS', 'REQ_GAME_RECONNECT']],
  ])('%s', (_, place, login, rooms, events) => {
    at(place);
    if (rooms) HallModel.roomList = [room(1100, '', [50])];
    session.isNew = login !== 'again';
    if (login !== 'first') session.reConnect();
    const heard = hear(...all);
    Process.onLogin({ result_id: -1 });
    expect(heard).toEqual([]);
    Process.onLogin({ result_id: 0 });
    expect(names(heard)).toEqual(events);
    expect(session.getReconnectTime()).toBe(0);
    session.close();
  });
});

test('a reserved seat is reported before the list of rooms is replaced, also if it has number 0', () => {
  HallModel.roomList = [room(1, 'old', [50])];
  let shown = '';
  const heard = hear('NTF_SERVER_LOCATION', 'NTF_UPDATE_HALL_ROOM');
  heard.push = (...events) => {
    if (names(events)[0] === 'NTF_SERVER_LOCATION') shown = HallModel.roomList[0].room_name;
    return Array.prototype.push.apply(heard, events);
  };
  const location = { room_id: 2100, group_id: 3, room_type: 2, table_id: 4, seat_no: 0, team_id: 55 };
  const view = {
    room_id: 1100,
    room_name: 'new',
    max_bring: 0,
    multiply: [50, 70],
    condition: [50, -1],
    asset: [0, 900],
    power: [1],
    off: 1,
  };
  Process.onRoomList({ result_id: 0, location, views: [view], multiples: [[70, 5, 1000]] });
  expect([shown, names(heard)]).toEqual(['old', ['NTF_SERVER_LOCATION', 'NTF_UPDATE_HALL_ROOM']]);
  expect(GameModel.startGameInfo).toMatchObject({ room_id: 2100, table_id: 4, seat_no: 0, team_id: 55 });
  expect(GameModel.isTeamRoom).toBe(true);
  expect(HallModel.roomList[0]).toMatchObject({
    multiple: [50, 70],
    beanLimit: [0, 900],
    enter_condition: { min_multiple: 50, max_multiple: -1 },
    off: 1,
  });
  expect(HallModel.multipleInfo[0]).toMatchObject({ multiple: 70, conch: 5, awardBean: 1000 });
});

test.each<[number, string | undefined, unknown]>([
  [7, undefined, { btnTxt: '确定', text: expect.stringMatching(/^<color=#ffffff>.*正在清理中<\/c>\n<color=#fff956>（请退出/) }],
  [20, undefined, { text: '服务器开小差，请联系客服!' }],
  [21, '炮台倍率不够', { text: '炮台倍率不够' }],
  [25, undefined, { text: '游戏豆不足，无法进入该渔场!' }],
  [99, '明天再来', { btnTxt: '确定', text: '<color=#ffffff>明天再来</color>' }],
])('a player who can’t enter a room is told why: code %i', (result_id, message, said) => {
  const heard = hear('VIEW_OPEN_COMMONERROR', 'NTF_SHOW_PROMPT');
  Process.onMatchSignUp({ result_id, message });
  Process.onMatchSignUp({ result_id: 98 });
  expect(heard.map(([, data]) => data)).toEqual([said]);
});

test('at a new table, all data of the old one is cleared', () => {
  sit(OTHER);
  HallModel.roomList = [room(1100, '', [50]), room(1101, '', [500])];
  const scenes = hear('EVT_SCENE_CHANGE');
  Process.onStartGame({ group_id: 1, room_id: 1101, table_id: 2, seat_no: 3, team_id: 0 });
  expect([GameModel.userList.size, GameModel.myRealSeat, GameModel.isTeamRoom]).toEqual([0, 3, false]);
  expect(FishStorageModel.lastPlayRoomIndex).toBe(1);
  Process.onStartGame({ group_id: 1, room_id: 9, table_id: 2, seat_no: 3 });
  expect(FishStorageModel.lastPlayRoomIndex).toBe(1);
  expect(scenes).toEqual([
    ['EVT_SCENE_CHANGE', 'loading'],
    ['EVT_SCENE_CHANGE', 'loading'],
  ]);
});

test.each<[object, object, boolean[]]>([
  [{ chip_final: 500, bean_final: 0 }, { chip: 500, bean: 0 }, [false]],
  [{ chip_final: 0, bean_final: 0 }, { chip: 0, bean: 0 }, []],
  [{ chip_final: 500 }, { chip: 500, bean: 30 }, [false]],
  [{ chip_final: null, bean_final: 'x' }, { chip: 20, bean: 30 }, [false]],
])('after exchanging beans for chips, valid totals are stored: %j', (totals, money, solvent) => {
  sit(ME, { chip: 20, bean: 30 });
  const heard = hear('REQ_BANKRUPT_MSG');
  Process.onExchangeChip({ result_id: 0, ...totals });
  expect(mine()).toMatchObject(money);
  expect(seat(ME).userInfo).toMatchObject(money);
  expect(heard.map(([, data]) => data)).toEqual(solvent);
});

test('unlocking a multiple in a room offers to change to the new room', () => {
  at('game');
  sit(ME);
  GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100 });
  HallModel.roomList = [room(1100, '渔村港湾', [50, 70, 500]), room(1101, '沿海码头', [500, 600])];
  HallModel.multipleInfo = [70, 500].map(multiple => Object.assign(new KKUNLOCKMULINFO(), { multiple }));
  const heard = hear('NTF_OPEN_CHANGE_SCENE', 'REQ_ROOM_LIST');
  Process.onAckUnlockMultiple({ result_id: 0, conch_final: 95, multiple: 70 });
  expect(heard).toEqual([]);
  Process.onAckUnlockMultiple({ result_id: 0, conch_final: 35, multiple: 500 });
  const offer = { multiple: 500, room_id: 1100, room_name: '沿海码头', type: 'unlockNewRoom' };
  expect(heard).toEqual([['NTF_OPEN_CHANGE_SCENE', offer]]);
  expect([mine().conch, mine().multiple, seat(ME).userInfo.conch, seat(ME).userInfo.multiple]).toEqual([35, 500, 35, 500]);
});

test('if shells are missing, their dialog opens instead of a message', () => {
  const heard = hear('VIEW_OPEN_CONCHNOT_DIALOG', 'NTF_SHOW_PROMPT');
  for (const result_id of [1, 2, 3, 4]) Process.onAckUnlockMultiple({ result_id });
  expect(heard.map(([name, data]: any) => data?.text ?? name)).toEqual([
    '解锁炮塔失败',
    'VIEW_OPEN_CONCHNOT_DIALOG',
    '已经解锁过了',
  ]);
});

test('a player can leave a room even if the server reports an error, which is only shown in the room', () => {
  const heard = hear('VIEW_OPEN_COMMONERROR', 'EVT_GET_USER_INFO');
  Process.onGameMetric({ result_id: -1 });
  expect(heard).toEqual([]);
  at('game');
  Process.onGameMetric({ result_id: -1 });
  (heard[0][1] as { call(): void }).call();
  expect(names(heard)).toEqual(['VIEW_OPEN_COMMONERROR', 'EVT_GET_USER_INFO']);
});

test('the first exchange of beans ends the guide, and the player’s turret is highlighted later', () => {
  NewPlayerGuideModel.curRunForceGuideId = ENUM_NEW_PLAYER_GUIDE_ID.game;
  ViewModel.chgChipShowTurLocation = true;
  const heard = hear('WEB_NEW_PLAYER_GUIDE_END', 'NTF_SHOW_GAME_FIRE_GUIDE', 'NTF_SHOW_MY_TURRET_LOCATION');
  Process.onExchangeChip({ result_id: 0, chip_final: 5, bean_final: 5 });
  expect(names(heard)).toEqual(['WEB_NEW_PLAYER_GUIDE_END', 'NTF_SHOW_GAME_FIRE_GUIDE']);
  NewPlayerGuideModel.curRunForceGuideId = ENUM_NEW_PLAYER_GUIDE_ID.unKnow;
  Process.onExchangeChip({ result_id: 0, chip_final: 5, bean_final: 5 });
  expect([heard.length, ViewModel.chgChipShowTurLocation]).toEqual([3, false]);
});

describe('at the table', () => {
  const happen = (...event: object[]) => Process.onTableEvent({ event } as never);

  test('updates of the player keep fields that the server has omitted', () => {
    sit(ME, { chip: 20, gold: 4 });
    happen({ type: 16, user_id: ME, user_info: { nick: '我', chip: 0, bean: 'x', power: 0 } });
    expect(seat(ME).userInfo).toMatchObject({ nick: '我', chip: 0, gold: 4, power: 1, battery: 1, multiple: 50 });
    expect(mine()).toMatchObject({ chip: 0, bean: 30, conch: 100, multiple: 50 });
    happen({ type: 16, user_id: OTHER, user_info: { nick: '他', chip: 9 } });
    expect(seat(OTHER).userInfo).toMatchObject({ chip: 9, multiple: 10000 });
    expect(mine().chip).toBe(0);
  });

  test('views are told when players sit down, but not when they stand up; an event without a user stops the list', () => {
    const heard = hear('NTF_TABLE_EVENT');
    happen(
      { type: 2, user_id: OTHER, seat_no: 3 },
      { type: 10, reason: 7 },
      { type: 2, seat_no: 1 },
      { type: 6, user_id: OTHER },
    );
    expect(heard.map(([, data]: any) => [data.eventType, data.userId, data.reason])).toEqual([
      [2, OTHER, null],
      [10, 0, 7],
    ]);
    happen({ type: 3, user_id: OTHER, seat_no: -1 });
    expect([heard.length, seat(OTHER).seatId]).toEqual([2, -1]);
  });

  test('a robot is controlled by its owner only, and is started once', () => {
    RobotModel.reset();
    RobotModel.setRobotWarheadFire(21, true);
    const heard = hear('NTF_OPEN_ROBOT_SCHEDULE', 'REQ_SWITCH_WAR_HEAD');
    const info = [
      { user_id: 21, identity: 3, seat_no: 1, owner: ME },
      { user_id: 22, identity: 3, seat_no: 2, owner: OTHER },
      { user_id: 23, identity: 1, seat_no: 3, owner: ME },
    ];
    happen({ type: 17, table_info: { info } });
    happen({ type: 17, table_info: { info } });
    expect(RobotModel.robotList).toEqual([21]);
    expect(heard).toEqual([
      ['NTF_OPEN_ROBOT_SCHEDULE', null],
      ['REQ_SWITCH_WAR_HEAD', { t: 2, state: 2, u: 21 }],
    ]);
    expect(GameModel.isRobotByUserId(22)).toBe(true);
    happen({ type: 17, table_info: { info: [{ ...info[0], owner: OTHER }] } });
    expect(RobotModel.robotList).toEqual([]);
  });
});
