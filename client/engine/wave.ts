import type { Mesh, MeshGeometry, Shader, Texture } from 'pixi.js';
import { random } from './clock.ts';
import { Component, type WidgetProps } from './component.ts';
import { drawWhenThere, type Frame } from './frame.ts';
import type { Point } from './geometry.ts';
import { pixi } from './gfx.ts';
import { glowShader } from './glow.ts';
import { loop, registry, STEP } from './loop.ts';
import { poseAt, type Rig, weave } from './rig.ts';
import { toFrame } from './sprite.ts';

/** The way an animal swims. */
export type Motion = 'swim' | 'pulse' | 'paddle' | 'still';
const COLUMNS = 6;
const ROWS = 3;
/** Number of different poses in each beat. */
const MOMENTS = 128;

/** How far each vertex moves, relative to the width of the picture. `u` runs from head to tail, `v` from top to bottom. */
const stray: Record<Motion, (u: number, v: number, t: number) => [dx: number, dy: number]> = {
  swim: (u, _, t) => [0.13 * u * u * (0.5 + 0.5 * Math.sin(t + 1.2)), 0.075 * (0.12 + 0.88 * u * u) * Math.sin(t - 2.6 * u)],
  pulse: (u, v, t) => [0.16 * (0.5 - u) * Math.sin(t - 4 * Math.max(0, v + 0.1)), 0.05 * (v + 0.5) * Math.sin(t - 1)],
  paddle: (u, v, t) => [0, 0.063 * (v + 0.5) * Math.sin(t - 2 * u)],
  still: () => [0, 0],
};

/** Precalculated poses of each motion, because hundreds of fish move in every frame. */
const beats = new Map<Motion, Float32Array[]>();
function beatOf(motion: Motion): Float32Array[] {
  let beat = beats.get(motion);
  if (!beat) {
    const corners = Array.from({ length: COLUMNS * ROWS }, (_, i) => [
      1 - (i % COLUMNS) / (COLUMNS - 1),
      Math.floor(i / COLUMNS) / (ROWS - 1) - 0.5,
    ]);
    beat = Array.from({ length: MOMENTS }, (_, moment) =>
      Float32Array.from(corners.flatMap(([u, v]) => stray[motion](u, v, (moment / MOMENTS) * Math.PI * 2))),
    );
    beats.set(motion, beat);
  }
  return beat;
}

/** The poses of each rig that have been calculated so far. */
const poses = new WeakMap<Rig, Float32Array[]>();
function poseOf(rig: Rig, moment: number): Float32Array {
  if (!poses.has(rig)) poses.set(rig, []);
  return (poses.get(rig)![moment] ??= poseAt(rig, moment / MOMENTS));
}

const waving = registry('waves', new Set<Wave>());
loop.on('animation', () => {
  for (const w of waving) w.phase += Math.PI * 2 * w.rate * w.pace * STEP;
});
loop.beforeDraw(() => {
  for (const w of waving) w.bend();
});

const plane = (): MeshGeometry => new pixi!.PlaneGeometry({ verticesX: COLUMNS, verticesY: ROWS });

function rigged(rig: Rig, sheet: Frame): MeshGeometry {
  const { uvs, indices } = weave(rig, sheet);
  const geometry = new pixi!.MeshGeometry({ positions: new Float32Array(uvs.length), uvs, indices });
  // otherwise PixiJS uses a separate draw call for a mesh of this size
  geometry.batchMode = 'batch';
  return geometry;
}

/** A swimming picture: a small mesh that bends in every frame. Its head is on the right. */
export class Wave extends Component {
  declare readonly props: WidgetProps<Wave, 'motion' | 'rig' | 'rate' | 'pace' | 'flash'> & { frame?: Frame | string | null };
  motion: Motion = 'swim';
  /** Replaces `motion` for pictures that are a sheet of limbs. Set it before `frame`. */
  rig: Rig | null = null;
  /** Beats per second. */
  rate = 1.4;
  /** Multiplies the rate. Fleeing fish are faster, frozen ones have 0. */
  pace = 1;
  phase = random() * Math.PI * 2;
  private picture: Frame | null = null;
  /** Only this circle of the picture is lit, relative to the node's anchor. Null lights all of it. */
  spot: (Point & { reach: number }) | null = null;
  private lit = 0;
  private keepWidth = false;
  private keepHeight = false;
  private aglow = false;
  private iced = 0;
  private mesh: Mesh<MeshGeometry, Shader> | null = null;
  private glow: Shader | null = null;
  /** Vertices of the resting picture, relative to the node's anchor. */
  private rest: Float32Array | null = null;
  private bent: Float32Array | null = null;

