import { guard } from '#platform/turn';
import { Component, type WidgetProps } from './component.ts';
import { apply, identity, type Matrix, type Point } from './geometry.ts';
import { loop, registry } from './loop.ts';
import type { Node } from './node.ts';

export type CollisionGroup = 'fish' | 'shot';

/** Implemented by components of fish that can be hit. */
export interface Collides {
  onCollisionEnter?(other: Shape, self: Shape): void;
}

const shapes: Record<CollisionGroup, Set<Shape>> = {
  fish: registry('fish shapes', new Set()),
  shot: registry('shot shapes', new Set()),
};
let lastId = 0;

/** An area that moves, rotates and scales with its node. */
export abstract class Shape extends Component {
  tag = 0;
  offsetX = 0;
  offsetY = 0;
  /** If set, the shape follows this node instead. Contacts are still reported to the components of its own node. */
  follows: Node | null = null;
  private side: CollisionGroup = 'fish';
  /** Contacts are reported in the order of these ids. */
  readonly id = ++lastId;
  /** Shots that touched the shape in the last step, and those of the current one. */
  touched = new Set<Shape>();
  touching = new Set<Shape>();
  /** A circle around the shape in window coordinates, from the last `refresh`. */
  worldX = 0;
  worldY = 0;
  reach = 0;
  protected matrix = identity();

  get group(): CollisionGroup {
    return this.side;
  }
  set group(value: CollisionGroup) {
    if (this.running) this.onDisable();
    this.side = value;
    if (this.running) this.onEnable();
  }
  override onEnable(): void {
    shapes[this.side].add(this);
  }
  override onDisable(): void {
    shapes[this.side].delete(this);
    this.touched.clear();
    if (this.side === 'shot') for (const fish of shapes.fish) fish.touched.delete(this);
  }

  /** Distance from the offset to the farthest point, without scale. */
  protected abstract radiusAround(): number;
  /** Corners in window coordinates, or null for a circle. */
  abstract corners(): Point[] | null;

  refresh(m: Matrix = (this.follows ?? this.node).worldMatrix()): void {
    this.matrix = m;
    this.worldX = m.a * this.offsetX + m.c * this.offsetY + m.tx;
    this.worldY = m.b * this.offsetX + m.d * this.offsetY + m.ty;
    this.reach = this.radiusAround() * Math.sqrt(Math.max(m.a * m.a + m.b * m.b, m.c * m.c + m.d * m.d));
  }
  contains(world: Point): boolean {
    this.refresh();
    const corners = this.corners();
    return corners ? inside(corners, world) : Math.hypot(world.x - this.worldX, world.y - this.worldY) <= this.reach;
  }
}

type ShapeKeys = 'tag' | 'offsetX' | 'offsetY' | 'group' | 'enabled';

export class Circle extends Shape {
  declare readonly props: WidgetProps<Circle, ShapeKeys | 'radius'>;
  radius = 10;
  protected radiusAround(): number {
    return this.radius;
  }
  corners(): null {
    return null;
  }
  /** Centre and radius in window coordinates. */
  worldCircle(): Point & { radius: number } {
    this.refresh();
    return { x: this.worldX, y: this.worldY, radius: this.reach };
  }
}

abstract class Cornered extends Shape {
  protected abstract outline(): Point[];
  corners(): Point[] {
    return this.outline().map(p => apply(this.matrix, { x: p.x + this.offsetX, y: p.y + this.offsetY }));
  }
  /** The corners in window coordinates. */
  worldPolygon(): Point[] {
    this.refresh();
    return this.corners();
  }
}

export class Box extends Cornered {
  declare readonly props: WidgetProps<Box, ShapeKeys | 'boxWidth' | 'boxHeight'>;
  boxWidth = 10;
  boxHeight = 10;
  protected radiusAround(): number {
    return Math.hypot(this.boxWidth, this.boxHeight) / 2;
  }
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
  protected radiusAround(): number {
    return Math.max(0, ...this.points.map(p => Math.hypot(p.x, p.y)));
  }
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
    const center = { x: round.worldX, y: round.worldY };
    return (
      inside(corners, center) || corners.some((c, i) => edgeDistance(c, corners[(i + 1) % corners.length], center) <= round.reach)
    );
  }
  return (
    inside(p, q[0]) ||
    inside(q, p[0]) ||
    p.some((c, i) => q.some((d, j) => crosses(c, p[(i + 1) % p.length], d, q[(j + 1) % q.length])))
  );
}

/** Updates all shapes. Shapes of the same node are neighbours, so they can share its matrix. */
function refreshAll(all: Iterable<Shape>): void {
  let node: Node | null = null;
  let m = identity();
  for (const s of all) {
    const carrier = s.follows ?? s.node;
    if (carrier !== node) m = (node = carrier).worldMatrix();
    s.refresh(m);
  }
}

/** Pairs that touch now, but didn't touch in the previous step. */
function newContacts(): [fish: Shape, shot: Shape][] {
  const found: [Shape, Shape][] = [];
  const shots = [...shapes.shot];
  refreshAll(shots);
  if (shots.length) refreshAll(shapes.fish);
  for (const fish of shapes.fish) {
    if (!shots.length && !fish.touched.size) continue;
    for (const shot of shots) {
      const dx = shot.worldX - fish.worldX;
      const dy = shot.worldY - fish.worldY;
      const reach = fish.reach + shot.reach;
      if (dx * dx + dy * dy > reach * reach || !overlap(fish, shot)) continue;
      fish.touching.add(shot);
      if (!fish.touched.has(shot)) found.push([fish, shot]);
    }
    const old = fish.touched;
    fish.touched = fish.touching;
    old.clear();
    fish.touching = old;
  }
  return found.sort(([a], [b]) => a.id - b.id);
}

export const collisions = {
  /** The play field switches collisions on. */
  enabled: false,
  reset(): void {
    collisions.enabled = false;
    shapes.fish.clear();
    shapes.shot.clear();
  },
};

loop.on('contacts', () => {
  if (!collisions.enabled) return;
  // the list is complete before the first call, so a shape that gets disabled meanwhile still counts
  for (const [fish, shot] of newContacts())
    for (const c of [...fish.node.components] as (Component & Collides)[])
      if (fish.node.valid && shot.node.valid && c.onCollisionEnter)
        guard(`${c.constructor.name}.onCollisionEnter`, () => c.onCollisionEnter!(shot, fish));
});
