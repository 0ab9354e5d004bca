import type { WarheadPool } from '#fish/Net/Web/rank/types';
import type { Feature } from '../feature.ts';
import { openRequest } from '../net/requests.ts';
import { shared } from '../store/kept.ts';
import type { World } from '../world.ts';

/** For each warhead: the amount that goes into the pool, the chance to win, the fraction of the pool, and the maximum. */
const TERMS: Record<string, { subsidy: number; chance: number; share: number; most: number } | undefined> = {
  whb: { subsidy: 100, chance: 0, share: 0, most: 0 },
  whs: { subsidy: 500, chance: 0.02, share: 0.0005, most: 300_000 },
  whg: { subsidy: 2500, chance: 0.025, share: 0.005, most: 3_000_000 },
  whd: { subsidy: 10_000, chance: 0.03, share: 0.05, most: Number.POSITIVE_INFINITY },
};

/** The advertised amount, which the pool always contains, and its maximum. */
const [LEAST, MOST] = [100_000_000, 120_000_000];

const pool = shared('warheadPool', () => ({ chips: LEAST }));
const chipsIn = (world: World): number => Math.max(pool(world).chips, LEAST);

/**
 * Adds to the pool for a warhead and draws from it. The caller has to pay the prize. In return, the warhead itself pays less:
 * `fee` is the average prize and also goes into the pool.
 */
export function drawWarheadPool(world: World, key: string): { fee: number; prize: number } {
  const terms = TERMS[key];
  if (!terms) return { fee: 0, prize: 0 };
  const chips = chipsIn(world);
  const win = Math.min(Math.floor(chips * terms.share), terms.most);
  const fee = Math.round(win * terms.chance);
  const prize = world.random() < terms.chance ? win : 0;
  pool(world).chips = Math.min(chips + terms.subsidy + fee - prize, MOST);
  return { fee, prize };
}

export const warheadPool: Feature = {
  name: 'Warhead pool',
  requests: { 'GET /smallgame/warhead/pool': openRequest({}, (world): WarheadPool => ({ pool: chipsIn(world) })) },
};
