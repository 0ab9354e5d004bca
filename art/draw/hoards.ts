// The shop's currency packs, 136 × 104 around 0,0. Expensive packs have a grander container.
import { C } from './colours.ts';
import { icon } from './icons.ts';
import { box, disc, group, line, path, place, spark } from './svg.ts';

export type Token = (x: number, y: number, R: number) => string;

const INKED = `stroke="${C.ink}" stroke-width="2.6" stroke-linejoin="round"`;
const FLOOR = 47;
const [WOOD, GRAIN] = ['#B8622A', '#7A3B14'];

/** Rows of tokens, the lowest one first, which stands on `y`. Neighbours are turned differently. */
const pile = (token: Token, rows: number[], x: number, y: number, R: number): string =>
  rows
    .map((count, row) =>
      Array.from({ length: count }, (_, i) =>
        group(
          token(0, 0, R),
          `translate(${x + (i - (count - 1) / 2) * R * 1.45} ${y - R - row * R * 1.05}) rotate(${((i * 5 + row * 3) % 7) * 11 - 33})`,
        ),
      ).join(''),
    )
    .reverse()
    .join('');

const aside = (token: Token, rows: number[], x: number): string =>
  pile(token, rows, -x, FLOOR + 2, 10) + pile(token, rows, x, FLOOR + 2, 10);

const sack = (token: Token): string =>
  pile(token, [3, 2, 1], 0, 2, 12.5) +
  path('M-26-6C-46 14-46 46-22 46H22C46 46 46 14 26-6Z', '#E8B66A', INKED) +
  path('M22 0C36 20 34 38 14 44H22C43 44 44 16 26-3Z', '#B97A34') +
  line('M-27 10Q-34 22-31 33', '#FFE9BC', 3.5) +
  path('M-33-13Q0-5 33-13Q38-5 30 1Q0 9-30 1Q-38-5-33-13Z', '#F6D79A', INKED) +
  line('M-27 5Q0 13 27 5', C.coral, 4) +
  token(0, 27, 12) +
  aside(token, [1], 44);

const barrel = (token: Token): string =>
  pile(token, [4, 3, 2], 0, 3, 12.5) +
  path('M-35-8Q0-2 35-8Q44 20 32 44Q0 50-32 44Q-44 20-35-8Z', WOOD, INKED) +
  line('M-20-4Q-25 20-19 45M0-3V46M20-4Q25 20 19 45', GRAIN, 1.8) +
  line('M-29 12Q-31 20-29 28', '#F6BE8C', 3) +
  [0, 31].map(y => path(`M-38 ${y}q38 7 76 0v8q-38 7-76 0Z`, 'url(#steel)', INKED)).join('') +
  aside(token, [2, 1], 47);

const chest = (token: Token, body: string, lining: string): string =>
  path('M-40 2L-44-30Q-44-46-28-46H28Q44-46 44-30L40 2Z', 'url(#brass)', INKED) +
  path('M-34 0L-37-29Q-37-39-26-39H26Q37-39 37-29L34 0Z', lining, INKED) +
  pile(token, [5, 4, 3], 0, 11, 11) +
  box(-43, 3, 86, 42, 5, body, INKED) +
  line('M-41 23H41M-41 34H41', C.ink, 1.4, 'opacity=".3"') +
  [-33, 24].map(x => box(x, 5, 9, 40, 1, 'url(#brass)', INKED)).join('') +
  box(-46, 1, 92, 10, 4, 'url(#brass)', INKED) +
  path('M-10 6H10V22L0 30L-10 22Z', 'url(#brass)', INKED) +
  disc(0, 15, 3.2, C.ink) +
  line('M0 16V22', C.ink, 2.6);

const ship = (token: Token): string =>
  line('M0 0V-48', C.ink, 6) +
  path('M-30-42H30Q40-22 32-4H-32Q-22-22-30-42Z', '#FFF7EC', INKED) +
  path('M-17-41H-6Q2-22-6-5H-18Q-9-22-17-41ZM7-41H18Q27-22 19-5H7Q15-22 7-41Z', C.coral) +
  box(-34, -46, 68, 6, 3, WOOD, INKED) +
  pile(token, [7, 6, 4, 2], 0, 24, 10.5) +
  path('M-64 2Q-50 15-36 15H36Q50 15 64 2Q60 44 34 46H-34Q-60 44-64 2Z', 'url(#coral)', INKED) +
  path('M-64 2Q-50 15-36 15H36Q50 15 64 2L63 12Q50 23 36 23H-36Q-50 23-63 12Z', 'url(#brass)', INKED) +
  [-28, 0, 28].map(x => disc(x, 33, 5, '#BFF0FF', 'stroke="#FFD654" stroke-width="2.6"')).join('') +
  path('M-58 45q7-10 16-3t17 0t17 0t16 0t17 0t17 0t16 3q-4 5-14 5H-44q-10 0-14-5Z', '#BFF0FF', INKED);

const SPARKS = [
  [-55, -22, 10],
  [56, -32, 8],
  [-46, -43, 6],
  [58, -11, 6],
];
const glitter = (count: number): string =>
  SPARKS.slice(0, count)
    .map(([x, y, R]) => spark(x, y, R, '#FFF6BE'))
    .join('');
const crowned = (hoard: string, size: number): string => hoard + icon('crown', 0, -26, size, { rot: -8 }) + glitter(4);

const royal = (token: Token): string => chest(token, 'url(#violet)', '#C2202E') + aside(token, [2, 2, 1], 48);

/** The pictures of packs, from the cheapest. */
export const HOARDS: ((token: Token) => string)[] = [
  token => pile(token, [2, 1], 0, 40, 23),
  token => pile(token, [3, 2, 1], 0, 43, 20),
  token => pile(token, [5, 4, 3, 2, 1], 0, FLOOR, 14.5),
  sack,
  barrel,
  token => place(chest(token, WOOD, '#4A2208'), 0, 2, 0.96) + aside(token, [1], 50) + glitter(1),
  token => royal(token) + glitter(2),
  token => ship(token) + glitter(4),
  token => crowned(royal(token), 40),
  token => crowned(chest(token, 'url(#brassX)', '#7438DC') + aside(token, [2, 2, 1], 48), 44),
  token => crowned(ship(token), 38),
  token => crowned(ship(token) + aside(token, [2, 1], 48), 48),
];
