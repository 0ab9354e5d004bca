// Dolphin, orca, whale, seal and otter.
import { pouch } from '../props.ts';
import { disc, line, path } from '../svg.ts';
import { type Coat, crease, eye, faint, far, fin, finished, gullet, hide, inkOf, jaw, soft, spots, teeth } from './anatomy.ts';
import type { Figure, Layer } from './figure.ts';
import { along, band, filling, moved, oval, steps, streak, trunk, tube } from './form.ts';

/** The tail fin of a whale, at `x`. */
const flukes = (c: Coat, x: number, size: number, beats = 2): Layer =>
  fin(
    moved(
      'M22 -9C4 -8 -2 -14 -12 -26C-22 -36 -36 -40 -50 -40C-40 -28 -40 -10 -28 0C-40 10 -38 26 -46 38C-32 38 -20 32 -12 24C-2 14 4 8 22 9Z',
      (u, v) => [x + u * size, v * size],
    ),
    c,
    { pivot: [x + 10, 0], turn: 15, fold: 0.25, lag: 0.55, beats },
  );

export function dolphin(c: Coat): Figure {
  const shape =
    'M132 5C126 0 114 -1 106 -4C100 -26 68 -38 24 -38C-28 -38 -66 -16 -102 -5L-102 6C-66 14 -28 34 24 34C52 34 72 28 86 21L84 9Q108 13 130 10Q134 8 132 5Z';
  const form = trunk(shape);
  return finished(c, shape, {
    wave: { head: 90, tail: -140, height: 15, length: 400, beats: 2 },
    hits: filling(form, 0.12, 0.34, 0.58, 0.8),
    layers: [
      far(fin('M62 22C60 40 52 50 40 56C40 44 38 34 36 24Z', c, { pivot: [50, 24], turn: 10 })),
      fin('M30 -32C18 -56 -4 -72 -30 -72C-18 -60 -16 -46 -26 -28Z', c, { pivot: [2, -32], turn: 2 }),
      flukes(c, -100, 0.95),
      gullet('M80 4L116 6L110 16L80 18Z'),
      jaw('M70 8Q100 16 126 13Q130 17 124 20C108 22 92 24 70 26Z', c, [80, 14], 5),
      {
        shape,
        depth: 8,
        melt: [
          [-104, 0, 19],
          [87, 22, 11],
        ],
        marks: hide(form, c, path(streak(form, 0.5, 0.13, 0.06, 0.74), c.accent, faint(0.7)), u => 0.66 + 0.08 * Math.sin(u * 9)),
        over: eye(80, -6, 7.5, c, 0.25) + line('M86 10Q78 9 75 4', inkOf(c), 2) + crease('M106 -3Q102 1 97 2M54 -33L60 -32', c),
      },
      fin('M52 8C46 32 26 52 0 58C10 44 18 30 22 10Z', c, { pivot: [38, 14], turn: 13, lag: 0.2 }, { melt: [[38, 4, 20]] }),
    ],
  });
}

export function orca(c: Coat): Figure {
  const shape =
    'M142 2C138 -26 96 -48 36 -49C-26 -50 -70 -22 -112 -7L-112 7C-72 20 -30 46 30 46C52 46 68 43 82 38Q76 24 82 14C102 15 126 14 138 10Q143 7 142 2Z';
  const form = trunk(shape);
  const patches =
    path('M84 -16C74 -28 52 -28 40 -18C52 -8 72 -8 84 -16Z', '#fff') +
    path('M6 40C-4 16 -30 0 -62 4C-50 12 -44 22 -44 36Z', c.belly) +
    soft(path('M-4 -46C-8 -28 -30 -22 -52 -26L-44 -44Z', '#B4C6E4', faint(0.75)), 1);
  return finished(c, shape, {
    wave: { head: 80, tail: -155, height: 14, length: 460, beats: 2 },
    hits: filling(form, 0.13, 0.35, 0.6, 0.84),
    layers: [
      far(fin('M74 32C76 54 64 70 48 72C42 60 42 46 44 32Z', c, { pivot: [58, 34], turn: 9 })),
      fin('M40 -42C28 -68 14 -94 -8 -108C-8 -84 -10 -60 -22 -38Z', c, { pivot: [10, -42], turn: 2 }),
      flukes(c, -110, 1.1),
      gullet('M74 8L132 6C124 16 120 22 120 30L74 32Z', teeth([88, 13], [134, 9], 7, 9)),
      jaw('M62 18L82 24C100 28 118 28 133 24C130 38 98 46 62 41Z', c, [72, 24], 7, teeth([90, 27], [130, 26], 6, -9)),
      {
        shape,
        depth: 9,
        melt: [
          [-114, 0, 22],
          [83, 39, 16],
        ],
        marks: hide(form, c, patches, u => 0.76 + 0.08 * Math.sin(u * 11 + 1)),
        over: eye(98, -5, 7, c),
      },
      fin('M50 8C50 40 22 66 -8 68C-10 52 4 30 16 8Z', c, { pivot: [36, 20], turn: 11, lag: 0.2 }, { melt: [[33, 2, 24]] }),
    ],
  });
}

