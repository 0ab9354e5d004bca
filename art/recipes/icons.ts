// Icons of buttons, menus and lists.
import { bean, coin } from '../draw/currency.ts';
import { type IconOptions, icon } from '../draw/icons.ts';
import * as P from '../draw/props.ts';
import { line, place } from '../draw/svg.ts';
import { gun } from '../draw/turrets.ts';
import { each, pic, recipes } from '../recipe.ts';

/**
 * The key becomes the picture's name and the value names the drawing, so aim gives icon/aim, drawn
 * from bullseye. A pair adds options, as for hand, which is turned by -24. The type accepts any
 * string, so a misspelt drawing name passes the type check.
 */
const icons: Record<string, string | [string, IconOptions]> = {
  aim: 'bullseye',
  freeze: 'snowflake',
  summon: 'postal-horn',
  speed: 'high-voltage',
  power: 'fire',
  rank: 'trophy',
  activity: 'party-popper',
  bag: 'backpack',
  mail: 'envelope',
  settings: 'gear',
  service: 'headphone',
  exit: 'door',
  gift: 'wrapped-gift',
  chest: 'treasure-chest',
  identity: 'identification-card',
  phone: 'mobile-phone',
  email: 'incoming-envelope',
  password: 'locked-with-key',
  rest: 'hourglass-not-done',
  time: 'alarm-clock',
  sound: 'speaker-high-volume',
  rod: 'fishing-pole',
  ticket: 'admission-tickets',
  horn: 'loudspeaker',
  book: 'open-book',
  bell: 'bell',
  crown: 'crown',
  heart: 'red-heart',
  thumb: 'thumbs-up',
  boxing: 'boxing-glove',
  shield: 'shield',
  player: 'bust-in-silhouette',
  boat: 'sailboat',
  hand: ['backhand-index-pointing-up', { rot: -24 }],
};
/**
 * These are functions, called with centre 48,48 and radius 40, which leaves 8 units free around
 * the radius in a picture of 96. They share the icon/ prefix with the table above, so a key must
 * not stand in both.
 */
const own = {
  shop: P.stall,
  forge: P.anvil,
  anger: P.bomb,
  fortune: P.pouch,
  team: P.crew,
  exchange: P.swap,
  month_card: P.vip,
  wheel: P.wheel,
  helm: P.helm,
};

/**
 * The dark line must come first: the white one covers its middle and leaves an edge of 2.75 on
 * each side, (12 - 6.5) / 2.
 */
const white = (d: string) => line(d, '#0B2447', 12) + line(d, '#fff', 6.5);
/**
 * The second arrow is the first turned half way round 0,0, with every end point negated, so change
 * both together.
 */
const arrows = 'M-13-5A14 14 0 0 1 12-7L15-14M15-14V-3H4M13 5A14 14 0 0 1 -12 7L-15 14M-15 14V3H-4';

/**
 * The white signs are drawn around 0,0, and place moves them to the middle of their picture.
 */
export default recipes({
  ...each(Object.entries(icons), ([name, source]) => [
    `icon/${name}`,
    pic(88, 88, () => (typeof source === 'string' ? icon(source, 44, 44, 78) : icon(source[0], 44, 44, 78, source[1]))),
  ]),
  ...each(Object.entries(own), ([name, draw]) => [`icon/${name}`, pic(96, 96, () => draw(48, 48, 40))]),
  'icon/auto': pic(52, 52, () => place(white(arrows), 26, 26)),
  'icon/minus': pic(40, 40, () => place(white('M-10 0H10'), 20, 20)),
  'icon/plus': pic(40, 40, () => place(white('M-10 0H10M0-10V10'), 20, 20)),
  'icon/question': pic(44, 44, () => place(white('M-6-7C-6-14 7-14 7-6C7 0 0 0 0 5M0 12h.1'), 22, 22)),
  'icon/guns': pic(88, 88, () => place(gun(3), 44, 62, 0.66)),
  'icon/beans': pic(88, 88, () => bean(34, 40, 25) + bean(56, 52, 24) + coin(34, 66, 14)),
});
