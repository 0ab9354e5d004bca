// Parts of seats, turrets and the panels around them.
import { C } from '../draw/colours.ts';
import { disc, group, path } from '../draw/svg.ts';
import { pic, recipes, same } from '../recipe.ts';

/**
 * The root of the blade is at 0 0 and its tip points up to y = -27, so a plain rotate() swings it
 * around the hub.
 */
const blade = path(
  'M0 0C-9-8-9-22 0-27C5-20 6-8 0 0Z',
  'url(#steel)',
  `stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"`,
);

/**
 * The three blades turn around the origin before the whole group moves to the centre at 32 32. The
 * hub is painted last to cover their roots.
 */
export default recipes({
  'turret/base_own': same('turret/base'),
  'room/rim_own': same('kit/rim_gold'),
  'room/rim_other': same('kit/rim_steel'),

  'turret/propeller': pic(64, 64, () =>
    group(
      [0, 120, 240].map(turn => group(blade, `rotate(${turn})`)).join('') +
        disc(0, 0, 6, 'url(#brass)', `stroke="${C.ink}" stroke-width="2.5"`),
      'translate(32 32)',
    ),
  ),
});
