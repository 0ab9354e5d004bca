import type { HandlerProp } from './component.ts';
import { callHandler, type Handler, toHandler } from './handler.ts';
import type { Node } from './node.ts';
import { instantiate, type Prefab } from './prefab.ts';
import { type ScrollProps, ScrollView } from './scroll.ts';
import { inRange } from './scrollmotion.ts';

/** A long list of which only the rows in view exist. They are reused, so a render sets a row's whole look. */
export class List extends ScrollView {
  declare readonly props: ScrollProps<List, 'row' | 'gap' | 'padding' | 'rowOffset'> & { onRender?: HandlerProp };

  /** Builds a row: a function or a prefab. */
  row: (() => Node) | Prefab | null = null;
  gap = 0;
  /** Empty space before the first and behind the last row. */
  padding = 0;
  /** Where `scrollToRow` brings a row, behind the view's start edge. */
  rowOffset = 0;
  private renderer: Handler | null = null;
  private count = 0;
  private sizes: readonly number[] = [];
  /** Where each row begins, and where one more would. */
  private starts: number[] = [0];
  private shown = new Map<number, Node>();
  /** The list was filled while nobody could see it, so its rows are still due. */
  private due = false;
  private idle: Node[] = [];
  private usual: number | null = null;
  private filling = false;

  /** Called with a row and its index. */
  get onRender(): Handler | null {
    return this.renderer;
  }
  set onRender(value: HandlerProp | null) {
    this.renderer = value && toHandler(value);
  }
  /** The rows that exist, by index. */
  get rows(): ReadonlyMap<number, Node> {
    return this.shown;
  }

  setCount(count: number): void {
    this.count = Math.max(0, Math.floor(count) || 0);
    this.measure();
    this.refresh();
  }
  /** Sets a length for each row; rows left out have the template's. */
  setSizes(sizes: readonly number[]): void {
    this.sizes = [...sizes];
    this.measure();
    this.refresh();
  }
  /** Renders the rows in view again. */
  refresh(): void {
    this.due = !this.node.live;
    if (!this.due) this.fillView(true);
  }
  scrollToRow(index: number, seconds = 0): void {
    const row = Math.min(Math.max(index, 0), Math.max(0, this.count - 1));
    this.moveTo(this.starts[row] - this.rowOffset, seconds);
  }

  override onEnable(): void {
    super.onEnable();
    if (this.due) this.refresh();
  }
  override onReshaped(): void {
    super.onReshaped();
    if (this.node.live) this.fillView(false);
  }
  override onDestroy(): void {
    super.onDestroy();
    for (const node of this.idle) node.destroy();
  }
  protected override moved(): void {
    if (this.node.live) this.fillView(false);
  }

  private build(): Node {
    if (!this.row) throw new Error('a list needs a row to build');
    return typeof this.row === 'function' ? this.row() : instantiate(this.row);
  }
  private usualSize(): number {
    if (this.usual === null) {
      const sample = this.build();
      this.idle.push(sample);
      this.usual = this.horizontal ? sample.width : sample.height;
    }
    return this.usual;
  }
  private measure(): void {
    const starts = [this.padding];
    for (let i = 0; i < this.count; i++) starts.push(starts[i] + (this.sizes[i] ?? this.usualSize()) + this.gap);
    this.starts = starts;
    const length = starts[this.count] - (this.count ? this.gap : 0) + this.padding;
    if (this.horizontal) this.content.width = length;
    else this.content.height = length;
    if (!this.scrolling) this.at = inRange(this, this.at);
  }

  /** The row at a place of the content. */
  private rowAt(place: number): number {
    let low = 0;
    let high = this.count - 1;
    while (low < high) {
      const middle = (low + high + 1) >> 1;
      if (this.starts[middle] <= place) low = middle;
      else high = middle - 1;
    }
    return low;
  }
  private fillView(again: boolean): void {
    // a render that asks for another one gets what is being done
    if (this.filling) return;
    this.filling = true;
    try {
      this.fill(again);
    } finally {
      this.filling = false;
    }
  }
  private fill(again: boolean): void {
    const { at, node, shown } = this;
    const view = this.horizontal ? node.width : node.height;
    const first = Math.max(0, this.rowAt(at) - 1);
    const last = Math.min(this.count - 1, this.rowAt(at + view - 0.01) + 1);
    const free: Node[] = [];
    for (const [i, row] of shown) {
      if (i >= first && i <= last && row.valid) continue;
      shown.delete(i);
      if (row.valid) free.push(row);
    }
    for (let i = first; i <= last; i++) {
      const old = shown.get(i);
      const row = old ?? free.pop() ?? this.idle.pop() ?? this.build();
      shown.set(i, row);
      this.place(row, i);
      if (row.parent !== this.content) this.content.add(row);
      if ((again || !old) && this.renderer) callHandler({ ...this.renderer, data: i as never }, node, row);
    }
    for (const row of free) row.remove();
    this.idle.push(...free);
  }
  private place(row: Node, i: number): void {
    // a reused row may come from a place of another size
    const size = this.sizes.length ? (this.sizes[i] ?? this.usualSize()) : undefined;
    // the first row lies above the others
    row.z = -i;
    if (this.horizontal) {
      if (size !== undefined) row.width = size;
      row.x = this.starts[i] + row.anchorX * row.width;
    } else {
      if (size !== undefined) row.height = size;
      row.y = -this.starts[i] - (1 - row.anchorY) * row.height;
    }
  }
}
