import { beforeEach, expect, test } from 'vitest';
import { scene } from '#engine';
import { after, hide } from '#engine/testing';
import { openShop } from '#fish/Common/entrances';
import { ENUM_SHOP_TYPE } from '#fish/Core/AppDef';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { isIn } from '#fish/Models/whereabouts';
import { TcpManager } from '#fish/Net/Socket/TcpManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { line } from '#main/Net/Web/unanswered';
import { surroundings } from '#platform/surroundings';
import { gainNobility, nobleRecord } from '#server/account/nobility';
import { call } from '#server/caller';
import { payOrder } from '#server/shop/pay';
import { SEA } from '../support/atTable.ts';
import { spoil } from '../support/backstage.ts';
import { press, sees, unplug } from '../support/player.ts';
import { startVisitor, type Visitor } from '../support/visitor.ts';

/** Tests lost responses. The server may still have processed the request. */

let me: Visitor;
beforeEach(async () => {
  me = await startVisitor();
});

const caughtUp = () => me.until(() => !line.held, 10);

test.each([
  ['lost', '网络连接错误, 请切换网络重试'],
  ['garbled', '奇怪的错误发生了'],
] as const)(
  'if the response to a purchase is %s, the player sees an error and then the new balance, and nothing is paid twice',
  async (kind, told) => {
    const buy = async (): Promise<void> => {
      await me.tap('20贝壳');
      await me.tap('兑换');
    };
    me.own({ b: 50_000, o: 0 });
    openShop(ENUM_SHOP_TYPE.shell);
    await me.see('商 城');
    spoil(me.game, '/smallgame/buyconchbybean', kind);
    spoil(me.game, '/smallgame/refresh', 'lost', 0, 2);
    await buy();
    await me.see(told);
    expect([me.has('b'), me.has('o'), AccountModel.myUserInfo.conch]).toEqual([40_000, 20, 0]);
    // until the client has reloaded the player's data, another tap buys nothing
    await buy();
    expect(me.has('o')).toBe(20);
    await caughtUp();
    expect([AccountModel.myUserInfo.bean, AccountModel.myUserInfo.conch]).toEqual([40_000, 20]);
    await buy();
    await me.see('兑换成功');
    expect(me.has('o')).toBe(40);
  },
);

const ORDER = '/app/pay/xiaomi/get-order';
const ARRIVED = '您的充值已经到账，感谢购买。';

/** States of the connection in which the server can't report a payment. */
const GONE: [string, string, string, () => void][] = [
  ['is lost', 'naskohd_dou6', '首购赠送12万', () => me.game.world.links.get(me.id)!.drop()],
  ['gets no more data', 'naskohd_dou12', '首购赠送24万', () => (me.game.world.faults.mutedUntil = me.game.world.now() + 30_000)],
];

test.each(GONE)(
  'a payment in the background is announced on return, even if the connection %s',
  async (_, productId, bonus, befall) => {
    me.own({ b: 1000 });
    openShop(ENUM_SHOP_TYPE.bean);
    await me.see(bonus);
    const order = { userid: AccountModel.myId, session: AccountModel.session, productId };
    const arrivals = me.hear('NTF_APP_PURCHASE_SUCCESS');
    befall();
    payOrder(me.game.world, call(me.game, 'GET', ORDER, order).orderid);
    hide(20_000);
    await me.see(ARRIVED, 3);
    await me.until(() => !sees(bonus));
    await me.until(() => HallModel.getMyNobleLevel() === me.record.noble.l, 20);
    await caughtUp();
    expect([AccountModel.myUserInfo.bean, arrivals.length]).toEqual([me.has('b'), 1]);
  },
);

test('shots during the update of the player’s data are not lost', async () => {
  await me.enter(1100);
  me.pass(2000);
  spoil(me.game, '/smallgame/warhead/pool', 'lost');
  dispatchEvent('WEB_GET_WARHEAD_POOL_INFO');
  // the response is created now but arrives 900 ms later, when its balance is outdated
  spoil(me.game, '/smallgame/refresh', 'slow', 900);
  me.pass(1100);
  const [before] = me.money();
  me.hold(SEA, 200);
  await caughtUp();
  const [now, ...shown] = me.money();
  expect(now).not.toBe(before);
  expect(shown).toEqual([now, now]);
});

test('the daily tasks are loaded even if the connection opens after the hall', async () => {
  const { socket } = surroundings;
  surroundings.socket = (address, events) => {
    let line: ReturnType<typeof socket> | null = null;
    const stop = after(1500, () => (line = socket(address, events)));
    return { send: text => line?.send(text), close: () => (line ? line.close() : stop()) };
  };
  dispatchEvent('EVT_SCENE_CHANGE', 'start');
  await me.until(() => scene.name === 'start');
  await me.until(() => scene.name === 'hall', 20);
  expect(TcpManager.getInstance().getConnected()).toBe(false);
  await me.until(() => HallModel.dailyTaskInfo.normal.length);
  surroundings.socket = socket;
});

test('the list of turrets is updated after connection problems', async () => {
  await me.enter(1100);
  me.press(me.aim(me.id).from);
  await me.tap('换炮');
  await me.see('经典火炮');
  me.dev('turret', { skin: 5 });
  dispatchEvent('NTF_CAUGHT_UP');
  await me.see('金猪贺岁');
});

