import { log } from '#platform/log';
import { guard } from '#platform/turn';
import { type Key, pose } from './clips';
import { Component, type WidgetProps } from './component';
import type { Asset } from './copy';
import type { Point } from './geometry';
import { loop, STEP } from './loop';
import { Node } from './node';
import { resources } from './resources';
import { Sprite } from './sprite';

/** A figure of pictures that hang on one another, and its movements. */
export interface ArmatureData extends Asset {
  /** In drawing order; a part without a picture is a joint. */
  parts: {
    name: string;
    parent?: string;
    picture?: string;
    x?: number;
    y?: number;
    anchorX?: number;
    anchorY?: number;
    angle?: number;
    scale?: number;
    opacity?: number;
    blend?: 'add' | 'screen';
  }[];
  animations: Record<string, Animation>;
  /** Name of the default animation. */
  first: string;
}
interface Animation {
  seconds: number;
  /** Stored repeat setting, 0 for endless. */
  times?: number;
  tracks: Record<string, Key[]>;
  /** Pictures that a part shows from a time on. */
  pictures?: Record<string, { at: number; picture: string }[]>;
}

export const armature = (data: Omit<ArmatureData, 'isAsset'>): ArmatureData => ({ isAsset: true, ...data });

type Told = 'start' | 'loop' | 'complete';
const FIELDS = ['x', 'y', 'scaleX', 'scaleY', 'angle', 'opacity'] as const;
type Pose = Record<(typeof FIELDS)[number], number>;
const poseOf = (n: Node): Pose => ({ x: n.x, y: n.y, scaleX: n.scaleX, scaleY: n.scaleY, angle: n.angle, opacity: n.opacity });

const playing = new Set<Armature>();
loop.on('animation', () => {
  for (const a of playing) if (a.running) a.advance(STEP);
});

/** Plays a figure's animations. */
export class Armature extends Component {
  declare readonly props: Omit<WidgetProps<Armature, 'playOnLoad'>, never> & { figure?: ArmatureData | string };
  playOnLoad = false;
  current = '';
  private data: ArmatureData | null = null;
  private listeners: { type: Told; callback: (name: string) => void }[] = [];
  private waiting: { name: string; times: number }[] = [];
  private mixes: Record<string, number> = {};
  private time = 0;
  private times = 0;
  private turns = 0;
  private on = false;
  private parts = new Map<string, Node>();
  private rest = new Map<string, Pose>();
  private blend: { from: Map<string, Pose>; seconds: number; gone: number } | null = null;
  private painted = 0xffffff;

  get figure(): ArmatureData | null {
    return this.data;
  }
  set figure(value: ArmatureData | string | null) {
    if (typeof value === 'string') {
      resources.load<ArmatureData>(value, 'armature', (error, data) => {
        if (error) log(`Armature: ${error.message}`);
        else if (this.node.valid && data) this.build(data);
      });
    } else if (value) this.build(value);
  }
  private build(data: ArmatureData): void {
    for (const part of this.parts.values()) part.destroy();
    this.parts.clear();
    this.data = data;
    for (const p of data.parts) {
      const node = new Node();
      node.name = p.name;
      node.anchorX = p.anchorX ?? 0.5;
      node.anchorY = p.anchorY ?? 0.5;
      node.setPosition(p.x ?? 0, p.y ?? 0);
      node.scale = p.scale ?? 1;
      node.angle = p.angle ?? 0;
      node.opacity = p.opacity ?? 255;
      if (p.blend) node.blend = p.blend;
      if (p.picture) node.addComponent(new Sprite()).frame = p.picture;
      this.parts.set(p.name, node);
      this.rest.set(p.name, poseOf(node));
      // the figure lies below whatever hangs on its node
      (p.parent ? this.parts.get(p.parent)! : this.node).add(node, p.parent ? 0 : -1);
    }
    const asked = this.current;
    this.current = '';
    if (asked) this.play(asked, this.times);
    else if (this.playOnLoad) this.play();
  }

