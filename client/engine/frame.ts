import type { Texture, TextureSource } from 'pixi.js';
import { log } from '#platform/log';
import type { Component } from './component.ts';
import { memory, pixi } from './gfx.ts';
import { loop } from './loop.ts';

type Told = (error: Error | null) => void;

/** Those in the drawing memory, or on their way there. */
export const present = new Set<Page>();

/** An image file that holds one or many pictures. Without a screen a page counts as there at once. */
export class Page {
  /** Stays the same when the pixels go and come back: they lie in the drawing memory and nowhere else. */
  source: TextureSource | null = null;
  state: 'idle' | 'loading' | 'ready' | 'failed' = 'idle';
  /** The steps in which it was last asked for, and last found in use. */
  asked = 0;
  used = 0;
  /** As it came, compressed: a page that went needs no network to come back. */
  private file: Promise<Blob> | null = null;
  /** Who waits for the page, by widget, so that one that asks again and again is told once. */
  private waiting = new Map<object, Told>();

  constructor(
    readonly address: string,
    readonly width: number,
    readonly height: number,
  ) {}

  /** Fetches the page once; the answer never comes inside the call. */
  load(done: Told, asking: object = done): void {
    this.asked = loop.step;
    if (!pixi) this.state = 'ready';
    if (this.state === 'ready') {
      loop.later(() => done(null));
      return;
    }
    this.waiting.set(asking, done);
    if (this.state === 'loading') return;
    this.state = 'loading';
    present.add(this);
    this.fill().then(
      () => this.finish('ready', null),
      (error: Error) => {
        log(`picture page: ${this.address.split('?')[0]} failed (${error.message})`);
        this.finish('failed', error);
      },
    );
  }
  /** Brings the file alone: the picture is there soon after it is asked for, and takes little room until then. */
  fetch(): Promise<Blob> {
    this.file ??= fetchFile(this.address).catch(error => {
      this.file = null;
      throw error;
    });
    return this.file;
  }
  /** Puts the page into the drawing memory. */
  private async fill(): Promise<void> {
    const image = await createImageBitmap(await this.fetch(), { premultiplyAlpha: 'premultiply' });
    this.source ??= new pixi!.ImageSource({
      resource: image,
      autoGenerateMipmaps: false,
      alphaMode: 'premultiply-alpha-on-upload',
    });
    // the constructor sets it: after a minute out of sight the pixels would be gone for good
    this.source.autoGarbageCollect = false;
    memory.upload(this.source, image);
    image.close();
  }
  /** Brings the pixels back when the drawing memory was lost and is there again. */
  async restore(): Promise<void> {
    if (this.state !== 'ready') return;
    try {
      await this.fill();
    } catch (error) {
      log(`picture page: ${this.address.split('?')[0]} is lost (${(error as Error).message})`);
      // who shows it next asks for it again
      this.release();
    }
    // nothing may have needed it any more meanwhile
    if (!present.has(this)) memory.drop(this.source!);
  }
  private finish(state: 'ready' | 'failed', error: Error | null): void {
    this.state = state;
    if (error) present.delete(this);
    const told = this.waiting;
    this.waiting = new Map();
    for (const done of told.values()) loop.later(() => done(error));
  }
  /** Frees the memory. Widgets ask for the page again when they are next shown. */
  release(): void {
    if (this.state !== 'ready') return;
    if (this.source) memory.drop(this.source);
    this.state = 'idle';
    present.delete(this);
  }
}

async function fetchFile(address: string): Promise<Blob> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`status ${answer.status}`);
  return answer.blob();
}

/** A picture: a part of a page, with its size in units. */
export class Frame {
  readonly width: number;
  readonly height: number;
  private cut: Texture | null = null;

  constructor(
    readonly name: string,
    readonly page: Page,
    readonly area: { x: number; y: number; w: number; h: number },
    scale: number,
    /** Left, top, right and bottom borders that keep their size, in units. */
    readonly nine: readonly [number, number, number, number] | null = null,
  ) {
    this.width = area.w / scale;
    this.height = area.h / scale;
  }

  get ready(): boolean {
    return this.page.state === 'ready';
  }
  /** What the screen draws; null until the page is there. */
  get texture(): Texture | null {
    if (!pixi || !this.page.source || !this.ready) return null;
    const { x, y, w, h } = this.area;
    // the original size makes the drawing count in units, whatever the picture was baked at
    this.cut ??= new pixi.Texture({
      source: this.page.source,
      frame: new pixi.Rectangle(x, y, w, h),
      orig: new pixi.Rectangle(0, 0, this.width, this.height),
    });
    return this.cut;
  }
}

/** Has a widget draw again once the pictures that it still misses are there. */
export function drawWhenThere(widget: Component, frames: Iterable<Frame | null>, draw: () => void): void {
  // a page that failed waits for somebody to load it anew
  for (const frame of frames)
    if (frame && !frame.texture && frame.page.state !== 'failed')
      frame.page.load(error => !error && widget.node.valid && draw(), widget);
}

/** Pictures by name; asked with or without ".png". */
export class Atlas {
  constructor(
    readonly path: string,
    readonly frames: ReadonlyMap<string, Frame>,
  ) {}
  get(name: string): Frame | null {
    return this.frames.get(name) ?? this.frames.get(name.replace(/\.png$/, '')) ?? null;
  }
}
