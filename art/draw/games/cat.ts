// The fortune cat in separate parts that can move, its two boxes and its shrine. Everything is drawn around 0,0.
import { C } from '../colours.ts';
import { coin } from '../currency.ts';
import { edged, faint, POLISH, soft } from '../stars/anatomy.ts';
import type { Layer } from '../stars/figure.ts';
import { moved, oval, steps } from '../stars/form.ts';
import { box, disc, group, line, path, place, rays } from '../svg.ts';
import { text } from '../text.ts';
import { inside, rect, shine, washed } from '../worlds/scenery.ts';
import { hoard, painted } from './things.ts';

const FUR = ['#FFFFFF', '#FFF8EE', '#F0E2D2'];
const GINGER = '#FFA43C';
export const RED = ['#FF7A5C', '#E8303A', '#A8142A'];
const both = (draw: string) => draw + group(draw, 'scale(-1 1)');
const flipped = (d: string) => moved(d, (x, y) => [-x, y]);
const toes = (x: number, y: number) => line(`M${x - 7} ${y}v9M${x + 7} ${y}v9`, '#C8A898', 2.4);

export const catBody = (): string =>
  painted(
    { shape: 'M56 70C96 72 112 40 104 10C100 -4 120 -10 126 6C140 52 116 96 58 96Z', fill: FUR, marks: disc(116, 4, 24, GINGER) },
    {
      shape: 'M-56 -62C-84 -20 -94 40 -78 78Q0 108 78 78C94 40 84 -20 56 -62Z',
      fill: FUR,
      depth: 12,
      marks: disc(-84, 36, 30, GINGER) + disc(-78, 42, 13, '#6A4434'),
    },
    ...[-50, 50].map((x): Layer => ({ shape: oval(x, 84, 30, 18), fill: FUR, marks: toes(x, 90) })),
    {
      shape: oval(0, 38, 37, 50),
      fill: POLISH,
      marks:
        path(oval(0, 38, 30, 43), 'none', edged('#9A5200', 1.6)) +
        // this character looks the same when the cat swims to the left and is mirrored
        text('吉', 0, 38, 'h2', { a: 'c', size: 46, fill: '#A8142A' }),
    },
    {
      shape: 'M-66 -40C-86 -10 -66 26 -36 28C-16 28 -14 2 -32 -4C-42 -8 -44 -20 -42 -34Z',
      fill: FUR,
      melt: [[-54, -40, 22]],
      marks: line('M-28 8h10M-29 17h9', '#C8A898', 2.4),
    },
    { shape: 'M-62 -62Q0 -34 62 -62L66 -46Q0 -12 -66 -46Z', fill: RED, depth: 3 },
    { shape: oval(0, -20, 15), fill: POLISH, marks: line('M-15 -24H15M0 -15V-5', '#5A2500', 2) + disc(0, -15, 3.2, '#5A2500') },
  );

/** The cat's arm. It turns about the shoulder at 0,0. */
export const catPaw = (): string =>
  painted({
    shape: 'M-16 14C14 22 46 -6 52 -52C56 -76 46 -94 26 -94C6 -94 -2 -78 4 -58C6 -42 -4 -26 -20 -20Z',
    fill: FUR,
    depth: 7,
    marks:
      disc(52, -22, 18, GINGER) +
      path(oval(28, -64, 11, 9), '#FF9AA8') +
      [
        [14, -77],
        [27, -83],
        [41, -77],
      ]
        .map(([x, y]) => disc(x!, y!, 4.6, '#FF9AA8'))
        .join(''),
  });

