import { beforeEach, describe, expect, test } from 'vitest';
import { now } from '#engine';
import { advance, bootEngine } from '#engine/testing';
import { ENUM_SELF_LOCATION, KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import type { EventName } from '#main/Event/EventTable';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { hear } from '#main/testing';
import { GameConfig } from '../../Config/GameConfig.ts';
import { NobilityConfig } from '../../Config/NobilityConfig.ts';
import { type ACTIVEPAGE, ENUM_FORTUNE_CAT_STATE, KKROOMINFO, KKSTARTGAMEINFO } from '../../Core/AppDef.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import type { WireBullet, WireFish, WireTide } from './game/types.ts';
import * as Game from './ParseTcpMsgGame.ts';

const ME = 7;
const OTHER = 8;
const STRANGER = 9;
const mine = () => AccountModel.myUserInfo;
const purse = (id: number) => GameModel.userList.get(id)!.userInfo;
const names = (heard: unknown[][]) => heard.map(([name]) => name);
const said = (heard: unknown[][]) => heard.map(([name, data]: any) => data?.text ?? name);

beforeEach(() => {
  bootEngine();
  GameConfig.propInfo = ['c', 'o', 'ac', 'sc', 'fc', 'cc', 'ei1'].map(key => ({ key, name: key }));
  NobilityConfig.init();
  for (const model of [HallModel, GameModel, ViewModel]) model.reset();
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), { user_id: ME, chip: 50, conch: 10, score: 3 });
  for (const [id, seatId] of [
    [ME, 0],
    [OTHER, 2],
  ]) {
    const user = Object.assign(new KKFISHUSERINFO(), { seatId });
    Object.assign(user.userInfo, { chip: 50, conch: 10, score: 3 });
    GameModel.userList.set(id, user);
  }
});

const board = (more: object = {}) => ({
  timestamp: now(),
  start_ms: 1000,
  end_ms: 61_000,
  uptime: 5000,
  board: [{ u: ME, m: 100, p: 1 }],
  ...more,
});

describe('table information', () => {
  test('sets the clock of the room', () => {
    Game.onBoardInfo(board());
    advance(250);
    expect(GameModel.passTime).toBeCloseTo(5250);
    Game.onNextScene({ start_ms: 61_000, end_ms: 121_000, uptime: 0, map: { id: 0 } });
    expect(GameModel.passTime).toBeCloseTo(0);
    expect(GameModel.foreGroundInfo.scenellTime).toBe(60_000);
  });

  test.each([
    [600, -600, false],
    [0, 1199, false],
    [0, 1200, true],
    [5_000_000, 5_001_200, true],
  ])('with a clock difference of %i ms, then %i ms, the game reconnects: %s', (first, second, jumped) => {
    const heard = hear('VIEW_SHOW_RECONNECT');
    Game.onBoardInfo(board({ timestamp: now() - first }));
    Game.onBoardInfo(board({ timestamp: now() - second, board: [] }));
    expect(heard).toHaveLength(jumped ? 1 : 0);
    expect(GameModel.allPlayerBoardInfo).toHaveLength(jumped ? 1 : 0);
    // the next one is always accepted
    Game.onBoardInfo(board({ timestamp: 0, board: [] }));
    expect(GameModel.allPlayerBoardInfo).toEqual([]);
  });

  test.each([
    [{ m: 500, wm: 100 }, [100]],
    [{ m: 100, wm: 100 }, []],
    [{ m: 500, wm: 0 }, []],
    [{ m: 500, wm: 100, u: OTHER }, []],
  ])('the player’s turret is switched down if it is above the agreed limit: %j', (seat, asked) => {
    const heard = hear('REQ_SWITCH_BARREL');
    Game.onBoardInfo(board({ board: [{ u: ME, p: 1, ...seat }] }));
    expect(heard.map(([, data]) => data)).toEqual(asked);
  });

  test('a room with a prize pool shows the pool, and other rooms show their task', () => {
    const heard = hear('VIEW_OPEN_SYSTEM_PRIZE_POOL_LAYER', 'REQ_TASK_SCHEDULE');
    GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100 });
    Game.onBoardInfo(board());
    Game.onBoardInfo(board({ ppinfo: { pp_room: true, pp_chip: 9, pp_partin: false } }));
    Game.onBoardInfo(board());
    expect(heard).toEqual([
      ['REQ_TASK_SCHEDULE', { area: 1, room_id: 1100 }],
      ['VIEW_OPEN_SYSTEM_PRIZE_POOL_LAYER', null],
      ['VIEW_OPEN_SYSTEM_PRIZE_POOL_LAYER', null],
    ]);
  });
});

