// Parts of the hall that move separately, and small parts of its bars.

import { CARD, roomCard, roomName } from '../draw/cards.ts';
import { C } from '../draw/colours.ts';
import * as K from '../draw/controls.ts';
import { icon } from '../draw/icons.ts';
import { portraitOfGod } from '../draw/seaGod/figure.ts';
import { animal } from '../draw/stars/index.ts';
import { box, disc, group, path, place } from '../draw/svg.ts';
import { digitFont, each, pic, recipes } from '../recipe.ts';

/** A small fish that faces right. There is space around it, because it bends. */
const fry = (id: number, size: number) => {
  // The factor 1.14 leaves about 7 percent of the size free on each side, which is what the bend
  // uses up. Rounding up keeps the picture a whole number of units wide and never cuts into that
  // space: size 70 gives 79.8, so 80, with the fish centred at 40; size 54 gives 61.56, so 62.
  const room = Math.ceil(size * 1.14);
  return pic(room, room, () => animal(id, room / 2, room / 2, size));
};

/** The large animal on a room's card. */
const star = (id: number, size: number, turn = 0) => pic(260, 260, () => animal(id, 130, 130, size, { rot: turn }));

/** The porthole of the sea god. It is red while he is in the room. */
const porthole = (water: string, light: string) =>
  pic(
    160,
    160,
    () =>
      disc(80, 80, 76, C.ink) +
      disc(80, 80, 73, 'url(#brass)') +
      disc(80, 80, 62, C.ink) +
      disc(80, 80, 60.5, water) +
      K.burst(80, 80, 60, 12, light, 0.9, 0.2) +
      Array.from({ length: 10 }, (_, i) =>
        K.rivet(80 + 67.5 * Math.cos((i * Math.PI) / 5), 80 + 67.5 * Math.sin((i * Math.PI) / 5), 2.8),
      ).join(''),
  );

/**
 * Room pictures count from 1 while roomCard counts from 0, so hall/room_1 shows card 0. Later
 * boxes cover earlier ones, and a sign's rim keeps an even width because each radius shrinks by
 * the same amount as its box: from 1 to 3.5 the radius drops from 20 to 17.5, and from 3.5 to 9 it
 * drops to 12. The two portholes differ only in water and light, so one can replace the other
 * without a shift. In hall/num, lineHeight stands after the spread so that 30 wins over a value
 * from digitFont.
 */
export default recipes({
  ...each([0, 1, 2, 3], i => [`hall/room_${i + 1}`, pic(CARD.w + 56, CARD.h + 56, () => place(roomCard(i), 28, 24))]),
  'hall/name_blue': pic(236, 68, () => place(roomName(0), 7, -254)),
  'hall/name_coral': pic(236, 68, () => place(roomName(2), 7, -254)),
  'hall/shade': pic(64, 64, () => box(0, 0, 64, 64, 18.5, C.night, 'opacity=".45"'), [22, 22, 22, 22]),

  'hall/mermaid': star(405, 244, -22),
  'hall/captain': star(402, 226),
  'hall/dragon': star(407, 276, -44),
  'hall/galleon': star(408, 226, -4),
  'hall/clown': fry(121, 70),
  'hall/fish': fry(120, 54),
  'hall/lantern': fry(138, 70),

  'hall/chest': pic(190, 184, () => icon('treasure-chest', 95, 92, 168)),
  ...each(Object.entries({ coral: 'url(#coral)', night: 'url(#plate)' }), ([name, face]) => [
    `hall/sign_${name}`,
    pic(
      100,
      62,
      () =>
        box(2, 5, 96, 55, 20, C.night, 'opacity=".35"') +
        box(1, 1, 98, 56, 20, C.ink) +
        box(3.5, 3.5, 93, 51, 17.5, 'url(#brass)') +
        box(9, 9, 82, 40, 12, C.ink) +
        box(10, 10, 80, 38, 11, face),
      [30, 0, 30, 0],
    ),
  ]),
  'hall/porthole': porthole('url(#dome)', '#9CF0FF'),
  'hall/porthole_fight': porthole('url(#domeR)', '#FFD08A'),
  'hall/sea_god': pic(178, 178, () => place(portraitOfGod(176), 89, 84)),

  'hall/num': { ...digitFont('gold', 30, '', '#7A2A00'), lineHeight: 30 },
  'hall/noble': pic(
    48,
    30,
    () => box(0, 0, 48, 30, 15, C.ink) + box(2, 2, 44, 26, 13, 'url(#violet)') + box(8, 3.5, 32, 9, 4.5, 'url(#gloss2)'),
    [16, 0, 16, 0],
  ),

  /** The game writes the day of the month on it. */
  'hall/calendar': pic(76, 80, () =>
    group(
      box(8, 14, 60, 58, 11, C.ink) +
        box(10.5, 16.5, 55, 53, 9, '#FFFFFF') +
        path('M10.5 34V25.5A9 9 0 0 1 19.5 16.5H56.5A9 9 0 0 1 65.5 25.5V34Z', 'url(#coral)') +
        [24, 38, 52].map(x => box(x - 3.5, 8, 7, 16, 3.5, C.ink) + box(x - 1.5, 10, 3, 12, 1.5, '#DCEBFA')).join(''),
    ),
  ),
});
