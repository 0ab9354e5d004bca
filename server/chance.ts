/** Random selections. The random numbers come from the world, so that tests can control them. */

interface Luck {
  random(): number;
}

/** A random whole number, including both limits. */
export const between = (luck: Luck, least: number, most: number): number =>
  least + Math.floor(luck.random() * (most - least + 1));

export const pick = <T>(luck: Luck, list: readonly T[]): T => list[between(luck, 0, list.length - 1)]!;

/** Removes a random element from a list and returns it. */
export const takeOut = <T>(luck: Luck, list: T[]): T => list.splice(between(luck, 0, list.length - 1), 1)[0]!;

export const shuffled = <T>(luck: Luck, list: readonly T[]): T[] =>
  list
    .map(item => ({ item, place: luck.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item);

/** Rounds up or down at random, so that the average stays the same. */
export const roundByChance = (luck: Luck, amount: number): number => Math.floor(amount + luck.random());

/** A random index. Each has its own chance out of `all`. Returns -1 if none was selected. */
export function indexByChance(luck: Luck, chances: readonly number[], all = 1): number {
  let ball = luck.random() * all;
  return chances.findIndex(chance => (ball -= chance) < 0);
}

/** A random index with the given weights. */
export function indexByWeight(luck: Luck, weights: readonly number[]): number {
  const all = weights.reduce((sum, weight) => sum + weight, 0);
  const index = indexByChance(luck, weights, all);
  return index < 0 ? weights.length - 1 : index;
}

export function pickWeighted<T extends { weight: number }>(luck: Luck, rows: readonly T[]): T {
  const weights = rows.map(({ weight }) => weight);
  return rows[indexByWeight(luck, weights)]!;
}
