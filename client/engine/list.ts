import type { HandlerProp } from './component.ts';
import { callHandler, type Handler, toHandler } from './handler.ts';
import type { Node } from './node.ts';
import { instantiate, type Prefab } from './prefab.ts';
import { type ScrollProps, ScrollView } from './scroll.ts';
import { inRange } from './scrollmotion.ts';

/** A long list. Only visible rows exist, and they are reused, so `onRender` has to set everything that a row shows. */
export class List extends ScrollView {
  declare readonly props: ScrollProps<List, 'row' | 'gap' | 'padding' | 'rowOffset'> & { onRender?: HandlerProp };

  /** Creates a row: a function or a prefab. */
  row: (() => Node) | Prefab | null = null;
  gap = 0;
  /** Space before the first and after the last row. */
  padding = 0;
  /** Distance between the start edge and the row that `scrollToRow` scrolls to. */
  rowOffset = 0;
  private renderer: Handler | null = null;
  private count = 0;
  private sizes: readonly number[] = [];
  /** The start of each row, and the end of the last one. */
  private starts: number[] = [0];
  private shown = new Map<number, Node>();
  /** True if the list was filled while it was hidden, so its rows still have to be rendered. */
  private due = false;
  private idle: Node[] = [];
  private usual: number | null = null;
  private filling = false;

  /** Called with a row and its index to fill the row. */
  get onRender(): Handler | null {
    return this.renderer;
  }
  set onRender(value: HandlerProp | null) {
    this.renderer = value && toHandler(value);
  }
  /** Existing rows, by index. */
  get rows(): ReadonlyMap<number, Node> {
    return this.shown;
  }

  setCount(count: number): void {
    this.count = Math.max(0, Math.floor(count) || 0);
    this.measure();
    this.refresh();
  }
  /** Sets the length of each row. Missing rows have the normal length. */
  setSizes(sizes: readonly number[]): void {
    this.sizes = [...sizes];
    this.measure();
    this.refresh();
  }
  /** Renders all visible rows again. */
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
    if (!this.row) throw new Error('a list needs a `row`');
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

  /** The index of the row at a position. */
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
    // ignore calls from inside `onRender`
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
    // a reused row may have had another size before
    const size = this.sizes.length ? (this.sizes[i] ?? this.usualSize()) : undefined;
    // earlier rows are drawn above later ones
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