export function whale(c: Coat): Figure {
  const shape =
    'M164 -8C158 -34 110 -54 50 -55C-24 -56 -78 -26 -126 -8L-126 8C-84 20 -40 52 30 56L66 54Q56 28 66 10C96 0 134 -2 158 -2Q165 -3 164 -8Z';
  const chin = 'M40 6C84 4 130 0 166 1C166 30 118 60 36 55Z';
  const form = trunk(shape);
  const pleats = (of: string, upper: number, from: number) =>
    crease(
      steps(3, upper, 0.92)
        .map(v => along(trunk(of), v, from, 0.97))
        .join(''),
      { ...c, back: c.side },
      1.3,
    );
  const knobs = [104, 118, 131, 143].map((x, i) => disc(x, -33 + i * 5.5, 3 - i * 0.3, c.accent, faint(0.7)));
  const flipper = 'M46 14C40 50 4 84 -44 92Q-40 82 -30 76C-12 58 2 38 10 16Z';
  return finished(c, shape, {
    wave: { head: 60, tail: -175, height: 15, length: 520, beats: 2 },
    hits: [...filling(form, 0.12, 0.34, 0.58), [112, 0, 48]],
    layers: [
      fin('M-34 -38C-46 -52 -58 -58 -72 -56C-66 -46 -66 -36 -72 -22Z', c, { pivot: [-52, -30] }),
      flukes(c, -122, 1.3),
      {
        shape: 'M56 -6L156 -8L152 14L56 24Z',
        fill: '#F0DDB4',
        marks: line(
          steps(22, 66, 154)
            .map(x => `M${x} -8l-2 30`)
            .join(''),
          '#6A4424',
          1.4,
        ),
      },
      {
        ...jaw(chin, c, [56, 16], 3),
        depth: 9,
        marks: (c.metal ? '' : path(band(trunk(chin), -0.2, 0.26), c.side)) + pleats(chin, 0.38, 0),
      },
      {
        shape,
        depth: 9,
        melt: [
          [-128, 0, 24],
          [64, 48, 26],
          [60, 28, 14],
        ],
        marks:
          hide(
            form,
            c,
            spots(form, c.accent, 46, 2.6, [0.14, 0.55]) +
              crease(
                steps(2, 0.74, 0.92)
                  .map(v => along(form, v, 0.25, 0.63))
                  .join(''),
                { ...c, back: c.side },
                1.3,
              ),
            0.64,
          ) + knobs.join(''),
        over: eye(76, -12, 8, c, 0.5) + crease('M70 -49Q78 -52 86 -47', c, 2.2),
      },
      fin(
        flipper,
        c,
        { pivot: [28, 20], turn: 10, curl: 0.15, lag: 0.2 },
        { melt: [[29, 8, 24]], marks: c.metal ? '' : line('M46 14C40 50 4 84 -44 92', c.belly, 11, faint(0.9)) },
      ),
    ],
  });
}

const muzzle = (x: number, y: number, c: Coat) =>
  path(oval(x - 9, y + 7, 12, 8), c.belly) +
  path(`M${x - 6} ${y - 4}Q${x + 5} ${y - 7} ${x + 3} ${y + 1}Q${x - 2} ${y + 6} ${x - 6} ${y - 4}Z`, inkOf(c)) +
  line(`M${x - 12} ${y + 5}q-12 -1 -22 5M${x - 11} ${y + 8}q-10 2 -17 11M${x - 8} ${y + 10}q-5 5 -7 13`, '#fff', 1.1);

