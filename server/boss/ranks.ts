/*
 * Adds up each player's chips and damage by day, offers both boards as rankings, and settles them
 * when the day has ended. Only damage earns a prize then.
 */
import { RankType } from '#fish/Net/Web/rank/types';
import { leaderboard, type PrizeOf } from '../services/leaderboard.ts';
import { offerRanking } from '../services/rankings.ts';
import type { User, World } from '../world.ts';

/** The two daily rankings: by wins from the sea god, and by damage. */

const wins = leaderboard('bossWins');
const damages = leaderboard('bossDamage');

/** Beans for each point of damage, up to a certain rank. */
const RATES: [last: number, rate: number][] = [
  [1, 0.028],
  [2, 0.024],
  [3, 0.02],
  [10, 0.015],
  [100, 0.01],
];
const prizeOf: PrizeOf = (place, damage) => {
  // The first row that reaches the place counts, so RATES must stay in ascending order. Place 4
  // with 300000 damage gets the rate 0.015, which makes 4500 beans. After place 100 there is no
  // prize.
  const b = Math.floor(damage * (RATES.find(([last]) => place <= last)?.[1] ?? 0));
  return b > 0 ? { b } : undefined;
};

const period = (world: World): string => world.today();
offerRanking(RankType.WORLD_BOSS_AWARD_RANK, { board: wins, period });
offerRanking(RankType.WORLD_BOSS_DAMAGE_RANK, { board: damages, period, prizeOf });

export const countWin = (world: World, user: User, chips: number): void => wins.add(world, period(world), user, chips);
export const countDamage = (world: World, user: User, damage: number): void => damages.add(world, period(world), user, damage);

export function settleDay(world: World, { before }: { before: string }): void {
  // The new day has already begun here, so period would name the wrong boards.
  wins.settle(world, before, '海神奖励榜', () => undefined);
  damages.settle(world, before, '海神伤害榜', prizeOf);
}
