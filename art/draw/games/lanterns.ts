// A night of the moon festival: lanterns, and the scroll that holds a riddle.
import { rng } from '../../random.ts';
import { C } from '../colours.ts';
import { edged, faint, POLISH, soft } from '../stars/anatomy.ts';
import { oval, steps } from '../stars/form.ts';
import { box, disc, f, line, path, place, spark } from '../svg.ts';
import { text } from '../text.ts';
import { inside, put, rect, shine, washed } from '../worlds/scenery.ts';
import { RED } from './cat.ts';
import { painted } from './things.ts';

/** Around 0,0; its cord ends 110 above, its tassel 120 below. */
export const lantern = (sign = '', paper = RED): string =>
  line('M0 -110V-50M0 50V78', '#FFC93C', 3) +
  painted(
    {
      shape: 'M-6 80L6 80L12 120L-12 120Z',
      fill: paper,
      marks: line('M-4 88L-6 120M4 88L6 120', '#5A0A24', 1.2),
      over: disc(0, 77, 7, 'url(#brass)', edged()),
      room: 12,
    },
    { shape: 'M-26 -58L26 -58L26 58L-26 58Z', fill: POLISH },
    {
      shape: oval(0, 0, 64, 49),
      fill: paper,
      depth: 8,
      marks:
        soft(disc(0, 0, 30, '#FFE27A', faint(paper === RED ? 0.75 : 0.2)), 10) +
        [34, 52].map(rx => path(oval(0, 0, rx, 49), 'none', `${edged('#FFD654', 1.6)} ${faint(0.8)}`)).join('') +
        text(sign, 0, 0, 'title', { a: 'c', size: 46 }),
    },
  );

/** A rim of round lobes, as a mould presses it. */
function fluted(y: number, r: number, lobes = 14): string {
  const at = (i: number, far: number) => {
    const turn = (2 * Math.PI * i) / lobes;
    return `${f(Math.cos(turn) * far)} ${f(y + Math.sin(turn) * far * 0.92)}`;
  };
  const lobe = (i: number) => `C${at(i + 0.1, r + 8)} ${at(i + 0.9, r + 8)} ${at(i + 1, r)}`;
  return `M${at(0, r)}${Array.from({ length: lobes }, (_, i) => lobe(i)).join('')}Z`;
}

/** A moon cake in a box of 100 units. It has no letter on it, because fish are mirrored when they turn around. */
export const moonCake = (): string =>
  painted(
    { shape: fluted(6, 39), fill: ['#C8701C', '#8A3E0C'], depth: 4 },
    {
      shape: fluted(-5, 39),
      fill: ['#FFD978', '#F0A432', '#D9801C'],
      depth: 4,
      marks:
        path(fluted(-5, 31), 'none', edged('#A8520E', 1.8)) +
        path(oval(0, -5, 25, 23), '#D8283C', edged('#FFEFB0', 2.4)) +
        soft(path(oval(-8, -17, 12, 6), '#fff', faint(0.45))),
      over:
        path(fluted(-5, 12, 6), '#FFF3B8', edged('#8A1424', 1.2)) +
        disc(0, -5, 5, '#FFB020', edged('#8A1424', 1.2)) +
        spark(-30, -31, 9),
      room: 6,
    },
  );

const wisp = (colour: string) =>
  path('M-90 14C-60 12 -58 -10 -36 -8C-34 -34 8 -36 14 -12C38 -22 56 -4 50 8Q76 12 104 6Q60 30 0 22Q-50 26 -90 14Z', colour) +
  line('M-22 4C-26 -14 2 -18 2 -2C2 6 -10 6 -10 0M20 6C20 -6 38 -4 34 8', '#fff', 2, faint(0.5));

export const moon = (r: number): string =>
  shine(0, 0, r * 1.7, r * 1.7, '#FFE9A0', 0.55) +
  washed(oval(0, 0, r), [
    [0, '#FFFBE0'],
    [1, '#FFD878'],
  ]) +
  [
    [-0.4, -0.3, 0.2],
    [0.35, 0.1, 0.26],
    [-0.15, 0.5, 0.13],
    [0.3, -0.55, 0.1],
  ]
    .map(([x, y, k]) => disc(x! * r, y! * r, k! * r, '#F0B848', faint(0.25)))
    .join('');

