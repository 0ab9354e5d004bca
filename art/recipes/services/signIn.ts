// The calendar of the daily sign-in.
import { C } from '../../draw/colours.ts';
import { bean, shell } from '../../draw/currency.ts';
import { digits } from '../../draw/digits.ts';
import { icon } from '../../draw/icons.ts';
import { RC } from '../../draw/recolour.ts';
import { box, disc, line, path, rays, spark } from '../../draw/svg.ts';
import { pic, recipes } from '../../recipe.ts';

/** A page of a calendar. */
const leaf = (edge: string, head: string, paper: string) =>
  pic(
    130,
    160,
    () =>
      box(3, 6, 124, 152, 16, edge) +
      box(3, 3, 124, 151, 16, paper, `stroke="${edge}" stroke-width="2.5"`) +
      path('M3 42V19Q3 3 19 3H111Q127 3 127 19V42Z', head) +
      box(12, 7, 106, 13, 6, 'url(#gloss)', 'opacity=".5"'),
  );

/**
 * Drawn twice in sign/taken, 14 wide in dark green and 9 wide in white, which leaves an outline of
 * 2.5. It is centred on the disc at 65 86, so move both together.
 */
const TICK = 'M47 88L60 101L85 72';

/**
 * sign/taken has the same 130 × 160 size as the two leaves, and its shade is partly transparent,
 * so a day stays visible when this lies over it. In a leaf the edge colour is painted first and
 * reaches 4 lower than the paper, which gives the page its thickness. In sign/twice the crown
 * comes after the discs because it overlaps their upper rim.
 */
export default recipes({
  'sign/day': leaf('#8FC3E6', 'url(#enamel)', '#FFFFFF'),
  'sign/today': leaf('#FFA412', 'url(#coral)', '#FFF4C2'),
  'sign/halo': pic(
    112,
    84,
    () => rays(56, 42, 54, 12, '#FFC93C', 0.45) + spark(18, 18, 9, '#FFB714') + spark(96, 62, 7, '#FFB714'),
  ),
  'sign/taken': pic(
    130,
    160,
    () =>
      box(2, 2, 126, 156, 17, '#2A5486', 'opacity=".42"') +
      disc(65, 86, 33, C.ink) +
      disc(65, 86, 30, 'url(#b-green)') +
      line(TICK, '#0F5A22', 14) +
      line(TICK, '#fff', 9),
  ),
  'sign/twice': pic(
    44,
    44,
    () =>
      disc(22, 24, 18, C.ink) +
      disc(22, 24, 15.5, 'url(#violet)') +
      icon('crown', 22, 9, 18) +
      digits('x2', 22, 26, 17, { a: 'c', s: 'gold', noshadow: true }),
  ),
  'sign/gifts': pic(
    230,
    190,
    () =>
      icon('wrapped-gift', 115, 88, 150, { f: 'goldL' }) +
      bean(44, 146, 30) +
      shell(186, 146, 30) +
      spark(34, 44, 14) +
      spark(200, 58, 10),
  ),
  'sign/frozen': pic(
    170,
    120,
    () => icon('crown', 85, 58, 104, { rc: RC.ice }) + icon('snowflake', 24, 82, 40) + icon('snowflake', 148, 36, 32),
  ),
});
