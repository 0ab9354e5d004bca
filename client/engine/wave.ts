import type { MeshPlane } from 'pixi.js';
import { random } from './clock';
import { Component, type WidgetProps } from './component';
import { drawWhenThere, type Frame } from './frame';
import { pixi } from './gfx';
import { loop, registry, STEP } from './loop';
import { toFrame } from './sprite';

/** How a body moves in the water. */
export type Motion = 'swim' | 'flap' | 'pulse' | 'paddle' | 'still';
const COLUMNS = 6;
const ROWS = 3;

const waving = registry('waves', new Set<Wave>());
loop.on('animation', () => {
  for (const w of waving) w.phase += Math.PI * 2 * w.rate * w.pace * STEP;
});
loop.beforeDraw(() => {
  for (const w of waving) w.bend();
});

/** A picture with its head to the right that swims: a small mesh bent in every frame. */
export class Wave extends Component {
  declare readonly props: WidgetProps<Wave, 'motion' | 'rate' | 'pace' | 'flash'> & { frame?: Frame | string | null };
  motion: Motion = 'swim';
  /** Beats per second. */
  rate = 1.4;
  /** Multiplies the rate: faster in flight, 0 while frozen. */
  pace = 1;
  phase = random() * Math.PI * 2;
  private picture: Frame | null = null;
  private lit = 0;
  private sized = false;
  private $mesh: MeshPlane | null = null;
  private $rest: Float32Array | null = null;
  private $bent = Number.NaN;

  get frame(): Frame | null {
    return this.picture;
  }
  set frame(value: Frame | string | null) {
    this.picture = toFrame(value, this.picture);
    if (this.node) this.takeSize();
    this.draw();
  }
  /** 0 to 1: a white glare over the picture, for a hit. */
  get flash(): number {
    return this.lit;
  }
  set flash(value: number) {
    this.lit = value;
    if (this.$mesh) this.$mesh.blendMode = value > 0 ? 'add' : (this.node.blend ?? 'normal');
  }

  override onAttached(): void {
    if (!this.node.width && !this.node.height) this.takeSize();
    this.draw();
  }
  override onSized(): void {
    this.sized = true;
  }
  override onEnable(): void {
    waving.add(this);
    // the picture may have been released while the fish was away
    if (this.$mesh && !this.picture?.texture) this.draw();
  }
  override onDisable(): void {
    waving.delete(this);
  }
  onReshaped(): void {
    this.place();
  }
  private takeSize(): void {
    if (this.picture && !this.sized) this.node.setSize(this.picture.width, this.picture.height);
  }
  private draw(): void {
    const frame = this.picture;
    if (!pixi || !this.node) return;
    if (this.$mesh) this.node.unshow(this.$mesh);
    this.$mesh = null;
    const texture = frame?.texture;
    if (!texture) {
      drawWhenThere(this, [frame], () => this.draw());
      return;
    }
    this.$mesh = new pixi.MeshPlane({ texture, verticesX: COLUMNS, verticesY: ROWS });
    this.$mesh.autoResize = false;
    this.$rest = Float32Array.from(this.$mesh.geometry.positions);
    this.$bent = Number.NaN;
    this.node.show(this.$mesh);
    this.place();
  }
  private place(): void {
    const { width, height } = this.node.content();
    const mesh = this.$mesh;
    if (!mesh || !this.picture) return;
    mesh.position.set(-this.node.anchorX * width, -(1 - this.node.anchorY) * height);
    mesh.scale.set(width / this.picture.width, height / this.picture.height);
  }

  /** Sets the mesh to the present phase; once per drawing. */
  bend(): void {
    const mesh = this.$mesh;
    const rest = this.$rest;
    if (!mesh || !rest || !this.picture || this.phase === this.$bent || !this.node.view?.visible) return;
    this.$bent = this.phase;
    const W = this.picture.width;
    const H = this.picture.height;
    const T = this.phase;
    const out = mesh.geometry.positions;
    for (let i = 0; i < rest.length; i += 2) {
      const u = 1 - rest[i] / W;
      const v = rest[i + 1] / H - 0.5;
      let dx = 0;
      let dy = 0;
      switch (this.motion) {
        case 'swim':
          dx = 0.13 * W * u * u * (0.5 + 0.5 * Math.sin(T + 1.2));
          dy = 0.075 * W * (0.12 + 0.88 * u * u) * Math.sin(T - 2.6 * u);
          break;
        case 'flap':
          dx = -0.12 * W * Math.abs(v) * Math.sin(T);
          dy = -0.22 * W * v * (0.5 + 0.5 * Math.sin(T));
          break;
        case 'pulse':
          dx = 0.16 * W * (0.5 - u) * Math.sin(T - 4 * Math.max(0, v + 0.1));
          dy = 0.05 * W * (v + 0.5) * Math.sin(T - 1);
          break;
        case 'paddle':
          dy = 0.063 * W * (v + 0.5) * Math.sin(T - 2 * u);
          break;
      }
      out[i] = rest[i] + dx;
      out[i + 1] = rest[i + 1] + dy;
    }
    mesh.geometry.getBuffer('aPosition').update();
  }
}
