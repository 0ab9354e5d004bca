/*
 * The shared base of the tables: a subclass supplies `read` and a row class, and the row class
 * turns an entry into texts. `refresh` takes the entries once, and `onUpdateItem` later draws
 * single rows from that stored array.
 */
import { Component, type Label, type List, type Node, type Sprite } from '#engine';

export abstract class PoolTableRow<Entry> extends Component {
  cells: Label[] = [];
  back!: Sprite;

  protected abstract textsOf(entry: Entry): (string | number)[];

  updateView(entry: Entry): void {
    // Texts go to cells by position, so there must be a cell for each text.
    for (const [i, text] of this.textsOf(entry).entries()) this.cells[i].text = String(text);
  }
}

/** A table of the prize pool: prizes, winners, or the player's wins. It only reads its data when it opens. */
export abstract class PoolTable<Entry> extends Component {
  scrollView!: List;
  empty!: Node;
  stripes: number[] = [];
  abstract readonly Row: new () => PoolTableRow<Entry>;
  private entries: Entry[] = [];

  protected abstract read(): Entry[];

  override onLoad(): void {
    super.onLoad();
    this.refresh();
  }
  refresh(): void {
    // The entries must be stored before the count is set, because row updates read them by index.
    this.entries = this.read();
    this.empty.active = !this.entries.length;
    this.scrollView.setCount(this.entries.length);
  }
  onUpdateItem(node: Node, index: number): void {
    const row = node.get(this.Row)!;
    row.back.node.color = this.stripes[index % 2];
    row.updateView(this.entries[index]);
  }
}
