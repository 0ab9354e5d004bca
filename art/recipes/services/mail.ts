/*
 * Draws the small pictures of the mail as layers of simple shapes, where later shapes cover
 * earlier ones. The envelopes and the letter share one outline, while the edge and the stamp have
 * none of it.
 */
import { C } from '../../draw/colours.ts';
import { icon } from '../../draw/icons.ts';
import { box, disc, line, path } from '../../draw/svg.ts';
import { pic, recipes } from '../../recipe.ts';

/**
 * Goes in as the extra attributes of a shape, so a change here alters both envelopes.
 */
const INK = `stroke="${C.ink}" stroke-width="2.5" stroke-linejoin="round"`;

/**
 * mail/open is painted from back to front: the envelope, the sheet, then the front with its notch,
 * which hides the foot of the sheet. In mail/edge 22 stripes with a step of 30 fill 660 exactly,
 * and an even number of stripes lets the two colours go on alternating when the strip is repeated.
 */
export default recipes({
  'mail/sealed': pic(
    48,
    48,
    () => box(4, 11, 40, 29, 4, '#FFF6DC', INK) + path('M5 13L24 29L43 13', 'none', INK) + disc(24, 28, 6, 'url(#coral)', INK),
  ),
  'mail/open': pic(
    48,
    48,
    () =>
      path('M4 19L24 4L44 19V40H4Z', '#B9D3EA', INK) +
      box(11, 10, 26, 24, 2, '#fff', INK) +
      line('M17 17H31M17 22H27', '#7FB8DE', 2) +
      path('M4 19L24 32L44 19V39Q44 42 41 42H7Q4 42 4 39Z', '#E4F3FC', INK),
  ),
  /** The striped edge of an airmail letter. */
  'mail/edge': pic(660, 8, () =>
    Array.from({ length: 22 }, (_, i) => path(`M${i * 30 + 6} 0h20l-6 8h-20Z`, i % 2 ? C.surf : C.coral)).join(''),
  ),
  'mail/stamp': pic(
    130,
    130,
    () =>
      disc(65, 65, 61, 'none', `stroke="${C.lagoon}" stroke-width="4"`) +
      disc(65, 65, 52, 'none', `stroke="${C.lagoon}" stroke-width="2" stroke-dasharray="5 5"`) +
      icon('anchor', 65, 65, 72, { f: null, rot: -14 }),
  ),
});
