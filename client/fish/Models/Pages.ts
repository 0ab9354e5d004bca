/** Rows that the server hands out page by page. A page counts when it has arrived. */
export class Pages<T> {
  rows: T[] = [];
  /** The last page that has arrived, counted from 1, and how many rows it brought. */
  page = 0;
  brought = 0;
  /** True while somebody waits for the next page. */
  awaited = false;

  /** Page 1 replaces all. A later one is taken only while it is awaited; the result says whether it was. */
  take(page: number, rows: readonly T[]): boolean {
    if (page !== 1 && !(this.awaited && page === this.page + 1)) return false;
    this.rows = page === 1 ? [...rows] : [...this.rows, ...rows];
    this.page = page;
    this.brought = rows.length;
    this.awaited = false;
    return true;
  }

  /** The page was refused, or nobody wants it any more. */
  giveUp(): void {
    this.awaited = false;
  }

  clear(): void {
    Object.assign(this, new Pages());
  }
}
