// Pictures of the tutorial: the pointing hand, the ring under its fingertip, speech bubbles and the light on a target.
import { C } from '../draw/colours.ts';
import { icon } from '../draw/icons.ts';
import { box, disc, line, path, radial } from '../draw/svg.ts';
import { pic, recipes } from '../recipe.ts';

export default recipes({
  'guide/hand': pic(136, 136, () => icon('backhand-index-pointing-down', 68, 68, 124, { rot: 14, f: 'finL' })),
  'guide/hand_left': pic(104, 104, () => icon('backhand-index-pointing-left', 52, 52, 92, { f: 'finL' })),
  'guide/ring': pic(
    96,
    96,
    () =>
      disc(48, 48, 40, 'none', `stroke="${C.ink}" stroke-width="9" opacity=".5"`) +
      disc(48, 48, 40, 'none', 'stroke="#FFF6BE" stroke-width="5"'),
  ),

  'guide/tip': pic(
    72,
    60,
    () => box(4, 8, 64, 50, 18, C.night, 'opacity=".3"') + box(2, 2, 68, 54, 20, C.ink) + box(5, 5, 62, 48, 17, 'url(#well)'),
    [26, 26, 26, 26],
  ),
  /** The pointer of the speech bubble. It covers the bubble's lower edge. */
  'guide/tip_point': pic(36, 28, () => path('M3 0L18 24L33 0', '#D6EDFB') + line('M3 4L18 24L33 4', C.ink, 3)),

  /** The light on the thing that the player has to tap. */
  'guide/spot': pic(
    360,
    360,
    () =>
      radial('pool', [
        [0, '#BFF0FF', 0.85],
        [0.45, '#5CC6F5', 0.45],
        [0.8, '#1784D8', 0.16],
        [1, '#1784D8', 0],
      ]) + disc(180, 180, 180, 'url(#pool)'),
  ),
});
