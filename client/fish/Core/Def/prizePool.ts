/** Prizes of the pool. They are multiplied by the turret's multiple, also on the local server. */
export const LEAST_GRAND = 5000;
export const SECOND = 800;
export const THIRD = 200;

/** The part of the pool that the winner of the grand prize gets. */
export const poolShare = (multiple: number): number => multiple / 100_000;

export const percent = (share: number): number => Math.round(share * 10_000) / 100;

export const PRIZE_TABLE = [10_000, 8000, 5000, 4000, 3000, 2500, 2000, 1800, 1600, 1400, 1200, 1000].map(turretMul => ({
  turretMul,
  firstPrize: `${percent(poolShare(turretMul))}%大奖池，最低${LEAST_GRAND * turretMul}`,
  secondPrize: SECOND * turretMul,
  thirdPrize: THIRD * turretMul,
}));
