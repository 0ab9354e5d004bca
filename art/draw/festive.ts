// The background of every activity picture: a coloured sea with rays and confetti, and a title.
import { rng } from '../random.ts';
import { ridge, weed } from './scene.ts';
import { box, disc, f, group, linear, nextId, radial, rays, spark } from './svg.ts';
import { text, WORD_BLUE, word } from './text.ts';

/** Top, middle and bottom of the water, and the light in it. */
export const MOODS = {
  lagoon: ['#5FDCF7', '#1784D8', '#0A3F8E', '#BFF0FF'],
  sunset: ['#FFC46B', '#F2604E', '#9C1F5A', '#FFF0B0'],
  jade: ['#A6EE8C', '#22A866', '#0A5A50', '#F3FFD0'],
  violet: ['#C08BFF', '#6F3BD6', '#2A1670', '#FFD9FF'],
  night: ['#3F5BD0', '#1E2585', '#0C0D42', '#FFE9A0'],
  festive: ['#FF7352', '#D21F30', '#740D24', '#FFE27A'],
  frost: ['#A8E4FF', '#4C96E6', '#214A9E', '#FFFFFF'],
  teal: ['#7CF0DC', '#12A0A8', '#07486A', '#E6FFF6'],
  rose: ['#FFB3D1', '#E9529A', '#7A1E78', '#FFF0F6'],
} as const;
export type Mood = keyof typeof MOODS;

const CONFETTI = ['#FFE04A', '#FFFFFF', '#8FE6FF', '#FFB3D1', '#B4F57A'];

/** A picture of w × h with round corners, whose light comes from the given place. */
export const stage = (w: number, h: number, mood: Mood, [x, y]: [number, number], cast = '') => {
  const [top, middle, bottom, light] = MOODS[mood];
  const id = `st${nextId()}`;
  const R = rng(w + h + x);
  const confetti = Array.from({ length: Math.round((w * h) / 7000) }, (_, i) => {
    const [cx, cy, size] = [f(R() * w), f(R() * h * 0.85), 2 + R() * 5];
    const colour = CONFETTI[i % CONFETTI.length];
    return i % 3
      ? disc(cx, cy, size * 0.6, colour, 'fill-opacity=".35"')
      : spark(cx, cy, f(size * 1.6), colour, 'fill-opacity=".75"');
  });
  const floor = Math.min(46, h * 0.16);
  // every part has its own clip path: the renderer fails on small layers inside a layer that is much larger than the picture
  const scenery = [
    box(0, 0, w, h, 0, `url(#${id})`),
    radial(
      `${id}r`,
      [
        [0, light, 0.34],
        [1, light, 0],
      ],
      `gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${w * 0.6}"`,
    ) + rays(x, y, w * 0.6, 18, `url(#${id}r)`, 1),
    disc(x, y, Math.min(h * 0.9, 260), 'url(#glowW)', 'fill-opacity=".45"'),
    confetti.join(''),
    weed(34, h, floor * 2.6, 3, bottom, middle) + weed(w - 40, h, floor * 3, 8, bottom, middle),
    ridge(h - floor * 0.7, floor * 0.6, 5, bottom, 'fill-opacity=".45"', w, h),
    ridge(h - floor * 0.2, floor * 0.4, 9, bottom, 'fill-opacity=".7"', w, h),
  ];
  return (
    linear(id, [
      [0, top],
      [0.5, middle],
      [1, bottom],
    ]) +
    `<clipPath id="${id}c">${box(0, 0, w, h, 15, '#000')}</clipPath>` +
    scenery.map(part => group(part, '', `clip-path="url(#${id}c)"`)).join('') +
    cast +
    box(1.5, 1.5, w - 3, h - 3, 14, 'none', 'stroke="url(#rim)" stroke-width="3"')
  );
};

/** A left-aligned title with a line below it. On a red sea, the letters are blue. */
export const headline = (title: string, line: string, x: number, y: number, size: number, mood?: Mood) =>
  word(title, x, y, size, { a: 'start', ls: 3, c: mood === 'sunset' || mood === 'rose' ? WORD_BLUE : undefined }) +
  text(line, x + 2, y + size * 0.62 + 17, 'cap', { size: Math.max(21, size * 0.34) });
