// Drawings that several mini-games share: chests and heaps of coins.

import { rng } from '../../random.ts';
import { pic } from '../../recipe.ts';
import { coin } from '../currency.ts';
import { edged, faint, gem, POLISH, soft } from '../stars/anatomy.ts';
import { type Layer, paint } from '../stars/figure.ts';
import { box, disc, line, path, place, spark } from '../svg.ts';
import { WORD_BLUE, word, wordSize } from '../text.ts';

export const painted = (...layers: Layer[]): string => layers.map(layer => paint(layer)).join('');

/** A picture whose drawing is centred on 0,0. */
export const centred = (w: number, h: number, draw: () => string, k = 1) => pic(w, h, () => place(draw(), w / 2, h / 2, k));

export function lettering(s: string, size: number, blue = false) {
  const { w, h } = wordSize(s, size);
  return pic(w, h, () => word(s, w / 2, h / 2 - size * 0.03, size, { ls: size * 0.04, c: blue ? WORD_BLUE : undefined }));
}

/** A heap of coins that stands on 0,0. */
export function hoard(w: number, h: number, r: number, seed = 1): string {
  const next = rng(seed);
  const coins = Array.from({ length: Math.round((w * h) / (r * r * 1.5)) }, () => {
    const u = next() * 2 - 1;
    return [(u * w) / 2, -next() * h * (1 - u * u)] as const;
  });
  return (
    path(`M${-w / 2} 0Q0 ${-h * 1.9} ${w / 2} 0Z`, '#E0920C') +
    coins
      .sort((a, b) => a[1] - b[1])
      .map(([x, y]) => coin(x, y, r))
      .join('')
  );
}

export const WOOD = ['#C87A34', '#8F4A1A', '#5A2A0E'];

/** A treasure chest, 120 wide. */
export function chest(open: boolean, wood = WOOD): string {
  const planks = (d: string) => line(d, '#24100A', 1.6, faint(0.45));
  const bands = (y: number, h: number) =>
    [-44, 30].map(x => box(x, y, 14, h, 0, 'url(#brass)', edged('#6B2E00')) + disc(x + 7, y + h * 0.6, 2.2, '#6B2E00')).join('');
  const lid: Layer = open
    ? {
        shape: 'M-52 0L-60 -46Q0 -72 60 -46L52 0Z',
        fill: POLISH,
        marks: path('M-45 0L-51 -41Q0 -62 51 -41L45 0Z', '#7A0E2C', edged('#5A2500')) + soft(disc(0, -4, 40, '#FFE65C'), 10),
      }
    : {
        shape: 'M-58 0C-60 -34 -44 -44 0 -44C44 -44 60 -34 58 0Z',
        fill: wood,
        depth: 6,
        marks: planks('M-60 -16H60M-56 -30H56') + bands(-46, 48),
      };
  return (
    painted(lid) +
    (open ? place(hoard(88, 24, 9), 0, 0) + gem(-16, -20, 6) + gem(22, -12, 5, 'url(#dome)') : '') +
    painted(
      { shape: 'M-57 0L57 0L52 46L-52 46Z', fill: wood, depth: 7, marks: planks('M-60 18H60M-60 32H60') + bands(0, 48) },
      { shape: 'M-61 -4L61 -4L61 6L-61 6Z', fill: POLISH, depth: 2 },
      {
        shape: 'M-12 -8L12 -8L12 14L0 24L-12 14Z',
        fill: POLISH,
        depth: 2,
        marks: disc(0, 3, 4, '#4E2000') + line('M0 4V13', '#4E2000', 3),
      },
    ) +
    (open ? spark(-38, -34, 12) + spark(40, -26, 9) : '')
  );
}
