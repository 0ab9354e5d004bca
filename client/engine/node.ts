import type { Container, ContainerChild } from 'pixi.js';
import { fault, guard } from '#platform/turn';
import { type Action, actions, type Run } from './actions.ts';
import type { Component, ComponentType } from './component.ts';
import { apply, applyInverse, bounds, type Matrix, multiply, type Point, type Rect } from './geometry.ts';
import { pixi } from './gfx.ts';
import { loop, registry } from './loop.ts';
import { scheduler } from './scheduler.ts';
import { type TouchCallback, type TouchListener, type TouchType, touchGone } from './touchable.ts';

const RAD = Math.PI / 180;
/** Nodes with the same `z` are drawn in the order in which they were added. */
const Z_SPAN = 2 ** 32;
/** The node's own picture is drawn below its children. */
const OWN_PICTURE = -(2 ** 60);

let lastAdded = 0;
const updating = registry('updates', new Set<Component>());
let starting: Component[] = [];
let doomed: Component[] = [];
let emptied: Node[] = [];

/** Attributes of every tag in a prefab. */
export interface NodeProps {
  name?: string;
  tag?: number;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  opacity?: number;
  color?: number;
  active?: boolean;
  visible?: boolean;
  z?: number;
  blend?: 'normal' | 'add' | 'screen' | 'multiply';
  components?: Component[];
  children?: unknown;
}

/** Arranges children or measures content when a position or size is read. Used by layouts and labels. */
export interface Settler {
  settle(): void;
}

export class Node {
  name = '';
  tag = -1;
  parent: Node | null = null;
  /** The children in the order in which they were added, whatever their `z`. */
  readonly children: Node[] = [];
  readonly components: Component[] = [];
  /** True if the node and all its parents are active and belong to the running scene. */
  live = false;
  /** False after the node was destroyed. */
  valid = true;
  /** Calculates the size of this node when it is read. */
  measure: Settler | null = null;
  /** Calculates the positions of the children when they are read. */
  arrange: Settler | null = null;
  touches: TouchListener[] | null = null;
  /** Clips touches on the children. The mask widget clips the drawing. */
  clips: ((world: Point) => boolean) | null = null;
  runs: Run[] | null = null;

  private px = 0;
  private py = 0;
  private w = 0;
  private h = 0;
  private ax = 0.5;
  private ay = 0.5;
  private sx = 1;
  private sy = 1;
  private turn = 0;
  private alpha = 255;
  private tint = 0xffffff;
  private act = true;
  private seen = true;
  private zOrder = 0;
  private added = 0;
  private layered = false;
  private mixing: NodeProps['blend'] = 'normal';
  /** The node's own pictures and texts. */
  private pictures: ContainerChild[] | null = null;
  /** What PixiJS draws for this node: a container, or just its picture if that is enough. */
  private drawing: Container | null = null;

  // ---- position and size

  get x(): number {
    this.parent?.arrange?.settle();
    return this.px;
  }
  set x(value: number) {
    this.px = value;
    if (this.drawing) this.drawing.x = value;
  }
  get y(): number {
    this.parent?.arrange?.settle();
    return this.py;
  }
  set y(value: number) {
    this.py = value;
    if (this.drawing) this.drawing.y = -value;
  }
  setPosition(x: number, y: number): void {
    this.px = x;
    this.py = y;
    if (this.drawing) this.drawing.position.set(x, -y);
  }

  get width(): number {
    this.measure?.settle();
    return this.w;
  }
  set width(value: number) {
    if (value !== this.w) this.resize(value, this.h);
  }
  get height(): number {
    this.measure?.settle();
    return this.h;
  }
  set height(value: number) {
    if (value !== this.h) this.resize(this.w, value);
  }
  setSize(width: number, height: number): void {
    if (width !== this.w || height !== this.h) this.resize(width, height);
  }
  private resize(width: number, height: number): void {
    this.w = width;
    this.h = height;
    this.reshaped();
  }

