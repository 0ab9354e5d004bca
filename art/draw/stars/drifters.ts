// Jellyfish, squid and the small octopus, whose arms trail behind them.
import { mix } from '../recolour.ts';
import { disc, group, line } from '../svg.ts';
import { aura, bandana, type Coat, eye, faint, fin, inkOf, roundEye, skin, soft, spots, trim } from './anatomy.ts';
import type { Figure, Layer } from './figure.ts';
import { band, type Circle, steps, trunk, tube } from './form.ts';

/**
 * `root` and `tip` are heights (y), and `length` runs to the left. `radius` holds at the root and
 * shrinks to 22% of it at the tip.
 */
type Arm = [root: number, tip: number, length: number, radius: number];
/** Arms that begin at `x`. They open and close together while they swing. */
function arms(x: number, list: Arm[], fill: string | string[], lag: number, suckers = ''): Layer {
  // The wobble is multiplied by t, so the root stays exactly where it was set, and `k` makes
  // neighbours bend differently. With x = 12 and a first arm of [-11, -14, 62, 6], t = 0 gives 12,
  // -11 with radius 6, and t = 1 gives -50, about -11, with radius 1.32.
  const forms = list.map(([root, tip, length, radius], k) =>
    tube(
      ...steps(5).map(
        (t): Circle => [x - length * t, root + (tip - root) * t + 4.5 * t * Math.sin(t * 7 + k * 2.4), radius * (1 - 0.78 * t)],
      ),
    ),
  );
  // An empty `suckers` means no dots. Otherwise they keep to the middle of the arm, between 0.25
  // and 0.75.
  const dots = suckers ? forms.flatMap(form => steps(4, 0.25, 0.75).map(u => disc(...form(u, 0.35), 1.2, suckers))) : [];
  // The arms of one call become a single layer with one gradient, pivot and lag. Arms that should
  // move at another time need a second call, as the animals below do for their back and front
  // rows.
  return {
    shape: forms.map(form => band(form)).join(''),
    fill,
    marks: dots.join(''),
    depth: 1.5,
    pivot: [x, 0],
    fold: 0.3,
    beats: 2,
    lag,
  };
}
/**
 * The wave starts near the roots of the arms, so the body in front stays almost still while the
 * arms carry the motion.
 */
const TRAILING = { head: 6, tail: -56, height: 6, length: 80, beats: 2 };

/**
 * The arms start at x = 12, inside the bell, which is painted last and hides their roots. The bell
 * folds about its crown without lag, and the arms follow at the same beat with lags of 0.15 and
 * 0.25.
 */
export function jellyfish(c: Coat): Figure {
  // The five Q curves at the end are the scalloped rim, at the rear because the animal faces
  // right.
  const shape = 'M10 -32C34 -36 50 -18 50 0C50 18 34 36 10 32Q2 27 8 20Q0 14 7 7Q0 0 7 -7Q0 -14 8 -20Q2 -27 10 -32Z';
  return {
    wave: TRAILING,
    climb: 65,
    hits: [
      [24, 0, 33],
      [-20, 0, 27],
    ],
    layers: [
      aura(shape, c.side),
      arms(
        12,
        [
          [-24, -28, 52, 1.8],
          [24, 28, 52, 1.8],
          [0, 0, 70, 2],
        ],
        c.accent,
        0.25,
      ),
      arms(
        12,
        [
          [-11, -14, 62, 6],
          [11, 14, 58, 6],
        ],
        [c.belly, c.side, c.belly],
        0.15,
      ),
      {
        shape,
        fill: [c.side, c.side, c.back],
        depth: 5,
        marks:
          soft(disc(28, -3, 17, c.belly, faint(0.9)), 4) +
          line('M12 -32Q5 0 12 32', c.belly, 9) +
          line('M16 -20Q34 -18 46 -4M16 20Q34 18 46 4M15 -7Q32 -7 46 -1M15 7Q32 7 46 1', c.back, 1.5, faint(0.45)) +
          line('M24 -27Q37 -24 43 -12', '#fff', 3.4, faint(0.9)),
        pivot: [46, 0],
        fold: 0.2,
        beats: 2,
      },
    ],
  };
}