describe('fish', () => {
  const fish: WireFish = [35, 900, 121, 0, 44, [3, -4]];
  const tide = (groups: WireTide[0][3]): WireTide => [[2, 100, 5000, groups], [5001]];

  test('are scheduled for the right scene', () => {
    Game.onBoardInfo(board({ map: { id: 3, fishs: [fish] } }));
    Game.onNextScene({ start_ms: 61_000, end_ms: 121_000, uptime: 0, map: { id: 4, fishs: [[35, 900, 121, 0, 44]] } });
    expect(GameModel.mapInfo.fishs).toMatchObject([
      { start_time: 35, fish_id: 900, fish_type: 121, path: 44, offset: { x: 3, y: -4 }, sceneTime: 1000 },
      { fish_id: 900, offset: { x: 0, y: 0 }, sceneTime: 61_000 },
    ]);
  });

  test('in a formation start with a new scene, or later at their time', () => {
    const heard = hear('NTF_REFRESH_FISH_TIDE');
    const detail = { start_fish_id: 5000, fish_configs: [{ fish_type: 119, fish_count: 12, sub_type: 0 }] };
    Game.onDeltaScene({ tide: tide([[119, 12, 0]]) });
    expect(GameModel.mapInfo.tide).toMatchObject({ detailInfo: detail, fish_id_list: [5001] });
    Game.onDeltaScene({ tide: tide([]) });
    expect(GameModel.mapInfo.tide.detailInfo.start_fish_id).toBe(5000);
    expect(heard).toEqual([]);
    Game.onNextScene({ ...board(), map: { id: 4, tide: tide([[119, 12, 0]]) } });
    expect(heard).toMatchObject([['NTF_REFRESH_FISH_TIDE', { detailInfo: detail }]]);
    expect(GameModel.mapInfo.tide.fish_id_list).toEqual([]);
  });

  test('stay frozen for everybody, even if the player who froze them has left', () => {
    Game.onBoardInfo(board());
    const heard = hear('NTF_FROZEN_SKILL', 'NTF_FROZEN_SCENE_SCHEDULE');
    const span = { a: 9000, r: 8000, t: 1 };
    const f = [{ f: [900, -1], t: 5000, d: 8000, h: 100 }];
    Game.onNtfFrozenSkill({ u: STRANGER, p: span, s: { ...span, a: 0 }, f });
    expect(heard).toEqual([]);
    advance(1000);
    expect(GameModel.getFishFrozenTime(900)).toBeCloseTo(1100);
    Game.onNtfFrozenSkill({ u: OTHER, p: span, s: span });
    expect(heard).toEqual([
      ['NTF_FROZEN_SKILL', { ...span, player: 2 }],
      ['NTF_FROZEN_SCENE_SCHEDULE', span],
    ]);
    expect(GameModel.getFishIsFrozen(900)).toBe(false);
  });
});

