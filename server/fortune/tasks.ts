/*
 * Runs the daily tasks and the activity boxes that open with the points earned from them. Game
 * events raise daily counters, from which the progress of each task is worked out whenever a list
 * or a claim needs it, so no separate status is stored. Claiming a task adds its points to the day
 * and the week, which in turn makes boxes claimable. Changes only mark the player's link, and the
 * tick later sends the list, so that rapid shots don't cause a message each. Requests for tasks
 * that aren't defined here are passed on to the rooms.
 */
import { ENUM_TASK_ARER } from '#fish/Core/Def/activity';
import type { TaskAward, TaskList, TaskNews, WireTask } from '#fish/Net/Socket/game/types';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { GoalStatus } from '#fish/Net/Web/activities/types';
import type { DailyTask } from '#fish/Net/Web/fortune/types';
import { type Amounts, give } from '../account/money.ts';
import { secondsToMidnight } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { REASONS } from '../happenings.ts';
import { choose, number } from '../net/dev.ts';
import { inMemory } from '../room/rules.ts';
import { showOthers } from '../room/tables.ts';
import { weekly } from '../store/kept.ts';
import type { MessageHandler } from '../world.ts';
import { type Account, countToday, type User, type World } from '../world.ts';

const DAILY = ENUM_TASK_ARER.daily;

interface Task extends Omit<DailyTask, 'schedule' | 'status'> {
  /** The daily counter for the task. Boxes have none, because they depend on the activity points. */
  counter?: string;
}

const task = (id: number, desc: string, counter: string, target: number, value: number, award: Amounts): Task => ({
  id,
  category: 1,
  desc,
  award,
  target,
  counter,
  value,
});
/**
 * Category 2 is measured by the points of the day and category 3 by those of the week. The value
 * of 0 means that opening a box earns no further points.
 */
const box = (id: number, category: 2 | 3, target: number, award: Amounts): Task => ({
  id,
  category,
  desc: `活跃度达到${target}`,
  award,
  target,
  value: 0,
});

/**
 * Ids must stay unique, since they find the row for a claim and mark it as claimed. The values of
 * the eight tasks add up to 130, so the daily box at 100 can be reached without doing all of them.
 */
const TASKS: Task[] = [
  task(301, '今日登录游戏', 'login', 1, 10, { b: 1000 }),
  task(302, '发射200发炮弹', 'shots', 200, 20, { ac: 2 }),
  task(303, '捕获50条鱼', 'fish', 50, 20, { b: 2000 }),
  task(304, '捕鱼获得10万鱼币', 'won', 100_000, 30, { o: 5 }),
  task(305, '使用3次技能', 'skills', 3, 20, { sc: 1 }),
  task(306, '在“招财”里钓鱼1次', REASONS.angling, 1, 10, { ws: 2 }),
  task(307, '在许愿池许愿1次', REASONS.wish, 1, 10, { st: 2 }),
  task(308, '参与幸运大转盘1次', REASONS.luckDraw, 1, 10, { fl: 1 }),
  box(321, 2, 20, { b: 1000, ws: 2 }),
  box(322, 2, 40, { fc: 2, st: 2 }),
  box(323, 2, 70, { o: 5, frb: 1 }),
  box(324, 2, 100, { b: 5000, cc: 2, lc: 1 }),
  box(331, 3, 200, { b: 5000, frc: 1 }),
  box(332, 3, 400, { sc: 3, ac: 3, st: 15 }),
  box(333, 3, 600, { b: 20_000, o: 10, frs: 1 }),
];

/** These counters count trades with the same reason. */
const TRADES: string[] = Object.values(REASONS).filter(reason => TASKS.some(({ counter }) => counter === reason));

/**
 * Weekly boxes need their own list of claimed ids, because the marks of the other rows are kept
 * among the daily counters.
 */
const weekOf = weekly('taskWeek', () => ({ points: 0, claimed: [] as number[] }));

function progress(world: World, player: Account, { id, category, counter, target }: Task) {
  const { counts } = player.user.daily;
  const week = weekOf(world, player.user);
  // Rows without a counter fall back to "activity", the points of the day. A counter that was
  // never raised is absent and reads as 0.
  const schedule = category === 3 ? week.points : (counts[counter ?? 'activity'] ?? 0);
  const claimed = category === 3 ? week.claimed.includes(id) : counts[`task${id}`];
  // tasks don't show more than their target, but boxes show all points
  const shown = counter ? Math.min(schedule, target) : schedule;
  // The order matters: a claimed row still meets its target and would otherwise be claimable
  // again. With 350 shots, task 302 shows 200 of 200, while the box at 20 shows all 130 points if
  // that many were earned.
  return {
    schedule: shown,
    status: claimed ? GoalStatus.claimed : schedule >= target ? GoalStatus.claimable : GoalStatus.underWay,
  };
}

const taskList = (world: World, player: Account): (DailyTask & WireTask)[] =>
  TASKS.map(row => {
    // The name of the counter is kept out of the message, but progress needs the whole row.
    const { counter, ...shown } = row;
    return { ...shown, area: DAILY, type: 0, icon: '', inlink: { link: 2, value: 0 }, ...progress(world, player, row) };
  });

