import { readFileSync } from 'node:fs';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { displayFont } from './render.ts';
import { withRoundDigits } from './roundDigits.ts';

GlobalFonts.register(readFileSync(displayFont), 'given');
GlobalFonts.register(withRoundDigits(readFileSync(displayFont)), 'rounded');

function written(text: string, family: string) {
  const to = createCanvas(120, 120).getContext('2d');
  to.font = `100px ${family}`;
  // a slight turn switches hinting off, which would change the shapes
  to.rotate(0.01);
  to.fillText(text, 0, 100);
  const ink = to.getImageData(0, 0, 120, 120).data.filter((_, i) => i % 4 === 3);
  return { width: to.measureText(text).width, ink: Buffer.from(ink).toString('base64'), covered: ink.filter(Boolean).length };
}

test('digits and box-like letters get new shapes of the same width, and all other letters stay as they are', () => {
  for (const digit of '0123456789￥OQDoBS') {
    const [given, rounded] = [written(digit, 'given'), written(digit, 'rounded')];
    expect(rounded.width).toBe(given.width);
    expect(rounded.ink).not.toBe(given.ink);
    expect(rounded.covered).toBeGreaterThan(500);
  }
  for (const other of '/:A鱼龟') expect(written(other, 'rounded')).toEqual(written(other, 'given'));
});
