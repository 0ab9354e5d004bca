/*
 * Runs the hall scene against a game server in the same process, with the server's transports in
 * place of the network. Each test starts with a new game; enter then signs a guest in, fills the
 * models as a login would and loads the hall. From there the tests tap nodes, dispatch events or
 * change HallModel, and compare the texts on the screen or the events collected by hear. The
 * models and the connection are shared by all tests, which is why so much is reset before each
 * one.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { instantiate, type Node, now, Prefab, resources, scene, touch } from '#engine';
import { advance, find, key, tap, texts, until } from '#engine/testing';
import { FishController } from '#fish/Controllers/FishController';
import { HallScene } from '#fish/HallScene';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { TcpManager } from '#fish/Net/Socket/TcpManager';
import { WebManager } from '#fish/Net/Web/WebManager';
import { spoil } from '../support/backstage.ts';
import { closeDialogs } from '../support/player.ts';
import '#fish/index';
import { ENUM_SELF_LOCATION, KKUSERINFO } from '#main/Core/BaseDef';
import { DialogManager } from '#main/DialogManager';
import type { EventName } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { OnlineParams } from '#main/OnlineParams';
import { bootMain, hear } from '#main/testing';
import { DateUtil } from '#main/Util/DateUtil';
import type { ScriptedShell } from '#platform/scripted';
import { surroundings } from '#platform/surroundings';
import { plan } from '#server/boss/fight';
import { call, transports } from '#server/caller';
import type { Game } from '#server/game';
import { gameData } from '#server/room/fixture';
import { testGame } from '#server/testing';
import { modules } from '../../../client/resources/index.ts';
import Room1 from '../../../client/resources/prefab/hall/prefab_room_1.tsx';
import Room2 from '../../../client/resources/prefab/hall/prefab_room_2.tsx';
import Room3 from '../../../client/resources/prefab/hall/prefab_room_3.tsx';
import Room4 from '../../../client/resources/prefab/hall/prefab_room_4.tsx';

/** Tests the hall with the real server. */

const tcp = TcpManager.getInstance();
let game: Game;
let hall: HallScene;
let shell: ScriptedShell;

new FishController().register();
resources.add({ modules });
// Room resources and the scenes start, game and loading are left out, since the tests here stay in
// the hall.
beforeAll(() => resources.importAll(path => !/^(game\/room|scene\/(start|game|loading))/.test(path)));

beforeEach(() => {
  vi.restoreAllMocks();
  // The connection is closed first, so that the one from the previous test does not reach into the
  // new game.
  tcp.close();
  ({ shell } = bootMain());
  resources.add({ modules });
  // The server reads the engine's clock, so advance moves client and server together.
  game = testGame({ now, rooms: { data: gameData, company: false } }).game;
  Object.assign(surroundings, transports(game));
  WebManager.clear();
  DialogManager.reset();
  // A test below changes this index, and its value would carry over into the next test.
  FishStorageModel.lastPlayRoomIndex = 0;
  OnlineParams.inReview = false;
});

/** Signs in a guest with this multiple. The connection is open before the hall is shown. */
async function enter(multiple = 50, funs: object = {}): Promise<void> {
  const answer = call(game, 'POST', '/app/login/guest', { deviceId: 'device' });
  // the gift for new players would cover the hall
  game.world.user(answer.user_info.user_id)!.marks.registerGift = 1;
  // The multiple is set on the server as well as in the client's user info below, so that both
  // sides agree on which rooms are open.
  game.world.user(answer.user_info.user_id)!.multiple = multiple;
  // The reset has to come before the switches and the first-visit flag are written to HallModel.
  for (const model of [HallModel, GameModel, ViewModel]) model.reset();
  AccountModel.myUserInfo = Object.assign(new KKUSERINFO(), answer.user_info, { multiple });
  AccountModel.session = answer.session;
  // The switches given by the test are spread last and so win over those of the login.
  HallModel.saveHallSwitch({ funs: { ...answer.funs, ...funs } });
  HallModel.bFirstEnterHall = true;
  BaseModel.myLocation = ENUM_SELF_LOCATION.start;
  tcp.reset('ws://127.0.0.1:1');
  tcp.connect();
  advance(100);
  scene.load('hall');
  await until(() => scene.name === 'hall' && HallModel.roomList.length);
  hall = scene.root.get(HallScene)!;
  advance(1100);
}
/** Keeps the player in the hall: no further message reaches the server. */
const stay = () => void vi.spyOn(tcp, 'request').mockImplementation(() => {});
const card = (number: number): Node => find(`room_${number}`)!;
const locks = () => [1, 2, 3, 4].map(n => find('lock', card(n))!.active);

