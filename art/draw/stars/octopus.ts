// The great octopus: a captain with hat, cutlass and lantern, or a golden one with a diadem.
import { mix } from '../recolour.ts';
import { disc, group, line, path, place } from '../svg.ts';
import {
  aura,
  type Coat,
  crease,
  edged,
  eye,
  faint,
  far,
  finished,
  gem,
  glow,
  inkOf,
  metal,
  POLISH,
  soft,
  spots,
  teeth,
} from './anatomy.ts';
import { type Figure, type Layer, RIGID, whole } from './figure.ts';
import { band, type Circle, girth, type Point, steps, streak, trunk, tube } from './form.ts';

/**
 * Draws the octopus in two guises, and c.metal decides between them: the golden one wears a
 * diadem, the other has a hat, an eye patch, a cutlass and a lantern. arm() turns a row of points
 * into one tapering layer with suckers, and octopus() calls it eight times. The arms start at y 30
 * to 36, inside this head outline, whose hem hangs down to about y 50, and the head comes after
 * them in the list. The hat layers also serve alone as a prize.
 */
const HEAD =
  'M-60 30C-52 12 -78 -6 -80 -48C-82 -96 -44 -122 0 -120C48 -118 74 -84 72 -42C70 -10 58 8 66 30Q50 36 48 54Q30 46 20 62Q4 50 -12 62Q-22 46 -40 54Q-42 36 -60 30Z';

/**
 * The first point is the root and the pivot, the last one the tip. At least three points are
 * needed, since the third tells whether the arm runs left or right.
 */
function arm(c: Coat, lag: number, points: Point[], turn = 11): Layer {
  // The radius falls from 20.5 at the root to 2.5 at the tip, a little faster than in a straight
  // line. With six points the second gets 2.5 + 18 * 0.8 ** 1.1, about 16.6. A single point would
  // divide by zero.
  const form = tube(...points.map(([x, y], i): Circle => [x, y, 2.5 + 18 * (1 - i / (points.length - 1)) ** 1.1]));
  // the suckers are on the lower side, whatever the direction of the arm
  const lit = points[2][0] > points[0][0] ? form : (u: number, v: number) => form(u, 1 - v);
  // The suckers leave the root and the tip bare. They sit at v 0.8 of lit, which swaps the sides
  // of an arm that runs left; with form itself they would be on top there.
  const suckers = steps(12, 0.16, 0.93).map(u => {
    // Suckers shrink with the arm, but the added 0.6 keeps them visible near the tip: a girth of
    // 20 gives 4, a girth of 3 still gives 1.1.
    const r = girth(lit, u) * 0.17 + 0.6;
    return disc(...lit(u, 0.8), r, '#FFF4E6', edged(c.back, 1)) + disc(...lit(u, 0.8), r * 0.42, c.back, faint(0.7));
  });
  // The bands run past the edges of the arm, to v -0.3 and 1.3, so that no strip of the side
  // colour is left along the outline.
  const skin = c.metal ? metal(lit) : soft(path(band(lit, -0.3, 0.22), c.back)) + path(band(lit, 0.62, 1.3), c.belly);
  return {
    shape: band(form),
    fill: c.side,
    marks: skin + suckers.join('') + path(streak(lit, 0.24, 0.12, 0.15, 0.8), '#fff', faint(0.6)),
    pivot: points[0],
    turn,
    curl: 0.4,
    beats: 2,
    lag,
  };
}

/**
 * The gold trim is the upper edge of the hat stroked twice, 17 wide in brown and 13 wide in gold,
 * which leaves a brown border of 2 on both sides. A change to that edge has to be made in the
 * shape and in both strokes.
 */
