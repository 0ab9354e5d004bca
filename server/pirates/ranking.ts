import type { PirateRanking } from '#fish/Net/Socket/pirates/types';
import type { RankPrize } from '#fish/Net/Web/rank/types';
import { WORTH } from '../account/worth.ts';
import { byPlace, leaderboard } from '../services/leaderboard.ts';
import { daily, shared } from '../store/kept.ts';
import type { User, World } from '../world.ts';

/** The ranking by each player's best voyage and best treasure of the day. Both pay a part into a fund for its prizes. */

/** Fraction of ships and treasures that goes into the fund. */
export const TITHE = 0.05;
const CHIPS_A_POINT = 100;
/** Fraction of the fund for each rank. The sum is less than 1. */
const BANDS: [first: number, last: number, part: number][] = [
  [1, 1, 0.2],
  [2, 2, 0.12],
  [3, 3, 0.08],
  [4, 10, 0.03],
  [11, 20, 0.015],
  [21, 50, 0.005],
];

const board = leaderboard('pirates');
export const best = daily('pirateScores', () => ({ voyage: 0, treasure: 0 }));
export const prizePurse = shared('piratePurse', () => ({ chips: 300_000 }));

export function payTithe(world: World, user: User, chips: number): void {
  if (!user.guest) prizePurse(world).chips += Math.round(chips * TITHE);
}

/** Adds a win to the ranking and returns its points. */
export function score(world: World, user: User, kind: 'voyage' | 'treasure', chips: number): number {
  const points = Math.round(chips / CHIPS_A_POINT);
  const own = best(user);
  if (points > own[kind]) {
    own[kind] = points;
    board.set(world, world.today(), user, own.voyage + own.treasure);
  }
  return points;
}

const prizes = (world: World): RankPrize[] =>
  BANDS.map(([first, last, part]) => {
    const half = (prizePurse(world).chips * part) / 2;
    const award = Object.entries({ b: 100 * Math.floor(half / 100), o: Math.floor(half / WORTH.o) });
    return { rank: [first, last], award: Object.fromEntries(award.filter(([, amount]) => amount > 0)) };
  });

export function ranking(world: World, user: User): PirateRanking {
  const top = board.top(world, world.today());
  return {
    list: top.slice(0, 3),
    award: prizes(world).map(prize => ({ ...prize, score: (top[prize.rank[1] - 1]?.value ?? 0) + 1 })),
    rank: board.placeOf(world, world.today(), user.id),
    scores: [best(user).voyage, best(user).treasure],
  };
}

export function settleDay(world: World, { before }: { before: string }): void {
  const prizeOf = byPlace(prizes(world));
  const top = board.top(world, before);
  board.settle(world, before, '海盗宝藏榜', (place, value) => {
    const { b = 0, o = 0 } = prizeOf(place, value) ?? {};
    // prizes of guests stay in the fund
    if (!world.accounts.peek(top[place - 1]!.userid) || b + o === 0) return undefined;
    prizePurse(world).chips -= b + o * WORTH.o;
    return prizeOf(place, value);
  });
}
