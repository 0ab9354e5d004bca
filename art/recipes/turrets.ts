// Turret skins with their shots and nets, and the pictures of the skins in shop and wardrobe.

import { ring } from '../draw/controls.ts';
import { coin } from '../draw/currency.ts';
import { icon } from '../draw/icons.ts';
import { bullet, burst, flare, NET_RADIUS, net, trail } from '../draw/shots.ts';
import { SKINS } from '../draw/skins.ts';
import { animal } from '../draw/stars/index.ts';
import { disc, group, path, place } from '../draw/svg.ts';
import { base, gun } from '../draw/turrets.ts';
import { each, type Picture, pic, recipes, same } from '../recipe.ts';

/**
 * Object.keys gives strings, hence the conversion to numbers. Whole-number keys come in ascending
 * order, so the first match in eachShot is the lowest id. The ids also index the list shop from 1,
 * so a skin with id 13 would need a thirteenth name there.
 */
const ids = Object.keys(SKINS).map(Number);
/** The name of each skin in the shop's file names, by turret id. */
const shop = ['df', 'sn', 'fw', 'pr', 'gp', 'ft', 'fl', 'bh', 'qiu', 'gq', 'mouse', 'mt'];

/**
 * Pairs of id and level, with the three levels of one skin side by side. Levels start at 1, which
 * is why NET_RADIUS is read at level - 1.
 */
const shots = ids.flatMap(id => [1, 2, 3].map(level => [id, level]));
/**
 * The drawing must be made around 0, 0, which moves to the middle of a square. A level 1 bullet
 * has radius 22 + 11 = 33 and gets a picture of 66 by 66.
 */
const centred = (radius: number, draw: () => string) => pic(radius * 2, radius * 2, () => place(draw(), radius, radius));

/** One recipe for each skin and level. Skins of the same colour share their pictures. */
const eachShot = (name: string, draw: (id: number, level: number) => Picture) =>
  each(shots, ([id, level]) => {
    // The search can't fail, because id itself is in ids and matches its own shot.
    const first = ids.find(one => SKINS[one].shot === SKINS[id].shot)!;
    // The lowest id with a shot draws it, and later ones point to that picture. If skins 2 and 5
    // shared a shot, bullet/5_1 would refer to bullet/2_1. The target is never a reference itself.
    // So draw may use the id only for what skins with the same shot have in common.
    return [`${name}${id}_${level}`, first === id ? draw(id, level) : same(`${name}${first}_${level}`)];
  });

/**
 * Returns a function because pic takes the drawing in that form. The centre 32, 31 belongs to the
 * 64 by 66 pictures of the skills, so another size needs other numbers.
 */
const attribute = (name: string, fill: string) => () => ring(32, 31, 29, { fill }) + icon(name, 32, 31, 40);

/**
 * In turret_skill_disperse_vorn each bullet is first moved 16 up and then turned about 32, 42, so
 * the three fan out from one point: the middle one lands at 32, 26 and the right one near 40, 28.
 */
export default recipes({
  'turret/base': pic(100, 112, () => place(base(), 50, 50)),
  'turret/base_other': pic(100, 112, () => place(base('url(#steel)'), 50, 50)),
  // the gun turns about the centre of its picture
  ...each(ids, id => [`turret/gun_${id}`, pic(112, 200, () => place(gun(id), 56, 100))]),
  ...each(ids, id => [`turret/flash_${id}`, pic(80, 96, () => place(flare(id), 40, 72))]),
  ...each(ids, id => [
    `common/hallshopVORN/fish_hall_shop_turret_${shop[id - 1]}`,
    pic(210, 160, () => place(base() + gun(id), 105, 104, 1.08)),
  ]),

  // the head of the shot is in the centre and points up
  ...eachShot('bullet/', (id, level) => centred(22 + level * 11, () => bullet(id, level))),
  ...eachShot('bullet/trail_', (id, level) => pic(72, 56 + level * 26, () => place(trail(id, level), 36, 0))),
  'bullet/glow': pic(64, 64, () => disc(32, 32, 32, 'url(#glowW)')),
  ...eachShot('net/', (id, level) => centred(NET_RADIUS[level - 1] + 14, () => net(id, level))),
  ...eachShot('net/burst_', (id, level) => centred(NET_RADIUS[level - 1] + 7, () => burst(id, level))),

  'common/roleTurretVORN/turret_skill_speed_vorn': pic(64, 66, attribute('high-voltage', 'url(#domeV)')),
  'common/roleTurretVORN/turret_skill_violent_vorn': pic(64, 66, attribute('fire', 'url(#enamelD)')),
  'common/roleTurretVORN/turret_skill_frozen_vorn': pic(64, 66, attribute('snowflake', 'url(#dome)')),
  'common/roleTurretVORN/turret_skill_moreBody_vorn': pic(
    64,
    66,
    () => ring(32, 31, 29, { fill: 'url(#domeG)' }) + place(gun(2), 24, 36, 0.34, 'opacity=".6"') + place(gun(2), 39, 36, 0.36),
  ),
  'common/roleTurretVORN/turret_skill_destiny_vorn': pic(64, 66, attribute('crystal-ball', 'url(#coral)')),
  'common/roleTurretVORN/turret_skill_aoe_vorn': pic(64, 66, attribute('collision', 'url(#enamel)')),
  'common/roleTurretVORN/turret_skill_power_vorn': pic(64, 66, attribute('battery', 'url(#domeR)')),
  'common/roleTurretVORN/turret_skill_disperse_vorn': pic(
    64,
    66,
    () =>
      ring(32, 31, 29, { fill: 'url(#enamelD)' }) +
      [-32, 0, 32].map(turn => group(place(bullet(1, 1), 0, -16, 0.5), `translate(32 42) rotate(${turn})`)).join(''),
  ),
  'common/roleTurretVORN/turret_skill_penetrate_vorn': pic(
    64,
    66,
    () =>
      ring(32, 31, 29, { fill: 'url(#domeV)' }) +
      animal(120, 32, 33, 38, { left: true }) +
      group(place(bullet(8, 1), 0, 0, 0.56), 'translate(42 20) rotate(45)') +
      path('M14 48L22 40', 'none', 'stroke="#fff" stroke-width="3" stroke-linecap="round"'),
  ),
  'common/roleTurretVORN/turret_skill_glod_vorn': pic(64, 66, () => ring(32, 31, 29, { fill: 'url(#domeV)' }) + coin(32, 31, 18)),
});
