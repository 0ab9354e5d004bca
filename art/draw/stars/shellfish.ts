// Small animals in armour: shrimp, lobster, crab, sea horse and scallop.
import { mix } from '../recolour.ts';
import { disc, f, group, line, path } from '../svg.ts';
import {
  bandana,
  type Coat,
  crease,
  eye,
  faint,
  fin,
  finished,
  gem,
  glow,
  inkOf,
  POLISH,
  roundEye,
  skin,
  soft,
  spots,
  trim,
} from './anatomy.ts';
import { type Figure, type Layer, type Move, RIGID } from './figure.ts';
import { across, band, type Circle, moved, oval, type Point, steps, through, trunk, tube } from './form.ts';

/**
 * Makes five small armoured animals, each as a Figure built from a coat of colours. The helpers
 * come first: this one picks the fill of hard parts, limbs() turns rows of points into tapering
 * legs or feelers, and paired() adds the mirror image of a limb, so the animals describe just one
 * side. from() writes a leg as offsets from where it leaves the body. Crab and sea horse pass
 * their figure through finished(), while the others return it as it is.
 */
const shell = (c: Coat) => (c.metal ? POLISH : [mix(c.side, c.accent, 0.35), c.side, c.back]);
/** Legs or feelers that move as one. */
const limbs = (c: Coat, radius: number, ways: Point[][], move: Move): Layer => ({
  shape: ways
    .map(way => band(tube(...way.map(([x, y], i): Circle => [x, y, radius * (1 - (0.75 * i) / (way.length - 1))]))))
    .join(''),
  fill: c.metal ? '#FFC41F' : mix(c.side, c.accent, 0.4),
  depth: 1,
  ...move,
});
/** The mirror image of a limb, for the other side of the body. */
const twin = (layer: Layer, kx: number, ky: number, lag = 0): Layer => ({
  ...layer,
  shape: moved(layer.shape, (x, y) => [x * kx, y * ky]),
  marks: group(layer.marks ?? '', `scale(${kx} ${ky})`),
  pivot: [layer.pivot![0] * kx, layer.pivot![1] * ky],
  turn: -layer.turn!,
  lag: (layer.lag ?? 0) + lag,
});
/**
 * The limb must have a pivot and a turn, because twin() reads both without a check. Shape, marks
 * and pivot are mirrored and the turn is reversed: a crab's claw with pivot [27, 3] and turn 11
 * gets a twin with [-27, 3] and -11. Over, under and melt would be copied unmirrored, so a limb
 * shouldn't carry them. The extra lag is added to the limb's own.
 */
const paired = (layer: Layer, kx: number, ky: number, lag = 0) => [layer, twin(layer, kx, ky, lag)];
const from = ([x, y]: Point, ...offsets: Point[]): Point[] => [[x, y], ...offsets.map(([dx, dy]): Point => [x + dx, y + dy])];

export function shrimp(c: Coat): Figure {
  const shape = 'M54 -8L40 -9C34 -19 18 -21 4 -19C-16 -17 -32 -6 -40 8L-33 14C-24 8 -12 7 0 10C16 14 36 12 42 0Z';
  const form = trunk(shape);
  // The rings overshoot the body a little, from -0.1 to 1.1 across, so they reach the outline on
  // both sides. They are used twice, as a broad pale stripe and as the crease on top of it.
  const rings = steps(3, 0.14, 0.52).map(u => across(form, u, -0.1, 1.1, 0.04));
  // The five legs hang from y 5, and their offsets count from that start, not from the point
  // before. The one at x 32 ends at [24, 29], the one at x -12 at [-20, 23.5], so they get longer
  // towards the head. With radius 2.6 they taper to a quarter of it, 0.65. They beat six times to
  // the body's three.
  return {
    wave: { head: 20, tail: -54, height: 6, length: 150, beats: 3 },
    hits: [
      [18, 0, 28],
      [-26, 4, 23],
    ],
    layers: [
      limbs(c, 1.3, [from([38, -10], [4, -16], [-22, -25], [-62, -20]), from([40, -10], [10, -20], [-8, -33], [-40, -34])], {
        pivot: [38, -10],
        turn: 5,
        beats: 2,
      }),
      limbs(
        c,
        2.6,
        [-12, -1, 10, 21, 32].map(x => from([x, 5], [0, 12], [-8, 20 + x / 8])),
        { pivot: [10, 2], fold: 0.35, turn: 6, beats: 6 },
      ),
      fin(
        'M-32 6C-42 2 -52 4 -58 10Q-52 14 -55 21Q-48 22 -46 30C-38 26 -32 20 -30 12Z',
        trim(c),
        { pivot: [-34, 10], turn: 20, beats: 3, lag: 0.5 },
        { rays: 5 },
      ),
      {
        shape,
        depth: 4,
        room: 4,
        marks: skin(form, c, line(rings.join(''), c.belly, 4.5, faint(0.8)) + crease(rings.join(''), c)),
        over: roundEye(30, -9, 7.5, c) + line('M39 3Q35 7 30 5', inkOf(c), 1.8),
      },
    ],
  };
}

