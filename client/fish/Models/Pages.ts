/** A list that is loaded from the server page by page. */
export class Pages<T> {
  rows: T[] = [];
  /** The last page that has arrived, counted from 1, and its number of rows. */
  page = 0;
  brought = 0;
  /** True while the next page is loading. */
  loading = false;

  /** Adds a page. Page 1 replaces all rows. Other pages are ignored unless they were requested, and then it returns false. */
  take(page: number, rows: readonly T[]): boolean {
    if (page !== 1 && !(this.loading && page === this.page + 1)) return false;
    this.rows = page === 1 ? [...rows] : [...this.rows, ...rows];
    this.page = page;
    this.brought = rows.length;
    this.loading = false;
    return true;
  }

  /** Called when the server has refused the page, or when it isn't needed any more. */
  giveUp(): void {
    this.loading = false;
  }

  clear(): void {
    Object.assign(this, new Pages());
  }
}
