// Shark, swordfish, ray and angler.
import { icon } from '../icons.ts';
import { disc, group, line, path } from '../svg.ts';
import {
  type Coat,
  crease,
  edged,
  eye,
  faint,
  far,
  fin,
  finished,
  gem,
  glow,
  gullet,
  hide,
  inkOf,
  jaw,
  POLISH,
  soft,
  spots,
  teeth,
} from './anatomy.ts';
import type { Figure, Layer } from './figure.ts';
import { across, band, filling, mirrored, oval, steps, streak, trunk, tube } from './form.ts';

/**
 * `load` is painted last, on top of the near fin. Its layers use the shark's own coordinates, and
 * their order among themselves counts too: `warhead` puts its glow first, so that it shines from
 * behind the rocket.
 */
export function shark(c: Coat, load: Layer[] = []): Figure {
  // From 72,35 the outline turns in to 72,12 and runs forward to the snout, which leaves the mouth
  // open. Gullet and lower jaw are painted before the body and show through this gap, so the three
  // must be changed together.
  const shape =
    'M146 -8C132 -28 90 -43 30 -45C-25 -46 -70 -22 -114 -6L-114 6C-75 17 -35 40 20 41C45 41 60 39 72 35Q66 22 72 12C95 14 122 9 138 2Q147 -2 146 -8Z';
  // Here the outline comes first and the form is derived from it, so stripes and skin follow when
  // the shape changes. Fins, gills, eye and mouth have fixed coordinates.
  const form = trunk(shape);
  // The stripes start at the back edge, 0, and end at 0.36 of the way across, well before the wavy
  // line near 0.6 that is handed to `hide`.
  const stripes = steps(5, 0.2, 0.58).map(u => line(across(form, u, 0, 0.36, -0.012), c.back, 4.5, faint(0.55)));
  const gills = crease('M52 -14Q45 2 51 16M43 -14Q36 2 42 17M34 -12Q28 2 33 15', c, 2);
  // Fins painted before the body have their roots hidden by it. The near fin comes after the body,
  // so it needs a melt circle of its own at the root. The line given to `hide` wavers between
  // 0.565 and 0.635. The second melt circle of the body softens the corner where the jaw begins.
  return finished(c, shape, {
    wave: { head: 70, tail: -150, height: 11, length: 420, beats: 2 },
    hits: filling(form, 0.14, 0.36, 0.6, 0.83),
    layers: [
      far(fin('M58 28C56 48 46 62 30 72C32 56 30 42 26 30Z', c, { pivot: [42, 30], turn: 7 })),
      fin('M40 -38C28 -62 6 -84 -22 -92C-14 -72 -14 -54 -28 -34Z', c, { pivot: [8, -36], turn: 2 }),
      fin('M-60 -20L-80 -36L-82 -12ZM-44 24L-70 44L-68 14Z', c, { pivot: [-64, 0] }, { rays: 0 }),
      fin('M-90 -12C-116 -18 -128 -52 -162 -68C-154 -42 -148 -18 -135 0C-143 14 -148 30 -151 46C-128 36 -114 16 -90 12Z', c, {
        pivot: [-102, 0],
        turn: 11,
        lag: 0.55,
      }),
      gullet('M62 6L128 0C116 12 112 22 112 30L62 32Z', teeth([76, 10], [132, 1], 6, 16)),
      jaw('M48 16L72 24C90 30 110 32 126 27C124 40 92 44 48 37Z', c, [62, 24], 8, teeth([78, 28], [124, 29], 6, -12)),
      {
        shape,
        depth: 9,
        melt: [
          [-116, 0, 22],
          [73, 36, 15],
        ],
        marks:
          hide(form, c, stripes.join('') + gills, u => 0.6 + 0.035 * Math.sin(u * 46)) +
          (c.metal ? '' : line('M84 -36L74 -20M91 -33L83 -21', '#FFD9D0', 1.6, faint(0.7))),
        over: eye(100, -13, 8.5, c) + line('M131 -9l5 1', inkOf(c), 2) + line('M66 8Q72 9 73 14', inkOf(c), 2),
      },
      fin('M32 2C30 36 4 66 -30 78C-16 56 -8 34 -6 2Z', c, { pivot: [16, 16], turn: 9, lag: 0.2 }, { melt: [[13, -2, 26]] }),
      ...load,
    ],
  });
}

