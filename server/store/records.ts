/** Lists of what has happened, the newest first. */

export const MOST_RECORDS = 100;
const PAGE = 10;

/** Puts the news on top, and forgets the oldest. */
export function remember<T>(rows: T[], news: T[], most = MOST_RECORDS): void {
  rows.unshift(...news);
  rows.splice(most);
}

/** One page of a list; pages count from 1. */
export const pageOf = <T>(rows: T[], page: number): T[] => (page < 1 ? [] : rows.slice((page - 1) * PAGE, page * PAGE));