  get anchorX(): number {
    return this.ax;
  }
  set anchorX(value: number) {
    if (value === this.ax) return;
    this.ax = value;
    this.reshaped();
  }
  get anchorY(): number {
    return this.ay;
  }
  set anchorY(value: number) {
    if (value === this.ay) return;
    this.ay = value;
    this.reshaped();
  }
  /** Called when the size or anchor has changed. Updates the pictures and the parent's layout. */
  private reshaped(): void {
    for (const c of this.components) (c as Reshaped).onReshaped?.();
    (this.parent?.arrange as Reshaped | null)?.onReshaped?.();
  }

  get scaleX(): number {
    return this.sx;
  }
  set scaleX(value: number) {
    this.sx = value;
    if (this.drawing) this.drawing.scale.x = value;
    if (this.parent?.arrange) this.rescaled();
  }
  get scaleY(): number {
    return this.sy;
  }
  set scaleY(value: number) {
    this.sy = value;
    if (this.drawing) this.drawing.scale.y = value;
    if (this.parent?.arrange) this.rescaled();
  }
  get scale(): number {
    return this.sx;
  }
  set scale(value: number) {
    this.sx = value;
    this.sy = value;
    if (this.drawing) this.drawing.scale.set(value);
    if (this.parent?.arrange) this.rescaled();
  }
  private rescaled(): void {
    (this.parent?.arrange as Reshaped | null)?.onRescaled?.();
  }
  /** Rotation in degrees, counter-clockwise. It is never reduced to 0–360. */
  get angle(): number {
    return this.turn;
  }
  set angle(value: number) {
    this.turn = value;
    if (this.drawing) this.drawing.rotation = -value * RAD;
  }

  // ---- appearance

  /** From 0 (invisible) to 255. Children are multiplied by it. */
  get opacity(): number {
    return this.alpha;
  }
  set opacity(value: number) {
    this.alpha = value < 0 ? 0 : value > 255 ? 255 : value;
    if (this.drawing) this.drawing.alpha = this.alpha / 255;
  }
  /** Tint of the node's own picture or text. Children are not affected. */
  get color(): number {
    return this.tint;
  }
  set color(value: number) {
    if (value === this.tint) return;
    this.tint = value;
    if (this.pictures) for (const p of this.pictures) p.tint = value;
    for (const c of this.components) (c as Reshaped).onTinted?.();
  }
  /** If false, the node isn't drawn, but everything else continues. */
  get visible(): boolean {
    return this.seen;
  }
  set visible(value: boolean) {
    this.seen = value;
    if (this.drawing) this.drawing.visible = value && this.act;
  }
  get blend(): NodeProps['blend'] {
    return this.mixing;
  }
  set blend(value: NodeProps['blend']) {
    this.mixing = value;
    if (this.pictures) for (const p of this.pictures) p.blendMode = value ?? 'normal';
  }
  get z(): number {
    return this.zOrder;
  }
  set z(value: number) {
    if (value === this.zOrder) return;
    this.zOrder = value;
    this.parent?.layer();
    if (this.drawing) this.drawing.zIndex = value * Z_SPAN + this.added;
  }
  /** Makes PixiJS sort the children by their `z`. */
  private layer(): void {
    this.layered = true;
    if (this.drawing) this.drawing.sortableChildren = true;
  }
  /** The children in drawing order. */
  drawOrder(): readonly Node[] {
    return this.layered ? [...this.children].sort((a, b) => a.zOrder - b.zOrder || a.added - b.added) : this.children;
  }

  // ---- drawing

