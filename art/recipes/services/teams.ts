/*
 * Draws the pictures for team play. The room icons come from a table: a row gives the number in
 * the name, the animal and its size, and the two colours of the water. The other pictures are
 * single drawings built from the same shapes and animals.
 */
import { C } from '../../draw/colours.ts';
import { bubble, plaque } from '../../draw/controls.ts';
import { animal } from '../../draw/stars/index.ts';
import { box, disc, line, linear, path } from '../../draw/svg.ts';
import { each, pic, recipes } from '../../recipe.ts';

/** The rooms for teams: name, boss with its size, and water. */
const SEAS = [
  [2100, 405, 140, '#5FE0E8', '#1490C8'],
  [2101, 402, 84, '#6FE0A8', '#12787E'],
  [2103, 407, 158, '#4F9CF0', '#142E8E'],
  [2102, 408, 104, '#7A5AD8', '#140E4A'],
] as const;

/**
 * The name of an icon takes its number from the row, not from the position, so the rows can stand
 * in any order. The gradient is called sea in all four, and each icon defines it again with its
 * own colours. The dark ground is painted before the boss, which therefore swims in front of it.
 */
export default recipes({
  ...each(SEAS, ([id, boss, size, top, bottom]) => [
    `hall/team/teamVORN/team_room_icon_${id}_vorn`,
    pic(
      176,
      90,
      () =>
        linear('sea', [
          [0, top],
          [1, bottom],
        ]) +
        box(1, 1, 174, 88, 14, C.ink) +
        box(4, 4, 168, 82, 11, 'url(#sea)') +
        path('M4 70Q44 58 88 70T172 66V75Q172 86 161 86H15Q4 86 4 75Z', C.night, 'opacity=".3"') +
        animal(boss, 88, 45, size) +
        bubble(152, 20, 7) +
        bubble(20, 24, 5),
    ),
  ]),
  'team/digit': pic(
    96,
    104,
    () =>
      box(1, 1, 94, 102, 18, C.ink) +
      box(3, 3, 90, 98, 16, 'url(#brass)') +
      box(8, 8, 80, 88, 11, 'url(#plate)') +
      line('M30 85H66', '#4FA3E8', 3),
  ),
  'team/shoal': pic(
    150,
    270,
    () =>
      animal(127, 84, 50, 76) + animal(121, 56, 136, 84) + animal(131, 92, 220, 66) + bubble(128, 110, 9) + bubble(136, 84, 6),
  ),
  'team/vacant': pic(
    108,
    108,
    () =>
      disc(54, 54, 49, '#E4F3FC', 'stroke="#7FB8DE" stroke-width="4" stroke-dasharray="11 8" stroke-linecap="round"') +
      line('M54 34V74M34 54H74', '#7FB8DE', 9),
  ),
  'team/banner': pic(620, 130, () => plaque(50, 16, 520, 92, 'blue', 44)),
});