test('the rooms are loaded without an error if the login was faster than the hall', async () => {
  const heard = hear('NTF_SHOW_PROMPT', 'NTF_SHOW_TIP', 'VIEW_OPEN_COMMONERROR', 'VIEW_SHOW_LOGIN_TIP');
  await enter();
  // The default multiple of 50 opens the first room only; the second one begins at 100.
  expect(locks()).toEqual([false, true, true, true]);
  expect(texts(card(2))).toEqual(expect.arrayContaining(['沿海码头', '100-1000倍炮', '≥8万']));
  expect(hall.header.moneyBar.flatMap(bar => texts(bar))).toEqual(['4万', '0']);
  // Errors could also come late, so the hall has to stay quiet for another 15 seconds.
  advance(15_000);
  expect(heard).toEqual([]);
});

test('until the rooms arrive, their cards already show the right limits', async () => {
  await enter();
  // These cards are built straight from their prefabs and never get any room data, so their texts
  // are the ones written in the prefab.
  const early = [Room1, Room2, Room3, Room4].map(face => texts(scene.root.add(instantiate(new Prefab('', face)))));
  expect(early).toEqual([1, 2, 3, 4].map(number => texts(card(number))));
});

// The first card leads to room 3100 with a multiple of 50 and to room 1100 with 100. The second
// card needs 100, so 99 opens the dialog for unlocking instead.
test.each([
  [1, 50, {}, 'REQ_QUICK_SIGN_UP', 3100],
  [1, 100, {}, 'REQ_QUICK_SIGN_UP', 1100],
  [2, 99, {}, 'VIEW_OPEN_UNLOCK_ROOM', { room_id: 1101 }],
  [2, 100, {}, 'REQ_QUICK_SIGN_UP', 1101],
  [1, 50, { off: 1 }, 'NTF_SHOW_PROMPT', { text: '该房间暂未开放，敬请期待！' }],
] as const)(
  'card %d with multiple %d and room data %j raises %s, at most once a second',
  async (number, multiple, change, event, data) => {
    await enter(multiple);
    Object.assign(HallModel.roomList[number - 1], change);
    const heard = hear(event);
    // Without this, the request to sign up would reach the server. The event itself is still
    // raised and heard.
    stay();
    tap(card(number));
    // The second tap follows at once and must raise nothing, so the list below has a single entry.
    tap(card(number));
    expect(heard).toEqual([[event, typeof data === 'object' ? expect.objectContaining(data) : data]]);
  },
);

test('the sign-in button shows the new day at midnight', async () => {
  await enter();
  // The day is mocked instead of being reached by the clock, so the event alone has to make the
  // button read the day again.
  vi.spyOn(DateUtil, 'getCurrentDay').mockReturnValue(16);
  dispatchEvent('NTF_ONE_DAY_END');
  expect(hall.menu.signDay.text).toBe('16');
});

test('a card without a room shows a message; without any rooms, the player has to log in again', async () => {
  await enter();
  const heard = hear('NTF_SHOW_PROMPT', 'VIEW_SHOW_LOGIN_TIP');
  // With only the first room left, the third card has no data. That is a closed room for the
  // player, while an empty list counts as a broken login and also ends the connection.
  HallModel.roomList.length = 1;
  tap(card(3));
  HallModel.roomList = [];
  tap(card(2));
  expect(heard).toEqual([
    ['NTF_SHOW_PROMPT', { text: '该房间暂未开放，敬请期待！' }],
    ['VIEW_SHOW_LOGIN_TIP', null],
  ]);
  expect(tcp.getConnected()).toBe(false);
});

test('while the list of rooms is on its way, locked rooms look locked, and a tap asks the player to wait', async () => {
  // The latency of 700 ms opens a gap between the appearance of the hall and the arrival of the
  // list.
  Object.assign(surroundings, transports(game, 700));
  const heard = hear('VIEW_SHOW_LOGIN_TIP', 'VIEW_SHOW_RECONNECT');
  // The login is deliberately not awaited here, because the taps below have to happen while it is
  // still going on.
  const arrived = enter(100);
  await until(() => scene.name === 'hall' && card(1));
  advance(100);
  const early = locks();
  const prompts = hear('NTF_SHOW_PROMPT');
  // Each round taps the card and its tip, which makes eight prompts in four rounds. The limit of
  // one tap per second does not hold for this message.
  for (let i = 0; i < 4; i++) {
    expect(HallModel.roomList).toEqual([]);
    tap(card(1));
    tap(find('tip', card(1))!);
    advance(300);
  }
  expect(prompts).toHaveLength(8);
  expect(new Set(prompts.map(([, { text }]) => text))).toEqual(new Set(['房间正在准备，请稍候']));
  await arrived;
  // A multiple of 100 opens the first two rooms, and the locks must look the same before and after
  // the list arrives.
  expect([early, locks(), heard]).toEqual([[false, false, true, true], early, []]);
});