describe('shots and catches', () => {
  const heardOf = () => hear('NTF_PLAYER_SHOT_BULLET', 'NTF_PLAYER_CATCH_FISH', 'NTF_UPDATE_USER_COIN');

  test('new totals replace the old ones of the right player', () => {
    const heard = heardOf();
    Game.onCatchFish({ u: OTHER, i: 900, m: 2, w: { c: 40 }, f: { c: 0, o: 12, s: 8, ac: 3 }, r: [{ i: 900, w: { c: 40 } }] });
    expect(purse(OTHER)).toMatchObject({ chip: 0, conch: 12, score: 8 });
    expect(HallModel.getPlayerPropNum(OTHER, 'ac')).toBe(3);
    expect([mine().chip, purse(ME).chip]).toEqual([50, 50]);
    expect(names(heard)).toEqual(['NTF_UPDATE_USER_COIN', 'NTF_PLAYER_CATCH_FISH']);
    const hitFall = [{ fishId: 900, hitAward: { c: 40 }, goldPool: 0 }];
    expect(heard[1][1]).toMatchObject({ fishList: [900], hitFall, wh: undefined });
    Game.onCatchFish({ u: ME, i: 901, f: { c: 90, s: 99 }, r: [] });
    expect([mine().chip, mine().score, purse(ME).score]).toEqual([90, 3, 99]);
    Game.onNtfShotBullet({ u: ME, c: 80, bean: 5, bullets: [{ a: 30, b: 4, d: 2 } as WireBullet] });
    expect([mine().chip, purse(ME).bean]).toEqual([80, 5]);
    expect(heard.at(-1)?.[1]).toMatchObject({ playerId: ME, coin: 80, bullets: [{ a: 30, b: 4, d: 2, other: -1 }] });
  });

  test('missing or damaged amounts change nothing', () => {
    Game.onCatchFish({ u: ME, i: 900, f: { c: null, o: 'x' } as never, r: [] });
    Game.onCatchFish({ u: ME, i: 900 });
    Game.onNtfShotBullet({ u: ME, bullets: [] });
    expect([mine().chip, mine().conch, purse(ME).chip, purse(ME).conch]).toEqual([50, 10, 50, 10]);
  });

  test('messages about players who are not at the table are ignored', () => {
    const heard = heardOf();
    const more = hear('NTF_LOCK_SKILL', 'NTF_SPEED_SKILL', 'NTF_SUMMON_SKILL', 'NTF_LOCK_FISH', 'NTF_UPDATE_PALYER_MUL');
    const from = { u: STRANGER, f: { c: 5 }, r: [], bullets: [], c: 5, m: 50 } as never;
    for (const handler of [Game.onCatchFish, Game.onNtfShotBullet, Game.onNtfLockSkill, Game.onNtfSpeedSkill]) handler(from);
    for (const handler of [Game.onNtfCallSkill, Game.onLockFish, Game.onSwitchBarrel]) handler(from);
    expect([...heard, ...more]).toEqual([]);
  });
});

describe('skills', () => {
  const all: EventName[] = ['NTF_SHOW_PROMPT', 'VIEW_OPEN_CONCHNOT_DIALOG', 'NTF_STOP_AUTO_USE_SKILL', 'NTF_SHOW_AMSL_OR_PAY'];

  test.each([
    ['lock', Game.onAckLockSkill, 2, ['NTF_STOP_AUTO_USE_SKILL', 'VIEW_OPEN_CONCHNOT_DIALOG']],
    ['speed', Game.onAckSpeedSkill, 2, ['NTF_STOP_AUTO_USE_SKILL', 'VIEW_OPEN_CONCHNOT_DIALOG']],
    ['freeze', Game.onAckFrozenSkill, 2, ['VIEW_OPEN_CONCHNOT_DIALOG']],
    ['freeze', Game.onAckFrozenSkill, 8, ['请勿频繁使用冰冻卡']],
    ['call', Game.onAckCallSkill, 6, ['没有鱼可召唤']],
    ['call', Game.onAckCallSkill, 7, ['超过30秒使用最大次数']],
    ['call', Game.onAckCallSkill, 8, []],
    ['lock', Game.onAckLockSkill, 5, ['潮水即将来临，请稍后使用该功能']],
    ['emoji', Game.onAckEmoji, 4, ['NTF_SHOW_AMSL_OR_PAY']],
    ['speed', Game.onAckSpeedSkill, 4, ['游戏豆不足', 'NTF_SHOW_AMSL_OR_PAY'], '游戏豆不足'],
  ])('if the server refuses %s (case %#), the player sees why', (_, reply, result_id, shown, message = '') => {
    const heard = hear(...all);
    reply({ result_id, card_final: 0, conch_final: 0, message });
    expect(said(heard)).toEqual(shown);
    expect(mine().conch).toBe(10);
  });

  test('if a mini-game has begun while the request was on its way, the player doesn’t read that there is nothing to play', () => {
    const heard = hear(...all);
    GameModel.setCommonMiniGameIn(GameModel.myRealSeat, true);
    Game.onAckLockSkill({ result_id: -1, card_final: 0, conch_final: 0, message: '当前无法进行游戏' });
    expect(heard).toEqual([]);
  });

  test('without a card, a skill is paid with shells', () => {
    const heard = hear(...all);
    Game.onAckCallSkill({ result_id: 0, conch_inc: 0, card_final: 4, conch_final: 10 });
    expect(heard).toEqual([]);
    Game.onAckEmoji({ result_id: 0, e: 'ei1', conch_inc: -3, card_final: 0, conch_final: 7 });
    expect(said(heard)).toEqual(['道具兑换成功']);
    expect([HallModel.getMyPropNum('cc'), HallModel.getMyPropNum('ei1'), mine().conch, purse(ME).conch]).toEqual([4, 0, 7, 7]);
  });
});