  get frame(): Frame | null {
    return this.picture;
  }
  set frame(value: Frame | string | null) {
    this.picture = toFrame(value, this.picture);
    if (this.node) this.takeSize();
    this.draw();
  }
  /** From 0 to 1: makes the picture white, to show a hit. */
  get flash(): number {
    return this.lit;
  }
  set flash(value: number) {
    this.lit = value;
    this.light();
  }
  /** If true, the node's colour brightens the picture instead of darkening it. This needs an extra draw call. */
  get glows(): boolean {
    return this.aglow;
  }
  set glows(value: boolean) {
    this.aglow = value;
    this.light();
  }
  /** From 0 to 1: covers the picture with ice. This needs an extra draw call, too. */
  get frost(): number {
    return this.iced;
  }
  set frost(value: number) {
    this.iced = value;
    this.light();
  }
  private light(): void {
    const mesh = this.mesh;
    if (!mesh) return;
    const shader = this.aglow || this.lit > 0 || this.iced > 0 ? (this.glow ??= glowShader(mesh.texture)) : null;
    if (shader) {
      const { x, y, reach } = this.spot ?? { x: 0, y: 0, reach: 0 };
      shader.resources.glow.uniforms.uGlare = this.lit;
      shader.resources.glow.uniforms.uFrost = this.iced;
      shader.resources.glow.uniforms.uSpot.set([x, -y, reach]);
    }
    if (shader === mesh.shader) return;
    // PixiJS ignores a new shader in a frame in which the scene changes, too
    const { geometry, texture } = mesh;
    this.node.unshow(mesh);
    this.show(geometry, texture, shader);
  }
  private show(geometry: MeshGeometry, texture: Texture, shader: Shader | null = null): void {
    this.mesh = new pixi!.Mesh({ geometry, texture, shader });
    this.node.show(this.mesh, true);
    this.place();
  }

  override onAttached(): void {
    if (!this.node.width && !this.node.height) this.takeSize();
    this.draw();
  }
  override onSized(): void {
    this.keepWidth = this.node.width !== 0;
    this.keepHeight = this.node.height !== 0;
  }
  override onEnable(): void {
    waving.add(this);
    // the picture may have been freed while the fish was hidden
    if (this.mesh && !this.picture?.texture) this.draw();
  }
  override onDisable(): void {
    waving.delete(this);
  }
  override onDestroy(): void {
    super.onDestroy();
    this.glow?.destroy();
  }
  onReshaped(): void {
    this.place();
  }
  private takeSize(): void {
    const { node, picture, keepWidth, keepHeight } = this;
    if (picture) node.setSize(keepWidth ? node.width : picture.width, keepHeight ? node.height : picture.height);
  }
  private draw(): void {
    const frame = this.picture;
    if (!pixi || !this.node) return;
    if (this.mesh) this.node.unshow(this.mesh);
    this.glow?.destroy();
    this.mesh = this.glow = null;
    const texture = frame?.texture;
    if (!texture) {
      drawWhenThere(this, [frame], () => this.draw());
      return;
    }
    this.show(this.rig ? rigged(this.rig, frame) : plane(), texture);
    this.light();
  }
  private place(): void {
    const { node, picture, mesh } = this;
    if (!mesh || !picture) return;
    this.bent = null;
    if (this.rig) return this.bend();
    const { width, height } = picture;
    if (!node.merge(mesh, node.width === width && node.height === height))
      mesh.scale.set(node.width / width, node.height / height);
    this.rest = new Float32Array(COLUMNS * ROWS * 2);
    for (let i = 0; i < COLUMNS * ROWS; i++) {
      this.rest[i * 2] = ((i % COLUMNS) / (COLUMNS - 1) - node.anchorX) * width;
      this.rest[i * 2 + 1] = (Math.floor(i / COLUMNS) / (ROWS - 1) - 1 + node.anchorY) * height;
    }
    this.bend();
  }

  /** Updates the mesh. Called once for each frame. */
  bend(): void {
    const { mesh, rest, rig } = this;
    if (!mesh || !this.node.visible) return;
    const moment = ((Math.floor((this.phase / (Math.PI * 2)) * MOMENTS) % MOMENTS) + MOMENTS) % MOMENTS;
    const bent = rig ? poseOf(rig, moment) : beatOf(this.motion)[moment];
    if (bent === this.bent) return;
    this.bent = bent;
    const { width } = this.picture!;
    const buffer = mesh.geometry.getBuffer('aPosition');
    const out = buffer.data;
    if (rig) out.set(bent);
    else if (rest) for (let i = 0; i < rest.length; i++) out[i] = rest[i] + bent[i] * width;
    buffer.update();
  }
}
