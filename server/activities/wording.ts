import { type Amounts, PROPS } from '../account/money.ts';

/** Writes data into texts for players, so that the texts are still right when the data changes. */

/** An amount, such as 500 or 2万. */
export const short = (amount: number): string =>
  amount >= 10_000 && amount % 10_000 === 0 ? `${amount / 10_000}万` : String(amount);

/** A small number before a measure word, such as 两 in 两天. */
export const counted = (count: number): string => '零一两三四五六七八九十'[count] ?? String(count);

export const namesOf = (award: Amounts): string =>
  Object.keys(award)
    .map(key => PROPS.get(key)!.name)
    .join('、');
