import type { HandlersProp } from './component.ts';
import type { Point } from './geometry.ts';
import { callHandlers, type Handler, toHandlers } from './handler.ts';
import { STEP } from './loop.ts';
import { Mask, type MaskProps } from './mask.ts';
import { type MouseEvent, mouse } from './mouse.ts';
import { Node } from './node.ts';
import { glide, glideTo, harden, inRange, type Motion, soften, springBack, type Track } from './scrollmotion.ts';
import { isCovered, touch } from './touch.ts';
import type { TouchEvent } from './touchable.ts';
import { tapSlip } from './view.ts';

/** Number of steps from which the speed of a finger is calculated. */
const TRAIL = 5;
const FASTEST = 6000;
/** Below this speed, the content doesn't glide on when it is released, and a touch doesn't count as stopping it. */
const CREEPING = 60;
const SAME = 0.01;

export type ScrollProps<T extends ScrollView, K extends keyof T = never> = MaskProps<
  T,
  K | 'horizontal' | 'content' | 'touchScroll' | 'data'
> & { onScroll?: HandlersProp };

/**
 * Shows a part of a longer content. The tag's children are added to the content. Its length is its height
 * (or width), or, if that isn't set, it reaches to the last child.
 */
export class ScrollView extends Mask implements Track {
  declare readonly props: ScrollProps<ScrollView>;

  data: string | undefined = undefined;
  /** If false, only code can scroll. */
  touchScroll = true;
  private body: Node | null = null;
  private sideways = false;
  private receivers: Handler[] = [];
  /** The start edge of the view, and the position that was last reported. */
  private edge = 0;
  private told = 0;
  /** The finger that holds the content. */
  private finger: number | null = null;
  private dragging = false;
  /** All fingers that could scroll, with the point from which each of them would move the content. */
  private readonly fingers = new Map<number, Point>();
  private pull = 0;
  private trail: number[] = [];
  private motion: Motion | null = null;
  /** Units per second in the last step. */
  private pace = 0;
  /** True if a finger or an animation has moved the content since it last stopped. */
  private hasMoved = false;

  override onAttached(): void {
    super.onAttached();
    for (const type of ['start', 'move', 'end', 'cancel'] as const) this.node.on(type, this.watch, this, { capture: true });
    mouse.on(this.node, 'wheel', this.onWheel, this);
  }
  override inside(): Node {
    return this.content;
  }
  override onReshaped(): void {
    super.onReshaped();
    if (this.body) this.hold(this.at);
  }

  get horizontal(): boolean {
    return this.sideways;
  }
  set horizontal(value: boolean) {
    this.sideways = value;
    if (!this.body) return;
    this.center(this.body);
    this.hold(0);
  }
  /** The scrolled node. Its anchor is at its start edge. Its size and position can be set. */
  get content(): Node {
    if (!this.body) {
      const node = new Node();
      this.center(node);
      this.content = node;
    }
    return this.body!;
  }
  set content(node: Node) {
    this.body?.destroy();
    this.body = node;
    this.node.add(node);
    this.hold(0);
  }
  /** Called whenever the offset changes, and once more when the content has stopped. */
  get onScroll(): Handler[] {
    return this.receivers;
  }
  set onScroll(value: HandlersProp) {
    this.receivers = toHandlers(value);
  }

  /** In a vertical list, `y` increases towards the end. In a horizontal list, `x` decreases. */
  get offset(): Point {
    return this.toOffset(this.scrolling ? this.at : inRange(this, this.at));
  }
  get maxOffset(): Point {
    return this.toOffset(this.max);
  }
  private toOffset(at: number): Point {
    return this.sideways ? { x: -at || 0, y: 0 } : { x: 0, y: at };
  }
  /** True while a finger is down or the content moves. */
  get scrolling(): boolean {
    return this.finger !== null || this.motion !== null;
  }
  /** True while the content moves without a finger. */
  get autoScrolling(): boolean {
    return this.motion !== null;
  }

  /** Scrolls to an offset, to a fraction of the range, or to an end. */
  scrollTo(where: Point | number | 'start' | 'end', seconds = 0): void {
    const { max } = this;
    if (where === 'start') this.moveTo(0, seconds);
    else if (where === 'end') this.moveTo(max, seconds);
    else if (typeof where === 'number') this.moveTo(where * max, seconds);
    else this.moveTo(this.sideways ? -where.x : where.y, seconds);
  }
  /** Stops the content where it is. */
  stop(): void {
    this.moveTo(this.at, 0);
  }

  /** Distance from the start, in units. */
  get at(): number {
    const { content } = this;
    return this.sideways ? this.edge - content.x : content.y - this.edge;
  }
  set at(value: number) {
    if (this.sideways) this.content.x = this.edge - value;
    else this.content.y = this.edge + value;
  }
  get max(): number {
    return Math.max(0, this.length() - (this.sideways ? this.node.width : this.node.height));
  }
  private length(): number {
    const { content } = this;
    const own = this.sideways ? content.width : content.height;
    if (own) return own;
    const boxes = content.children.filter(c => c.active).map(c => c.box());
    return Math.max(0, ...boxes.map(b => (this.sideways ? b.x + b.width : -b.y)));
  }
  private center(node: Node): void {
    const { x, y, width, height } = this.node.content();
    node.anchorX = node.anchorY = 0.5;
    node.setPosition(x + width / 2, y + height / 2);
  }
  /** Positions the content for a distance from the start. */
  private hold(at: number): void {
    const box = this.node.content();
    this.edge = this.sideways ? box.x : box.y + box.height;
    if (this.sideways) this.content.anchorX = 0;
    else this.content.anchorY = 1;
    this.at = at;
  }