// A movement of 19 units is still a tap, and from 20 on it is a drag, even if it begins on a tip
// or on the prize pool.
test.each([
  ['room_1', 19, 1],
  ['room_1', 20, 0],
  ['tip', 20, 0],
  ['prize_pool', 20, 0],
])('a touch that begins on %s and moves by %d units counts as %d taps', async (name, way, times) => {
  await enter();
  stay();
  const heard = hear('REQ_QUICK_SIGN_UP', 'VIEW_OPEN_ROOM_DES_LAYER', 'VIEW_OPEN_PRIZE_POOL_DIALOG');
  const { x, y } = find(name)!.toWorld();
  touch.start(0, { x, y });
  touch.move(0, { x: x - way, y });
  touch.end(0, { x: x - way, y });
  expect(heard).toHaveLength(times);
  // More than a second passes, so the limit on taps can't swallow the next one. It has to count
  // again, which shows that the drag has left nothing blocked.
  advance(1100);
  tap(card(1));
  expect(heard).toHaveLength(times + 1);
});

test('all rooms are at their positions, whichever was played last', async () => {
  await enter();
  const places = () => [1, 4].map(number => card(number).x);
  const rest = places();
  // The first visit used index 0. The second one asks for the last card, yet the first and the
  // last card must both stay where they were.
  FishStorageModel.lastPlayRoomIndex = 3;
  await enter();
  expect(places()).toEqual(rest);
});

test('the list of rooms stays inside its background, which moves twice as far', async () => {
  await enter();
  const bg = find('hallBg')!;
  const at = () => [bg.x, card(1).x, find('badges')!.x];
  const rest = at();
  const drag = (dx: number) => {
    touch.start(0, { x: 640, y: 600 });
    touch.move(0, { x: 640 + dx, y: 600 });
    touch.end(0, { x: 640 + dx, y: 600 });
    return at();
  };
  // A drag by 10 units moves the cards and the badges by 10 and the background by 20.
  expect(drag(-10)).toEqual([rest[0] - 20, rest[1] - 10, rest[2] - 10]);
  const [end, ...cards] = drag(-900);
  // The drag by 900 units goes too far, so the background stops with its right edge at 640. The
  // cards have then moved by half of its way.
  expect(end + bg.width).toBeCloseTo(640);
  expect(cards[0] - rest[1]).toBeCloseTo((end - rest[0]) / 2);
  expect(drag(900)).toEqual(rest);
});

// ---- update, gift, guide, pop-ups

const GIFT = '/smallgame/welfare/register/info';
test.each([
  ['all responses arrive', 0, () => {}],
  ['the phone never responds to the check for updates', 10, () => shell.script('AppUpdateUtil.doCheckUpdate', {})],
  ['the request for the gift fails', 10, () => spoil(game, GIFT, 'refuse', 0, 9)],
])('the pop-ups of the day are requested once: %s', async (_, seconds, befall) => {
  befall();
  // Listening begins before the login, because the request may already be raised while the hall
  // loads.
  const heard = hear('WEB_GET_FORCED_POP_LIST');
  await enter();
  // The login has used up about 1300 ms, so 8700 ms are left of the 10 seconds. Without a delay
  // the difference would be negative, and Math.max turns it into 0.
  advance(Math.max(0, seconds * 1000 - 1300));
  expect(heard).toHaveLength(seconds ? 0 : 1);
  // In the disturbed cases the request must still come within the next 30 seconds, and in the
  // undisturbed case it must not come a second time.
  advance(30_000);
  expect(heard).toHaveLength(1);
});

