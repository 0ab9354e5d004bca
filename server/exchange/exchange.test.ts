/*
 * Tests the exchange through the requests, pages and developer commands that a player or developer
 * would use, and finally in a simulated room. The helper customer enters a game and bundles these
 * ways in; several customers can share one game, which is how stock and phone numbers are tested
 * between players. Time moves only by the commands day and wait, so the tests rely on the starting
 * weekday and on the order of their steps.
 */
import { expect, test } from 'vitest';
import { FISH } from '#fish/Core/Def/fish';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { Delivery, type ExchangeItem, type ExchangeRecord, OrderStatus } from '#fish/Net/Web/exchange/types';
import { type Amounts, give, total } from '../account/money.ts';
import { worthOf } from '../account/worth.ts';
import { call, enter, type Keys } from '../caller.ts';
import { runCommand } from '../net/dev.ts';
import * as room from '../room/fixture.ts';
import { placeOf } from '../room/world.ts';
import { testGame } from '../testing.ts';
import { OFFERS } from './catalogue.ts';
import { exchange } from './index.ts';
import { fileOrder } from './orders.ts';

const HOME = { name: '海小贝', mobile: '13800001234', address: '珊瑚路8号', other: '山东省 青岛市 市南区' };

/** On a Tuesday. */
function customer(money: Amounts, game = testGame().game, device = 'device') {
  // Without a game, each customer gets a new one. To add a second player, pass the first one's
  // game and another device name.
  const { who, user } = enter(game, device);
  give(game.world, user, 'test', money);
  const post = (path: string, keys: Keys = {}) => call(game, 'POST', `/smallgame/${path}`, { ...who, ...keys });
  return {
    game,
    user,
    post,
    // Later keys win, so a test can replace the amount of 1.
    buy: (productid: number, more: Keys = {}) => post('exchangeobj/v1', { productid, amount: 1, ...more }),
    // The catalogue is requested by category, so the category is looked up first. An offer that is
    // hidden from the player gives undefined.
    item(id: number): ExchangeItem {
      const { category } = OFFERS.find(offer => offer.id === id)!;
      const items: ExchangeItem[] = call(game, 'GET', '/smallgame/exchangecfg', { ...who, category }).exc_cfg;
      return items.find(item => item.product_id === id)!;
    },
    records: (page = 1): ExchangeRecord[] => post('exchangerecord/v1', { page }).records,
    dev: (name: string, args: Record<string, string> = {}) => runCommand(game.world, name, { user: String(user.id), ...args }),
    // Only the query of the address is used. With a form the page is posted, otherwise it is just
    // opened.
    visit: (url: string, form?: Record<string, string>): string =>
      game.http('/claim', form ? 'POST' : 'GET', url.split('?')[1], String(new URLSearchParams(form))).text,
  };
}

// The columns are the case, the offer, the keys that differ from a normal exchange, and the
// expected code. For the fourth case, 501 times 20 tickets is 10,020, just above the 10,000 that
// the player has.
test.each<[string, number, Keys, number]>([
  ['an unknown product', 1, {}, 1],
  ['an amount of 0', 4201, { amount: 0 }, 2],
  ['more than one of a product that is sold singly', 4501, { amount: 2 }, 2],
  ['more than the player can pay for', 4201, { amount: 501 }, 4],
  ['a product for nobles', 4504, {}, 12],
  ['a top-up for an invalid phone number', 4301, { phone: '2380000123' }, 4],
])('%s is refused and costs nothing', (_, id, keys, code) => {
  const me = customer({ ec: 10_000 });
  expect([me.buy(id, keys).code, total(me.user, 'ec'), me.records()]).toEqual([code, 10_000, []]);
});

