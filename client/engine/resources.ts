import { code } from '#platform/code';
import { log } from '#platform/log';
import { guard } from '#platform/turn';
import { fonts } from './fonts.ts';
import { Atlas, Frame, Page } from './frame.ts';
import { pixi } from './gfx.ts';
import { loop } from './loop.ts';
import type { Node } from './node.ts';
import { Prefab } from './prefab.ts';
import { timers } from './scheduler.ts';
import { unused } from './upkeep.ts';

export type Kind = 'prefab' | 'picture' | 'atlas' | 'armature' | 'particles' | 'sound' | 'bitmapFont' | 'font' | 'json' | 'raw';

type Cut = [page: string, x: number, y: number, w: number, h: number];

/** The list of all pictures, written by the asset build. */
export interface PictureTable {
  pages: Record<string, { file: string; width: number; height: number }>;
  scale: number;
  pictures: Record<string, Cut>;
  atlases: Record<string, Record<string, Cut>>;
  nine: Record<string, [number, number, number, number]>;
  bitmapFonts: Record<
    string,
    { size: number; lineHeight: number; glyphs: Record<string, { frame: Cut; advance: number; dx: number; dy: number }> }
  >;
}
/** Music is a file with several parts, which are decoded one after the other. `parts` are their sizes in bytes. */
export type SoundTable = Record<string, { file: string; seconds: number; parts?: number[] }>;

export interface Sound {
  path: string;
  address: string;
  seconds: number;
  parts?: number[];
}
export interface Font {
  family: string;
}
export interface Glyph {
  frame: Frame;
  advance: number;
  dx: number;
  dy: number;
}
export interface BitmapFont {
  size: number;
  lineHeight: number;
  glyphs: Map<string, Glyph>;
}

/** Converts the different ways to write a path into one. */
export const normalise = (path: string): string =>
  path
    .replace(/\s/g, '')
    .replace(/^\/+/, '')
    .replace(/\.(png|jpg|mp3|json|prefab)$/, '');

type Module = { default: unknown };
type Done<T> = (error: Error | null, asset?: T) => void;

const modules = new Map<string, () => Promise<Module>>();
const arrived = new Map<string, Module>();
const pages = new Map<string, Page>();
const frames = new Map<string, Frame>();
const atlases = new Map<string, Atlas>();
const bitmapFonts = new Map<string, BitmapFont>();
const prefabs = new Map<string, Prefab>();
/** Pictures from servers by URL, the oldest first. */
const remote = new Map<string, Frame>();
const remotePages = new Map<string, Page>();
const MOST_REMOTE = 100;
// the path may come from a server, so it could be "constructor"
const sounds: SoundTable = Object.create(null);
const raws: Record<string, string> = Object.create(null);
let root = '';
/** Number of calls of `resources.fetch` in progress. */
let fetches = 0;

/** Collects the pages that a prefab requests while it is created. */
let collecting: Set<Page> | null = null;

const cut = (name: string, [page, x, y, w, h]: Cut, scale: number, nine?: [number, number, number, number]): Frame =>
  new Frame(name, pages.get(page)!, { x, y, w, h }, scale, nine);

function addPictures(table: PictureTable): void {
  for (const [id, p] of Object.entries(table.pages)) pages.set(id, new Page(root + p.file, p.width, p.height));
  for (const [path, c] of Object.entries(table.pictures)) frames.set(path, cut(path, c, table.scale, table.nine[path]));
  for (const [path, list] of Object.entries(table.atlases))
    atlases.set(path, new Atlas(path, new Map(Object.entries(list).map(([name, c]) => [name, cut(name, c, table.scale)]))));
  for (const [path, f] of Object.entries(table.bitmapFonts)) {
    const glyphs = new Map(Object.entries(f.glyphs).map(([char, g]) => [char, { ...g, frame: cut(char, g.frame, table.scale) }]));
    bitmapFonts.set(path, { size: f.size, lineHeight: f.lineHeight, glyphs });
  }
}

async function moduleOf(path: string): Promise<Module> {
  const known = arrived.get(path);
  if (known) return known;
  const loaded = await code.import(modules.get(path)!);
  arrived.set(path, loaded);
  return loaded;
}

