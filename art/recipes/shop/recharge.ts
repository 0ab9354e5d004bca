// The top-up offers in four styles, the cheapest first.
import { stage, treasure } from '../../draw/offers.ts';
import { RC } from '../../draw/recolour.ts';
import { place } from '../../draw/svg.ts';
import { word } from '../../draw/text.ts';
import { each, pic, recipes } from '../../recipe.ts';

/**
 * The position of a row is the number in both names, so corner_0 and title_0 belong together. The
 * treasures are functions, so nothing is drawn until the picture is.
 */
const STYLES = [
  ['尝鲜礼包', () => treasure('wrapped-gift', RC.hue(170))],
  ['超值礼包', () => treasure('wrapped-gift')],
  ['豪华礼包', () => treasure('treasure-chest')],
  ['至尊礼包', () => treasure('crown')],
] as const;

/**
 * The stage is made once, without a treasure or a title, because those are separate pictures for
 * each style.
 */
export default recipes({
  'giftPack/recharge_stage': pic(912, 454, () => stage(912, 454, 'dusk', [160, 220])),
  ...each(STYLES, ([, hero], i) => [`giftPack/recharge_corner_${i}`, pic(300, 260, () => place(hero(), 150, 128, 0.92))]),
  ...each(STYLES, ([title], i) => [`giftPack/recharge_title_${i}`, pic(310, 96, () => word(title, 155, 45, 62, { ls: 4 }))]),
});
