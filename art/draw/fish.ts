// Every sea animal by art id: which drawing, which colours, how large. They look right, for a path that runs right.

import { bubble, ring } from './controls.ts';
import { card } from './currency.ts';
import { digits } from './digits.ts';
import { wholeCat } from './games/cat.ts';
import { moonCake } from './games/lanterns.ts';
import { type IconOptions, icon } from './icons.ts';
import { RC } from './recolour.ts';
import { portraitOfGod } from './seaGod/figure.ts';
import { whole } from './stars/figure.ts';
import { STARS, type Star } from './stars/index.ts';
import { place } from './svg.ts';
import { text } from './text.ts';

/** Draws around 0,0 in a box of `s` units. */
type Draw = (s: number) => string;
export type Fish = {
  size: number;
  halo?: boolean;
  draw: Draw /** Another drawing for handbook and celebrations. */;
  portrait?: Draw;
};

const look =
  (name: string, o: IconOptions = {}): Draw =>
  s =>
    icon(name, 0, 0, s, { flip: true, ...o });
const tinted = (name: string, degrees: number, saturation = 1) => look(name, { rc: RC.hue(degrees, saturation) });
/** Parts given for a box of 100. */
const parts =
  (draw: (k: number) => string): Draw =>
  s =>
    draw(s / 100);
const golden = (name: string) => look(name, { rc: RC.gold, f: 'goldL' });

const squid: IconOptions = { flip: false, turn: 45 };
const lobster: IconOptions = { flip: false, turn: 90 };

const plain: Record<number, [size: number, draw: Draw]> = {
  119: [52, look('slim')],
  120: [54, look('fish')],
  121: [58, look('clown')],
  122: [56, look('shrimp')],
  123: [54, tinted('slim', 150)],
  124: [60, tinted('fish', 100, 1.3)],
  125: [66, look('fancy')],
  126: [68, look('seahorse')],
  127: [74, look('tropical-fish')],
  128: [66, tinted('clown', 190)],
  129: [80, look('angel')],
  130: [74, look('crab')],
  131: [78, look('blowfish')],
  132: [78, tinted('fancy', 250)],
  133: [86, look('jellyfish')],
  134: [78, tinted('seahorse', 270)],
  135: [82, tinted('tropical-fish', 250)],
  136: [74, tinted('shrimp', 280)],
  137: [86, tinted('angel', 150)],
  138: [96, look('lantern')],
  139: [98, look('squid', squid)],
  140: [92, look('lobster', lobster)],
  141: [86, tinted('fancy', 40)],
  142: [98, look('octopus')],
  143: [94, tinted('jellyfish', 130)],
  144: [88, tinted('crab', 250)],
  145: [92, tinted('blowfish', 230, 1.6)],
  146: [100, tinted('lantern', 240)],
  151: [120, look('squid', { ...squid, rc: RC.hue(230) })],
  152: [116, look('lobster', { ...lobster, rc: RC.hue(230) })],
  314: [110, look('oyster')],
};

const around = (n: number, from: number, draw: (x: number, y: number) => string) =>
  Array.from({ length: n }, (_, i) => {
    const a = ((from + (360 * i) / n) * Math.PI) / 180;
    return draw(Math.cos(a), Math.sin(a));
  }).join('');