/** Strapped to a shark's back, its fuse alight. */
export const warhead: Layer[] = [
  glow(-66, -46, 38, '#FF8A2E'),
  { shape: 'M-38 -56L-62 -76L-54 -46L-62 -18L-38 -34Z', fill: ['#FF7A5C', '#B81626'] },
  {
    shape: 'M-48 -58C-10 -70 44 -70 82 -46C44 -22 -10 -22 -48 -34Z',
    fill: ['#fff', '#C8DCF0', '#6E8CB4'],
    marks:
      path('M44 -80Q36 -46 44 -10L90 -10L90 -80Z', '#F0382E', edged()) +
      path('M-30 -80L-18 -80L-18 0L-30 0ZM18 -80L30 -80L30 0L18 0Z', '#FFC93C', edged()) +
      line('M-36 -56Q14 -66 60 -53', '#fff', 3, faint(0.85)),
    over: icon('fire', 0, -45, 22),
  },
];

/**
 * With `trident`, the bill grows two side prongs and takes the polished fill whatever the coat.
 */
export function swordfish(c: Coat, trident = false): Figure {
  const shape = 'M92 -7C72 -22 44 -31 8 -30C-36 -28 -76 -13 -108 -4L-108 4C-76 13 -36 29 10 29C36 29 54 22 66 15L62 6L92 1Z';
  const form = trunk(shape);
  const bars = steps(8, 0.16, 0.66).map(u => line(across(form, u, 0.16, 0.58, 0.008), c.accent, 2.6, faint(0.75)));
  // The lower edge, from -74,-12 to -10,-10, lies inside the body, which is painted later. The
  // sail can therefore fold about y = -14 without showing a gap.
  const sail =
    'M56 -20C56 -52 44 -76 26 -88Q22 -76 8 -84Q4 -70 -12 -76Q-14 -62 -30 -64Q-30 -50 -46 -50Q-46 -38 -62 -34Q-60 -24 -74 -12L-10 -10Z';
  // Joined to the bill's path, so both share one fill and contour, and the fill covers the lines
  // where they cross. Both outlines run clockwise; under SVG's default fill rule, a reversed one
  // would cut a hole at the overlap.
  const prongs = 'M116 -6C118 -24 136 -24 156 -20C136 -18 126 -16 125 -3C126 10 136 12 156 14C136 18 118 18 116 0Z';
  // The extra hit circle covers the sail, which lies outside `form`. For a metal coat, `!c.metal
  // && {...}` is false and spreads to nothing, so the sail keeps the fill and marks that `fin`
  // gives it.
  return finished(c, shape, {
    wave: { head: 50, tail: -140, height: 9, length: 380, beats: 3 },
    hits: [...filling(form, 0.12, 0.36, 0.62, 0.88), [4, -50, 30]],
    layers: [
      fin(
        sail,
        c,
        { pivot: [0, -14], fold: 0.16, beats: 1 },
        {
          rays: 16,
          ...(!c.metal && { fill: [c.accent, c.side, c.back], marks: spots(trunk(sail), c.back, 26, 2, [0.15, 0.7], 0.92) }),
        },
      ),
      fin('M-36 18C-44 32 -54 38 -68 42L-60 10ZM36 22C26 42 10 54 -10 60C6 46 16 36 22 22Z', c, { pivot: [0, 14], fold: 0.15 }),
      fin(
        'M-88 -8C-110 -12 -120 -42 -148 -58C-138 -34 -132 -14 -122 0C-132 14 -138 34 -148 56C-120 42 -110 12 -88 8Z',
        c,
        { pivot: [-98, 0], turn: 13, lag: 0.55, beats: 3 },
        { rays: 12 },
      ),
      jaw('M50 2L104 7C88 14 70 20 50 20Z', c, [58, 8], 5),
      {
        shape: `M78 -12C106 -7 138 -6 168 -3C138 0 106 2 78 3Z${trident ? prongs : ''}`,
        fill: c.metal || trident ? POLISH : ['#fff', '#B9D3EA', '#46688F'],
        depth: 1,
      },
      {
        shape,
        depth: 7,
        melt: [[-110, 0, 18]],
        marks: hide(form, c, bars.join('') + crease('M44 -16Q32 2 44 22', c)),
        over: eye(62, -7, 7.5, c, 0.8),
      },
      fin('M34 4C22 18 2 28 -20 30C-6 20 6 10 16 0Z', c, { pivot: [27, 3], turn: 14, beats: 3 }, { rays: 6 }),
    ],
  });
}

