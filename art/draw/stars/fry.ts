// The small fish: six body shapes in several colours, and fish that carry something.
import { C } from '../colours.ts';
import { mix } from '../recolour.ts';
import { disc, group, line, path, spark } from '../svg.ts';
import {
  aura,
  type Coat,
  crease,
  edged,
  eye,
  fin,
  finished,
  glow,
  inkOf,
  POLISH,
  roundEye,
  scales,
  skin,
  soft,
  spots,
  trim,
} from './anatomy.ts';
import { type Figure, type Layer, RIGID } from './figure.ts';
import { across, band, type Circle, type Form, moved, oval, type Point, steps, streak, through, trunk, tube } from './form.ts';

type Build = {
  body: string;
  /** The fins of back and belly. */
  fins: string;
  tail: string;
  /** Where the tail and the side fin begin. */
  root: number;
  flipper: Point;
  eye: Circle;
  mouth: string;
  hits: Circle[];
  pattern(form: Form, c: Coat): string;
};

const FLIPPER = 'M4 -2C-4 -3 -12 -4 -19 -2C-19 5 -15 11 -9 13C-5 9 0 5 4 3Z';
const flipper = (c: Coat, [px, py]: Point) =>
  fin(
    moved(FLIPPER, (x, y) => [x + px, y + py]),
    trim(c),
    { pivot: [px, py], turn: 22, beats: 4, lag: 0.3 },
    { rays: 5, depth: 1, melt: [[px + 5, py, 11]] },
  );

const swimmer =
  (build: Build) =>
  (c: Coat, sign = ''): Figure => {
    const { body, root, hits } = build;
    const form = trunk(body);
    return finished(c, body, {
      wave: { head: 34, tail: -56, height: 5, length: 170, beats: 3 },
      hits,
      layers: [
        fin(build.fins, trim(c), { pivot: [6, 0], fold: 0.1, beats: 3 }, { rays: 14, depth: 2 }),
        fin(build.tail, trim(c), { pivot: [root + 4, 0], turn: 15, beats: 3, lag: 0.55 }, { rays: 7, depth: 2 }),
        {
          shape: body,
          depth: 5,
          marks: skin(form, c, build.pattern(form, c)),
          over: sign + roundEye(...build.eye, c) + line(build.mouth, inkOf(c), 2),
        },
        ...(sign ? [] : [flipper(c, build.flipper)]),
      ],
    });
  };

const bars = (form: Form, places: number[], colour: string, width: number, lower = 1.1) =>
  line(places.map(u => across(form, u, -0.1, lower, 0.04)).join(''), colour, width);

export const minnow = swimmer({
  body: 'M49 1C40 -14 14 -20 -6 -16C-18 -13 -26 -8 -34 -3L-34 3C-25 9 -15 16 4 17C24 18 41 13 49 1Z',
  fins: 'M18 -14C12 -26 0 -30 -12 -29C-10 -22 -14 -16 -22 -6ZM8 12C4 22 -4 26 -13 26C-11 20 -13 14 -18 8Z',
  tail: 'M-28 -3C-36 -10 -42 -19 -54 -21C-51 -12 -48 -5 -45 0C-48 5 -51 12 -54 21C-42 19 -36 10 -28 3Z',
  root: -32,
  flipper: [17, 6],
  eye: [32, -3, 6.5],
  mouth: 'M47 4Q43 7 39 6',
  hits: [
    [-30, 0, 16],
    [0, 0, 21],
    [30, 0, 17],
  ],
  pattern: (form, c) => path(streak(form, 0.45, 0.2, 0, 0.72), c.accent),
});

export const tang = swimmer({
  body: 'M49 3C44 -4 40 -26 10 -28C-12 -28 -24 -14 -33 -4L-33 4C-24 14 -12 27 10 27C32 27 42 14 49 3Z',
  fins: 'M28 -20C16 -40 -12 -42 -30 -26L-22 -6ZM20 22C10 38 -14 38 -29 25L-22 6Z',
  tail: 'M-27 -4C-36 -12 -44 -21 -55 -23C-48 -10 -48 10 -55 23C-44 21 -36 12 -27 4Z',
  root: -31,
  flipper: [14, 8],
  eye: [29, -6, 8],
  mouth: 'M47 6Q43 10 38 8',
  hits: [
    [12, 0, 33],
    [-28, 0, 22],
  ],
  pattern: (form, c) => path(streak(form, 0.36, 0.34, 0, 0.66), c.back) + path(streak(form, 0.38, 0.14, 0.2, 0.54), c.accent),
});

