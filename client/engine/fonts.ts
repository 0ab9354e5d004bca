import { download } from '#platform/download';
import { log } from '#platform/log';
import { now } from './clock.ts';
import { pixi } from './gfx.ts';
import { loop } from './loop.ts';
import { forgetWidths } from './measure.ts';

/** URLs by font family. Each character comes from the first family that has it. */
type Files = Record<string, string>;

/** Written by the asset build. `first` contains the characters of the game's own texts, `others` those that only players may use. */
export interface FontTable {
  letters: string;
  faces: Record<string, { first: Files; others: Files }>;
}

/** The default font. Labels refer to other fonts by path. */
const OWN = 'font/txtVORN/mnjcy';
const IDEOGRAPHS = /[\u3400-\u9fff]/g;

/** Milliseconds until a font that failed to load is requested again. */
const PAUSE = 10_000;

interface Face {
  family: string;
  others: Files;
  state: 'away' | 'loading' | 'there';
  /** A font that failed isn't requested again before this time. Until then, texts use a font of the device. */
  failedUntil: number;
}
const faces = new Map<string, Face>();
let common = new Set<string>();
let waiting: (() => void)[] = [];
let root = '';

/** Loads fonts. Without them, the canvas would draw boxes. */
const load = (files: Files): Promise<unknown> =>
  Promise.all(
    Object.entries(files).map(async ([family, file]) => {
      const face = new FontFace(family, await (await download(root + file)).arrayBuffer());
      document.fonts.add(await face.load());
    }),
  );

async function fetchOthers(face: Face): Promise<void> {
  face.state = 'loading';
  try {
    await load(face.others);
    face.state = 'there';
  } catch (error) {
    log(`fonts: ${face.family} failed (${error})`);
    face.state = 'away';
    face.failedUntil = now() + PAUSE;
  }
  forgetWidths();
  const told = waiting;
  waiting = [];
  for (const write of told) loop.later(write);
}

export const fonts = {
  add({ letters, faces: table }: FontTable, folder: string): void {
    root = folder;
    common = new Set(letters);
    for (const [path, { first, others }] of Object.entries(table)) {
      const names = new Set([...Object.keys(first), ...Object.keys(others), 'Noto Sans SC']);
      faces.set(path, { family: `"${[...names].join('", "')}", sans-serif`, others, state: 'away', failedUntil: 0 });
    }
  },
  /** Loads the characters of the game's own texts. The game can't start without them, so a lost file is requested again. */
  loadFirst: (table: FontTable): Promise<unknown> =>
    Promise.all(Object.values(table.faces).map(({ first }) => load(first).catch(() => load(first)))),

  /** The CSS font family of a path, or undefined if there is none. */
  family: (path: string): string | undefined => faces.get(path)?.family,
  /** The default font family. */
  get own(): string {
    return faces.get(OWN)?.family ?? '"ZCOOL KuaiLe", "Noto Sans SC", sans-serif';
  },

  /** Returns whether all characters of a text are available. If not, it loads them and then calls `told`. */
  has(text: string, family: string, told: () => void): boolean {
    if (!pixi || !text.match(IDEOGRAPHS)?.some(letter => !common.has(letter))) return true;
    const face = [...faces.values()].find(one => one.family === family);
    if (!face || face.state === 'there' || now() < face.failedUntil) return true;
    waiting.push(told);
    if (face.state === 'away') fetchOthers(face);
    return false;
  },
};
