import { Component, callHandlers, contains, type Handler, isValid, type Node, type TouchEvent } from '#engine';
import { log } from '#platform';

export enum EventType {
  SCROLL_START = 0,
  SCROLL_ING,
  SCROLL_END,
}

export interface ScrollSelectEvent {
  target: UIScrollSelect;
  type: EventType;
  /** Index of the panel in the centre. Only sent when a drag starts or ends. */
  index?: number;
  /** Position of the finger. Only sent during a drag. */
  dx?: number;
}

/** How far a finger has to move before the panels follow it. */
const STEP = 7;

/**
 * Panels in a ring, with one of them in the centre. Dragging turns the ring. When it is released, the nearest panel moves to the
 * centre.
 */
export class UIScrollSelect extends Component {
  static readonly EventType = EventType;

  /** Receives the touches. */
  content!: Node;
  /** Distance between neighbouring panels. */
  deltaX = 100;
  centerScale = 1;
  minScale = 1;
  /** Speed of the panels after a release, in units per second. */
  scrollSpeed = 300;
  /** The panels of the prefab. */
  childSelects: Node[] = [];
  /** If true, the end of a drag doesn't reach the panels, so that it never clicks one. */
  bTouchChildEnabled = false;
  selectEvents: Handler[] = [];

  canMove = false;
  canTouch = true;
  private childs: Node[] = [];
  private currentIndex = 0;
  private moveAim = 0;
  private direction = -1;
  private isTouching = false;
  private hasTouchMove = false;
  private isAutoAdjustPos = false;
  private finger: number | null = null;
  private lastX = 0;
  /** The panel that is removed when the current movement ends. */
  private leaving: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    this.childs.unshift(...this.childSelects);
    this.refresh();
  }
  override start(): void {
    super.start();
    const options = { capture: true };
    this.content.on('start', this.touchStart, this, options);
    this.content.on('move', this.touchMove, this, options);
    this.content.on('end', this.touchEnd, this, options);
    this.content.on('cancel', this.touchEnd, this, options);
  }

  /** Adds a panel that the owner has already added to the tree. Without a position it becomes the last one. */
  addChildNode(node: Node, position = this.childs.length): void {
    this.childs.splice(position, 0, node);
    this.refresh();
  }
  /** Removes a panel. With `animated`, the next panel moves to the centre first. */
  destroyChildNode(node: Node, animated = false): void {
    if (!this.childs.includes(node)) return;
    this.isAutoAdjustPos = false;
    this.isTouching = false;
    if (this.leaving !== node) this.dropLeaving();
    if (animated && this.canMove && node === this.getCurMidNode()) {
      this.leaving = node;
      this.scrollToRight();
    } else this.drop(node);
  }
  destroyAllChild(): void {
    for (const node of this.childs) if (isValid(node)) node.destroy();
    this.resetData();
  }
  resetData(): void {
    this.childs = [];
    this.currentIndex = 0;
    this.moveAim = 0;
    this.direction = -1;
    this.rest();
    this.canMove = false;
    this.canTouch = true;
    this.lastX = 0;
    this.leaving = null;
  }

  getCurMidNode(): Node | null {
    return this.childs[this.currentIndex] ?? null;
  }

  /** Moves a panel to the centre. With `force` it does so even while the player is dragging. */
  scrollTo(index: number, animated = true, force = false): void {
    if (this.isTouching && !force) return;
    this.isTouching = false;
    this.hasTouchMove = false;
    this.finger = null;
    if (!this.childs[index]) {
      log(`${this.node.name}->移动超出边界面`);
      return;
    }
    this.moveAim = index;
    this.isAutoAdjustPos = animated;
    if (animated) {
      this.emit({ type: EventType.SCROLL_START, index: this.currentIndex });
      return;
    }
    this.currentIndex = index;
    this.placeAll();
    this.dropLeaving();
  }
  scrollToNode(node: Node, animated = true, force = false): void {
    const centred = this.getCurMidNode();
    if (centred && centred !== node) this.scrollTo(this.childs.indexOf(node), animated, force);
  }
  scrollToLeft(animated = true): void {
    this.direction = 1;
    this.scrollBy(-1, animated);
  }
  scrollToRight(animated = true): void {
    this.direction = -1;
    this.scrollBy(1, animated);
  }
  private scrollBy(steps: number, animated: boolean): void {
    const { length } = this.childs;
    this.scrollTo((this.currentIndex + steps + length) % length, animated);
  }

  // ---- the ring

  private rest(): void {
    this.isTouching = false;
    this.hasTouchMove = false;
    this.isAutoAdjustPos = false;
    this.finger = null;
  }
  private refresh(): void {
    this.rest();
    this.canMove = this.childs.length > 1;
    this.placeAll();
    this.dropLeaving();
  }
  private placeAll(): void {
    for (const [i, node] of this.childs.entries()) this.place(node, (i - this.currentIndex) * this.deltaX);
  }
  /** Positions a panel on the ring. A panel that leaves one end comes back at the other. */
  private place(node: Node, x: number): void {
    if (!isValid(node)) return;
    const ring = this.childs.length * this.deltaX;
    const at = x > ring / 2 ? x - ring : x < -ring / 2 ? x + ring : x;
    node.x = at;
    const near = 1 - Math.min(Math.abs(at), this.deltaX) / this.deltaX;
    node.scale = near * (this.centerScale - this.minScale) + this.minScale;
  }
  private moveBy(dx: number): void {
    for (const node of this.childs) this.place(node, node.x + dx);
  }

  private drop(node: Node): void {
    const index = this.childs.indexOf(node);
    this.leaving = null;
    this.childs.splice(index, 1);
    node.destroy();
    this.canMove = this.childs.length > 1;
    if (index < this.currentIndex) this.currentIndex--;
    if (this.currentIndex >= this.childs.length) this.currentIndex = 0;
    this.placeAll();
  }
  /** Removes the panel that is waiting for the end of the movement, if the movement ends early. */
  private dropLeaving(): void {
    if (this.leaving) this.drop(this.leaving);
  }

  // ---- touch

  /** Returns true for a second finger. The first finger is ignored from then on. */
  private isOther(e: TouchEvent): boolean {
    if (this.finger === null || this.finger === e.id) return false;
    this.finger = null;
    return true;
  }
  private get takesTouch(): boolean {
    return this.canTouch && this.canMove && !this.isAutoAdjustPos;
  }
  private touchStart(e: TouchEvent): void {
    if (!this.takesTouch || this.isOther(e)) return;
    this.isTouching = true;
    this.hasTouchMove = false;
    this.finger = e.id;
    this.lastX = e.point.x;
    this.emit({ type: EventType.SCROLL_START, index: this.currentIndex });
  }
  private touchMove(e: TouchEvent): void {
    if (!this.takesTouch || this.isOther(e) || this.finger === null) return;
    const { x } = e.point;
    const dx = x - this.lastX;
    if (Math.abs(dx) <= STEP || !contains(this.content.worldBox(), e.startPoint)) return;
    this.hasTouchMove = true;
    this.lastX = x;
    this.moveBy(dx);
    this.emit({ type: EventType.SCROLL_ING, dx: x });
  }
  private touchEnd(e: TouchEvent): void {
    this.isTouching = false;
    if (this.isAutoAdjustPos || this.isOther(e)) return;
    const dragged = this.hasTouchMove;
    this.finger = null;
    this.hasTouchMove = false;
    // after a drag a panel moves to the centre, even if touches were disabled meanwhile
    if (!dragged || !this.canMove) return;
    if (this.bTouchChildEnabled) e.stopPropagation();
    this.moveAim = this.nearest();
    this.direction = this.childs[this.moveAim].x >= 0 ? -1 : 1;
    this.isAutoAdjustPos = true;
  }
  private nearest(): number {
    let found = 0;
    let least = this.deltaX;
    for (const [i, { x }] of this.childs.entries())
      if (Math.abs(x) <= least) {
        least = Math.abs(x);
        found = i;
      }
    return found;
  }

  // ---- movement after a release

  override update(dt: number): void {
    if (!this.isAutoAdjustPos || this.isTouching || !this.canMove) return;
    const { deltaX, childs } = this;
    const aim = childs[this.moveAim];
    const step = this.direction * dt * this.scrollSpeed;
    const before = aim.x;
    this.moveBy(step);
    const { x } = aim;
    if (before * x > 0 || Math.abs(x - before) > deltaX || Math.abs(x) > deltaX) return;
    this.isAutoAdjustPos = false;
    this.currentIndex = this.moveAim;
    for (const node of childs) this.place(node, Math.round(node.x / deltaX) * deltaX + 0);
    this.emit({ type: EventType.SCROLL_END, index: this.currentIndex });
    this.dropLeaving();
  }

  private emit(event: Omit<ScrollSelectEvent, 'target'>): void {
    callHandlers(this.selectEvents, this.node, { target: this, ...event });
  }
}
