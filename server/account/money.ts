import props from '../../client/resources/common/dataVORN/fishProp.json' with { type: 'json' };
import { shared } from '../store/kept.ts';
import type { User, World } from '../world.ts';

/** The one way in which money and props change hands. */

/** Prop key → count. */
export type Amounts = Record<string, number>;

/** Wire key of an amount → where the player record keeps it; every other key is a prop. */
const FIELDS = new Map(
  Object.entries({ c: 'chip', b: 'bean', d: 'coin', o: 'conch', s: 'score', g: 'gold', e: 'exp', ec: 'exchange_card' } as const),
);

/** The game's props by key. */
export const PROPS = new Map(props.map(row => [row.key, row]));

export const propOfType = (type: number) => props.find(({ product_type }) => product_type === type);

/** For the player to read: 贝壳x5、瞄准卡x2. */
export const inWords = (amounts: Amounts): string =>
  Object.entries(amounts)
    .map(([key, amount]) => `${PROPS.get(key)!.name}x${amount}`)
    .join('、');

/** All that has changed hands: reason → key → sum. The reasons of guests begin with "guest". */
export const books = shared('books', (): Record<string, Amounts> => ({}));

export function total(user: Readonly<User>, key: string): number {
  const field = FIELDS.get(key);
  return field ? user[field] : Object.hasOwn(user.props, key) ? user.props[key]! : 0;
}

export const totalsOf = (user: User, keys: string[]): Amounts => Object.fromEntries(keys.map(key => [key, total(user, key)]));

const isSound = (amounts: Amounts): boolean =>
  Object.entries(amounts).every(([key, amount]) => PROPS.has(key) && Number.isSafeInteger(amount) && amount >= 0);

/**
 * Takes the price and gives the award, all or nothing, and answers the new totals of both. Nothing happens, and nothing is
 * answered, when the player has too little, a key is unknown or an amount is no whole number from 0 up.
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

/** For what the server's own rules decided: an award that can't be given is a fault of theirs. */
export function give(world: World, user: User, reason: string, award: Amounts): Amounts {
  const totals = trade(world, user, reason, {}, award);
  if (!totals) throw new Error(`${reason}: ${JSON.stringify(award)} is no award`);
  return totals;
}

/** What a player can fire with: table chips and beans count alike. */
export const purse = (user: Readonly<User>): number => user.chip + user.bean;

/** A price at the table: chips first, then beans. */
export const fromPurse = (user: User, cost: number): Amounts =>
  cost <= user.chip ? { c: cost } : { c: user.chip, b: cost - user.chip };

/** A player at a table is shown beans and chips as one: what the beans lack for a price is cashed. */
export function cashFor(world: World, user: User, { b: price = 0 }: Amounts): void {
  const missing = price - user.bean;
  if (missing > 0 && missing <= user.chip) trade(world, user, 'cashed', { c: missing }, { b: missing });
}

/** Away from the table chips are beans. */
export const cashChips = (world: World, user: User): void =>
  void trade(world, user, 'cashed', { c: user.chip }, { b: user.chip });

/** Several awards as one. */
export function sumOf(...awards: Amounts[]): Amounts {
  const sum: Amounts = {};
  for (const [key, amount] of awards.flatMap(award => Object.entries(award))) sum[key] = (sum[key] ?? 0) + amount;
  return sum;
}

export const times = (amounts: Amounts, count: number): Amounts =>
  Object.fromEntries(Object.entries(amounts).map(([key, amount]) => [key, amount * count]));

/** Totals in the form of most web answers. */
export const wrapTotals = (totals: Amounts): Record<string, { final: number }> =>
  Object.fromEntries(Object.entries(totals).map(([key, final]) => [key, { final }]));
