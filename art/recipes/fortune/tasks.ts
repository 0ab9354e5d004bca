// The chests of the daily tasks.
import { C } from '../../draw/colours.ts';
import { box, disc, path, spark } from '../../draw/svg.ts';
import { each, pic, recipes } from '../../recipe.ts';

const INK = `stroke="${C.ink}" stroke-width="4" stroke-linejoin="round"`;
const TRIM = 'stroke="#6B2E00" stroke-width="1.5"';

/**
 * The lid takes the light colour and the body the dark one.
 */
type Paint = [light: string, dark: string];

/**
 * The two straps cover 20 to 30 and 62 to 72, so they mirror each other about the chest's middle
 * at x 46. Lid and body both call this, which keeps their straps in line.
 */
const bands = (y: number, h: number) => [20, 62].map(x => box(x, y, 10, h, 2, 'url(#brass)', TRIM)).join('');

/**
 * Both states share the body, the rim and the straps on the body; the flag changes only the lid
 * and the lock.
 */
function chest([light, dark]: Paint, isOpen: boolean): string {
  const body =
    path('M9 46H83V76Q83 82 77 82H15Q9 82 9 76Z', dark, INK) +
    path('M11 64H81', 'none', 'stroke="#000" opacity=".2" stroke-width="2"');
  const rim = box(7, 42, 78, 9, 3, 'url(#brass)', TRIM);
  // An open lid is a raised panel with a dark inside. A closed one is a dome with a highlight and
  // its own straps, which end at 44, under the rim.
  const lid = isOpen
    ? path('M13 44L8 14Q8 7 16 7H76Q84 7 84 14L79 44Z', light, INK) + path('M19 42L15 14H77L73 42Z', C.ink, 'opacity=".6"')
    : path('M9 46C9 24 18 16 46 16S83 24 83 46Z', light, INK) +
      path('M16 34C20 23 32 21 46 21', 'none', 'stroke="#fff" opacity=".55" stroke-width="3" stroke-linecap="round"') +
      bands(18, 26);
  // An open chest gets neither the lock nor the spark beside it.
  const lock = isOpen ? '' : box(37, 37, 18, 22, 5, 'url(#brass)', TRIM) + disc(46, 47, 3.5, '#6B2E00') + spark(76, 20, 9);
  // The rim has to follow the lid, the body and the straps: it covers 42 to 51, where the lid
  // ends, the body begins at 46 and the lower straps begin at 48. The lock hangs over the rim and
  // so comes last.
  return `<ellipse cx="46" cy="84" rx="40" ry="5" fill="${C.night}" opacity=".35"/>${lid}${body}${bands(48, 33)}${rim}${lock}`;
}

/**
 * The names are written out because the word open stands in different places: before box for the
 * daily chests, at the end for the weekly ones. They can't be built from one pattern.
 */
const CHESTS: [closed: string, open: string, paint: Paint][] = [
  ['dly_day_box1', 'dly_day_open_box1', ['#C97A35', '#8F4A1A']],
  ['dly_day_box2', 'dly_day_open_box2', ['#FF6A55', '#C2202E']],
  ['dly_week_box1', 'dly_week_box1_open', ['#4FD6C2', '#14897F']],
  ['dly_week_box2', 'dly_week_box2_open', ['#B98AFF', '#6A35CC']],
];

/**
 * Two passes over the same list give eight pictures, so the closed and the open chest of a row
 * have the same paint and canvas.
 */
export default recipes({
  ...each(CHESTS, ([closed, , paint]) => [`hall/fortune/${closed}_vorn`, pic(92, 92, () => chest(paint, false))]),
  ...each(CHESTS, ([, open, paint]) => [`hall/fortune/${open}_vorn`, pic(92, 92, () => chest(paint, true))]),
  'fortune/tasks/mark': pic(20, 14, () => path('M2 12L10 2L18 12Z', '#fff')),
});
