// Digits: plain sets, and the atlases that views name.

import { digits } from '../draw/digits.ts';
import { price, skill } from '../draw/room.ts';
import { group, path, place } from '../draw/svg.ts';
import { atlas, digitAtlas, digitFont, digitFrames, each, pic, recipes } from '../recipe.ts';

/**
 * The numbers 1 to 10, as the index starts at 0. They produce both the `fish_role_pow_` badges and
 * the `role_money` frames, so extending the list adds frames to both sets.
 */
const powers = Array.from({ length: 10 }, (_, i) => i + 1);
/**
 * Centred on 0,0, 30 wide and 34 high. The dark stroke of 5 makes it 35 by 39, which still fits
 * the 40 by 42 frame.
 */
const hexagon = 'M0-17L15-8.5V8.5L0 17L-15 8.5V-8.5Z';
/**
 * Returns a drawing function, as pic expects. The violet copy covers the inner half of the dark
 * stroke, leaving an outline of 2.5. From 10 on, the label has three characters, so its size drops
 * from 17 to 13.
 */
const power = (n: number) => () =>
  place(
    group(path(hexagon, '#0B2447', 'stroke="#0B2447" stroke-width="5" stroke-linejoin="round"') + path(hexagon, 'url(#violet)')) +
      digits(`x${n}`, 0, 0, n > 9 ? 13 : 17, { a: 'c', noshadow: true, flat: true }),
    20,
    21,
  );
/**
 * Limits a set to the ten digits where frames are built directly with digitFrames.
 */
const ten = '0123456789';

/**
 * Frame names must stay exactly as spelled, odd ones included, since they are looked up by name;
 * the effects, for example, take `fish_score1` to `fish_score3` for their countdown. Where several
 * sets are spread into one atlas, their prefixes must differ, or a later frame would replace an
 * earlier one.
 */
export default recipes({
  'num/gold': digitAtlas('gold', 48, '{0}'),
  'num/ice': digitAtlas('ice', 48, '{0}'),
  'num/red': digitAtlas('red', 48, '{0}'),
  'num/green': digitAtlas('green', 48, '{0}'),
  'num/white': digitAtlas('white', 28, '{0}'),
  'game/numVORN/fish_score': digitAtlas('gold', 100, 'fish_score{0}'),
  'game/numVORN/boss_mul': digitAtlas('gold', 64, 'boss_mul{0}'),
  'game/numVORN/cannon_leave': digitAtlas('gold', 32, 'cannon_leave_{0}'),
  'game/numVORN/fish_world_boss_crit': digitAtlas('red', 90, 'fish_world_boss_crit_{0}'),
  'game/numVORN/fish_wold_boss_num': atlas(digitFrames('gold', 110, 'fish_wold_boss_num_{0}', ten)),
  'game/numVORN/upgrade_fuca': atlas({
    ...digitFrames('gold', 100, 'upgrade_fuca_{0}', ten),
    ...digitFrames('gold', 100, 'upgrade_dim_{0}', ten, true),
  }),
  'common/numVORN/upgrade': digitAtlas('gold', 60, 'upgrade_vorn_{0}'),

  'game/roleVORN/fish_role': atlas({
    ...digitFrames('gold', 24, 'turret_rank_my{0}'),
    ...digitFrames('ice', 24, 'turret_rank_oth{0}'),
    ...each(powers, n => [`fish_role_pow_${n}_vorn`, pic(40, 42, power(n))]),
    ...each(powers, n => [`role_money${n}`, pic(48, 26, () => price(n))]),
    fish_skill_ac: pic(78, 82, () => skill('bullseye', 'url(#enamel)')),
    fish_skill_fc: pic(78, 82, () => skill('snowflake', 'url(#dome)')),
    fish_skill_cc: pic(78, 82, () => skill('postal-horn', 'url(#domeG)')),
    fish_skill_sc: pic(78, 82, () => skill('high-voltage', 'url(#domeV)')),
    fish_skill_off: pic(78, 82, () => skill('', '#5A6A80', 'url(#steel)')),
  }),

  'font/txtVORN/fnt_28_vorn': digitFont('gold', 32, '贵族等级第名天时分秒元个张', '#5A2500'),
  'font/txtVORN/fnt_68_22_vorn': digitFont('gold', 29, '贵族等级', '#5A2500'),
  'font/txtVORN/fnt_69_vorn': digitFont('ice', 29, '贵族等级', '#0B2F6B'),
});
