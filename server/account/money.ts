import props from '../../client/resources/common/dataVORN/fishProp.json' with { type: 'json' };
import { shared } from '../store/kept.ts';
import type { User, World } from '../world.ts';

/** All changes of money and props go through this module. */

/** Prop key → count. */
export type Amounts = Record<string, number>;

/** Fields of the player record by key. All other keys are props. */
const FIELDS = new Map(
  Object.entries({ c: 'chip', b: 'bean', d: 'coin', o: 'conch', s: 'score', g: 'gold', e: 'exp', ec: 'exchange_card' } as const),
);

/** The game's props by key. */
export const PROPS = new Map(props.map(row => [row.key, row]));

export const propOfType = (type: number) => props.find(({ product_type }) => product_type === type);

/** Describes amounts for the player, such as 贝壳x5、瞄准卡x2. */
export const inWords = (amounts: Amounts): string =>
  Object.entries(amounts)
    .map(([key, amount]) => `${PROPS.get(key)!.name}x${amount}`)
    .join('、');

/** The sum of all changes, by reason and key. Reasons of guests begin with "guest". */
export const books = shared('books', (): Record<string, Amounts> => ({}));

export function total(user: Readonly<User>, key: string): number {
  const field = FIELDS.get(key);
  return field ? user[field] : Object.hasOwn(user.props, key) ? user.props[key]! : 0;
}

export const totalsOf = (user: User, keys: string[]): Amounts => Object.fromEntries(keys.map(key => [key, total(user, key)]));

const isSound = (amounts: Amounts): boolean =>
  Object.entries(amounts).every(([key, amount]) => PROPS.has(key) && Number.isSafeInteger(amount) && amount >= 0);

/**
 * Takes the price and gives the award, then returns the new totals. If the player has too little, a key is unknown or an
 * amount is not a whole number from 0 up, nothing changes and it returns undefined.
 */
export function trade(world: World, user: User, reason: string, price: Amounts, award: Amounts): Amounts | undefined {
  if (!isSound(price) || !isSound(award)) return undefined;
  const change = { ...award };
  for (const [key, amount] of Object.entries(price)) {
    if (amount > total(user, key)) return undefined;
    change[key] = (change[key] ?? 0) - amount;
  }
  const keys = Object.keys(change);
  if (!keys.every(key => Number.isSafeInteger(total(user, key) + change[key]!))) return undefined;

  const booked = (books(world)[user.guest ? `guest ${reason}` : reason] ??= {});
  for (const key of keys) {
    const field = FIELDS.get(key);
    if (field) user[field] += change[key]!;
    else user.props[key] = total(user, key) + change[key]!;
    booked[key] = (booked[key] ?? 0) + change[key]!;
  }
  world.happen('trade', { user, reason, change });
  return totalsOf(user, keys);
}

export const pay = (world: World, user: User, reason: string, price: Amounts): Amounts | undefined =>
  trade(world, user, reason, price, {});

/** Gives an award that the server has decided on. Throws if it is invalid. */
export function give(world: World, user: User, reason: string, award: Amounts): Amounts {
  const totals = trade(world, user, reason, {}, award);
  if (!totals) throw new Error(`${reason}: ${JSON.stringify(award)} is no award`);
  return totals;
}

/** What a player can spend on shots: chips and beans. */
export const purse = (user: Readonly<User>): number => user.chip + user.bean;

/** Splits a price at the table: chips first, then beans. */
export const fromPurse = (user: User, cost: number): Amounts =>
  cost <= user.chip ? { c: cost } : { c: user.chip, b: cost - user.chip };

/** At a table, players see beans and chips as one sum. If there are not enough beans for a price, this turns chips into beans. */
export function cashFor(world: World, user: User, { b: price = 0 }: Amounts): void {
  const missing = price - user.bean;
  if (missing > 0 && missing <= user.chip) trade(world, user, 'cashed', { c: missing }, { b: missing });
}

/** Turns all chips of a player into beans. */
export const cashChips = (world: World, user: User): void =>
  void trade(world, user, 'cashed', { c: user.chip }, { b: user.chip });

/** Adds up several awards. */
export function sumOf(...awards: Amounts[]): Amounts {
  const sum: Amounts = {};
  for (const [key, amount] of awards.flatMap(award => Object.entries(award))) sum[key] = (sum[key] ?? 0) + amount;
  return sum;
}

export const times = (amounts: Amounts, count: number): Amounts =>
  Object.fromEntries(Object.entries(amounts).map(([key, amount]) => [key, amount * count]));

/** Converts totals to the form of most web responses. */
export const wrapTotals = (totals: Amounts): Record<string, { final: number }> =>
  Object.fromEntries(Object.entries(totals).map(([key, final]) => [key, { final }]));
