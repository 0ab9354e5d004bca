// The drawers of the room.
import { C } from '../draw/colours.ts';
import { box } from '../draw/svg.ts';
import { pic, recipes } from '../recipe.ts';

export default recipes({
  /** A panel that slides out over the sea. */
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
