import type { Point } from '#engine';

export interface Sample extends Point {
  /** Degrees, clockwise from the right, between −90 and 270. Swim paths use the same format. */
  rad: number;
}

/** Position and slope between the second and third of four points. */
function between(a: number, b: number, c: number, d: number, t: number): [place: number, slope: number] {
  const [linear, square, cube] = [(c - a) / 2, a - 2.5 * b + 2 * c - d / 2, (d - a) / 2 + 1.5 * (b - c)];
  return [b + t * (linear + t * (square + t * cube)), linear + t * (2 * square + 3 * t * cube)];
}

/** A Catmull-Rom spline, which goes through all control points. */
export class Road {
  spline_create(points: Point[], count: number): Sample[] {
    const last = points.length - 1;
    return Array.from({ length: count }, (_, i) => {
      const along = (i / (count - 1)) * last;
      const piece = Math.min(Math.floor(along), last - 1);
      const [a, b, c, d] = [-1, 0, 1, 2].map(step => points[Math.min(Math.max(piece + step, 0), last)]);
      const [x, dx] = between(a.x, b.x, c.x, d.x, along - piece);
      const [y, dy] = between(a.y, b.y, c.y, d.y, along - piece);
      const degrees = (-Math.atan2(dy, dx) * 180) / Math.PI;
      return { x, y, rad: degrees < -90 ? degrees + 360 : degrees };
    });
  }
}