test('a player with a reserved seat is only offered the way back to it', async () => {
  await enter();
  stay();
  const heard = hear('WEB_GET_FORCED_POP_LIST', 'REQ_QUICK_SIGN_UP');
  HallModel.locationInfo.room_id = 1101;
  dispatchEvent('NTF_SERVER_LOCATION');
  // This event would otherwise let the hall go on to its guide and pop-ups; the reserved seat has
  // to take precedence.
  dispatchEvent('NTF_HALL_GUIDE');
  // The way back is taken between 800 and 1000 ms after the events, and nothing may be raised
  // before.
  advance(800);
  expect(heard).toEqual([]);
  advance(200);
  expect(heard).toEqual([['REQ_QUICK_SIGN_UP', 1101]]);
});

// ---- bars

const BUTTONS: [name: string, multiple: number, event: EventName, data?: unknown][] = [
  ['shop', 50, 'WEB_GET_HALL_SHOP_INFO'],
  ['forge', 149, 'NTF_SHOW_PROMPT', { text: '炮台倍率达到150即可开启该功能' }],
  ['forge', 150, 'WEB_GET_FORGE_INFO', 1],
  ['active', 50, 'WEB_GET_ACTIVE_LIST_INFO', { isOpenDialog: true, type: 1 }],
  ['wealth', 49, 'NTF_SHOW_PROMPT', { text: '炮台倍率达到50即可开启该功能' }],
  ['wealth', 50, 'REQ_TASK_SCHEDULE', { area: 3 }],
  ['mail', 50, 'WEB_GET_MAIL_LIST_INFO', true],
  ['luckDraw', 49, 'NTF_SHOW_PROMPT', { text: '炮台倍率达到50即可开启该功能' }],
  ['luckDraw', 50, 'EVT_INNER_LINK', { nInnerType: 24 }],
  ['dailyGift', 50, 'EVT_INNER_LINK', { nInnerType: 20, nFstLevel: 4, nSndLevel: 14 }],
];
test.each(BUTTONS)(
  'button %s with multiple %d raises %s %j, or asks for a login without a connection',
  async (name, multiple, event, data = null) => {
    await enter(multiple);
    // Listening to the events of all buttons makes sure that the first one heard is the right one
    // and that no other button has reacted.
    const heard = hear(...new Set([...BUTTONS.map(([, , raised]) => raised), 'VIEW_SHOW_LOGIN_TIP' as const]));
    tap(find(name)!);
    expect(heard[0]).toEqual([event, data]);
    closeDialogs();
    tcp.close();
    // The array is emptied in place, since hear keeps adding to this same one.
    heard.length = 0;
    tap(find(name)!);
    expect(heard).toEqual([['VIEW_SHOW_LOGIN_TIP', null]]);
  },
);

test.each([
  [{}, 8],
  [{ rank: 0, activity: 0, exchange: 0, team: 0 }, 4],
])('with the switches %j, the bar has %d buttons next to the shop', async (funs, count) => {
  await enter(50, funs);
  const shown = find('boomList')!.children.filter(node => node.active && !['deck', 'boomBg', 'shop'].includes(node.name));
  // The buttons have to close up without gaps when some are switched off, each 128 units after the
  // one before.
  expect(shown.map(node => node.x - shown[0].x)).toEqual(Array.from({ length: count }, (_, i) => 128 * i));
  // The background is 295 wide for one button and grows by 120 for each further one: 1135 for
  // eight, 655 for four.
  expect(find('boomBg')!.width).toBe(295 + 120 * (count - 1));
});

test('the red dot of the fortune button is lit while one of its features has an award, and only after it was unlocked', async () => {
  await enter(100);
  const tell = (nType: number, isShow: boolean) => {
    dispatchEvent('NTF_UPDATE_RED_ROT', { nType, isShow });
    return hall.dots.wealthRedRot.active;
  };
  const [dailyTask, wish, fishing] = [1, 3, 5];
  // The other possible awards are cleared, so that only the reported feature can light the dot.
  HallModel.dailyTaskInfo.normal = [];
  HallModel.fishingInfo = { sites: [], free: false };
  expect(tell(wish, true)).toBe(true);
  expect(tell(dailyTask, false)).toBe(false);
  HallModel.fishingInfo = { sites: [], free: true };
  // The daily task reports no award, but the free fishing lights the dot all the same. With free
  // set to false, the same report has just put it out.
  expect(tell(dailyTask, false)).toBe(true);
  // The button needs a multiple of 50, so at 49 even a reported award leaves the dot dark.
  await enter(49);
  expect(tell(fishing, true)).toBe(false);
});

