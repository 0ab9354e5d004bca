import { Component, type WidgetProps } from './component.ts';
import { loop, registry } from './loop.ts';
import type { Node, Settler } from './node.ts';

type Flow = 'right' | 'down' | 'up' | 'grid';
type Margin = number | readonly [left: number, top: number, right: number, bottom: number];

const pending = registry('unsettled layouts', new Set<Layout>());
loop.beforeDraw(() => {
  for (const layout of pending) if (layout.node.valid) layout.settle();
  pending.clear();
});

/** The space that a child needs along each axis, and how much of it is before its anchor. */
function extent(child: Node, countScale: boolean) {
  const scaleX = countScale ? Math.abs(child.scaleX) : 1;
  const scaleY = countScale ? Math.abs(child.scaleY) : 1;
  const width = child.width * scaleX;
  const height = child.height * scaleY;
  // mirrored children extend in the other direction
  const before = (child.scaleX < 0 ? 1 - child.anchorX : child.anchorX) * width;
  const below = (child.scaleY < 0 ? 1 - child.anchorY : child.anchorY) * height;
  return { width, height, before, below };
}

/** Arranges its active children. Positions and sizes are updated when they are read. */
export class Layout extends Component implements Settler {
  declare readonly props: WidgetProps<Layout, 'flow' | 'gap' | 'gapY' | 'margin' | 'columns' | 'fit' | 'countScale' | 'enabled'>;

  private way: Flow = 'right';
  private space = 0;
  private rowSpace: number | undefined = undefined;
  private border: Margin = 0;
  private perRow = 0;
  private follows = true;
  private scaled = false;
  /** The size across the flow that the layout has set. A size that was set from outside is kept. */
  private across = 0;
  private stale = true;
  private busy = false;

  override onAttached(): void {
    this.node.arrange = this;
    this.node.measure = this;
    this.onReshaped();
  }

  /** If false, the children stay where they are. */
  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(value: boolean) {
    if (!value) this.settle();
    super.enabled = value;
    if (value) this.onReshaped();
  }
  /** Direction of the children: to the right, down, up, or in a grid. */
  get flow(): Flow {
    return this.way;
  }
  set flow(value: Flow) {
    this.way = value;
    this.onReshaped();
  }
  /** Space between two children. Can be negative. */
  get gap(): number {
    return this.space;
  }
  set gap(value: number) {
    this.space = value;
    this.onReshaped();
  }
  /** Space between the rows of a grid. The default is `gap`. */
  get gapY(): number | undefined {
    return this.rowSpace;
  }
  set gapY(value: number | undefined) {
    this.rowSpace = value;
    this.onReshaped();
  }
  get margin(): Margin {
    return this.border;
  }
  set margin(value: Margin) {
    this.border = value;
    this.onReshaped();
  }
  /** Number of children in each row of a grid. 0 means as many as fit. */
  get columns(): number {
    return this.perRow;
  }
  set columns(value: number) {
    this.perRow = value;
    this.onReshaped();
  }
  /** If true, the node is as large as its children. */
  get fit(): boolean {
    return this.follows;
  }
  set fit(value: boolean) {
    this.follows = value;
    this.onReshaped();
  }
  /** If true, scaled children take more or less space. If false, a child that grows in with an animation doesn't move the others. */
  get countScale(): boolean {
    return this.scaled;
  }
  set countScale(value: boolean) {
    this.scaled = value;
    this.onReshaped();
  }

  /** Called when a child was added, removed or resized. */
  onReshaped(): void {
    if (this.busy || !this.node) return;
    this.stale = true;
    pending.add(this);
    if (this.follows) (this.node.parent?.arrange as Partial<Layout> | null)?.onReshaped?.();
  }
  onRescaled(): void {
    if (this.scaled) this.onReshaped();
  }

  settle(): void {
    if (!this.stale || this.busy || !this.enabled || !this.node) return;
    this.busy = true;
    this.stale = false;
    const children = this.node.children.filter(c => c.active);
    if (this.way === 'grid') this.placeGrid(children);
    else if (this.way === 'right') this.placeRow(children);
    else this.placeColumn(children);
    this.busy = false;
  }

  private margins(): readonly [number, number, number, number] {
    const m = this.border;
    return typeof m === 'number' ? [m, m, m, m] : m;
  }
  private placeRow(children: Node[]): void {
    const { node } = this;
    const [left, , right] = this.margins();
    const sizes = children.map(c => extent(c, this.scaled));
    if (this.follows) {
      node.width = sizes.reduce((sum, s) => sum + s.width, left + right + this.gaps(sizes.length));
      if (node.height === this.across) node.height = this.across = Math.max(0, ...sizes.map(s => s.height));
    }
    let x = node.content().x + left;
    for (const [i, child] of children.entries()) {
      child.x = x + sizes[i].before;
      x += sizes[i].width + this.space;
    }
  }
  private placeColumn(children: Node[]): void {
    const { node } = this;
    const [, top, , bottom] = this.margins();
    const sizes = children.map(c => extent(c, this.scaled));
    if (this.follows) {
      node.height = sizes.reduce((sum, s) => sum + s.height, top + bottom + this.gaps(sizes.length));
      if (node.width === this.across) node.width = this.across = Math.max(0, ...sizes.map(s => s.width));
    }
    const box = node.content();
    const up = this.way === 'up';
    let y = up ? box.y + bottom : box.y + box.height - top;
    for (const [i, child] of children.entries()) {
      const { height, below } = sizes[i];
      child.y = up ? y + below : y - height + below;
      y += (height + this.space) * (up ? 1 : -1);
    }
  }
  private gaps(count: number): number {
    return this.space * Math.max(0, count - 1);
  }
  private placeGrid(children: Node[]): void {
    const { node } = this;
    const [left, top, right, bottom] = this.margins();
    const room = this.perRow ? Number.POSITIVE_INFINITY : node.width - left - right;
    const cells: { child: Node; x: number; y: number }[] = [];
    let x = 0;
    let y = 0;
    let inRow = 0;
    let rowHeight = 0;
    let widest = 0;
    for (const child of children) {
      const { width, height, before, below } = extent(child, this.scaled);
      if (inRow && (inRow === this.perRow || x + width > room + 1e-6)) {
        y += rowHeight + (this.rowSpace ?? this.space);
        x = inRow = rowHeight = 0;
      }
      cells.push({ child, x: x + before, y: y + height - below });
      widest = Math.max(widest, x + width);
      rowHeight = Math.max(rowHeight, height);
      x += width + this.space;
      inRow++;
    }
    if (this.follows) {
      if (this.perRow) node.width = left + widest + right;
      node.height = top + y + rowHeight + bottom;
    }
    const box = node.content();
    for (const cell of cells) cell.child.setPosition(box.x + left + cell.x, box.y + box.height - top - cell.y);
  }
}
