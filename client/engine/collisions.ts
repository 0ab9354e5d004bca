import { guard } from '#platform/turn';
import { Component, type WidgetProps } from './component';
import { apply, type Matrix, type Point } from './geometry';
import { loop } from './loop';

export type CollisionGroup = 'fish' | 'shot';

/** What a fish's component answers to. */
export interface Collides {
  onCollisionEnter?(other: Shape, self: Shape): void;
}

const shapes: Record<CollisionGroup, Set<Shape>> = { fish: new Set(), shot: new Set() };
let lastId = 0;

/** An area on a node that follows its place, turn, scale and mirrored parents. */
export abstract class Shape extends Component {
  tag = 0;
  offsetX = 0;
  offsetY = 0;
  /** Order of creation. */
  readonly id = ++lastId;
  /** World centre and coarse radius, fresh for the running step. */
  center: Point = { x: 0, y: 0 };
  reach = 0;
  private side: CollisionGroup = 'fish';
  /** Shots that touched it in the last step. */
  touched = new Set<Shape>();
  touching = new Set<Shape>();

  get group(): CollisionGroup {
    return this.side;
  }
  set group(value: CollisionGroup) {
    if (this.running) shapes[this.side].delete(this);
    this.side = value;
    if (this.running) shapes[value].add(this);
  }
  override onEnable(): void {
    shapes[this.side].add(this);
  }
  override onDisable(): void {
    shapes[this.side].delete(this);
    this.touched.clear();
    for (const fish of shapes.fish) fish.touched.delete(this);
  }
  /** Brings the world values up to date. */
  abstract refresh(m: Matrix): void;
  /** Corners in the world; null for a circle. */
  abstract corners(): Point[] | null;
  contains(world: Point): boolean {
    this.refresh(this.node.worldMatrix());
    const corners = this.corners();
    return corners ? inside(corners, world) : Math.hypot(world.x - this.center.x, world.y - this.center.y) <= this.reach;
  }
}

type ShapeKeys = 'tag' | 'offsetX' | 'offsetY' | 'group' | 'enabled';

export class Circle extends Shape {
  declare readonly props: WidgetProps<Circle, ShapeKeys | 'radius'>;
  radius = 10;
  refresh(m: Matrix): void {
    this.center = apply(m, { x: this.offsetX, y: this.offsetY });
    this.reach = this.radius * Math.max(Math.hypot(m.a, m.b), Math.hypot(m.c, m.d));
  }
  corners(): null {
    return null;
  }
}

abstract class Cornered extends Shape {
  private world: Point[] = [];
  protected abstract outline(): Point[];
  refresh(m: Matrix): void {
    this.world = this.outline().map(p => apply(m, { x: p.x + this.offsetX, y: p.y + this.offsetY }));
    const n = this.world.length || 1;
    this.center = { x: this.world.reduce((s, p) => s + p.x, 0) / n, y: this.world.reduce((s, p) => s + p.y, 0) / n };
    this.reach = Math.max(0, ...this.world.map(p => Math.hypot(p.x - this.center.x, p.y - this.center.y)));
  }
  corners(): Point[] {
    return this.world;
  }
  /** The shape in the world, corner by corner. */
  worldPolygon(): Point[] {
    this.refresh(this.node.worldMatrix());
    return this.world;
  }
}

export class Box extends Cornered {
  declare readonly props: WidgetProps<Box, ShapeKeys | 'boxWidth' | 'boxHeight'>;
  boxWidth = 10;
  boxHeight = 10;
  protected outline(): Point[] {
    const [w, h] = [this.boxWidth / 2, this.boxHeight / 2];
    return [
      { x: -w, y: -h },
      { x: w, y: -h },
      { x: w, y: h },
      { x: -w, y: h },
    ];
  }
}

export class Polygon extends Cornered {
  declare readonly props: WidgetProps<Polygon, ShapeKeys | 'points'>;
  points: Point[] = [];
  protected outline(): Point[] {
    return this.points;
  }
}

function inside(corners: Point[], p: Point): boolean {
  let odd = false;
  for (let i = 0, j = corners.length - 1; i < corners.length; j = i++) {
    const [a, b] = [corners[i], corners[j]];
    if (a.y > p.y !== b.y > p.y && p.x < ((b.x - a.x) * (p.y - a.y)) / (b.y - a.y) + a.x) odd = !odd;
  }
  return odd;
}

function edgeDistance(a: Point, b: Point, p: Point): number {
  const [dx, dy] = [b.x - a.x, b.y - a.y];
  const t = Math.max(0, Math.min(1, ((p.x - a.x) * dx + (p.y - a.y) * dy) / (dx * dx + dy * dy || 1)));
  return Math.hypot(p.x - a.x - t * dx, p.y - a.y - t * dy);
}

const crosses = (a: Point, b: Point, c: Point, d: Point): boolean => {
  const side = (p: Point, q: Point, r: Point): number => (q.x - p.x) * (r.y - p.y) - (q.y - p.y) * (r.x - p.x);
  return side(a, b, c) * side(a, b, d) < 0 && side(c, d, a) * side(c, d, b) < 0;
};

function overlap(a: Shape, b: Shape): boolean {
  const [p, q] = [a.corners(), b.corners()];
  if (!p && !q) return true;
  if (!p || !q) {
    const corners = (p ?? q)!;
    const round = p ? b : a;
    return (
      inside(corners, round.center) ||
      corners.some((c, i) => edgeDistance(c, corners[(i + 1) % corners.length], round.center) <= round.reach)
    );
  }
  return (
    inside(p, q[0]) ||
    inside(q, p[0]) ||
    p.some((c, i) => q.some((d, j) => crosses(c, p[(i + 1) % p.length], d, q[(j + 1) % q.length])))
  );
}

export const collisions = {
  /** Off until the play field switches it on. */
  enabled: false,
  get size(): number {
    return shapes.fish.size + shapes.shot.size;
  },
  reset(): void {
    collisions.enabled = false;
    shapes.fish.clear();
    shapes.shot.clear();
  },
};

loop.on('contacts', () => {
  if (!collisions.enabled) return;
  const matrices = new Map<object, Matrix>();
  const refresh = (s: Shape): void => {
    let m = matrices.get(s.node);
    if (!m) matrices.set(s.node, (m = s.node.worldMatrix()));
    s.refresh(m);
  };
  for (const shot of shapes.shot) refresh(shot);
  const found: [Shape, Shape][] = [];
  for (const fish of shapes.fish) {
    if (!shapes.shot.size && !fish.touched.size) continue;
    refresh(fish);
    const { x, y } = fish.center;
    for (const shot of shapes.shot) {
      const [dx, dy, reach] = [shot.center.x - x, shot.center.y - y, fish.reach + shot.reach];
      if (dx * dx + dy * dy > reach * reach || !overlap(fish, shot)) continue;
      fish.touching.add(shot);
      if (!fish.touched.has(shot)) found.push([fish, shot]);
    }
    const old = fish.touched;
    fish.touched = fish.touching;
    old.clear();
    fish.touching = old;
  }
  found.sort(([a], [b]) => a.id - b.id);
  for (const [fish, shot] of found) {
    for (const c of [...fish.node.components] as (Component & Collides)[])
      if (fish.node.valid && shot.node.valid && c.onCollisionEnter)
        guard(`${c.constructor.name}.onCollisionEnter`, () => c.onCollisionEnter!(shot, fish));
  }
});
