/*
 * Turns the touches of one finger into the progress of a bar. A touch begins in take(), which
 * already sets the progress, goes on in drag() and ends in letGo(); the id in `finger` ties these
 * together. place() works the other way round and derives the position of the knob from the
 * progress.
 */
import type { HandlersProp } from './component.ts';
import { callHandlers, type Handler, toHandlers } from './handler.ts';
import type { Node } from './node.ts';
import { ProgressBar, type ProgressProps } from './progress.ts';
import type { TouchEvent } from './touchable.ts';

/** A slider. `onChange` is called only when the player moves it, never for changes in code. */
export class Slider extends ProgressBar {
  declare readonly props: ProgressProps<Slider, 'knob' | 'data'> & { onChange?: HandlersProp };

  data: string | undefined = undefined;
  private grip: Node | null = null;
  private changes: Handler[] = [];
  private finger: number | null = null;

  get knob(): Node | null {
    return this.grip;
  }
  /**
   * The slider owns its knob: the previous one is destroyed, and null leaves the bar without one.
   */
  set knob(node: Node | null) {
    this.grip?.destroy();
    this.grip = node;
    if (node) this.node.add(node);
    this.place();
  }
  get onChange(): Handler[] {
    return this.changes;
  }
  set onChange(value: HandlersProp) {
    this.changes = toHandlers(value);
  }
  /** True while a finger holds the knob. */
  get dragging(): boolean {
    return this.finger !== null;
  }

  override onEnable(): void {
    super.onEnable();
    this.node.on('start', this.take, this);
    this.node.on('move', this.drag, this);
    this.node.on('end', this.letGo, this);
    this.node.on('cancel', this.letGo, this);
  }
  override onDisable(): void {
    super.onDisable();
    // With the listeners gone, the end of this touch would go unnoticed, and the old id would keep
    // take() from accepting another finger.
    this.finger = null;
    this.node.off('start', this.take, this);
    this.node.off('move', this.drag, this);
    this.node.off('end', this.letGo, this);
    this.node.off('cancel', this.letGo, this);
  }

  protected override place(): void {
    super.place();
    const { left, length } = this.track();
    if (this.grip) this.grip.x = left + length * this.progress;
  }
  private take(e: TouchEvent): void {
    // A second finger doesn't replace the first one, and drag() ignores it.
    if (this.finger === null) this.finger = e.id;
    this.drag(e);
  }
  private drag(e: TouchEvent): void {
    e.stopPropagation();
    if (e.id !== this.finger) return;
    const before = this.progress;
    const { left, length } = this.track();
    // The inverse of place(): with left -100 and length 200, a finger at x 50 gives 0.75.
    this.progress = (this.node.toLocal(e.point).x - left) / length;
    if (this.progress !== before) callHandlers(this.changes, this.node, this, this.data);
  }
  private letGo(e: TouchEvent): void {
    e.stopPropagation();
    if (e.id === this.finger) this.finger = null;
  }
}
