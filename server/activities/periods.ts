import { DAY, dayName, daysBetween, HOUR, midnight, startOf, steadyTime } from '../dates.ts';
import { personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';

/** The times at which activities run. All of them begin and end at midnight. */

export interface Run {
  start: number;
  end: number;
}

/** The first day identifies a run in the database. Half a day is added, because in another time zone the start is not at midnight. */
export const nameOf = ({ start }: Pick<Run, 'start'>): string => dayName(start + DAY / 2);

/** Returns the latest run that has begun at a time. */
export type When = (time: number, joined: number) => Run;

const lasting = (start: number, days: number): Run => ({ start, end: midnight(start, days) });

/** A Monday. Regular activities are counted from this day. */
const FIRST_DAY = new Date(2024, 0, 1).getTime();

/** An activity that is repeated after a number of days. */
export const every =
  (cycle: number, { after = 0, days = cycle } = {}): When =>
  time =>
    lasting(midnight(FIRST_DAY, after + cycle * Math.floor((daysBetween(FIRST_DAY, time) - after) / cycle)), days);

export const monthly: When = time => {
  const date = new Date(time);
  const first = (months: number): number => new Date(date.getFullYear(), date.getMonth() + months, 1).getTime();
  return { start: first(0), end: first(1) };
};

/** The run of this year if it has begun, otherwise the one of last year. */
const onceAYear =
  (startIn: (year: number) => number, days: number): When =>
  time => {
    const year = new Date(time).getFullYear();
    const start = startIn(year);
    return lasting(start <= time ? start : startIn(year - 1), days);
  };

export const yearly = (month: number, day: number, days: number): When =>
  onceAYear(year => new Date(year, month - 1, day).getTime(), days);

/** Formats a date of the Chinese calendar as month/day. Leap months are marked: 5bis/5 is not 5/5. */
const lunarDate = new Intl.DateTimeFormat('en-u-ca-chinese', { month: 'numeric', day: 'numeric', timeZone: 'UTC' });

/** Activities begin a week before their festival. So it does no harm that the calendar of Node.js is wrong by a day in some years. */
const DAYS_BEFORE = 7;

/** An activity around a festival of the Chinese calendar, which must be in months 1 to 10: later ones may fall into the next year. */
export const lunar = (month: number, day: number, days: number): When => {
  const starts = new Map<number, number>();
  return onceAYear(year => {
    if (!starts.has(year)) {
      let date = 1;
      while (lunarDate.format(Date.UTC(year, 0, date)) !== `${month}/${day}`) date++;
      starts.set(year, new Date(year, 0, date - DAYS_BEFORE).getTime());
    }
    return starts.get(year)!;
  }, days);
};

export const always: When = () => lasting(FIRST_DAY, 36_500);

/** Tasks for a player's first day must be possible, so it includes the next day if less than this is left until midnight. */
const SHORTEST_DAY = 4 * HOUR;

/** An activity that begins on each player's first day. */
export const firstDays =
  (days: number): When =>
  (_time, joined) => ({ start: midnight(joined), end: midnight(joined + SHORTEST_DAY, days) });

/** The day and hour at which the player joined. Older files contain `time` instead. */
const arrival = personal('arrival', (): { day: string; hour: number; time?: number } => ({ day: '', hour: 0 }));
export function joinedAt(world: World, user: User): number {
  const own = arrival(user);
  if (!own.day && !own.time) own.hour = new Date(steadyTime(world)).getHours();
  own.day ||= own.time ? dayName(own.time) : world.today();
  return new Date(startOf(own.day)).setHours(own.hour);
}

export type Issue = Run & { index: number };

/** The weeks of a run. The first one is 1. */
export const issuesOf = ({ start, end }: Run): Issue[] =>
  Array.from({ length: 1 + Math.floor(Math.max(0, daysBetween(start, end - 1)) / 7) }, (_, i) => ({
    index: i + 1,
    start: midnight(start, 7 * i),
    end: Math.min(end, midnight(start, 7 * (i + 1))),
  }));

/** The week at a time: the first one before the run, the last one after it. */
export const issueOf = (run: Run, time: number): Issue =>
  issuesOf(run).findLast(({ start }) => start <= time) ?? issuesOf(run)[0];