test('a frozen noble who pays while disconnected gets the privileges back after the reconnect', async () => {
  me.dev('noble', { exp: 10_000 });
  await me.see('查看特权');
  await me.closeAll();
  me.dev('noble-freeze');
  await me.until(() => HallModel.getMyNobleState());
  me.game.world.links.get(me.id)!.drop();
  gainNobility(me.game.world, me.record, 10, true);
  await me.until(() => !HallModel.getMyNobleState(), 20);
  expect(HallModel.nobleFreezeRemainTime).toBeGreaterThan(29 * 86_400);
});

test('a noble who pays while the player’s data is on its way keeps the privileges and the coins', async () => {
  me.dev('noble', { exp: 10_000 });
  await me.see('查看特权');
  await me.closeAll();
  me.dev('noble-freeze');
  await me.until(() => HallModel.getMyNobleState());
  spoil(me.game, '/smallgame/refresh', 'slow', 3000);
  dispatchEvent('WEB_RENEW_PLAYER');
  const order = { userid: AccountModel.myId, session: AccountModel.session, productId: 'naskohd_coin6' };
  payOrder(me.game.world, call(me.game, 'GET', ORDER, order).orderid);
  await me.wait(5);
  expect([HallModel.getMyNobleState(), AccountModel.myUserInfo.coin]).toEqual([false, me.has('d')]);
});

test.each([
  ['has paid again keeps the privileges', false, 0],
  ['has not paid again loses the privileges and has the normal auto fire', true, 600],
])('a noble who %s when the old term ends', async (_, frozen, autoFire) => {
  me.dev('noble', { exp: 1_000_000 });
  await me.see('查看特权');
  const before = ViewModel.autoFireTime;
  if (frozen) nobleRecord(me.record).until = me.game.world.time() + 2000;
  HallModel.nobleFreezeRemainTime = 2;
  await me.wait(5);
  expect([HallModel.getMyNobleState(), ViewModel.autoFireTime]).toEqual([frozen, autoFire || before]);
  expect(HallModel.nobleFreezeRemainTime > 29 * 86_400).toBe(!frozen);
});

test.each([
  ['the data was reloaded', () => {}],
  ['the player taps the button', () => press('确认')],
  [
    'the player taps the button while the request is already repeated',
    async () => {
      spoil(me.game, '/smallgame/refresh', 'slow', 500, 2);
      await me.wait(0.8);
      press('确认');
    },
  ],
  [
    'reconnecting has failed',
    async () => {
      const restore = unplug();
      me.game.world.links.get(me.id)!.drop();
      await me.until(() => scene.name === 'hall', 20);
      restore();
    },
  ],
])('if the response is lost when leaving a room, the player gets to the hall as soon as %s', async (_, act) => {
  await me.enter(1100);
  const exits = me.hear('NTF_QUIT_GAME');
  const changes = me.hear('EVT_SCENE_CHANGE');
  spoil(me.game, '/smallgame/refresh', 'lost');
  dispatchEvent('REQ_QUIT_GAME');
  await me.see('网络连接错误, 请切换网络重试');
  await act();
  await me.until(() => scene.name === 'hall');
  await me.wait(5);
  expect([exits.length, changes.length, sees('网络连接错误, 请切换网络重试')]).toEqual([0, 1, false]);
});

test.each([
  ['taps the exit again', () => me.tap('btn_exit')],
  [
    'loses the connection',
    async () => {
      spoil(me.game, '/smallgame/refresh', 'slow', 4500);
      await me.until(() => !me.game.world.faults.paths.size);
      me.game.world.links.get(me.id)!.drop();
    },
  ],
])('a player who %s before the server has answered leaves once', async (_, act) => {
  me = await startVisitor({ latency: 500 });
  await me.enter(1100);
  const changes = me.hear('EVT_SCENE_CHANGE');
  dispatchEvent('REQ_GAME_FISH_METRIC');
  await me.tap('btn_exit');
  await act();
  await me.until(() => scene.name === 'hall');
  await me.wait(2);
  expect(changes.length).toBe(1);
});

test('if the connection is lost during a request of the hall, nothing covers the hall or the message that follows', async () => {
  me = await startVisitor({ latency: 500 });
  const drop = (): void => me.game.world.links.get(me.id)!.drop();
  const reconnections = me.hear('NTF_RECONNECT_SUCCESS');
  me.press('team');
  drop();
  await me.until(() => reconnections.length);
  await me.tap('team');
  await me.see('限时免费创建', 3);
  me.press('create');
  const restore = unplug();
  drop();
  await me.see('您的网络太差了，重新登录试试吧', 14);
  restore();
  press('登录');
  await me.until(() => scene.name === 'hall' && TcpManager.getInstance().loggedIn, 5);
});

test('a player who returns to the hall because the table answers too late has also left it on the server', async () => {
  me = await startVisitor({ latency: 1100 });
  await me.until(() => HallModel.roomList.length);
  const changes = me.hear('EVT_SCENE_CHANGE');
  dispatchEvent('REQ_QUICK_SIGN_UP', 1100);
  await me.wait(20);
  expect(changes.map(([, name]) => name)).toEqual(['loading', 'game', 'hall']);
  expect([me.game.world.rooms.location(me.id), isIn('hall')]).toEqual([undefined, true]);
});
