import { Component, type Label, type List, type Node } from '#engine';
import type { Region } from '../../../Config/rows.ts';

const HEADER = { name: '请选择' };
const SKIP = { name: '暂不选择' };
/** Empty rows after the last entry, so that it can also be scrolled to the bar. */
const BLANKS = Array.from({ length: 5 }, () => ({ name: '' }));
/** Maximum distance between the bar and the selected row. */
const NEAR = 21;
const [CHOSEN, PLAIN] = [0xfdff5d, 0x1ea8e4];
export const NONE = -1;

export class FishExchangeCitySelectItem extends Component {
  label!: Label;
  private index = 0;
  private tapped: (index: number) => void = () => {};

  refreshView(entry: Region | undefined, index: number, tapped: (index: number) => void): void {
    this.label.text = entry?.name ?? '';
    this.index = index;
    this.tapped = tapped;
  }
  /** @unused */
  getIndex(): number {
    return this.index;
  }
  select(): void {
    this.label.fill = CHOSEN;
  }
  unSelect(): void {
    this.label.fill = PLAIN;
  }
  onClick(): void {
    if (this.label.text) this.tapped(this.index);
  }
}

/**
 * A wheel of names, one of which stops at the bar. Row 0 is the header, so the index of an entry is one less than that of its
 * row.
 */
export class FishCityAddrScrol extends Component {
  list!: List;
  selectBg!: Node;
  private kind = 0;
  private report: (kind: number, entry: number) => void = () => {};
  private rows: Region[] = [];
  private chosen = NONE;
  /** False while the wheel turns to a row that was tapped. Rows that pass the bar aren't selected then. */
  private checks = true;

  setData(entries: Region[], kind: number, report: (kind: number, entry: number) => void): void {
    this.kind = kind;
    this.report = report;
    this.updateAddrInfo(entries, false);
  }

  updateAddrInfo(entries: Region[], maySkip: boolean): void {
    this.fill([HEADER, ...entries, ...(maySkip ? [SKIP] : []), ...BLANKS]);
  }

  clear(): void {
    this.fill([HEADER]);
  }

  onUpdateItem(row: Node, index: number): void {
    row.get(FishExchangeCitySelectItem)?.refreshView(this.rows[index], index, tapped => this.turnTo(tapped));
    this.paint(row, index);
  }

  scrlEvent(): void {
    if (this.list.scrolling || !this.checks) return;
    this.checkAddrSelect();
    this.list.scrollToRow(Math.max(0, this.chosen));
  }

  checkAddrSelect(): void {
    const rows = [...this.list.rows].sort(([a], [b]) => a - b);
    const [atBar = 0] = rows.find(([, row]) => Math.abs(this.selectBg.toLocal(row.toWorld()).y) <= NEAR) ?? [];
    const chosen = atBar || NONE;
    if (chosen === this.chosen) return;
    this.chosen = chosen;
    for (const [index, row] of rows) this.paint(row, index);
    this.report(this.kind, atBar - 1);
  }

  private fill(rows: Region[]): void {
    this.rows = rows;
    this.chosen = NONE;
    // the scroll position of the old list must not select an entry of the new one
    this.checks = false;
    this.list.scrollTo('start');
    this.list.setCount(rows.length);
    this.checks = true;
  }

  private paint(row: Node, index: number): void {
    row.get(FishExchangeCitySelectItem)?.[index === this.chosen ? 'select' : 'unSelect']();
  }

  private turnTo(index: number): void {
    if (index === this.chosen) return;
    this.checks = false;
    this.list.scrollToRow(index, 0.3);
    this.scheduleOnce(this.arrive, 0.4);
  }

  private arrive(): void {
    this.checks = true;
    this.scrlEvent();
  }
}