/** Loads several pages at the same time and reports the first error. */
function loadPages(
  wanted: Iterable<Page>,
  done: (error: Error | null) => void,
  progress?: (done: number, total: number) => void,
): void {
  const all = [...wanted];
  // keeps loaded pages from being freed before the others have loaded
  for (const page of all) page.asked = loop.step;
  const list = pixi ? all.filter(p => p.state !== 'ready') : [];
  let left = list.length;
  let failure: Error | null = null;
  if (!left) {
    done(null);
    return;
  }
  for (const page of list)
    page.load(error => {
      failure ??= error;
      left--;
      progress?.(list.length - left, list.length);
      if (!left) done(failure);
    });
}

/** Runs `work` and adds the pages of all pictures that it requests to `named`. */
function collect<T>(named: Set<Page>, work: () => T): T {
  const outer = collecting;
  collecting = named;
  try {
    return work();
  } finally {
    collecting = outer;
  }
}

function prefabOf(path: string, module: Module): Prefab {
  let prefab = prefabs.get(path);
  if (!prefab) {
    const made = new Prefab(path, module.default as () => Node);
    made.spare = collect(made.pages, made.build);
    prefabs.set(path, (prefab = made));
  }
  return prefab;
}

/** The path exists, but it is another kind of resource. */
export class WrongKind extends Error {}

/** Checks the content of a module for each kind of resource. */
const fits: Partial<Record<Kind, (content: any) => boolean>> = {
  prefab: c => typeof c === 'function',
  armature: c => !!c?.animations,
  particles: c => !!c?.picture,
  json: c => typeof c !== 'function',
};

/** A chequered square that makes missing pictures visible during development. */
let placeholder: Frame | null = null;
const CHEQUERS =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAYAAABytg0kAAAABHNCSVQICAgIfAhkiAAAAAFzUkdCAK7OHOkAAAAZSURBVAiZBcEBAQAAAIIgP/V/G0FrRGLNAUtgCMU2nCSwAAAAAElFTkSuQmCC';
function pictureAt(path: string): Frame | null {
  const frame = frames.get(path);
  if (frame) return frame;
  log(`resources: no picture "${path}"`);
  if (!pixi || !import.meta.env?.DEV) return null;
  placeholder ??= new Frame('missing', new Page(CHEQUERS, 2, 2), { x: 0, y: 0, w: 2, h: 2 }, 1 / 32);
  return placeholder;
}

function find(path: string, kind: Kind, done: Done<any>, progress?: (done: number, total: number) => void): void {
  const unknown = new Error(`no ${kind} "${path}"`);
  const pictures = (asset: Frame | Atlas | BitmapFont | undefined, wanted: Frame[]): void => {
    if (!asset) done(unknown);
    else loadPages(new Set(wanted.map(f => f.page)), error => done(error, error ? undefined : asset), progress);
  };
  switch (kind) {
    case 'picture': {
      const frame = frames.get(path) ?? (pixi && pictureAt(path)) ?? undefined;
      return pictures(frame, frame ? [frame] : []);
    }
    case 'atlas': {
      const atlas = atlases.get(path);
      return pictures(atlas, [...(atlas?.frames.values() ?? [])]);
    }
    case 'bitmapFont': {
      const font = bitmapFonts.get(path);
      return pictures(
        font,
        [...(font?.glyphs.values() ?? [])].map(g => g.frame),
      );
    }
    case 'sound': {
      const s = sounds[path];
      return s ? done(null, { path, address: root + s.file, seconds: s.seconds, parts: s.parts } satisfies Sound) : done(unknown);
    }
    case 'font': {
      const family = fonts.family(path);
      return family ? done(null, { family } satisfies Font) : done(unknown);
    }
    case 'raw':
      return raws[path] ? done(null, root + raws[path]) : done(unknown);
    default: {
      if (!modules.has(path)) return done(unknown);
      const deliver = (module: Module): void => {
        if (!fits[kind]?.(module.default)) done(new WrongKind(unknown.message));
        else if (kind === 'prefab') {
          const prefab = prefabOf(path, module);
          // the pages may have been freed since
          loadPages(prefab.pages, error => (error ? done(error) : done(null, prefab)), progress);
        } else done(null, module.default);
      };
      const known = arrived.get(path);
      if (known) deliver(known);
      else
        moduleOf(path).then(
          module =>
            loop.later(() => {
              try {
                deliver(module);
              } catch (error) {
                done(error as Error);
              }
            }),
          (error: Error) => loop.later(() => done(error)),
        );
    }
  }
}