export const clown = swimmer({
  body: 'M48 2C46 -16 28 -27 6 -26C-12 -25 -24 -15 -33 -7L-33 7C-24 15 -12 25 8 25C30 25 46 16 48 2Z',
  fins: 'M24 -20C20 -38 2 -38 -4 -28C-12 -38 -28 -30 -26 -10ZM22 20C20 36 6 38 2 22ZM-4 20C-10 34 -26 30 -24 10Z',
  tail: 'M-27 -6C-34 -14 -44 -22 -51 -16C-56 -8 -56 8 -51 16C-44 22 -34 14 -27 6Z',
  root: -31,
  flipper: [10, 7],
  eye: [33, -6, 7.5],
  mouth: 'M46 8Q41 13 35 9',
  hits: [
    [14, 0, 31],
    [-28, 0, 22],
  ],
  pattern: (form, c) => bars(form, [0.1, 0.38, 0.68], inkOf(c), 11) + bars(form, [0.1, 0.38, 0.68], '#fff', 7.5),
});

export const veiltail = swimmer({
  body: 'M49 3C48 -16 32 -27 14 -26C-2 -25 -12 -14 -19 -5L-19 5C-12 16 -2 26 16 26C34 26 47 17 49 3Z',
  fins: 'M28 -20C22 -40 0 -44 -14 -36C-8 -28 -12 -20 -12 -10ZM26 20C22 36 10 42 0 42C4 34 4 28 2 18Z',
  tail: 'M-12 -4C-20 -24 -38 -38 -56 -32C-48 -24 -56 -16 -52 -8Q-46 -3 -40 0Q-50 4 -54 12C-56 20 -46 24 -52 34C-34 38 -20 22 -12 4Z',
  root: -17,
  flipper: [19, 11],
  eye: [33, -5, 8.5],
  mouth: 'M47 10Q42 14 37 11',
  hits: [
    [16, 0, 33],
    [-30, 0, 27],
  ],
  pattern: (form, c) => (c.metal ? '' : scales(form, c, 4, 3, [0.14, 0.58], [0.08, 0.66])),
});

export const butterfly = swimmer({
  body: 'M51 6C44 2 40 -2 37 -10C30 -28 14 -34 -2 -33C-20 -31 -28 -16 -34 -4L-34 4C-28 16 -18 32 2 32C20 32 32 22 38 14Q46 13 51 6Z',
  fins: 'M24 -24C14 -46 -14 -50 -40 -40C-32 -32 -36 -20 -28 -8ZM14 26C2 44 -22 44 -36 32C-32 24 -34 16 -26 8Z',
  tail: 'M-28 -4C-36 -10 -44 -16 -52 -17C-55 -6 -55 6 -52 17C-44 16 -36 10 -28 4Z',
  root: -32,
  flipper: [12, 10],
  eye: [26, -5, 7.5],
  mouth: 'M49 7L42 8',
  hits: [[0, 0, 42]],
  pattern: (form, c) =>
    bars(form, [0.2, 0.35, 0.5], c.metal ? '#fff' : c.accent, 5, 0.56) +
    bars(form, [0.73], c.metal ? '#9A4200' : mix(c.back, C.ink, 0.5), 9),
});

export const angel = swimmer({
  body: 'M47 2C34 -14 16 -30 -4 -29C-20 -27 -27 -12 -31 -4L-31 4C-27 12 -20 27 -4 29C16 30 36 16 47 2Z',
  fins: 'M20 -20C8 -40 -16 -52 -42 -54C-28 -42 -24 -26 -26 -8ZM18 20C6 40 -16 52 -42 54C-28 42 -24 26 -26 8Z',
  tail: 'M-25 -4C-34 -10 -42 -20 -54 -23C-47 -10 -47 10 -54 23C-42 20 -34 10 -25 4Z',
  root: -29,
  flipper: [12, 6],
  eye: [28, -3, 6.5],
  mouth: 'M44 5Q41 8 37 7',
  hits: [[-2, 0, 44]],
  pattern: (form, c) => bars(form, [0.16, 0.39, 0.61], c.metal ? '#9A4200' : mix(c.back, C.ink, 0.75), 6.5),
});

const BALL = oval(6, 0, 37, 34);
const spines = (length: number) =>
  `${through(steps(32, 0, Math.PI * 2).map((a, i) => [6 + (i % 2 ? 36 + length : 33) * Math.cos(a), (i % 2 ? 33 + length : 30) * Math.sin(a)]))}Z`;
const ball = (c: Coat, fill: string[], body: Pick<Layer, 'marks' | 'over'>): Figure => ({
  wave: RIGID,
  hits: [[2, 0, 44]],
  layers: [
    fin(
      'M-26 -4C-36 -10 -46 -20 -54 -15C-58 -6 -58 6 -54 15C-46 20 -36 10 -26 4Z',
      trim(c),
      { pivot: [-28, 0], turn: 18, beats: 4 },
      { rays: 6 },
    ),
    { shape: spines(11), fill, depth: 1, pivot: [6, 0], pulse: 0.07 },
    { shape: BALL, depth: 8, room: 6, pivot: [6, 0], pulse: 0.035, ...body },
    flipper(c, [2, 10]),
  ],
});

