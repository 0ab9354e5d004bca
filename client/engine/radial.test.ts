/*
 * Compares the area and the last point of the polygon from `fan` with known values. The area is
 * the same for a sector and its mirror image, so the end point is what fixes the direction.
 */
import { expect, test } from 'vitest';
import { fan } from './radial.ts';

/** The area of the sector. */
function area(points: Float32Array): number {
  // Shoelace formula. The last points that `fan` repeats add nothing, because the cross product of
  // two equal points is 0.
  let sum = 0;
  for (let i = 0; i < points.length; i += 2) {
    const j = (i + 2) % points.length;
    sum += points[i] * points[j + 1] - points[j] * points[i + 1];
  }
  return Math.abs(sum) / 2;
}

test('a sector covers the right part of the square', () => {
  // ratio, start angle, clockwise, area, where the sector ends
  const cases: [number, number, boolean, number, [number, number]][] = [
    [0, 90, true, 0, [0.5, 0]],
    [0.125, 90, true, 0.125, [1, 0]],
    [0.25, 90, true, 0.25, [1, 0.5]],
    [0.25, 90, false, 0.25, [0, 0.5]],
    [0.5, 0, false, 0.5, [0, 0.5]],
    [0.75, 45, true, 0.75, [0, 0]],
    [1, 90, true, 1, [0.5, 0]],
    [1, 30, false, 1, [1, 0.5 - Math.tan(Math.PI / 6) / 2]],
    [7, -90, true, 1, [0.5, 1]],
  ];
  for (const [ratio, start, clockwise, covered, end] of cases) {
    const points = fan(ratio, start, clockwise);
    expect(area(points), `${ratio} from ${start}`).toBeCloseTo(covered, 5);
    expect(points.at(-2)).toBeCloseTo(end[0], 5);
    expect(points.at(-1)).toBeCloseTo(end[1], 5);
  }
});
