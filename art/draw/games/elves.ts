// The thief elves, what they throw, and their cave.
import { rng } from '../../random.ts';
import { C } from '../colours.ts';
import { coin } from '../currency.ts';
import { edged, faint, gem, POLISH, soft } from '../stars/anatomy.ts';
import { moved, oval, steps } from '../stars/form.ts';
import { box, disc, line, path, place, spark } from '../svg.ts';
import { boulder, chain, hazy, mist, put, rect, shine, washed } from '../worlds/scenery.ts';
import { chest, hoard, painted, WOOD } from './things.ts';

const SKIN = ['#B8F08A', '#6CCB52', '#3F9C44'];
const HOOD = ['#B888FF', '#7A3FE0', '#4A1E9C'];

/** An elf on a swing at 0,0, facing right. His throwing arm is a separate drawing, so that it can move. */
export function elf(): string {
  const ear = 'M30 -96C46 -112 66 -118 84 -118C76 -96 58 -80 32 -78Z';
  const boot = (x: number) => moved('M-8 0L10 0L10 30Q26 34 36 22C38 44 22 52 -10 48Z', (u, v) => [x + u, 6 + v]);
  const eye = (x: number) =>
    path(oval(x, -94, 9, 7.5), '#FFF6C4') + disc(x + 3, -94, 4.4, C.ink) + disc(x + 1.5, -96, 1.5, '#fff');
  return (
    [C.ink, '#D8B878'].map((colour, i) => line('M-76 8L-70 -230M66 8L60 -230', colour, i ? 4 : 7)).join('') +
    painted(
      {
        shape: 'M-56 -78C-100 -70 -112 -8 -84 4L-20 4C-8 -30 -14 -66 -36 -78L-28 -96L-66 -96Z',
        fill: ['#E8C488', '#B08444'],
        depth: 9,
        marks: box(-88, -36, 22, 20, 2, '#C2202E', `${edged(C.ink, 1.2)} stroke-dasharray="3 2"`),
        over: coin(-58, -98, 10) + coin(-42, -102, 10) + line('M-60 -78H-34', '#6A3414', 5),
        room: 20,
      },
      { shape: 'M-88 2L78 2L78 18L-88 18Z', fill: WOOD },
      {
        shape: 'M-20 -62L26 -62C38 -36 40 -14 38 10L26 4L16 12L4 4L-8 12L-18 4L-32 10C-34 -16 -30 -40 -20 -62Z',
        fill: HOOD,
        depth: 7,
        marks: box(-40, -26, 90, 11, 0, '#4A260C') + box(-1, -29, 17, 17, 3, 'none', edged('#FFC93C', 3.5)),
      },
      ...[-14, 22].map(x => ({
        shape: boot(x),
        fill: ['#FF7A5C', '#B8243C'],
        over: disc(x + 36, 26, 4.5, 'url(#brass)', edged()),
        room: 8,
      })),
      { shape: ear, fill: SKIN, marks: line('M40 -88Q56 -102 70 -109', '#2E7A38', 3) },
      {
        shape: moved(ear, (x, y) => [6 - x, y]),
        fill: SKIN,
        marks: line('M-34 -88Q-50 -102 -64 -109', '#2E7A38', 3),
        over: disc(-44, -80, 6, 'none', edged('#FFC93C', 3)),
        room: 10,
      },
      {
        shape: 'M4 -126C34 -126 46 -104 44 -82C40 -60 24 -48 6 -48C-16 -48 -34 -62 -36 -84C-38 -106 -24 -126 4 -126Z',
        fill: SKIN,
        depth: 6,
        marks:
          path('M-40 -106Q4 -100 48 -108V-84Q26 -78 8 -88Q-14 -78 -40 -86Z', '#1C2244') +
          eye(-9) +
          eye(25) +
          line('M-20 -104L2 -97M36 -104L14 -97', '#1C2244', 5) +
          path('M-16 -71Q8 -64 32 -73C26 -50 -8 -50 -16 -71Z', '#fff', edged(C.ink, 2)) +
          line('M-3 -68V-58M8 -67V-55M19 -69V-58', C.ink, 1.3) +
          path('M8 -67H19V-58L8 -55Z', '#FFC93C') +
          path('M7 -88Q24 -80 22 -75Q14 -72 5 -77Z', '#6CCB52', edged('#2E7A38', 1.5)),
      },
      {
        shape: 'M-40 -104C-38 -130 -36 -146 -58 -142L-70 -128C-76 -170 -30 -180 2 -162C28 -148 44 -128 48 -106Q4 -122 -40 -104Z',
        fill: HOOD,
        depth: 6,
        marks: line('M-42 -107Q4 -125 50 -109', '#FFC93C', 7),
        over: disc(-70, -124, 8, 'url(#brass)', edged()),
        room: 14,
      },
      {
        shape: 'M-16 -54C-34 -50 -48 -60 -52 -76L-38 -82C-34 -70 -26 -68 -16 -68Z',
        fill: HOOD,
        over: disc(-46, -81, 9, SKIN[1]!, edged(C.ink, 2)),
        room: 12,
      },
    )
  );
}

/** An elf's arm. It turns about the shoulder at 0,0. */
export const elfArm = (): string =>
  painted(
    { shape: 'M-4 -8L42 -10L44 10L-2 9Q-10 0 -4 -8Z', fill: HOOD },
    { shape: 'M42 -7L52 -16L56 -8L68 -6C72 6 58 12 43 7Z', fill: SKIN },
  );

