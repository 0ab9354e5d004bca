import { NOBLE_LEVELS, type NobleLevel } from '#fish/Core/Def/nobility';
import { roundByChance } from '../chance.ts';
import type { User, World } from '../world.ts';
import type { Amounts } from './money.ts';

/** Bonuses of nobles in percent, except `relief`, which is an amount. */
type Perk = Exclude<keyof NobleLevel, 'exp' | 'autoFire'>;

interface Level extends NobleLevel {
  unlock: Amounts;
  daily: Amounts;
  /** The monthly chest contains one of these. */
  monthly: Amounts[];
}

/** For each level, the size of the gifts, and additional awards for reaching it. */
const GIFTS: [size: number, unlock: Amounts][] = [
  [1, { ac: 3, vh1: 1 }],
  [2, { o: 10, sc: 3, fw3: 1 }],
  [3, { o: 30, whb: 1, pr7: 1 }],
  [5, { o: 60, whs: 1, wf30: 1 }],
  [8, { o: 100, whs: 2, vh0: 1 }],
  [12, { o: 200, whg: 1, pr0: 1 }],
  [20, { o: 500, whg: 3, wf0: 1 }],
  [30, { o: 1000, whd: 2, bh0: 1 }],
];

export const LEVELS: Level[] = GIFTS.map(([size, unlock], i) => ({
  ...NOBLE_LEVELS[i]!,
  unlock: { b: 2000 * size * (i + 1), ...unlock },
  daily: { b: 500 * size, ac: Math.ceil((i + 1) / 2), ...(i > 1 && { sc: Math.floor(i / 2) }) },
  monthly: [
    { b: 5000 * size, o: 3 * size },
    { b: 3000 * size, st: size },
    { b: 3000 * size, sc: size },
  ] as Amounts[],
}));

export const isNoble = ({ noble }: Readonly<User>): boolean => noble.l > 0 && noble.s === 0;

/** The bonus of a player, or 0 without an active nobility. */
export const perk = (user: Readonly<User>, name: Perk): number => (isNoble(user) ? LEVELS[user.noble.l - 1][name] : 0);

/** The additional amount that a noble gets. Fractions are rounded up or down at random, so that small catches also count. */
export const nobleBonus = (world: World, user: User, name: Perk, amount: number): number =>
  isNoble(user) ? roundByChance(world, (amount * perk(user, name)) / 100) : 0;
