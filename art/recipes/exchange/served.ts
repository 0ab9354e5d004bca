// The goods of the prize exchange. The server sends the addresses of these pictures.
import { C } from '../../draw/colours.ts';
import { icon } from '../../draw/icons.ts';
import { RC } from '../../draw/recolour.ts';
import { animal } from '../../draw/stars/index.ts';
import { box, line, path, spark } from '../../draw/svg.ts';
import { text } from '../../draw/text.ts';
import { each, pic, recipes } from '../../recipe.ts';

/**
 * The middle of a picture, which makes each one 204 by 156. The mug, the card's box and the
 * sparkles use fixed coordinates, so changing these values would not move them along.
 */
const [X, Y] = [102, 78];
const INKED = `stroke="${C.ink}" stroke-width="3.5"`;

const glitter = () => spark(32, 34, 10) + spark(176, 120, 7);
/**
 * Returns a drawing function. A hue of 0 counts as none and leaves the icon's own colours.
 */
const thing = (name: string, hue?: number) => () => icon(name, X, Y, 136, { rc: hue ? RC.hue(hue) : undefined }) + glitter();

/**
 * The label box spans 94 by 54 from X - 16, Y + 6, so its middle, where the text goes, is X + 31,
 * Y + 33.
 */
const credit = (yuan: number, face: string) => () =>
  icon('mobile-phone', X - 20, Y, 136) +
  box(X - 16, Y + 6, 94, 54, 14, `url(#${face})`, INKED) +
  text(`${yuan}元`, X + 31, Y + 33, 'cap', { a: 'c', size: 34 }) +
  spark(156, 40, 11);

/**
 * The handle is one curve drawn twice, 19 wide in ink and 12 wide in near-white, which leaves an
 * edge of 3.5 on both sides like the other outlines. It comes first so that the body hides its
 * ends.
 */
const mug = () =>
  line('M134 62C180 54 180 122 134 116', C.ink, 19) +
  line('M134 62C180 54 180 122 134 116', '#F4FAFF', 12) +
  path('M48 44H140V124Q140 144 120 144H68Q48 144 48 124Z', 'url(#well)', INKED) +
  box(49.5, 120, 89, 9, 0, 'url(#enamel)') +
  `<ellipse cx="94" cy="44" rx="46" ry="11" fill="#7A3B14" stroke="#F4FAFF" stroke-width="5"/>` +
  `<ellipse cx="94" cy="44" rx="48" ry="13" fill="none" ${INKED}/>` +
  icon('anchor', 94, 88, 54) +
  line('M78 24q-7-8 0-16M96 24q-7-9 0-19M114 24q-7-8 0-16', '#fff', 4, 'opacity=".8"') +
  glitter();

/**
 * The keys end up in the picture addresses, so they have to agree with what the server sends.
 */
const GOODS: Record<string, () => string> = {
  credit5: credit(5, 'enamel'),
  credit10: credit(10, 'violet'),
  credit20: credit(20, 'coral'),
  tissues: () => icon('roll-of-paper', X - 32, Y - 12, 100) + icon('roll-of-paper', X + 26, Y + 16, 108) + glitter(),
  mug,
  umbrella: thing('umbrella', 80),
  card: () =>
    box(18, 26, 168, 108, 16, 'url(#coral)', INKED) +
    box(20, 100, 164, 14, 0, 'url(#brass)') +
    icon('wrapped-gift', 56, 62, 52) +
    text('50元', 132, 64, 'gold', { a: 'c', size: 38 }),
  whale: () => icon('spouting-whale', X, Y, 136) + icon('ribbon', X - 42, Y - 8, 44),
  headphones: thing('headphone'),
  cap: () => icon('billed-cap', X, Y, 136, { rc: RC.hue(160) }) + icon('military-medal', X + 52, Y + 36, 58),
  // `thing` gives back a function, so it is called at once here to get the drawing that the animal
  // is added to.
  bag: () => thing('backpack', 170)() + animal(127, X - 12, Y + 30, 50),
};

export default recipes(each(Object.entries(GOODS), ([name, draw]) => [`served/exchange/${name}`, pic(2 * X, 2 * Y, draw)]));
