import type { World } from './world.ts';

/** Functions for dates. Times are in milliseconds, days are written YYYY-MM-DD, and the time zone is that of this machine. */

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Converts milliseconds to seconds, which messages use. */
export const inSeconds = (time: number): number => Math.floor(time / 1000);

export function dayName(time: number): string {
  const date = new Date(time);
  const two = (n: number) => String(n).padStart(2, '0');
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
}

/** YYYY-MM-DD hh:mm:ss */
export const momentName = (time: number): string => `${dayName(time)} ${new Date(time).toTimeString().slice(0, 8)}`;

export function midnight(time: number, daysLater = 0): number {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime();
}

export const startOf = (day: string): number => new Date(`${day}T00:00`).getTime();

/** The current time, except that it never goes back to the previous day when the clock is set back. */
export const steadyTime = (world: World): number => Math.max(world.time(), startOf(world.today()));

/** The number of days between two times. It is rounded, because a day can have 23 or 25 hours. */
export const daysBetween = (from: number, to: number): number => Math.round((midnight(to) - midnight(from)) / DAY);

/** The number of days since 1970. */
export const dayNumber = (day: string): number => Date.parse(day) / DAY;

export const daysSince = (world: World, day: string): number => dayNumber(world.today()) - dayNumber(day);

/** The Monday of this week. */
export function thisWeek(world: World): string {
  const date = new Date(`${world.today()}T00:00:00Z`);
  date.setUTCDate(date.getUTCDate() - ((date.getUTCDay() + 6) % 7));
  return date.toISOString().slice(0, 10);
}

/** YYYY-MM */
export const thisMonth = (world: World): string => world.today().slice(0, 7);

export const secondsUntil = (world: World, time: number): number => Math.max(0, Math.ceil((time - world.time()) / 1000));

export const secondsToMidnight = (world: World): number => secondsUntil(world, midnight(world.time(), 1));
