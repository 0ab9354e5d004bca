/*
 * Packs 300 rectangles from a seeded generator, so each run sees the same sizes, and checks the
 * result as plain geometry: inside the page, apart from each other, and dense enough.
 */
import { expect, test } from 'vitest';
import { pack } from './pack.ts';
import { rng } from './random.ts';

test('pictures are packed with a gap between them', () => {
  const random = rng(5);
  const sizes = Array.from({ length: 300 }, () => ({ w: Math.ceil(random() * 180), h: Math.ceil(random() * 240) }));
  const { places, pages } = pack(sizes, 1024);
  const pieces = places.map((place, i) => ({ ...place, ...sizes[i] }));
  for (const [i, a] of pieces.entries()) {
    expect(a.x + a.w < pages[a.page].w && a.y + a.h < pages[a.page].h && a.x > 0 && a.y > 0).toBe(true);
    // Starting at i + 1 compares each pair once, and no piece with itself.
    for (const b of pieces.slice(i + 1))
      if (a.page === b.page)
        expect(a.x + a.w + 2 <= b.x || b.x + b.w + 2 <= a.x || a.y + a.h + 2 <= b.y || b.y + b.h + 2 <= a.y).toBe(true);
  }
  // a packer that wastes half of a phone's memory is broken, too
  const used = sizes.reduce((sum, { w, h }) => sum + w * h, 0);
  // Margins and unfilled steps both count as waste here.
  expect(used / pages.reduce((sum, { w, h }) => sum + w * h, 0)).toBeGreaterThan(0.75);
});
