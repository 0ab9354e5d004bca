import { describe, expect, test } from 'vitest';
import type { Catalogue } from '#fish/Net/Web/shop/types';
import { type Amounts, give, pay, sumOf, times, total } from '../account/money.ts';
import { blankUser } from '../account/players.ts';
import { shellsFor, WORTH, worthOf } from '../account/worth.ts';
import { call, enter, type Keys } from '../caller.ts';
import { OFFERS } from '../exchange/catalogue.ts';
import { runCommand } from '../net/dev.ts';
import { LASTING_SHOTS, ROOMS } from '../room/rooms.ts';
import { testGame } from '../testing.ts';
import { ACTIVITY_TURRETS, BUNDLES, PROP_PACKS, SHELL_PACKS, TURRETS, WEEKLY_TURRETS } from './catalogue.ts';
import { DAILY_PACKS, MONTH_CARD, MONTH_DAYS, PICTURE_OFFERS, RECHARGE_OFFERS } from './packs.ts';
import { shopPrice } from './prices.ts';

/** A player with this money, on a Tuesday. */
function customer(money: Amounts) {
  const { game } = testGame();
  const { world } = game;
  const { who, user } = enter(game);
  pay(world, user, 'test', { b: user.bean, o: user.conch, ...user.props });
  give(world, user, 'test', money);
  const post = (path: string, keys: Keys = {}) => call(game, 'POST', `/smallgame/${path}`, { ...who, ...keys });
  const get = (path: string, keys: Keys = {}) => call(game, 'GET', `/smallgame/${path}`, { ...who, ...keys });
  return {
    user,
    post,
    get,
    catalogue: (): Catalogue => get('products'),
    owns: (...keys: string[]) => keys.map(key => total(user, key)),
    dev: (name: string, args: Record<string, string> = {}) => runCommand(world, name, { user: String(user.id), ...args }),
    buyGift: (giftid: number, productid: number) => post('gift/purchase', { giftid, productid }),
    icons: (position = 1): number[] => get('welfare/showlist/v1', { position }).data.map(({ type }: { type: number }) => type),
  };
}

test.each<[string, ({ id: number } | { productid: number })[]]>([
  ['shells', SHELL_PACKS],
  ['props', PROP_PACKS],
  ['bundles', BUNDLES],
  ['turrets', [...TURRETS, ...WEEKLY_TURRETS, ...ACTIVITY_TURRETS]],
  ['daily packs', DAILY_PACKS],
  // the server remembers the purchases of both in one list
  ['weekly packs', [...RECHARGE_OFFERS, ...PICTURE_OFFERS]],
  ['the exchange', OFFERS],
])('%s: each offer has its own id, so players get what they have chosen', (_, offers) => {
  const ids = offers.map(offer => ('id' in offer ? offer.id : offer.productid));
  expect(ids.filter((id, i) => ids.indexOf(id) < i)).toEqual([]);
});

test.each([
  ['buyprop', { productid: 2001, amount: 3 }, { o: 60 }, { o: 6, ac: 30 }],
  ['buyprop', { productid: 2010, amount: 3 }, { d: 1500 }, { d: 0, st: 60 }],
  ['buygift', { productid: 3002, amount: 2 }, { o: 120 }, { o: 0, frc: 2, fl: 10, frbg: 0 }],
  ['buybattery', { productid: TURRETS[1]!.id, amount: 1 }, { o: 160 }, { o: 0, vh30: 1 }],
  ['buyconchbybean', { productid: 1001, amount: 1 }, { b: 10_001, c: 5 }, { b: 1, c: 5, o: 20 }],
  ['buyconchbybean', { productid: 1001, amount: 1 }, { b: 9000, c: 1005 }, { b: 0, c: 5, o: 20 }],
])('%s %j costs the price in the catalogue', (path, keys, money: Amounts, after: Amounts) => {
  const { post, owns } = customer(money);
  expect(post(path, keys).code).toBe(0);
  expect(owns(...Object.keys(after))).toEqual(Object.values(after));
});

