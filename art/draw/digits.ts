// Digits drawn as round tubes over one centre line each, in a 36 x 56 box.

import { f } from './svg.ts';

export type DigitStyle = 'gold' | 'ice' | 'red' | 'green' | 'white';
export type DigitOptions = {
  s?: DigitStyle;
  /** Alignment: `c` centres, `r` aligns to the right. The default is left. */
  a?: 'c' | 'r';
  ink?: string;
  thin?: number;
  noshadow?: boolean;
  /** Without the light edge, for small sizes. */
  flat?: boolean;
};

const DG: Record<string, string> = {
  0: 'M18 8C26 8 29 15 29 28C29 41 26 48 18 48C10 48 7 41 7 28C7 15 10 8 18 8Z',
  1: 'M10 16L19 8V48',
  2: 'M8 18C8 12 12 8 18 8C25 8 28 12 28 18C28 28 14 36 8 48H29',
  3: 'M8 13C11 9.5 14 8 18 8C24 8 27 12 27 17C27 23 23 27 16 27C24 27 28.5 31 28.5 37.5C28.5 44 24 48 18 48C13 48 9 46 7 42',
  4: 'M21 8L7 37H30M23 27V48',
  5: 'M27 8H11L9 26C12 23 15 22 19 22C25.5 22 29 28 29 35C29 43 24.5 48 18 48C13 48 9 46 7 42',
  6: 'M25 9C14 11 7 21 7 34C7 43 11 48 18 48C25 48 29 43 29 36C29 29 25 25 18.5 25C12 25 8 29 7 34',
  7: 'M7 8H29C22 20 17 33 15 48',
  8: 'M18 27C12 27 9 22.5 9 17.5C9 12 13 8 18 8C23 8 27 12 27 17.5C27 22.5 24 27 18 27C11 27 7 32 7 37.5C7 44 12 48 18 48C24 48 29 44 29 37.5C29 32 25 27 18 27Z',
  9: 'M11 47C22 45 29 35 29 22C29 13 25 8 18 8C11 8 7 13 7 20C7 27 11 31 17.5 31C24 31 28 27 29 22',
  ',': 'M8 46L6 51',
  '.': 'M7 47h.1',
  '+': 'M5 28H29M17 16V40',
  '-': 'M6 28H26',
  x: 'M7 20L25 40M25 20L7 40',
  ':': 'M8 20h.1M8 40h.1',
  '/': 'M22 8L8 48',
  '%': 'M26 8L10 48M9 12h.1M27 44h.1',
  '￥': 'M6 8L18 27L30 8M18 27V48M7 34H29',
  万: 'M5 11H37M17 11C17 28 14 40 5 48M16 26H32C32 38 31 44 28 47Q26 49 21 46',
  亿: 'M13 8C11 16 8 22 4 27M10 21V48M19 12H36L21 36C17 44 20 48 27 48H33C38 48 39 46 38 40',
  倍: 'M13 8C11 16 8 22 4 27M10 21V48M26 6V11M17 13H37M22 18L23 24M32 18L30 24M16 27H38M20 34H34V47H20Z',
};
export const centreLine = (char: string) => DG[char];
const ADV: Record<string, number> = {
  1: 27,
  ',': 15,
  '.': 15,
  ':': 17,
  万: 43,
  亿: 44,
  倍: 44,
  '+': 34,
  '-': 32,
  x: 32,
  '/': 28,
};
const DS: Record<DigitStyle, [gradient: string, ink: string, edge: string | null]> = {
  gold: ['dGold', '#7A2A00', '#FFF7D0'],
  ice: ['dIce', '#0B2F6B', '#FFFFFF'],
  red: ['dRed', '#5A0616', '#FFFFFF'],
  green: ['dGreen', '#0B4A1E', '#FFFFFF'],
  white: ['dWhite', '#0B2447', null],
};
export const digitsWidth = (s: string | number, h: number) => ([...String(s)].reduce((a, c) => a + (ADV[c] || 34), 0) * h) / 56;
export const digits = (text: string | number, x: number, y: number, h: number, o: DigitOptions = {}) => {
  const s = String(text);
  const k = h / 56,
    w = digitsWidth(s, h),
    x0 = o.a === 'c' ? x - w / 2 : o.a === 'r' ? x - w : x;
  const [gr, ink0, edge] = DS[o.s || 'gold'];
  const ink = o.ink || ink0;
  const thin = o.thin || 1;
  let px = 0;
  const L: string[][] = [[], [], []];
  for (const c of s) {
    const d = DG[c];
    if (d) {
      const sm = /[万亿倍]/.test(c) ? 0.72 : 1;
      const q = (sw: number, col: string) =>
        `<path transform="translate(${px} 0)" d="${d}" stroke="${col}" stroke-width="${f(sw)}"/>`;
      L[0].push(q(10 * sm * thin + 12, ink));
      if (edge && !o.flat) L[1].push(q(10 * sm * thin + 5, edge));
      L[2].push(q(10 * sm * thin, `url(#${gr})`));
    }
    px += ADV[c] || 34;
  }
  return `<g transform="translate(${f(x0)} ${f(y - h / 2)}) scale(${f(k * 1000) / 1000})" fill="none" stroke-linecap="round" stroke-linejoin="round">${o.noshadow ? '' : `<g transform="translate(0 4)" opacity=".9">${L[0].join('')}</g>`}${L[0].join('')}${L[1].join('')}${L[2].join('')}</g>`;
};

/** Left and right edge of each glyph's ink in its box. Frames that stand side by side are cut there. */
const SPAN: Record<string, [number, number]> = {
  1: [10, 19],
  4: [7, 30],
  ',': [6, 8],
  '.': [7, 7],
  '+': [5, 29],
  '-': [6, 26],
  x: [7, 25],
  ':': [8, 8],
  '/': [8, 22],
  '%': [9, 27],
  '￥': [6, 30],
  万: [5, 37],
  亿: [4, 39],
  倍: [4, 38],
};
export const GLYPHS = Object.keys(DG);

/** One glyph that fills its frame, `h` units from top to bottom. */
export const glyph = (char: string, h: number, s: DigitStyle, blurred = false) => {
  const [gradient, ink, edge] = DS[s];
  const [from, to] = SPAN[char] ?? [7, 29];
  const k = h / 58;
  const tube = /[万亿倍]/.test(char) ? 7.2 : 10;
  const ring = h < 30 ? 3 : 4;
  const reach = tube / 2 + ring;
  const stroke = (width: number, colour: string) => `<path d="${DG[char]}" stroke="${colour}" stroke-width="${f(width)}"/>`;
  const under = `<g transform="translate(0 ${h < 30 ? 0 : 2})">${stroke(tube + ring * 2, ink)}</g>`;
  const tubes =
    under + stroke(tube + ring * 2, ink) + (edge && h >= 30 ? stroke(tube + 3.5, edge) : '') + stroke(tube, `url(#${gradient})`);
  const place = `translate(${f((reach - from) * k)} ${f(k * 1)}) scale(${f(k * 1000) / 1000})`;
  return {
    w: f((to - from + reach * 2) * k),
    h,
    /** How far the pen moves after the glyph, and where the frame lies, for running text. */
    advance: f((ADV[char] ?? 34) * k),
    dx: f((from - reach) * k),
    svg: `<g transform="${place}" fill="none" stroke-linecap="round" stroke-linejoin="round"${blurred ? ' filter="url(#bv)"' : ''}>${tubes}</g>`,
  };
};
