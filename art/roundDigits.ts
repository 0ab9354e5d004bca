// The digits of the display font look like boxes, and its ￥ is too small. This module replaces them with our number pictures.
import { Path2D, StrokeCap, StrokeJoin } from '@napi-rs/canvas';
import { centreLine } from './draw/digits.ts';

/** In fractions of the font size: lowest and highest position of the stroke's centre, its width, and the space beside it. */
const [FOOT, TOP, TUBE, BESIDE] = [0.045, 0.655, 0.105, 0.04];

/** Centre lines of all replaced characters. O, Q, D, o, S and B look like boxes, too. */
const LINES: Record<string, string> = {
  ...Object.fromEntries([...'0123456789'].map(digit => [digit, centreLine(digit)])),
  '￥': centreLine('￥'),
  O: centreLine('0'),
  Q: 'M21 8C31 8 36 16 36 28C36 40 31 48 21 48C11 48 6 40 6 28C6 16 11 8 21 8ZM24 37L37 50',
  D: 'M8 48V8H17C41 8 41 48 17 48Z',
  o: 'M18 23C25 23 29 28 29 35C29 42 25 47 18 47C11 47 7 42 7 35C7 28 11 23 18 23Z',
  S: 'M28 14C25 9 21 8 18 8C12 8 8 12 8 18C8 31 29 24 29 38C29 44 24 48 18 48C13 48 9 46 7 42',
  B: 'M8 48V8H17C31 8 31 27 17 27H8H18C33 27 33 48 18 48Z',
};

type Corner = { x: number; y: number; on: boolean };

/** The outlines of a digit. It keeps the width of the old one, so that no text gets wider. */
function outline(digit: string, advance: number, em: number): Corner[][] {
  const centre = new Path2D(LINES[digit]);
  const [left, , right] = centre.computeTightBounds();
  const high = ((TOP - FOOT) * em) / 40;
  const wide = Math.min(high * 1.25, Math.max(0, advance - (TUBE + 2 * BESIDE) * em) / (right - left));
  const tube = centre
    .transform({ a: wide, b: 0, c: 0, d: -high, e: advance / 2 - (wide * (left + right)) / 2, f: FOOT * em + 48 * high })
    .stroke({ width: TUBE * em, cap: StrokeCap.Round, join: StrokeJoin.Round });
  const contours: Corner[][] = [];
  for (const [, command, rest] of tube.toSVGString().matchAll(/([A-Z])([^A-Z]*)/g)) {
    if (!'MLQZ'.includes(command)) throw Error(`digit ${digit}: no TrueType form for "${command}"`);
    const numbers = (rest.match(/-?[\d.]+(?:e-?\d+)?/g) ?? []).map(n => Math.round(Number(n)));
    if (command === 'M') contours.push([]);
    for (let i = 0; i < numbers.length; i += 2)
      contours.at(-1)!.push({ x: numbers[i], y: numbers[i + 1], on: i + 2 === numbers.length });
  }
  return contours;
}

function words(values: number[]): Buffer {
  const out = Buffer.alloc(values.length * 2);
  for (const [i, value] of values.entries()) out.writeInt16BE(value, i * 2);
  return out;
}
const padded = (data: Buffer) => Buffer.concat([data, Buffer.alloc(-data.length & 3)]);

function glyphOf(contours: Corner[][]): Buffer {
  const corners = contours.flat();
  const [xs, ys] = [corners.map(c => c.x), corners.map(c => c.y)];
  const ends = contours.map((_, i) => contours.slice(0, i + 1).flat().length - 1);
  const strides = (values: number[]) => words(values.map((value, i) => value - (values[i - 1] ?? 0)));
  return Buffer.concat([
    words([contours.length, Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys), ...ends, 0]),
    Buffer.from(corners.map(c => Number(c.on))),
    strides(xs),
    strides(ys),
  ]);
}

/** The index of a character's glyph, or 0 if the font doesn't have the character. */
function glyphIndex(cmap: Buffer, code: number): number {
  if (code > 0xfffe) return 0;
  const starts = Array.from({ length: cmap.readUInt16BE(2) }, (_, i) => cmap.readUInt32BE(8 + i * 8));
  const table = cmap.subarray(starts.find(start => cmap.readUInt16BE(start) === 4));
  const size = table.readUInt16BE(6);
  let at = 14;
  while (table.readUInt16BE(at) < code) at += 2;
  const [first, delta, offset] = [1, 2, 3].map(column => table.readUInt16BE(at + 2 + size * column));
  if (code < first) return 0;
  const base = offset ? table.readUInt16BE(at + 2 + size * 3 + offset + (code - first) * 2) : code;
  return (base + delta) & 0xffff;
}

function fontOf(header: Buffer, tables: Map<string, Buffer>): Buffer {
  let offset = 12 + tables.size * 16;
  const bodies = [...tables.values()].map(padded);
  const records = [...tables].map(([tag, data], i) => {
    const record = Buffer.alloc(16, tag);
    let sum = 0;
    for (let at = 0; at < bodies[i].length; at += 4) sum = (sum + bodies[i].readUInt32BE(at)) >>> 0;
    for (const [k, value] of [sum, offset, data.length].entries()) record.writeUInt32BE(value, 4 + k * 4);
    offset += bodies[i].length;
    return record;
  });
  return Buffer.concat([header, ...records, ...bodies]);
}

function tablesOf(font: Buffer): Map<string, Buffer> {
  const tables = new Map<string, Buffer>();
  for (let at = 12; at < 12 + font.readUInt16BE(4) * 16; at += 16) {
    const start = font.readUInt32BE(at + 8);
    tables.set(font.toString('latin1', at, at + 4), Buffer.from(font.subarray(start, start + font.readUInt32BE(at + 12))));
  }
  return tables;
}

/** Returns a function that tells whether the font has a character. */
export function holder(font: Buffer): (char: string) => boolean {
  const cmap = tablesOf(font).get('cmap')!;
  return char => glyphIndex(cmap, char.codePointAt(0)!) > 0;
}

/** Returns the font with new outlines for its digits and box-like letters. */
export function withRoundDigits(font: Buffer): Buffer {
  const tables = tablesOf(font);
  const [head, maxp, cmap, hmtx, loca, glyf] = ['head', 'maxp', 'cmap', 'hmtx', 'loca', 'glyf'].map(tag => tables.get(tag)!);
  const start = (i: number) => (head.readInt16BE(50) ? loca.readUInt32BE(i * 4) : loca.readUInt16BE(i * 2) * 2);
  const glyphs: Buffer[] = Array.from({ length: maxp.readUInt16BE(4) }, (_, i) => glyf.subarray(start(i), start(i + 1)));
  for (const digit of Object.keys(LINES)) {
    const i = glyphIndex(cmap, digit.charCodeAt(0));
    const contours = outline(digit, hmtx.readUInt16BE(i * 4), head.readUInt16BE(18));
    glyphs[i] = glyphOf(contours);
    // the left margin of the glyph, and the largest number of points in any glyph
    hmtx.writeInt16BE(glyphs[i].readInt16BE(2), i * 4 + 2);
    maxp.writeUInt16BE(Math.max(maxp.readUInt16BE(6), contours.flat().length), 6);
  }
  const bodies = glyphs.map(padded);
  const places = Buffer.alloc(bodies.length * 4 + 4);
  for (const [i, body] of bodies.entries()) places.writeUInt32BE(places.readUInt32BE(i * 4) + body.length, i * 4 + 4);
  head.writeInt16BE(1, 50);
  return fontOf(font.subarray(0, 12), tables.set('loca', places).set('glyf', Buffer.concat(bodies)));
}