export const bomb = (): string =>
  line('M20 -38Q30 -58 44 -50', C.ink, 7) +
  line('M20 -38Q30 -58 44 -50', '#D8B878', 3.5) +
  painted(
    { shape: 'M4 -38L14 -48L32 -36L26 -22Z', fill: POLISH },
    {
      shape: oval(0, 6, 44),
      fill: ['#6A76A8', '#262C52', '#12152E'],
      depth: 9,
      under: soft(disc(0, 6, 50, '#FF3B30'), 4),
      room: 14,
      marks:
        soft(line('M-30 -8Q-24 -26 -6 -29', '#fff', 7, faint(0.7))) +
        path('M-26 2L-6 12Q-22 22 -26 2ZM26 2L6 12Q22 22 26 2Z', '#FF5B4D') +
        line('M-16 32l8 -5l8 5l8 -5l8 5', '#FF5B4D', 3),
    },
  ) +
  spark(46, -52, 16, '#FF9D0A') +
  spark(46, -52, 9, '#FFFBD0');

export const scattered = (): string =>
  steps(6, 0, Math.PI * 2)
    .slice(1)
    .map(
      (a, i) =>
        coin(Math.cos(a) * 40, Math.sin(a) * 40, 11 + (i % 2) * 4) +
        spark(Math.cos(a + 0.5) * 52, Math.sin(a + 0.5) * 52, 8, '#FFF6C4'),
    )
    .join('') + spark(0, 0, 34, '#FFF6C4');

const crystals = (colour: string) =>
  shine(0, -40, 110, 110, colour, 0.45) +
  [
    [-34, 0.7],
    [38, 0.6],
    [-10, 1.1],
    [16, 0.85],
  ]
    .map(([turn, k]) =>
      put(
        path('M-13 0L-15 -70L0 -96L15 -70L13 0Z', colour) +
          path('M0 -96L15 -70L13 0H2Z', '#1A1050', faint(0.4)) +
          line('M-9 -10L-10 -66', '#fff', 2, faint(0.6)),
        0,
        0,
        k,
        turn,
      ),
    )
    .join('');

/** Teeth of rock along the roof. */
function roof(seed: number, most: number, colour: string): string {
  const next = rng(seed);
  const teeth = steps(20, -20, 1300).map(x => {
    const length = 30 + most * next() * (0.25 + ((x - 640) / 640) ** 2);
    return `Q${x + 18} ${length * 0.4} ${x + 30} ${length}Q${x + 42} ${length * 0.4} ${x + 66} 24`;
  });
  return path(`M-20 -10V24${teeth.join('')}V-10Z`, colour);
}

/** The cave, 1280 × 720. Its middle is dark, so that the falling things stand out. */
export function cave(): string {
  const side = 'M-700 -20L-300 -20C-380 120 -350 220 -420 330C-470 440 -400 560 -330 740L-700 740Z';
  const walls = (k: number, colour: string) =>
    [k, -k]
      .map(to =>
        path(
          moved(side, (x, y) => [640 + x * to, y]),
          colour,
        ),
      )
      .join('');
  const treasure =
    place(hoard(520, 130, 15, 4), 110, 724) +
    place(hoard(520, 120, 15, 5), 1170, 724) +
    put(chest(true), 150, 590, 1.1, -8) +
    put(chest(false), 1150, 596, 1.1, 7) +
    gem(270, 668, 11) +
    gem(1020, 680, 12, 'url(#dome)') +
    gem(70, 660, 10, 'url(#domeV)');
  return (
    washed(rect(0, 0, 1280, 720), [
      [0, '#120C3C'],
      [0.6, '#2A2480'],
      [1, '#3A2470'],
    ]) +
    shine(640, 380, 420, 340, '#3F8CE0', 0.35) +
    hazy(
      roof(3, 420, '#2A2278') + [470, 800].map((x, i) => boulder(x, 600, 260, 90 + 40 * i, '#2A2278', i)).join(''),
      '#2A2A88',
      0.4,
      3,
    ) +
    soft(walls(1, '#241A66'), 2) +
    walls(1.3, '#181048') +
    mist(560, 160, '#7A5CE0', 0.3) +
    washed('M0 640Q640 590 1280 640V720H0Z', [
      [0, '#3A2A78'],
      [1, '#1A1040'],
    ]) +
    roof(8, 200, '#0E0830') +
    chain('M180 -10Q400 130 600 -10', 9, '#3A3480') +
    chain('M720 -10Q900 110 1100 -10', 9, '#3A3480') +
    put(crystals('#4FE0FF'), 330, 650, 1.1) +
    put(crystals('#D070FF'), 960, 646, 1.2) +
    put(crystals('#D070FF'), 470, 630, 0.45) +
    put(crystals('#4FE0FF'), 820, 628, 0.5) +
    shine(130, 640, 330, 220, '#FFB83C', 0.5) +
    shine(1160, 640, 330, 220, '#FFB83C', 0.5) +
    hazy(treasure, '#3A2470', 0.22) +
    [
      [90, 560],
      [230, 620],
      [1080, 610],
      [1220, 570],
    ]
      .map(([x, y]) => spark(x!, y!, 14, '#FFF6C4'))
      .join('')
  );
}
