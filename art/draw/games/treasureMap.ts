// The treasure map: an island on parchment, in nine torn pieces. Drawn around 0,0.
import { SPOTS, WAY } from '../../../client/fish/View/Game/pirateTreasure/spots.ts';
import { rng } from '../../random.ts';
import { edged, faint, POLISH } from '../stars/anatomy.ts';
import { type Point, steps, through } from '../stars/form.ts';
import { disc, group, line, nextId, path, place } from '../svg.ts';
import { put } from '../worlds/scenery.ts';
import { painted } from './things.ts';

export const MAP = { w: 816, h: 384 };
const INK = '#6B3A12';
const ISLAND =
  'M-344 10C-356 -44 -300 -70 -244 -62C-214 -110 -150 -138 -80 -116C-30 -156 50 -150 96 -122C160 -152 270 -146 310 -98C346 -60 318 -14 270 4C232 22 236 60 204 96C170 132 96 122 50 126C0 166 -110 172 -168 146C-204 128 -200 92 -244 76C-290 66 -334 56 -344 10Z';

/** The torn line between two corners of the grid: the same from either side. */
function tear(column: number, row: number, down: boolean): Point[] {
  const next = rng(7 + column * 31 + row * 7 + (down ? 100 : 0));
  return steps(down ? 7 : 14).map((t, i, all): Point => {
    const off = i === 0 || i === all.length - 1 ? 0 : (next() - 0.5) * 13;
    const [x, y] = [((column + (down ? 0 : t)) / 3 - 0.5) * MAP.w, ((row + (down ? t : 0)) / 3 - 0.5) * MAP.h];
    return down ? [x + off, y] : [x, y + off];
  });
}
export function outline(piece: number): string {
  const [c, r] = [piece % 3, Math.floor(piece / 3)];
  return `${through([...tear(c, r, false), ...tear(c + 1, r, true), ...tear(c, r + 1, false).reverse(), ...tear(c, r, true).reverse()])}Z`;
}

const palm = () =>
  line('M0 0Q7 -18 2 -36', INK, 7) +
  line('M0 0Q7 -18 2 -36', '#C88440', 4) +
  [-160, -115, -65, -20, 25, 160]
    .map(turn => put(path('M0 0Q14 -13 30 3Q14 -2 0 0Z', '#3FA84A', edged('#1E5A24', 1.3)), 2, -36, 1, turn))
    .join('');
const peak = () =>
  path('M-46 0L-8 -58L6 -50L14 -56L50 0Z', '#B89468', edged(INK, 2)) +
  path('M6 -50L14 -56L50 0H8L16 -22Z', '#86623E') +
  line('M-14 -36l-8 16M-4 -28l-4 14', INK, 1.5);
const volcano = () => peak() + path('M-8 -58L14 -56L20 -44L11 -38L6 -46L0 -30L-6 -46L-15 -46Z', '#F8553F', edged(INK, 1.2));
const rose = () =>
  disc(0, 0, 31, '#F6E2AE', edged(INK, 2)) +
  disc(0, 0, 25, 'none', edged(INK, 0.8)) +
  [45, 135, 225, 315, 90, 180, 270, 0]
    .map((turn, i) =>
      put(
        path('M0 -44L8 -8L0 0Z', i === 7 ? '#D0202E' : INK) + path('M0 -44L-8 -8L0 0Z', '#FFF6DC', edged(INK, 1)),
        0,
        0,
        i < 4 ? 0.62 : 1,
        turn,
      ),
    )
    .join('');
const serpent = () =>
  [INK, '#2E9C8C']
    .map((colour, i) => line('M-56 0Q-46 -28 -32 0M-18 0Q-4 -34 12 0M28 0C22 -28 34 -44 50 -34', colour, i ? 8 : 12))
    .join('') +
  disc(44, -38, 2.2, '#fff') +
  line('M-66 3q8 -5 16 0t16 0t16 0t16 0t16 0t16 0t16 0', '#fff', 2.4);
const wreck = () =>
  path('M-26 -8L28 -16Q22 6 6 6H-16Z', '#8F4A1A', edged(INK)) +
  line('M0 -10L-5 -50', INK, 3) +
  path('M-3 -48Q22 -40 20 -20L0 -17Z', '#FFF6DC', edged(INK));

/** The renderer fails on transparent groups outside the picture, so strokes get their own opacity instead. */
const thin = (opacity: number) => `stroke-opacity="${opacity}"`;

