/*
 * Simulates particles in fixed steps and draws them as PixiJS sprites. Enabled components sit in
 * the shared set `emitting`. For each step the loop calls `advance`, which ages, moves, removes
 * and creates sparks; before a frame it calls `draw`, which copies their state to the sprites.
 * Sprites of ended sparks wait in `idle` until `emit` uses them again. Without PixiJS the sparks
 * still move and end, just with no sprites.
 */
import type { Container, Sprite as PixiSprite } from 'pixi.js';
import { log } from '#platform/log';
import { random } from './clock.ts';
import { Component, type WidgetProps } from './component.ts';
import { drawWhenThere, type Frame } from './frame.ts';
import { apply, identity } from './geometry.ts';
import { pixi } from './gfx.ts';
import { loop, registry, STEP } from './loop.ts';
import { pinToWindow } from './pin.ts';
import { resources } from './resources.ts';

/** Settings of a particle effect. Ranges are [from, to]. Angles are in degrees, counter-clockwise; 0 is right. */
export interface ParticleData {
  picture: string;
  /** Seconds in which particles are created. −1 means endlessly. */
  duration: number;
  /**
   * Limit of particles alive at the same time, and the number created when `rate` is 0.
   */
  max: number;
  /** Particles per second. 0 creates all of them at once. */
  rate: number;
  life: [number, number];
  speed: [number, number];
  angle: [number, number];
  gravity?: number;
  /** Half the width and half the height of the area in which particles appear. */
  area?: [number, number];
  /**
   * Unlike the ranges above, `scale` and `opacity` aren't random: they run from the first to the
   * second value over a particle's life.
   */
  scale: [from: number, to: number];
  opacity: [from: number, to: number];
  spin?: [number, number];
  colors?: string[];
  blend?: 'normal' | 'add' | 'screen';
}

/**
 * Position and velocity are in window coordinates, or in those of the node if `attached` was set
 * at creation.
 */
interface Spark {
  x: number;
  y: number;
  vx: number;
  vy: number;
  age: number;
  life: number;
  angle: number;
  spin: number;
  /** Scale of the node when the particle was created. */
  size: number;
  sprite: PixiSprite | null;
}

const emitting = registry('particles', new Set<Particles>());
loop.on('animation', () => {
  for (const p of emitting) p.advance(STEP);
});
loop.beforeDraw(() => {
  for (const p of emitting) p.draw();
});

const RAD = Math.PI / 180;
const between = ([from, to]: readonly [number, number]): number => from + (to - from) * random();

/** Creates particles while its node is live. They all disappear when it isn't live any more. */
export class Particles extends Component {
  declare readonly props: WidgetProps<Particles, 'attached' | 'removeWhenDone'> & { asset?: string | ParticleData };
  /** If true, particles move with the node. Otherwise they stay where they were created. */
  attached = false;
  removeWhenDone = false;
  private data: ParticleData | null = null;
  private age = 0;
  /**
   * Particles due but not yet created; the fraction is carried to the next step. A rate of 20 and
   * steps of 0.02 seconds add 0.4 each, so the third step reaches 1.2, creates one and keeps 0.2.
   */
  private owed = 0;
  private sparks: Spark[] = [];
  private idle: PixiSprite[] = [];
  private box: Container | null = null;
  private frame: Frame | null = null;

  get asset(): ParticleData | null {
    return this.data;
  }
  set asset(value: ParticleData | string | null) {
    if (typeof value !== 'string') this.take(value);
    else
      resources.load<ParticleData>(value, 'particles', (error, data) => {
        // The node may have been destroyed during loading.
        if (!this.node?.valid) return;
        if (data) this.take(data);
        else {
          log(`Particles: ${error?.message}`);
          // Without data, `advance` returns at once and would not remove the node.
          if (this.removeWhenDone) this.node.destroy();
        }
      });
  }
  private take(data: ParticleData | null): void {
    this.data = data;
    this.restart();
    if (this.node) this.findPicture();
  }
  private findPicture(): void {
    this.frame = this.data && resources.frame(this.data.picture);
    if (pixi) drawWhenThere(this, [this.frame], () => {});
  }
  get count(): number {
    return this.sparks.length;
  }

