// The goods of the prize exchange, as the server shows them.
import { C } from '../../draw/colours.ts';
import { icon } from '../../draw/icons.ts';
import { RC } from '../../draw/recolour.ts';
import { box, spark } from '../../draw/svg.ts';
import { text } from '../../draw/text.ts';
import { each, pic, recipes } from '../../recipe.ts';

const [X, Y] = [102, 78];
const INKED = `stroke="${C.ink}" stroke-width="3.5"`;

const glitter = () => spark(32, 34, 10) + spark(176, 120, 7);
const thing = (name: string, hue?: number) => () => icon(name, X, Y, 136, { rc: hue ? RC.hue(hue) : undefined }) + glitter();

const credit = (yuan: number, face: string) => () =>
  icon('mobile-phone', X - 20, Y, 136) +
  box(X - 16, Y + 6, 94, 54, 14, `url(#${face})`, INKED) +
  text(`${yuan}元`, X + 31, Y + 33, 'cap', { a: 'c', size: 34 }) +
  spark(156, 40, 11);

const GOODS: Record<string, () => string> = {
  credit5: credit(5, 'enamel'),
  credit10: credit(10, 'violet'),
  credit20: credit(20, 'coral'),
  tissues: () => icon('roll-of-paper', X - 32, Y - 12, 100) + icon('roll-of-paper', X + 26, Y + 16, 108) + glitter(),
  mug: () => icon('hot-beverage', X, Y, 136) + icon('anchor', X - 4, Y + 30, 34) + glitter(),
  umbrella: thing('umbrella', 80),
  card: () =>
    box(18, 26, 168, 108, 16, 'url(#coral)', INKED) +
    box(20, 100, 164, 14, 0, 'url(#brass)') +
    icon('wrapped-gift', 56, 62, 52) +
    text('50元', 132, 64, 'gold', { a: 'c', size: 38 }),
  whale: () => icon('spouting-whale', X, Y, 136) + icon('ribbon', X - 42, Y - 8, 44),
  headphones: thing('headphone'),
  cap: () => icon('billed-cap', X, Y, 136, { rc: RC.hue(160) }) + icon('military-medal', X + 52, Y + 36, 58),
  bag: thing('backpack'),
};

export default recipes(each(Object.entries(GOODS), ([name, draw]) => [`served/exchange/${name}`, pic(2 * X, 2 * Y, draw)]));
