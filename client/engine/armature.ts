import { log } from '#platform/log';
import { guard } from '#platform/turn';
import { type Key, pose } from './clips.ts';
import { Component, type WidgetProps } from './component.ts';
import type { Frame } from './frame.ts';
import { apply, type Point } from './geometry.ts';
import { loop, registry, STEP } from './loop.ts';
import { Node } from './node.ts';
import { resources } from './resources.ts';
import { Sprite } from './sprite.ts';

/** A figure whose parts are connected pictures, and its animations. */
export interface ArmatureData {
  /** In drawing order. A part without a picture only moves its children. */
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
  /** How often the animation repeats by default. 0 means endlessly. */
  times?: number;
  tracks: Record<string, Key[]>;
  /** Pictures that replace those of the parts, each from its time on. */
  pictures?: Record<string, { at: number; picture: string }[]>;
}

type Told = 'start' | 'loop' | 'complete';
interface Asked {
  name: string;
  times: number;
}
const FIELDS = ['x', 'y', 'scaleX', 'scaleY', 'angle', 'opacity'] as const;
type Pose = Record<(typeof FIELDS)[number], number>;
const poseOf = (n: Node): Pose => ({ x: n.x, y: n.y, scaleX: n.scaleX, scaleY: n.scaleY, angle: n.angle, opacity: n.opacity });
const CLOSE = 1e-9;

const playing = registry('armatures', new Set<Armature>());
loop.on('animation', () => {
  // an animation that restarts meanwhile continues in the next step
  for (const a of [...playing]) if (playing.has(a)) a.advance(STEP);
});

/** Plays a figure's animations. */
export class Armature extends Component {
  declare readonly props: WidgetProps<Armature, 'playOnLoad'> & { figure?: ArmatureData | string };
  playOnLoad = false;
  /** Name of the running animation. */
  current = '';
  private data: ArmatureData | null = null;
  /** The animation to play when the figure has loaded. */
  private asked: Asked | null = null;
  private queued: Asked[] = [];
  private mixes: Record<string, number> = {};
  private time = 0;
  private times = 0;
  private turns = 0;
  private on = false;
  private held = false;
  private parts = new Map<string, Node>();
  private rest = new Map<string, Pose>();
  private blend: { from: Map<string, Pose>; seconds: number; gone: number } | null = null;
  private listeners: { type: Told; callback: (name: string) => void }[] = [];
  /** Changes whenever an animation starts or stops. Code that calls a handler compares it afterwards, and stops if it has changed. */
  private plays = 0;
  /** Picture keys that have already been applied, so that they don't overwrite a later `setPicture`. */
  private pictured = new Map<string, unknown>();
  private missed = new Set<string>();

  get figure(): ArmatureData | null {
    return this.data;
  }
  set figure(value: ArmatureData | string | null) {
    if (typeof value === 'string') {
      resources.load<ArmatureData>(value, 'armature', (error, data) => {
        if (error) log(`Armature: ${error.message}`);
        else if (this.node?.valid && data) this.take(data);
      });
    } else if (value) this.take(value);
  }
  private take(data: ArmatureData): void {
    this.data = data;
    if (!this.node) return;
    this.build(data);
    const { asked, queued } = this;
    if (asked) {
      this.asked = null;
      this.play(asked.name, asked.times);
      for (const { name, times } of queued) this.queue(name, times);
    } else if (this.playOnLoad && this.started) this.play();
  }
  private build(data: ArmatureData): void {
    for (const part of this.parts.values()) part.destroy();
    this.parts.clear();
    for (const p of data.parts) {
      const node = new Node();
      node.name = p.name;
      node.anchorX = p.anchorX ?? 0.5;
      node.anchorY = p.anchorY ?? 0.5;
      node.setPosition(p.x ?? 0, p.y ?? 0);
      node.scale = p.scale ?? 1;
      node.angle = p.angle ?? 0;
      node.opacity = p.opacity ?? 255;
      node.color = this.node.color;
      if (p.blend) node.blend = p.blend;
      if (p.picture) node.addComponent(new Sprite()).frame = p.picture;
      this.parts.set(p.name, node);
      this.rest.set(p.name, poseOf(node));
      // the figure is drawn below the node's children
      (p.parent ? this.parts.get(p.parent)! : this.node).add(node, p.parent ? 0 : -1);
    }
    // the prefab has to wait for these pictures, too
    for (const { pictures } of Object.values(data.animations))
      for (const key of Object.values(pictures ?? {}).flat()) resources.frame(key.picture);
  }

