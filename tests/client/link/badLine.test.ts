import { beforeEach, expect, test } from 'vitest';
import { scene } from '#engine';
import { after, hide } from '#engine/testing';
import { openShop } from '#fish/Common/entrances';
import { ENUM_SHOP_TYPE } from '#fish/Core/AppDef';
import { HallModel } from '#fish/Models/HallModel';
import { TcpManager } from '#fish/Net/Socket/TcpManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { line } from '#main/Net/Web/unanswered';
import { surroundings } from '#platform/surroundings';
import { call } from '#server/caller';
import { payOrder } from '#server/shop/pay';
import { SEA } from '../support/atTable.ts';
import { spoil } from '../support/backstage.ts';
import { sees } from '../support/player.ts';
import { startVisitor, type Visitor } from '../support/visitor.ts';

/** Lost answers: the server may have acted all the same. */

let me: Visitor;
beforeEach(async () => {
  me = await startVisitor();
});

const caughtUp = () => me.until(() => !line.held, 10);

test.each([
  ['lost', '网络连接错误, 请切换网络重试'],
  ['garbled', '奇怪的错误发生了'],
] as const)(
  'a purchase whose answer is %s: the line is blamed, the balance follows, and nothing is paid twice',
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
    // until the game has caught up with the server, another tap buys nothing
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

/** Three states of the link in which the server can't tell of a payment. */
const GONE: [string, string, string, () => void][] = [
  ['gone', 'naskohd_dou6', '首购赠送12万', () => me.game.world.links.get(me.id)!.drop()],
  [
    'dead without knowing',
    'naskohd_dou12',
    '首购赠送24万',
    () => (me.game.world.faults.mutedUntil = me.game.world.now() + 30_000),
  ],
];

test.each(GONE)(
  'what is paid while the game is away, and its link %s, is announced on return',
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

test('shots that are told while the game catches up are not forgotten', async () => {
  await me.enter(1100);
  me.pass(2000);
  spoil(me.game, '/smallgame/warhead/pool', 'lost');
  dispatchEvent('WEB_GET_WARHEAD_POOL_INFO');
  // the answer is made now and comes 900 ms later, when its balance is out of date
  spoil(me.game, '/smallgame/refresh', 'slow', 900);
  me.pass(1100);
  const [before] = me.money();
  me.hold(SEA, 200);
  await caughtUp();
  const [now, ...shown] = me.money();
  expect(now).not.toBe(before);
  expect(shown).toEqual([now, now]);
});

test('a link that opens after the hall stands brings the daily tasks all the same', async () => {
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

test('the wardrobe shows what has come while the line was bad', async () => {
  await me.enter(1100);
  me.press(me.aim(me.id).from);
  await me.tap('换炮');
  await me.see('经典火炮');
  me.dev('turret', { skin: 5 });
  dispatchEvent('NTF_CAUGHT_UP');
  await me.see('金猪贺岁');
});