const hat: Layer[] = [
  {
    shape:
      'M-30 -140C-50 -186 -96 -190 -126 -164Q-108 -166 -102 -160Q-118 -152 -122 -138Q-104 -148 -94 -144Q-100 -134 -98 -124C-80 -140 -56 -134 -40 -122Z',
    fill: ['#fff', '#FFD9D0', '#FF5B4D'],
    marks: line('M-36 -132C-56 -166 -84 -170 -108 -164M-56 -154Q-80 -158 -102 -150', '#C2202E', 1.5, faint(0.6)),
    pivot: [-36, -130],
    turn: 8,
    curl: 0.3,
    beats: 2,
  },
  {
    shape:
      'M-112 -84C-96 -112 -70 -104 -58 -130C-40 -170 36 -174 56 -134C68 -110 92 -120 108 -96C84 -78 50 -92 0 -90C-48 -88 -84 -68 -112 -84Z',
    fill: ['#4A5688', '#262E54', '#161A36'],
    marks:
      line('M-112 -84C-96 -112 -70 -104 -58 -130C-40 -170 36 -174 56 -134C68 -110 92 -120 108 -96', '#7A3400', 17) +
      line('M-112 -84C-96 -112 -70 -104 -58 -130C-40 -170 36 -174 56 -134C68 -110 92 -120 108 -96', '#FFD040', 13) +
      line('M2 -136V-102M-8 -128H12M-16 -114Q-12 -101 2 -101Q16 -101 20 -114', '#FFF3DC', 4.6) +
      disc(2, -140, 4.5, 'none', edged('#FFF3DC', 3)),
  },
];

/** The hat alone, as a prize. */
export const captainsHat = (x: number, y: number, size: number) =>
  place(whole({ layers: hat, wave: RIGID, hits: [] }, size), x, y);

/** Things that an arm holds don't bend. They move with the arm as one piece. */
const stiff = (...layers: Layer[]) =>
  layers.map(layer => ({ ...layer, pivot: layers.at(-1)!.pivot, turn: 9, curl: 0, pulse: 0, beats: 2, lag: layers.at(-1)!.lag }));

