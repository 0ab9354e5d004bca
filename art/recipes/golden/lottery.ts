// The treasure cave of the point lottery.

import { C } from '../../draw/colours.ts';
import { coin } from '../../draw/currency.ts';
import { framed } from '../../draw/framed.ts';
import { icon } from '../../draw/icons.ts';
import { heap } from '../../draw/props.ts';
import { bubbles, fan, ridge, shafts, water, weed } from '../../draw/scene.ts';
import { animal } from '../../draw/stars/index.ts';
import { box, disc, line, place, radial, spark } from '../../draw/svg.ts';
import { pic, recipes } from '../../recipe.ts';

const [W, H] = [866, 524];

/**
 * The scene goes from far to near: water, light shafts, two ridges, plants, bubbles. The plants
 * stand at 470, below the top of the dark strip at H - 68 = 456, so the strip has to follow them
 * to cover their feet. The thin brass line starts one unit higher and hides the strip's edge.
 */
const cave = () =>
  water(['#1FA6D8', '#1170BE', '#0B4696', '#082A66', '#061A3D'], W, H) +
  shafts(5, 7, W, H, 0.22) +
  ridge(372, 46, 3, '#0C4A98', '', W, H) +
  ridge(430, 24, 8, '#0A3478', '', W, H) +
  weed(26, 470, 170, 2, '#14808C', '#2FB8A0') +
  weed(842, 470, 190, 6, '#14808C', '#2FB8A0') +
  fan(78, 470, 34, 4, '#C2508E', '#F08CB4') +
  fan(796, 470, 30, 9, '#D8763C', '#FFB070') +
  bubbles(60, 190, 3) +
  bubbles(812, 150, 7) +
  box(0, H - 68, W, 68, 0, C.night, 'opacity=".82"') +
  box(0, H - 69, W, 2.5, 0, C.brass, 'opacity=".8"');

/**
 * Discs of 55, 52.5 and 48 leave an ink edge of 2.5 and a rim of 4.5. The ball keeps its inner
 * colour for the first fifth of the radius and then blends to the outer one. The highlight is an
 * arc of radius 38 around the same centre, so it follows the curve of the ball. The rim is a
 * gradient id.
 */
const bubble = (inner: string, outer: string, rim: string) =>
  pic(
    116,
    116,
    () =>
      radial('ball', [
        [0.2, inner],
        [1, outer],
      ]) +
      disc(58, 58, 55, C.ink) +
      disc(58, 58, 52.5, `url(#${rim})`) +
      disc(58, 58, 48, 'url(#ball)') +
      line('M22 46A38 38 0 0 1 46 22', '#fff', 5, 'opacity=".75"'),
  );

/**
 * In the hoard the gem and the animal come after the heap and so stand in front of it. The light
 * has its centre at 75 and a bubble at 58, so the light must lie 17 further left and up to
 * surround one. Its blurred ring reaches a radius of 66 before the blur, and the larger canvas
 * leaves 9 more for the soft edge.
 */
export default recipes({
  'lottery/cave': pic(W, H, () => framed(W, H, cave())),
  'lottery/hoard': pic(
    230,
    170,
    () =>
      place(heap(coin, 12), 115, 84, 1.5) +
      icon('gem-stone', 30, 124, 46) +
      animal(552, 192, 110, 72, { left: true }) +
      spark(40, 56, 13) +
      spark(188, 40, 10, '#FFE04A'),
  ),
  'lottery/bubble': bubble('#8FE4FF', '#1C82DC', 'steel'),
  'lottery/bubble_gold': bubble('#FFF3A0', '#F07F14', 'brass'),
  'lottery/light': pic(
    150,
    150,
    () =>
      disc(75, 75, 57, 'none', 'stroke="#FFE62E" stroke-width="18" filter="url(#b4)"') +
      disc(75, 75, 56, '#fff', 'fill-opacity=".22" stroke="#fff" stroke-width="5"'),
  ),
});