  listen(type: Told, callback: (name: string) => void): void {
    this.listeners.push({ type, callback });
  }
  unlisten(callback: (name: string) => void): void {
    this.listeners = this.listeners.filter(l => l.callback !== callback);
  }
  private tell(type: Told): void {
    const name = this.current;
    for (const l of [...this.listeners]) if (l.type === type) guard(`Armature.${type}`, () => l.callback(name));
  }

  /** 0 endless, n times, −1 the animation's own setting. */
  play(name = this.data?.first ?? '', times = -1): void {
    if (!this.data) {
      // the figure is still on its way
      this.current = name;
      this.times = times;
      return;
    }
    const next = this.data.animations[name || this.data.first];
    if (!next) {
      log(`Armature.play: no animation "${name}"`);
      return;
    }
    const mix = this.mixes[`${this.current}>${name}`];
    this.blend = mix ? { from: new Map([...this.parts].map(([k, n]) => [k, poseOf(n)])), seconds: mix, gone: 0 } : null;
    this.waiting = [];
    this.begin(name || this.data.first, times);
  }
  private begin(name: string, times: number): void {
    const animation = this.data!.animations[name];
    this.current = name;
    this.times = times < 0 ? (animation.times ?? 0) : times;
    this.time = 0;
    this.turns = 0;
    this.on = true;
    playing.add(this);
    this.show(animation);
    this.tell('start');
  }
  queue(name: string, times = -1): void {
    if (this.on) this.waiting.push({ name, times });
    else this.play(name, times);
  }
  stop(): void {
    this.on = false;
    this.waiting = [];
    playing.delete(this);
  }
  pause(): void {
    this.on = false;
  }
  resume(): void {
    if (!this.current || !this.data) return;
    this.on = true;
    playing.add(this);
  }
  mix(from: string, to: string, seconds: number): void {
    this.mixes[`${from}>${to}`] = seconds;
  }
  override onDestroy(): void {
    this.stop();
  }

  /** Where a part is now, in the node's space. */
  bone(name: string): Point | null {
    const part = this.parts.get(name);
    if (!part) {
      log(`Armature.bone: no part "${name}"`);
      return null;
    }
    return this.node.toLocal(part.toWorld());
  }
  setPicture(name: string, picture: string): void {
    const sprite = this.parts.get(name)?.get(Sprite);
    if (sprite) sprite.frame = picture;
  }

  advance(dt: number): void {
    if (!this.on || !this.data) return;
    this.time += dt;
    if (this.blend) this.blend.gone += dt;
    const name = this.current;
    const { seconds } = this.data.animations[name];
    while (this.time >= seconds - 1e-9 && this.on) {
      this.turns++;
      const last = this.times > 0 && this.turns >= this.times;
      const over = this.time - seconds;
      this.time = last ? seconds : over;
      this.tell('loop');
      if (this.current !== name || !this.on || !this.node.valid) return;
      if (!last) continue;
      this.show(this.data.animations[name]);
      const next = this.waiting.shift();
      this.on = false;
      this.tell('complete');
      if (this.on || !this.node.valid) return;
      if (next) {
        this.begin(next.name, next.times);
        this.time = over;
      } else playing.delete(this);
      return;
    }
    this.show(this.data.animations[name]);
  }

  private show(animation: Animation): void {
    for (const [name, part] of this.parts) {
      const rest = this.rest.get(name)!;
      const keys = animation.tracks[name];
      for (const f of FIELDS) part[f] = rest[f];
      if (keys) pose(part, keys, this.time);
      for (const p of animation.pictures?.[name] ?? []) if (p.at <= this.time + 1e-6) this.setPicture(name, p.picture);
      const from = this.blend?.from.get(name);
      if (from && this.blend!.gone < this.blend!.seconds) {
        const k = this.blend!.gone / this.blend!.seconds;
        for (const f of FIELDS) part[f] = from[f] + (part[f] - from[f]) * k;
      }
    }
    if (this.node.color === this.painted) return;
    this.painted = this.node.color;
    for (const part of this.parts.values()) part.color = this.painted;
  }
}
