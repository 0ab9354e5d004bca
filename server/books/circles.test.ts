/*
 * Checks that the game's economy has no loop in which a player ends up with more than at the
 * start. Every way to turn one thing into others is written as a `Trade`: shop requests are really
 * made in a test game and measured, games of chance are averaged, and activity shops are read from
 * their configuration. `everGrowing` then raises the value of things along these trades and
 * reports what still grows at the end.
 */
import { expect, test } from 'vitest';
import { FUNS } from '../account/funs.ts';
import { type Amounts, give, PROPS, sumOf, times, totalsOf } from '../account/money.ts';
import { blankUser } from '../account/players.ts';
import { FOR_GOOD } from '../account/turretCards.ts';
import { WORTH } from '../account/worth.ts';
import { PROGRAMME } from '../activities/programme/index.ts';
import { BASES, MULTIPLES } from '../boss/draw.ts';
import { call, enter, type Keys } from '../caller.ts';
import { BOARDS, spin } from '../fortune/boards.ts';
import { RODS } from '../fortune/rods.ts';
import { PRIZES } from '../fortune/wish/prizes.ts';
import { awardOf, TIERS } from '../pointLottery/tiers.ts';
import { seeded } from '../room/fixture.ts';
import { GIFTS } from '../shop/gifts.ts';
import { shopPrice } from '../shop/prices.ts';
import { testGame } from '../testing.ts';
import { METALS } from '../weapons/metals.ts';

/** A trade: one thing for several others. */
interface Trade {
  paid: [key: string, amount: number];
  got: Amounts;
}

const KEYS = [...PROPS.keys()];

/**
 * Used for the buying player and for the activity prices, so that both are calculated with the
 * same noble status.
 */
const NOBLE = { l: 8, s: 0 };

/**
 * Tries every purchase, gift pack, exchange, recycling and synthesis, and records the trades. If the player owns all turrets, the
 * packs contain shells instead of further cards for them.
 */
function allTrades(ownsTurrets: boolean): Trade[] {
  const { game } = testGame();
  const { who, user } = enter(game);
  // Things left out get an amount of 0. The rest get 1e7, so that the player can afford the
  // trades.
  const isLeftOut = (key: string): boolean => key === 'n' || (PROPS.get(key)!.day === FOR_GOOD && !ownsTurrets);
  give(game.world, user, 'test', Object.fromEntries(KEYS.map(key => [key, isLeftOut(key) ? 0 : 1e7])));
  Object.assign(user.noble, NOBLE);
  const get = (path: string, keys: Keys = {}) => call(game, 'GET', `/smallgame/${path}`, { ...who, ...keys });
  const trades: Trade[] = [];
  // Measures a trade by comparing the totals before and after the request. If b falls by 500 and
  // ec rises by 5, the trade is 500 b for 5 ec. Exactly one thing may fall, since a `Trade` has a
  // single price. The path and keys are part of the first check so that a failure names the
  // request.
  const make = (path: string, keys: Keys): void => {
    const before = totalsOf(user, KEYS);
    const { code } = call(game, 'POST', `/smallgame/${path}`, { ...who, amount: 1, ...keys });
    expect([path, keys, code]).toEqual([path, keys, 0]);
    const change = Object.entries(totalsOf(user, KEYS)).map(([key, now]) => [key, now - before[key]] as const);
    const [paid, ...more] = change.filter(([, amount]) => amount < 0);
    expect(more).toEqual([]);
    trades.push({ paid: [paid[0], -paid[1]], got: Object.fromEntries(change.filter(([, amount]) => amount > 0)) });
  };

  const { conchs, props, gifts, batterys } = get('products');
  for (const { product_id: productid, price_type, product_amount, first_add } of conchs)
    if (price_type === 1) make('buyconchbybean', { productid });
    else make('buyconch', { productid, quantity: Math.floor((product_amount * 180) / 100) + first_add });
  for (const { product_id } of props) make('buyprop', { productid: product_id });
  for (const { product_id } of gifts) make('buygift', { productid: product_id });
  for (const { product_id, state } of batterys) if (state === 1) make('buybattery', { productid: product_id });
  for (const category of FUNS.exchange_types)
    for (const { product_id } of get('exchangecfg', { category }).exc_cfg) make('exchangeobj/v1', { productid: product_id });
  for (const giftid of GIFTS.keys())
    for (const { productid } of get('gift/info', { giftid }).data?.list ?? []) make('gift/purchase', { giftid, productid });
  for (const { key } of get('recycle/prop/list/v1').props) make('recycle/prop/claim/v1', { key, num: 100 });
  // The two lists differ in shape, an array and an object with recipes as values, but both are
  // made by the same request.
  const recipes = [...get('synthesis/warhead/list/v1').cfg.whe.list, ...Object.values(get('synthesis/warhead/list').cfg)];
  for (const { fid } of recipes) make('synthesis/warhead/makeup', { fid, num: 1 });
  return trades;
}

