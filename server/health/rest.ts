import type { HealthyPlay } from '#fish/Net/Web/process/types';
import { HOUR, inSeconds, secondsToMidnight } from '../dates.ts';
import { daily } from '../store/kept.ts';
import type { User, World } from '../world.ts';

/** Play time, and the breaks that players have to take. */

/** All durations in this file are in seconds, like in the messages. */
const hour = inSeconds(HOUR);
const UNTIL_TOMORROW = -1;
/** Play time and the break that follows. 0 is only a reminder. */
const LEVELS = [
  { game: 3 * hour, rest: 0 },
  { game: 5 * hour, rest: hour / 2 },
  { game: 8 * hour, rest: UNTIL_TOMORROW },
];
const Notice = { none: 0, restAhead: 4, resting: 5, restingToday: 6 };

/** Today's play time, the number of reached levels, and the start and duration of the last break. */
const hours = daily('play time', () => ({ played: 0, passed: 0, from: 0, rest: 0 }));

function rested(world: World, user: User): number {
  const today = hours(user);
  // a break must not get longer when the clock is set back
  today.from = Math.min(today.from, world.time());
  return (world.time() - today.from) / 1000;
}
export const isResting = (world: World, user: User): boolean => rested(world, user) < hours(user).rest;

/** Adds play time. Returns true if the player has reached a new level. */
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

/** The message about play time. `reminds` is true if the player has just reached a level. */
export function restNews(world: World, user: User, reminds: boolean) {
  const { game, remaining, resting, status } = restOf(world, user);
  const forToday = LEVELS[hours(user).passed - 1]?.rest === UNTIL_TOMORROW;
  const o = status ? (forToday ? Notice.restingToday : Notice.resting) : reminds ? Notice.restAhead : Notice.none;
  return { aa: status === 1, o, d: resting, a: game, n: remaining };
}

/** Sets a player's play time, for developer commands. */
export function setPlayed(user: User, seconds: number): void {
  Object.assign(hours(user), { played: seconds, passed: 0, rest: 0 });
}
