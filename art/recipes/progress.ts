// The drawers of the room.
import { C } from '../draw/colours.ts';
import { box } from '../draw/svg.ts';
import { pic, recipes } from '../recipe.ts';

/**
 * Each radius is half the height of its box, 13 of 26 and 11 of 22, so the ends are half circles.
 */
const badge = (paint: string) => pic(44, 28, () => box(1, 1, 42, 26, 13, C.ink) + box(3, 3, 38, 22, 11, paint));

/**
 * The locked badge is a full circle, since its radius of 29 is half of 58. In the drawer, later
 * boxes cover earlier ones.
 */
export default recipes({
  'room/badge_on': badge('url(#b-green)'),
  'room/badge_off': badge('#62728A'),
  'room/badge_power': badge('url(#violet)'),
  'room/badge_locked': pic(60, 60, () => box(1, 1, 58, 58, 29, C.night, 'opacity=".55"')),
  /** The panel of an open drawer. */
  'room/drawer': pic(
    76,
    76,
    () =>
      box(4, 8, 68, 66, 20, C.night, 'opacity=".3"') +
      box(2, 2, 72, 70, 20, C.ink) +
      box(4.5, 4.5, 67, 65, 17.5, 'url(#brass)') +
      box(9, 9, 58, 56, 13.5, C.ink) +
      box(10, 10, 56, 54, 12.5, 'url(#enamelD)'),
    26,
  ),
});