export function puffer(c: Coat): Figure {
  const form = trunk(BALL);
  const prickles = line('M-12 19l-3 4M2 25l-2 5M16 23l0 5M27 19l2 4', mix(c.belly, c.back, 0.55), 2);
  return finished(
    c,
    BALL,
    ball(c, c.metal ? POLISH : [c.accent, c.belly], {
      marks: skin(form, c, (c.metal ? '' : spots(form, mix(c.back, C.ink, 0.4), 9, 3, [0.12, 0.48], 0.6)) + prickles),
      over: roundEye(24, -9, 10, c) + path(oval(42, 7, 5, 5.5), '#FF8A8A', edged(inkOf(c), 1.8)) + disc(43, 7, 1.8, inkOf(c)),
    }),
  );
}

/** A puffer of iron, its fuse alight. */
export function bombFish(c: Coat): Figure {
  const form = trunk(BALL);
  const belt = across(form, 0.36, -0.1, 1.1, 0.1);
  const rivets = steps(4, 0.1, 0.9).map(v =>
    disc(...form(0.36 - 0.1 * Math.sin(((v + 0.1) / 1.2) * Math.PI), v), 1.7, '#FFF3A8'),
  );
  const mine = ball(c, ['#FFE866', '#FF4A2E'], {
    marks: skin(form, c, line(belt, C.ink, 12) + line(belt, '#F0382E', 9) + rivets.join('')),
    over:
      eye(24, -8, 10, c) +
      path('M22 13Q33 15 42 8Q40 22 30 22Q24 20 22 13Z', '#fff', edged()) +
      line('M29 14v7M35 13v7', C.ink, 1.2),
  });
  return {
    ...mine,
    layers: [
      aura(BALL, '#FF4A2E'),
      ...mine.layers,
      { shape: band(tube([2, -38, 2], [-2, -50, 2], [-12, -54, 2], [-20, -50, 2])), fill: '#F0D8A0', depth: 1 },
      { shape: 'M-7 -31L-7 -42L11 -43L12 -32Q2 -29 -7 -31Z', fill: POLISH, depth: 1 },
      { ...glow(-22, -50, 24, '#FFB02E'), beats: 6, pulse: 0.3 },
    ],
  };
}

const lit = (figure: Figure, colour: string, ...front: Layer[]): Figure => ({
  ...figure,
  layers: [aura(oval(2, 0, 42, 28), colour), ...figure.layers, ...front],
});
const flicker = (over: string, [x, y, r]: Circle, lag: number): Layer => ({
  shape: oval(x, y, r),
  light: true,
  over: group(over, `translate(${x} ${y})`),
  pivot: [x, y],
  slide: [-14, y * 0.2],
  beats: 3,
  lag,
});

export function boltFish(c: Coat): Figure {
  const bolt = path('M12 -23L-18 3L-4 4L-12 23L18 -5L4 -6Z', '#FFF04A', edged());
  const zigzag = 'M-18 2L-8 -7L-3 5L6 -6L10 3L18 -3';
  const arc = soft(line(zigzag, '#5FE8FF', 6)) + line(zigzag, '#fff', 2.4);
  return lit(tang(c, bolt), '#7CF0FF', flicker(arc, [14, -38, 24], 0), flicker(arc, [0, 38, 24], 0.5));
}

export function iceFish(c: Coat): Figure {
  const arms = steps(5, 0, 300).map(turn => group(path('M0 0V-15M-4 -13L0 -9L4 -13'), `rotate(${turn})`));
  const flake = (colour: string, width: number) =>
    group(arms.join(''), 'translate(7 2)', `${edged(colour, width)} stroke-linecap="round"`);
  const frost = spark(0, 0, 13);
  return lit(
    veiltail(c, flake('#1258B8', 5.4) + flake('#fff', 2.6)),
    '#A8F0FF',
    flicker(frost, [8, -32, 14], 0),
    flicker(frost, [-20, 26, 14], 0.5),
  );
}

/** Carries a paper lantern, from which the riddle hangs. */
export function riddleFish(c: Coat): Figure {
  const fish = veiltail(c);
  const swing = { pivot: [58, -46] as Point, turn: 10, beats: 2 };
  return {
    ...fish,
    hits: [...fish.hits, [58, -26, 18]],
    layers: [
      glow(58, -26, 36, '#FFB02E'),
      { shape: band(tube([28, -20, 2], [32, -42, 1.6], [46, -52, 1.3], [58, -46, 1])), fill: POLISH, depth: 1 },
      ...fish.layers,
      {
        shape: 'M54 -14L62 -14L63 10L58 6L53 10Z',
        fill: '#FFF4D6',
        depth: 1,
        marks: line('M58 -8v3M58 -2v3', '#C2202E', 2),
        ...swing,
      },
      {
        shape: oval(58, -28, 16, 14),
        fill: ['#FF8A4A', '#F0282E'],
        room: 4,
        marks:
          soft(disc(58, -28, 8, '#FFE866'), 4) +
          crease('M58 -42V-14M55 -42Q42 -28 55 -14M61 -42Q74 -28 61 -14', { ...c, back: '#C2202E' }, 1),
        over: path('M51 -45h14v5h-14ZM51 -16h14v5h-14Z', '#FFC93C', edged(C.ink, 1.3)),
        ...swing,
      },
    ],
  };
}
