import type { Hooked, Rod, RodOdds } from '#fish/Net/Web/fortune/types';
import { between, pickWeighted } from '../chance.ts';
import type { World } from '../world.ts';

/** What rods catch. The odds page and the catches come from the same rows. */

interface Bait {
  k: string;
  n0: number;
  n1: number;
  q: number;
  weight: number;
}

const [NORMAL, RARE, BEST] = [0, 1, 2];
const row = (q: number, weight: number, k: string, n0: number, n1 = n0): Bait => ({ k, n0, n1, q, weight });

export const RODS: Record<Rod, { hours: number; things: number; rows: Bait[] }> = {
  frb: {
    hours: 1,
    things: 3,
    rows: [
      row(NORMAL, 480, 'b', 300, 900),
      row(NORMAL, 180, 'ws', 1),
      row(NORMAL, 130, 'o', 1, 3),
      row(NORMAL, 130, 'ac', 1),
      row(RARE, 40, 'st', 1, 2),
      row(RARE, 30, 'fl', 1, 2),
      row(BEST, 10, 'frc', 1),
    ],
  },
  frc: {
    hours: 2,
    things: 5,
    rows: [
      row(NORMAL, 420, 'b', 1000, 3000),
      row(NORMAL, 200, 'ws', 1, 3),
      row(NORMAL, 160, 'o', 3, 6),
      row(NORMAL, 130, 'fc', 1, 3),
      row(RARE, 50, 'st', 2, 4),
      row(RARE, 30, 'lc', 1),
      row(BEST, 10, 'frs', 1),
    ],
  },
  frs: {
    hours: 4,
    things: 7,
    rows: [
      row(NORMAL, 400, 'b', 2000, 6000),
      row(NORMAL, 200, 'ws', 3, 6),
      row(NORMAL, 160, 'o', 6, 12),
      row(NORMAL, 140, 'st', 1, 3),
      row(RARE, 60, 'lc', 1, 2),
      row(RARE, 32, 'sc', 2, 4),
      row(BEST, 8, 'frg', 1),
    ],
  },
  frg: {
    hours: 8,
    things: 10,
    rows: [
      row(NORMAL, 400, 'b', 6000, 14_000),
      row(NORMAL, 190, 'ws', 6, 12),
      row(NORMAL, 160, 'o', 15, 30),
      row(NORMAL, 150, 'st', 3, 6),
      row(RARE, 60, 'lc', 2, 4),
      row(RARE, 34, 'whs', 1),
      row(BEST, 6, 'whg', 1),
    ],
  },
};

export const isRod = (key: string): key is Rod => Object.hasOwn(RODS, key);

export function oddsOf(rod: Rod): RodOdds {
  const { rows, things } = RODS[rod];
  const weightUpTo = (best: number) => rows.reduce((sum, { q, weight }) => sum + (q <= best ? weight : 0), 0);
  const all = weightUpTo(BEST);
  const [normal, upToRare] = [NORMAL, RARE].map(best => (weightUpTo(best) / all) ** things);
  return { pro: [normal, upToRare - normal], al: rows.map(({ weight, ...shown }) => ({ ...shown, r: weight / all })) };
}

export const reelIn = (world: World, rod: Rod): Hooked[] =>
  Array.from({ length: RODS[rod].things }, () => {
    const { k, n0, n1, q } = pickWeighted(world, RODS[rod].rows);
    return { k, n: between(world, n0, n1), q };
  });
