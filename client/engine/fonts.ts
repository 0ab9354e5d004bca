import { log } from '#platform/log';
import { now } from './clock.ts';
import { pixi } from './gfx.ts';
import { loop } from './loop.ts';
import { forgetWidths } from './measure.ts';

/** Addresses by family, in the order in which a text seeks its letters. */
type Files = Record<string, string>;

/** Written by the asset build: `first` has the letters of the game's own texts, `others` what else people may write. */
export interface FontTable {
  letters: string;
  faces: Record<string, { first: Files; others: Files }>;
}

/** The game's own font; labels name the others by path. */
const OWN = 'font/txtVORN/mnjcy';
const IDEOGRAPHS = /[\u3400-\u9fff]/g;

/** ms until letters that could not be fetched are asked for again. */
const PAUSE = 10_000;

interface Face {
  family: string;
  others: Files;
  state: 'away' | 'loading' | 'there';
  /** Time until which a font that failed is not asked for again: texts make do with the device's letters. */
  failedUntil: number;
}
const faces = new Map<string, Face>();
let common = new Set<string>();
let waiting: (() => void)[] = [];
let root = '';

/** A canvas draws boxes for letters whose font is not there yet. */
const load = (files: Files): Promise<unknown> =>
  Promise.all(
    Object.entries(files).map(async ([family, file]) =>
      document.fonts.add(await new FontFace(family, `url(${root}${file})`).load()),
    ),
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
  /** Loads the letters that every text may need. */
  loadFirst: (table: FontTable): Promise<unknown> => Promise.all(Object.values(table.faces).map(({ first }) => load(first))),

  /** As a style sheet names it; undefined for a path that leads to none. */
  family: (path: string): string | undefined => faces.get(path)?.family,
  /** The face of the game. */
  get own(): string {
    return faces.get(OWN)?.family ?? '"ZCOOL KuaiLe", "Noto Sans SC", sans-serif';
  },

  /** Whether the letters of a text are there; if not they are fetched, and `told` runs when that has ended. */
  has(text: string, family: string, told: () => void): boolean {
    if (!pixi || !text.match(IDEOGRAPHS)?.some(letter => !common.has(letter))) return true;
    const face = [...faces.values()].find(one => one.family === family);
    if (!face || face.state === 'there' || now() < face.failedUntil) return true;
    waiting.push(told);
    if (face.state === 'away') fetchOthers(face);
    return false;
  },
};
