import type { HealthyPlay } from '#fish/Net/Web/process/types';
import { HOUR, inSeconds, secondsToMidnight } from '../dates.ts';
import { daily } from '../store/kept.ts';
import type { User, World } from '../world.ts';

/** Hours at the tables, and the rests that follow them. */

/** Like all lengths here in seconds, as the wire has them. */
const hour = inSeconds(HOUR);
const UNTIL_TOMORROW = -1;
/** Seconds of play, and the seconds of rest that follow; 0 only reminds. */
const LEVELS = [
  { game: 3 * hour, rest: 0 },
  { game: 5 * hour, rest: hour / 2 },
  { game: 8 * hour, rest: UNTIL_TOMORROW },
];
const Notice = { none: 0, restAhead: 4, resting: 5, restingToday: 6 };

/** Seconds played, the levels passed, and the last rest: when it began and its seconds. */
const hours = daily('play time', () => ({ played: 0, passed: 0, from: 0, rest: 0 }));

function rested(world: World, user: User): number {
  const today = hours(user);
  // a clock that is put back must not make the rest longer
  today.from = Math.min(today.from, world.time());
  return (world.time() - today.from) / 1000;
}
export const isResting = (world: World, user: User): boolean => rested(world, user) < hours(user).rest;

/** Counts seconds at a table. True when they have brought a level. */
export function play(world: World, user: User, seconds: number): boolean {
  if (isResting(world, user)) return false;
  const today = hours(user);
  today.played += seconds;
  const passed = LEVELS.findLastIndex(({ game }) => today.played >= game) + 1;
  if (passed <= today.passed) return false;
  const { rest } = LEVELS[passed - 1]!;
  Object.assign(today, { passed, from: world.time(), rest: rest === UNTIL_TOMORROW ? secondsToMidnight(world) : rest });
  return true;
}

export function restOf(world: World, user: User): HealthyPlay['aa_rest'] {
  const { played, rest } = hours(user);
  const next = LEVELS.find(level => level.rest !== 0 && level.game > played);
  const resting = isResting(world, user);
  return {
    game: Math.floor(played),
    remaining: next ? Math.ceil(next.game - played) : 0,
    rested: resting ? Math.floor(rested(world, user)) : 0,
    resting: resting ? rest : 0,
    status: resting ? 1 : 0,
    level: LEVELS,
  };
}

/** The push about play time; `reminds` when a level has just come. */
export function restNews(world: World, user: User, reminds: boolean) {
  const { game, remaining, resting, status } = restOf(world, user);
  const forToday = LEVELS[hours(user).passed - 1]?.rest === UNTIL_TOMORROW;
  const o = status ? (forToday ? Notice.restingToday : Notice.resting) : reminds ? Notice.restAhead : Notice.none;
  return { aa: status === 1, o, d: resting, a: game, n: remaining };
}

/** Sets the time that a player has played, for the developer's commands. */
export function setPlayed(user: User, seconds: number): void {
  Object.assign(hours(user), { played: seconds, passed: 0, rest: 0 });
}
