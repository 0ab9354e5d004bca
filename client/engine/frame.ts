import type { Texture, TextureSource } from 'pixi.js';
import { download, isOutdated } from '#platform/download';
import { log } from '#platform/log';
import type { Component } from './component.ts';
import { memory, pixi } from './gfx.ts';
import { loop } from './loop.ts';
import { timers } from './scheduler.ts';

type Told = (error: Error | null) => void;

/** Milliseconds until a page that failed is requested again for the widgets that show it. */
const PAUSE = 5000;
/** Milliseconds until a download or picture that failed is tried once more. */
const BREATH = 1000;
/** For failures that only last a moment: the phone changes its network, or is short of memory. */
const twice = <T>(work: () => Promise<T>): Promise<T> =>
  work().catch(async error => {
    // a file that a newer build has removed never comes back
    if (isOutdated()) throw error;
    await new Promise<void>(done => timers.after(BREATH, done));
    return work();
  });

/** Pages in the GPU's memory, or being loaded into it. */
export const present = new Set<Page>();

/** An image file with one or many pictures. Without a screen, a page is always available. */
export class Page {
  /** Stays the same when the pixels are freed and loaded again. The pixels are only in the GPU's memory. */
  source: TextureSource | null = null;
  state: 'idle' | 'loading' | 'ready' | 'failed' = 'idle';
  /** The steps in which the page was last requested, and last in use. */
  asked = 0;
  used = 0;
  /** The compressed file. With it, a freed page comes back without the network. */
  private file: Promise<Blob> | null = null;
  /** Callbacks by widget, so that a widget that asks several times is called once. */
  private waiting = new Map<object, Told>();
  /** Widgets that show the page, with the functions that draw them. */
  private undrawn = new Map<Component, () => void>();
  /** True between a failure and the next request for these widgets. */
  private pauses = false;

  constructor(
    readonly address: string,
    readonly width: number,
    readonly height: number,
  ) {}

  /** Loads the page. `done` is always called later, never inside this call. */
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
        // the file may be something else, for example the login page of a hotel's network
        this.file = null;
        this.finish('failed', error);
      },
    );
  }
  /** Draws a widget as soon as the page has loaded. After a failure, the page is requested again as long as the widget exists. */
  drawLater(widget: Component, draw: () => void): void {
    this.undrawn.set(widget, draw);
    if (this.state === 'failed') this.tryLater();
    else this.load(this.drawAll);
  }
  private drawAll = (error: Error | null): void => {
    if (error) return this.tryLater();
    const widgets = this.undrawn;
    this.undrawn = new Map();
    for (const [widget, draw] of widgets) if (widget.node.valid) draw();
  };
  private tryLater(): void {
    if (this.pauses) return;
    this.pauses = true;
    timers.after(PAUSE, () => {
      this.pauses = false;
      for (const widget of this.undrawn.keys()) if (!widget.node.valid) this.undrawn.delete(widget);
      if (this.undrawn.size) this.load(this.drawAll);
    });
  }
  /** Only downloads the file, which needs little memory. The picture is then available quickly. */
  fetch(): Promise<Blob> {
    this.file ??= download(this.address).catch(error => {
      this.file = null;
      throw error;
    });
    return this.file;
  }
  /** Loads the page into the GPU's memory. */
  private async fill(): Promise<void> {
    const file = await twice(() => this.fetch());
    const image = await twice(() => createImageBitmap(file, { premultiplyAlpha: 'premultiply' }));
    this.source ??= new pixi!.ImageSource({
      resource: image,
      autoGenerateMipmaps: false,
      alphaMode: 'premultiply-alpha-on-upload',
    });
    // PixiJS would free the pixels after a minute out of sight, and they would never come back
    this.source.autoGarbageCollect = false;
    memory.upload(this.source, image);
    image.close();
  }
  /** Loads the pixels again after a lost WebGL context. */
  async restore(): Promise<void> {
    if (this.state !== 'ready') return;
    try {
      await this.fill();
    } catch (error) {
      log(`picture page: ${this.address.split('?')[0]} is lost (${(error as Error).message})`);
      // widgets that show the page keep its texture, so they are complete as soon as it has pixels again
      timers.after(PAUSE, () => void this.restore());
    }
    // the page may have been released meanwhile
    if (!present.has(this)) memory.drop(this.source!);
  }
  private finish(state: 'ready' | 'failed', error: Error | null): void {
    this.state = state;
    if (error) present.delete(this);
    const told = this.waiting;
    this.waiting = new Map();
    for (const done of told.values()) loop.later(() => done(error));
  }
  /** Frees the GPU's memory. Widgets request the page again when they are shown. */
  release(): void {
    if (this.state !== 'ready') return;
    if (this.source) memory.drop(this.source);
    this.state = 'idle';
    present.delete(this);
  }
}

/** A picture: an area of a page, with its size in units. */
export class Frame {
  readonly width: number;
  readonly height: number;
  private cut: Texture | null = null;

  constructor(
    readonly name: string,
    readonly page: Page,
    readonly area: { x: number; y: number; w: number; h: number },
    scale: number,
    /** Borders for nine-slice scaling, in units: left, top, right, bottom. */
    readonly nine: readonly [number, number, number, number] | null = null,
  ) {
    this.width = area.w / scale;
    this.height = area.h / scale;
  }

  get ready(): boolean {
    return this.page.state === 'ready';
  }
  /** The texture to draw, or null while the page isn't loaded. */
  get texture(): Texture | null {
    if (!pixi || !this.page.source || !this.ready) return null;
    const { x, y, w, h } = this.area;
    // `orig` makes PixiJS use our units, whatever the resolution of the picture is
    this.cut ??= new pixi.Texture({
      source: this.page.source,
      frame: new pixi.Rectangle(x, y, w, h),
      orig: new pixi.Rectangle(0, 0, this.width, this.height),
    });
    return this.cut;
  }
}

/** Redraws a widget when its missing pictures have loaded. */
export function drawWhenThere(widget: Component, frames: Iterable<Frame | null>, draw: () => void): void {
  for (const frame of frames) if (frame && !frame.texture) frame.page.drawLater(widget, draw);
}

/** Pictures by name, with or without ".png". */
export class Atlas {
  constructor(
    readonly path: string,
    readonly frames: ReadonlyMap<string, Frame>,
  ) {}
  get(name: string): Frame | null {
    return this.frames.get(name) ?? this.frames.get(name.replace(/\.png$/, '')) ?? null;
  }
}
