// The players' pirate ships: a swift one in blue and white, a heavy one in black and gold. Bow to the right, waterline at y 110.
import { edged, faint, gem, POLISH, soft } from '../stars/anatomy.ts';
import type { Layer } from '../stars/figure.ts';
import { moved, steps } from '../stars/form.ts';
import { box, disc, group, line, path, place } from '../svg.ts';
import { painted } from './things.ts';

interface Livery {
  cloth: string[];
  stripe: string;
  hull: string[];
  strake: string;
  guns: number;
  /** Place and size of each mast; the last is the main one. */
  masts: [x: number, k: number][];
}
export const LIVERIES: Record<number, Livery> = {
  1: {
    cloth: ['#FFFFFF', '#F2F0E0', '#C8D4E0'],
    stripe: '#1E8FE8',
    hull: ['#E09A4C', '#A85C28', '#6A3418'],
    strake: '#1270D4',
    guns: 3,
    masts: [
      [84, 0.74],
      [-26, 1],
    ],
  },
  2: {
    cloth: ['#56608F', '#262C52', '#12152E'],
    stripe: '#FFC93C',
    hull: ['#4A4468', '#262240', '#12101F'],
    strake: '#C2202E',
    guns: 5,
    masts: [
      [-104, 0.72],
      [104, 0.8],
      [0, 1.1],
    ],
  },
};

/** An anchor in a ring. */
const emblem = (colour: string, ground: string) =>
  disc(0, 0, 27, ground, edged(colour, 3.5)) +
  line('M0 -11V17M-9 -5H9M-16 5Q-14 18 0 18Q14 18 16 5', colour, 4.5) +
  path('M-21 9L-17 -1L-10 7ZM21 9L17 -1L10 7Z', colour) +
  disc(0, -15, 4.5, 'none', edged(colour, 3.2));

function sail({ cloth, stripe }: Livery, x: number, y: number, w: number, h: number, main = false): Layer {
  const at = (d: string) => moved(d, (u, v) => [x + (u * w) / 100, y + (v * h) / 100]);
  const stripes = [-30, 22].map(u =>
    path(at(`M${u} -4C${u + 20} 30 ${u + 22} 66 ${u + 6} 104L${u + 18} 104C${u + 34} 66 ${u + 32} 30 ${u + 12} -4Z`), stripe),
  );
  return {
    shape: at('M-48 2L48 -2C68 30 70 68 52 100Q8 84 -46 98C-28 66 -30 32 -48 2Z'),
    fill: cloth,
    depth: 7,
    marks:
      stripes.join('') +
      soft(path(at('M-60 0L-30 0C-14 34 -14 66 -28 104L-60 104Z'), '#0B2447', faint(0.35)), 4) +
      (main ? place(emblem(stripe, cloth[1]!), x + w * 0.16, y + h * 0.46) : ''),
    over: line(at('M-57 3L57 -3'), '#0B2447', 8) + line(at('M-57 3L57 -3'), '#C88440', 4.4),
    room: 16,
  };
}

export function rigging(livery: Livery): string {
  const masts = livery.masts.flatMap(([x, k], i): Layer[] => {
    const top = 30 - 200 * k;
    const main = i === livery.masts.length - 1;
    return [
      {
        shape: `M${x - 5} 50L${x - 3} ${top}L${x + 3} ${top}L${x + 5} 50Z`,
        fill: ['#C88440', '#6A3414'],
        depth: 1,
        over: disc(x, top, 5, 'url(#brass)', edged()),
        room: 8,
      },
      {
        shape: moved('M2 4C22 -4 34 12 62 4L48 15L64 26C36 32 22 16 2 24Z', (u, v) => [x + u * k, top + 2 + v * k]),
        fill: ['#FF7A5C', '#D0202E'],
      },
      sail(livery, x, top + 36 * k, 82 * k, 48 * k),
      sail(livery, x, top + 88 * k, 122 * k, 96 * k, main),
    ];
  });
  const [x, k] = livery.masts.reduce((fore, mast) => (mast[0] > fore[0] ? mast : fore));
  const [mainX, mainK] = livery.masts.at(-1)!;
  return (
    line(`M-168 -8L${mainX} ${34 - 200 * mainK}L${x} ${36 - 200 * k}L226 -14`, '#E8D8B0', 1.6) +
    painted(
      {
        shape: `M${x + 24} ${54 - 200 * k}C176 -74 204 -44 214 -18Q180 -14 150 0C156 -40 140 -76 ${x + 24} ${54 - 200 * k}Z`,
        fill: livery.cloth,
        marks: line('M140 -10Q180 -24 220 -27', livery.stripe, 7),
      },
      ...masts,
    )
  );
}

