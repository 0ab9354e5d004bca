import { type Offer, type TurretOffer, TurretSale } from '#fish/Net/Web/shop/types';
import { type Amounts, inWords, PROPS } from '../account/money.ts';
import { shellsFor } from '../account/worth.ts';
import { DAY, dayNumber, daysSince, inSeconds, secondsToMidnight, thisWeek } from '../dates.ts';
import type { World } from '../world.ts';

/**
 * What the shop sells. Prices follow `account/worth.ts`; nothing leads back to premium coins.
 */

/** A prop and its amount. */
export type Lot = [key: string, amount: number];

export interface Product {
  id: number;
  name: string;
  sells: Lot;
  price: Lot;
  note?: string;
}
export interface ShellPack extends Product {
  /** Additional shells for the first purchase. */
  first: number;
}
export interface Bundle extends Product {
  holds: Amounts;
}

const shells = (id: number, amount: number, price: Lot, first = 0): ShellPack => ({
  id,
  name: `${amount}贝壳`,
  sells: ['o', amount],
  price,
  first,
  note: first ? `首购送${first}贝壳` : '',
});

export const SHELL_PACKS = [
  shells(1001, 20, ['b', 10_000]),
  shells(1002, 100, ['b', 50_000]),
  shells(1003, 120, ['d', 600], 60),
  shells(1004, 240, ['d', 1200], 120),
  shells(1005, 500, ['b', 250_000]),
  shells(1006, 600, ['d', 3000], 300),
  shells(1007, 1360, ['d', 6800], 680),
  shells(1008, 3360, ['d', 16_800], 1680),
];

/** A prop for sale. The client shows the amount directly before the name, so the name begins with a Chinese measure word. */
const prop = (id: number, measure: string, sells: Lot, price: Lot): Product => ({
  id,
  name: measure + PROPS.get(sells[0])!.name,
  sells,
  price,
});

export const PROP_PACKS = [
  prop(2001, '张', ['ac', 10], ['o', 18]),
  prop(2002, '张', ['fc', 10], ['o', 27]),
  prop(2003, '张', ['sc', 10], ['o', 54]),
  prop(2004, '张', ['cc', 10], ['o', 18]),
  // the client's forge uses this id
  prop(2010, '颗', ['st', 20], ['d', 500]),
  prop(2011, '颗', ['ws', 10], ['o', 20]),
  prop(2012, '份', ['fl', 5], ['o', 20]),
  prop(2013, '枚', ['lc', 1], ['d', 100]),
];

function bundle(id: number, key: string, holds: Amounts, price: Lot): Bundle {
  // two names in each line, so that none is broken
  const note = `内含${inWords(holds).replace(/(.+?、.+?、)/g, '$1\n')}`;
  return { id, name: PROPS.get(key)!.name, sells: [key, 1], price, holds, note };
}

export const BUNDLES = [
  bundle(3001, 'cs', { ac: 10, fc: 10, cc: 10, sc: 4 }, ['o', 80]),
  bundle(3002, 'frbg', { frc: 1, fl: 5 }, ['o', 60]),
  bundle(3003, 'frsg', { frs: 1, fl: 10 }, ['o', 160]),
  bundle(3004, 'frgg', { frg: 1, fl: 20 }, ['d', 2400]),
];

export interface TurretCard extends Product {
  /** The price before the promotion. */
  before?: number;
}

function turret(key: string, price = shellsFor(key), before?: number): TurretCard {
  const { name, day, product_type } = PROPS.get(key)!;
  return { id: 10_000 + product_type, name: `${name}(${day}天)`, sells: [key, 1], price: ['o', price], before };
}

export const TURRETS = [
  turret('vh7', 60),
  turret('vh30', undefined, 200),
  turret('fw7', 90),
  turret('fw30'),
  turret('pr30'),
  turret('wf30'),
  turret('gq30'),
];
/** Each week, one of these is on sale. */
export const WEEKLY_TURRETS = ['fw180', 'pr180', 'wf180', 'gq180'].map(key => turret(key));
/** Turrets that the shop shows, but doesn't sell. Players can only win them. */
export const ACTIVITY_TURRETS = ['gp30', 'xt30', 'bh30', 'qt30', 'ss30', 'yb30'].map(key => turret(key));

/** Seconds until Monday. */
export const secondsOfWeekLeft = (world: World): number =>
  secondsToMidnight(world) + ((6 - daysSince(world, thisWeek(world))) * DAY) / 1000;

export const turretOfWeek = (world: World): TurretCard =>
  WEEKLY_TURRETS[Math.floor(dayNumber(thisWeek(world)) / 7) % WEEKLY_TURRETS.length]!;

export const typeOf = (key: string): number => PROPS.get(key)!.product_type;

export const offerOf = ({ id, name, note = '', sells, price }: Product): Offer => ({
  product_id: id,
  product_name: name,
  product_note: note,
  product_type: typeOf(sells[0]),
  product_amount: sells[1],
  price_type: typeOf(price[0]),
  price_amount: price[1],
  product_price: String(price[1]),
});

export const turretOffers = (world: World): TurretOffer[] => [
  {
    ...offerOf(turretOfWeek(world)),
    state: TurretSale.open,
    deadline: inSeconds(world.time()) + secondsOfWeekLeft(world) - 1,
  },
  ...TURRETS.map(card => ({ ...offerOf(card), state: TurretSale.open, price_original_amount: card.before })),
  ...ACTIVITY_TURRETS.map(card => ({ ...offerOf(card), state: TurretSale.onlyWon })),
];
