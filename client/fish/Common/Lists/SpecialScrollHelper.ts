import type { Template } from '../template.ts';
import { ScrollHelper } from './ScrollHelper.ts';

/** A list whose first entry is longer than the others and has its own node. @unused */
export class SpecialScrollHelper extends ScrollHelper {
  headItem: Template | null = null;
  /** Length of the first entry. */
  SpDistance = 0;

  override resetScrollView(): void {
    super.resetScrollView();
    const [head] = this.pool;
    if (head) head.z = 100;
  }

  protected override length(): number {
    return this.Num ? super.length() + this.SpDistance - this.distance : 0;
  }
  protected override placeOf(index: number): number {
    if (this.sideways) return super.placeOf(index);
    return index ? this.SpDistance + this.distance * (index - 0.5) : this.SpDistance / 2;
  }
  protected override firstAt(offset: number): number {
    return offset <= this.SpDistance ? 0 : Math.floor((offset - this.SpDistance) / this.distance) + 1;
  }
  protected override templateOf(slot: number): Template | null {
    return slot ? this.item : this.headItem;
  }
  protected override pulledOver(): void {}

  protected override lastShown(): number {
    return this.entryOf(this.ItemNum - 1);
  }
  /** Returns the entry of a node. The first entry always keeps its own node. */
  private entryOf(slot: number): number {
    return Math.max(this.first, 1) + slot - 1;
  }
  protected override moveTo(first: number): void {
    if (first === this.first) return;
    this.first = first;
    if (!first) this.show(0, 0);
    for (let slot = 1; slot < this.ItemNum; slot++) this.show(slot, this.entryOf(slot));
  }
}
