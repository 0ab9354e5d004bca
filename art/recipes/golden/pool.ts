// The prize pool: its page in the hall, and the emblems of its prizes.
import { medal } from '../../draw/controls.ts';
import { coin } from '../../draw/currency.ts';
import { framed } from '../../draw/framed.ts';
import { icon } from '../../draw/icons.ts';
import { heap } from '../../draw/props.ts';
import { water } from '../../draw/scene.ts';
import { place, rays, spark } from '../../draw/svg.ts';
import { word, wordSize } from '../../draw/text.ts';
import { each, pic, recipes } from '../../recipe.ts';

const [W, H] = [746, 352];

/**
 * The rays start at 70, well above the middle of the canvas, so they spread from the upper part of
 * the page.
 */
const banner = () =>
  water(['#8A4AE8', '#6A34CC', '#43209E', '#2A1678', '#1A1058'], W, H) +
  rays(W / 2, 70, 600, 20, '#FFE9A0', 0.1) +
  spark(130, 60, 16) +
  spark(622, 44, 12, '#FFE04A');

/**
 * Two equal heaps stand at 72 and 228, the same distance from the middle at 150, where the emblem
 * is centred. The emblem is added last and so stands in front of both.
 */
const emblem = (top: string) =>
  pic(300, 200, () => place(heap(coin, 6), 72, 132, 1.1) + place(heap(coin, 6), 228, 132, 1.1) + top);

/**
 * The banner's two heaps are joined on after framed has returned, so they are not part of what it
 * frames and lie over its result. The first prize has a trophy; the second and third have medals
 * with their own numbers.
 */
export default recipes({
  'prizePool/banner': pic(W, H, () => framed(W, H, banner()) + [62, W - 62].map(x => place(heap(coin, 6), x, 118, 0.8)).join('')),
  'prizePool/heap': pic(128, 128, () => place(heap(coin, 12), 64, 66)),
  'prizePool/prize_1': emblem(icon('trophy', 150, 102, 176)),
  'prizePool/prize_2': emblem(medal(150, 104, 62, 2)),
  'prizePool/prize_3': emblem(medal(150, 104, 62, 3)),
  ...each(['幸运大奖', '二等奖', '三等奖'], (name, i) => {
    // The canvas is measured from the text, because the names differ in length. The size 62 has to
    // be the same here and in the drawing call, or the word would no longer fit its picture.
    const { w, h } = wordSize(name, 62);
    // The list starts with the grand prize, so index 0 gives word_1. The word is set 2 above the
    // middle of its canvas.
    return [`prizePool/word_${i + 1}`, pic(w, h, () => word(name, w / 2, h / 2 - 2, 62))];
  }),
});
