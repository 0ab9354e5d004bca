import { log } from '#platform/log';
import { guard } from '#platform/turn';
import { type Asset, copyNode } from './copy';
import { Atlas, Frame, Page } from './frame';
import { loop } from './loop';
import type { Node } from './node';

export type Kind = 'prefab' | 'picture' | 'atlas' | 'armature' | 'particles' | 'sound' | 'bitmapFont' | 'font' | 'json' | 'raw';

type Cut = [page: string, x: number, y: number, w: number, h: number];

/** Written by the asset build. */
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
export type SoundTable = Record<string, { file: string; seconds: number; music?: boolean }>;
export type FontTable = Record<string, { file: string; family: string }>;

export interface Sound extends Asset {
  path: string;
  address: string;
  seconds: number;
}
export interface Font extends Asset {
  family: string;
}
export interface Glyph {
  frame: Frame;
  advance: number;
  dx: number;
  dy: number;
}
export interface BitmapFont extends Asset {
  size: number;
  lineHeight: number;
  glyphs: Map<string, Glyph>;
}

/** A tree to make copies of: a module whose function builds a fresh one each time. */
export class Prefab implements Asset {
  readonly isAsset = true;
  /** The tree that was built to learn which pictures it needs; the first copy takes it. */
  spare: Node | null = null;
  constructor(
    readonly path: string,
    readonly build: () => Node,
  ) {}
}

export function instantiate(source: Prefab | Node): Node {
  if (!(source instanceof Prefab)) return copyNode(source);
  const { spare } = source;
  source.spare = null;
  return spare?.valid ? spare : source.build();
}

/** Paths are written in several ways; all mean the same resource. */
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
const remote = new Map<string, Frame>();
let sounds: SoundTable = {};
let fonts: FontTable = {};
let raws: Record<string, string> = {};
let root = '';

/** Pages asked for while a prefab is built. */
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
    bitmapFonts.set(path, { isAsset: true, size: f.size, lineHeight: f.lineHeight, glyphs });
  }
}

async function moduleOf(path: string): Promise<Module> {
  const known = arrived.get(path);
  if (known) return known;
  const loaded = await modules.get(path)!();
  arrived.set(path, loaded);
  return loaded;
}

