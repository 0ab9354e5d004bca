/*
 * Turns the configured task lines into a flat list of goals with one entry per stage, and pays the
 * award of a finished one. Play adds to the deeds in the player's progress, and the list is
 * computed afresh from those deeds and the claimed ids for the page, the waiting count and the
 * claim alike. No task status is stored.
 */
import { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import type { ActivityTask, Claim, Info, TaskPage } from '#fish/Net/Web/activities/types';
import type { InLink } from '#fish/Net/Web/types';
import type { Amounts } from '../../account/money.ts';
import type { Answer } from '../../net/requests.ts';
import type { Row, Template, Visit } from '../activity.ts';
import { addDeeds, type Deeds } from '../deeds.ts';
import { goalOf, isClaimable, type Measure, measure, NOT_CLAIMABLE } from '../goals.ts';
import { about, hand, headOf, progress } from '../visits.ts';
import { short } from '../wording.ts';

export interface TaskRow extends Row<'tasks'> {
  /** Tasks with several stages are shown first, with one progress bar. "#" in the text is replaced by the target. */
  tasks: { text: string; counts: Measure; link?: InLink; stages: [target: number, award: Amounts][] }[];
}

const kept = progress(() => ({ deeds: {} as Deeds, claimed: [] as number[] }));

/**
 * Only the first "#" is replaced. A target of 20000 appears as 2万.
 */
export const spelled = (text: string, target: number): string => text.replace('#', short(target));

function tasksOf(visit: Visit<TaskRow>): ActivityTask[] {
  const { deeds, claimed } = kept(visit);
  // Ids come from the position: the third stage of the second line is 100 * 2 + 2 = 202. Claims
  // are stored by id, so reordering lines or stages during a run would attach old claims to other
  // tasks. A line can hold at most 100 stages before ids collide.
  return visit.row.tasks.flatMap(({ text, counts, link, stages }, line) =>
    stages.map(([target, award], stage) => ({
      ...goalOf(100 * (line + 1) + stage, measure(counts, visit.user, deeds), target, visit.phase, claimed),
      desc: spelled(text, target),
      award,
      category: stages.length > 1 ? line + 1 : 0,
      inlink: link,
    })),
  );
}

export const tasks: Template<TaskRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.TASK_TEMPLATE,
  play: (visit, deeds) => addDeeds(kept(visit).deeds, deeds),
  waiting: visit => tasksOf(visit).filter(isClaimable).length,
  requests: {
    'GET /smallgame/activity/taskinfo': about(
      'tasks',
      {},
      (visit): Info<TaskPage> => ({ data: { ...headOf(visit), tasks: [tasksOf(visit)] } }),
    ),
    'POST /smallgame/activity/rewardtask': about('tasks', { taskid: 'int' }, (visit, { taskid }): Answer<Claim> => {
      const task = tasksOf(visit).find(({ id }) => id === taskid);
      if (!task || !isClaimable(task)) return NOT_CLAIMABLE;
      kept(visit).claimed.push(taskid);
      return hand(visit, task.award);
    }),
  },
};
