// The dragon, green or golden: a serpent with antlers, mane and claws that chases its pearl.
import { mix } from '../recolour.ts';
import { disc, line, path } from '../svg.ts';
import {
  aura,
  type Coat,
  crease,
  edged,
  eye,
  faint,
  far,
  finished,
  glow,
  gullet,
  inkOf,
  jaw,
  metal,
  POLISH,
  scales,
  soft,
  teeth,
} from './anatomy.ts';
import type { Figure, Layer } from './figure.ts';
import { across, along, band, type Circle, filling, moved, oval, steps, streak, through, tube } from './form.ts';

/**
 * Ordered from light to dark, because a list of fill colours is spread from top to bottom.
 */
const BONE = ['#FFFBE0', '#FFD654', '#E08A12'];

/** `fire` colours mane, crest and tail, from the tips inwards. */
export function dragon(c: Coat, fire: string[]): Figure {
  // Each circle is x, y and radius, from the tail at x = -206 to the neck at x = 128, where the
  // head covers the end. Crest, scales, belly and most hit circles are computed from this form and
  // follow when it changes. Head, legs, mane and tail flame have fixed coordinates and must be
  // moved by hand.
  const form = tube(
    [-206, -6, 5],
    [-166, 18, 12],
    [-116, -14, 19],
    [-58, -12, 24],
    [-6, 30, 27],
    [50, 22, 27],
    [84, -16, 25],
    [128, -30, 24],
  );
  const shape = band(form);
  // `paint` draws a contour round a layer's own shape alone, so claws, tufts, beard and brow need
  // this ink for outlines of their own.
  const ink = inkOf(c);
  // The second argument of `form` crosses the body, and negative values stand out beyond the back.
  // The feet of each spine, at 0.2, lie inside the body, which is drawn later and hides them.
  const crest = steps(20, 0.04, 0.9).map(u => {
    // Spines get shorter as u grows: -0.28 - 0.4 * 0.5 = -0.48 at u = 0.5, but -0.32 at u = 0.9.
    const tall = -0.28 - 0.4 * (1 - u);
    return `${through([form(u + 0.03, 0.2), form(u + 0.012, tall * 0.6), form(u - 0.026, tall), form(u - 0.016, tall * 0.3), form(u - 0.026, 0.2)])}Z`;
  });
  // Three colours a, b, c become a, b, c, b, a, so both edges get the colour of the tips.
  // `toReversed` copies, which leaves the caller's list as it was. `fire` needs at least three
  // entries, since the crest reads `fire[2]`.
  const flame = (d: string, pivot: [number, number], strands: string, lag = 0): Layer => ({
    shape: d,
    fill: [...fire, ...fire.toReversed().slice(1)],
    marks: line(strands, fire[0], 2, faint(0.8)),
    depth: 2,
    pivot,
    turn: 9,
    curl: 0.4,
    beats: 4,
    lag,
  });
  // Draws a leg around 0,0 and shifts it so that its pivot lands on `x`, `y`. The melt circle
  // fades the thigh into the body. The tuft reaches x = -42 while the outline ends at -22, and
  // `room` of 22 makes space for those 20 units.
  const leg = (x: number, y: number, lag: number): Layer => {
    // Outline, creases, tuft and claws must each pass through this, or they would stay behind at
    // the origin.
    const at = (d: string) => moved(d, (u, v) => [x + u, y + v]);
    return {
      shape: at(
        'M14 -6C16 10 6 20 -2 28L14 40L30 36L32 44L22 48L30 56L24 62L12 54L8 64L0 62L2 50C-10 44 -22 36 -22 28C-20 18 -16 8 -16 -6Z',
      ),
      fill: c.metal ? POLISH : [c.side, c.back, c.side],
      marks: crease(at('M-12 12Q-4 18 6 12M-16 22Q-8 28 0 22M-6 38L0 32M2 44L8 38'), c, 1.1),
      under:
        path(at('M-16 20L-40 14L-30 26L-42 32L-16 36Z'), fire[1], edged(ink, 1.8)) +
        path(at('M29 35Q42 35 45 46L30 44ZM29 54Q38 60 36 71L23 61ZM9 62Q8 73 -1 77L0 60Z'), '#FFFDF2', edged(ink)),
      room: 22,
      pivot: [x, y],
      turn: 17,
      beats: 2,
      lag,
      melt: [[x - 1, y - 8, 21]],
    };
  };
  const antler = (dx: number, dy: number): Layer => ({
    shape: moved(
      'M150 -56C142 -74 132 -82 130 -104L124 -88C116 -92 108 -100 102 -116L102 -98C92 -100 82 -104 70 -112C82 -92 104 -86 116 -76C124 -68 130 -60 132 -50Z',
      (x, y) => [x + dx, y + dy],
    ),
    fill: BONE,
    depth: 2,
  });
  // The first circle must be the root, because the pivot is taken from it.
  const whisker = (lag: number, ...circles: Circle[]): Layer => ({
    shape: band(tube(...circles)),
    fill: '#FFF3B0',
    depth: 0.5,
    pivot: [circles[0][0], circles[0][1]],
    turn: 12,
    curl: 0.6,
    beats: 2,
    lag,
  });
  // The lower edge from 152,-24 to 222,-38 is traced again by the lip line in the head's marks, so
  // change both together.
  const head =
    'M222 -38C226 -52 212 -60 204 -50C194 -48 186 -50 180 -54C176 -70 152 -72 138 -62C120 -58 110 -44 112 -28C112 -12 126 -2 146 -4Q142 -18 152 -24C168 -20 180 -26 192 -24C206 -22 220 -26 222 -38Z';
  // Layers are painted in list order, so far legs come before the body and near ones after it. The
  // last hit circle covers the head, which `form` doesn't reach.
  const figure: Figure = {
    wave: { head: 130, tail: -120, height: 15, length: 250, beats: 2 },
    hits: [...filling(form, 0.16, 0.3, 0.43, 0.56, 0.7, 0.85), [160, -30, 44]],
    face: [160, -42, 100],
    layers: [
      ...(c.metal ? [] : [aura(shape, '#3FF0C0')]),
      far(leg(70, 24, 0.4)),
      far(leg(-76, -8, 0)),
      flame(
        'M-194 0C-200 -26 -220 -42 -246 -46Q-234 -34 -232 -26Q-246 -28 -260 -20Q-244 -16 -238 -8Q-250 -2 -254 12Q-240 6 -230 8Q-234 18 -230 28C-220 14 -206 14 -194 0Z',
        [-198, -2],
        'M-204 -6Q-216 -26 -232 -36M-206 -4Q-226 -16 -246 -19M-206 -1Q-226 -2 -242 4',
      ),
      { shape: crest.join(''), fill: [fire[0], fire[1], fire[2]], depth: 1 },
      {
        shape,
        depth: 8,
        fill: c.side,
        marks:
          (c.metal ? metal(form) : soft(path(band(form, -0.3, 0.26), c.back), 4)) +
          scales(form, c, 36, 3, [0.02, 1], [0, 0.72]) +
          path(band(form, 0.7, 1.2), c.belly) +
          crease(
            steps(40)
              .map(u => across(form, u, 0.7, 1.1, 0.003))
              .join('') + along(form, 0.7),
            { ...c, back: '#B5761A' },
            1.2,
          ) +
          path(streak(form, 0.2, 0.12, 0.2, 0.5) + streak(form, 0.2, 0.12, 0.66, 0.95), '#fff', faint(0.6)),
      },
      leg(-100, -4, 0.5),
      leg(40, 34, 0),
      flame(
        'M146 -62C126 -80 100 -80 78 -74Q94 -68 98 -60Q78 -62 60 -50Q80 -48 88 -40Q70 -34 62 -18Q80 -24 92 -20Q80 -8 80 8Q94 -4 106 -4Q102 10 108 24C116 10 134 8 146 -4Z',
        [136, -32],
        'M120 -60Q104 -72 92 -72M114 -46Q92 -54 76 -50M112 -32Q90 -32 76 -24M116 -18Q98 -12 90 -2M126 -8Q114 0 110 12',
        0.2,
      ),
      far(antler(20, -4)),
      gullet(
        'M142 -30L210 -30C196 -20 192 -10 194 -2L142 -6Z',
        teeth([158, -24], [198, -26], 5, 9) + teeth([200, -27], [213, -28], 1, 24),
      ),
      {
        ...jaw(
          'M132 -18L152 -12C170 -4 190 0 208 -2C208 10 190 14 170 11C154 9 140 4 130 -2Z',
          c,
          [140, -14],
          8,
          teeth([160, -6], [205, 0], 5, -11) +
            path('M192 8Q186 26 168 34L172 22L154 28L158 16L142 18L148 2Z', fire[1], edged(ink, 1.8)),
        ),
        room: 24,
      },
      {
        shape: head,
        depth: 7,
        fill: c.metal ? ['#FFF3A0', '#FFD030', '#F8A81F', '#C86E00'] : [c.back, c.side, mix(c.side, c.accent, 0.5)],
        marks:
          line('M150 -24C168 -20 180 -26 192 -24C206 -22 220 -26 222 -38', c.belly, 9) +
          crease('M186 -50Q184 -43 188 -38M194 -48Q192 -42 196 -37M140 -40Q126 -32 134 -16M128 -46Q116 -34 122 -18', c, 1.4) +
          line('M142 -60Q156 -68 170 -63', '#fff', 2.4, faint(0.7)),
        over:
          eye(164, -46, 10.5, c) +
          path('M180 -50C168 -60 160 -72 138 -76L144 -67L130 -66L142 -58C156 -58 168 -54 180 -50Z', fire[0], edged(ink)) +
          line('M209 -46q6 -3 6 3', ink, 2.6),
        room: 8,
      },
      antler(-4, 2),
      whisker(0, [214, -34, 1.6], [232, -36, 1.4], [246, -56, 1.2], [238, -82, 0.8], [248, -98, 0.3]),
      whisker(0.3, [214, -52, 1.6], [224, -74, 1.4], [208, -94, 1], [184, -92, 0.3]),
      glow(238, 6, 50, '#7CF0FF'),
      { shape: oval(238, 6, 13), fill: ['#fff', '#BFF8FF', '#5FD0F0'], over: disc(234, 2, 3.5, '#fff'), depth: 3 },
    ],
  };
  return finished(c, shape, figure);
}