/** A lobster, seen from above. */
export function lobster(c: Coat, thief = false): Figure {
  const shape = 'M34 0C28 -12 14 -15 0 -14C-14 -13 -30 -10 -40 -6L-40 6C-30 10 -14 13 0 14C14 15 28 12 34 0Z';
  const form = trunk(shape);
  // Only the claw at negative y is drawn. Its twin gets no extra lag, so both claws open out
  // together, whereas the legs of the two sides are 0.5 apart.
  const claw: Layer = {
    shape:
      'M8 -10C8 -20 12 -26 18 -28C20 -42 44 -46 60 -30C52 -32 46 -31 40 -27C46 -24 52 -23 57 -24C48 -12 30 -14 23 -21Q17 -18 16 -9Z',
    fill: shell(c),
    marks: line('M25 -32Q34 -40 48 -36', '#fff', 2.2, faint(0.7)) + crease('M18 -28L23 -21', c),
    depth: 3,
    pivot: [12, -10],
    turn: 10,
    beats: 2,
  };
  // The end offset depends on x: -20.3 for the front leg at x 4 and -15 for the last one at x -12,
  // so the legs get shorter towards the tail.
  const legs = limbs(
    c,
    2.5,
    [4, -4, -12].map(x => from([x, -9], [-3, -12], [-14, -19 - x / 3])),
    { pivot: [-4, -8], turn: 14, beats: 4 },
  );
  // One eye above the midline; the body layer mirrors it with scale(1 -1) for the other side. A
  // thief also gets a bandana among the marks.
  const look = thief ? eye(23, -7, 5, c) : roundEye(24, -7, 5.2, c);
  // The feelers in under end at x 52, which is 18 beyond the nose at 34. With half their stroke
  // that makes about 20, and the room of 22 has to cover it.
  return {
    wave: { head: 0, tail: -56, height: 5, length: 130, beats: 2 },
    hits: [
      [30, 0, 35],
      [-8, 0, 24],
      [-40, 0, 18],
    ],
    layers: [
      ...paired(legs, 1, -1, 0.5),
      ...paired(claw, 1, -1),
      fin(
        'M-36 -5C-42 -14 -50 -18 -56 -15Q-54 -8 -59 -5Q-61 0 -59 5Q-54 8 -56 15C-50 18 -42 14 -36 5Z',
        trim(c),
        { pivot: [-38, 0], fold: 0.25 },
        { rays: 6 },
      ),
      {
        shape,
        fill: shell(c),
        room: 22,
        under:
          line('M30 -2Q42 -4 52 -11M30 2Q42 4 52 11', inkOf(c), 3.6) + line('M30 -2Q42 -4 52 -11M30 2Q42 4 52 11', c.accent, 1.4),
        marks:
          crease(
            steps(4, 0.1, 0.52)
              .map(u => across(form, u, -0.1, 1.1, 0.04))
              .join(''),
            c,
          ) +
          line('M-30 -4Q-8 -9 12 -8', '#fff', 2.2, faint(0.6)) +
          (thief ? bandana(12) : ''),
        over: look + group(look, 'scale(1 -1)'),
      },
    ],
  };
}

