import { FISH, FISH_FAMILIES } from '#fish/Core/Def/fish';
import type { Amounts } from '../../account/money.ts';
import { worthOf } from '../../account/worth.ts';
import { BOSSES } from '../rooms.ts';
import type { Fish } from './sea.ts';

const SPOILS: Record<number, Amounts> = {
  [FISH.SHELL]: { o: 15 },
  [FISH.OCTOPUS_CAPTAIN]: { o: 20 },
  [FISH.MERMAID]: { o: 20 },
};
/** Number of forging stones that a boss drops. They are worth about 50 bets, but more at the lowest and less at the highest multiples. */
const stonesFor = (unit: number): number => Math.min(Math.max(Math.floor(unit / 50), 3), 20);

/** Props that a fish of this type drops in addition to its chips. */
export const spoils = (type: number, unit: number): Amounts => ({
  ...SPOILS[type],
  ...(BOSSES.includes(type) && { st: stonesFor(unit) }),
});

/** Value of these props in bets. Shells don't depend on the multiple, so they are worth more small bets than large ones. */
export const spoilsInBets = ({ type }: Fish, unit: number): number => worthOf(spoils(type, unit)) / unit;

/** Only golden fish have crowns. */
const GOLDEN = [...FISH_FAMILIES.golden, ...FISH_FAMILIES.smallGolden, ...FISH_FAMILIES.crowns];
export const isGolden = ({ type }: Pick<Fish, 'type'>): boolean => GOLDEN.includes(type);

/** Golden fish also give a fifth of their chips as gold points. */
export const goldenPoints = (fish: Fish, unit: number): number => (isGolden(fish) ? Math.round((fish.worth * unit) / 5) : 0);
