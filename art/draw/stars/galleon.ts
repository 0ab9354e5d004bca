// The pirates' galleon: torn sails, a row of guns, and a ghostly light in every port.
import { box, disc, group, line, path } from '../svg.ts';
import { aura, edged, faint, gem, glow, POLISH, soft } from './anatomy.ts';
import type { Figure, Layer } from './figure.ts';
import { along, moved, steps, trunk } from './form.ts';

const GHOST = '#6FFFD0';
const HULL =
  'M-176 -22L-108 -14L-104 14L-62 18L-58 36L78 36L84 16L150 6C152 56 126 104 84 116L-108 116C-142 100 -156 66 -160 34Q-174 14 -176 -22Z';

/** A torn sail. `x, y` is the middle of its upper edge. */
function sail(x: number, y: number, w: number, h: number, lag: number, emblem = ''): Layer {
  const at = (d: string) => moved(d, (u, v) => [x + (u * w) / 100, y + (v * h) / 100]);
  return {
    shape: at('M-48 2L48 -2C66 30 68 66 54 98L42 88L34 100L20 84L8 94L0 76L-10 94L-24 86L-32 100L-46 96C-30 66 -32 32 -48 2Z'),
    fill: ['#FF5B4D', '#C81E34', '#7A0E2C'],
    depth: 6,
    marks:
      soft(
        path(at('M-60 0L-26 0C-10 34 -10 66 -24 104L-60 104Z'), '#3A0620', faint(0.55)) +
          path(at('M28 6C44 32 46 56 40 80C52 56 52 30 38 6Z'), '#FFC0A0', faint(0.8)),
      ) +
      line(at('M-22 0C-6 32 -6 66 -16 96M4 0C20 32 22 66 12 96M28 0C44 32 46 66 36 96'), '#5A0A24', 1.2, faint(0.5)) +
      emblem,
    over: line(at('M-56 3L56 -3'), '#0B2447', 8) + line(at('M-56 3L56 -3'), '#B87436', 4.4),
    room: 12,
    pivot: [x, y],
    turn: 3,
    fold: 0.07,
    beats: 2,
    lag,
  };
}

export function galleon(): Figure {
  const lower = trunk('M-180 30Q0 62 156 20L156 96Q0 140 -180 104Z');
  const blade = path(
    'M-3 18L-4 -8Q-3 -24 8 -34Q8 -14 3 18ZM-10 16L10 16L10 20L2 20L2 30L-2 30L-2 20L-10 20Z',
    '#FFF3DC',
    edged('#5A0A24', 1),
  );
  const cutlasses = group(group(blade, 'rotate(38)') + group(blade, 'scale(-1 1) rotate(38)'), 'translate(12 -42) scale(1.15)');
  const guns = steps(4, -92, 84).map(x => {
    const y = 68 - (x / 60) ** 2 * 2;
    return (
      soft(disc(x, y, 17, GHOST, faint(0.55)), 4) +
      box(x - 11, y - 11, 22, 22, 3, GHOST, edged('#FFC93C', 3)) +
      disc(x + 2, y + 1, 7.5, '#2A3454', edged()) +
      disc(x + 3, y + 1, 3.8, '#05081A')
    );
  });
  const windows = [-156, -140, -124].map(x =>
    path(`M${x} 22L${x} 4Q${x + 5} -4 ${x + 10} 4L${x + 10} 24Z`, GHOST, edged('#FFC93C', 2.2)),
  );
  const trim = 'M-176 -20L-108 -12L-104 16L-62 20L-58 38L78 38L84 18L150 8';
  const masts =
    'M-3 40L-2 -176L4 -176L6 40ZM92 30L94 -122L99 -122L100 30ZM-100 20L-99 -122L-94 -122L-92 20ZM138 12L216 -30L218 -25L144 24Z';
  return {
    wave: { head: 400, tail: -190, height: 5, length: 1100, beats: 1 },
    hits: [
      [-112, 48, 58],
      [-6, 68, 54],
      [92, 58, 54],
      [4, -62, 66],
      [104, -40, 40],
      [-90, -56, 40],
    ],
    layers: [
      aura(HULL, '#3FF0C0'),
      glow(-182, -42, 56, GHOST),
      {
        shape: masts,
        fill: ['#B87436', '#6A3414'],
        depth: 1,
        under: line(
          'M1 -168L96 -116L214 -27M1 -168L-96 -116L-170 -22M-30 38L0 -20L32 38M-20 20H22M-12 4H14M-25 30H27',
          '#D8C8A0',
          1.3,
        ),
      },
      {
        shape: 'M0 -176C-20 -186 -40 -168 -74 -178L-58 -165L-76 -154C-44 -146 -22 -164 0 -154Z',
        fill: ['#4A5688', '#161A36'],
        marks: line('M-10 -166L-42 -164M-20 -171V-161M-27 -170V-159M-34 -168V-159', '#fff', 2.2),
        pivot: [0, -165],
        turn: 12,
        curl: 0.7,
        beats: 4,
      },
      {
        shape: 'M110 -106C150 -84 176 -58 200 -26L176 -26L168 -16L146 -14C144 -50 130 -82 110 -106Z',
        fill: ['#FFF3DC', '#C8B088'],
        pivot: [150, -62],
        turn: 3,
        beats: 2,
      },
      sail(-96, -104, 62, 40, 0.1),
      sail(-96, -60, 76, 56, 0.2),
      sail(96, -104, 60, 42, 0.5),
      sail(96, -58, 78, 62, 0.6),
      sail(1, -144, 84, 52, 0.3),
      sail(1, -86, 116, 100, 0.4, cutlasses),
      {
        shape: 'M-146 60L-176 72L-172 116L-120 112Z',
        fill: ['#8A4A20', '#3A1C0C'],
        marks: line('M-176 84L-130 78M-176 104L-124 100', '#FFC93C', 3),
        pivot: [-136, 84],
        turn: 7,
        beats: 2,
      },
      {
        shape: HULL,
        depth: 14,
        fill: ['#A85C28', '#6A3418', '#34180E'],
        marks:
          line(
            steps(8, -0.5, 1)
              .map(v => along(lower, v))
              .join(''),
            '#24100A',
            1.3,
            faint(0.7),
          ) +
          line(along(lower, 0.31), '#1C2244', 32) +
          line(`${along(lower, 0.07)}${along(lower, 0.55)}${trim}`, '#5A2500', 8) +
          line(`${along(lower, 0.07)}${along(lower, 0.55)}${trim}`, '#FFD040', 5) +
          guns.join('') +
          windows.join('') +
          steps(13, -104, 92)
            .map((x, i) => disc(x, 108 - ((i * 7) % 11), 2 + (i % 3), '#8FD8C0', faint(0.6)))
            .join(''),
      },
      {
        shape: 'M140 8L156 2C158 22 154 38 148 54L200 66L142 78L164 96L122 94L100 112L92 106C122 84 138 46 140 8Z',
        fill: POLISH,
        over: gem(140, 66, 4),
      },
      {
        shape: 'M-182 -62L-172 -52L-173 -32L-178 -20L-186 -20L-191 -32L-192 -52Z',
        fill: POLISH,
        marks: box(-188, -50, 12, 17, 2, GHOST, edged('#5A2500', 1.2)),
      },
    ],
  };
}