const special: Record<number, Fish> = {
  305: {
    size: 160,
    draw: parts(
      k =>
        ring(0, 0, 46 * k, { fill: 'url(#coral)' }) +
        around(3, -90, (x, y) => icon('clown', 23 * k * x, 23 * k * y, 40 * k, { flip: true })),
    ),
  },
  306: {
    size: 160,
    draw: parts(
      k =>
        ring(0, 0, 46 * k, { fill: 'url(#domeV)' }) +
        around(4, -45, (x, y) => icon('tropical-fish', 22 * k * x, 22 * k * y, 37 * k, { flip: true })),
    ),
  },
  308: {
    size: 110,
    halo: true,
    draw: parts(
      k =>
        icon('fish', 0, 0, 100 * k, { flip: true, rc: RC.hue(220, 1.6), f: 'iceL' }) +
        icon('high-voltage', -8 * k, -2 * k, 44 * k),
    ),
  },
  309: {
    size: 110,
    halo: true,
    draw: parts(
      k => icon('fancy', 0, 0, 100 * k, { flip: true, rc: RC.ice, f: 'iceL' }) + icon('snowflake', -10 * k, 3 * k, 38 * k),
    ),
  },
  310: {
    size: 110,
    halo: true,
    draw: parts(
      k =>
        icon('blowfish', 0, 0, 100 * k, { flip: true, rc: RC.hue(-20, 1.8), f: 'redL' }) + icon('bomb', -16 * k, -6 * k, 48 * k),
    ),
  },
  311: {
    size: 130,
    draw: parts(
      k =>
        ring(0, 6 * k, 43 * k, { fill: 'url(#domeV)' }) +
        icon('fancy', 0, 8 * k, 68 * k, { flip: true }) +
        icon('crown', 0, -32 * k, 36 * k),
    ),
  },
  325: {
    size: 130,
    draw: parts(k => ring(0, 2 * k, 46 * k, { fill: 'url(#coral)' }) + place(wholeCat('glad'), -2 * k, 0, 0.3 * k)),
  },
  330: { size: 100, draw: parts(k => place(moonCake(), 0, 0, k)) },
  331: {
    size: 110,
    draw: parts(
      k =>
        icon('fancy', 0, 0, 100 * k, { flip: true, rc: RC.hue(120) }) +
        text('?', -8 * k, -2 * k, 'cap', { size: 52 * k, a: 'c' }),
    ),
  },
  350: { size: 110, halo: true, draw: look('crown', { f: 'goldL' }) },
  360: {
    size: 110,
    draw: parts(k => icon('fancy', 0, 0, 100 * k, { flip: true, rc: RC.hue(-10) }) + card(-10 * k, 3 * k, 22 * k)),
  },
  // the multiple in the bubble is written by the game
  370: {
    size: 120,
    draw: parts(k => bubble(0, 0, 48 * k)),
    portrait: parts(k => bubble(0, 0, 48 * k) + digits('x8', 0, 0, 38 * k, { a: 'c' })),
  },
  380: { size: 120, draw: parts(k => bubble(0, 0, 48 * k) + card(0, 0, 28 * k)) },
  390: { size: 120, draw: parts(k => bubble(0, 0, 48 * k) + card(-8 * k, -8 * k, 22 * k) + card(10 * k, 10 * k, 22 * k)) },
  409: { size: 120, draw: portraitOfGod },
};

const gold = (first: number, names: string[], size: number) =>
  names.map((name, i): [number, Fish] => [first + i, { size, halo: true, draw: golden(name) }]);

const still = ({ box, figure }: Star): Fish => ({
  size: box / 1.12,
  draw: s => whole(figure, s),
  portrait: s => whole(figure, s, true),
});

export const FISH = new Map<number, Fish>([
  ...Object.entries(plain).map(([id, [size, draw]]): [number, Fish] => [Number(id), { size, draw }]),
  ...Object.entries(special).map(([id, fish]): [number, Fish] => [Number(id), fish]),
  ...Object.entries(STARS).map(([id, star]): [number, Fish] => [Number(id), still(star)]),
  ...gold(550, ['slim', 'clown', 'fancy', 'angel', 'tropical-fish', 'seahorse', 'blowfish', 'crab'], 90),
]);

/** Kinds of fish that share an art id. */
export const VARIANTS: [art: number, from: number, to: number][] = [
  [320, 321, 323],
  [325, 326, 327],
  [350, 351, 354],
  [360, 361, 362],
  [360, 367, 367],
  [380, 368, 368],
  [390, 369, 369],
  [370, 371, 379],
  [370, 381, 385],
];

/** Animal with room for contour and halo, centred. */
export const portrait = (fish: Fish, box: number, crowned = false) => {
  const size = box / (fish.halo ? 1.3 : 1.12);
  const drawn = (fish.portrait ?? fish.draw)(crowned ? size * 0.9 : size);
  const crown = crowned ? icon('crown', size * 0.22, -size * 0.42, size * 0.34, { rot: 12 }) : '';
  return `<g transform="translate(${box / 2} ${box / 2 + (crowned ? size * 0.06 : 0)})">${drawn}${crown}</g>`;
};
