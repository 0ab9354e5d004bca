/*
 * Gives each day its own tasks, a chest for finishing them and a final prize for finishing all
 * days. `play` files deeds under the day on which they happen, and `planOf` rebuilds all goals
 * from these and the claimed ids. Page, badge and claims use that same plan.
 */
import { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import type { Claim, Goal, Info, SevenDaysPage } from '#fish/Net/Web/activities/types';
import type { Amounts } from '../../account/money.ts';
import { daysBetween, secondsUntil, steadyTime } from '../../dates.ts';
import type { Answer } from '../../net/requests.ts';
import { Phase, type Row, type Template, type Visit } from '../activity.ts';
import { addDeeds, type Deed, type Deeds } from '../deeds.ts';
import { goalOf, isClaimable, NOT_CLAIMABLE } from '../goals.ts';
import { about, hand, progress, rulesOf } from '../visits.ts';
import { spelled } from './tasks.ts';

export interface SevenDaysRow extends Row<'sevenDays'> {
  /** Text and icon of each kind of task. */
  looks: Partial<Record<Deed, [text: string, icon: string]>>;
  days: { chest: Amounts; tasks: [counts: Deed, target: number, award: Amounts][] }[];
  prize: Amounts;
}

/** Id of the final prize. Ids of tasks and chests begin at 100, with a hundred for each day. */
const PRIZE_ID = 1;

/**
 * `days` is keyed by the day's number from 0. A day without deeds has no entry.
 */
const kept = progress(() => ({ days: {} as Record<number, Deeds>, claimed: [] as number[] }));

/** Today's number, from 0. It is counted from the end, because the first day can last until the second midnight. */
const todayOf = ({ world, row, end }: Visit<SevenDaysRow>): number =>
  Math.max(0, row.days.length - daysBetween(steadyTime(world), end));
/**
 * Counts goals that are reached, claimed or not, so a chest doesn't wait for its tasks to be
 * claimed.
 */
const reached = (goals: Goal[]): number => goals.filter(({ schedule, target }) => schedule >= target).length;

/** The tasks of each day. They only count on this day. */
function planOf(visit: Visit<SevenDaysRow>) {
  const { row } = visit;
  const { days: deeds, claimed } = kept(visit);
  const today = todayOf(visit);
  const days = row.days.map(({ chest, tasks: rows }, day) => {
    const phase = day > today ? Phase.coming : day < today ? Phase.ended : visit.phase;
    // The second task of the third day has id 302, and its chest 300. More than 99 tasks in a day
    // would run into the ids of the next.
    const first = 100 * (day + 1);
    const tasks = rows.map(([counts, target, award], i) => {
      // Every kind of deed used in `days` needs an entry in `looks`, or this throws.
      const [text, icon] = row.looks[counts]!;
      return {
        ...goalOf(first + 1 + i, deeds[day]?.[counts] ?? 0, target, phase, claimed),
        icon,
        desc: spelled(text, target),
        award,
      };
    });
    const task = { ...goalOf(first, reached(tasks), tasks.length, phase, claimed), award: chest };
    return { red: [task, ...tasks].filter(isClaimable).length, task, tasks };
  });
  // The prize takes the phase of the whole activity, while tasks and chests depend on their day.
  const prize = {
    ...goalOf(PRIZE_ID, reached(days.map(({ task }) => task)), days.length, visit.phase, claimed),
    award: row.prize,
  };
  return { days, prize, all: [prize, ...days.flatMap(({ task, tasks }) => [task, ...tasks])] };
}

export const sevenDays: Template<SevenDaysRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.BATTERY_TASK,
  play: (visit, deeds) => addDeeds((kept(visit).days[todayOf(visit)] ??= {}), deeds),
  waiting: visit => planOf(visit).all.filter(isClaimable).length,
  requests: {
    'GET /smallgame/activity/beginner/info': about('sevenDays', {}, (visit): Info<SevenDaysPage> => {
      const { days, prize } = planOf(visit);
      // The client counts days from 1. The limit matters after the end, when `todayOf` can lie
      // past the last day.
      const current = Math.min(days.length, Math.max(1, todayOf(visit) + 1));
      const beginger = { jackpot: { current, task: prize }, days };
      return { data: { remain: secondsUntil(visit.world, visit.end), rulestr: rulesOf(visit.row), beginger } };
    }),
    'POST /smallgame/activity/beginner/rewardtask': about('sevenDays', { taskid: 'int' }, (visit, { taskid }): Answer<Claim> => {
      const goal = planOf(visit).all.find(({ id }) => id === taskid);
      if (!goal || !isClaimable(goal)) return NOT_CLAIMABLE;
      // The id makes the next `planOf` show this goal as claimed.
      kept(visit).claimed.push(taskid);
      return hand(visit, goal.award);
    }),
  },
};