  /** What PixiJS draws for this node, or null without a screen. */
  get view(): Container | null {
    return this.drawing ?? (pixi && this.holder);
  }
  /** The container for children and pictures. */
  private get holder(): Container {
    const { drawing } = this;
    const picture = this.pictures?.find(p => p === drawing);
    if (drawing && !picture) return drawing;
    const holder = new pixi!.Container();
    this.become(holder);
    if (picture) {
      picture.position.set(0);
      picture.scale.set(1);
      picture.rotation = 0;
      picture.alpha = 1;
      picture.visible = true;
      picture.zIndex = OWN_PICTURE;
      holder.addChild(picture);
    }
    return holder;
  }
  private become(drawing: Container): void {
    const old = this.drawing;
    drawing.removeFromParent();
    old?.parent?.addChildAt(drawing, old.parent.getChildIndex(old));
    old?.removeFromParent();
    this.drawing = drawing;
    drawing.position.set(this.px, -this.py);
    drawing.scale.set(this.sx, this.sy);
    drawing.rotation = -this.turn * RAD;
    drawing.alpha = this.alpha / 255;
    drawing.visible = this.seen && this.act;
    drawing.zIndex = this.zOrder * Z_SPAN + this.added;
    drawing.sortableChildren = this.layered;
  }

  /** Adds a picture or text to this node. Widgets call it if there is a screen. See `merge` for `plain`. */
  show(picture: ContainerChild, plain = false): void {
    if (!pixi) return;
    this.pictures ??= [];
    this.pictures.push(picture);
    picture.tint = this.tint;
    picture.blendMode = this.mixing ?? 'normal';
    if (plain && this.isBare) return this.become(picture);
    const { holder } = this;
    picture.zIndex = OWN_PICTURE + this.pictures.length;
    holder.addChildAt(picture, this.pictures.length - 1);
  }
  private get isBare(): boolean {
    return this.pictures?.length === 1 && !this.children.length;
  }
  /**
   * A node that only has one plain picture needs no container, because the picture can take its place. With many fish,
   * this saves half of the containers. Returns whether the picture was used this way.
   */
  merge(picture: ContainerChild, plain: boolean): boolean {
    const merged = this.drawing === picture;
    if (merged && !plain) void this.holder;
    else if (!merged && plain && this.isBare) this.become(picture);
    return this.drawing === picture;
  }
  unshow(picture: ContainerChild): void {
    if (!this.pictures) return;
    if (picture === this.drawing) void this.holder;
    this.pictures = this.pictures.filter(p => p !== picture);
    picture.destroy();
  }

  // ---- tree

  get active(): boolean {
    return this.act;
  }
  set active(value: boolean) {
    if (value === this.act) return;
    this.act = value;
    if (this.drawing) this.drawing.visible = value && this.seen;
    (this.parent?.arrange as Reshaped | null)?.onReshaped?.();
    if (!this.valid || !this.parent?.live) return;
    if (value) wake(this);
    else sleep(this);
  }

  add(child: Node, z?: number): Node {
    if (!child.valid || !this.valid) return child;
    const moved = child.live && this.live;
    if (child.parent) child.detach(moved);
    child.parent = this;
    child.added = ++lastAdded;
    this.children.push(child);
    if (z !== undefined) child.zOrder = z;
    if (child.zOrder !== 0) this.layer();
    if (pixi) {
      const { view } = child;
      view!.zIndex = child.zOrder * Z_SPAN + child.added;
      this.holder.addChild(view!);
    }
    (this.arrange as Reshaped | null)?.onReshaped?.();
    if (this.live && !moved && child.act) wake(child);
    return child;
  }
  private detach(stayLive: boolean): void {
    const parent = this.parent;
    if (!parent) return;
    parent.children.splice(parent.children.indexOf(this), 1);
    this.parent = null;
    this.drawing?.removeFromParent();
    (parent.arrange as Reshaped | null)?.onReshaped?.();
    if (this.live && !stayLive) sleep(this);
  }
  /** Removes the node from its parent without destroying it. It continues when it is added again. */
  remove(): void {
    this.detach(false);
  }
  removeChildren(): void {
    for (const child of [...this.children]) child.remove();
  }
  destroy(): void {
    if (!this.valid) return;
    const parent = this.parent;
    if (parent) {
      parent.children.splice(parent.children.indexOf(this), 1);
      this.drawing?.removeFromParent();
      (parent.arrange as Reshaped | null)?.onReshaped?.();
    }
    end(this);
    this.parent = null;
    emptied.push(this);
  }
  /** Frees what PixiJS has created for the node. */
  undraw(): void {
    this.drawing?.destroy({ children: true });
  }
  destroyChildren(): void {
    for (const child of [...this.children]) child.destroy();
  }

