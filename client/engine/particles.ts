import type { Container, Sprite as PixiSprite } from 'pixi.js';
import { log } from '#platform/log';
import { random } from './clock';
import { Component, type WidgetProps } from './component';
import type { Frame } from './frame';
import { pixi } from './gfx';
import { loop, STEP } from './loop';
import { resources } from './resources';

/** How sparks look and move; ranges are drawn evenly. Angles in degrees, counter-clockwise from the right. */
export interface ParticleData {
  picture: string;
  /** Seconds of emission, −1 for endless. */
  duration: number;
  max: number;
  /** Particles per second; all at once when 0. */
  rate: number;
  life: [number, number];
  speed: [number, number];
  angle: [number, number];
  gravity?: number;
  /** Half width and half height of the place of birth. */
  area?: [number, number];
  scale: [from: number, to: number];
  opacity: [from: number, to: number];
  spin?: [number, number];
  colors?: string[];
  blend?: 'normal' | 'add' | 'screen';
}

interface Spark {
  x: number;
  y: number;
  vx: number;
  vy: number;
  age: number;
  life: number;
  angle: number;
  spin: number;
  sprite: PixiSprite | null;
}

const emitting = new Set<Particles>();
loop.on('animation', () => {
  for (const p of emitting) p.advance(STEP);
});

const between = ([from, to]: [number, number]): number => from + (to - from) * random();

/** Emits while its node is live; everything vanishes when it stops being live. */
export class Particles extends Component {
  declare readonly props: WidgetProps<Particles, 'attached' | 'removeWhenDone'> & { asset?: string | ParticleData };
  /** Sparks follow the node; otherwise they stay where they were born. */
  attached = false;
  removeWhenDone = false;
  private data: ParticleData | null = null;
  private age = 0;
  private owed = 0;
  private $sparks: Spark[] = [];
  private $idle: PixiSprite[] = [];
  private $box: Container | null = null;
  private $frame: Frame | null = null;

  get asset(): ParticleData | null {
    return this.data;
  }
  set asset(value: ParticleData | string | null) {
    if (typeof value === 'string')
      resources.load<ParticleData>(value, 'particles', (error, data) => {
        if (error) log(`Particles: ${error.message}`);
        else if (this.node.valid) this.take(data!);
      });
    else this.take(value);
  }
  private take(data: ParticleData | null): void {
    this.data = data;
    this.$frame = data ? resources.frame(data.picture) : null;
    this.restart();
  }
  get count(): number {
    return this.$sparks.length;
  }

  restart(): void {
    this.age = 0;
    this.owed = 0;
  }
  override onAttached(): void {
    if (pixi) this.node.show((this.$box = new pixi.Container()));
    if (this.data) this.$frame = resources.frame(this.data.picture);
  }
  override onEnable(): void {
    this.restart();
    emitting.add(this);
  }
  override onDisable(): void {
    emitting.delete(this);
    for (const s of this.$sparks) this.retire(s);
    this.$sparks = [];
  }
  private retire(spark: Spark): void {
    if (!spark.sprite || spark.sprite.destroyed) return;
    spark.sprite.visible = false;
    this.$idle.push(spark.sprite);
  }

  advance(dt: number): void {
    const d = this.data;
    if (!d) return;
    this.age += dt;
    const emits = d.duration < 0 || this.age <= d.duration + dt;
    if (emits) {
      this.owed += d.rate > 0 ? d.rate * dt : this.age <= dt * 1.5 ? d.max : 0;
      for (; this.owed >= 1; this.owed--) if (this.$sparks.length < d.max) this.emit(d);
    }
    this.$sparks = this.$sparks.filter(s => {
      s.age += dt;
      if (s.age >= s.life) {
        this.retire(s);
        return false;
      }
      s.vy -= (d.gravity ?? 0) * dt;
      s.x += s.vx * dt;
      s.y += s.vy * dt;
      s.angle += s.spin * dt;
      return true;
    });
    this.draw(d);
    if (!emits && !this.$sparks.length && this.removeWhenDone) this.node.destroy();
  }
  private emit(d: ParticleData): void {
    const direction = (between(d.angle) * Math.PI) / 180;
    const speed = between(d.speed);
    const [w, h] = d.area ?? [0, 0];
    const at = this.attached ? { x: 0, y: 0 } : { x: this.node.x, y: this.node.y };
    const sprite = this.$idle.pop() ?? (pixi && this.$box ? this.$box.addChild(new pixi.Sprite()) : null);
    if (sprite) {
      sprite.texture = this.$frame?.texture ?? pixi!.Texture.EMPTY;
      sprite.anchor.set(0.5);
      sprite.blendMode = d.blend ?? 'normal';
      sprite.tint = d.colors?.length ? d.colors[Math.floor(random() * d.colors.length)] : 0xffffff;
      sprite.visible = true;
    }
    this.$sparks.push({
      x: at.x + between([-w, w]),
      y: at.y + between([-h, h]),
      vx: Math.cos(direction) * speed,
      vy: Math.sin(direction) * speed,
      age: 0,
      life: between(d.life),
      angle: 0,
      spin: d.spin ? between(d.spin) : 0,
      sprite,
    });
  }
  private draw(d: ParticleData): void {
    const box = this.$box;
    const view = this.node.view;
    if (!box || !view || !pixi) return;
    if (!this.attached) {
      // sparks live in the parent's space, whatever the node does meanwhile
      view.updateLocalTransform();
      box.setFromMatrix(view.localTransform.clone().invert());
    }
    for (const s of this.$sparks) {
      const sprite = s.sprite;
      if (!sprite) continue;
      const t = s.age / s.life;
      sprite.position.set(s.x, -s.y);
      sprite.rotation = (-s.angle * Math.PI) / 180;
      sprite.scale.set(d.scale[0] + (d.scale[1] - d.scale[0]) * t);
      sprite.alpha = (d.opacity[0] + (d.opacity[1] - d.opacity[0]) * t) / 255;
    }
  }
}