/** Loads the pages one after another in parallel and tells the first error. */
function loadPages(
  wanted: Iterable<Page>,
  done: (error: Error | null) => void,
  progress?: (done: number, total: number) => void,
): void {
  const list = [...wanted].filter(p => p.state !== 'ready');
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

function loadPrefab(path: string, module: Module, done: Done<Prefab>, progress?: (done: number, total: number) => void): void {
  const known = prefabs.get(path);
  const prefab = known ?? new Prefab(path, module.default as () => Node);
  if (known) {
    done(null, known);
    return;
  }
  const wanted = new Set<Page>();
  const outer = collecting;
  collecting = wanted;
  try {
    prefab.spare = prefab.build();
  } finally {
    collecting = outer;
  }
  loadPages(
    wanted,
    error => {
      if (!error) prefabs.set(path, prefab);
      done(error, prefab);
    },
    progress,
  );
}

function find(path: string, kind: Kind, done: Done<any>, progress?: (done: number, total: number) => void): void {
  const unknown = new Error(`no ${kind} "${path}"`);
  const pictures = (asset: Frame | Atlas | BitmapFont | undefined, wanted: Frame[]): void => {
    if (!asset) done(unknown);
    else loadPages(new Set(wanted.map(f => f.page)), error => done(error, error ? undefined : asset), progress);
  };
  switch (kind) {
    case 'picture': {
      const frame = frames.get(path);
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
      return s ? done(null, { isAsset: true, path, address: root + s.file, seconds: s.seconds } satisfies Sound) : done(unknown);
    }
    case 'font': {
      const f = fonts[path];
      return f ? done(null, { isAsset: true, family: f.family } satisfies Font) : done(unknown);
    }
    case 'raw':
      return raws[path] ? done(null, root + raws[path]) : done(unknown);
    default: {
      if (!modules.has(path)) return done(unknown);
      const deliver = (module: Module): void => {
        if (kind === 'prefab') loadPrefab(path, module, done, progress);
        else done(null, module.default);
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

export const resources = {
  /** Where packaged files lie; ends in "/" unless empty. */
  get root(): string {
    return root;
  },

  /** Adds what a package brings. Module keys are paths below the resource folder, endings included. */
  add(table: {
    root?: string;
    pictures?: PictureTable;
    sounds?: SoundTable;
    fonts?: FontTable;
    raws?: Record<string, string>;
    modules?: Record<string, () => Promise<unknown>>;
  }): void {
    if (table.root !== undefined) root = table.root;
    if (table.pictures) addPictures(table.pictures);
    if (table.sounds) sounds = { ...sounds, ...table.sounds };
    if (table.fonts) fonts = { ...fonts, ...table.fonts };
    if (table.raws) raws = { ...raws, ...table.raws };
    for (const [file, load] of Object.entries(table.modules ?? {}))
      modules.set(file.replace(/^\.\//, '').replace(/\.(tsx|ts|json)$/, ''), load as () => Promise<Module>);
  },

  /** `done` always comes in a later step. An unknown path is an error; nothing that a server sends becomes an address. */
  load<T = any>(
    path: string,
    kind: Kind,
    done: (error: Error | null, asset?: T) => void,
    progress?: (done: number, total: number) => void,
  ): void {
    loop.later(() => {
      try {
        find(normalise(path), kind, (error, asset) => guard(`resources.load ${path}`, () => done(error, asset)), progress);
      } catch (error) {
        // a prefab that can't be built
        done(error as Error);
      }
    });
  },

  /** All JSON files of a folder with bare name and content; one completion or one error. */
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

  /** A picture from a server, over http or https only. */
  loadRemote(address: string, done: (error: Error | null, frame?: Frame) => void): void {
    const known = remote.get(address);
    if (known) {
      loop.later(() => done(null, known));
      return;
    }
    if (!/^https?:\/\//.test(address)) {
      loop.later(() => done(new Error('not a web address')));
      return;
    }
    const page = new Page(address, 0, 0);
    page.load(error => {
      if (error) return done(error);
      const [w, h] = [page.source?.pixelWidth ?? 128, page.source?.pixelHeight ?? 128];
      const frame = new Frame(address, page, { x: 0, y: 0, w, h }, 1);
      remote.set(address, frame);
      done(null, frame);
    });
  },

  /** A packaged picture at once; it draws as soon as its page is there. */
  frame(path: string): Frame | null {
    const frame = frames.get(normalise(path)) ?? null;
    if (frame) collecting?.add(frame.page);
    else log(`resources: no picture "${path}"`);
    return frame;
  },
  /** A packaged atlas at once, in the same way. */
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

  has(path: string, kind: 'picture' | 'atlas' | 'sound' | 'module'): boolean {
    const p = normalise(path);
    return { picture: frames, atlas: atlases, sound: new Map(Object.entries(sounds)), module: modules }[kind].has(p);
  },
  /** Paths of all modules, for tools that open everything. */
  modulePaths: (): string[] => [...modules.keys()],
  fontTable: (): FontTable => fonts,

  /** The address of a packaged raw file, or "". */
  address(path: string): string {
    const file = raws[normalise(path)] ?? sounds[normalise(path)]?.file;
    return file ? root + file : '';
  },

  /** Drops prefabs from the cache; pictures still in use stay. */
  release(paths: string[]): void {
    for (const path of paths) {
      const p = normalise(path);
      prefabs.get(p)?.spare?.destroy();
      prefabs.delete(p);
    }
  },

  /** Imports modules beforehand, so that their loads end in the next step; for tests. */
  async importAll(filter: (path: string) => boolean = () => true): Promise<void> {
    await Promise.all([...modules.keys()].filter(filter).map(moduleOf));
  },
};

/** Only the newest of several loads counts: `const mine = ticket.next()` before, `mine.current` after. */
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
