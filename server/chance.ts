/** The ways to leave something to chance. All take their luck from the world, so that a test can script it. */

interface Luck {
  random(): number;
}

/** A whole number; both ends can come. */
export const between = (luck: Luck, least: number, most: number): number =>
  least + Math.floor(luck.random() * (most - least + 1));

export const pick = <T>(luck: Luck, list: readonly T[]): T => list[between(luck, 0, list.length - 1)]!;

/** Takes any one out of the list. */
export const takeOut = <T>(luck: Luck, list: T[]): T => list.splice(between(luck, 0, list.length - 1), 1)[0]!;

export const shuffled = <T>(luck: Luck, list: readonly T[]): T[] =>
  list
    .map(item => ({ item, place: luck.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item);

/** Up or down to a whole number, so that nothing is lost on average. */
export const roundByChance = (luck: Luck, amount: number): number => Math.floor(amount + luck.random());

/** The index of the one that comes, each with its chance out of `all`; -1 for what they leave over. */
export function indexByChance(luck: Luck, chances: readonly number[], all = 1): number {
  let ball = luck.random() * all;
  return chances.findIndex(chance => (ball -= chance) < 0);
}

/** One always comes, each as likely as its weight says. */
export function indexByWeight(luck: Luck, weights: readonly number[]): number {
  const all = weights.reduce((sum, weight) => sum + weight, 0);
  const index = indexByChance(luck, weights, all);
  return index < 0 ? weights.length - 1 : index;
}

export function pickWeighted<T extends { weight: number }>(luck: Luck, rows: readonly T[]): T {
  const weights = rows.map(({ weight }) => weight);
  return rows[indexByWeight(luck, weights)]!;
}
