// The drawing, colours and size of each sea animal, by art id. All of them face right.

import { bubble } from './controls.ts';
import { card } from './currency.ts';
import { digits } from './digits.ts';
import { wholeCat } from './games/cat.ts';
import { moonCake } from './games/lanterns.ts';
import { crown, EMBER, LAGOON, medallion, ROYAL } from './regalia.ts';
import { portraitOfGod } from './seaGod/figure.ts';
import { whole } from './stars/figure.ts';
import type { Point } from './stars/form.ts';
import { animal, STARS, type Star } from './stars/index.ts';
import { group, place } from './svg.ts';

/** Draws around 0,0 in a box of `s` units. */
type Draw = (s: number) => string;
export type Fish = {
  size: number;
  halo?: boolean;
  draw: Draw;
  /** Another drawing, for the fish book and celebrations. */
  portrait?: Draw;
};

/** Parts whose coordinates are given for a box of 100 units. */
const parts =
  (draw: (k: number) => string): Draw =>
  s =>
    draw(s / 100);

const around = (n: number, from: number, draw: (x: number, y: number) => string) =>
  Array.from({ length: n }, (_, i) => {
    const a = ((from + (360 * i) / n) * Math.PI) / 180;
    return draw(Math.cos(a), Math.sin(a));
  }).join('');

/** Things without moving limbs: badges, bubbles, and pictures that must not be mirrored. */
const special: Record<number, Fish> = {
  305: {
    size: 160,
    draw: parts(k => medallion(54 * k, EMBER) + around(3, -90, (x, y) => animal(121, 20 * k * x, 20 * k * y, 38 * k))),
  },
  306: {
    size: 160,
    draw: parts(k => medallion(54 * k, LAGOON) + around(4, -45, (x, y) => animal(135, 23 * k * x, 23 * k * y, 34 * k))),
  },
  311: {
    size: 130,
    draw: parts(k => place(medallion(48 * k, ROYAL) + animal(125, 0, 2 * k, 62 * k), 0, 6 * k) + crown(0, -36 * k, 38 * k)),
  },
  325: {
    size: 130,
    draw: parts(k => medallion(55 * k, EMBER) + place(wholeCat('glad'), -2 * k, 0, 0.3 * k)),
  },
  330: { size: 100, draw: parts(k => place(moonCake(), 0, 0, k)) },
  350: { size: 110, halo: true, draw: s => group(crown(0, 0, s), '', 'filter="url(#goldL)"') },
  360: { size: 110, draw: parts(k => animal(125, 0, 0, 100 * k) + card(2 * k, 5 * k, 20 * k)) },
  // the bubble is empty, because it is drawn around another fish
  370: {
    size: 220,
    draw: parts(k => bubble(0, 0, 48 * k)),
    portrait: parts(k => bubble(0, 0, 48 * k) + digits('x8', 0, 0, 38 * k, { a: 'c' })),
  },
  380: { size: 120, draw: parts(k => bubble(0, 0, 48 * k) + card(0, 0, 28 * k)) },
  390: { size: 120, draw: parts(k => bubble(0, 0, 48 * k) + card(-8 * k, -8 * k, 22 * k) + card(10 * k, 10 * k, 22 * k)) },
  409: { size: 120, draw: portraitOfGod },
};

const still = ({ box, figure }: Star): Fish => ({
  size: box / 1.12,
  draw: s => whole(figure, s),
  portrait: s => whole(figure, s, true),
});

export const FISH = new Map<number, Fish>([
  ...Object.entries(special).map(([id, fish]): [number, Fish] => [Number(id), fish]),
  ...Object.entries(STARS).map(([id, star]): [number, Fish] => [Number(id), still(star)]),
]);

/** The centred animal, with space around it for its contour and halo. It can wear a crown at a place in fractions of its size. */
export const portrait = (fish: Fish, box: number, head?: Point) => {
  const size = box / (fish.halo ? 1.3 : 1.12);
  const drawn = (fish.portrait ?? fish.draw)(head ? size * 0.9 : size);
  const worn = head ? group(crown(0, 0, size * 0.32), `translate(${size * head[0]} ${size * head[1]}) rotate(12)`) : '';
  return `<g transform="translate(${box / 2} ${box / 2 + (head ? size * 0.06 : 0)})">${drawn}${worn}</g>`;
};
