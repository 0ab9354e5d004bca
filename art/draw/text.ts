// Lettering in the display font.

import { f, group } from './svg.ts';

/**
 * Turns strings into SVG text elements in two ways. `text` takes a row of T, lets the options
 * override it and emits one element, with the outline painted behind the fill. `word` stacks five
 * copies of the same string instead. Both put the baseline 0.36 of the size below y, so y marks a
 * height inside the letters.
 */
type Style = 'title' | 'h2' | 'body' | 'note' | 'btn' | 'cap' | 'light' | 'gold' | 'hud';
export type TextOptions = {
  size?: number;
  fill?: string;
  stroke?: string;
  /** Stroke width; 0 for the bare letters. */
  sw?: number;
  /** Left, centre, right. */
  a?: 'l' | 'c' | 'r';
  /** Letter spacing. */
  ls?: number;
};
type WordOptions = { a?: string; ls?: number; b?: number; c?: readonly [string, string, string, string] };
export const WORD_BLUE = ['#0B2447', '#FFFFFF', '#1270D4', 'url(#tIce)'] as const;

/**
 * '=' means the stroke takes the fill colour, which just thickens the letters. The width belongs
 * to the size in the same row.
 */
export const T: Record<Style, [size: number, fill: string, stroke: string, width: number]> = {
  title: [36, '#FFFFFF', '#7D1220', 6],
  h2: [26, '#17386B', '=', 0.9],
  body: [21, '#17386B', '=', 0.5],
  note: [19, '#5B7BA6', '=', 0.3],
  btn: [28, '#FFFFFF', '#8A3A06', 5],
  cap: [21, '#FFFFFF', '#0B2447', 4.5],
  light: [21, '#EAF7FF', '=', 0.5],
  gold: [24, '#FFE27A', '#5A2500', 4.5],
  hud: [21, '#FFFFFF', '#061A3D', 4],
};
export const text = (s: string | number, x: number, y: number, style: Style = 'body', o: TextOptions = {}) => {
  if (s === '') return '';
  const [sz, fl, st, sw] = T[style];
  const size = o.size || sz,
    fill = o.fill || fl;
  let sc = o.stroke || (st === '=' ? fill : st);
  // Scales the outline with the letters: a title at size 18 gets 6 * 18 / 36 = 3. `??` lets an
  // explicit 0 through.
  let w = o.sw ?? (sw * size) / sz;
  // A width of 0 becomes a hairline in the fill colour, 0.48 at size 20, and overrides o.stroke.
  if (!w) {
    sc = fill;
    w = size * 0.024;
  }
  const a = { l: 'start', c: 'middle', r: 'end' }[o.a || 'l'];
  return `<text x="${f(x)}" y="${f(y + size * 0.36)}" font-size="${size}" text-anchor="${a}" fill="${fill}"${sc && w ? ` stroke="${sc}" stroke-width="${f(w)}" stroke-linejoin="round" paint-order="stroke"` : ''}${o.ls ? ` letter-spacing="${o.ls}"` : ''}>${s}</text>`;
};
// big word picture: three outlines under a gradient fill
export const word = (s: string, x: number, y: number, size: number, o: WordOptions = {}) => {
  const a = o.a || 'middle',
    ls = o.ls ? ` letter-spacing="${o.ls}"` : '';
  const base = (ex: string) =>
    `<text x="${x}" y="${f(y + size * 0.36)}" font-size="${size}" text-anchor="${a}"${ls} stroke-linejoin="round" ${ex}>${s}</text>`;
  // The stroke widths below are meant for size 60; at 120, k is 2 and the widest is 38.
  const k = size / 60,
    cs = o.c || ['#5A1208', '#FFFFFF', '#E0301E', 'url(#tGold)'];
  // Widest stroke first, so each narrower copy leaves a rim of the one below. The first copy is
  // shifted down to give the word a thick lower edge.
  return (
    group(base(`fill="${cs[0]}" stroke="${cs[0]}" stroke-width="${19 * k}"`), `translate(0 ${f(5 * k)})`) +
    base(`fill="${cs[0]}" stroke="${cs[0]}" stroke-width="${19 * k}"`) +
    base(`fill="${cs[1]}" stroke="${cs[1]}" stroke-width="${12 * k}"`) +
    base(`fill="${cs[2]}" stroke="${cs[2]}" stroke-width="${5.5 * k}"`) +
    base(`fill="${cs[3]}" stroke="${cs[3]}" stroke-width="${f(size * (o.b ?? 0.006))}"`)
  );
};

/** The size of a picture that holds the text and its outlines. */
export const wordSize = (s: string, size: number) => ({
  w: Math.ceil([...s].length * size * 1.04 + size * 0.4),
  h: Math.ceil(size * 1.5),
});
