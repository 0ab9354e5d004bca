// Parts of controls: bitmap fonts, rims and the lines of tables.
import { C } from '../draw/colours.ts';
import type { DigitStyle } from '../draw/digits.ts';
import { box, disc, line, path } from '../draw/svg.ts';
import { digitFont, each, pic, recipes } from '../recipe.ts';

/** Units that can follow a number. */
const UNITS = '天时分秒次级张个元名';
const numbers = (style: DigitStyle, size: number, ink: string) => ({
  ...digitFont(style, size, UNITS, ink),
  // this centres the digits vertically
  lineHeight: size,
});

/** A ring that exactly covers the rim of a player's portrait. */
const rim = (metal: string) => () => {
  const ring = (from: number, to: number, colour: string) =>
    disc(46, 44.5, (from + to) / 2, 'none', `stroke="${colour}" stroke-width="${to - from}"`);
  return ring(32, 44, C.ink) + ring(34.5, 41.5, metal);
};

export default recipes({
  'kit/num_white': numbers('white', 24, C.ink),
  'kit/num_gold': numbers('gold', 48, '#7A2A00'),
  'kit/num_ice': numbers('ice', 48, '#0B2F6B'),
  'kit/num_red': numbers('red', 48, '#5A0616'),
  'kit/num_green': numbers('green', 48, '#0B4A1E'),
  'kit/pill': pic(40, 26, () => box(0, 0, 40, 26, 13, '#0A3B80'), [14, 0, 14, 0]),
  ...each(Object.entries({ gold: 'url(#brass)', steel: 'url(#steel)' }), ([name, metal]) => [
    `kit/rim_${name}`,
    pic(92, 92, rim(metal)),
  ]),
  /** The line beside a section's title. The game mirrors it for the other side. */
  'kit/hair': pic(66, 8, () => line('M4 4H50', C.brass, 2.5) + disc(60, 4, 3, C.brass)),
  // an explanation bubble; its pointer covers the bubble's edge
  'kit/tip': pic(
    72,
    72,
    () =>
      box(3, 7, 66, 64, 18, C.night, 'opacity=".3"') +
      box(2, 2, 68, 66, 18, C.ink) +
      box(4.5, 4.5, 63, 61, 15.5, 'url(#brass)') +
      box(8, 8, 56, 54, 12, 'url(#well)'),
    26,
  ),
  'kit/tip_arrow': pic(
    44,
    30,
    () =>
      path('M4 3L22 27L40 3Z', C.ink, `stroke="${C.ink}" stroke-width="4" stroke-linejoin="round"`) +
      path('M6.5 2L22 23L37.5 2Z', '#F8A81F') +
      path('M11 0L22 16L33 0Z', '#D6EDFB'),
  ),
  /** The background of a table row. The game tints it. */
  'kit/stripe': pic(32, 32, () => box(0, 0, 32, 32, 10, '#fff'), 12),
});
