// Pictures of sea animals for the fish book, tasks and banners.
import { FISH, portrait } from '../draw/fish.ts';
import { icon } from '../draw/icons.ts';
import type { Point } from '../draw/stars/form.ts';
import { STARS } from '../draw/stars/index.ts';
import { place } from '../draw/svg.ts';
import { each, pic, recipes, same } from '../recipe.ts';

const ids = [...FISH.keys()];
const golden = ids.filter(id => id >= 501);
/** Where golden fish wear a crown, in fractions of their size from the middle. */
const HEADS: Record<number, Point> = {
  501: [0.22, -0.345],
  502: [0.2, -0.23],
  503: [0.2, -0.33],
  504: [0.315, -0.22],
  506: [0.2, -0.23],
};
/** Bosses that a banner announces. */
const bosses = [402, 405, 407, 408];
const special = [308, 309, 310, 320, 506, 508, 554];
/** Animals that swim through the loading screen as one picture. */
const LOADING = [119, 127, 129, 216];

export default recipes({
  ...each(
    ids.filter(id => !(id in STARS) || LOADING.includes(id)),
    id => {
      const fish = FISH.get(id)!;
      const box = Math.ceil(fish.size * (fish.halo ? 1.3 : 1.12));
      return [`fish/${id}`, pic(box, box, () => place(fish.draw(fish.size), box / 2, box / 2))];
    },
  ),
  ...each(ids, id => [`fish/icon/${id}`, pic(96, 96, () => portrait(FISH.get(id)!, 96))]),
  ...each(ids, id => [`common/taskVORN/iconVORN/task_icon_fish${id}_vorn`, same(`fish/icon/${id}`)]),
  'common/taskVORN/iconVORN/task_icon_func2_vorn': pic(96, 96, () => icon('fishing-pole', 48, 48, 84)),

  ...each([...bosses, ...special], id => [
    `game/binggoVORN/fish_bingo_${id}_vorn`,
    pic(220, 220, () => portrait(FISH.get(id)!, 220)),
  ]),
  ...each(bosses, id => [`game/binggoVORN/fish_bingo_boss_${id}_vorn`, same(`game/binggoVORN/fish_bingo_${id}_vorn`)]),
  ...each(golden, id => [
    `game/binggoVORN/fish_bingo_crown_${id}_vorn`,
    pic(220, 220, () => portrait(FISH.get(id)!, 220, HEADS[id] ?? [0.22, -0.42])),
  ]),
});
