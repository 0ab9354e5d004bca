/*
 * Bundles the random choices of a run around one seeded generator: the same seed and order of
 * calls repeat them exactly.
 */
import { type Point, view } from '#engine';
import { seeded } from '#server/room/fixture';

export function chanceOf(seed: number) {
  const random = seeded(seed);
  return {
    random,
    pick: <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!,
    // An item of weight 0 is never drawn, and an empty list gives undefined.
    weighted<T>(list: readonly T[], weigh: (one: T) => number): T | undefined {
      const weights = list.map(weigh);
      let left = random() * weights.reduce((sum, weight) => sum + weight, 0);
      return list.find((_, i) => (left -= weights[i]!) < 0);
    },
    somewhere: (): Point => ({ x: random() * view.width, y: random() * view.height }),
  };
}
export type Chance = ReturnType<typeof chanceOf>;
