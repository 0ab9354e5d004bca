import { Component, type List, type Node } from '#engine';
import type { Pages } from '../../Models/Pages.ts';

/** How far the player has to pull the list past its end to load the next page. */
const OVER = 30;
/** Seconds after which an unanswered request can be repeated. */
const PATIENCE = 6;

interface Source {
  pages: Pages<unknown>;
  /** Requests a page. */
  ask(page: number): void;
  /** Rows per page, 10 by default. A page with fewer rows is the last one. */
  pageSize?: number;
  /** Maximum number of rows, 100 by default. When the list has that many, a pull calls `full` instead. */
  most?: number;
  full?(): void;
}

/** A list that loads its next page when it is pulled past its end. It loads one page at a time, and one per pull. */
export class PagedList extends Component {
  list!: List;
  /** Visible while there are no rows. */
  empty!: Node;
  private source: Source | null = null;
  private pulled = false;

  follow(source: Source): void {
    this.source = source;
    this.refresh();
  }

  /** Shows the rows that have arrived. */
  refresh(): void {
    const count = this.source?.pages.rows.length ?? 0;
    this.list.setCount(count);
    this.empty.active = count === 0;
  }

  onScroll(): void {
    const { list } = this;
    const over = list.offset.y - list.maxOffset.y;
    if (over <= 0) this.pulled = false;
    if (over < OVER || this.pulled) return;
    this.pulled = true;
    this.more();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.giveUp();
  }

  private more(): void {
    if (!this.source) return;
    const { pages, ask, pageSize = 10, most = 100, full } = this.source;
    if (pages.rows.length >= most) full?.();
    else if (pages.brought >= pageSize && !pages.loading) {
      pages.loading = true;
      this.scheduleOnce(this.giveUp, PATIENCE);
      ask(pages.page + 1);
    }
  }

  private giveUp(): void {
    this.source?.pages.giveUp();
  }
}
