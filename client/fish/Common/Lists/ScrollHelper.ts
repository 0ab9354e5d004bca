import { Component, type Node, type ScrollView } from '#engine';
import { log } from '#platform';
import { make, type Template } from '../template.ts';

export enum ScrollDirEnum {
  Vertical = 0,
  Horizon = 1,
}

/** Units past the end at which the owner is asked for more. */
const OVER = 30;

/**
 * Shows a list of any length with a few nodes. While the view scrolls they move to the entries in view, and the
 * owner fills each with the entry it now shows.
 */
export class ScrollHelper extends Component {
  item: Template | null = null;
  Scroll: ScrollView | null = null;
  content: Node | null = null;
  /** Its length is what is seen of the list. */
  maskNode: Node | null = null;
  dir = ScrollDirEnum.Vertical;
  /** Distance between the centres of neighbouring entries. */
  distance = 0;

  /** How many entries there are, and how many nodes show them. */
  Num = 0;
  ItemNum = 0;
  ScrollDir = ScrollDirEnum.Vertical;

  protected pool: Node[] = [];
  protected offset = 0;
  /** The entry of the first slot. */
  protected first = 0;
  private render: ((node: Node, index: number, slot: number) => void) | null = null;
  private over: (() => void) | null = null;
  private scrolled: ((nothing?: undefined) => void) | null = null;

  /** @unused */
  setOnScrollFun(render: (node: Node, index: number, slot: number) => void): void {
    this.render = render;
  }
  /** Called while the list is dragged past its end. @unused */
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

  /** Builds all nodes anew, from the first entry; `updateDate` then brings them to where the view stands. */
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

  /** Shows the entries at the present offset. */
  updateDate(): void {
    const end = this.offset + this.visible();
    const length = this.length();
    if (this.offset >= 0 && end < length) this.moveTo(this.firstAt(this.offset));
    else {
      // near an end the nodes stay where they are, unless a fast scroll has left a gap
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
  /** Where the centre of an entry lies, from the start edge. */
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

  /** The nodes reach over all that can be seen at that offset. */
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
