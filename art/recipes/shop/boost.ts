// Packs that raise the player's multiple immediately.
import { ring } from '../../draw/controls.ts';
import { digits } from '../../draw/digits.ts';
import { icon } from '../../draw/icons.ts';
import { glints, stage } from '../../draw/offers.ts';
import { group, place } from '../../draw/svg.ts';
import { word } from '../../draw/text.ts';
import { base, gun } from '../../draw/turrets.ts';
import { each, pic, recipes } from '../../recipe.ts';

/**
 * Drawn around 0 0, so that the caller chooses the place. The turret is enlarged first, then
 * turned by 26 degrees and moved, and it covers part of the flash behind it.
 */
const hero = () =>
  glints() + icon('collision', 62, -104, 130) + group(place(base() + gun(8), 0, 0, 1.75), 'translate(-24 66) rotate(26)');

/**
 * The number is used for both the name and the lettering: 1000 gives boost_title_1000 with
 * 直升1000倍. Another multiple in both lists adds a title and an icon.
 */
export default recipes({
  'giftPack/boost_stage': pic(892, 434, () => stage(892, 434, 'wreck', [170, 220], place(hero(), 170, 226))),
  ...each([100, 1000], multiple => [
    `giftPack/boost_title_${multiple}`,
    pic(440, 104, () => word(`直升${multiple}倍`, 220, 49, 68, { ls: 2 })),
  ]),
  ...each([100, 1000], multiple => [
    `giftPack/boost_icon_${multiple}`,
    pic(96, 96, () => ring(48, 42, 34) + icon('rocket', 48, 38, 62) + digits(multiple, 48, 74, 28, { a: 'c' })),
  ]),
});
