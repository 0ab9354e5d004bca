import { log } from '#platform/log';
import { guard } from '#platform/turn';
import { Component, type WidgetProps } from './component.ts';
import type { Frame } from './frame.ts';
import { loop, registry, STEP } from './loop.ts';
import type { Node } from './node.ts';
import { resources } from './resources.ts';
import { Sprite } from './sprite.ts';

/** Values at a time in seconds. Values that are left out are interpolated from the keys around it. */
export interface Key {
  at: number;
  x?: number;
  y?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  opacity?: number;
  visible?: boolean;
}

export interface Clip {
  /** Atlas frames for the sprite on the same node, in order. */
  frames?: { atlas: string; names: string[] };
  /** Keyframes by the name of a child node. "" is the node itself. */
  tracks?: Record<string, Key[]>;
  /** Frames per second, also for the times of events. */
  rate: number;
  /** Length in frames. The default is the number of `frames`. */
  length?: number;
  /** How often the clip plays. 0 means endlessly. */
  times?: number;
  /** Calls a method of a component on the same node at a certain frame. */
  events?: { frame: number; method: string; value?: number }[];
}

type Told = 'play' | 'finished';
const NUMBERS = ['x', 'y', 'scaleX', 'scaleY', 'angle', 'opacity'] as const;
const CLOSE = 1e-6;

const playing = registry('clips', new Set<Clips>());
loop.on('animation', () => {
  // a clip that restarts meanwhile continues in the next step
  for (const c of [...playing]) if (playing.has(c)) c.advance(STEP);
});

/** Applies the interpolated values at a time to a node. */
export function pose(node: Node, keys: Key[], time: number): void {
  for (const field of NUMBERS) {
    let before: Key | null = null;
    let after: Key | null = null;
    for (const k of keys) {
      if (k[field] === undefined) continue;
      if (k.at <= time + CLOSE) before = k;
      else {
        after = k;
        break;
      }
    }
    if (!before && !after) continue;
    if (!before || !after) node[field] = (before ?? after)![field]!;
    else node[field] = before[field]! + ((after[field]! - before[field]!) * (time - before.at)) / (after.at - before.at);
  }
  for (const k of keys) if (k.visible !== undefined && k.at <= time + CLOSE) node.visible = k.visible;
}

const find = (node: Node, name: string): Node | null => {
  if (!name) return node;
  for (const child of node.children) {
    const found = child.name === name ? child : find(child, name);
    if (found) return found;
  }
  return null;
};

/** Named animations of a node and its children, made of frames and keyframes. */
export class Clips extends Component {
  declare readonly props: WidgetProps<Clips, 'clips' | 'first' | 'playOnLoad'>;
  /** Name of the default clip. If empty, it is the first one. */
  first = '';
  playOnLoad = false;
  current = '';
  private table: Record<string, Clip> = {};
  private frame = 0;
  private times = 0;
  private turns = 0;
  private on = false;
  private held = false;
  private strip: (Frame | null)[] = [];
  private listeners: { type: Told; callback: () => void }[] = [];
  /** Changes whenever a clip starts or stops. Code that calls a handler compares it afterwards, and stops if it has changed. */
  private plays = 0;
  private parts = new Map<string, Node | null>();

  get clips(): Record<string, Clip> {
    return this.table;
  }
  set clips(value: Record<string, Clip>) {
    this.table = value;
    // the prefab has to wait for these pictures
    for (const { frames } of Object.values(value)) if (frames) resources.atlas(frames.atlas);
  }
  get playing(): boolean {
    return this.on && !this.held;
  }

  override onEnable(): void {
    if (this.playing) playing.add(this);
  }
  override onDisable(): void {
    playing.delete(this);
  }
  override start(): void {
    if (this.playOnLoad && !this.on && !this.plays) this.play();
  }

  listen(type: Told, callback: () => void): void {
    this.listeners.push({ type, callback });
  }
  private tell(type: Told): void {
    for (const l of [...this.listeners]) if (l.type === type) guard(`Clips.${type}`, l.callback);
  }

  play(name = this.first || Object.keys(this.table)[0], times?: number): void {
    const clip = this.table[name];
    if (!clip) {
      log(`Clips.play: no clip "${name}"`);
      return;
    }
    const atlas = clip.frames && resources.atlas(clip.frames.atlas);
    this.strip = clip.frames?.names.map(n => atlas?.get(n) ?? null) ?? [];
    this.current = name;
    this.frame = this.turns = 0;
    this.times = times ?? clip.times ?? 1;
    this.parts.clear();
    const mine = ++this.plays;
    this.on = true;
    this.held = false;
    if (this.running) playing.add(this);
    this.show(clip);
    this.tell('play');
    if (mine === this.plays) this.raise(clip, -1, 0);
  }
  /** Ends the clip and keeps its current frame. */
  stop(): void {
    this.plays++;
    this.on = this.held = false;
    playing.delete(this);
  }
  pause(): void {
    this.held = this.on;
    playing.delete(this);
  }
  resume(): void {
    this.held = false;
    if (this.on && this.running) playing.add(this);
  }

  advance(dt: number): void {
    const clip = this.table[this.current];
    const length = clip.length || clip.frames?.names.length || 1;
    const mine = this.plays;
    let ahead = dt * clip.rate;
    while (ahead > 1e-9) {
      const from = this.frame;
      const to = Math.min(from + ahead, length);
      ahead -= to - from;
      if (!this.raise(clip, from, to)) break;
      if (to < length - CLOSE) continue;
      if (++this.turns === this.times) {
        this.show(clip);
        this.stop();
        this.tell('finished');
        return;
      }
      this.frame = 0;
      if (!this.raise(clip, -1, 0)) break;
    }
    if (mine === this.plays && this.node.valid) this.show(clip);
  }
  /** Raises all events between two frames. Returns false if one of them paused or ended the clip. */
  private raise(clip: Clip, from: number, to: number): boolean {
    const mine = this.plays;
    const due = clip.events?.filter(e => e.frame > from + CLOSE && e.frame <= to + CLOSE);
    for (const e of due?.sort((a, b) => a.frame - b.frame) ?? []) {
      if (this.held && e.frame > this.frame) return false;
      this.frame = e.frame;
      const owner = this.node.components.find(c => typeof (c as unknown as Record<string, unknown>)[e.method] === 'function');
      const methods = owner as unknown as Record<string, (value?: number) => void> | undefined;
      if (methods) guard(`Clips.${e.method}`, () => methods[e.method](e.value));
      if (mine !== this.plays || !this.node.valid) return false;
    }
    if (this.held) return false;
    this.frame = to;
    return true;
  }
  private show(clip: Clip): void {
    if (this.strip.length) {
      const frame = this.strip[Math.min(this.strip.length - 1, Math.floor(this.frame + CLOSE))];
      const sprite = this.node.get(Sprite);
      if (frame && sprite && sprite.frame !== frame) sprite.frame = frame;
    }
    for (const name in clip.tracks) {
      let part = this.parts.get(name);
      if (!part?.valid) this.parts.set(name, (part = find(this.node, name)));
      if (part) pose(part, clip.tracks[name], this.frame / clip.rate);
    }
  }
}
