// Cards and signs of the hall.
import { C } from './colours.ts';
import { burst, lock, plaque, rivet } from './controls.ts';
import { coin } from './currency.ts';
import { icon } from './icons.ts';
import { RC } from './recolour.ts';
import { brain, bubbles, column, fan, ridge, shafts, tubes, water, weed } from './scene.ts';
import { add, box, disc, group, path } from './svg.ts';

export const CARD = { w: 222, h: 410 };

type Card = { rim: string; plaque: 'coral' | 'blue'; sea: () => string; hero: () => string };
/** One per room: a small sea, and one animal that may cover the rim. */
const cards: Card[] = [
  {
    rim: 'url(#steel)',
    plaque: 'blue',
    sea: () =>
      water('reef', 222, 410) +
      shafts(3, 3, 230, 420, 0.5) +
      fan(40, 300, 22, 3, '#C23A7A', '#FF8FB0', 7, 4) +
      brain(192, 300, 34, '#B5561A', '#FFA84A') +
      weed(160, 300, 60, 4, '#0F7A5A', '#5FE08A', 3) +
      bubbles(60, 210, 3, 6),
    hero: () =>
      icon('tropical-fish', 106, 106, 184, { rot: 4 }) +
      icon('clown', 168, 196, 70, { rot: -4 }) +
      icon('clown', 54, 214, 56, { flip: true }),
  },
  {
    rim: 'url(#b-green)',
    plaque: 'blue',
    sea: () =>
      water('wreck', 222, 410) +
      shafts(8, 3, 230, 420, 0.45) +
      icon('anchor', 178, 250, 110, { f: null, rot: 16, op: 0.6 }) +
      weed(34, 300, 90, 3, '#0F6A4A', '#4FC98A', 4) +
      tubes(186, 300, 36, 4, '#3A3FB8', '#7C8CFF') +
      bubbles(46, 180, 5, 6),
    hero: () =>
      icon('turtle', 111, 112, 204, { rot: 4 }) +
      icon('fish', 50, 216, 54, { flip: true }) +
      icon('fish', 104, 228, 46, { flip: true }),
  },
  {
    rim: 'url(#brass)',
    plaque: 'coral',
    sea: () =>
      water('temple', 222, 410) +
      shafts(4, 3, 230, 420, 0.5) +
      group(
        column(44, 300, 26, 170, '#3FB0B8') +
          column(182, 300, 26, 170, '#3FB0B8') +
          path('M14 118L112 70L212 118V134H14Z', '#3FB0B8') +
          path('M14 118L112 70L212 118Z', '#8FE8E0', 'opacity=".45"') +
          brain(112, 300, 30, '#1A7A8A', '#5FE0D0'),
        '',
        'opacity=".75"',
      ),
    hero: () =>
      add(disc(111, 130, 110, 'url(#glowY)', 'opacity=".6"')) + icon('dragon', 112, 112, 214, { rc: RC.gold, f: 'goldL' }),
  },
  {
    rim: 'url(#violet)',
    plaque: 'blue',
    sea: () =>
      water('abyss', 222, 410) +
      shafts(6, 3, 230, 420, 0.3) +
      ridge(250, 120, 5, '#2A2F9A', 'opacity=".8"', 240) +
      fan(44, 300, 20, 13, '#8A2FA8', '#E08CFF', 7, 4) +
      fan(188, 300, 16, 17, '#2F6FD0', '#7CF0FF', 6, 4),
    hero: () => icon('shark', 111, 112, 210, { rot: -4 }) + icon('lantern', 56, 214, 70, { flip: true }),
  },
];

