/*
 * Pins down the exact text that requests put on the wire: the message id followed directly by the
 * JSON body. The `send` method of the shared session is replaced, so frames land in `sent` instead
 * of going out. The setup fills the models with a player and a table, because many requests take
 * missing fields from there. The table of cases covers single requests; the tests after it cover a
 * stored boss award and the events for the waiting layer.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AccountModel } from '#main/Models/AccountModel';
import { hear } from '#main/testing';
import { KKSTARTGAMEINFO } from '../../Core/AppDef.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { ProtocolDef as ID } from './ProtocolDef.ts';
import { TcpManager } from './TcpManager.ts';

/**
 * The manager is one shared object, so replacing `send` on it affects the requests of all tests
 * here.
 */
const tcp = TcpManager.getInstance();
let sent: string[];

beforeEach(() => {
  // A new list for each test keeps earlier frames out of the comparison. The replaced `send` looks
  // up the variable when it is called, so it writes to the current list.
  sent = [];
  vi.spyOn(tcp, 'send').mockImplementation(frame => void sent.push(frame));
  // This id turns up as `"u":7` wherever a call names no other player; the robot cases pass 8 to
  // override it.
  AccountModel.myId = 7;
  GameModel.startGameInfo = Object.assign(new KKSTARTGAMEINFO(), { room_id: 1100, table_id: 3, seat_no: 2, team_id: 9 });
  // Without an award, request 3 has only `a` in its body. The reset also removes the award that a
  // later test stores.
  HallModel.worldBossAward = null;
});

/**
 * The hit requests rename `bul` to `b` and `fishId` to `i`. The null in `g` has to stay in the
 * body, while fields without a value are left out.
 */
const blast = { bul: 4, fishId: 8, pt: { x: 1, y: 2 }, g: null };

// Bodies are compared as strings, so the order of the keys counts too: the ship call passes `a,
// id, t, f`, but `a, f, t, id` is expected.
test.each<[string, () => void, ID, string]>([
  ['the list of rooms', () => tcp.sendRoomList(), ID.MSGID_SMALL_GAME_QX_ROOM_LIST, '{"group_id":1000}'],
  ['joining the player’s table', () => tcp.sendJoinTable(), ID.MSGID_SMALL_GAME_QX_JOIN_TABLE, '{"table_id":3,"seat_no":2}'],
  ['leaving the player’s table', () => tcp.sendQuit(), ID.MSGID_SMALL_GAME_QX_QUIT, '{"room_id":1100,"table_id":3}'],
  ['the tasks of an area', () => tcp.sendTaskSchedule({ area: 3 }), ID.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, '{"area":3}'],
  [
    'the tasks of a room',
    () => tcp.sendTaskSchedule({ area: 1, room_id: 5 }),
    ID.MSGID_SMALL_GAME_QX_TASK_SCHEDULE,
    '{"area":1,"room_id":5}',
  ],
  ['the player’s multiple', () => tcp.sendSwitchBarrel(50), ID.MSGID_FISH_GAME_SWITCH_BARREL, '{"m":50,"u":7}'],
  ['a robot’s multiple', () => tcp.sendSwitchBarrel({ m: 50, u: 8 }), ID.MSGID_FISH_GAME_SWITCH_BARREL, '{"m":50,"u":8}'],
  ['a player who has chips again', () => tcp.sendMyIsBankrupt(false), ID.MSGID_FISH_GAME_BANKRUPT, '{"b":false,"u":7}'],
  ['the player’s lock-on skill', () => tcp.sendLockSkill(), ID.MSGID_FISH_GAME_SKILL_LOCK, '{"u":7}'],
  ['a robot’s lock-on skill', () => tcp.sendLockSkill(8), ID.MSGID_FISH_GAME_SKILL_LOCK, '{"u":8}'],
  [
    'the target of a warhead',
    () => tcp.sendSwitchWarhead({ t: 2, p: { x: 1, y: 2 }, state: 1 }),
    ID.MSGID_FISH_GAME_SWITCH_WARHEAD,
    '{"t":2,"l":{"x":1,"y":2},"u":7}',
  ],
  [
    'returning to the turret',
    () => tcp.sendSwitchWarhead({ t: 2, state: 2, u: 8 }),
    ID.MSGID_FISH_GAME_SWITCH_WARHEAD,
    '{"t":2,"state":2,"u":8}',
  ],
  ['choosing the first box', () => tcp.sendReqLuckyCat(), ID.MSGID_FISH_GAME_LUCKY_CAT, '{"o":1}'],
  ['choosing no box', () => tcp.sendReqLuckyCat(0), ID.MSGID_FISH_GAME_LUCKY_CAT, '{"o":0}'],
  ['a missing boss award', () => tcp.sendWorldBossStoneAward(3), ID.MSGID_FISH_GAME_WORLD_BOSS, '{"a":3}'],
  ['the list of ships', () => tcp.sendPirateShip({ a: 0, id: 9 }), ID.MSGID_FISH_GAME_PIRATE_SHIP, '{"a":0}'],
  ['choosing a ship', () => tcp.sendPirateShip({ a: 3, id: 9 }), ID.MSGID_FISH_GAME_PIRATE_SHIP, '{"a":3,"id":9}'],
  [
    'fish that a ship has hit',
    () => tcp.sendPirateShip({ a: 2, id: 9, t: 0.3, f: [1] }),
    ID.MSGID_FISH_GAME_PIRATE_SHIP,
    '{"a":2,"f":[1],"t":0.3,"id":9}',
  ],
  ['a fish that was hit', () => tcp.sendHitFish(blast), ID.MSGID_FISH_GAME_HIT_FISH, '{"b":4,"i":8,"pt":{"x":1,"y":2},"g":null}'],
  [
    'a fish that a robot has hit',
    () => tcp.sendRobotHitFish({ ...blast, id: 8 }),
    ID.MSGID_FISH_GAME_HIT_REPORT,
    '{"u":8,"b":4,"i":8,"pt":{"x":1,"y":2},"g":null}',
  ],
  ['a report without fish', () => tcp.sendReportFish(), ID.MSGID_FISH_GAME_REPORT_FISH, '{}'],
])('the request for %s is correct', (_, ask, id, body) => {
  ask();
  // Comparing the whole list also proves that one call sends exactly one frame.
  expect(sent).toEqual([`${id}${body}`]);
});

// Only request 3 carries the stored award; request 2 sends just its number. The contents stay the
// same, but `w` is written before `f`, although it is stored after it.
test('the boss award is sent back to the server unchanged', () => {
  HallModel.worldBossAward = { f: { c: 9 }, w: { c: 1 } };
  tcp.sendWorldBossStoneAward(2);
  tcp.sendWorldBossStoneAward(3);
  const id = ID.MSGID_FISH_GAME_WORLD_BOSS;
  expect(sent).toEqual([`${id}{"a":2}`, `${id}{"a":3,"w":{"c":1},"f":{"c":9}}`]);
});

// Kind 0 is a real kind of waiting layer and must not be mistaken for none, hence the two zeros in
// the expected list.
test('requests that change the scene show the waiting layer', () => {
  const shown = hear('NTF_WAITING_SHOW');
  tcp.sendJoinTable();
  tcp.sendGetTeamRoomList(0);
  tcp.sendCreateTeamRoom(2100);
  expect(shown.map(([, kind]) => kind)).toEqual([2, 0, 0]);
});
