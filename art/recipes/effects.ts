// Effects and announcements in the room.
import { C } from '../draw/colours.ts';
import { icon } from '../draw/icons.ts';
import { RC } from '../draw/recolour.ts';
import { box, linear, path } from '../draw/svg.ts';
import { WORD_BLUE, word, wordSize } from '../draw/text.ts';
import { atlas, each, pic, recipes, same } from '../recipe.ts';

/** The frames of a turning coin. */
const turning = (metal: string) => atlas(Object.fromEntries([0, 1, 2, 3].map(i => [String(i), same(`coin/${metal}_${i}`)])));

/**
 * Makes a picture that is as large as its word, so a new text needs no size of its own.
 */
const big = (s: string, blue = false) => {
  // The size 66 has to match the one used for drawing below, or the word would be cut off or float
  // in an oversized picture.
  const { w, h } = wordSize(s, 66);
  // Without `blue` the colour is undefined, which leaves the choice to `word`.
  return pic(w, h, () => word(s, w / 2, h / 2 - 2, 66, { ls: 2.6, c: blue ? WORD_BLUE : undefined }));
};
/**
 * The keys of this and the next table become `word/` names in one record, so they must not repeat
 * across the two.
 */
const words = { task: '限时任务', rate: '倍率鱼来袭', kill: '秒杀' };
/**
 * `kill_other` has the same text as `kill` and differs only in being blue, hence the separate key.
 */
const blueWords = { kill_other: '秒杀', broke: '破产了', relief: '救济金' };

/** A closed treasure chest. */
const chest = () => {
  // The first plank line crosses the lid, which ends at y = 42; the other two cross the body.
  const planks = [34, 52, 70]
    .map(y => path(`M14 ${y}H118`, 'none', 'stroke="#6B3206" stroke-width="2.5" opacity=".55"'))
    .join('');
  // Two upright bands, 26 to 40 and 92 to 106, mirrored about the middle at x = 66.
  const bands = [26, 92].map(x => box(x, 12, 14, 76, 3, 'url(#brass)', 'stroke="#6B2E00" stroke-width="2"')).join('');
  // Later parts cover earlier ones: the dark silhouette shows only as an edge, the bands hide
  // parts of the plank lines, and the brass rail from y = 38 to 47 hides the seam between lid and
  // body. The lock plate and keyhole must follow the rail.
  return (
    path('M8 42C8 18 24 8 66 8S124 18 124 42V84Q124 92 116 92H16Q8 92 8 84Z', C.ink, `stroke="${C.ink}" stroke-width="5"`) +
    path('M10 42C10 20 26 10 66 10S122 20 122 42Z', '#B5682A') +
    path('M10 42H122V84Q122 90 116 90H16Q10 90 10 84Z', '#8F4A1A') +
    planks +
    bands +
    box(8, 38, 116, 9, 3, 'url(#brass)', 'stroke="#6B2E00" stroke-width="2"') +
    box(55, 32, 22, 26, 5, 'url(#brass)', 'stroke="#6B2E00" stroke-width="2.5"') +
    path('M66 40a4 4 0 0 1 2.4 7.2L70 53H62L63.6 47.2A4 4 0 0 1 66 40Z', '#6B2E00') +
    path('M20 30Q32 16 60 15', 'none', 'stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".4"')
  );
};

/** The warning banner that crosses the screen when a boss comes. The game stretches it. */
const alarm = () =>
  linear('alarm', [
    [0, '#C2202E', 0.75],
    [0.25, '#5A0A24', 0.62],
    [0.75, '#3A0A2E', 0.62],
    [1, '#C2202E', 0.75],
  ]) + box(0, 0, 16, 116, 0, 'url(#alarm)');
/**
 * Stripes repeat every 40 units, which divides the width of 400, so copies join without a break.
 * The eleventh stripe starts at 386 and supplies the slanted piece at the right edge; with ten,
 * that corner would stay dark.
 */
const tape = () =>
  box(0, 0, 400, 14, 0, C.ink) +
  Array.from({ length: 11 }, (_, i) => path(`M${i * 40 - 14} 12L${i * 40} 2H${i * 40 + 20}L${i * 40 + 6} 12Z`, C.brass)).join('');

export default recipes({
  'coin/gold': turning('gold'),
  'coin/silver': turning('silver'),
  ...each(Object.entries(words), ([name, s]) => [`word/${name}`, big(s)]),
  ...each(Object.entries(blueWords), ([name, s]) => [`word/${name}`, big(s, true)]),
  ...each([1, 2, 3], n => [`fx/count_${n}`, same(`game/numVORN/fish_score#fish_score${n}`)]),
  'fx/alarm': pic(16, 116, alarm),
  'fx/tape': pic(400, 14, tape),
  'fx/chest': pic(132, 100, chest),
  'fx/chest_open': pic(132, 132, () => icon('treasure-chest', 66, 66, 118)),
  /** An empty purse, shown over the turret of a player without money. */
  'fx/purse': pic(100, 96, () => icon('purse', 50, 46, 84, { rc: RC.hue(200, 0.7, 0.9) })),
});
