// Backpack and wardrobe.
import { C } from '../../draw/colours.ts';
import { rivet } from '../../draw/controls.ts';
import { bubbles, weed } from '../../draw/scene.ts';
import { box, linear, path } from '../../draw/svg.ts';
import { pic, recipes } from '../../recipe.ts';

/**
 * In bag/chosen both strokes follow the same box, so the 8 wide one shows 1.5 on either side of
 * the 5 wide one. In wardrobe/tank the gradient and the clip path are defined before their use.
 * The clip has the same box as the water, and it cuts off the light streaks, which run past the
 * glass. The ground is painted after the weeds to hide their feet, and the bubbles come last.
 */
export default recipes({
  'bag/chosen': pic(
    72,
    72,
    () =>
      box(5, 5, 62, 62, 21, 'none', 'stroke="#B9600D" stroke-width="8"') +
      box(5, 5, 62, 62, 21, 'none', 'stroke="#FFE04A" stroke-width="5"'),
    30,
  ),
  'bag/bench': pic(
    96,
    96,
    () =>
      box(1, 1, 94, 94, 20, C.ink) +
      box(4, 4, 88, 88, 17, 'url(#enamelD)') +
      box(6, 6, 84, 84, 15, 'none', 'stroke="#4FA3E8" stroke-width="1.5" opacity=".6"') +
      rivet(17, 79) +
      rivet(79, 79),
    30,
  ),
  'wardrobe/tank': pic(
    264,
    410,
    () =>
      linear('tank', [
        [0, '#35B9F1'],
        [0.45, '#1270C4'],
        [1, '#0A2F66'],
      ]) +
      `<clipPath id="glass">${box(8, 8, 248, 394, 16, '#fff')}</clipPath>` +
      box(0, 0, 264, 410, 24, C.ink) +
      box(2.5, 2.5, 259, 405, 22, 'url(#brass)') +
      box(7, 7, 250, 396, 17, C.ink) +
      `<g clip-path="url(#glass)">${
        box(8, 8, 248, 394, 0, 'url(#tank)') +
        path('M60 8h40L40 400H0ZM140 8h24L150 400H96ZM206 8h30L262 400H216Z', '#fff', 'opacity=".07"') +
        weed(34, 400, 130, 3, '#1F9C8A', '#0E5E6E') +
        weed(232, 400, 100, 8, '#1F9C8A', '#0E5E6E') +
        path('M8 372Q70 352 132 366T256 360V402H8Z', '#0A2858') +
        bubbles(214, 250, 5)
      }</g>`,
  ),
});
