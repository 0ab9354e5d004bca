import { textWidth } from './measure.ts';

/** A part of a text. Its default size and colour come from the style. */
export interface Span {
  text: string;
  size?: number;
  color?: number;
}

export interface TextStyle {
  family: string;
  size: number;
  /** Height of a line. 0 means 1.45 times its largest font size. */
  lineHeight: number;
  letterSpacing: number;
}

interface Piece {
  text: string;
  x: number;
  width: number;
  size: number;
  color?: number;
}
export interface Line {
  pieces: Piece[];
  width: number;
  height: number;
}
export interface TextBlock {
  lines: Line[];
  width: number;
  height: number;
}

/** Height of a line, as a multiple of the font size. */
export const LINE = 1.45;
/** Splits a text where a line can end. Chinese can break almost anywhere except next to some punctuation marks, other languages only between words. */
const WORDS =
  /\s+|[（《【「『“‘]*[\u2e80-\u9fff\uac00-\ud7af\uf900-\ufaff\uff00-\uffef\u3000-\u303f][，。！？、；：）》”’…,.!?;:)]*|[^\s\u2e80-\u9fff\uac00-\ud7af\uf900-\ufaff\uff00-\uffef\u3000-\u303f]+/gu;

const spaced = (text: string, style: TextStyle, size: number): number =>
  textWidth(text, style.family, size) + [...text].length * style.letterSpacing;

export function layoutText(spans: Span[], style: TextStyle, maxWidth = Number.POSITIVE_INFINITY): TextBlock {
  const lines: Line[] = [];
  let pieces: Piece[] = [];
  let x = 0;
  let tallest = 0;
  const finish = (size: number): void => {
    const last = pieces.at(-1);
    // the last character needs no letter spacing
    const width = last ? Math.max(0, x - style.letterSpacing) : 0;
    lines.push({ pieces, width, height: style.lineHeight || (tallest || size) * LINE });
    pieces = [];
    x = 0;
    tallest = 0;
  };
  const put = (text: string, size: number, color?: number): void => {
    const width = spaced(text, style, size);
    const last = pieces.at(-1);
    if (last && last.size === size && last.color === color) {
      last.text += text;
      last.width = spaced(last.text, style, size);
      x = last.x + last.width;
    } else {
      pieces.push({ text, x, width, size, color });
      x += width;
    }
    tallest = Math.max(tallest, size);
  };
  /** Adds a line break. The space at the break is dropped. */
  const wrap = (size: number): void => {
    const last = pieces.at(-1);
    if (last && /\s$/.test(last.text)) {
      last.text = last.text.trimEnd();
      last.width = spaced(last.text, style, last.size);
      x = last.x + last.width;
    }
    finish(size);
  };
  let size = style.size;
  for (const span of spans) {
    size = span.size ?? style.size;
    span.text.split('\n').forEach((paragraph, i) => {
      if (i > 0) finish(size);
      if (maxWidth === Number.POSITIVE_INFINITY) {
        if (paragraph) put(paragraph, size, span.color);
        return;
      }
      for (const word of paragraph.match(WORDS) ?? []) {
        const width = spaced(word, style, size) - style.letterSpacing;
        if (x + width <= maxWidth + 0.01) put(word, size, span.color);
        else if (width <= maxWidth) {
          wrap(size);
          if (word.trim()) put(word, size, span.color);
        } else
          for (const letter of word) {
            if (x > 0 && x + spaced(letter, style, size) > maxWidth) finish(size);
            put(letter, size, span.color);
          }
      }
    });
  }
  finish(size);
  return { lines, width: Math.max(...lines.map(l => l.width)), height: lines.reduce((sum, l) => sum + l.height, 0) };
}

/**
 * Parses the supported tags: `<color=#rrggbb>` … `</color>` or `</c>`, `<size=n>` … `</size>`.
 * A closing tag without an opening one is dropped. Anything else in angle brackets is normal text.
 */
export function parseRich(text: string): Span[] {
  const spans: Span[] = [];
  const colors: number[] = [];
  const sizes: number[] = [];
  const add = (part: string): void => {
    if (part) spans.push({ text: part.replaceAll('&lt;', '<'), color: colors.at(-1), size: sizes.at(-1) });
  };
  let from = 0;
  for (const tag of text.matchAll(/<(?:color=#([0-9a-fA-F]{6})|size=(\d+)|(\/color|\/c)|(\/size))>/g)) {
    add(text.slice(from, tag.index));
    from = tag.index + tag[0].length;
    if (tag[1]) colors.push(Number.parseInt(tag[1], 16));
    else if (tag[2]) sizes.push(Number(tag[2]));
    else if (tag[3]) colors.pop();
    else sizes.pop();
  }
  add(text.slice(from));
  return spans;
}

/** Escapes a player's name, so that tags in it have no effect. */
export const escapeRich = (name: string): string => name.replaceAll('<', '&lt;');