test('an exchange reduces the stock for all players and the limit of one, and both are reset every day', () => {
  // The money is enough for two at 9000 each, so the second exchange fails because of the daily
  // limit and not the price.
  const first = customer({ ec: 20_000 });
  const others = [1, 2, 3, 4, 5].map(n => customer({ ec: 9000 }, first.game, `device${n}`));
  expect([first.buy(4505).code, first.buy(4505).reason]).toEqual([0, '今日兑换次数已用完']);
  expect(others[0].item(4505).exc_limit).toMatchObject({ all_left: 4, all_exc: 1, user_left: 1 });
  // One of the five pieces is gone, so four of these players get one and the fifth finds no stock.
  expect(others.map(other => other.buy(4505).code)).toEqual([0, 0, 0, 0, 4]);
  first.dev('day');
  // The new day refills the stock and the limit, but the count of all exchanges so far stays at 5.
  expect(first.item(4505).exc_limit).toMatchObject({ all_left: 5, all_exc: 5, user_left: 1 });
});

test('each top-up raises the price of the next one, up to a maximum, until Monday', () => {
  const me = customer({ ec: 100_000 });
  // The two amounts share one ladder: 888 is the first price for 5 yuan, 1650 the second for 10,
  // and 1400 the third for 5.
  expect([me.buy(4301).consume_card, me.buy(4302).consume_card, me.item(4301).price_amount]).toEqual([888, 1650, 1400]);
  me.dev('day');
  expect(me.item(4301).price_amount).toBe(1400);
  // The exchanges run from Wednesday to Saturday, and the last step leads to Sunday. With ten
  // top-ups in all, the price has reached the end of the ladder.
  for (let day = 0; day < 4; day++, me.dev('day')) for (const id of [4301, 4302]) me.buy(id);
  expect(me.item(4301).price_amount).toBe(2700);
  // Sunday turns into Monday, and the ladder starts again.
  me.dev('day');
  expect(me.item(4301).price_amount).toBe(888);
});

test('a phone number gets each amount of credit once a day, from all players, exchanges and wishes together', () => {
  const phone = '13800138000';
  const first = customer({ ec: 20_000 });
  const others = [1, 2, 3].map(n => customer({ ec: 20_000 }, first.game, `device${n}`));
  // Wins the credit of 10 yuan for the player and claims it at once with the given number.
  const wish = (me: typeof first, to = phone) => {
    me.dev('wish-win', { gid: '5' });
    return me.post('wish/award', { wid: me.post('wish/record').win[0].wid, phone: to });
  };
  // The second wish uses another number, so it is the player's own daily limit that refuses it.
  expect([wish(first).code, wish(first, '13800138001').reason]).toEqual([0, '今日兑换次数已用完']);
  // The win took one of the 30 pieces of the offer in the shop.
  expect(first.item(4302).exc_limit).toMatchObject({ all_left: 29, user_left: 0 });
  const refused = { reason: '该手机号今天已经领过10元话费了，请明天再来' };
  expect([wish(others[0]), others[1].buy(4302, { phone })]).toMatchObject([refused, refused]);
  // The same number may still get 5 yuan, because each amount is counted by itself.
  expect(others[1].buy(4301, { phone }).code).toBe(0);
  // the number can also be entered later
  const { url } = others[2].buy(4302);
  expect(others[2].visit(url, { mobile: phone })).toContain(refused.reason);
  // The refused number must not be stored, so the order still waits for one.
  expect(others[2].records()[0].status).toBe(OrderStatus.incomplete);
  // The first player moves the order to another number, which frees the shared one for the next
  // visit.
  first.visit(first.records()[0].url!, { mobile: '13800138002' });
  expect(others[2].visit(url, { mobile: phone })).toContain('领取信息已收到');
  // After 23 hours it is another day, but the order is not yet a day old, so it is still accepted
  // and open.
  first.dev('wait', { minutes: `${23 * 60}` });
  // yesterday's page is sent again unchanged
  expect(others[2].visit(url, { mobile: phone })).toContain('领取信息已收到');
  // This succeeds only if the repeated page did not use up the number's credit of the new day.
  expect(wish(others[0]).code).toBe(0);
});