const pagesOf = (path: string): Page[] =>
  [frames.get(path), ...(atlases.get(path)?.frames.values() ?? [])].flatMap(frame => frame?.page ?? []);

/** Frees the pictures of players that nobody sees any more. They can be downloaded again. */
function forgetOldest(): void {
  if (remote.size <= MOST_REMOTE) return;
  const idle = new Set(unused(remotePages.values()));
  for (const [address, { page }] of remote) {
    if (remote.size <= MOST_REMOTE) return;
    if (!idle.has(page)) continue;
    page.release();
    remote.delete(address);
    remotePages.delete(address);
  }
}

export const resources = {
  /** Folder of the game's files. Ends with "/" unless it is empty. */
  get root(): string {
    return root;
  },

  /** Adds the resources of a package. The keys of `modules` are paths below the resource folder, including the file extension. */
  add(table: {
    root?: string;
    pictures?: PictureTable;
    sounds?: SoundTable;
    raws?: Record<string, string>;
    modules?: Record<string, () => Promise<unknown>>;
  }): void {
    if (table.root !== undefined) root = table.root;
    if (table.pictures) addPictures(table.pictures);
    Object.assign(sounds, table.sounds);
    Object.assign(raws, table.raws);
    for (const [file, load] of Object.entries(table.modules ?? {}))
      modules.set(file.replace(/^\.\//, '').replace(/(\.figure)?\.(tsx|ts|json)$/, ''), load as () => Promise<Module>);
  },

  /** Loads a resource by path. `done` is always called in a later step. Only known paths work, so a server can't make the client load other URLs. */
  load<T = any>(
    path: string,
    kind: Kind,
    done: (error: Error | null, asset?: T) => void,
    progress?: (done: number, total: number) => void,
  ): void {
    if (collecting) for (const page of pagesOf(normalise(path))) collecting.add(page);
    loop.later(() => {
      try {
        find(normalise(path), kind, (error, asset) => guard(`resources.load ${path}`, () => done(error, asset)), progress);
      } catch (error) {
        // the function of the prefab failed
        done(error as Error);
      }
    });
  },

  /** Downloads pictures that may be needed soon, without using the GPU's memory. */
  async fetch(paths: string[]): Promise<void> {
    if (!pixi) return;
    const wanted = new Set(paths.flatMap(path => pagesOf(normalise(path))));
    fetches++;
    await Promise.allSettled([...wanted].map(page => page.fetch()));
    fetches--;
  },

  /** Runs `work`, then calls `shown` when all pictures that it requested have loaded. Returns false if some are still loading. */
  withPictures(work: () => void, shown: () => void): boolean {
    const named = new Set<Page>();
    collect(named, work);
    const ready = !pixi || [...named].every(page => page.state === 'ready');
    loadPages(named, shown);
    return ready;
  },

  /** Loads all JSON files of a folder. Either all succeed or there is an error. */
  loadFolder(path: string, _kind: 'json', done: (error: Error | null, files?: { name: string; json: any }[]) => void): void {
    const prefix = `${normalise(path)}/`;
    const names = [...modules.keys()].filter(p => p.startsWith(prefix) && !p.slice(prefix.length).includes('/'));
    const finish = (error: Error | null, found?: Module[]): void =>
      loop.later(() =>
        guard(`resources.loadFolder ${path}`, () =>
          done(
            error,
            found?.map((m, i) => ({ name: names[i].slice(prefix.length), json: m.default })),
          ),
        ),
      );
    if (!names.length) finish(new Error(`no folder "${path}"`));
    else if (names.every(n => arrived.has(n)))
      finish(
        null,
        names.map(n => arrived.get(n)!),
      );
    else
      Promise.all(names.map(moduleOf)).then(
        found => finish(null, found),
        (error: Error) => finish(error),
      );
  },

  /** Loads a picture from a server, only over HTTP or HTTPS. Its content determines the format. */
  loadRemote(address: string, done: (error: Error | null, frame?: Frame) => void): void {
    if (!/^https?:\/\//.test(address)) {
      loop.later(() => done(new Error('not a web address')));
      return;
    }
    const page = remotePages.get(address) ?? new Page(address, 0, 0);
    remotePages.set(address, page);
    page.load(error => {
      if (error) {
        remotePages.delete(address);
        return done(error);
      }
      let frame = remote.get(address);
      if (!frame) {
        const [w, h] = [page.source?.pixelWidth ?? 128, page.source?.pixelHeight ?? 128];
        frame = new Frame(address, page, { x: 0, y: 0, w, h }, 1);
        remote.set(address, frame);
        forgetOldest();
      }
      done(null, frame);
    });
  },

  /** Returns a picture of the game immediately. It is drawn as soon as its page has loaded. */
  frame(path: string): Frame | null {
    const frame = pictureAt(normalise(path));
    if (frame) collecting?.add(frame.page);
    return frame;
  },
  /** Returns an atlas in the same way. */
  atlas(path: string): Atlas | null {
    const atlas = atlases.get(normalise(path)) ?? null;
    if (atlas) for (const f of atlas.frames.values()) collecting?.add(f.page);
    else log(`resources: no atlas "${path}"`);
    return atlas;
  },
  bitmapFont(path: string): BitmapFont | null {
    const font = bitmapFonts.get(normalise(path)) ?? null;
    if (font) for (const g of font.glyphs.values()) collecting?.add(g.frame.page);
    else log(`resources: no bitmap font "${path}"`);
    return font;
  },

  has(path: string, kind: 'picture' | 'atlas' | 'sound'): boolean {
    const p = normalise(path);
    return kind === 'sound' ? p in sounds : { picture: frames, atlas: atlases }[kind].has(p);
  },
  /** True while scripts or pictures are loading. */
  get busy(): boolean {
    return fetches > 0 || code.isLoading() || [...pages.values()].some(p => p.state === 'loading');
  },
  /** Calls back when nothing has been loading for a moment, for large files that are not urgent. */
  whenIdle(done: () => void): void {
    let idle = 0;
    const look = (): void => {
      idle = resources.busy ? 0 : idle + 1;
      if (idle < 2) timers.after(300, look);
      else done();
    };
    timers.after(300, look);
  },
  /** The paths of all modules, for tools. */
  modulePaths: (): string[] => [...modules.keys()],

  /** The URL of a raw file or sound, or "". */
  address(path: string): string {
    const file = raws[normalise(path)] ?? sounds[normalise(path)]?.file;
    return file ? root + file : '';
  },

  /** Removes resources from the cache, except pictures in use. */
  release(paths: string[]): void {
    const wanted = new Set<Page>();
    for (const path of paths) {
      const p = normalise(path);
      const prefab = prefabs.get(p);
      prefab?.spare?.destroy();
      prefabs.delete(p);
      for (const page of [...(prefab?.pages ?? []), ...pagesOf(p)]) wanted.add(page);
      const page = remotePages.get(path);
      if (page) wanted.add(page);
    }
    for (const page of unused(wanted)) page.release();
  },

  /** Imports modules in advance, so that tests can load them in one step. */
  async importAll(filter: (path: string) => boolean = () => true): Promise<void> {
    await Promise.all([...modules.keys()].filter(filter).map(moduleOf));
  },
};

/** Tells whether a load is still the newest one: call `const mine = ticket.next()` before it, and check `mine.current` afterwards. */
export class Ticket {
  private newest = 0;
  next(): { readonly current: boolean } {
    const number = ++this.newest;
    const isNewest = (): boolean => number === this.newest;
    return {
      get current() {
        return isNewest();
      },
    };
  }
}
