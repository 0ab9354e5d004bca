import { log } from '#platform/log';
import { guard } from '#platform/turn';
import { Component, type WidgetProps } from './component';
import type { Frame } from './frame';
import { loop, STEP } from './loop';
import type { Node } from './node';
import { resources } from './resources';
import { Sprite } from './sprite';

/** Values at a time, in seconds; what is left out keeps its course. */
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
  /** Keyed movement by name of a descendant; "" is the node itself. */
  tracks?: Record<string, Key[]>;
  /** Frames per second of the strip and of the event times. */
  rate: number;
  /** Length in frames; the strip's by default. */
  length?: number;
  /** 0 for endless. */
  times?: number;
  /** Calls a method of a component on the same node when the frame is reached. */
  events?: { frame: number; method: string; value?: number }[];
}

type Told = 'play' | 'finished';
const NUMBERS = ['x', 'y', 'scaleX', 'scaleY', 'angle', 'opacity'] as const;

const playing = new Set<Clips>();
loop.on('animation', () => {
  for (const c of playing) if (c.running) c.advance(STEP);
});

/** Sets a node to a moment between two keys. */
export function pose(node: Node, keys: Key[], time: number): void {
  for (const field of NUMBERS) {
    let before: Key | null = null;
    let after: Key | null = null;
    for (const k of keys) {
      if (k[field] === undefined) continue;
      if (k.at <= time) before = k;
      else {
        after = k;
        break;
      }
    }
    if (!before && !after) continue;
    if (!before || !after) node[field] = (before ?? after)![field]!;
    else node[field] = before[field]! + ((after[field]! - before[field]!) * (time - before.at)) / (after.at - before.at);
  }
  for (const k of keys) if (k.visible !== undefined && k.at <= time) node.visible = k.visible;
}

const find = (node: Node, name: string): Node | null => {
  if (!name) return node;
  for (const child of node.children) {
    const found = child.name === name ? child : find(child, name);
    if (found) return found;
  }
  return null;
};

/** Named picture strips and keyed movements of a node and its parts. */
export class Clips extends Component {
  declare readonly props: WidgetProps<Clips, 'clips' | 'first' | 'playOnLoad'>;
  clips: Record<string, Clip> = {};
  /** Name of the default clip; the first one when empty. */
  first = '';
  playOnLoad = false;
  current = '';
  private listeners: { type: Told; callback: () => void }[] = [];
  private frame = 0;
  private times = 0;
  private turns = 0;
  private on = false;
  private strip: (Frame | null)[] = [];

  get playing(): boolean {
    return this.on;
  }
  override start(): void {
    if (this.playOnLoad && !this.current) this.play();
  }

  listen(type: Told, callback: () => void): void {
    this.listeners.push({ type, callback });
  }
  private tell(type: Told): void {
    for (const l of [...this.listeners]) if (l.type === type) guard(`Clips.${type}`, l.callback);
  }

  play(name = this.first || Object.keys(this.clips)[0], times?: number): void {
    const clip = this.clips[name];
    if (!clip) {
      log(`Clips.play: no clip "${name}"`);
      return;
    }
    this.current = name;
    this.frame = 0;
    this.turns = 0;
    this.times = times ?? clip.times ?? 1;
    this.strip = clip.frames ? clip.frames.names.map(n => resources.atlas(clip.frames!.atlas)?.get(n) ?? null) : [];
    this.on = true;
    playing.add(this);
    this.show(clip);
    this.tell('play');
    this.raise(clip, -1, 0);
  }
  /** The last picture stays. */
  stop(): void {
    this.on = false;
    playing.delete(this);
  }
  pause(): void {
    this.on = false;
  }
  resume(): void {
    if (!this.current) return;
    this.on = true;
    playing.add(this);
  }
  override onDestroy(): void {
    this.stop();
  }

  private length(clip: Clip): number {
    return clip.length ?? Math.max(1, clip.frames?.names.length ?? 1);
  }

  advance(dt: number): void {
    if (!this.on) return;
    const clip = this.clips[this.current];
    const length = this.length(clip);
    let ahead = dt * clip.rate;
    while (ahead > 1e-9 && this.on) {
      const from = this.frame;
      const part = Math.min(ahead, length - from);
      this.frame = from + part;
      ahead -= part;
      if (!this.raise(clip, from, this.frame)) break;
      if (this.frame < length - 1e-6) continue;
      this.turns++;
      if (this.times > 0 && this.turns >= this.times) {
        this.frame = length;
        this.show(clip);
        this.stop();
        this.tell('finished');
        return;
      }
      this.frame = 0;
      this.raise(clip, -1, 0);
    }
    if (this.node.valid) this.show(clip);
  }
  /** Raises the events between two frames in order; false when one of them held the clip. */
  private raise(clip: Clip, from: number, to: number): boolean {
    for (const e of clip.events ?? []) {
      if (e.frame <= from + 1e-6 || e.frame > to + 1e-6) continue;
      this.frame = e.frame;
      for (const c of this.node.components) {
        const method = (c as unknown as Record<string, unknown>)[e.method];
        if (typeof method !== 'function') continue;
        guard(`Clips.${e.method}`, () => method.call(c, e.value));
        break;
      }
      if (!this.on) return false;
    }
    this.frame = Math.max(this.frame, to);
    return true;
  }
  private show(clip: Clip): void {
    if (this.strip.length) {
      const frame = this.strip[Math.min(this.strip.length - 1, Math.floor(this.frame + 1e-6))];
      const sprite = this.node.get(Sprite);
      if (sprite && frame) sprite.frame = frame;
    }
    for (const [name, keys] of Object.entries(clip.tracks ?? {})) {
      const part = find(this.node, name);
      if (part) pose(part, keys, this.frame / clip.rate);
    }
  }
}