/** A squid from above. It swims with the tip of its mantle in front. */
export function squid(c: Coat, thief = false): Figure {
  // Symmetrical about y = 0, which the mirrored eye in `over` relies on. The notch at x = 0 parts
  // mantle and head.
  const shape = 'M56 0C44 -10 24 -17 4 -16L0 -13C-6 -17 -16 -14 -18 -8L-18 8C-16 14 -6 17 0 13L4 16C24 17 44 10 56 0Z';
  const form = trunk(shape);
  // Only the upper eye is built here; `scale(1 -1)` adds the lower one. A thief gets the other
  // kind of eye, and a bandana in place of the collar line.
  const look = thief ? eye(-7, -9, 6.2, c) : roundEye(-7, -9, 6.8, c);
  // The arms begin at x = -12, so the wave's `head` moves back to -8. Spreading `TRAILING` makes a
  // copy and leaves the shared wave unchanged for the other animals.
  return {
    wave: { ...TRAILING, head: -8 },
    climb: 45,
    hits: [
      [30, 0, 25],
      [-4, 0, 24],
      [-36, 0, 23],
    ],
    layers: [
      arms(
        -12,
        [
          [-9, -27, 46, 4],
          [9, 27, 46, 4],
        ],
        mix(c.side, c.back, 0.4),
        0.25,
      ),
      arms(
        -12,
        [
          [-6, -13, 38, 4.6],
          [0, 0, 44, 4.6],
          [6, 13, 38, 4.6],
        ],
        c.side,
        0.1,
        c.belly,
      ),
      fin(
        'M58 0C52 -12 40 -26 28 -29C24 -20 20 -12 16 0C20 12 24 20 28 29C40 26 52 12 58 0Z',
        trim(c),
        { pivot: [36, 0], fold: 0.3, beats: 4 },
        { rays: 12 },
      ),
      {
        shape,
        room: 4,
        melt: [[-22, 0, 12]],
        fill: [c.belly, c.side, c.side, c.back],
        marks:
          spots(form, c.back, 16, 1.8, [0.25, 0.8], 0.9) +
          line('M10 -10Q28 -10 42 -4', '#fff', 2.4, faint(0.8)) +
          (thief ? bandana(8) : line('M3 -15Q-1 0 3 15', c.back, 1.8)),
        over: look + group(look, 'scale(1 -1)'),
      },
    ],
  };
}

/**
 * Three darker arms lie behind four lighter ones with suckers, and the body covers the roots of
 * both rows. Its rear edge melts, so no contour cuts across the arms.
 */
export function littleOctopus(c: Coat): Figure {
  const shape = 'M-6 -14C2 -20 8 -31 25 -30C42 -29 52 -15 51 0C50 16 38 26 22 25C10 24 4 19 -6 18Q-12 2 -6 -14Z';
  const form = trunk(shape);
  return {
    wave: TRAILING,
    climb: 20,
    hits: [
      [22, -2, 32],
      [-24, 2, 29],
    ],
    layers: [
      arms(
        12,
        [
          [-4, -19, 66, 7],
          [2, 4, 70, 7],
          [6, 24, 64, 7],
        ],
        mix(c.side, c.back, 0.65),
        0.3,
      ),
      arms(
        12,
        [
          [-6, -33, 54, 8],
          [-1, -8, 64, 8],
          [4, 14, 62, 8],
          [8, 36, 50, 8],
        ],
        c.side,
        0.1,
        c.belly,
      ),
      {
        shape,
        depth: 6,
        melt: [[-10, 2, 18]],
        marks: skin(form, c, spots(form, c.accent, 6, 2.6, [0.12, 0.3], 0.7), 0.86),
        over: roundEye(20, 0, 8.5, c) + roundEye(39, -1, 7, c) + line('M25 14Q31 19 37 13', inkOf(c), 2),
        pivot: [0, 0],
        pulse: 0.04,
        beats: 2,
      },
    ],
  };
}
