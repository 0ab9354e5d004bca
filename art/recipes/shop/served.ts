// The shop's banners and the posters of the picture offers. The server sends their addresses.
import { PICTURE_OFFERS } from '../../../server/shop/packs.ts';
import { btn, frame, panel, tag } from '../../draw/controls.ts';
import { coin } from '../../draw/currency.ts';
import { digits } from '../../draw/digits.ts';
import { icon } from '../../draw/icons.ts';
import { glints, monthCard, spill, stage, type Theme, treasure } from '../../draw/offers.ts';
import { anvil } from '../../draw/props.ts';
import { RC } from '../../draw/recolour.ts';
import { box, group, place } from '../../draw/svg.ts';
import { text, word } from '../../draw/text.ts';
import { warhead } from '../../draw/weapons.ts';
import { each, type Picture, pic, recipes } from '../../recipe.ts';
import things from '../props.ts';

/**
 * Without a call there is no button, and the line moves down from 128 to 140 to use the space. The
 * empty string also makes the && give an empty string, so nothing is added to the drawing. The
 * title, the line and the button share the centre x = 540.
 */
const banner = (theme: Theme, title: string, line: string, hero: () => string, call = '') =>
  pic(812, 220, () =>
    stage(
      812,
      220,
      theme,
      [170, 110],
      place(hero(), 170, 106, 0.78) +
        word(title, 540, 62, 62, { ls: 4 }) +
        text(line, 540, call ? 128 : 140, 'cap', { a: 'c', size: 26 }) +
        (call && btn(458, 154, 164, 46, 'yellow') + text(call, 540, 174, 'btn', { a: 'c', size: 23 })),
    ),
  );

/**
 * The keys are the poster names in PICTURE_OFFERS, and poster() looks them up here, so an offer
 * with a new name needs an entry. The heroes are drawn around 0 0, as poster() puts them in their
 * place.
 */
const POSTERS = {
  skills: {
    theme: 'reef',
    title: '技能特训礼包',
    line: '瞄准、冻结、召唤、狂暴，一次备齐',
    hero: () =>
      icon('snowflake', -62, -62, 130) +
      icon('postal-horn', 66, -56, 130) +
      icon('bullseye', -56, 58, 140) +
      icon('high-voltage', 58, 52, 160),
  },
  forge: {
    theme: 'dusk',
    title: '锻造大师礼包',
    line: '千锤百炼，炮台倍率更上一层',
    hero: () => anvil(0, 6, 116) + icon('gem-stone', -104, 80, 84, { rot: -16 }) + icon('gem-stone', 102, 88, 70, { rot: 14 }),
  },
  warhead: {
    theme: 'abyss',
    title: '深海弹头礼包',
    line: '一发下去，整片鱼群都是你的',
    // The golden warhead is painted after the two silver ones and overlaps them, and the spill
    // lies in front of all three.
    hero: () =>
      group(warhead('silver'), 'translate(-84 6) rotate(-22) scale(1.15)') +
      group(warhead('silver'), 'translate(84 6) rotate(22) scale(1.15)') +
      place(warhead('gold'), 0, -28, 1.75) +
      spill(),
  },
} as const;

/**
 * The goods whose picture is not under the usual prop name.
 */
const PICTURES: Record<string, string> = { b: 'common/iconVORN/icon_coin_vorn', o: 'common/iconVORN/icon_shell_vorn' };
/**
 * The casts switch off the type check. A key without a picture gives undefined, and the draw() in
 * cell() then throws, so add the picture before goods with a new key.
 */
const pictureOf = (key: string) =>
  (things as Record<string, unknown>)[PICTURES[key] ?? `common/propVORN/prop_${key}_vorn`] as Picture;

/**
 * x is the centre of the cell. Amounts from 10,000 are written in units of 万 to stay short: 9999
 * gives x9999, 15000 gives x1.5万 and 20000 gives x2万.
 */
const cell = (key: string, amount: number, x: number): string =>
  frame(x - 52, 236, 104, 112, key === 'b' ? 'gold' : 'violet') +
  place(pictureOf(key).draw(), x - 47, 244, 0.69) +
  digits(amount >= 10_000 ? `x${amount / 10_000}万` : `x${amount}`, x, 326, 24, { s: 'white', a: 'c' });

/**
 * Collects the whole content in inside, in the coordinates of the stage, and lets stage() and
 * panel() put the scenery and the border around it.
 */
function poster({ poster: name, goods, price }: (typeof PICTURE_OFFERS)[number]): string {
  const { theme, title, line, hero } = POSTERS[name];
  const all = Object.entries(goods);
  // The cells are centred on 592 with a step of 118: three stand at 474, 592 and 710. Four reach
  // from 363 to 821 and still fit the dark box, which runs from 346 to 838. Five would stick out
  // on both sides.
  const inside =
    place(glints() + hero(), 178, 240) +
    word(title, 592, 92, 64, { ls: 2 }) +
    text(line, 592, 172, 'cap', { a: 'c', size: 26 }) +
    box(346, 220, 492, 144, 22, '#061A3D', 'opacity=".45"') +
    all.map(([key, amount], i) => cell(key, amount, 592 + (i - (all.length - 1) / 2) * 118)).join('') +
    btn(477, 384, 230, 60, 'yellow') +
    coin(540, 411, 19, { silver: true }) +
    digits(price, 616, 411, 30, { s: 'white', a: 'c' }) +
    tag(20, 22, '每周限购一次');
  // The stage is 36 smaller than the panel in both directions, so moving it by 18 leaves an equal
  // border all round.
  return panel(0, 0, 900, 510) + place(stage(864, 474, theme, [178, 240], inside), 18, 18);
}

/**
 * banner_default passes no call and so has no button. The posters take their names from the
 * offers, and a new offer gets its picture without a line here.
 */
export default recipes({
  'served/shop/banner_month': banner(
    'abyss',
    '超值月卡',
    '连领30天好礼，自动开炮免费用',
    () => glints() + monthCard(),
    '立即查看',
  ),
  'served/shop/banner_week': banner(
    'dusk',
    '每周精选',
    '技能、锻造、弹头，整包带走',
    () => treasure('treasure-chest'),
    '立即查看',
  ),
  'served/shop/banner_day': banner('temple', '每日礼包', '每天0点上新，低至5折', () => treasure('wrapped-gift'), '立即查看'),
  'served/shop/banner_default': banner('reef', '敬请期待', '更多优惠礼包正在路上', () => treasure('wrapped-gift', RC.hue(270))),
  ...each(PICTURE_OFFERS, offer => [`served/shop/poster_${offer.poster}`, pic(900, 510, () => poster(offer))]),
});
