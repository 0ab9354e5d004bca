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

const pool = shared('warheadPool', () => ({ chips: 5_000_000 }));

/** Adds to the pool for a warhead and draws from it. Returns the chips, which the caller has to pay. */
export function drawWarheadPool(world: World, key: string): number {
  const terms = TERMS[key];
  if (!terms) return 0;
  const held = pool(world);
  held.chips += terms.subsidy;
  const won = world.random() < terms.chance ? Math.min(Math.floor(held.chips * terms.share), terms.most) : 0;
  held.chips -= won;
  return won;
}

export const warheadPool: Feature = {
  name: 'Warhead pool',
  requests: { 'GET /smallgame/warhead/pool': openRequest({}, (world): WarheadPool => ({ pool: pool(world).chips })) },
};
