// The welcome gift for new players.
import { icon } from '../draw/icons.ts';
import { word, wordSize } from '../draw/text.ts';
import { pic, recipes } from '../recipe.ts';

const NEWCOMER = '新手大礼包';
/**
 * Measured with the same text and height, 76, as the drawing below, so change both together.
 */
const size = wordSize(NEWCOMER, 76);

/**
 * The word sits 2 units above the middle.
 */
export default recipes({
  'hall/newcomer_gift': pic(350, 350, () => icon('wrapped-gift', 175, 175, 280, { f: 'goldL' })),
  'word/newcomer': pic(size.w, size.h, () => word(NEWCOMER, size.w / 2, size.h / 2 - 2, 76, { ls: 3 })),
});
