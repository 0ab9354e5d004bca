/*
 * Runs the socket client against a game server and checks the login, lost connections, a login
 * elsewhere and the first shot in a room. The setup connects both sides through the server's
 * transports, turns request events into socket messages and hosts the reconnect overlay. A test
 * logs in, lets time pass for both sides and then reads the models, the visible texts or the
 * recorded events. The TcpManager is shared by the tests, so the setup has to close and reset it
 * first.
 */
import { beforeEach, expect, test } from 'vitest';
import { Node, now, scene, timers } from '#engine';
import { advance, bootEngine, tap, texts } from '#engine/testing';
import { ReconnectLayer } from '#fish/Common/ReconnectLayer';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { socketRoutes, TcpManager } from '#fish/Net/Socket/TcpManager';
import { ENUM_SELF_LOCATION, KKUSERINFO } from '#main/Core/BaseDef';
import type { EventName } from '#main/Event/EventTable';
import { addListener, dispatchEvent, removeAllListeners } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { install } from '#platform';
import reconnectLayer from '#res/prefab/common/prefab_reconnect_layer';
import { call, enter, transports } from '#server/caller';
import type { Game } from '#server/game';
import { gameData } from '#server/room/fixture';
import { testGame } from '#server/testing';

/** Tests the connection and its handlers with the real server in the same process. */

const tcp = TcpManager.getInstance();
let game: Game;
/**
 * One owner object for each listener, so that the next setup can remove exactly the listeners
 * added here.
 */
let ears: object[] = [];
let heard: [EventName, unknown][];

/**
 * Records the event before act runs, so an event that act raises comes later in the list.
 */
function hear(name: EventName, act?: (data: any) => void): void {
  const ear = {};
  ears.push(ear);
  const note = (data: unknown) => {
    heard.push([name, data]);
    act?.(data);
  };
  addListener(name, event => note(event.getUserData()), ear);
}
/**
 * Returns the data in the order of the events. A name that was never passed to hear gives an empty
 * list, even if the event was raised.
 */
const heardOf = (name: EventName) => heard.filter(([other]) => other === name).map(([, data]) => data);

/** Advances the time of client and server. */
function pass(ms: number): void {
  // Small steps let client and server answer each other on the way. For 250 ms, the steps are 100,
  // 100 and 50, with a server tick after each.
  for (let left = ms; left > 0; left -= 100) {
    advance(Math.min(left, 100));
    game.tick();
  }
}

/** Shows the overlay like the scenes do. A new one replaces the old one. */
function hostOverlay(): void {
  let overlay: Node | null = null;
  // Without an open overlay, this does nothing, so it can also run before the first one is shown.
  const close = () => {
    overlay?.destroy();
    overlay = null;
  };
  hear('VIEW_CLOSE_RECONNECT', close);
  hear('VIEW_SHOW_RECONNECT', () => {
    close();
    overlay = reconnectLayer();
    scene.root.add(overlay);
  });
}

function logIn(device = 'device'): void {
  // Asks the server directly, without the client's web requests. The account must be stored before
  // connect, which gets no account as an argument.
  const answer = call(game, 'POST', '/app/login/guest', { deviceId: device });
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), answer.user_info);
  AccountModel.session = answer.session;
  tcp.reset('ws://127.0.0.1:1');
  tcp.connect();
}

beforeEach(() => {
  tcp.close();
  tcp.resetReconnectTime();
  for (const ear of ears) removeAllListeners(ear);
  ears = [];
  bootEngine();
  heard = [];
  for (const model of [HallModel, GameModel, ViewModel]) model.reset();
  // The server reads the client's clock, so advancing the engine also moves the time on the
  // server.
  game = testGame({ now, rooms: { data: gameData, company: false } }).game;
  // Runs the delays of the transports on engine timers, and returns a function that cancels the
  // delay.
  const after = (ms: number, fn: () => void) => {
    const handle = timers.after(ms, fn);
    return () => timers.stop(handle);
  };
  install({ ...transports(game), after });
  // Makes a dispatched request event reach the server, and records it as well.
  for (const [event, send] of socketRoutes) hear(event, send);
  hostOverlay();
  // These are only recorded. Without this, the checks for an empty list would pass even if the
  // event had been raised.
  for (const name of ['EVT_SCENE_CHANGE', 'VIEW_SHOW_LOGIN_TIP', 'NTF_SHOW_PROMPT', 'NTF_GOTO_GAME'] as const) hear(name);
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
});

test('the login fills the hall', () => {
  logIn();
  pass(100);
  expect(HallModel.roomList.map(room => room.room_name)).toContain('渔村港湾');
  expect(HallModel.getNextMul(50)).toBe(70);
  expect(HallModel.prizePoolNum).toBeGreaterThan(0);
});

test('a hall that opens after the login knows that it has to request the rooms', () => {
  // In the hall, the login brings the rooms by itself. From the start scene, it leaves the list
  // empty until sendRoomList is called.
  BaseModel.myLocation = ENUM_SELF_LOCATION.start;
  logIn();
  pass(100);
  expect(HallModel.roomList).toEqual([]);
  expect(tcp.loggedIn).toBe(true);
  tcp.sendRoomList();
  pass(100);
  expect(HallModel.roomList).not.toEqual([]);
});

test('an idle connection stays open on both sides', () => {
  logIn();
  pass(60_000);
  expect(game.world.links.size).toBe(1);
  expect(heardOf('VIEW_SHOW_RECONNECT')).toEqual([]);
});