export type Mood = 'calm' | 'glad' | 'sad';
const EYES: Record<Mood, string> = {
  calm:
    path(oval(38, -4, 14, 16), '#FFC93C', edged(C.ink, 3)) +
    path(oval(37, -4, 9, 12.5), C.ink) +
    disc(33, -10, 4.4, '#fff') +
    disc(41, 3, 2, '#fff'),
  glad: line('M22 2Q38 -20 54 2', C.ink, 5.5),
  sad:
    line('M23 -6Q38 8 54 0M26 -26L48 -17', C.ink, 4.5) + path('M48 6Q60 24 50 29Q38 26 48 6Z', '#6FD8FF', edged('#1270D4', 1.4)),
};
const MOUTHS: Record<Mood, string> = {
  calm: line('M-18 26Q-9 36 0 24Q9 36 18 26', C.ink, 3),
  glad:
    path('M-17 27Q-8 32 0 24Q8 32 17 27C16 54 -16 54 -17 27Z', '#A8142A', edged(C.ink, 3)) + path(oval(0, 41, 8, 4.5), '#FF8FA0'),
  sad: line('M0 20V27M-14 38Q0 20 14 38', C.ink, 3),
};

export function catHead(mood: Mood): string {
  const ear = 'M20 -56C36 -80 58 -94 76 -96C86 -74 86 -48 78 -24Z';
  const inner = 'M40 -54C48 -68 58 -77 70 -81C74 -68 74 -54 71 -40Z';
  return painted(
    { shape: ear, fill: [GINGER, '#F08A20'], marks: path(inner, '#FF6A78') },
    { shape: flipped(ear), fill: FUR, marks: path(flipped(inner), '#FF6A78') },
    {
      shape: 'M0 -66C54 -66 86 -40 92 6C96 48 54 64 0 64C-54 64 -96 48 -92 6C-86 -40 -54 -66 0 -66Z',
      fill: FUR,
      depth: 9,
      marks:
        path('M22 -70C24 -36 60 -22 96 -24L96 -70Z', GINGER) +
        line('M-14 -66V-48M0 -66V-42M14 -66V-50', GINGER, 6) +
        both(soft(path(oval(60, 26, 16, 10), '#FF9AA8'), 4) + EYES[mood]) +
        MOUTHS[mood] +
        path('M-7 13H7L0 21Z', '#FF6A78', edged(C.ink, 2)),
      over: both(line('M70 14L106 6M72 25L108 27M68 35L100 47', C.ink, 2.2)),
      room: 18,
    },
  );
}

export const wholeCat = (mood: Mood): string => place(catPaw(), 66, 18) + place(catBody(), 0, 50) + place(catHead(mood), 0, -58);

const cloudCurl = (x: number, y: number) =>
  place(line('M-14 5h22a7 7 0 1 0 -7 -8a9 9 0 1 0 -15 8', '#FFD654', 2.2, faint(0.75)), x, y);
export const giftBox = (colours: string[]): string =>
  painted(
    {
      shape: 'M-70 -46L70 -46L64 54Q0 62 -64 54Z',
      fill: colours,
      depth: 12,
      marks:
        box(-13, -50, 26, 120, 0, 'url(#brass)', edged('#6B2E00')) +
        [
          [-44, -14],
          [48, -14],
          [-42, 36],
          [46, 36],
        ]
          .map(([x, y]) => cloudCurl(x!, y!))
          .join(''),
    },
    { shape: 'M0 -26L34 8L0 42L-34 8Z', fill: POLISH, marks: text('福', 0, 8, 'h2', { a: 'c', size: 31, fill: '#A8142A' }) },
  );
export function giftLid(colours: string[]): string {
  const loop = 'M0 -14C14 -52 62 -56 56 -28C52 -12 22 -12 0 -14Z';
  const hole = 'M12 -18C24 -36 44 -40 42 -28C38 -20 24 -19 12 -18Z';
  return painted(
    { shape: loop, fill: POLISH, marks: path(hole, '#9A5200') },
    { shape: flipped(loop), fill: POLISH, marks: path(flipped(hole), '#9A5200') },
    {
      shape: 'M-74 -14L74 -14Q80 -14 80 -8L80 18L-80 18L-80 -8Q-80 -14 -74 -14Z',
      fill: colours,
      depth: 5,
      marks: box(-14, -16, 28, 40, 0, 'url(#brass)', edged('#6B2E00')),
    },
    { shape: oval(0, -19, 13, 11), fill: POLISH },
  );
}