/** A crab from the front, as it runs sideways. */
export function crab(c: Coat): Figure {
  const shape = 'M-33 4C-31 -10 -16 -15 0 -15C16 -15 31 -10 33 4C31 20 16 28 0 28C-16 28 -31 20 -33 4Z';
  // Draws the legs of the right side and mirrors them to the left, half a lag later. The first
  // call has two legs a side and the second one, so the crab runs on six, and the second group
  // starts 0.5 after the first.
  const legs = (lag: number, ...ways: Point[][]) =>
    paired(limbs(c, 4.2, ways, { pivot: [22, 12], turn: 13, beats: 5, lag }), -1, 1, 0.5);
  const claw: Layer = {
    shape:
      'M24 0C32 -4 34 -8 34 -13C20 -20 20 -38 32 -46C31 -38 33 -33 37 -29C41 -34 42 -39 41 -45C56 -36 54 -18 42 -13C42 -4 38 4 28 8Z',
    fill: shell(c),
    marks: line('M28 -24Q25 -31 28 -38', '#fff', 2.2, faint(0.7)) + crease('M34 -13L42 -13', c),
    depth: 3,
    pivot: [27, 3],
    turn: 11,
    beats: 2,
  };
  // Stroked twice, 8 wide in ink and then 4 wide in colour, which leaves an outline of 2. The
  // stalks end at y -20, behind the eyes centred at y -22, whose tops need most of the room of 16
  // above the shell.
  const stalks = 'M-9 -10L-10 -20M9 -10L10 -20';
  return finished(c, shape, {
    wave: RIGID,
    hits: [
      [-18, 0, 32],
      [18, 0, 32],
    ],
    layers: [
      ...legs(0, from([26, 8], [18, 0], [26, 14]), from([16, 20], [12, 8], [13, 21])),
      ...legs(0.5, from([22, 15], [17, 5], [21, 20])),
      ...paired(claw, -1, 1, 0.3),
      {
        shape,
        depth: 6,
        room: 16,
        under: line(stalks, inkOf(c), 8) + line(stalks, c.side, 4),
        fill: shell(c),
        marks:
          path('M-34 8Q0 30 34 8V30H-34Z', c.belly) +
          spots(trunk(shape), c.belly, 7, 2.2, [0.2, 0.4], 0.92) +
          line('M-24 -4Q-18 -10 -6 -11', '#fff', 2.4, faint(0.8)),
        over:
          roundEye(-10, -22, 7.5, c) +
          roundEye(10, -22, 7.5, c) +
          line('M-8 7Q0 14 8 7', inkOf(c), 2.2) +
          (c.metal ? gem(0, -4, 3.4, 'url(#dome)') : ''),
      },
    ],
  });
}

