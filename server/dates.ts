import type { World } from './world.ts';

/** Times are milliseconds, days are named YYYY-MM-DD, and both go by this machine's time zone. */

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** A time as the wire has it. */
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

/** For what begins and ends with a day: like `today`, it does not go back over midnight when the clock is put back. */
export const steadyTime = (world: World): number => Math.max(world.time(), startOf(world.today()));

/** Rounded, since a day may have 23 or 25 hours. */
export const daysBetween = (from: number, to: number): number => Math.round((midnight(to) - midnight(from)) / DAY);

/** Counted from 1970. */
export const dayNumber = (day: string): number => Date.parse(day) / DAY;

export const daysSince = (world: World, day: string): number => dayNumber(world.today()) - dayNumber(day);

/** Its Monday. */
export function thisWeek(world: World): string {
  const date = new Date(`${world.today()}T00:00:00Z`);
  date.setUTCDate(date.getUTCDate() - ((date.getUTCDay() + 6) % 7));
  return date.toISOString().slice(0, 10);
}

/** YYYY-MM */
export const thisMonth = (world: World): string => world.today().slice(0, 7);

export const secondsUntil = (world: World, time: number): number => Math.max(0, Math.ceil((time - world.time()) / 1000));

export const secondsToMidnight = (world: World): number => secondsUntil(world, midnight(world.time(), 1));
