import { type Amounts, add, total } from './account/money.ts';
import type { User } from './types.ts';

export type { Amounts };

/** Adds what an award holds and answers the new totals. */
export function give(user: User, award: Amounts): Amounts {
  for (const [key, amount] of Object.entries(award)) add(user, key, amount);
  return Object.fromEntries(Object.keys(award).map(key => [key, total(user, key)]));
}

/** Totals in the form of web answers. */
export const wrapTotals = (totals: Amounts) => Object.fromEntries(Object.entries(totals).map(([key, final]) => [key, { final }]));