export const ingot = (): string =>
  painted(
    { shape: 'M-62 -22Q0 -34 62 -22L40 10L-40 10Z', fill: ['#B45A00', '#F09A08'] },
    { shape: oval(0, -14, 30, 27), fill: POLISH },
    { shape: 'M-66 -26Q-34 2 0 2Q34 2 66 -26C62 18 40 38 0 38C-40 38 -62 18 -66 -26Z', fill: POLISH, depth: 6 },
  );

export const fishbone = (): string =>
  [C.ink, '#F4FBFF']
    .map((colour, i) => line('M-40 0H24M-24 -13Q-18 0 -24 13M-8 -19Q0 0 -8 19M9 -21Q17 0 9 21', colour, i ? 5.5 : 10))
    .join('') +
  painted(
    { shape: 'M-36 0L-60 -20L-54 0L-60 20Z', fill: FUR },
    {
      shape: 'M24 -24C46 -22 58 -10 64 2C54 16 42 24 24 24Q30 0 24 -24Z',
      fill: FUR,
      marks: line('M38 -10l9 9M47 -10l-9 9', C.ink, 2.6),
    },
  );

/** 960 × 620, from its upper left corner. */
export function shrine(): string {
  const pillar = (x: number): Layer => ({
    shape: `M${x - 20} 100L${x + 20} 100L${x + 20} 470L${x - 20} 470Z`,
    fill: RED,
    marks:
      soft(line(`M${x - 8} 100V470`, '#FFD0B0', 6, faint(0.6))) +
      [138, 436].map(y => box(x - 22, y, 44, 18, 0, 'url(#brass)', edged('#6B2E00'))).join(''),
  });
  const lattice = steps(22, -300, 960)
    .map(x => `M${x} 100l370 370M${x + 370} 100l-370 370`)
    .join('');
  return (
    inside(
      rect(70, 100, 820, 380),
      washed(rect(70, 100, 820, 380), [
        [0, '#4A0A26'],
        [1, '#A8142A'],
      ]) +
        line(lattice, '#FFC93C', 1.2, faint(0.14)) +
        rays(480, 300, 520, 18, '#FFB45C', 0.14) +
        shine(480, 300, 260, 220, '#FFD654', 0.6),
    ) +
    disc(480, 290, 158, 'none', `${edged('#FFC93C', 5)} ${faint(0.7)}`) +
    disc(480, 290, 148, 'none', `${edged('#FFC93C', 1.5)} ${faint(0.7)}`) +
    painted(pillar(80), pillar(880)) +
    place(hoard(170, 46, 13, 2), 372, 456) +
    place(hoard(170, 46, 13, 3), 590, 456) +
    painted(
      {
        shape: 'M56 92L904 92L904 124L56 124Z',
        fill: RED,
        marks: steps(15, 90, 870)
          .map(x => coin(x, 110, 8))
          .join(''),
      },
      {
        shape: 'M10 44C50 70 110 60 150 26L810 26C850 60 910 70 950 44C946 80 926 98 890 98L70 98C34 98 14 80 10 44Z',
        fill: ['#3FD0B0', '#12907C', '#0A5A58'],
        depth: 8,
        marks:
          line(
            steps(30, -1, 1)
              .map(u => `M${480 + u * 340} 22Q${480 + u * 380} 74 ${480 + u * 450} 100`)
              .join(''),
            '#063A40',
            3,
            faint(0.6),
          ) + line('M10 50C16 82 36 94 70 94H890C924 94 944 82 950 50', '#FFD040', 9),
      },
      { shape: 'M128 8Q144 20 164 18L796 18Q816 20 832 8Q832 34 806 36L154 36Q128 34 128 8Z', fill: POLISH },
      {
        shape: 'M44 452L916 452L930 476L930 596Q930 612 914 612L46 612Q30 612 30 596L30 476Z',
        fill: POLISH,
        marks: box(40, 480, 880, 122, 10, '#5A0A24', edged('#6B2E00', 3)) + path('M48 456H912L922 474H38Z', '#D0202E'),
      },
    )
  );
}
