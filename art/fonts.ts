// Writes the outline fonts of the game as compressed web fonts.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { displayFont } from './render.ts';
import { holder, withRoundDigits } from './roundDigits.ts';
import { write as writeWhole } from './save.ts';
import { runJobs } from './workers.ts';

/**
 * For each face, the font families with their files, in the order in which a letter is looked up. `first` has all letters of
 * the game's own texts, `others` those that only players and servers may write.
 */
export type Fonts = { letters: string; faces: Record<string, Record<'first' | 'others', Record<string, string>>> };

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

/** The characters that the game's own texts use beyond Latin. */
export const lettersInTexts = () => {
  const used = new Set<string>();
  for (const folder of ['client', 'server'])
    for (const entry of readdirSync(join(root, folder), { recursive: true, withFileTypes: true }))
      if (entry.isFile() && /(?<!\.test)\.(tsx?|json|html)$/.test(entry.name))
        for (const char of readFileSync(join(entry.parentPath, entry.name), 'utf8').match(/[\u0250-\u{10ffff}]/gu) ?? [])
          used.add(char);
  return [...used].sort().join('');
};

/** The file of the display face with our digits; its name changes with them. */
export const roundedFont = (folder: string) => {
  const font = withRoundDigits(readFileSync(displayFont));
  const file = join(folder, `display.${createHash('sha256').update(font).digest('hex').slice(0, 8)}.ttf`);
  if (!existsSync(file)) writeWhole(file, font);
  return file;
};

/** `face` is the file of the display face, `letters` what the game's own texts need. */
export const buildFonts = async (out: string, face: string, letters: string): Promise<Fonts> => {
  const folder = join(out, 'font');
  mkdirSync(folder, { recursive: true });
  const write = async (name: string, source: string, characters: Iterable<string>) => {
    const text = [...new Set(characters)].sort().join('');
    const sum = createHash('sha256').update(basename(source)).update(text).digest('hex').slice(0, 8);
    const file = `font/${name}.${sum}.woff2`;
    if (!existsSync(join(out, file))) {
      for (const old of readdirSync(folder)) if (old.startsWith(`${name}.`)) rmSync(join(folder, old));
      await runJobs([{ kind: 'font', name, source, text, file: join(out, file) }], 'fonts');
    }
    return file;
  };
  const latin = range(0x20, 0x7e) + range(0xa0, 0x24f);
  const first = new Set(latin + letters);
  const inDisplay = holder(readFileSync(face));
  const standard = standardSet();
  // names of players may need any character of the display face
  const names = [...(range(0x2000, 0x33ff) + range(0x4e00, 0x9fff) + range(0xff00, 0xffef))];
  const [display, signs, more, plain, rest] = await Promise.all([
    write('display', face, first),
    write(
      'signs',
      plainFont,
      [...(letters + standard)].filter(char => !inDisplay(char)),
    ),
    write(
      'displayMore',
      face,
      names.filter(char => !first.has(char)),
    ),
    write('plain', plainFont, first),
    write(
      'plainMore',
      plainFont,
      [...standard].filter(char => !first.has(char)),
    ),
  ]);
  return {
    letters,
    faces: {
      [DISPLAY]: { first: { 'ZCOOL KuaiLe': display, Signs: signs }, others: { 'ZCOOL KuaiLe More': more } },
      [PLAIN]: { first: { 'Noto Sans SC': plain }, others: { 'Noto Sans SC More': rest } },
    },
  };
};