test('a lost connection is restored behind the overlay', () => {
  logIn();
  pass(100);
  // Blocked before the drop, so that the first attempts to reconnect fail. The overlay is still
  // absent after 1.5 s, shows 9秒 after 3.5 s and is gone after 7 s, when the server has been
  // reachable for 2 s.
  game.world.faults.blockedUntil = now() + 5000;
  game.world.links.get(AccountModel.myId)!.drop();
  pass(1500);
  expect(texts()).toEqual([]);
  pass(2000);
  expect(texts()).toEqual(['正在重新连接网络....', '9秒']);
  pass(3500);
  expect(texts()).toEqual([]);
  expect([tcp.getConnected(), tcp.loggedIn, tcp.getReconnectTime()]).toEqual([true, true, 0]);
  expect(heardOf('VIEW_SHOW_RECONNECT')).toHaveLength(1);
  pass(30_000);
  expect(game.world.links.size).toBe(1);
});

test.each([
  ['in the hall', ENUM_SELF_LOCATION.hall, 'VIEW_SHOW_LOGIN_TIP', null],
  ['in a room', ENUM_SELF_LOCATION.game, 'EVT_SCENE_CHANGE', 'hall'],
] as const)('after 13 s without the server %s (location %i), %s is raised', (_, place, event, data) => {
  logIn();
  pass(100);
  BaseModel.myLocation = place;
  game.world.faults.blockedUntil = Number.POSITIVE_INFINITY;
  game.world.links.get(AccountModel.myId)!.drop();
  // Stops just before the limit of 13 s. The next 300 ms lead to 13.2 s and cross it.
  pass(12_900);
  expect(heardOf(event)).toEqual([]);
  expect(texts()).toContain('0秒');
  pass(300);
  expect(heardOf(event)).toEqual([data]);
  expect(texts()).toEqual([]);
  // The server can be reached again, but the client has given up: 10 s later, there is still no
  // link.
  game.world.faults.blockedUntil = 0;
  pass(10_000);
  expect(game.world.links.size).toBe(0);
});

test('nothing below the overlay can be touched, and a second one replaces it', () => {
  logIn();
  pass(100);
  let taps = 0;
  const below = new Node();
  below.setSize(2560, 1440);
  below.on('start', () => taps++);
  scene.root.add(below);
  scene.root.on('start', () => taps++);
  // Without an overlay, this tap counts twice, once for the node below and once for the root. The
  // tap under the overlay must leave the counter at 2.
  tap({ x: 9, y: 9 });
  dispatchEvent('VIEW_SHOW_RECONNECT');
  dispatchEvent('VIEW_SHOW_RECONNECT');
  tap({ x: 9, y: 9 });
  expect(taps).toBe(2);
  // This is a number of attempts, not a duration: two events make 2, and a restored connection
  // sets it back to 0.
  expect(tcp.getReconnectTime()).toBe(2);
  expect(scene.root.children.flatMap(node => node.get(ReconnectLayer) ?? [])).toHaveLength(1);
  pass(3000);
  expect([game.world.links.size, tcp.getReconnectTime()]).toEqual([1, 0]);
});

test('a login elsewhere ends this one permanently', () => {
  logIn();
  pass(100);
  enter(game);
  // Longer than the 13 s limit for reconnecting, so an attempt to get back in would have shown up
  // by now.
  pass(20_000);
  expect(AccountModel.repeatLogin).toBe(true);
  expect(heardOf('EVT_SCENE_CHANGE')).toEqual(['hall']);
  expect(heardOf('VIEW_SHOW_RECONNECT')).toEqual([]);
  expect(tcp.getConnected()).toBe(false);
});

test('a room has a seat, a clock and fish, and a shot has its price', () => {
  // as the loading scene and the room do
  hear('EVT_SCENE_CHANGE', name => name === 'loading' && dispatchEvent('REQ_JOIN_TABLE'));
  logIn();
  pass(100);
  // Takes two steps: the answer raises the change to the loading scene, and the listener above
  // then asks for the table.
  dispatchEvent('REQ_QUICK_SIGN_UP', HallModel.roomList[0].room_id);
  pass(200);
  const { myId, myUserInfo } = AccountModel;
  expect(BaseModel.myLocation).toBe(ENUM_SELF_LOCATION.game);
  expect(GameModel.myBoardInfo.player_id).toBe(myId);
  expect(GameModel.userList.get(myId)?.seatId).toBe(GameModel.myRealSeat);
  expect(GameModel.mapInfo.id).toBeGreaterThan(0);
  expect(GameModel.mapInfo.fishs.length).toBeGreaterThan(0);
  const clock = GameModel.passTime;
  pass(1000);
  // With 0 digits, the difference may deviate from 1000 by less than 0.5 ms.
  expect(GameModel.passTime - clock).toBeCloseTo(1000, 0);

  dispatchEvent('REQ_EXCHANGE_CHIP', 5000);
  pass(100);
  expect(myUserInfo.chip).toBe(5000);
  // A shot costs the multiplier times the power. Both copies of the chips, in the list of users
  // and in the player's own data, must drop by this amount.
  const price = GameModel.myCurMul * GameModel.myCurPow;
  const bullet = { a: 0, b: 1, i: null, x: 0, y: 1, aoe: 0, s: 1000, other: -1, d: -1, penetration: 0 };
  dispatchEvent('REQ_SHOT_BULLET', [GameModel.getShotData(myId, [bullet])]);
  pass(100);
  expect(GameModel.userList.get(myId)?.userInfo.chip).toBe(5000 - price);
  expect(myUserInfo.chip).toBe(5000 - price);
});
