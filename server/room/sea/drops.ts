import { FISH, FISH_FAMILIES } from '#fish/Core/Def/fish';
import type { Amounts } from '../../account/money.ts';
import { worthOf } from '../../account/worth.ts';
import type { Fish } from './sea.ts';

const SPOILS: Record<number, Amounts> = {
  [FISH.SHELL]: { o: 15 },
  [FISH.OCTOPUS_CAPTAIN]: { o: 20 },
  [FISH.MERMAID]: { o: 20, st: 3 },
};

/** Props that a fish of this type drops in addition to its chips. */
export const spoils = (type: number): Amounts => SPOILS[type] ?? {};

/** Value of these props in bets. They don't depend on the multiple, so they are worth more small bets than large ones. */
export const spoilsInBets = ({ type }: Fish, unit: number): number => worthOf(spoils(type)) / unit;

const GOLDEN = [...FISH_FAMILIES.golden, ...FISH_FAMILIES.smallGolden];
export const isGolden = ({ type }: Pick<Fish, 'type'>): boolean => GOLDEN.includes(type);

/** Golden fish also give a fifth of their chips as gold points. */
export const goldenPoints = (fish: Fish, unit: number): number => (isGolden(fish) ? Math.round((fish.worth * unit) / 5) : 0);