test('the menu opens or closes as the last tap says', async () => {
  await enter();
  const functions = find('topFuncLayout')!;
  tap(find('selectBtn')!);
  advance(300);
  // Two taps follow each other without any time between them, so the second must win over a
  // movement that has just begun.
  tap(find('selectBtn')!);
  tap(find('selectBtn')!);
  advance(1000);
  // Closed means that the functions are hidden and the right edge of the menu is at -40, off the
  // screen. When open, its left edge is at 40.
  expect([functions.active, Math.round(find('selectBg')!.x + find('selectBg')!.width)]).toEqual([false, -40]);
  tap(find('selectBtn')!);
  advance(1000);
  expect([functions.active, Math.round(find('selectBg')!.x)]).toEqual([true, 40]);
});

test('the back key closes a dialog; without one, it reminds the player of open awards and then leaves', async () => {
  await enter();
  const heard = hear('NTF_QUIT_GAME', 'WEB_GET_FISHING_INFO');
  // The free fishing is the only award left open, so the reminder can lead to nothing else.
  HallModel.activeListInfo = null;
  HallModel.dailyTaskInfo.normal = [];
  HallModel.fishingInfo = { sites: [], free: true };
  key('back');
  advance(500);
  expect(texts()).toContain('任性不领');
  // The reminder is itself a dialog, so the second press only closes it, and the game is not left.
  key('back');
  advance(100);
  expect([texts().includes('任性不领'), heard.length]).toEqual([false, 0]);
  key('back');
  advance(500);
  tap(find('yes')!);
  expect(heard).toEqual([['WEB_GET_FISHING_INFO', false]]);
  closeDialogs();
  // The shift key works like the back key here. This time the award is declined, which leaves the
  // game.
  key('shift');
  advance(500);
  tap(find('no')!);
  expect(heard.at(-1)).toEqual(['NTF_QUIT_GAME', null]);
});

// ---- badges

test('the prize pool counts up to the server’s amount, which is requested every 5 s', async () => {
  await enter();
  const shown = () => texts(find('prize_pool')!)[0];
  dispatchEvent('NTF_UPDATE_HALL_POOL', 1_000_000);
  advance(1000);
  dispatchEvent('NTF_UPDATE_HALL_POOL', 1_000_350);
  advance(100);
  // After 100 ms the counter has covered less than 100 of the 350, and it shows a multiple of ten.
  // After 600 ms it must have arrived at the exact amount.
  expect(shown()).toMatch(/^1,000,0\d0$/);
  advance(500);
  expect(shown()).toBe('1,000,350');
  const asked = hear('REQ_HALL_POOL_INFO');
  advance(10_000);
  expect(asked).toHaveLength(2);
});

test('until the server answers, the badges show no numbers, and they don’t move when it does', async () => {
  await enter();
  // The login has already brought an amount, and the hall would show it at once when it is loaded
  // again.
  HallModel.prizePoolNum = 0;
  stay();
  scene.load('hall');
  advance(1000);
  expect([texts(find('prize_pool')!), find('boss_panel')!.active]).toEqual([[], false]);
  // The badge of the boss appears next to the prize pool later on, and the box is kept to prove
  // that this does not push the pool aside.
  const before = find('prize_pool')!.worldBox();
  dispatchEvent('NTF_UPDATE_HALL_WORLD_BOSS_TIME', 125);
  advance(100);
  expect([find('prize_pool')!.worldBox(), find('boss_panel')!.active]).toEqual([before, true]);
  dispatchEvent('NTF_UPDATE_HALL_POOL', 1_000_000);
  expect(texts(find('prize_pool')!)).toEqual([]);
});

test('the badge of the sea god shows the right countdown', async () => {
  await enter();
  // The server gets the same time as the event, so that a later answer from it does not contradict
  // the countdown.
  plan(game.world.rooms.world, now() + 125_000);
  dispatchEvent('NTF_UPDATE_HALL_WORLD_BOSS_TIME', 125);
  const shown = () => texts(find('boss_panel')!);
  expect(shown()).toEqual(['02:05后海神降临']);
  // Of the 125 seconds 59.7 are left now, which are rounded up to 01:00.
  advance(65_300);
  expect(shown()).toEqual(['01:00后海神降临']);
  advance(60_000);
  expect(shown()).toEqual(['世界首领交战中']);
});

test('a recommendation from a room is requested once in the hall', async () => {
  const heard = hear('WEB_GET_EXCHANGE_RECOMMEND');
  const back = (): void => {
    scene.load('hall');
    advance(1000);
  };
  await enter();
  ViewModel.showExRecommend = true;
  back();
  // The first return uses up the recommendation, so the second one must not ask again.
  back();
  expect(heard).toHaveLength(1);
});
