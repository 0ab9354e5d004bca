// The road of a newcomer: gift, drawers of the room.
import { C } from '../draw/colours.ts';
import { icon } from '../draw/icons.ts';
import { box } from '../draw/svg.ts';
import { word, wordSize } from '../draw/text.ts';
import { pic, recipes } from '../recipe.ts';

const NEWCOMER = '新手大礼包';
const size = wordSize(NEWCOMER, 76);

export default recipes({
  'hall/newcomer_gift': pic(350, 350, () => icon('wrapped-gift', 175, 175, 280, { f: 'goldL' })),
  'word/newcomer': pic(size.w, size.h, () => word(NEWCOMER, size.w / 2, size.h / 2 - 2, 76, { ls: 3 })),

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
