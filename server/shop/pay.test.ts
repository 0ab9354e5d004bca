import { expect, test } from 'vitest';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { call, enter } from '../caller.ts';
import type { Game } from '../game.ts';
import { testGame } from '../testing.ts';

const pay = (game: Game, orderid: string) => game.http('/dev/order-paid', 'POST', '', JSON.stringify({ orderid })).status;

test.each([
  // The first purchase of a pack gives a larger bonus than later ones.
  ['naskohd_dou68', 2_040_000, 720_000, 'bean'],
  ['naskohd_coin6', 600, 600, 'coin'],
] as const)('%s is credited once for each order', (productId, first, later, field) => {
  const { game } = testGame();
  const { who, user, line } = enter(game);
  const buy = () => {
    const before = user[field];
    const { orderid } = call(game, 'GET', '/app/pay/xiaomi/get-order', { ...who, productId });
    expect(call(game, 'POST', '/app/pay/deliver', who).orders).toEqual([]);
    expect([pay(game, orderid), pay(game, orderid), pay(game, 'made-up')]).toEqual([200, 200, 400]);
    return user[field] - before;
  };
  expect(buy()).toBe(first);
  expect(line.last('push', ID.MSGID_KAPRO_GAME_QX_PAY_UPDATE)).toEqual({ type: 1 });
  expect(call(game, 'POST', '/app/pay/deliver', who)).toMatchObject({ orders: [{ productid: productId }], [field]: user[field] });
  expect(call(game, 'POST', '/app/pay/deliver', who)).toMatchObject({ orders: [], bean: 0, coin: 0 });
  // Remove the nobility from the first purchase, because it would change the second one.
  user.noble.l = 0;
  expect(buy()).toBe(later);
});

test('old orders are removed, except paid ones that were not delivered yet', () => {
  const { game } = testGame();
  const { who } = enter(game);
  const open = () => call(game, 'GET', '/app/universal/getorder', { ...who, productId: 'naskohd_coin6' }).orderid;
  const [paid, abandoned] = [open(), open()];
  pay(game, paid);
  const latest = Array.from({ length: 200 }, open).at(-1);
  expect(game.world.orders.all()).toHaveLength(51);
  expect([pay(game, abandoned), pay(game, latest)]).toEqual([400, 200]);
  expect(call(game, 'POST', '/app/pay/deliver', who).orders).toMatchObject([{ orderid: paid }, { orderid: latest }]);
});