test('an order waits for the player’s address, which can’t be changed after the prize was sent', () => {
  const me = customer({ ec: 2000 });
  const { url } = me.buy(4501);
  const status = () => me.records()[0].status;
  // Status 6 is incomplete. It has no next status, so the command fails unless a status is given.
  expect([status(), me.dev('prize-order').ok]).toEqual([6, false]);
  expect(me.visit(url, { ...HOME, mobile: '12' })).toContain('请检查');
  // Changing the first character of the key is enough to make the link invalid.
  expect(me.visit(url.replace(/key=./, 'key=!'), HOME)).toContain('链接已失效');
  expect(status()).toBe(6);
  // The typed name is shown again in the field, so its markup must arrive escaped.
  expect(me.visit(url, { ...HOME, name: '"><script>' })).not.toContain('<script>');
  me.visit(url, HOME);
  const way = [status(), ...[1, 2].map(() => me.dev('prize-order') && status())];
  // These are accepted, under way and done.
  expect(way).toEqual([2, 5, 3]);
  // The order is done, so the posted name is ignored and the page shows the stored address as
  // text.
  const closed = me.visit(url, { ...HOME, name: '别人' });
  expect(closed).toContain(HOME.address);
  expect(closed).not.toContain('<input');
  expect(me.post('addressget', { orderid: me.records()[0].orderid }).address).toEqual(HOME);
});

test('a parcel keeps its address when the player changes it later, and other players can’t read it', () => {
  const me = customer({ ec: 2000 });
  // An address of blanks is refused, and the complete one is saved for later orders.
  expect([me.post('addressset', { ...HOME, address: '  ' }).code, me.post('addressset', HOME).code]).toEqual([1, 0]);
  const { url } = me.buy(4501);
  // The order got a copy of the saved address, so this change must not reach it.
  me.post('addressset', { ...HOME, address: '别处' });
  const [{ orderid, status }] = me.records();
  expect([status, me.post('addressget', { orderid }).address]).toEqual([2, HOME]);
  // Orders are searched only among the caller's own, so a stranger with the right id finds
  // nothing.
  expect(customer({}, me.game, 'stranger').post('addressget', { orderid }).address).toBeUndefined();
  // Entering again starts a new session, which makes the key in the old link invalid.
  enter(me.game);
  expect(me.visit(url)).not.toContain(HOME.mobile);
});

test('a hundred records are kept, and prizes that were not delivered yet are never removed', () => {
  const me = customer({ ec: 10_000 });
  me.buy(4301);
  for (let i = 0; i < 120; i++) me.buy(4201);
  // Of 121 orders, 21 props were dropped. The oldest, the unclaimed credit, is still last on page
  // 10, and page 11 is empty.
  expect([me.records(10).length, me.records(10).at(-1)?.product_name, me.records(11)]).toEqual([10, '5元话费', []]);
});

test('a prize with a complete address is sent the next day and arrives later', () => {
  const me = customer({ ec: 2000 });
  const { url } = me.buy(4501);
  // Lets the days pass first and then reads the status, so each call adds to the time of the calls
  // before.
  const status = (days: number) => me.dev('wait', { minutes: `${days * 24 * 60}` }) && me.records()[0].status;
  // Waiting alone never sends a prize; the time counts only once the order is accepted.
  expect(status(9)).toBe(OrderStatus.incomplete);
  me.visit(url, HOME);
  expect(status(0.5)).toBe(OrderStatus.accepted);
  // the page is sent again unchanged, which doesn't delay the prize
  me.visit(url, HOME);
  // The checks fall half a day, one day, two days and three days after the first form. If the
  // repeated page had restarted the time, the second one would still show accepted.
  expect([status(0), status(0.5), status(1), status(1)]).toEqual([
    OrderStatus.accepted,
    OrderStatus.underWay,
    OrderStatus.underWay,
    OrderStatus.done,
  ]);
});

