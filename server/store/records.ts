/** Lists of records, the newest first. */

export const MOST_RECORDS = 100;
const PAGE = 10;

/** Adds a record and removes the oldest one if there are too many. */
export function remember<T>(rows: T[], news: T[], most = MOST_RECORDS): void {
  rows.unshift(...news);
  rows.splice(most);
}

/** One page of a list. The first page is 1. */
export const pageOf = <T>(rows: T[], page: number): T[] => (page < 1 ? [] : rows.slice((page - 1) * PAGE, page * PAGE));