  /** The first direct child with this name. */
  child(name: string): Node | null {
    return this.children.find(c => c.name === name) ?? null;
  }
  get<T extends Component>(type: ComponentType<T>): T | null {
    return (this.components.find(c => c instanceof type) as T | undefined) ?? null;
  }
  addComponent<T extends Component>(component: T): T {
    component.node = this;
    this.components.push(component);
    component.onAttached?.();
    if (this.live) wake(this);
    return component;
  }
  /** Called when a component of a live node was enabled or disabled. */
  toggle(component: Component): void {
    if (component.enabled) enable(component);
    else disable(component);
  }

  // ---- geometry

  /** The transformation from the node's coordinates to its parent's. */
  matrix(): Matrix {
    const c = Math.cos(this.turn * RAD);
    const s = Math.sin(this.turn * RAD);
    return { a: c * this.sx, b: s * this.sx, c: -s * this.sy, d: c * this.sy, tx: this.x, ty: this.y };
  }
  worldMatrix(): Matrix {
    let m = this.matrix();
    for (let at = this.parent; at; at = at.parent) m = multiply(at.matrix(), m);
    return m;
  }
  /** The node's box in its own coordinates. */
  content(): Rect {
    const width = this.width;
    const height = this.height;
    return { x: -this.ax * width, y: -this.ay * height, width, height };
  }
  /** The bounding box of the node in its parent's coordinates. */
  box(): Rect {
    return bounds(this.matrix(), this.content());
  }
  worldBox(): Rect {
    return bounds(this.worldMatrix(), this.content());
  }
  toWorld(p: Point = { x: 0, y: 0 }): Point {
    return apply(this.worldMatrix(), p);
  }
  toLocal(world: Point): Point {
    return applyInverse(this.worldMatrix(), world);
  }

  // ---- touch

  on(type: TouchType, callback: TouchCallback, target?: unknown, options?: { capture?: boolean }): void {
    this.touches ??= [];
    const capture = !!options?.capture;
    if (this.touches.some(l => l.type === type && l.callback === callback && l.target === target && l.capture === capture))
      return;
    this.touches.push({ type, callback, target, capture });
  }
  off(type: TouchType, callback: TouchCallback, target?: unknown): void {
    if (this.touches) this.touches = this.touches.filter(l => l.type !== type || l.callback !== callback || l.target !== target);
  }

  // ---- actions

  run(action: Action, tag = -1): void {
    actions.run(this, action, tag);
  }
  stop(tag: number): void {
    actions.stop(this, tag);
  }
  stopAll(): void {
    actions.stopAll(this);
  }
  isRunning(tag?: number): boolean {
    return !!this.runs?.some(r => !r.over && (tag === undefined || r.tag === tag));
  }
}

/** Implemented by widgets and layouts that react to a new size. */
interface Reshaped {
  onReshaped?(): void;
  onRescaled?(): void;
  onTinted?(): void;
}

export const isValid = (x: Node | Component | null | undefined): boolean =>
  !!x && (x instanceof Node ? x.valid : !!x.node?.valid);

export const isOverridden = (component: Component, hook: 'update'): boolean => {
  const method = component[hook] as { empty?: true };
  return !method.empty;
};

// ---- life cycle

function subtree(node: Node, into: Node[] = []): Node[] {
  into.push(node);
  for (const child of node.children) if (child.active) subtree(child, into);
  return into;
}

const origin = (c: Component, hook: string): string => `${c.constructor.name}.${hook}`;

