/*
 * Hands out a row of gifts in order, at most one per calendar day. Progress is just the number of
 * gifts taken and the day of the last one; `daysOf` derives the status of each gift from these two
 * and the time left. The page, the waiting count and the claim all rely on it.
 */
import { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import { type Claim, GoalStatus, type Info, type WelcomeDay, type WelcomePage } from '#fish/Net/Web/activities/types';
import type { Amounts } from '../../account/money.ts';
import { daysBetween } from '../../dates.ts';
import type { Answer } from '../../net/requests.ts';
import { Phase, type Row, type Template, type Visit } from '../activity.ts';
import { isClaimable, NOT_CLAIMABLE } from '../goals.ts';
import { about, hand, progress } from '../visits.ts';

/** One gift for each day on which the player signs in. Days can be skipped. */
export interface WelcomeRow extends Row<'welcome'> {
  gifts: Amounts[];
}

const kept = progress(() => ({ taken: 0, lastDay: '' }));

const hasTakenToday = (visit: Visit): boolean => kept(visit).lastDay === visit.world.today();

function daysOf(visit: Visit<WelcomeRow>): WelcomeDay[] {
  const { taken } = kept(visit);
  const isDue = visit.phase === Phase.running && !hasTakenToday(visit);
  // `end` is exclusive, so the millisecond before it lies on the last day. With 2 taken, today's
  // gift due and 3 days ahead, `last` is 6: index 2 is claimable, 3 to 5 can still come, and later
  // ones are over.
  const daysAhead = daysBetween(visit.world.time(), visit.end - 1);
  // one gift can be taken on each day that is left
  const last = taken + Number(isDue) + daysAhead;
  const statusOf = (i: number): GoalStatus => {
    if (i < taken) return GoalStatus.claimed;
    if (i === taken && isDue) return GoalStatus.claimable;
    return i < last ? GoalStatus.notBegun : GoalStatus.over;
  };
  return visit.row.gifts.map((award, i) => ({ day: i + 1, task: { id: i + 1, status: statusOf(i), award } }));
}

export const welcome: Template<WelcomeRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.WELCOME_TASK,
  waiting: visit => daysOf(visit).filter(({ task }) => isClaimable(task)).length,
  requests: {
    'GET /smallgame/activity/welcome/info': about('welcome', {}, (visit): Info<WelcomePage> => {
      // Points at today's gift, even after it was taken: with 3 taken, one of them today, it is 2.
      // The cap keeps it on the last gift when none is left.
      const index = Math.min(kept(visit).taken - Number(hasTakenToday(visit)), visit.row.gifts.length - 1);
      return { data: { welcome: { index, days: daysOf(visit) } } };
    }),
    'POST /smallgame/activity/welcome/reward': about('welcome', { taskid: 'int' }, (visit, { taskid }): Answer<Claim> => {
      const task = daysOf(visit)[taskid - 1]?.task;
      if (!task || !isClaimable(task)) return NOT_CLAIMABLE;
      // Only the gift at index `taken` can be claimable, so `taskid` equals `taken` + 1 here and
      // storing it advances by exactly one.
      Object.assign(kept(visit), { taken: taskid, lastDay: visit.world.today() });
      return hand(visit, task.award);
    }),
  },
};
