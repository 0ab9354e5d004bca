// Words that are pictures: celebrations, captions under icons, and tags.
import type { Face } from '../draw/colours.ts';
import { tag } from '../draw/controls.ts';
import { text, WORD_BLUE, word, wordSize } from '../draw/text.ts';
import { each, pic, recipes } from '../recipe.ts';

/**
 * The picture takes its size from wordSize, so a longer text needs no other change. Spacing and
 * the shift upwards grow with the size: at 66 they are 2.64 and about 2.
 */
const big = (s: string, size = 66, blue = false) => {
  const { w, h } = wordSize(s, size);
  return pic(w, h, () => word(s, w / 2, h / 2 - size * 0.03, size, { ls: size * 0.04, c: blue ? WORD_BLUE : undefined }));
};
/**
 * The size 23 stands twice, for measuring and for drawing. Both must change together, or the text
 * no longer fits its picture.
 */
const caption = (s: string) => {
  const { w, h } = wordSize(s, 23);
  return pic(w, h, () => text(s, w / 2, h / 2, 'cap', { a: 'c', size: 23, sw: 5 }));
};
/**
 * For tags with a coloured face. The tag starts at 3, 3, and the 6 added to the width leaves the
 * same margin on the right.
 */
const label = (s: string, face: Face) => {
  // Spreading the string counts whole characters. Two characters give 2 * 19 + 24 = 62 and a
  // picture 68 wide. The tag isn't told this width, so both numbers have to agree with what it
  // draws.
  const w = [...s].length * 19 + 24;
  return pic(w + 6, 36, () => tag(3, 3, s, face));
};

/**
 * The keys become file names under word/, a prefix shared with blueWords. A key in both lists
 * would leave only the blue picture, because that list is spread later.
 */
const words = {
  harvest: '大丰收',
  award: '恭喜获得',
  boss: 'BOSS来袭',
  tide: '鱼潮来袭',
  crit: '暴击',
  pool: '瓜分奖池',
  complete: '任务完成',
  forge: '锻造成功',
  sea_god: '海神降临',
};
const blueWords = { failed: '任务失败', time_up: '时间到' };
/**
 * The key lands in the middle of the file name: bolt_fish gives fish_bolt_fish_coming_txt_vorn.
 */
const coming = {
  bolt_fish: '闪电鱼来袭',
  frozen_fish: '冰冻鱼来袭',
  bomb_fish: '炸弹鱼来袭',
  warhead_fish: '弹头鲨来袭',
  gold_fish: '黄金鱼来袭',
  gold_mini_fish: '小黄金鱼来袭',
  goldMul_fish: '黄金倍率鱼来袭',
};
/**
 * These keys follow funcUnlock without a separator, as in funcUnlockAutoFire_vorn, hence the
 * capitals.
 */
const features = {
  AutoFire: '自动开炮',
  BuildTurretMul: '倍率锻造',
  BuildTurretPow: '威力锻造',
  DailyTask: '每日任务',
  Emoji: '互动表情',
};
/**
 * Nothing is added after these keys, so each carries its own ending, with or without _vorn.
 */
const hall = {
  novice_gift_txt: '新手福利',
  growth_fund_txt: '成长基金',
  zhisheng_gift_bai_txt_vorn: '直升百倍',
  zhisheng_gift_qian_txt_vorn: '直升千倍',
  new_player_txt: '七日福利',
  annual_active_txt: '周年庆典',
  every_txt: '每日礼包',
  pay_offer_gift_txt_vorn: '充值特惠',
  mid_autumn_score_txt: '中秋积分',
  national_day_present_txt: '国庆有礼',
  national_day_score_txt: '国庆积分',
};
/**
 * The recipe adds _txt_vorn to these keys, so they must not contain it.
 */
const bubbles = { fishing: '海钓收获', wish: '许愿成功', online_gift_money: '在线礼金' };

/**
 * The pictures fish_txt_realname_0 to 3 are numbered by the position of the text in its list, so
 * reordering that list would give the states each other's captions.
 */
export default recipes({
  ...each(Object.entries(words), ([name, s]) => [`word/${name}`, big(s)]),
  ...each(Object.entries(blueWords), ([name, s]) => [`word/${name}`, big(s, 66, true)]),
  ...each(Object.entries(coming), ([name, s]) => [`game/animVORN/animBoneIconVORN/fish_${name}_coming_txt_vorn`, big(s, 60)]),
  ...each(Object.entries(features), ([name, s]) => [`common/funcUnlockGuideVORN/funcUnlock${name}_vorn`, big(s, 44)]),
  ...each(Object.entries(hall), ([name, s]) => [`hall/hallVORN/fish_hall_${name}`, caption(s)]),
  ...each(Object.entries(bubbles), ([name, s]) => [`game/iconVORN/fish_game_bubble_${name}_txt_vorn`, caption(s)]),
  ...each(['未认证', '审核中', '已认证', '认证失败'], (s, i) => [`hall/accountVORN/fish_txt_realname_${i}_vorn`, caption(s)]),

  'common/hallshopVORN/fish_exchange_icon_people_height_vorn': label('人气', 'red'),
  'common/hallshopVORN/fish_exchange_icon_one_kill_vorn': label('秒杀', 'red'),
  'common/hallshopVORN/fish_exchange_promotion5_icon_vurn': label('5折', 'yellow'),
  'common/hallshopVORN/fish_exchange_promotion_icon_vurn': label('打折', 'yellow'),
  'common/hallshopVORN/fish_exchange_new_product_icon_vorn': label('新品', 'green'),
  'activity/activeVORN/fish_active_icon_limit_time_vorn': label('限时', 'blue'),
  'activity/activeVORN/fish_active_icon_rechage_vorn': label('充值', 'yellow'),
  'activity/activeVORN/fish_active_icon_best_hot_vorn': label('火热', 'red'),
  'activity/activeVORN/fish_active_icon_over_vorn': label('结束', 'grey'),
  'activity/activeVORN/fish_active_icon_new_people_vorn': label('新人', 'green'),
  'activity/activeVORN/fish_active_stauts_icon_underway_vorn': label('进行中', 'green'),
  'activity/activeVORN/fish_active_stauts_icon_finish_vorn': label('已完成', 'yellow'),
  'activity/activeVORN/fish_active_stauts_icon_no_begin_vorn': label('未开始', 'blue'),
  'activity/activeVORN/fish_active_stauts_icon_over_vorn': label('已结束', 'grey'),
});
