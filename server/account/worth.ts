import { type Amounts, PROPS } from './money.ts';

/**
 * The value of each thing in beans: its price in the shop, or its average win at a table. All odds and prices are based
 * on these values, so that no way to get something is cheaper than another.
 */
export const WORTH = {
  // beans, chips, gold points, premium coins, shells, tickets
  b: 1,
  c: 1,
  g: 1,
  d: 100,
  o: 500,
  ec: 100,
  // the cards of the skills
  ac: 900,
  fc: 1350,
  cc: 900,
  sc: 2700,
  // wish stones, forge stones, luck coins, lures and rods
  ws: 1000,
  st: 2500,
  lc: 10_000,
  fl: 2000,
  frb: 5000,
  frc: 20_000,
  frs: 60_000,
  frg: 200_000,
  // warheads, their energy and their fragments
  whb: 10_000,
  whs: 50_000,
  whg: 250_000,
  whd: 1_000_000,
  whe: 100,
  pwb: 1000,
  pws: 5000,
  pwg: 25_000,
  pwd: 100_000,
  // rudders, map pieces, and tickets for the sea god's draw
  sr: 1000,
  cbp: 1700,
  wbw: 40_500,
};
export type Valued = keyof typeof WORTH;

/** Value of a thing that fish drop during an activity. */
export const COLLECTIBLE = 135;

/** The value of several things in beans. Throws if one of them has no value. */
export function worthOf(amounts: Amounts): number {
  return Object.entries(amounts).reduce((sum, [key, amount]) => {
    if (!Object.hasOwn(WORTH, key)) throw new Error(`${key} has no value`);
    return sum + amount * WORTH[key as Valued];
  }, 0);
}

/** Prices of turrets for a month, in shells. */
const MONTHLY: Record<string, number | undefined> = { vh30: 160, fw30: 300, pr30: 500, wf30: 600, gq30: 800 };
const RARE = 1000;
/** Half a year costs as much as four months, and is the longest time that is sold. A permanent card has the same value. */
const MOST_MONTHS = 4;

/** The value of a turret card in shells. */
export function shellsFor(key: string): number {
  const { turretType, day = 0 } = PROPS.get(key)!;
  const month = [...PROPS.values()].find(card => card.turretType === turretType && card.day === 30)!;
  return Math.round((MONTHLY[month.key] ?? RARE) * (day < 0 ? MOST_MONTHS : Math.min(day / 30, MOST_MONTHS)));
}

/** Removes things without a value, such as experience, score and turret cards. */
export const valued = (amounts: Amounts): Amounts =>
  Object.fromEntries(Object.entries(amounts).filter(([key]) => Object.hasOwn(WORTH, key)));
