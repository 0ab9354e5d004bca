import { Component, now, type TouchEvent } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';

/** A view that can open by itself. Taps in its first moment were meant for what it covers, so it ignores them. */
export class SuddenView extends Component {
  /** Milliseconds until players notice that the view has appeared. */
  protected unnoticed = 300;
  protected since = 0;
  /** Since when the fingers are down. */
  private readonly touched = new Map<number, number>();

  override onLoad(): void {
    super.onLoad();
    for (const type of ['start', 'move', 'end', 'cancel'] as const) this.node.on(type, this.judge, this, { capture: true });
  }
  override onEnable(): void {
    super.onEnable();
    this.appear();
  }
  /** Call this when the view becomes visible or shows something new. */
  appear(): void {
    this.since = now();
  }

  /** The time that counts as the start of the current touch. */
  protected startTime(): number {
    return now();
  }

  private judge(event: TouchEvent): void {
    const { id, type } = event;
    if (type === 'start') this.touched.set(id, this.startTime());
    const since = Math.max(this.since, this.node.get(BaseDialog)?.appears ?? 0);
    // the view may also have changed under the finger
    if (this.touched.get(id)! - since < this.unnoticed) event.stopImmediate();
    if (type === 'end' || type === 'cancel') this.touched.delete(id);
  }
}
