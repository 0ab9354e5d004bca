import { Component, type Label, type List, type Node, type Sprite } from '#engine';

type Texts = (string | number)[];

export class PoolTableRow extends Component {
  cells: Label[] = [];
  back!: Sprite;
  stripes: number[] = [];

  updateView(texts: Texts, index: number): void {
    for (const [i, cell] of this.cells.entries()) cell.text = String(texts[i] ?? '');
    this.back.node.color = this.stripes[index % 2];
  }
}

/** A table of the prize pool: the prizes, the winners or the own wins. It keeps the rows that it found when it came. */
export class PoolTable extends Component {
  scrollView!: List;
  empty!: Node;
  source: () => Texts[] = () => [];
  private rows: Texts[] = [];

  override onLoad(): void {
    super.onLoad();
    this.refresh();
  }
  refresh(): void {
    this.rows = this.source();
    this.empty.active = !this.rows.length;
    this.scrollView.setCount(this.rows.length);
  }
  onUpdateItem(row: Node, index: number): void {
    row.get(PoolTableRow)?.updateView(this.rows[index], index);
  }
}
