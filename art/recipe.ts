// The functions with which recipe files describe their pictures.
import { type DigitStyle, GLYPHS, glyph } from './draw/digits.ts';
import { text } from './draw/text.ts';

/** Left, top, right, bottom in units: the borders that keep their size. */
export type Nine = [number, number, number, number];

export type Picture = {
  kind: 'picture';
  w: number;
  h: number;
  /** SVG text in a box of w × h units, origin at the upper left corner. */
  draw: () => string;
  nine?: Nine;
};
/** Another name for a picture, "path", or for a frame of an atlas, "path#frame". Costs no pixels. */
export type Same = { kind: 'same'; as: string };
export type Atlas = { kind: 'atlas'; frames: Record<string, Picture | Same> };
export type Glyph = { picture: Picture; advance: number; dx: number; dy: number };
export type BitmapFont = { kind: 'font'; size: number; lineHeight: number; glyphs: Record<string, Glyph> };
export type Recipe = Picture | Same | Atlas | BitmapFont;
export type Recipes = Record<string, Recipe>;

/** Checks the types of a table and keeps its exact keys. */
export const recipes = <T extends Recipes>(table: T): T => table;

export const pic = (w: number, h: number, draw: () => string, nine?: Nine | number): Picture => ({
  kind: 'picture',
  w,
  h,
  draw,
  nine: typeof nine === 'number' ? [nine, nine, nine, nine] : nine,
});

export const same = (as: string): Same => ({ kind: 'same', as });

export const atlas = (frames: Record<string, Picture | Same>): Atlas => ({ kind: 'atlas', frames });

/** A table from keys: `each(['a', 'b'], k => ['path/' + k, pic(…)])`. */
export const each = <K, R extends Recipe>(keys: Iterable<K>, row: (key: K, index: number) => [string, R]): Record<string, R> =>
  Object.fromEntries([...keys].map(row));

/** Frames for digits and signs. `{0}` in the pattern is replaced by the character. */
export const digitFrames = (style: DigitStyle, h: number, pattern: string, chars: Iterable<string> = GLYPHS, blurred = false) =>
  Object.fromEntries(
    [...chars].map(char => {
      const { w, svg } = glyph(char, h, style, blurred);
      return [pattern.replace('{0}', char), pic(w, h, () => svg)];
    }),
  );
/** Bitmap font of digits and signs, with further characters drawn in the display font. */
export const digitFont = (style: DigitStyle, size: number, further: string, stroke: string): BitmapFont => {
  const glyphs: Record<string, Glyph> = {};
  for (const char of GLYPHS) {
    const { w, h, svg, advance, dx } = glyph(char, size, style);
    glyphs[char] = { picture: pic(w, h, () => svg), advance, dx, dy: 0 };
  }
  const box = size + 6;
  for (const char of further)
    glyphs[char] ??= {
      picture: pic(box, size, () => text(char, box / 2, size / 2, 'cap', { a: 'c', size: size * 0.86, stroke })),
      advance: size * 0.9,
      dx: -3,
      dy: 0,
    };
  return { kind: 'font', size, lineHeight: size * 1.2, glyphs };
};
export const digitAtlas = (style: DigitStyle, h: number, pattern: string) => atlas(digitFrames(style, h, pattern));