function claim(world: World, player: Account, id: unknown): TaskAward | undefined {
  const row = TASKS.find(one => one.id === id);
  // The comparison by === means that an id sent as text finds no row. Anything not claimable,
  // including a row already claimed, ends here without a change.
  if (!row || progress(world, player, row).status !== GoalStatus.claimable) return undefined;
  const week = weekOf(world, player.user);
  // The row is marked before the award is given, and progress reads this same mark. For task 302
  // the daily mark is "task302".
  if (row.category === 3) week.claimed.push(row.id);
  else countToday(player.user, `task${row.id}`);
  // Points go to both the day and the week. Claiming task 302 adds 20 to each, which is enough to
  // make box 321 claimable.
  countToday(player.user, 'activity', row.value);
  week.points += row.value;
  return { incr: row.award, final: give(world, player.user, 'daily task', row.award) };
}

/** Whether a player's tasks have changed since the last message, and when the next message may be sent. */
const news = inMemory(() => ({ moved: false, next: 0 }));
const TELL_EVERY = 3000;

function count(world: World, user: User, amounts: Record<string, number>): void {
  if (user.guest) return;
  for (const [name, amount] of Object.entries(amounts)) countToday(user, name, amount);
  const link = world.links.get(user.id);
  // The counters are raised even without a connection; only the note to send news needs a link.
  if (link) news(link).moved = true;
}

const accountOf = (world: World, id: number): Account => world.user(id)! && world.accounts.get(id)!;

/** The tasks of the rooms use the same messages. */
function replaces(world: World): Record<number, MessageHandler> {
  const room = world.rooms.handlers;
  return {
    [ID.MSGID_SMALL_GAME_QX_TASK_SCHEDULE](userId, data) {
      if (data.area !== DAILY) return room[ID.MSGID_SMALL_GAME_QX_TASK_SCHEDULE]!(userId, data);
      const tasks = taskList(world, accountOf(world, userId));
      const answer: TaskList = { area: DAILY, tasks, countdown: secondsToMidnight(world) };
      world.wire.reply(userId, ID.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, answer);
    },
    [ID.MSGID_SMALL_GAME_QX_TASK_AWARD](userId, data) {
      // Only the first id of a request is handled.
      const [id] = Array.isArray(data.ids) ? data.ids : [];
      if (!TASKS.some(row => row.id === id)) return room[ID.MSGID_SMALL_GAME_QX_TASK_AWARD]!(userId, data);
      const player = accountOf(world, userId);
      const award = claim(world, player, id);
      const answer = award ? { result_id: 0, detail: [{ type: 0, area: DAILY }], ...award } : { result_id: 1 };
      world.wire.reply(userId, ID.MSGID_SMALL_GAME_QX_TASK_AWARD, answer);
      if (!award) return;
      showOthers(world.rooms.world, userId);
      // A claim also changes the points, and with them the state of the boxes, so the whole list
      // is sent again.
      world.wire.push(userId, ID.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, {
        type: 0,
        tasks: taskList(world, player),
      } satisfies TaskNews);
    },
  };
}

export const dailyTasks: Feature = {
  name: 'Daily tasks',
  replaces,
  hears: {
    // This raises the counter directly and not through count, so a login doesn't mark the link for
    // a message.
    login: (_world, { user }) => countToday(user, 'login'),
    // players who are online at midnight have also signed in on the new day
    day(world) {
      for (const id of world.links.keys()) count(world, world.user(id)!, { login: 1 });
    },
    shot: (world, { user, bullets }) => count(world, user, { shots: bullets }),
    catch: (world, { user, fish, won }) => count(world, user, { fish: fish.length, won: won.c ?? 0 }),
    skill: (world, { user }) => count(world, user, { skills: 1 }),
    trade(world, { user, reason }) {
      // One trade counts once, whatever its size, so five luck draws bought together are one.
      // Other reasons are skipped, as no task uses them.
      if (TRADES.includes(reason)) count(world, user, { [reason]: 1 });
    },
  },
  commands: {
    'daily-tasks': {
      does: "Completes a player's daily tasks, and adds points to the week's activity",
      args: { user: '', week: '0' },
      run(world, args) {
        const player = choose(world, args);
        // The target is added to what was already counted, and progress cuts the surplus off.
        // Boxes have no counter and open only as the tasks are claimed.
        for (const { counter, target } of TASKS) if (counter) count(world, player.user, { [counter]: target });
        weekOf(world, player.user).points += Math.floor(number(args.week, 0, 0, 1e6));
        return `${player.user.nick} can claim all tasks.`;
      },
    },
  },
  tickPlayer(world, link) {
    const due = news(link);
    // Changes within the waiting time stay marked and go out together in the next message. `next`
    // starts at 0, so the first change needn't wait.
    if (!due.moved || world.now() < due.next) return;
    Object.assign(due, { moved: false, next: world.now() + TELL_EVERY });
    const tasks = taskList(world, accountOf(world, link.userId));
    world.wire.push(link.userId, ID.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, { type: 1, tasks } satisfies TaskNews);
  },
};
