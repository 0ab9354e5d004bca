// The room cards of the hall, in layers: the animals swim in front of the card.
import { C } from './colours.ts';
import { plaque } from './controls.ts';
import { icon } from './icons.ts';
import { brain, bubbles, column, fan, ridge, shafts, tubes, water, weed } from './scene.ts';
import { box, group, path } from './svg.ts';

export const CARD = { w: 222, h: 410 };

/**
 * `sea` is a function, so its SVG text is built when `roomCard` runs and not on import.
 */
type Room = { rim: string; plaque: 'coral' | 'blue'; sea: () => string };
const rooms: Room[] = [
  {
    rim: 'url(#steel)',
    plaque: 'blue',
    // Later parts cover earlier ones, so the water comes first and the plants come after the
    // shafts of light.
    sea: () =>
      water('reef', 222, 410) +
      shafts(3, 3, 230, 420, 0.5) +
      fan(40, 300, 22, 3, '#C23A7A', '#FF8FB0', 7, 4) +
      brain(192, 300, 34, '#B5561A', '#FFA84A') +
      weed(160, 300, 60, 4, '#0F7A5A', '#5FE08A', 3),
  },
  {
    rim: 'url(#b-green)',
    plaque: 'blue',
    sea: () =>
      water('wreck', 222, 410) +
      shafts(8, 3, 230, 420, 0.45) +
      icon('anchor', 178, 250, 110, { f: null, rot: 16, op: 0.6 }) +
      weed(34, 300, 90, 3, '#0F6A4A', '#4FC98A', 4) +
      tubes(186, 300, 36, 4, '#3A3FB8', '#7C8CFF'),
  },
  {
    rim: 'url(#brass)',
    plaque: 'coral',
    // `water` takes a list of colours here instead of a name. The opacity belongs to the group,
    // which fades as one image; on the single parts it would let their overlaps show through.
    sea: () =>
      water(['#FFF0B8', '#3C94E4', '#1250AC', '#0A2E76', '#061A4A'], 222, 410) +
      shafts(4, 3, 230, 420, 0.5) +
      group(
        column(44, 300, 26, 170, '#6A94D8') +
          column(182, 300, 26, 170, '#6A94D8') +
          path('M14 118L112 70L212 118V134H14Z', '#6A94D8') +
          path('M14 118L112 70L212 118Z', '#F0BE48', 'opacity=".45"') +
          brain(112, 300, 30, '#1A7A8A', '#5FE0D0'),
        '',
        'opacity=".75"',
      ),
  },
  {
    rim: 'url(#violet)',
    plaque: 'blue',
    sea: () =>
      water(['#2A5CB0', '#10306E', '#0A2450', '#0A5A78', '#061538'], 222, 410) +
      shafts(6, 3, 230, 420, 0.3) +
      ridge(250, 120, 5, '#08183C', 'opacity=".8"', 240) +
      fan(44, 300, 20, 13, '#8A2FA8', '#E08CFF', 7, 4) +
      fan(188, 300, 16, 17, '#2F6FD0', '#7CF0FF', 6, 4) +
      bubbles(150, 220, 6, 5),
  },
];

const { w, h } = CARD;

/**
 * `i` is an index into `rooms`, from 0 to 3; another number throws at the destructuring below.
 */
export const roomCard = (i: number) => {
  const { rim, sea } = rooms[i];
  // Each layer covers the middle of the one before: the rim shows 8 units wide, from inset 3 to
  // 11, followed by 1.5 units of ink. The clip path cuts off the scene and also the lower panel,
  // which reaches to 418 on a card 410 high. The line at 288 is the middle of the plate from
  // `roomName`, which hides it. The two dark bars come after the clipped group, 5 units apart.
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
    box(22, 328, w - 44, 31, 15, C.night, 'opacity=".55"') +
    box(22, 364, w - 44, 31, 15, C.night, 'opacity=".55"')
  );
};
/** The plate for the room's name. It lies over the animals. */
export const roomName = (i: number) => plaque(24, 262, w - 48, 52, rooms[i].plaque, 25);
