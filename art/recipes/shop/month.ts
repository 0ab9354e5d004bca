// The month card.
import { glints, monthCard, spill, stage } from '../../draw/offers.ts';
import { place } from '../../draw/svg.ts';
import { word } from '../../draw/text.ts';
import { atlas, digitFrames, pic, recipes } from '../../recipe.ts';

/**
 * The glints lie behind the card and the spill in front of it. The gift digits include the decimal
 * point, so an amount with a fraction can be written; other characters have no frame here.
 */
export default recipes({
  'giftPack/month_stage': pic(952, 474, () =>
    stage(952, 474, 'abyss', [190, 190], place(glints() + monthCard() + spill(), 190, 186, 1.05)),
  ),
  'giftPack/month_active': pic(360, 90, () => word('月卡已激活', 180, 42, 56)),
  'hall/gift_pack/giftPackVORN/fish_monthly_gift_vorn': atlas(
    digitFrames('gold', 60, 'fish_monthly_gift_vorn_{0}', '0123456789.'),
  ),
});