  protected moveTo(target: number, seconds: number): void {
    const to = inRange(this, target);
    this.fingers.clear();
    this.finger = null;
    this.dragging = false;
    this.motion = null;
    if (seconds > 0 && Math.abs(to - this.at) > SAME) {
      this.motion = glideTo(this, to, seconds);
      return;
    }
    this.at = to;
    // a jump is reported only once, and also ends the previous movement
    if (this.report()) this.hasMoved = false;
    else this.rest();
  }
  /** Called when the finger is lifted, with its speed. */
  protected letGo(speed: number): void {
    if (this.at !== inRange(this, this.at)) this.motion = springBack(this);
    else if (Math.abs(speed) > CREEPING) this.motion = glide(this, speed);
  }
  private onWheel(event: MouseEvent): void {
    if (!this.touchScroll || this.finger !== null || !this.max || isCovered(this.node, event.point)) return;
    event.stopPropagation();
    this.roll(event.wheel);
  }
  /** Called when the mouse wheel turns. */
  protected roll(by: number): void {
    this.moveTo(this.at + by, 0);
  }
  /** Called when the position has changed, before it is reported. */
  protected moved(): void {}
  /** Called when the content has stopped, before that is reported. */
  protected rested(): void {}

  override update(dt: number): void {
    super.update(dt);
    if (this.dragging) this.trail = [...this.trail, this.at].slice(-TRAIL);
    const { motion, at } = this;
    const ended = motion !== null && !motion(dt);
    this.pace = Math.abs(this.at - at) / dt;
    // the content may have become shorter, or was moved by code
    if (!this.scrolling && this.at !== 0) this.at = inRange(this, this.at);
    this.report();
    if (ended && this.motion === motion) this.motion = null;
    this.rest();
  }
  private report(): boolean {
    const { at } = this;
    if (Math.abs(at - this.told) < SAME) return false;
    this.told = at;
    if (this.scrolling) this.hasMoved = true;
    this.moved();
    callHandlers(this.receivers, this.node, this, this.data);
    return true;
  }
  private rest(): void {
    if (!this.hasMoved || this.scrolling) return;
    this.hasMoved = false;
    this.rested();
    callHandlers(this.receivers, this.node, this, this.data);
  }

  /** Gets every touch before the rows do. */
  private watch(e: TouchEvent): void {
    const { id, type, point } = e;
    if (type === 'start') {
      if (!this.touchScroll || !this.enabled) return;
      // the player wants to move or stop the content, not to press the row that happens to pass
      if (this.dragging || (this.motion && this.pace > CREEPING)) touch.take(id, this.node);
      this.fingers.set(id, point);
      if (this.finger === null) this.grasp(id);
      return;
    }
    const from = this.fingers.get(id);
    if (!from) return;
    if (type !== 'move') this.lift(id);
    else if (this.dragging && id !== this.finger) this.fingers.set(id, point);
    else {
      const start = this.dragging ? from : this.decide(id, from, point);
      if (start) this.drag(start, point);
    }
  }
  private grasp(id: number): void {
    this.finger = id;
    this.motion = null;
    this.trail = [];
    this.pull = harden(this, this.at);
  }
  private travel(start: Point, end: Point): { along: number; across: number } {
    const from = this.node.toLocal(start);
    const to = this.node.toLocal(end);
    const [x, y] = [from.x - to.x, to.y - from.y];
    return this.sideways ? { along: x, across: y } : { along: y, across: x };
  }
  /**
   * Decides once for each touch, as soon as it can't be a tap any more: if the finger moves along the list, the view scrolls;
   * otherwise the touch belongs to the row. Returns the point from which the finger moves the content.
   */
  private decide(id: number, from: Point, point: Point): Point | null {
    const [x, y] = [point.x - from.x, point.y - from.y];
    const slipped = tapSlip() / Math.hypot(x, y);
    if (slipped > 1) return null;
    const { along, across } = this.travel(from, point);
    if (Math.abs(along) <= Math.abs(across)) {
      this.lift(id);
      return null;
    }
    // without the distance up to here, so that the content doesn't jump
    const start = { x: from.x + slipped * x, y: from.y + slipped * y };
    this.fingers.set(id, start);
    this.grasp(id);
    this.dragging = true;
    // the rows also move away under the fingers that only rest on them
    for (const each of this.fingers.keys()) touch.take(each, this.node);
    return start;
  }
  private drag(from: Point, point: Point): void {
    this.at = soften(this, this.pull + this.travel(from, point).along);
    this.report();
  }
  private lift(id: number): void {
    this.fingers.delete(id);
    if (id !== this.finger) return;
    const [first] = this.trail;
    const seconds = (this.trail.length - 0.5) * STEP;
    const speed = this.dragging && this.trail.length > 1 ? (this.at - first) / seconds : 0;
    this.finger = null;
    this.dragging = false;
    this.letGo(Math.min(Math.max(speed, -FASTEST), FASTEST));
    this.rest();
  }
}