/** A ray, seen from above. */
export function ray(c: Coat): Figure {
  const shape = 'M86 -15C60 -30 20 -32 -14 -24C-36 -18 -54 -10 -66 0C-54 10 -36 18 -14 24C20 32 60 30 86 15Q80 0 86 -15Z';
  // Drawn for the upper side alone, like the horn; `side` makes the lower ones. The root reaches y
  // = 0, beneath the body.
  const wing = 'M74 -14C62 -50 34 -92 -34 -116C-18 -92 -16 -66 -30 -44C-38 -30 -50 -18 -58 -4L40 0Z';
  const horn = 'M72 -24C90 -30 106 -24 112 -10C102 -14 94 -14 80 -10Z';
  // x, y and radius on the upper wing, used when the coat isn't metal.
  const dots = [
    [4, -84, 3],
    [-6, -96, 2],
    [20, -66, 4],
    [2, -66, 3],
    [-8, -50, 3.4],
    [-22, -32, 2.6],
    [10, -46, 2.4],
  ];
  const pattern = c.metal
    ? path('M60 -20C48 -54 22 -86 -20 -108C10 -80 30 -52 36 -20Z', '#FFF3A0') +
      path('M24 -20C20 -50 4 -78 -22 -104C-4 -74 4 -48 2 -20Z', '#B45A00', faint(0.8)) +
      crease('M56 -34Q14 -28 -34 -30M46 -52Q12 -44 -22 -52M32 -70Q8 -62 -16 -72M14 -88Q0 -82 -18 -90', c, 1.4) +
      gem(16, -56, 6, 'url(#dome)')
    : soft(path('M30 -20C24 -56 0 -90 -34 -116L-60 -4Z', c.back, faint(0.85)), 4) +
      path('M60 -26C52 -48 40 -62 26 -74C34 -56 34 -42 24 -28Z', c.belly, faint(0.9)) +
      dots.map(([x, y, r]) => disc(x, y, r, c.accent)).join('');
  // Repeats the front edge of `wing`, so change both together. The marks are clipped to the
  // outline, which leaves about half of the width of 7 visible.
  const rim = line('M74 -14C62 -50 34 -92 -34 -116', c.metal ? '#fff' : c.accent, 7, faint(0.7));
  // `flip` mirrors path strings and `k` mirrors numbers, so they must agree: the identity with 1,
  // `mirrored` with -1. For k = -1 the wing's pivot becomes 20,16 and its turn -8, so both wings
  // beat as mirror images. The pattern needs the same scaling, or it would fall outside the
  // flipped outline and be clipped away. `fold` has no side and stays as it is.
  const side = (flip: (d: string) => string, k: number): Layer[] => [
    {
      shape: flip(wing),
      fill: c.metal ? '#FFBE1E' : c.side,
      marks: group(pattern + rim, `scale(1 ${k})`),
      pivot: [20, -16 * k],
      fold: 0.36,
      turn: 8 * k,
      curl: 0.2,
      beats: 2,
    },
    fin(flip(horn), c, { pivot: [76, -17 * k], turn: 10 * k }, { rays: 0 }),
    fin(flip('M-44 -16C-60 -26 -74 -24 -82 -16C-72 -10 -66 -4 -56 0Z'), c, { pivot: [-50, -8 * k], turn: 9 * k }),
  ];
  const form = trunk(shape);
  const spine = steps(5, 0.14, 0.66).map(u => across(form, u, 0.25, 0.75, 0.05));
  const look = eye(64, -17, 7, c, 0.9);
  // The oval spans the body's length, 10 - 76 = -66 to 10 + 76 = 86, but is wider than `shape` and
  // takes in the inner wings. The wave begins at x = -50, where the tail leaves the body, so the
  // wings move by their own fold and turn. Two of the hit circles sit on the wings, at y = -54 and
  // 54.
  return finished(c, oval(10, 0, 76, 58), {
    wave: { head: -50, tail: -150, height: 12, length: 170, beats: 2 },
    hits: [
      [46, 0, 44],
      [-22, 0, 38],
      [10, -54, 30],
      [10, 54, 30],
    ],
    layers: [
      { shape: band(tube([-150, 0, 0.5], [-100, 0, 2.5], [-52, 0, 6])), fill: c.metal ? POLISH : c.back, depth: 1 },
      ...side(d => d, 1),
      ...side(mirrored, -1),
      {
        shape,
        depth: 6,
        fill: c.metal ? POLISH : [c.accent, c.side, c.side, c.back],
        marks: crease(spine.join(''), c) + path(streak(form, 0.3, 0.14, 0.2, 0.8), '#fff', faint(0.55)),
        over: look + group(look, 'scale(1 -1)') + (c.metal ? gem(42, 0, 7) : ''),
      },
    ],
  });
}