function land(): string {
  const next = rng(5);
  const ripples = Array.from(
    { length: 46 },
    () => `M${Math.round(next() * 800 - 410)} ${Math.round(next() * 370 - 185)}q6 -6 12 0t12 0`,
  );
  const grid = [...steps(8, -408, 408).map(x => `M${x} -200V200`), ...steps(4, -192, 192).map(y => `M-420 ${y}H420`)];
  const palms = [
    [-226, -14],
    [-200, 4],
    [-176, 96],
    [-30, 122],
    [176, 30],
    [196, 12],
    [160, -92],
    [290, -34],
    [-150, -60],
    [30, 104],
  ];
  return (
    path('M-430 -210H430V210H-430Z', '#8ACFC8') +
    line(grid.join(''), INK, 0.8, thin(0.22)) +
    line(ripples.join(''), '#3E8C94', 1.6) +
    path(ISLAND, 'none', `${edged('#C4EAD8', 34)} ${thin(0.8)}`) +
    path(ISLAND, '#F8E2A4', edged(INK, 2.6)) +
    group(path(ISLAND, '#A8CC62', edged('#D0D884', 22)), 'translate(0 -14) scale(.7 .58)') +
    path('M-96 20C-84 -2 -40 0 -30 18C-24 40 -84 46 -96 20Z', '#6FC4D8', edged(INK)) +
    put(peak(), -62, -52, 0.8) +
    put(peak(), 72, -44, 0.9) +
    put(volcano(), 4, -30, 1.5) +
    palms.map(([x, y], i) => put(palm(), x!, y!, 0.8 + (i % 3) * 0.12)).join('') +
    line(through(WAY.map(({ x, y }) => [x, -y])), '#C2202E', 4, 'stroke-dasharray="9 11"') +
    SPOTS.map(({ x, y }) => place(line('M-11 -11L11 11M11 -11L-11 11', '#C2202E', 7), x, -y)).join('') +
    put(rose(), 336, 118) +
    put(serpent(), -316, -118) +
    put(wreck(), -330, 140, 1, -8) +
    steps(5, 14, 54)
      .map(width => line('M-408 -192H408V192H-408Z', '#D8A04C', width, thin(0.22)))
      .join('')
  );
}

export function piece(index: number): string {
  const id = `tm${nextId()}`;
  const d = outline(index);
  return `<clipPath id="${id}">${path(d, '#000')}</clipPath>${group(land() + path(d, 'none', `${edged('#FFF6DC', 5)} ${thin(0.5)}`), '', `clip-path="url(#${id})"`)}${path(d, 'none', `${edged(INK, 1.4)} ${thin(0.75)}`)}`;
}

/** The empty map, with the places of its pieces. */
export const blank = (): string =>
  steps(8, 0, 8)
    .map(i => path(outline(i), i % 2 ? '#9AA8B8' : '#A6B3C2', edged('#62728A', 2)))
    .join('') +
  path(ISLAND, '#BAC6D3', `${edged('#62728A', 2.5)} stroke-dasharray="8 8" ${faint(0.7)}`) +
  group(put(peak(), 4, -30, 1.5) + put(rose(), 336, 118), '', faint(0.16));

export const mound = (): string =>
  painted({
    shape: 'M-44 18C-36 -4 -18 -20 0 -20C20 -20 36 -4 44 18Q0 30 -44 18Z',
    fill: ['#F6CE7C', '#C88A3C'],
    depth: 7,
    marks: line('M-10 -8L10 10M10 -8L-10 10', '#D0202E', 7) + disc(-26, 12, 2.4, INK) + disc(27, 10, 2, INK),
  });

export const pit = (): string =>
  painted({
    shape: 'M-50 6C-46 -22 46 -22 50 6C46 30 -46 30 -50 6Z',
    fill: ['#F6CE7C', '#C88A3C'],
    marks: path('M-34 3C-30 -13 30 -13 34 3C30 17 -30 17 -34 3Z', '#4A260C', edged(INK)),
  });

export const spade = (): string =>
  group(
    painted(
      { shape: 'M-4 -44L4 -44L4 8L-4 8Z', fill: ['#E09A4C', '#8F4A1A'], depth: 1 },
      { shape: 'M-14 -52L14 -52L14 -42L-14 -42Z', fill: POLISH, depth: 2 },
      {
        shape: 'M-18 4L18 4C20 28 12 40 0 50C-12 40 -20 28 -18 4Z',
        fill: ['#F1F8FF', '#7FA3C8'],
        marks: line('M0 4V28', '#46688F', 3),
      },
    ),
    'rotate(28)',
  );