test.each([
  ['buyprop', { productid: 2001, amount: 6 }, 2],
  ['buyprop', { productid: 2010, amount: 1 }, 3],
  ['buyprop', { productid: 2001, amount: 0 }, 4],
  ['buyprop', { productid: 2001, amount: -1 }, 400],
  ['buyprop', { productid: 1001, amount: 1 }, 1],
  ['buygift', { productid: 3004, amount: 1 }, 3],
  ['buybattery', { productid: ACTIVITY_TURRETS[0]!.id, amount: 1 }, 5],
  ['buyconchbybean', { productid: 1001, amount: 1 }, 2],
  // each shell pack has a fixed currency
  ['buyconchbybean', { productid: 1003, amount: 1 }, 1],
  ['buyconch', { productid: 1001, quantity: 20 }, 1],
  ['gift/purchase', { giftid: 14, productid: 1402 }, 3],
  ['gift/purchase', { giftid: 14, productid: 1101 }, 2],
  ['gift/claim', { giftid: 15, productid: 1501 }, 2],
  ['welfare/beginner/reward', {}, 1],
])('%s %j is refused with %d and changes nothing', (path, keys, code) => {
  const { post, user } = customer({ b: 9999, d: 499, o: 100 });
  const wealth = () => structuredClone([user.bean, user.coin, user.conch, user.props]);
  const before = wealth();
  expect(post(path, keys).code).toBe(code);
  expect(wealth()).toEqual(before);
});

test('shells: the first purchase has a bonus, nobles always have one, and the player gets the amount that was shown', () => {
  const { post, dev, catalogue } = customer({ d: 1800 });
  const buy = (quantity: number) => post('buyconch', { productid: 1003, quantity });
  expect(buy(9999).code).toBe(4);
  expect(buy(180)).toMatchObject({ final_conch: 180, final_coin: 1200 });
  expect(catalogue().conchs.find(pack => pack.product_id === 1003)!.first_add).toBe(0);
  expect(buy(180).code).toBe(4);
  dev('noble', { exp: '1000' });
  expect(buy(144)).toMatchObject({ final_conch: 324, final_coin: 600 });
});

test('the weekly turret can’t be bought after its deadline', () => {
  const { post, dev, catalogue } = customer({ o: 10_000 });
  const [{ product_id: productid, deadline }] = catalogue().batterys;
  expect(new Date(deadline! * 1000)).toEqual(new Date(2026, 2, 15, 23, 59, 59));
  dev('day', { days: '5' });
  expect(post('buybattery', { productid, amount: 1 }).code).toBe(0);
  dev('day');
  expect(post('buybattery', { productid, amount: 1 }).code).toBe(6);
});

test.each([
  ['a daily pack', 14, 1401, 1],
  ['a recharge offer', 11, 1101, 6],
  ['a picture offer', 12, 1201, 6],
  ['the month card', 15, 1501, 30],
])('%s can be bought again after its period, and not earlier', (_, gift, product, days) => {
  const { buyGift, dev } = customer({ d: 10_000 });
  expect(buyGift(gift, product).code).toBe(0);
  dev('day', { days: String(days - 1) });
  expect(buyGift(gift, product).code).toBe(2);
  dev('day');
  expect(buyGift(gift, product).code).toBe(0);
});

test('a gift pack disappears from the hall and the banners after it was bought completely', () => {
  const { buyGift, get, icons, catalogue } = customer({ d: 20_000 });
  for (const giftid of [11, 12]) {
    for (const { productid } of get('gift/info', { giftid }).data.list) expect(buyGift(giftid, productid).code).toBe(0);
    expect(get('gift/info', { giftid }).code).toBe(2);
  }
  expect(icons()).not.toContain(1005);
  expect(catalogue().carousels.map(({ inlink }) => inlink.param)).toEqual([15, 14]);
});

