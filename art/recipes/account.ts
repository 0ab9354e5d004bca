// User centre, real name and healthy play.

import { C } from '../draw/colours.ts';
import { bubble, ring } from '../draw/controls.ts';
import { icon } from '../draw/icons.ts';
import { RC } from '../draw/recolour.ts';
import { animal } from '../draw/stars/index.ts';
import { box, disc, group, line, linear, nextId, path, rays, spark } from '../draw/svg.ts';
import { pic, recipes } from '../recipe.ts';

/** A small scene behind a porthole. */
const porthole = (top: string, bottom: string, scene: () => string) =>
  pic(232, 232, () => {
    // The gradient and the clip path are found by id, so each drawing needs its own in case
    // several end up in one SVG document.
    const id = `port${nextId()}`;
    const sky = linear(id, [
      [0, top],
      [1, bottom],
    ]);
    // Later parts lie on top. The scene is clipped to radius 97, and the ink outline with the same
    // radius then covers the cut edge. The highlight comes last, like a reflection on glass.
    return (
      `<defs>${sky}<clipPath id="${id}c">${disc(116, 116, 97, '#fff')}</clipPath></defs>` +
      ring(116, 116, 108) +
      group(box(0, 0, 232, 232, 0, `url(#${id})`) + scene(), '', `clip-path="url(#${id}c)"`) +
      disc(116, 116, 97, 'none', `stroke="${C.ink}" stroke-width="3"`) +
      line('M44 84A80 80 0 0 1 92 40', '#fff', 6, 'opacity=".55"')
    );
  });

/**
 * Six arcs of 39 units make 234, just enough for the width of 232. The first arc bulges upward,
 * and each `t` mirrors the one before, so crests and troughs alternate. The shape is filled down
 * to the bottom.
 */
const waves = (y: number, fill: string) => path(`M0 ${y}q19-12 39 0t39 0 39 0 39 0 39 0 39 0V232H0Z`, fill);

const beach = () =>
  rays(160, 60, 170, 12, '#fff', 0.22) +
  disc(160, 60, 22, '#FFF3A0') +
  waves(132, '#35B9F1') +
  path('M0 176Q90 140 232 170V232H0Z', '#FFE2A0') +
  icon('palm-tree', 68, 108, 112) +
  animal(147, 138, 162, 76, { left: true, rot: 12 }) +
  icon('zzz', 128, 112, 34);

/**
 * The darker waves are drawn after the ring buoy, so that it seems to float in the water and not
 * before it.
 */
const buoy = () =>
  rays(116, 100, 150, 14, '#fff', 0.22) +
  waves(150, '#35B9F1') +
  icon('ring-buoy', 116, 116, 132, { rot: -10 }) +
  waves(178, '#1784D8') +
  spark(176, 66, 11) +
  spark(54, 122, 7);

/**
 * The animal comes after the ice and is slightly transparent, so the block shows through and it
 * looks frozen in.
 */
const frost = () =>
  path('M0 186L44 150 78 178 130 158 170 180 200 152 232 180V232H0Z', '#E6F8FF') +
  icon('ice', 116, 122, 140) +
  group(animal(127, 116, 126, 74, { left: true }), '', 'opacity=".85"') +
  icon('snowflake', 176, 70, 38) +
  icon('snowflake', 54, 86, 26) +
  bubble(96, 44, 7);

/** An identity card with a shield before it. */
const badge = () =>
  icon('identification-card', 58, 56, 104, { rot: -8 }) + icon('shield', 102, 86, 58) + spark(118, 22, 10, '#FFE04A');

/**
 * `star` and `star_off` share size and position, so swapping one for the other moves nothing.
 */
export default recipes({
  'account/rest': porthole('#8FE0FF', '#E8FAFF', beach),
  'account/lose': porthole('#FFD98A', '#FFF6D8', buoy),
  'account/freeze': porthole('#3F8FE0', '#BFF0FF', frost),
  'account/badge': pic(140, 124, badge),
  'account/star': pic(52, 52, () => icon('star', 26, 26, 46)),
  'account/star_off': pic(52, 52, () => icon('star', 26, 26, 46, { rc: RC.grey, op: 0.55 })),
  'account/pen': pic(44, 44, () => icon('pencil', 22, 22, 38)),
});