export function seal(c: Coat): Figure {
  const shape =
    'M116 -6C112 -12 106 -14 102 -16C96 -34 68 -36 48 -29C28 -34 6 -38 -16 -33C-48 -26 -70 -12 -92 -6L-92 7C-64 16 -36 37 8 37C40 37 60 24 82 17L86 7Q104 10 113 4Q118 0 116 -6Z';
  const form = trunk(shape);
  const hind = (k: number) =>
    fin(
      moved('M-76 -8C-94 -10 -108 -30 -130 -34Q-124 -24 -130 -18Q-122 -12 -126 -2C-110 4 -94 8 -76 8Z', (x, y) => [x, y * k]),
      c,
      { pivot: [-84, 0], turn: 15, lag: 0.5 },
      { rays: 7 },
    );
  return {
    wave: { head: 70, tail: -125, height: 13, length: 340, beats: 2 },
    hits: filling(form, 0.12, 0.36, 0.6, 0.84),
    layers: [
      far(hind(1)),
      hind(-1),
      gullet('M80 0L106 2L100 14L80 14Z'),
      jaw('M72 6Q92 13 108 9C106 18 90 22 70 20Z', c, [78, 10], 7),
      {
        shape,
        depth: 9,
        melt: [
          [-94, 0, 18],
          [84, 17, 9],
        ],
        marks: hide(form, c, spots(form, c.back, 34, 3.2, [0.15, 0.72], 0.7) + crease('M50 -22Q42 -2 52 18', c, 1.1), 0.68),
        over: muzzle(114, -6, c) + eye(88, -14, 8, c, 0.15),
      },
      fin(
        'M42 8C38 30 18 52 -10 58Q-6 50 -12 46Q-4 42 -8 36C4 30 12 20 16 8Z',
        c,
        { pivot: [28, 13], turn: 20, lag: 0.2 },
        { rays: 8, melt: [[30, 4, 18]] },
      ),
    ],
  };
}

/** The otter is a thief with a mask. With `loot`, it carries a pouch. */
export function otter(c: Coat, loot = false): Figure {
  const shape =
    'M112 -6C108 -12 104 -14 100 -16C96 -38 62 -40 48 -24C24 -28 0 -34 -24 -28C-44 -24 -56 -14 -68 -8L-68 10C-52 20 -36 30 -4 29C24 28 42 20 58 18C74 22 98 20 108 7Q114 2 112 -6Z';
  const form = trunk(shape);
  const paw = (x: number, dx: number, lag: number): Layer => ({
    shape: moved('M14 4C16 24 4 34 -10 42Q-22 50 -32 46Q-28 42 -33 38Q-26 36 -28 31C-14 28 -12 16 -12 4Z', (u, v) => [
      x + (u - v * 0.5) * dx,
      v * dx * 0.72 + 8,
    ]),
    fill: [c.side, c.back],
    pivot: [x, 14],
    turn: 24,
    beats: 2,
    lag,
    melt: [[x + 1, 6, 18]],
  });
  const fur = crease('M20 -14l-10 2M4 -6l-11 1M-14 -16l-10 3M-26 -3l-10 1M34 -4l-9 1', c, 1.2);
  return {
    wave: { head: 80, tail: -135, height: 15, length: 280, beats: 2 },
    hits: [[-96, 0, 18], ...filling(form, 0.2, 0.52, 0.82)],
    layers: [
      far(paw(44, 0.85, 0.4)),
      far(paw(-22, 1, 0)),
      { shape: band(tube([-138, 0, 1], [-112, 1, 8], [-80, 1, 12], [-50, 0, 16])), fill: [c.back, c.side] },
      fin(
        'M62 -26C46 -46 30 -50 14 -46Q24 -42 28 -36Q18 -36 12 -28C30 -30 44 -26 60 -20Z',
        { ...c, back: '#C2202E', side: '#FF5B4D' },
        { pivot: [60, -24], turn: 14, curl: 0.4, beats: 4 },
      ),
      {
        shape,
        depth: 8,
        melt: [[-70, 0, 22]],
        marks:
          hide(form, c, fur, u => 0.78 - 0.36 * u ** 4) +
          path('M56 -28C72 -26 92 -28 106 -20L102 -6C88 -2 70 -8 54 -17Z', '#E0303A'),
        over:
          path(oval(64, -32, 6), c.back, `stroke="${inkOf(c)}" stroke-width="2"`) +
          muzzle(110, -4, c) +
          eye(86, -14, 8, c, 0.7) +
          line('M104 10Q92 14 84 7', inkOf(c), 1.8),
        room: 6,
      },
      paw(-34, 1.1, 0.5),
      paw(32, 0.9, 0),
      ...(loot
        ? [{ shape: oval(-4, -40, 10), over: pouch(-4, -48, 34), room: 40, pivot: [0, -26], turn: 7, beats: 2 } satisfies Layer]
        : []),
    ],
  };
}