/** Without texts: they stand on the plaque and the two pills. */
export const roomCard = (i: number) => {
  const { rim, plaque: colour, sea, hero } = cards[i];
  const { w, h } = CARD;
  return (
    `<g filter="url(#drop)">${box(0, 0, w, h, 30, C.ink)}</g>` +
    box(3, 3, w - 6, h - 6, 27, rim) +
    box(11, 11, w - 22, h - 22, 20, C.ink) +
    `<clipPath id="card">${box(12.5, 12.5, w - 25, h - 25, 18.5, '#000')}</clipPath><g clip-path="url(#card)">` +
    sea() +
    box(0, 180, w, 110, 0, 'url(#fadeD)', 'opacity=".5"') +
    box(0, 288, w, 130, 0, 'url(#enamelD)') +
    box(0, 288, w, 26, 0, C.night, 'opacity=".45"') +
    '</g>' +
    box(13.5, 13.5, w - 27, h - 27, 17.5, 'none', 'stroke="url(#rim)" stroke-width="2.5"') +
    hero() +
    plaque(24, 262, w - 48, 52, colour, 25) +
    box(22, 328, w - 44, 31, 15, C.night, 'opacity=".55"') +
    box(22, 364, w - 44, 31, 15, C.night, 'opacity=".55"')
  );
};
/** Laid over a card that is still closed. */
export const closedCard = () =>
  path(`M0 30A30 30 0 0 1 30 0H${CARD.w - 30}A30 30 0 0 1 ${CARD.w} 30V258H0Z`, C.night, 'opacity=".45"') +
  lock(CARD.w / 2, 132, 46);

const sign = (x: number, y: number, h: number, fill: string) =>
  box(x, y + 4, 214, h, 20, C.night, 'opacity=".35"') +
  box(x, y, 214, h, 20, C.ink) +
  box(x + 2.5, y + 2.5, 209, h - 5, 17.5, 'url(#brass)') +
  box(x + 8, y + 8, 198, h - 16, 12, C.ink) +
  box(x + 9, y + 9, 196, h - 18, 11, fill);

/** Chest over the sign of the prize pool; 220 × 220. */
export const pool = () =>
  icon('treasure-chest', 110, 82, 160) +
  [
    [-78, 132, 15],
    [74, 138, 17],
    [-56, 152, 13],
    [50, 154, 13],
  ]
    .map(([x, y, r], i) => coin(110 + x, y, r, { rot: i * 20 - 20 }))
    .join('') +
  sign(3, 156, 56, 'url(#coral)');

/** Porthole with the sea god over his sign; 220 × 216. */
export const seaGod = () =>
  disc(110, 94, 76, C.ink) +
  disc(110, 94, 73, 'url(#brass)') +
  disc(110, 94, 62, C.ink) +
  disc(110, 94, 60.5, 'url(#dome)') +
  burst(110, 94, 60, 12, '#9CF0FF', 0.9, 0.2) +
  Array.from({ length: 10 }, (_, i) =>
    rivet(110 + 67.5 * Math.cos((i * Math.PI) / 5), 94 + 67.5 * Math.sin((i * Math.PI) / 5), 2.8),
  ).join('') +
  icon('merman', 112, 86, 158) +
  sign(3, 150, 54, 'url(#plate)');

const bow = (y: number) => `M0 ${y}C200 ${y - 18} 420 ${y - 22} 640 ${y - 22}S1080 ${y - 18} 1280 ${y}`;
export const bottomBar = () =>
  path(`${bow(24)}V140H0Z`, C.ink, 'opacity=".35"') +
  path(`${bow(30)}V140H0Z`, 'url(#brass)', `stroke="${C.ink}" stroke-width="3"`) +
  path(`${bow(40)}V140H0Z`, C.ink) +
  path(`${bow(42)}V140H0Z`, 'url(#enamelD)') +
  path(bow(44), 'none', 'stroke="#6FC4F5" stroke-width="2" opacity=".7"');

/** Violet pill with a crown; the rim tells the level. */
export const noble = (level: number, lit = true) => {
  const rim = level <= 2 ? 'url(#steel)' : 'url(#brass)';
  const gems =
    level > 5
      ? [44, 70, 96]
          .slice(0, level - 5)
          .map(x => path(`M${x} 45l6 6-6 6-6-6Z`, 'url(#coral)', 'stroke="#6B2E00" stroke-width="2"'))
          .join('')
      : '';
  return (
    box(12, 10, 122, 42, 21, C.ink) +
    box(14.5, 12.5, 117, 37, 18.5, rim) +
    box(19, 17, 108, 28, 14, C.ink) +
    box(20, 18, 106, 26, 13, lit ? 'url(#violet)' : 'url(#b-grey)') +
    box(28, 19.5, 92, 9, 5, 'url(#gloss2)') +
    icon('crown', 26, 26, 46, lit ? {} : { rc: RC.grey }) +
    gems
  );
};