export function octopus(c: Coat): Figure {
  const ink = inkOf(c);
  // The points pass over the grip of the cutlass near [136, -22], and the tip curls round behind
  // it. The left arm ends at the top of the lantern in the same way.
  const right = arm(c, 0.1, [
    [36, 30],
    [86, 34],
    [124, 10],
    [136, -22],
    [150, -34],
    [152, -18],
  ]);
  const left = arm(c, 0.6, [
    [-34, 30],
    [-86, 26],
    [-120, -4],
    [-140, -44],
    [-166, -48],
    [-170, -30],
  ]);
  // The cutlass and the lantern go through stiff() with their arm as the last argument. stiff()
  // reads pivot and lag from that last layer, so another order would swing them about the wrong
  // point. It also takes the curl out of the arm, which would otherwise bend away from what it
  // holds.
  const cutlass: Layer[] = [
    {
      shape: 'M132 -44C134 -84 144 -124 182 -156C182 -120 166 -84 148 -42Z',
      fill: ['#fff', '#B9D3EA', '#7FA3C8'],
      marks: line('M140 -46C144 -84 156 -120 180 -152', '#46688F', 1.6),
      depth: 2,
    },
    { shape: 'M118 -50L162 -44L160 -35L144 -36L140 0L130 -1L133 -38L117 -41Z', fill: POLISH, depth: 2 },
  ];
  const lantern: Layer[] = [
    glow(-170, 0, 64, '#5FFFB0'),
    {
      shape: 'M-170 -34L-154 -18L-152 18L-158 26L-182 26L-188 18L-186 -18Z',
      fill: POLISH,
      marks: path('M-182 -14L-158 -14L-157 16L-183 16Z', '#B8FFD8', edged('#5A2500')) + line('M-170 -14V16', '#5A2500', 1.5),
    },
  ];
  // Covers the place near [-18, -38] where the golden guise has its second eye, so that eye is
  // left out here. The other eye is drawn at x -40 and mirrored to x 40.
  const patch =
    line('M-78 -26L-22 -40L66 -84', '#161A36', 5) +
    path('M-42 -48Q-20 -58 0 -46C2 -18 -38 -12 -42 -48Z', '#20264A', edged(ink, 2)) +
    gem(-20, -37, 4);
  // Its tip is 10 above the top of the head, or about 11 with half the edge, which stays within
  // the head layer's room of 12.
  const diadem =
    path('M-44 -78L-50 -112L-24 -96L0 -130L24 -96L48 -110L44 -76Q0 -90 -44 -78Z', '#FFE866', edged(ink, 2.4)) +
    gem(0, -100, 8) +
    gem(-32, -90, 4, 'url(#dome)') +
    gem(32, -89, 4, 'url(#dome)');
  const polish = path('M-80 -30C-50 -70 40 -76 74 -40L74 -30C30 -62 -44 -56 -80 -14Z', '#B45A00', faint(0.55));
  // The wave has no height, so the movement comes from the arms. Left and right partners have lags
  // 0.5 apart, such as 0.3 and 0.8, and no two arms share a lag.
  return finished(c, HEAD, {
    wave: { head: 0, tail: -200, height: 0, length: 400, beats: 1 },
    hits: [
      [-2, -56, 80],
      [0, 50, 66],
      [-92, 52, 46],
      [94, 52, 46],
    ],
    face: [0, -50, 132],
    layers: [
      ...(c.metal ? [] : [aura(HEAD, '#FF5B8A')]),
      far(
        arm(c, 0.3, [
          [-20, 36],
          [-62, 82],
          [-74, 130],
          [-104, 150],
          [-124, 134],
          [-112, 122],
        ]),
      ),
      far(
        arm(c, 0.8, [
          [24, 36],
          [66, 78],
          [82, 126],
          [110, 146],
          [130, 132],
          [120, 120],
        ]),
      ),
      ...(c.metal ? [left, right] : [...stiff(...lantern, left), ...stiff(...cutlass, right)]),
      arm(c, 0.45, [
        [-30, 36],
        [-78, 66],
        [-126, 82],
        [-164, 70],
        [-172, 44],
        [-154, 42],
      ]),
      arm(c, 0.95, [
        [34, 36],
        [80, 66],
        [126, 78],
        [162, 62],
        [168, 36],
        [150, 36],
      ]),
      arm(c, 0.2, [
        [-18, 34],
        [-28, 84],
        [-42, 124],
        [-30, 156],
        [-6, 154],
        [-10, 138],
      ]),
      arm(c, 0.7, [
        [22, 34],
        [30, 80],
        [34, 118],
        [56, 146],
        [78, 138],
        [70, 124],
      ]),
      {
        shape: HEAD,
        depth: 13,
        fill: c.metal
          ? ['#FFF3A0', '#FFD030', '#FFB916', '#FFE066', '#E08600']
          : [c.back, c.side, c.side, mix(c.side, c.belly, 0.35)],
        marks:
          (c.metal
            ? polish
            : spots(trunk(HEAD), c.back, 22, 4.5, [0.12, 0.5], 0.3) +
              soft(path('M-90 -70Q0 -96 80 -76L80 -120L-90 -120Z', ink, faint(0.45)), 4)) +
          soft(path('M-64 -40C-68 -66 -56 -90 -36 -100C-50 -80 -56 -62 -56 -38Z', '#fff', faint(0.7)), 1) +
          crease('M8 -58L10 -46M18 -60L16 -48', c),
        over:
          path('M-26 0Q12 14 50 -8C48 34 -14 44 -26 0Z', '#4A0820', edged(ink, 2.6)) +
          path('M-4 26Q14 14 32 21Q14 35 -4 26Z', '#FF5B6D') +
          teeth([-22, 2], [12, 6], 3, 14) +
          teeth([12, 6], [47, -5], 3, 14) +
          line('M-31 3Q-28 -3 -22 -4M46 -12Q53 -12 55 -6', ink, 2.2) +
          group(eye(-40, -38, 19, c), 'scale(-1 1)') +
          (c.metal ? eye(-18, -38, 19, c) + diadem : patch),
        room: 12,
      },
      ...(c.metal ? [] : hat),
    ],
  });
}
