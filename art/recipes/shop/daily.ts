// The daily packs.
import { C } from '../../draw/colours.ts';
import { digits } from '../../draw/digits.ts';
import { stage, treasure } from '../../draw/offers.ts';
import { box, disc, group, path, place } from '../../draw/svg.ts';
import { text, word } from '../../draw/text.ts';
import { each, pic, recipes } from '../../recipe.ts';

/**
 * Has to be even. Outer and inner corners alternate, so 24 corners make 12 teeth, and an odd
 * number would put two outer corners side by side.
 */
const POINTS = 24;
const seal = (): string => {
  const corners = Array.from({ length: POINTS }, (_, i) => {
    // Even corners lie at radius 46 and odd ones at 39, in steps of 15 degrees. Corner 0 is at
    // 96.0 50.0 and corner 1 at 87.7 60.1.
    const [R, a] = [i % 2 ? 39 : 46, (i / POINTS) * 2 * Math.PI];
    return `${(50 + R * Math.cos(a)).toFixed(1)} ${(50 + R * Math.sin(a)).toFixed(1)}`;
  });
  return (
    path(`M${corners.join('L')}Z`, 'url(#coral)', `stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"`) +
    disc(50, 50, 33, 'none', 'stroke="#FFD654" stroke-width="2"')
  );
};
/**
 * Only the content is tilted, around the centre of the seal.
 */
const badge = (inside: () => string) => pic(100, 100, () => seal() + group(inside(), 'rotate(-10 50 50)'));

/**
 * The names count up while the discounts count down: icon 1 shows 9折, which is 90% of the price,
 * and icon 7 shows 3折. The order of the list therefore decides which number belongs to which name.
 */
export default recipes({
  'giftPack/daily_stage': pic(264, 432, () =>
    stage(264, 432, 'temple', [132, 250], word('天天特惠', 132, 70, 50) + place(treasure('wrapped-gift'), 132, 254, 0.82)),
  ),
  'giftPack/daily_badge': badge(() => text('特惠', 50, 50, 'title', { a: 'c', size: 28 })),
  ...each([9, 8, 7, 6, 5, 4, 3], (tenths, i) => [
    `hall/gift_pack/giftPackVORN/fish_gift_pack_every_disconts_icon_${i + 1}_vorn`,
    badge(() => digits(tenths, 36, 49, 40, { a: 'c' }) + text('折', 64, 53, 'title', { a: 'c', size: 25 })),
  ]),
  'giftPack/bought': pic(150, 80, () =>
    group(
      box(14, 17, 122, 46, 10, 'none', 'stroke="#1FA43A" stroke-width="4"') +
        text('已购买', 75, 40, 'h2', { a: 'c', size: 30, fill: '#1FA43A' }),
      'rotate(-10 75 40)',
    ),
  ),
});