export function angler(c: Coat): Figure {
  // The stretch from 30,58 through 30,4 to 92,-22 is the gaping mouth, filled by the gullet and
  // jaw painted before the body.
  const shape = 'M92 -22C78 -54 40 -68 0 -62C-40 -56 -62 -24 -92 -8L-92 8C-62 24 -40 58 6 62L30 58Q14 26 30 4C52 4 76 -6 92 -22Z';
  const form = trunk(shape);
  // The long lower teeth rise above the jaw's outline, so `room` is set after the spread to
  // replace any value from `jaw`. The stalk is painted before the body, which covers its root. It
  // ends at 122,-72, within the lamp around 123,-62, so move stalk, glow and lamp together.
  return finished(c, shape, {
    wave: { head: 10, tail: -130, height: 9, length: 320, beats: 2 },
    hits: [
      [36, 0, 62],
      [-26, 0, 48],
      [-92, 0, 24],
    ],
    layers: [
      fin('M20 -56L4 -94L-6 -72L-26 -92L-30 -66L-54 -76L-50 -50L-74 -50L-62 -20Z', c, { pivot: [-14, -36], turn: 4 }),
      fin('M-76 -12C-96 -20 -108 -44 -132 -48Q-124 -28 -140 -18Q-128 0 -140 18Q-124 28 -132 48C-108 44 -96 20 -76 12Z', c, {
        pivot: [-82, 0],
        turn: 14,
        lag: 0.5,
      }),
      { shape: band(tube([44, -54, 4], [62, -92, 3], [100, -98, 2.4], [122, -72, 2])), fill: POLISH, depth: 1 },
      gullet('M16 -6L86 -22C78 4 80 24 88 42L16 52Z', teeth([34, 1], [90, -21], 5, 27)),
      { ...jaw('M6 26C40 44 80 42 106 22C108 54 60 78 2 60Z', c, [16, 42], 8, teeth([38, 44], [104, 28], 5, -26)), room: 24 },
      { shape, depth: 10, melt: [[-94, 0, 20]], marks: hide(form, c), over: eye(56, -30, 13, c) },
      fin('M-2 12C-14 4 -36 6 -50 16Q-38 22 -44 34Q-30 32 -28 46C-14 40 -4 28 -2 12Z', c, { pivot: [-4, 16], turn: 16 }),
      glow(123, -62, 46, '#7CF0FF'),
      { shape: oval(123, -62, 11), fill: ['#fff', '#7CF0FF'], depth: 1 },
    ],
  });
}
