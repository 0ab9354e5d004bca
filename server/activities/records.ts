/** A player's own results, the newest first. */

const MOST = 100;
const PAGE = 10;

export function remember<T>(rows: T[], row: T): void {
  rows.unshift(row);
  rows.splice(MOST);
}

/** Pages count from 1. */
export const pageOf = <T>(rows: T[], page: number): T[] => (page < 1 ? [] : rows.slice((page - 1) * PAGE, page * PAGE));
