// Writes the outline fonts of the game as compressed web fonts.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { displayFont, write as writeWhole } from './render.ts';
import { withRoundDigits } from './roundDigits.ts';
import { runJobs } from './workers.ts';

export type Fonts = Record<string, { file: string; family: string }>;

/** Display face, and a plain one for long texts and rare characters. */
export const DISPLAY = 'font/txtVORN/mnjcy';
export const PLAIN = 'font/plain';

const plainFont = createRequire(import.meta.url).resolve('@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf');
const root = fileURLToPath(new URL('../', import.meta.url));

const range = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, i) => String.fromCodePoint(from + i)).join('');

/** The characters of the national standard set: all two-byte codes that decode. */
const standardSet = () => {
  const bytes: number[] = [];
  for (let row = 0xa1; row <= 0xf7; row++) for (let cell = 0xa1; cell <= 0xfe; cell++) bytes.push(row, cell);
  return new TextDecoder('gb18030').decode(new Uint8Array(bytes));
};

/** The characters that our own texts use beyond Latin and the standard set. */
export const rareInTexts = () => {
  const used = new Set<string>();
  for (const folder of ['client', 'server'])
    for (const entry of readdirSync(join(root, folder), { recursive: true, withFileTypes: true }))
      if (entry.isFile() && /\.(tsx?|json)$/.test(entry.name))
        for (const char of readFileSync(join(entry.parentPath, entry.name), 'utf8').match(/[\u0250-\u{10ffff}]/gu) ?? [])
          used.add(char);
  for (const char of standardSet()) used.delete(char);
  return [...used].sort().join('');
};

/** The file of the display face with our digits; its name changes with them. */
export const roundedFont = (folder: string) => {
  const font = withRoundDigits(readFileSync(displayFont));
  const file = join(folder, `display.${createHash('sha256').update(font).digest('hex').slice(0, 8)}.ttf`);
  if (!existsSync(file)) writeWhole(file, font);
  return file;
};

/** `face` is the file of the display face, `rare` what the plain one holds beyond the standard set. */
export const buildFonts = async (out: string, face: string, rare: string): Promise<Fonts> => {
  const folder = join(out, 'font');
  mkdirSync(folder, { recursive: true });
  const write = async (name: string, source: string, characters: string) => {
    const text = [...new Set(characters)].sort().join('');
    const sum = createHash('sha256').update(basename(source)).update(text).digest('hex').slice(0, 8);
    const file = `font/${name}.${sum}.woff2`;
    if (!existsSync(join(out, file))) {
      for (const old of readdirSync(folder)) if (old.startsWith(`${name}.`)) rmSync(join(folder, old));
      await runJobs([{ kind: 'font', name, source, text, file: join(out, file) }]);
    }
    return file;
  };
  const latin = range(0x20, 0x7e) + range(0xa0, 0x24f);
  // the display face is small enough to be shipped whole: names of players may need any of its characters
  const display = await write('display', face, latin + range(0x2000, 0x33ff) + range(0x4e00, 0x9fff) + range(0xff00, 0xffef));
  const plain = await write('plain', plainFont, latin + range(0x2010, 0x2026) + standardSet() + rare);
  return { [DISPLAY]: { file: display, family: 'ZCOOL KuaiLe' }, [PLAIN]: { file: plain, family: 'Noto Sans SC' } };
};
