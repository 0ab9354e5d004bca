/*
 * Defines what each fishing rod can catch, computes the odds shown to players and draws the actual
 * catches. Both use the same weighted rows, so a changed weight alters the display and the draw
 * together. Every thing on a rod is drawn on its own, which the odds for a whole catch rely on.
 */
import type { Hooked, Rod, RodOdds } from '#fish/Net/Web/fortune/types';
import { Quality } from '#fish/Net/Web/types';
import { between, pickWeighted } from '../chance.ts';
import type { World } from '../world.ts';

/** The catches of all rods. The published odds and the draws use the same table. */

interface Bait {
  k: string;
  n0: number;
  n1: number;
  q: Quality;
  weight: number;
}

const { normal, rare, best } = Quality;
/**
 * Without n1 the amount is fixed at n0.
 */
const row = (q: Quality, weight: number, k: string, n0: number, n1 = n0): Bait => ({ k, n0, n1, q, weight });

/**
 * The weights of each rod add up to 1000, so a weight of 10 is a chance of 1% per thing. The odds
 * divide by the actual sum, so another total would work too.
 */
export const RODS: Record<Rod, { hours: number; things: number; rows: Bait[] }> = {
  frb: {
    hours: 1,
    things: 3,
    rows: [
      row(normal, 480, 'b', 300, 900),
      row(normal, 180, 'ws', 1),
      row(normal, 130, 'o', 1, 3),
      row(normal, 130, 'ac', 1),
      row(rare, 40, 'st', 1, 2),
      row(rare, 30, 'fl', 1, 2),
      row(best, 10, 'frc', 1),
    ],
  },
  frc: {
    hours: 2,
    things: 5,
    rows: [
      row(normal, 420, 'b', 1000, 3000),
      row(normal, 200, 'ws', 1, 3),
      row(normal, 160, 'o', 3, 6),
      row(normal, 130, 'fc', 1, 3),
      row(rare, 50, 'st', 2, 4),
      row(rare, 30, 'lc', 1),
      row(best, 10, 'frs', 1),
    ],
  },
  frs: {
    hours: 4,
    things: 7,
    rows: [
      row(normal, 400, 'b', 2000, 6000),
      row(normal, 200, 'ws', 3, 6),
      row(normal, 160, 'o', 6, 12),
      row(normal, 140, 'st', 1, 3),
      row(rare, 60, 'lc', 1, 2),
      row(rare, 32, 'sc', 2, 4),
      row(best, 8, 'frg', 1),
    ],
  },
  frg: {
    hours: 8,
    things: 10,
    rows: [
      row(normal, 400, 'b', 6000, 14_000),
      row(normal, 190, 'ws', 6, 12),
      row(normal, 160, 'o', 15, 30),
      row(normal, 150, 'st', 3, 6),
      row(rare, 60, 'lc', 2, 4),
      row(rare, 34, 'whs', 1),
      row(best, 6, 'whg', 1),
    ],
  },
};

/**
 * Object.hasOwn rejects inherited names such as "toString", which the `in` operator would accept.
 */
export const isRod = (key: string): key is Rod => Object.hasOwn(RODS, key);

export function oddsOf(rod: Rod): RodOdds {
  const { rows, things } = RODS[rod];
  // Comparing with <= needs the numbers of Quality to rise from normal through rare to best.
  const weightUpTo = (most: Quality) => rows.reduce((sum, { q, weight }) => sum + (q <= most ? weight : 0), 0);
  const all = weightUpTo(best);
  // The chance that no thing is better than the given quality. For frb, normal rows weigh 920 of
  // 1000, so three things are all normal with 0.92 ** 3, about 77.9%; up to rare it is 0.99 ** 3,
  // about 97.0%. The difference, about 19.2%, is the chance that the best thing is rare.
  const [onlyNormal, upToRare] = [normal, rare].map(most => (weightUpTo(most) / all) ** things);
  return { pro: [onlyNormal, upToRare - onlyNormal], al: rows.map(({ weight, ...shown }) => ({ ...shown, r: weight / all })) };
}

export const reelIn = (world: World, rod: Rod): Hooked[] =>
  Array.from({ length: RODS[rod].things }, () => {
    // Each pick uses the full table, so the same row can come up several times in one catch.
    const { k, n0, n1, q } = pickWeighted(world, RODS[rod].rows);
    return { k, n: between(world, n0, n1), q };
  });