  restart(): void {
    this.age = 0;
    this.owed = 0;
  }
  override onAttached(): void {
    if (pixi) this.node.show((this.box = new pixi.Container()));
    this.findPicture();
  }
  override onEnable(): void {
    this.restart();
    emitting.add(this);
  }
  override onDisable(): void {
    emitting.delete(this);
    for (const s of this.sparks) this.retire(s);
    this.sparks = [];
  }
  private retire({ sprite }: Spark): void {
    // A destroyed sprite must not get into `idle`, or `emit` would use it again.
    if (!sprite || sprite.destroyed) return;
    sprite.visible = false;
    this.idle.push(sprite);
  }

  advance(dt: number): void {
    const d = this.data;
    if (!d) return;
    const first = this.age === 0;
    // The first step emits even if the duration is 0. The tolerance absorbs rounding: ten steps of
    // 0.1 add up to slightly less than 1, so a duration of 1 would otherwise get an eleventh step.
    const emits = first || d.duration < 0 || this.age < d.duration - 1e-9;
    this.age += dt;
    // Sparks that live on move up within the same array, and the rest is cut off after the loop.
    let kept = 0;
    for (const s of this.sparks) {
      s.age += dt;
      if (s.age >= s.life) {
        this.retire(s);
        continue;
      }
      s.vy -= (d.gravity ?? 0) * dt;
      s.x += s.vx * dt;
      s.y += s.vy * dt;
      s.angle += s.spin * dt;
      this.sparks[kept++] = s;
    }
    this.sparks.length = kept;
    if (emits) this.owed += d.rate > 0 ? d.rate * dt : first ? d.max : 0;
    // Particles over the limit are dropped, not created later, as `owed` goes down either way.
    for (; this.owed >= 1 - 1e-9; this.owed--) if (this.sparks.length < d.max) this.emit(d);
    if (!emits && !this.sparks.length && this.removeWhenDone) this.node.destroy();
  }
  private emit(d: ParticleData): void {
    const direction = between(d.angle) * RAD;
    const speed = between(d.speed);
    const [w, h] = d.area ?? [0, 0];
    // particles that don't follow the node use window coordinates
    const m = this.attached ? identity() : this.node.worldMatrix();
    const at = apply(m, { x: between([-w, w]), y: between([-h, h]) });
    const [vx, vy] = [Math.cos(direction) * speed, Math.sin(direction) * speed];
    const sprite = this.idle.pop() ?? (pixi && this.box ? this.box.addChild(new pixi.Sprite()) : null);
    if (sprite) {
      sprite.anchor.set(0.5);
      sprite.blendMode = d.blend ?? 'normal';
      sprite.tint = d.colors?.length ? d.colors[Math.floor(random() * d.colors.length)] : 0xffffff;
      sprite.visible = true;
    }
    // The velocity is turned and scaled by the matrix but not shifted, so tx and ty are left out.
    // `size` is the square root of the area factor: a node scaled by 1 and 4 gives 2.
    this.sparks.push({
      x: at.x,
      y: at.y,
      vx: m.a * vx + m.c * vy,
      vy: m.b * vx + m.d * vy,
      age: 0,
      life: between(d.life),
      angle: Math.atan2(m.b, m.a) / RAD,
      spin: d.spin ? between(d.spin) : 0,
      size: Math.sqrt(Math.abs(m.a * m.d - m.b * m.c)),
      sprite,
    });
  }
  /** Updates the sprites. Called before each frame. */
  draw(): void {
    const d = this.data;
    if (!this.box || !d || !pixi) return;
    // The node may have moved since the last frame, so this is repeated each time.
    if (!this.attached) pinToWindow(this.box, this.node);
    const texture = this.frame?.texture ?? pixi.Texture.EMPTY;
    for (const s of this.sparks) {
      const { sprite } = s;
      if (!sprite) continue;
      const t = s.age / s.life;
      sprite.texture = texture;
      // In PixiJS, y points down and angles run clockwise, hence the minus signs here and in the
      // rotation.
      sprite.position.set(s.x, -s.y);
      sprite.rotation = -s.angle * RAD;
      sprite.scale.set((d.scale[0] + (d.scale[1] - d.scale[0]) * t) * s.size);
      sprite.alpha = (d.opacity[0] + (d.opacity[1] - d.opacity[0]) * t) / 255;
    }
  }
}
