import type { User } from '../types.ts';

/** Wire key of an amount → where the player record keeps it; every other key is a prop. */
const FIELDS = {
  c: 'chip',
  b: 'bean',
  o: 'conch',
  s: 'score',
  g: 'gold',
  e: 'exp',
  ec: 'exchange_card',
} as const satisfies Record<string, keyof User>;

export type Amounts = Record<string, number>;

export function total(user: User, key: string): number {
  return key in FIELDS ? user[FIELDS[key as keyof typeof FIELDS]] : (user.props[key] ?? 0);
}

export function add(user: User, key: string, amount: number): void {
  if (key in FIELDS) user[FIELDS[key as keyof typeof FIELDS]] += amount;
  else user.props[key] = (user.props[key] ?? 0) + amount;
}

/** What a player can fire with: table chips and beans count alike. */
export const purse = (user: User): number => user.chip + user.bean;

/** Takes chips first, then beans. */
export function charge(user: User, cost: number): boolean {
  if (cost > purse(user)) return false;
  const chips = Math.min(cost, user.chip);
  user.chip -= chips;
  user.bean -= cost - chips;
  return true;
}

/** The totals of a catch: these five overwrite the client's, so they are always complete. */
export function totals(user: User, ...more: string[]): Amounts {
  return Object.fromEntries(['c', 'o', 's', 'g', 'e', ...more].map(key => [key, total(user, key)]));
}

/** Least experience of each level: [levels, step] from the previous one on. */
const LEVELS = [0, 200, 400, 600, 800, 1200, 1600, 2000, 2500, 3500, 5000, 15_000, 50_000];
for (const [count, step] of [
  [17, 50_000],
  [10, 100_000],
  [10, 200_000],
  [10, 300_000],
  [10, 400_000],
  [30, 1_500_000],
]) {
  for (let i = 0; i < count!; i++) LEVELS.push(LEVELS.at(-1)! + step!);
}

export const level = (exp: number): number => LEVELS.filter(least => least <= exp).length;