test('after a relief payment, the turret is switched to the lowest multiple of the room', () => {
  const first = Object.assign(new KKROOMINFO(), { room_id: 1100, multiple: [50, 70] });
  HallModel.roomList = [first];
  GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100 });
  GameModel.isHaveRelief = true;
  const heard = hear('REQ_SWITCH_BARREL', 'REQ_BANKRUPT_MSG', 'NTF_SHOW_AMSL_MONEY_COUNT');
  Game.onNtfUserGetAlms({ u: OTHER, f: 800, a: 750 });
  expect([purse(OTHER).chip, mine().chip, GameModel.isHaveRelief]).toEqual([800, 50, true]);
  Game.onNtfUserGetAlms({ u: ME, f: 0, a: 0 });
  expect([purse(ME).chip, GameModel.isHaveRelief]).toEqual([50, false]);
  expect(heard).toEqual([
    ['NTF_SHOW_AMSL_MONEY_COUNT', { player: 2, moneyCount: 750 }],
    ['REQ_SWITCH_BARREL', 50],
    ['REQ_BANKRUPT_MSG', false],
    ['NTF_SHOW_AMSL_MONEY_COUNT', { player: 0, moneyCount: 0 }],
  ]);
});

test('another player’s cat does not remove the waiting symbol of this player', () => {
  const heard = hear('NTF_WAITING_HIDE');
  Game.onNtfLuckyCat({ u: OTHER, s: ENUM_FORTUNE_CAT_STATE.kStart });
  expect(heard).toEqual([]);
  Game.onNtfLuckyCat({ u: ME, s: ENUM_FORTUNE_CAT_STATE.kStart });
  expect(heard).toHaveLength(1);
});

describe('healthy play', () => {
  beforeEach(() => Game.onBoardInfo(board({ board: [{ u: ME, m: 1000, p: 1 }] })));

  test('the player is told when a rest begins, and before that', () => {
    const heard = hear('VIEW_OPEN_ADDIT_TIME_LIMIT');
    const counts = [
      { aa: true, o: 5 },
      { aa: true, o: 5 },
      { aa: false, o: 0 },
      { aa: false, o: 4 },
    ].map(news => {
      Game.onNtfAntiAddiction({ u: ME, t: 4, ...news });
      return heard.length;
    });
    expect(counts).toEqual([1, 1, 1, 2]);
    expect(GameModel.antiTimeLimitInfo.type).toBe(4);
  });

  test('a limit of the multiple is announced, and switches the turret down', () => {
    const heard = hear('NTF_OPEN_APPOINT_DIALOG', 'REQ_SWITCH_BARREL');
    Game.onNtfAntiAddiction({ u: ME, t: 0, aa: false, wm: 500 });
    Game.onNtfAntiAddiction({ u: ME, t: 2, aa: true });
    expect(heard).toEqual([
      ['NTF_OPEN_APPOINT_DIALOG', -1],
      ['REQ_SWITCH_BARREL', 500],
      ['NTF_OPEN_APPOINT_DIALOG', 2],
    ]);
    expect(GameModel.myBoardInfo).toMatchObject({ antia: true, antiatype: 2, wm: 500 });
  });
});

