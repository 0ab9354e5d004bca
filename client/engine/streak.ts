/*
 * Draws a ribbon through the recent positions of a node. Each live streak is in `trailing`: the
 * animation hook lets it record a point and drop faded ones, and the hook before drawing bends its
 * mesh along the points that are left. Recording doesn't need pixi, so `length` also works where
 * nothing is drawn.
 */
import type { Mesh } from 'pixi.js';
import { Component, type WidgetProps } from './component.ts';
import { drawWhenThere, type Frame } from './frame.ts';
import type { Point } from './geometry.ts';
import { pixi } from './gfx.ts';
import { loop, registry, STEP } from './loop.ts';
import { pinToWindow } from './pin.ts';
import { resources } from './resources.ts';

/** Number of vertex pairs along the trail. */
const PAIRS = 14;
const trailing = registry('streaks', new Set<Streak>());
loop.on('animation', () => {
  for (const s of trailing) s.advance();
});
loop.beforeDraw(() => {
  for (const s of trailing) s.draw();
});

/** A fading trail behind a moving node. It starts empty when the node becomes live. The front of its picture is on the right. */
export class Streak extends Component {
  declare readonly props: WidgetProps<Streak, 'picture' | 'ribbon' | 'fade'>;
  picture = '';
  /** Width of the trail. */
  ribbon = 24;
  /** Seconds until a point of the trail has disappeared. */
  fade = 0.4;
  /** Previous positions of the node in window coordinates, the newest one last. */
  private trail: { at: Point; age: number }[] = [];
  private mesh: Mesh | null = null;
  private frame: Frame | null = null;

  override onEnable(): void {
    // Otherwise the ribbon would stretch from the place where the node was disabled to its new
    // one.
    this.trail = [];
    this.frame = this.picture ? resources.frame(this.picture) : null;
    // The callback is empty because draw() looks for the texture each time.
    if (pixi) drawWhenThere(this, [this.frame], () => {});
    trailing.add(this);
  }
  override onDisable(): void {
    trailing.delete(this);
    // Once it has left the set, draw() no longer runs for this streak, so the mesh must be hidden
    // here.
    if (this.mesh && !this.mesh.destroyed) this.mesh.visible = false;
  }
  /** Length of the visible trail. */
  get length(): number {
    let length = 0;
    this.trail.forEach(({ at }, i) => {
      // The first point has no predecessor and is compared with itself, which adds 0.
      const before = this.trail[i - 1]?.at ?? at;
      length += Math.hypot(at.x - before.x, at.y - before.y);
    });
    return length;
  }

  advance(): void {
    for (const p of this.trail) p.age += STEP;
    // The oldest point is at the front, so the loop can stop at the first one that is young
    // enough, or when the trail is empty.
    while (this.trail[0]?.age >= this.fade) this.trail.shift();
    this.trail.push({ at: this.node.toWorld(), age: 0 });
  }
  draw(): void {
    const texture = this.frame?.texture;
    if (!pixi || !texture) return;
    const mesh = (this.mesh ??= this.begin());
    mesh.texture = texture;
    pinToWindow(mesh, this.node);
    // This can only hide the mesh. A length above 1 also guarantees at least two points, which
    // place() relies on.
    mesh.visible &&= this.length > 1;
    if (!mesh.visible) return;
    const { positions } = mesh.geometry;
    const last = this.trail.length - 1;
    // Spreads the pairs evenly over the points: with nine points, pair 5 takes index 3 and pair 13
    // the last, 8. Clamping lets the end pairs ask for neighbours beyond the ends.
    const place = (i: number): Point => this.trail[Math.round((Math.min(Math.max(i, 0), PAIRS - 1) * last) / (PAIRS - 1))].at;
    for (let i = 0; i < PAIRS; i++) {
      const [at, before, after] = [place(i), place(i - 1), place(i + 1)];
      const [dx, dy] = [after.x - before.x, after.y - before.y];
      // Includes the division by the length of the direction: for a ribbon of 24 and a direction
      // of (10, 0) it is 1.2, so the vertices lie 12 above and below the point. If both neighbours
      // are the same point, 1 avoids a division by zero.
      const half = this.ribbon / 2 / (Math.hypot(dx, dy) || 1);
      positions.set([at.x - dy * half, -at.y - dx * half, at.x + dy * half, -at.y + dx * half], i * 4);
    }
    mesh.geometry.getBuffer('aPosition').update();
  }
  /**
   * Pair i has the vertices 2i and 2i + 1, and two triangles join it to the pair before: 0, 1, 2
   * and 1, 2, 3 for the first gap. Only the positions change later.
   */
  private begin(): Mesh {
    const pairs = [...Array(PAIRS).keys()];
    const mesh = new pixi!.Mesh({
      geometry: new pixi!.MeshGeometry({
        positions: new Float32Array(PAIRS * 4),
        uvs: new Float32Array(pairs.flatMap(i => [i / (PAIRS - 1), 0, i / (PAIRS - 1), 1])),
        indices: new Uint32Array(pairs.slice(1).flatMap(i => [2 * i - 2, 2 * i - 1, 2 * i, 2 * i - 1, 2 * i, 2 * i + 1])),
      }),
      texture: pixi!.Texture.EMPTY,
    });
    this.node.show(mesh);
    return mesh;
  }
}