function wake(root: Node): void {
  const nodes = subtree(root);
  for (const node of nodes) node.live = true;
  for (const node of nodes)
    for (const c of node.components) if (!c.loaded && c.onPrepare) guard(origin(c, 'onPrepare'), () => c.onPrepare!());
  for (const node of nodes)
    for (const c of [...node.components]) {
      if (c.loaded || !node.live || !node.valid) continue;
      c.loaded = true;
      guard(origin(c, 'onLoad'), () => c.onLoad());
    }
  for (const node of nodes) {
    if (node.runs) actions.wake(node);
    for (const c of [...node.components]) if (node.live && c.loaded) enable(c);
  }
}

function enable(c: Component): void {
  if (c.running || !c.enabled || !c.node.valid) return;
  c.running = true;
  scheduler.wake(c);
  if (c.started) {
    if (isOverridden(c, 'update')) updating.add(c);
  } else starting.push(c);
  guard(origin(c, 'onEnable'), () => c.onEnable());
}

function disable(c: Component): void {
  if (!c.running) return;
  c.running = false;
  scheduler.forget(c);
  updating.delete(c);
  guard(origin(c, 'onDisable'), () => c.onDisable());
}

function sleep(node: Node): void {
  if (!node.live) return;
  node.live = false;
  touchGone(node, false);
  for (const c of [...node.components]) disable(c);
  for (const child of [...node.children]) sleep(child);
}

const lastWishes = new WeakMap<Node, (() => void)[]>();

/** Calls `letGo` when the node is destroyed, even if it was never live. Use it to drop references to the node. */
export function whenDestroyed(node: Node, letGo: () => void): void {
  if (node.valid) lastWishes.set(node, [...(lastWishes.get(node) ?? []), letGo]);
  else letGo();
}

/** Stops a subtree immediately. Only `onDestroy` is still called, parents first. */
function end(node: Node): void {
  node.valid = false;
  node.live = false;
  touchGone(node, true);
  actions.stopAll(node);
  for (const letGo of lastWishes.get(node) ?? []) letGo();
  for (const c of node.components) {
    const ran = c.running;
    c.running = false;
    updating.delete(c);
    c.unscheduleAll();
    if (ran) guard(origin(c, 'onDisable'), () => c.onDisable());
    if (c.loaded) doomed.push(c);
  }
  for (const child of node.children) end(child);
}

function startNew(): void {
  while (starting.length) {
    const due = starting;
    starting = [];
    for (const c of due) {
      if (c.started || !c.running) continue;
      c.started = true;
      guard(origin(c, 'start'), () => c.start());
      if (c.running && isOverridden(c, 'update')) updating.add(c);
    }
  }
}

/** Runs all pending `onDestroy` calls. The loop does this at the end of each step, a change of scene immediately. */
export function buryDestroyed(): void {
  while (doomed.length) {
    const due = doomed;
    doomed = [];
    for (const c of due) guard(origin(c, 'onDestroy'), () => c.onDestroy());
  }
  for (const node of emptied) node.undraw();
  emptied = [];
}

loop.on('start', startNew);
loop.on('update', () => {
  const dt = 1 / 45;
  for (const c of updating) if (c.running) update(c, dt);
});
loop.on('lateStart', startNew);
loop.on('destroy', buryDestroyed);

/** Updates one component. There is no closure for the error handling, because this runs more often than anything else. */
function update(c: Component, dt: number): void {
  try {
    c.update(dt);
  } catch (error) {
    fault(origin(c, 'update'), error);
  }
}

/** True if some components have not started yet. Nothing may be drawn then. */
export const hasUnstarted = (): boolean => starting.length > 0;

let root: Node | null = null;
/** The root node of the running scene. */
export const runningRoot = (): Node | null => root;
/** Makes this node the root of the running scene. */
export function makeRoot(node: Node): void {
  root = node;
  wake(node);
}

/** Removes all nodes, so that each test starts afresh. */
export function resetNodes(): void {
  updating.clear();
  starting = [];
  doomed = [];
  emptied = [];
}