test.each([
  [{ type: 2, loop: 3 }, 3, 1],
  [{ type: 4, loop: 0 }, 0, 1],
  [{ type: 2 }, 0, 1],
  [{ type: 6, loop: 1 }, 0, 0],
])('the broadcast %j is queued %i times, with %i updates of the view', (line, queued, told) => {
  const heard = hear('NTF_UPDATE_HORN');
  Game.onNtfHorn({ content: '大奖', ...line });
  const lines = Array.from({ length: 4 }, () => HallModel.getHorn()).filter(Boolean);
  expect([lines.length, heard.length]).toEqual([queued, told]);
  for (const each of lines) expect(each).toEqual({ content: '大奖', interval: 1, type: line.type });
});

test.each([
  [1, [], 1],
  [2, [5], 5],
  [3, [5], 0],
])('awards of activities are counted: type %i with %j', (type, quantity_list, by) => {
  const page = { id: 12, quantity: 1, audit: 0 } as ACTIVEPAGE;
  HallModel.activeListInfo = { activitys: [{ ...page }] };
  HallModel.carnivaListInfo = { activitys: [{ ...page }] };
  const heard = hear('NTF_UPDATE_RED_ROT');
  Game.onNtfActiveRedDot({ type, activityid_list: [12, 13], quantity_list });
  expect(HallModel.activeListInfo.activitys[0].quantity).toBe(1 + by);
  expect(HallModel.carnivaListInfo.activitys[0].quantity).toBe(1 + by);
  expect(heard.map(([, dot]: any) => dot.nType)).toEqual(by ? [7, 2] : []);
});

test('a new nobility level is announced after the open award has been closed', () => {
  const heard = hear('VIEW_OPEN_NOBILITY_UPGRADE_DIALOG', 'NTF_UPDATA_NOBLE_LEVEL');
  Game.onNtfNobility({ u: OTHER, l: 5, s: 0, v: 9, t: 1, cd: 0 });
  Game.onNtfNobility({ u: ME, l: 2, s: 0, v: 1000, t: 1, cd: 0 });
  mine().nobleInfo.level = 2;
  GameModel.awardTaskInfo = { c: 1 };
  advance(400);
  expect(names(heard)).toEqual(['NTF_UPDATA_NOBLE_LEVEL']);
  HallModel.checkPopEvent();
  expect(heard[1]).toEqual(['VIEW_OPEN_NOBILITY_UPGRADE_DIALOG', { type: 1, level: 2, before: 0 }]);
  expect([mine().nobleInfo.level, ViewModel.autoFireTime]).toEqual([2, 3600]);
  Game.onNtfNobility({ u: ME, l: 2, s: 1, v: 1000, t: 3, cd: 0 });
  advance(400);
  expect([heard.length, ViewModel.autoFireTime]).toEqual([3, 600]);
});

test('a new experience level updates the totals, even if there is no award to show', () => {
  const heard = hear('VIEW_OPEN_UPGRADE_AWARD');
  Game.onNtfExpUpgrade({ level: 3, exp: 70, final: { o: 15, ac: 2 } });
  expect([mine().exp, mine().conch, purse(ME).conch, HallModel.getMyPropNum('ac')]).toEqual([70, 15, 15, 2]);
  Game.onNtfExpUpgrade({ level: 4, exp: 90, incr: { ac: 1 }, final: {} });
  expect(heard).toEqual([['VIEW_OPEN_UPGRADE_AWARD', { level: 4, awardInc: { ac: 1 } }]]);
  expect(mine().conch).toBe(15);
});