test.each([
  [50, 100],
  // a player from an older version, which had no limit
  [100, 102],
])('with %i open orders, the player can’t order another prize, but a gift card stays in the records', (open, kept) => {
  const me = customer({ ec: 20_000 });
  // Filing directly skips the limit of 50 open orders, which the exchange itself would enforce.
  for (let i = 0; i < open; i++) fileOrder(me.game.world, me.user, { name: '', price: '', delivery: Delivery.parcel });
  me.dev('red-packets');
  const refused = [me.buy(4501), me.post('7day/100yuan/cash/v1', { value: 50 })];
  expect(refused.map(({ code, reason }) => [code, reason.slice(0, 6)])).toEqual([
    [4, '待领取的奖品'],
    [3, '待领取的奖品'],
  ]);
  // The gift card requires this level. It needs no delivery, so the open orders don't block it.
  me.user.noble.l = 1;
  const { jd_card } = me.buy(4504);
  // With 100 open orders, nothing can be dropped for the card or the first prop, which makes 102.
  // Each later prop replaces the one before. With 50 open orders, old props make room and 100
  // remain.
  for (let i = 0; i < 60; i++) expect(me.buy(4201).code).toBe(0);
  const cards = Array.from({ length: 11 }, (_, page) => me.records(page + 1)).flat();
  expect([cards.length, cards.flatMap(one => one.jd_card ?? [])]).toEqual([kept, [jd_card]]);
});

test('delivered prizes are removed from the records before gift cards', () => {
  const me = customer({});
  const file = (name: string, delivery: Delivery) => fileOrder(me.game.world, me.user, { name, price: '', delivery });
  file('owed', Delivery.parcel);
  file('card', Delivery.giftCard);
  // Parcel 99 is the first to find 100 records and pushes out parcel 1. Parcel 120 pushes out
  // parcel 22, so 23 is the oldest delivered one left.
  for (let i = 1; i <= 120; i++) file(`parcel ${i}`, Delivery.parcel).status = OrderStatus.done;
  const last = me.records(10).map(({ product_name }) => product_name);
  expect([last.slice(-3), me.records(11)]).toEqual([['parcel 23', 'card', 'owed'], []]);
});

test('red packets can be cashed out in fixed amounts, up to the balance', () => {
  const me = customer({});
  me.dev('red-packets', { yuan: '120' });
  const cash = (value: number) => me.post('7day/100yuan/cash/v1', { value });
  // 20 is not one of the fixed amounts. Cashing 100 of 120 yuan leaves 20, given as 2000 in
  // hundredths, which is too little for 50.
  expect([cash(20).code, cash(100).rp, cash(50).code]).toEqual([1, 2000, 2]);
  expect(me.records()).toMatchObject([{ product_name: '100元红包', status: 6 }]);
  expect(me.post('7day/100yuan/online', { roomid: 1100 }).code).toBe(1);
});

test.each([10, 1000])('tickets are part of the pay-out ratio at a multiple of %i', m => {
  // A fixed seed keeps the result repeatable, and the player has so many beans that the shots
  // can't use them up.
  const game = room.setUp({ seed: 5, features: [exchange] });
  const user = game.addUser(1, { bean: 1e12 });
  room.enter(game, 1);
  game.request(1, Id.MSGID_FISH_GAME_SWITCH_BARREL, { m });
  const view = new room.Viewer(game, 1);
  // without bosses, because a single one would change the result too much
  const isSteady = (id: number): boolean => {
    const fish = placeOf(game.rooms.world, 1)?.table.sea.fish.get(id);
    return !!fish && (fish.type === FISH.TICKET || fish.worth <= 20);
  };
  for (let shot = 0; shot < 60_000; shot++) {
    // so many ticket fish that luck doesn't matter
    if (shot % 100 === 0) game.rooms.dev('fish', { type: `${FISH.TICKET}` });
    game.pass(100, 100);
    view.read();
    const there = view.swimming().filter(isSteady);
    if (there.length === 0) continue;
    // Bullet numbers run from 0 to 1000 and start again. The strike must name the bullet that was
    // just fired.
    room.shoot(game, 1, shot % 1001);
    room.strike(game, 1, shot % 1001, there[shot % there.length]!);
    view.read();
    game.take();
  }
  const { spent = 0, won = 0 } = game.ledger();
  // The tickets are converted to their worth in beans, so that they can be added to the winnings.
  const tickets = worthOf({ ec: user.exchange_card }) / Math.abs(spent);
  // Ensures that tickets were really won, since the sum below could otherwise pass without them.
  expect(tickets).toBeGreaterThan(0.01);
  // Winnings without the share of luck, plus tickets, must come to between 96.7% and 97.3% of what
  // was spent.
  expect(Math.abs((won - game.luck()) / Math.abs(spent) + tickets - 0.97)).toBeLessThan(0.003);
});
