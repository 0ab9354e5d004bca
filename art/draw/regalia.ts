// The medallion that carries groups of fish and king fish, and the crown.
import { edged, faint, gem, POLISH, soft } from './stars/anatomy.ts';
import { type Layer, paint } from './stars/figure.ts';
import { oval, type Point, steps, through } from './stars/form.ts';
import { disc, line, nextId, path, place, radial, rays } from './svg.ts';

const BRONZE = '#4E2000';
/**
 * The layer is spread after the defaults, so a caller can replace fill and depth, as the pearls of
 * the crown do.
 */
const gilded = (layer: Layer) => paint({ fill: POLISH, depth: 3, ...layer }, { ink: BRONZE, shade: '#D9822B' });
/**
 * Points clockwise from the top. The last angle stops one step before the full turn, at 47/48 of
 * it for n = 48, so the first point isn't repeated and the caller closes the path.
 */
const round = (n: number, radius: (i: number) => number) =>
  steps(n - 1, 0, Math.PI * 2 * (1 - 1 / n)).map((a, i): Point => [radius(i) * Math.sin(a), -radius(i) * Math.cos(a)]);

export const EMBER = ['#FF8A3A', '#8A0E2A'] as const;
export const LAGOON = ['#2EE0E8', '#0A2F86'] as const;
export const ROYAL = ['#C07AFF', '#2E0E7A'] as const;

/** A golden sun around 0,0, out to radius `r`, whose middle is a dark gem. */
export function medallion(r: number, [light, dark]: readonly [string, string]): string {
  const id = `me${nextId()}`;
  // The radii of the sun repeat every four points as 87, 71, 79, 71, which makes twelve long and
  // twelve short rays out of 48 points. The drawing is made for a radius of 90 and scaled at the
  // end.
  const drawn =
    soft(disc(0, 0, 76, light, faint(0.7)), 4) +
    gilded({ shape: `${through(round(48, i => (i % 4 === 0 ? 87 : i % 2 ? 71 : 79)))}Z` }) +
    gilded({ shape: oval(0, 0, 72) }) +
    radial(id, [
      [0, light],
      [0.85, dark],
    ]) +
    disc(0, 0, 63, `url(#${id})`, edged(BRONZE, 2.4)) +
    rays(0, 0, 62, 12, '#fff', 0.1) +
    disc(0, 0, 58, 'none', `${edged(light, 1.6)} stroke-dasharray="9 4 2 4" opacity=".9"`) +
    round(12, () => 67.5)
      .map((at, i) => (i % 3 ? disc(...at, 1.8, '#FFFBDC', edged(BRONZE, 0.8)) : gem(...at, 4, light)))
      .join('');
  return place(drawn, 0, 0, r / 90);
}

/**
 * The same points are the peaks in the gold outline of the crown. Both have to be moved together,
 * or the pearls leave their tips.
 */
const TIPS: Point[] = [
  [-43, -20],
  [-22, -32],
  [0, -40],
  [22, -32],
  [43, -20],
];

export const crown = (x: number, y: number, size: number) =>
  place(
    paint({ shape: 'M-34 26C-42 -18 42 -18 34 26Z', fill: ['#FF5A4A', '#8A0E2A'] }) +
      gilded({
        shape:
          'M-34 32L-43 -20Q-34 4 -25 6Q-20 -8 -22 -32Q-16 0 -10 2Q-2 -14 0 -40Q2 -14 10 2Q16 0 22 -32Q20 -8 25 6Q34 4 43 -20L34 32Z',
        marks: line('M-36 2L-32 20M-2 -14L-4 2', '#fff', 2.4, faint(0.9)),
      }) +
      gilded({
        shape: 'M-38 26Q0 34 38 26Q42 33 36 41Q0 49 -36 41Q-42 33 -38 26Z',
        marks: path(oval(-16, 33, 14, 1.6), '#fff', faint(0.9)),
      }) +
      TIPS.map(tip => gilded({ shape: oval(...tip, 5), fill: ['#fff', '#FFE9C8'], depth: 1 })).join('') +
      gem(0, 16, 7) +
      gem(-22, 17, 4, 'url(#dome)') +
      gem(22, 17, 4, 'url(#dome)'),
    x,
    y,
    size / 100,
  );
