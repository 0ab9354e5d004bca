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

/** How a body moves in the water. */
export type Motion = 'swim' | 'pulse' | 'paddle' | 'still';
const COLUMNS = 6;
const ROWS = 3;
/** Moments of a beat that are told apart. */
const MOMENTS = 128;

/** How far a corner of the picture strays, in widths of the picture. u from head to tail, v from above to below. */
const stray: Record<Motion, (u: number, v: number, t: number) => [dx: number, dy: number]> = {
  swim: (u, _, t) => [0.13 * u * u * (0.5 + 0.5 * Math.sin(t + 1.2)), 0.075 * (0.12 + 0.88 * u * u) * Math.sin(t - 2.6 * u)],
  pulse: (u, v, t) => [0.16 * (0.5 - u) * Math.sin(t - 4 * Math.max(0, v + 0.1)), 0.05 * (v + 0.5) * Math.sin(t - 1)],
  paddle: (u, v, t) => [0, 0.063 * (v + 0.5) * Math.sin(t - 2 * u)],
  still: () => [0, 0],
};

/** A whole beat of each motion, corner by corner: hundreds of fish bend in every frame. */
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

/** The moments of each rig that have been shown. */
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
  // left to itself, the library gives a mesh of this size a draw call of its own
  geometry.batchMode = 'batch';
  return geometry;
}

/** A picture with its head to the right that swims: a small mesh bent in every frame. */
export class Wave extends Component {
  declare readonly props: WidgetProps<Wave, 'motion' | 'rig' | 'rate' | 'pace' | 'flash'> & { frame?: Frame | string | null };
  motion: Motion = 'swim';
  /** Takes the place of `motion`: the picture is a sheet of limbs, shown at their own size. Set before the frame. */
  rig: Rig | null = null;
  /** Beats per second. */
  rate = 1.4;
  /** Multiplies the rate: faster in flight, 0 while frozen. */
  pace = 1;
  phase = random() * Math.PI * 2;
  private picture: Frame | null = null;
  /** Where the light falls, around the node's anchor, and how far; null lights the whole picture. */
  spot: (Point & { reach: number }) | null = null;
  private lit = 0;
  private keepWidth = false;
  private keepHeight = false;
  private aglow = false;
  private iced = 0;
  private mesh: Mesh<MeshGeometry, Shader> | null = null;
  private glow: Shader | null = null;
  /** Corners of the resting picture around the node's anchor. */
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
  /** 0 to 1: a white glare over the picture, for a hit. */
  get flash(): number {
    return this.lit;
  }
  set flash(value: number) {
    this.lit = value;
    this.light();
  }
  /** The node's colour lights the picture up instead of darkening it. Costs a draw call while it is on. */
  get glows(): boolean {
    return this.aglow;
  }
  set glows(value: boolean) {
    this.aglow = value;
    this.light();
  }
  /** 0 to 1: turned to ice, with rime on its rim. Costs a draw call too. */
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
    // the library overlooks a mesh's new shader in a frame in which the scene changes too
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
    // the picture may have been released while the fish was away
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

  /** Sets the mesh to the present phase; once per drawing. */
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