export function seaHorse(c: Coat): Figure {
  const torso = tube([-6, 24, 6], [-1, 12, 12], [1, -2, 14], [-4, -16, 9], [-3, -30, 8]);
  // Begins at [-4, 18], inside the lower end of the torso, which is listed later and covers the
  // joint. The same point is the pivot, so the curl swings without coming away from the body.
  const tail = tube([-4, 18, 8], [-10, 32, 6], [-8, 46, 4.6], [4, 50, 3.6], [10, 42, 2.8], [4, 36, 2], [0, 41, 1]);
  const head = 'M-14 -32C-14 -46 2 -50 10 -42C14 -38 20 -36 29 -38Q33 -32 30 -25C20 -28 14 -26 8 -22C-2 -16 -14 -22 -14 -32Z';
  const ridges = (form: typeof torso, n: number) =>
    crease(
      steps(n, 0.1, 0.8)
        .map(u => across(form, u, 0, 1, 0.02))
        .join(''),
      c,
      1.2,
    );
  // Shared by the crest and the head, so that they nod as one piece about the neck. Giving one of
  // them other values would pull them apart.
  const nod = { pivot: [-3, -22] as Point, turn: 6, beats: 2 };
  // No single outline holds torso, tail and head, so finished() gets a plain oval about the size
  // of the animal instead.
  return finished(c, oval(0, 0, 26, 42), {
    wave: RIGID,
    hits: [
      [6, -30, 23],
      [-2, 0, 25],
      [-2, 32, 21],
    ],
    layers: [
      fin(
        'M-8 -6C-16 -14 -26 -16 -31 -10Q-28 -4 -33 1Q-28 6 -29 13C-22 17 -14 14 -6 10Z',
        trim(c),
        { pivot: [-8, 2], turn: 16, fold: 0.2, beats: 6 },
        { rays: 7 },
      ),
      { shape: band(tail), fill: shell(c), marks: ridges(tail, 8), depth: 2, pivot: [-4, 18], turn: 14, beats: 2, lag: 0.3 },
      {
        shape: band(torso),
        fill: c.metal ? POLISH : c.side,
        marks: path(band(torso, 0.55, 1.2), c.belly) + ridges(torso, 6),
        melt: [[-7, 26, 11]],
      },
      fin('M-12 -24L-23 -28L-16 -34L-23 -43L-12 -43L-12 -54L-3 -47L3 -55L6 -42Z', trim(c), nod, { rays: 0, depth: 1 }),
      { shape: head, fill: shell(c), depth: 3, melt: [[-5, -17, 9]], over: roundEye(2, -34, 7, c), ...nod },
    ],
  });
}

/** A scallop that opens and shuts over its pearl. */
export function scallop(c: Coat): Figure {
  // Points on half an ellipse, from the left end of the hinge line at y 10 to the right end. A
  // positive height arches up and a negative one down: 54 reaches about y -43, -32 about y 41.
  // That lets both shells use the same code.
  const rim = (height: number) => steps(7, Math.PI, 0).map((a): Point => [48 * Math.cos(a), 10 - height * Math.sin(a)]);
  const fan = (height: number) => {
    // Because of slice(1), points[i] is the point before [x, y]. The control point of a lobe is
    // their midpoint pushed outwards, by 18% in x and 20% from the hinge line in y, which makes
    // the edge bulge between the points.
    const points = rim(height);
    const lobes = points
      .slice(1)
      .map(([x, y], i) => `Q${f((x + points[i][0]) * 0.59)} ${10 + ((y + points[i][1]) / 2 - 10) * 1.2} ${x} ${y}`);
    // The path has to start at [-48, 10], the first rim point, since the lobes begin with the
    // second.
    return `M-48 10${lobes.join('')}Q0 ${height > 0 ? 26 : 22} -48 10Z`;
  };
  // The hinge is where the ribs would meet. For the lower shell it is at y 50, below the rim, so
  // those ribs spread upwards and outwards.
  const ribs = (height: number, hinge: Point) =>
    crease(
      rim(height)
        .map(tip => through([hinge, tip]))
        .join(''),
      c,
    );
  // The raised shell comes first, then the inside, the glow and the pearl, and the lower shell
  // last, so it hides the foot of the pearl. Of these layers only the raised shell folds, about a
  // pivot near the hinge line.
  return {
    wave: RIGID,
    hits: [[0, 0, 46]],
    layers: [
      {
        shape: fan(54),
        fill: [c.side, c.belly, c.accent],
        marks: ribs(54, [0, 18]) + line(fan(54), c.side, 9),
        pivot: [0, 14],
        fold: 0.4,
      },
      { shape: oval(0, 13, 45, 11), fill: [c.back, '#FF9AB4'], depth: 1 },
      glow(0, 0, 44, '#FFF0B0'),
      { shape: oval(0, 2, 16), fill: ['#fff', '#FFF0FA', '#B8D4FF'], marks: soft(disc(-5, -4, 5, '#fff'), 1) },
      { shape: fan(-32), fill: shell(c), marks: ribs(-32, [0, 50]) + path('M-48 10Q0 22 48 10Q0 30 -48 10Z', c.belly), depth: 5 },
    ],
  };
}