/**
 * Weights needn't add up to 1. An amount of 100 with weight 1 and 200 with weight 3 give (100 +
 * 600) / 4 = 175.
 */
const mean = (rows: [award: Amounts, weight: number][]): Amounts =>
  times(sumOf(...rows.map(([award, weight]) => times(award, weight))), 1 / rows.reduce((sum, [, weight]) => sum + weight, 0));

/** Average wins of every game of chance, at its lowest price. */
function allDraws(): Trade[] {
  // The fixed seed makes the sampled averages the same in every test run.
  const { world } = testGame({ random: seeded(1) }).game;
  const sample = (draw: () => Amounts): Amounts => mean(Array.from({ length: 20_000 }, () => [draw(), 1]));
  const meter = { luck: 0 };
  const trade = (key: string, amount: number, got: Amounts): Trade => ({ paid: [key, amount], got });
  const factor = mean(MULTIPLES.map(([factor, weight]) => [{ factor }, weight])).factor;
  // Prices are scaled to one draw. A rod with 5 `things` costs 0.2 rods per catch, and a board
  // with price 1 and `five` 6 costs 5/6 lc per spin. For wbw, the average multiple divides the
  // price instead of multiplying the award: with a factor of 2, half a wbw buys one average base.
  return [
    ...METALS.map(({ key, worth }) => trade(key, 1, { b: worth })),
    ...Object.entries(RODS).map(([rod, { rows, things }]) =>
      trade(rod, 1 / things, mean(rows.map(({ k, n0, n1, weight }) => [{ [k]: (n0 + n1) / 2 }, weight]))),
    ),
    ...Object.values(BOARDS).map(board =>
      trade(
        'lc',
        (5 * board.price) / board.five,
        sample(() => spin(world, board, meter).award),
      ),
    ),
    ...PRIZES.map(({ price, target, award = {} }) => trade('ws', price * target, award)),
    ...TIERS.map(({ price, prizes, chances }) =>
      trade('g', price, mean(prizes.map((prize, i) => [awardOf(prize, price), chances[i]]))),
    ),
    trade('wbw', 1 / factor, mean(BASES)),
  ];
}

/** The shops of the activities, with their best discounts and without limits. */
const allShops = (): Trade[] =>
  PROGRAMME.flatMap((row): Trade[] => {
    if (row.kind === 'collection') return row.swaps.map(([consume, got]) => ({ paid: Object.entries(consume)[0], got }));
    if (row.kind !== 'mystery') return [];
    // `off` is in tenths of the price, so the smallest is the best discount: a price of 200 with
    // `off` 7 costs 140.
    const off = Math.min(...row.discounts.map(({ off }) => off));
    const noble = { ...blankUser(1), noble: { ...blankUser(1).noble, ...NOBLE } };
    // The shop's own price is preferred, and the price in the row only serves goods for which
    // there is none.
    return row.goods.map(([got, , price = 0]) => ({ paid: ['d', ((shopPrice(noble, got) ?? price) * off) / 10], got }));
  });

/** At a table, chips can turn into anything of the same value, except premium coins. */
const AT_WORTH = Object.entries(WORTH).flatMap(([key, worth]): Trade[] =>
  key === 'd' ? [] : [{ paid: ['b', worth], got: { [key]: 1 } }],
);

/** Calculates the best value that each thing can be traded for. Values only grow endlessly if there is a profitable cycle. */
function everGrowing(trades: Trade[]): string[] {
  // Every thing starts at value 1, and a trade lifts the value of what is paid to the value of
  // what it brings per unit. If 100 b buy one ec that is worth 300, b rises to 3.
  const value = Object.fromEntries(KEYS.map(key => [key, 1]));
  let grown: string[] = [];
  for (let round = 0; round < 2000; round++) {
    grown = [];
    for (const { paid, got } of trades) {
      const brings = Object.entries(got).reduce((sum, [key, amount]) => sum + value[key] * amount, 0) / paid[1];
      // The small margin keeps rounding errors from passing as growth around a cycle that merely
      // breaks even.
      if (brings <= value[paid[0]] * (1 + 1e-9)) continue;
      value[paid[0]] = brings;
      grown.push(paid[0]);
    }
  }
  // The list is cleared in each round, so this holds just what grew in the last one. Values that
  // have settled by then don't appear.
  return grown;
}

test('no cycle of buying, exchanging, recycling and drawing makes a profit', () => {
  // Both kinds of player are included, because packs pay out differently once the turrets are
  // owned.
  const trades = [...allTrades(false), ...allTrades(true), ...allDraws(), ...allShops(), ...AT_WORTH];
  expect(everGrowing(trades)).toEqual([]);
  // slightly too cheap tickets would make such a cycle
  expect(everGrowing([...trades, { paid: ['b', 99], got: { ec: 1 } }])).toContain('ec');
});