/** 1000 × 600, from its upper left corner. */
export function night(): string {
  const next = rng(11);
  const stars = Array.from({ length: 60 }, () =>
    spark(Math.round(next() * 1000), Math.round(next() * 400), 2 + Math.round(next() * 4), '#DFE8FF'),
  );
  const glitter = steps(11, 484, 590).map(
    (y, i) => `M${Math.round(770 - 20 - i * 7 - next() * 30)} ${Math.round(y)}h${Math.round(40 + i * 14 + next() * 40)}`,
  );
  const eaves = (y: number, k: number) =>
    put(
      path('M-70 0Q-30 -4 0 -34Q30 -4 70 0Q56 14 36 12V44H-36V12Q-56 14 -70 0Z', '#141450') +
        box(-20, 18, 14, 20, 2, '#FFC860') +
        box(6, 18, 14, 20, 2, '#FFC860'),
      120,
      y,
      k,
    );
  const view =
    washed(rect(0, 0, 1000, 600), [
      [0, '#0E1458'],
      [0.55, '#3A2E9C'],
      [0.78, '#B0609C'],
    ]) +
    stars.join('') +
    place(moon(104), 790, 150) +
    put(wisp('#8A78D8'), 730, 226, 1.3) +
    put(wisp('#5A50B8'), 250, 130, 1.1) +
    put(wisp('#A890E8'), 900, 96, 0.7) +
    path('M0 400Q120 350 250 420Q330 400 420 470H640Q760 410 860 430Q930 380 1000 400V480H0Z', '#2A2478') +
    eaves(424, 1.1) +
    eaves(378, 0.88) +
    eaves(340, 0.68) +
    washed(rect(0, 470, 1000, 130), [
      [0, '#3A3498'],
      [1, '#0E1458'],
    ]) +
    line(glitter.join(''), '#FFE9A0', 3, faint(0.6)) +
    [
      [150, 540, 0.34],
      [330, 560, 0.28],
      [60, 500, 0.2],
      [930, 540, 0.3],
    ]
      .map(
        ([x, y, k]) =>
          shine(x!, y!, 60, 40, '#FF9D4A', 0.6) + put(path(oval(0, 0, 60, 44), '#FF8A4C') + disc(0, 0, 26, '#FFE9A0'), x!, y!, k),
      )
      .join('');
  return (
    box(0, 0, 1000, 600, 34, C.ink) +
    box(3, 3, 994, 594, 31, 'url(#brass)') +
    inside('M38 11H962Q989 11 989 38V562Q989 589 962 589H38Q11 589 11 562V38Q11 11 38 11Z', view)
  );
}

/** Unrolled sideways, around 0,0. */
export const scroll = (): string =>
  painted(
    {
      shape: 'M-330 -76L330 -76L330 76L-330 76Z',
      fill: RED,
      marks:
        box(-310, -64, 620, 128, 4, '#FFF6DC', edged('#FFC93C', 3)) + box(-303, -57, 606, 114, 2, 'none', edged('#E8B878', 1.2)),
    },
    ...[-334, 334].flatMap(x => [
      { shape: `M${x - 8} -96L${x + 8} -96L${x + 8} 96L${x - 8} 96Z`, fill: POLISH },
      {
        shape: `M${x - 15} -82L${x + 15} -82L${x + 15} 82L${x - 15} 82Z`,
        fill: RED,
        marks: soft(line(`M${x - 5} -82V82`, '#FFD0B0', 5, faint(0.7))),
      },
    ]),
  );

export const verdict = (isRight: boolean): string =>
  disc(0, 0, 24, isRight ? '#2FB44A' : '#E8303A', edged('#fff', 4)) +
  line(isRight ? 'M-11 0L-3 9L12 -9' : 'M-9 -9L9 9M9 -9L-9 9', '#fff', 6);
