import { Component, type Node, type ScrollView } from '#engine';
import { log } from '#platform';
import { make, type Template } from '../template.ts';

export enum ScrollDirEnum {
  Vertical = 0,
  Horizon = 1,
}

/** How far the list has to be pulled past its end before the owner is asked for more entries. */
const OVER = 30;

/**
 * Shows a list of any length with only a few nodes. While the list scrolls, the nodes move to the visible entries, and the owner
 * updates their content.
 */
export class ScrollHelper extends Component {
  item: Template | null = null;
  Scroll: ScrollView | null = null;
  content: Node | null = null;
  /** Its length is the visible length of the list. */
  maskNode: Node | null = null;
  dir = ScrollDirEnum.Vertical;
  /** Distance between the centres of neighbouring entries. */
  distance = 0;

  /** Number of entries, and number of nodes that show them. */
  Num = 0;
  ItemNum = 0;
  ScrollDir = ScrollDirEnum.Vertical;

  protected pool: Node[] = [];
  protected offset = 0;
  /** Index of the entry in the first node. */
  protected first = 0;
  private render: ((node: Node, index: number, slot: number) => void) | null = null;
  private over: (() => void) | null = null;
  private scrolled: ((nothing?: undefined) => void) | null = null;

  /** @unused */
  setOnScrollFun(render: (node: Node, index: number, slot: number) => void): void {
    this.render = render;
  }
  /** Sets a function that is called while the list is pulled past its end. @unused */
  setOverHeigtFun(over: () => void): void {
    this.over = over;
  }
  /** @unused */
  setDoScrollFun(scrolled: () => void): void {
    this.scrolled = scrolled;
  }

  override start(): void {
    super.start();
    this.ScrollDir = this.dir;
    this.Scroll?.onScroll.push({ method: this.OnScroll, target: this });
    this.resetScrollView();
  }

  /** Recreates all nodes, starting from the first entry. Call `updateDate` to restore the scroll position. */
  resetScrollView(): void {
    const { content } = this;
    if (!content) return;
    if (this.sideways) content.width = this.length();
    else content.height = this.length();
    for (const node of this.pool) node.destroy();
    this.pool = [];
    this.first = 0;
    for (let slot = 0; slot < Math.min(this.ItemNum, this.Num); slot++) {
      const template = this.templateOf(slot);
      if (!template) {
        log('obj为空！');
        continue;
      }
      const node = make(template);
      content.add(node);
      node.active = true;
      this.pool[slot] = node;
      this.show(slot, slot);
    }
  }

  OnScroll(): void {
    const { x, y } = this.Scroll!.offset;
    this.offset = this.sideways ? -x : y;
    this.scrolled?.();
    this.updateDate();
  }

  /** Shows the entries at the current scroll position. */
  updateDate(): void {
    const end = this.offset + this.visible();
    const length = this.length();
    if (this.offset >= 0 && end < length) this.moveTo(this.firstAt(this.offset));
    else {
      // near an end the nodes stay where they are, unless fast scrolling has left a gap
      const offset = Math.max(0, Math.min(this.offset, length - this.visible()));
      if (!this.covers(offset)) this.moveTo(this.firstAt(offset));
      if (end >= length + OVER) this.pulledOver();
    }
  }

  protected get sideways(): boolean {
    return this.ScrollDir === ScrollDirEnum.Horizon;
  }
  protected visible(): number {
    const { maskNode } = this;
    return (this.sideways ? maskNode?.width : maskNode?.height) ?? 0;
  }
  protected length(): number {
    return this.Num * this.distance;
  }
  /** Distance from the start of the list to the centre of an entry. */
  protected placeOf(index: number): number {
    return this.distance * (index + 0.5);
  }
  protected firstAt(offset: number): number {
    return Math.floor(offset / this.distance);
  }
  protected templateOf(_slot: number): Template | null {
    return this.item;
  }
  protected pulledOver(): void {
    this.over?.();
  }

  /** Whether the nodes cover all entries that are visible at this scroll position. */
  private covers(offset: number): boolean {
    const last = Math.min(this.firstAt(offset + this.visible() - 1), this.Num - 1);
    return this.firstAt(offset) >= this.first && last <= this.lastShown();
  }
  protected lastShown(): number {
    return this.first + this.ItemNum - 1;
  }
  protected moveTo(first: number): void {
    this.first = first;
    for (let slot = 0; slot < this.ItemNum; slot++) this.show(slot, first + slot);
  }
  protected show(slot: number, index: number): void {
    if (index < 0 || index >= this.Num) return;
    const node = this.pool[slot];
    if (!node) {
      log('obj为空！');
      return;
    }
    const at = this.placeOf(index);
    if (this.sideways) node.setPosition(at, 0);
    else node.setPosition(0, -at);
    this.render?.(node, index, slot);
  }
}
