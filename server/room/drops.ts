import type { Fish } from './sea.ts';

/** What falls beside chips, by fish type: key, amount, chance. */
export const DROPS: Record<number, [key: string, amount: number, chance: number][]> = {
  314: [['o', 15, 1]],
  402: [['o', 20, 1]],
  405: [
    ['o', 20, 1],
    ['st', 3, 1],
  ],
};

/** What is sure to fall, for the boss's banner. */
export const spoils = (type: number): Record<string, number> =>
  Object.fromEntries((DROPS[type] ?? []).filter(([, , chance]) => chance === 1).map(([key, amount]) => [key, amount]));

export const isGolden = ({ type }: Pick<Fish, 'type'>): boolean => (type >= 501 && type <= 509) || (type >= 550 && type <= 557);

/** A golden fish brings a fifth of its chips again as gold points. */
export const goldenPoints = (fish: Fish, unit: number): number => (isGolden(fish) ? Math.round((fish.worth * unit) / 5) : 0);
