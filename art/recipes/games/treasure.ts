// The pirates' dialog: the ships' cards and the treasure map.
import { C } from '../../draw/colours.ts';
import { LIVERIES, wholeShip } from '../../draw/games/ships.ts';
import { centred } from '../../draw/games/things.ts';
import { blank, MAP, mound, piece, pit, spade } from '../../draw/games/treasureMap.ts';
import { cloud, waves } from '../../draw/scene.ts';
import { box, disc, group, place } from '../../draw/svg.ts';
import { inside, rect, shine, washed } from '../../draw/worlds/scenery.ts';
import { each, pic, recipes } from '../../recipe.ts';

/** A morning and an evening at sea. */
const SKIES: Record<number, [high: string, low: string, sea: string, deep: string]> = {
  1: ['#2FA6F5', '#CFF3FF', '#1C9BE8', '#0A2F6E'],
  2: ['#4A2A8C', '#FFB45C', '#5A4AB0', '#161A4C'],
};
/**
 * Only ids with an entry in SKIES work, which are 1 and 2; for another id the next line would
 * throw. The card shows sea and sky but no ship, since the ships are separate icons.
 */
function card(id: number): string {
  const [high, low, sea, deep] = SKIES[id];
  // Sky, sun and clouds come before the sea. The sky reaches down to 260 and the sea starts at
  // 226, so no gap shows between them. The sun's lower edge, 196 + 30, just touches that horizon.
  // The sea runs on to 426, past the card, and is cut off below.
  const view =
    washed(rect(0, 0, 404, 260), [
      [0, high],
      [1, low],
    ]) +
    shine(320, 190, 170, 150, '#FFF6C4', 0.8) +
    disc(330, 196, 30, '#FFF6DC') +
    cloud(60, 110, 0.5, 0.7) +
    cloud(330, 80, 0.4, 0.6) +
    washed(rect(0, 226, 404, 200), [
      [0, sea],
      [0.6, deep],
    ]) +
    group(waves(262, sea, deep, 6, 70, 0, 404), '', 'opacity=".5"');
  // The view is clipped to a rounded shape 9 inside the card, which leaves an ink edge of 3 and a
  // brass rim of 6 around it.
  return (
    box(0, 0, 404, 420, 24, C.ink) +
    box(3, 3, 398, 414, 21, 'url(#brass)') +
    inside('M26 9H378Q395 9 395 26V394Q395 411 378 411H26Q9 411 9 394V26Q9 9 26 9Z', view)
  );
}

/**
 * Pieces are numbered row by row on a grid of three by three. The offset brings the piece's own
 * cell to the middle of the canvas: piece 4 stays where it is, while piece 5, in column 2 and row
 * 1, moves left by a third of the map. The extra 20 leaves a margin of 10 on each side.
 */
const cut = (i: number) =>
  centred(MAP.w / 3 + 20, MAP.h / 3 + 20, () =>
    place(piece(i), ((1 - (i % 3)) * MAP.w) / 3, ((1 - Math.floor(i / 3)) * MAP.h) / 3),
  );

/**
 * Ships and cards count from 1, but the map pieces count from 0 to 8, because the keys of the
 * array are used as they are. The blank map has the same margin of 10 as a piece, so allow for it
 * when pieces are laid on the map.
 */
export default recipes({
  ...each([1, 2], id => [
    `game/pirateTreasure/pirTre_call_icon_${id}_vorn`,
    centred(340, 266, () => wholeShip(LIVERIES[id]), 0.72),
  ]),
  ...each([1, 2], id => [`pirates/card_${id}`, pic(404, 420, () => card(id))]),
  ...each(Array(9).keys(), i => [`pirates/piece_${i}`, cut(i)]),
  'pirates/blank': centred(MAP.w + 20, MAP.h + 20, blank),
  'pirates/mound': centred(100, 64, mound),
  'pirates/pit': centred(112, 64, pit),
  'pirates/spade': centred(90, 116, spade),
});