/** The x positions of the gun ports. */
const ports = (guns: number): number[] => steps(guns - 1, -84, 84);

export function hull({ hull: wood, strake, guns }: Livery): string {
  const rail = 'M-172 -8L-112 -2Q-108 34 -80 38Q20 50 96 34L104 20L164 10';
  const sheer = (dy: number) => `M-180 ${34 + dy}Q0 ${76 + dy} 170 ${26 + dy}`;
  const gilt = (d: string) => line(d, '#5A2500', 8) + line(d, '#FFD040', 5) + line(d, '#FFF6BE', 1.2);
  const gun = (x: number) => {
    const y = 76 - (x / 42) ** 2;
    return (
      box(x - 13, y - 13, 26, 26, 5, '#05081A', edged('#FFC93C', 3)) +
      disc(x + 2, y + 2, 10, 'url(#steel)', edged()) +
      disc(x + 3, y + 3, 5.4, '#05081A')
    );
  };
  const windows = [-158, -143, -128].map(x => path(`M${x} 32V16Q${x + 5} 7 ${x + 10} 16V33Z`, '#FFE27A', edged('#5A2500', 2)));
  return painted(
    { shape: 'M146 18L228 -18L231 -12L152 32Z', fill: ['#C88440', '#6A3414'], depth: 1 },
    {
      shape:
        'M-172 -10L-112 -4Q-108 32 -80 36Q20 48 96 32L104 18L166 8C164 60 136 108 90 124L-110 124C-144 104 -158 72 -160 42Q-172 24 -172 -10Z',
      fill: wood,
      depth: 14,
      marks:
        line([50, 61, 72].map(sheer).join(''), '#000', 1.3, faint(0.4)) +
        line(sheer(22), strake, 34) +
        gilt(sheer(5) + sheer(40) + rail) +
        ports(guns).map(gun).join('') +
        windows.join(''),
    },
    {
      shape: 'M142 62C150 44 150 26 156 10C164 -6 184 -4 188 8L204 14L188 20L196 28L176 28C170 44 162 58 142 62Z',
      fill: POLISH,
      over: gem(177, 9, 3.2) + line('M158 22l8 4M155 34l8 4M151 46l7 4', '#7A3400', 1.6),
    },
    {
      shape: 'M-176 -50L-165 -40L-167 -20L-172 -10L-180 -10L-185 -20L-187 -40Z',
      fill: POLISH,
      marks: box(-182, -38, 12, 17, 2, '#FFF6C4', edged('#5A2500', 1.2)),
    },
  );
}

export const wake = (): string =>
  painted({
    shape:
      'M-214 116Q-190 92 -160 106Q-134 88 -104 108Q-74 92 -44 110Q-12 94 18 110Q48 94 78 108C104 100 128 84 150 74C176 66 190 86 176 98C196 96 204 112 190 122Q0 152 -214 116Z',
    fill: ['#FFFFFF', '#9FE4FF', '#2FA6F5'],
    marks: line('M-170 118q22 -10 44 2M-70 124q22 -10 44 2M34 124q22 -10 44 0M124 108q18 -20 38 -18', '#fff', 3.5),
  }) +
  [
    [198, 76, 6],
    [180, 58, 4],
    [212, 98, 4],
  ]
    .map(([x, y, r]) => disc(x!, y!, r!, '#fff', edged('#2FA6F5')))
    .join('');

/** In a box of 460 × 360 around 0,0. */
export const wholeShip = (livery: Livery): string => group(rigging(livery) + hull(livery) + wake(), 'translate(-8 28)');