test('the month card pays once a day for thirty days', () => {
  const { buyGift, post, dev, owns } = customer({ d: 3000 });
  buyGift(15, 1501);
  const claim = () => post('gift/claim', { giftid: 15, productid: 1501 }).code;
  const days = Array.from({ length: 31 }, () => {
    const codes = [claim(), claim()];
    dev('day');
    return codes;
  });
  expect(days).toEqual([...Array(30).fill([0, 5]), [2, 2]]);
  expect(owns('b')).toEqual([300_000 + 30 * 20_000]);
});

describe('the parts of an offer', () => {
  /** Their price in premium coins. Things that the shop doesn't sell have the value that all odds are based on. */
  const priceOf = (goods: Amounts, level = 0): number => {
    const user = { ...blankUser(1), noble: { l: level, s: 0, v: 0 } };
    const single = (key: string): number =>
      shopPrice(user, { [key]: 1 }) ?? (key in WORTH ? worthOf({ [key]: 1 }) / WORTH.d : shopPrice(user, { o: shellsFor(key) })!);
    return Object.entries(goods).reduce((sum, [key, amount]) => sum + amount * single(key), 0);
  };
  const monthCard = sumOf(MONTH_CARD.rebate, times(MONTH_CARD.goods, MONTH_DAYS));

  test.each([
    ...DAILY_PACKS.map(({ price, index, goods }) => ({ text: `${9 - index}折`, promised: (10 * price) / (9 - index), goods })),
    ...RECHARGE_OFFERS.map(({ price, ebate, goods }) => ({ text: `${100 * ebate}%`, promised: price * ebate, goods })),
    { text: `总价值${MONTH_CARD.rmb}元`, promised: 100 * MONTH_CARD.rmb, goods: monthCard },
  ])('are worth what it promises: $text', ({ promised, goods }) => {
    expect(priceOf(goods) / promised).toBeGreaterThanOrEqual(1);
    expect(priceOf(goods) / promised).toBeLessThan(1.05);
  });

  test('cost more in the shop, also for the highest nobles', () => {
    const offers = [...DAILY_PACKS, ...RECHARGE_OFFERS, ...PICTURE_OFFERS, { ...MONTH_CARD, goods: monthCard }];
    expect(offers.filter(({ price, goods }) => priceOf(goods, 8) <= price)).toEqual([]);
  });
});

test.each([
  [50, 13, 1301, 100, 0],
  [70, 13, 1301, 100, 25],
  [100, 16, 1601, 1000, 0],
  [800, 16, 1601, 1000, 250],
])(
  'with a multiple of %d, a boost pack unlocks the next ones and gives the shells that were not needed for this',
  (from, gift, product, to, shells) => {
    const { buyGift, user } = customer({ d: 6000 });
    user.multiple = from;
    expect(buyGift(gift === 13 ? 16 : 13, product).code).toBe(2);
    expect(buyGift(gift, product)).toMatchObject({ extra: { to }, multiple: to });
    expect([user.multiple, user.conch]).toEqual([to, shells]);
    expect(buyGift(gift, product).code).toBe(2);
  },
);

test.each([
  ['a new player', 50, 13, 1301, 1],
  ['a player with the least money for the second room', 100, 16, 1601, 2],
])('after %s has bought a boost pack, the money is enough for the next room', (_, from, gift, product, next) => {
  const { buyGift, get, user } = customer({ d: 3000, b: LASTING_SHOTS * from });
  user.multiple = from;
  const { b } = get('gift/info', { giftid: gift }).data.list[0].goods;
  expect(buyGift(gift, product).reward.b).toBe(b);
  expect(user.bean).toBeGreaterThanOrEqual(ROOMS[next]!.assets);
});

test('the gift for new players can be claimed on the next day, once', () => {
  const { get, post, dev, icons } = customer({});
  expect(get('welfare/beginner/info').data).toMatchObject({ state: 1, remain: 12 * 3600 });
  dev('day');
  expect([post('welfare/beginner/reward').code, post('welfare/beginner/reward').code]).toEqual([0, 1]);
  expect(get('welfare/beginner/info').data.state).toBe(3);
  expect(icons()).not.toContain(1000);
});