  override onAttached(): void {
    if (this.data) this.take(this.data);
  }
  override onEnable(): void {
    if (this.on && !this.held) playing.add(this);
  }
  override onDisable(): void {
    playing.delete(this);
  }
  override start(): void {
    if (this.playOnLoad && !this.on && !this.plays) this.play();
  }
  onTinted(): void {
    for (const part of this.parts.values()) part.color = this.node.color;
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
  private missing(what: string): void {
    if (!this.missed.has(what)) log(`Armature: no ${what}`);
    this.missed.add(what);
  }
  private knows(name: string): boolean {
    const known = Object.hasOwn(this.data!.animations, name);
    if (!known) this.missing(`animation "${name}"`);
    return known;
  }

  /** Plays an animation `times` times. 0 means endlessly, −1 uses the animation's own setting. */
  play(name = '', times = -1): void {
    if (!this.parts.size) {
      this.asked = { name, times };
      this.queued = [];
      this.current = name;
      return;
    }
    const next = name || this.data!.first;
    if (!this.knows(next)) return;
    this.queued = [];
    this.begin(next, times);
  }
  /** Plays an animation when the running one completes. */
  queue(name: string, times = -1): void {
    const waits = this.parts.size ? this.on || this.queued.length : this.asked;
    if (!waits) this.play(name, times);
    else if (!this.parts.size || this.knows(name)) this.queued.push({ name, times });
  }
  private begin(name: string, times: number): void {
    const seconds = this.mixes[`${this.current}>${name}`];
    this.blend = seconds ? { from: new Map([...this.parts].map(([k, n]) => [k, poseOf(n)])), seconds, gone: 0 } : null;
    this.current = name;
    this.times = times < 0 ? (this.data!.animations[name].times ?? 0) : times;
    this.time = this.turns = 0;
    this.plays++;
    this.pictured.clear();
    this.on = true;
    this.held = false;
    if (this.running) playing.add(this);
    this.show(true);
    this.tell('start');
  }
  private end(): void {
    this.on = this.held = false;
    playing.delete(this);
  }
  stop(): void {
    this.plays++;
    this.asked = null;
    this.queued = [];
    this.end();
  }
  pause(): void {
    this.held = this.on;
    playing.delete(this);
  }
  resume(): void {
    this.held = false;
    if (this.on && this.running) playing.add(this);
  }
  /** Sets the seconds in which one animation fades into another. */
  mix(from: string, to: string, seconds: number): void {
    this.mixes[`${from}>${to}`] = seconds;
  }

  /** The current position of a part, in the node's coordinates. */
  bone(name: string): Point | null {
    const part = this.parts.get(name);
    if (!part) {
      this.missing(`part "${name}"`);
      return null;
    }
    let at: Point = { x: 0, y: 0 };
    for (let n: Node | null = part; n && n !== this.node; n = n.parent) at = apply(n.matrix(), at);
    return at;
  }
  setPicture(name: string, picture: Frame | string | null): void {
    const sprite = this.parts.get(name)?.get(Sprite);
    if (sprite) sprite.frame = picture;
    else this.missing(`picture part "${name}"`);
  }

  /** Sets the size of a part. Animations that change its size override this. */
  resize(name: string, scale: number): void {
    const rest = this.rest.get(name);
    if (rest) rest.scaleX = rest.scaleY = scale;
  }

  advance(dt: number): void {
    // a pose without movement lasts for one step
    const seconds = Math.max(this.data!.animations[this.current].seconds, STEP);
    const mine = this.plays;
    const gone = (): boolean => mine !== this.plays || !this.node.valid;
    this.time += dt;
    if (this.blend) this.blend.gone += dt;
    while (this.time >= seconds - CLOSE && !this.held) {
      const over = Math.max(0, this.time - seconds);
      const last = ++this.turns === this.times;
      this.time = last ? seconds : over;
      if (last) this.show();
      this.tell('loop');
      if (gone()) return;
      if (!last) continue;
      this.end();
      this.tell('complete');
      if (gone()) return;
      const next = this.queued.shift();
      if (next) {
        this.begin(next.name, next.times);
        this.time += over;
      }
      return;
    }
    this.show();
  }

  private show(first = false): void {
    const animation = this.data!.animations[this.current];
    const { blend } = this;
    const part = blend ? blend.gone / blend.seconds : 1;
    if (part >= 1) this.blend = null;
    for (const [name, node] of this.parts) {
      const keys = animation.tracks[name];
      // parts without a track keep their resting position
      if (first || blend) for (const f of FIELDS) node[f] = this.rest.get(name)![f];
      if (keys) pose(node, keys, this.time);
      const from = part < 1 && blend?.from.get(name);
      if (from) for (const f of FIELDS) node[f] = from[f] + (node[f] - from[f]) * part;
      const due = animation.pictures?.[name]?.findLast(p => p.at <= this.time + CLOSE);
      if (!due || this.pictured.get(name) === due) continue;
      this.pictured.set(name, due);
      this.setPicture(name, due.picture);
    }
  }
}
