// Turtles and the crocodile.
import { mix } from '../recolour.ts';
import { disc, group, line, path } from '../svg.ts';
import {
  type Coat,
  crease,
  edged,
  eye,
  faint,
  far,
  finished,
  gem,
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
import { across, along, between, filling, mirrored, moved, type Point, steps, through, trace, trunk } from './form.ts';

/** One plate of a shell: a low pyramid, lit from above. */
function plate(corners: Point[], [dark, mid, light]: string[], ink: string): string {
  // The mean of the corners, not the centre of the area: a corner that is listed twice pulls it
  // closer.
  const middle = corners.reduce<Point>((sum, [x, y]) => [sum[0] + x / corners.length, sum[1] + y / corners.length], [0, 0]);
  // The corners move 42% of the way to the middle. What they enclose stays flat in the base
  // colour, and the slopes lie between the two outlines.
  const top = corners.map(corner => between(corner, middle, 0.42));
  const facets = corners.map((a, i) => {
    // The remainder leads from the last corner back to the first, which closes the ring of slopes.
    const next = (i + 1) % corners.length;
    const [x, y] = between(a, corners[next], 0.5);
    // 1 for a slope that faces up and slightly left, -1 for the opposite one. A slope facing
    // straight up has the angle -1.57 and gets cos(0.33), about 0.95; one facing right gets
    // cos(1.9), about -0.32.
    const lit = Math.cos(Math.atan2(y - middle[1], x - middle[0]) + 1.9);
    // The sign picks the light or the dark colour and the size tells how much of it to mix in, so
    // the slope facing up is 85% light and the right one 29% dark.
    return path(`${through([a, corners[next], top[next], top[i]])}Z`, mix(mid, lit > 0 ? light : dark, Math.abs(lit) * 0.9));
  });
  return path(`${through(corners)}Z`, mix(mid, light, 0.25)) + facets.join('') + line(`${through(corners)}Z`, ink, 1.8);
}

/** Seen from above. `shell` is dark, middle and light. */
export function turtle(c: Coat, shell: string[], spiked = false): Figure {
  const shape = 'M62 0C62 -36 30 -58 -8 -57C-44 -56 -72 -30 -84 0C-72 30 -44 56 -8 57C30 58 62 36 62 0Z';
  // Metal is tested first, so a golden turtle has brown seams even when it is spiked.
  const seam = c.metal ? '#7A3400' : spiked ? c.accent : mix(shell[0], '#000', 0.3);
  // Three six-sided plates along the spine. The angles stop at 300 because 360 would repeat the
  // first corner. Centres are 39 apart and a plate is about 38 wide, so neighbours almost touch.
  const ridge = [-50, -11, 28].map(x =>
    steps(5, 0, 300).map((a): Point => [x + 22 * Math.sin((a * Math.PI) / 180), 21 * Math.cos((a * Math.PI) / 180)]),
  );
  // Plates of one side only; mirrored() supplies the other. Their inner corners, such as [-50,
  // -21] and [-11, -21], are the tops of the spine plates, so both have to change together.
  const flank = [
    'M-72 -12L-50 -21L-31 -11L-31 -11L-44 -40L-58 -29',
    'M-50 -21L-31 -11L-11 -21L-10 -47L-44 -40',
    'M-11 -21L9 -11L28 -21L30 -40L-10 -47',
    'M28 -21L47 -11L52 -14L44 -30L30 -40',
  ];
  const plates = [...flank, ...flank.map(mirrored)].map(trace).concat(ridge);
  const rim = trace(shape).filter((_, i) => i % 3 === 1);
  // A triangle on each rim point, with its base inside the shell and its tip outside. For [0, -57]
  // the base runs from x 8 to -8 at y -51 and the tip is at [-6, -71]; the -6 leans the spikes
  // towards the tail.
  const spikes = rim.map(
    ([x, y]) =>
      `${through([
        [x * 0.9 - y * 0.14, y * 0.9 + x * 0.14],
        [x * 1.2 - 6, y * 1.24],
        [x * 0.9 + y * 0.14, y * 0.9 - x * 0.14],
      ])}Z`,
  );
  const skin = c.metal ? POLISH : [c.side, c.back];
  // Takes the flipper at negative y and returns it with its mirror image. Pivot and turn change
  // sign for the second, while the lag is the same, so the two stroke together.
  const flipper = (d: string, [x, y]: Point, turn: number, lag: number): Layer[] =>
    [1, -1].map(k => {
      const own = k > 0 ? d : mirrored(d);
      const marks = spots(trunk(own), c.metal ? '#8A3C00' : c.belly, 15, 3.2, [0.15, 0.8], 0.92);
      return { shape: own, fill: skin, marks, pivot: [x, y * k], turn: turn * k, curl: 0.12, beats: 2, lag };
    });
  const head = 'M48 -15C62 -14 70 -22 88 -21C104 -20 114 -10 120 0C114 10 104 20 88 21C70 22 62 14 48 15Z';
  const look = eye(97, -12, 6.5, c, spiked || c.metal ? 1 : 0.4);
  return finished(c, shape, {
    wave: { head: 0, tail: -100, height: 0, length: 300, beats: 2 },
    hits: [
      [4, 0, 60],
      [-44, 0, 42],
      [90, 0, 26],
    ],
    layers: [
      ...flipper('M52 -22C70 -56 54 -92 -14 -112C-2 -94 16 -78 20 -62C22 -52 20 -44 18 -34Z', [36, -34], 24, 0),
      ...flipper('M-40 -36C-54 -60 -80 -66 -102 -58C-92 -44 -82 -30 -62 -18Z', [-52, -28], 15, 0.35),
      { shape: 'M-74 -8L-106 0L-74 8Z', fill: skin, pivot: [-78, 0], turn: 14, beats: 2 },
      {
        shape: head,
        fill: skin,
        marks: crease('M66 -14Q62 0 66 14M72 -16Q68 0 72 16M80 0L86 -6L96 -3L104 0L96 3L86 6Z', c, 1.2),
        over: look + group(look, 'scale(1 -1)') + disc(114, -2.5, 1, inkOf(c)) + disc(114, 2.5, 1, inkOf(c)),
        room: 4,
        pivot: [54, 0],
        turn: 5,
      },
      {
        shape,
        depth: 9,
        fill: [shell[2], shell[1], shell[1]],
        under: spiked ? path(spikes.join(''), '#EAF2F8', edged(inkOf(c), 2)) : '',
        room: spiked ? 22 : 0,
        marks:
          line(
            rim
              .map(([x, y]) =>
                through([
                  [x * 0.7, y * 0.7],
                  [x, y],
                ]),
              )
              .join(''),
            seam,
            1.6,
          ) +
          plates.map(corners => plate(corners, shell, seam)).join('') +
          soft(path('M-46 -30C-24 -48 16 -48 38 -28C12 -38 -20 -38 -46 -30Z', '#fff', faint(0.75)), 1),
        over: c.metal ? gem(-11, 0, 8) + gem(28, 0, 5, 'url(#domeG)') + gem(-50, 0, 5, 'url(#domeG)') : '',
      },
    ],
  });
}

export function crocodile(c: Coat): Figure {
  const shape =
    'M168 -4C170 -16 158 -19 152 -12C136 -12 122 -14 112 -20C108 -36 88 -36 82 -25C70 -27 60 -24 50 -24C20 -34 -24 -32 -56 -21C-96 -12 -136 -8 -172 2C-134 12 -94 16 -56 22C-20 33 30 34 60 25L82 22Q76 10 84 2C100 6 112 0 126 3C140 5 156 4 168 -4Z';
  const form = trunk(shape);
  // A row of spikes along the back. The squared sine lets their height above the edge vary between
  // 8 and 13 without going below 8, and the base lies 4 to 5 under the edge, where the body hides
  // it.
  const crest = steps(19, 0.03, 0.68).map(u => {
    const [x, y] = form(u, 0);
    return `M${x + 7} ${y + 4}L${x - 4} ${y - 8 - 5 * Math.sin(u * 7) ** 2}L${x - 7} ${y + 5}Z`;
  });
  const armour = crease(
    steps(19, 0.04, 0.7)
      .map(u => across(form, u, 0, 1, 0.006))
      .join('') +
      along(form, 0.24, 0, 0.7) +
      along(form, 0.46, 0, 0.7),
    c,
    1.1,
  );
  const leg = (x: number, size: number, lag: number): Layer => {
    // Places a point of the leg drawing on the body: scaled, flattened to 85% and slanted
    // backwards as it goes down. For x 38 and size 1, the toe at [-20, 42] lands at about [3, 44].
    const at = (d: string) => moved(d, (u, v) => [x + (u - v * 0.35) * size, 8 + v * size * 0.85]);
    const outline = at('M15 -4C20 14 12 28 -2 32L-20 42L-34 42L-28 36L-37 32L-28 29L-32 22L-12 19C-16 12 -16 4 -14 -4Z');
    // Claws and outline pass through the same at(), so the claws stay on the toes at any size.
    return {
      shape: outline,
      fill: [c.side, c.back],
      marks: spots(trunk(outline), c.accent, 12, 1.8, [0.2, 0.8], 0.9),
      under: path(at('M-32 38L-43 45L-30 44ZM-34 29L-46 32L-34 35ZM-29 20L-40 19L-30 27Z'), '#FFFDF2', edged()),
      room: 12,
      pivot: [x, 12],
      turn: 20,
      beats: 2,
      lag,
      melt: [[x, 0, 20]],
    };
  };
  // The lower jaw is a layer of its own, listed before the body, whose outline includes the upper
  // jaw. The near front leg and the far hind leg have lag 0, the other two 0.4 and 0.5, so
  // diagonal legs step nearly together.
  return {
    wave: { head: 50, tail: -172, height: 17, length: 270, beats: 2 },
    hits: [...filling(form, 0.2, 0.38, 0.56, 0.74), [138, 2, 24]],
    layers: [
      far(leg(52, 0.9, 0.4)),
      far(leg(-22, 1, 0)),
      gullet('M76 -4L140 -2C126 6 122 14 126 20L76 20Z', ''),
      jaw('M62 8L86 13C110 18 140 20 163 17C164 28 110 34 62 26Z', c, [74, 12], 8, teeth([92, 17], [161, 19], 8, -11)),
      {
        shape,
        depth: 7,
        melt: [[83, 22, 10]],
        under: path(crest.join(''), c.back, edged(inkOf(c), 2)) + teeth([90, 1], [165, -1], 9, 14),
        room: 14,
        marks:
          hide(form, c, '', u => 0.68 + 0.5 * Math.max(0, u - 0.72) * 4) +
          armour +
          spots(trunk('M100 -14L156 -10L156 0L100 0Z'), c.back, 9, 1.6, [0.1, 0.9], 0.95),
        over: eye(97, -21, 8, c) + disc(160, -10, 2, inkOf(c)),
      },
      leg(-36, 1.15, 0.5),
      leg(38, 1, 0),
    ],
  };
}
