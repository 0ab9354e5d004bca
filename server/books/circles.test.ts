import { expect, test } from 'vitest';
import { type Amounts, give, PROPS, totalsOf } from '../account/money.ts';
import { call, enter, type Keys } from '../caller.ts';
import { CATEGORIES } from '../exchange/catalogue.ts';
import { testGame } from '../testing.ts';
import { METALS } from '../weapons/metals.ts';

/** One thing paid for others. */
interface Trade {
  paid: [key: string, amount: number];
  got: Amounts;
}

const KEYS = [...PROPS.keys()];

/** Makes every purchase, exchange, recycling and synthesis that the server lists, and notes what changed hands. */
function allTrades(): Trade[] {
  const { game } = testGame();
  const { who, user } = enter(game);
  give(game.world, user, 'test', Object.fromEntries(KEYS.map(key => [key, key === 'n' ? 0 : 1e7])));
  Object.assign(user.noble, { l: 8, s: 0 });
  const get = (path: string, keys: Keys = {}) => call(game, 'GET', `/smallgame/${path}`, { ...who, ...keys });
  const trades: Trade[] = [];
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
  for (const category of CATEGORIES)
    for (const { product_id } of get('exchangecfg', { category }).exc_cfg) make('exchangeobj/v1', { productid: product_id });
  for (const { key } of get('recycle/prop/list/v1').props) make('recycle/prop/claim/v1', { key, num: 100 });
  const recipes = [...get('synthesis/warhead/list/v1').cfg.whe.list, ...Object.values(get('synthesis/warhead/list').cfg)];
  for (const { fid } of recipes) make('synthesis/warhead/makeup', { fid, num: 1 });
  // a warhead is the way back to beans
  return [...trades, ...METALS.map(({ key, worth }): Trade => ({ paid: [key, 1], got: { b: worth } }))];
}

/** Values each thing at the best that it can be traded for. Only a circle with a gain keeps values growing for ever. */
function everGrowing(trades: Trade[]): string[] {
  const value = Object.fromEntries(KEYS.map(key => [key, 1]));
  let grown: string[] = [];
  for (let round = 0; round < KEYS.length; round++) {
    grown = [];
    for (const { paid, got } of trades) {
      const brings = Object.entries(got).reduce((sum, [key, amount]) => sum + value[key] * amount, 0) / paid[1];
      if (brings <= value[paid[0]] * (1 + 1e-9)) continue;
      value[paid[0]] = brings;
      grown.push(paid[0]);
    }
  }
  return grown;
}

test('no sequence of buying, exchanging and recycling ends with more than it began with', () => {
  const trades = allTrades();
  expect(everGrowing(trades)).toEqual([]);
  // tickets sold a little too cheaply would be such a sequence
  expect(everGrowing([...trades, { paid: ['b', 99], got: { ec: 1 } }])).toContain('ec');
});
