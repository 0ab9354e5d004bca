// Animals in the waves, shown while an update loads.
import { splash } from '../draw/scene.ts';
import { animal } from '../draw/stars/index.ts';
import { group } from '../draw/svg.ts';
import { pic, recipes } from '../recipe.ts';

export default recipes({
  // the shark that jumps out of the logo
  'start/updateVORN/load_update_big_shark_vorn': pic(464, 314, () => animal(216, 226, 176, 404, { left: true, rot: 16 })),
  // fish far away below the waves
  'start/updateVORN/load_update_kinds_fish_vorn': pic(560, 60, () =>
    group(
      [120, 127, 121, 125, 120, 129, 119, 127]
        .map((id, i) => animal(id, 40 + i * 68, 20 + (i % 3) * 9, 30 + (i % 2) * 8))
        .join(''),
      '',
      'opacity=".55"',
    ),
  ),
  'start/updateVORN/load_update_small_spray_vorn': pic(180, 46, () => splash(90, 26, 116, 62, 'f')),
  'start/updateVORN/load_update_big_spray_vorn': pic(280, 64, () => splash(140, 36, 198, 102, 'f')),
});
