import type { MeshRope } from 'pixi.js';
import { Component, type WidgetProps } from './component';
import type { Frame } from './frame';
import type { Point } from './geometry';
import { pixi } from './gfx';
import { loop, STEP } from './loop';
import { resources } from './resources';

const POINTS = 14;
const trailing = new Set<Streak>();
loop.on('animation', () => {
  for (const s of trailing) s.advance();
});

/** A fading ribbon behind a moving node; it starts empty each time the node becomes live. */
export class Streak extends Component {
  declare readonly props: WidgetProps<Streak, 'picture' | 'ribbon' | 'fade'>;
  picture = '';
  /** Width of the ribbon. */
  ribbon = 24;
  /** Seconds until a point has faded. */
  fade = 0.4;
  private $trail: { at: Point; age: number }[] = [];
  private $rope: MeshRope | null = null;
  private $frame: Frame | null = null;

  override onEnable(): void {
    this.$trail = [];
    this.$frame = this.picture ? resources.frame(this.picture) : null;
    trailing.add(this);
  }
  override onDisable(): void {
    trailing.delete(this);
    if (this.$rope && !this.$rope.destroyed) this.$rope.visible = false;
  }
  advance(): void {
    for (const p of this.$trail) p.age += STEP;
    this.$trail = [{ at: { x: this.node.x, y: this.node.y }, age: 0 }, ...this.$trail.filter(p => p.age < this.fade)];
    this.draw();
  }
  private draw(): void {
    const view = this.node.view;
    const texture = this.$frame?.texture;
    if (!pixi || !view || !texture) return;
    const trail = this.$trail;
    if (!this.$rope) {
      const points = Array.from({ length: POINTS }, () => new pixi!.Point());
      this.$rope = new pixi.MeshRope({ texture, points });
      this.node.show(this.$rope);
    }
    this.$rope.visible = trail.length > 2;
    view.updateLocalTransform();
    this.$rope.setFromMatrix(view.localTransform.clone().invert());
    const { points } = this.$rope.geometry as unknown as { points: { set(x: number, y: number): void }[] };
    points.forEach((p, i) => {
      const at = trail[Math.min(trail.length - 1, Math.round((i * (trail.length - 1)) / (POINTS - 1)))].at;
      p.set(at.x, -at.y);
    });
  }
}
