import { ENUM_TASK_ARER } from '#fish/Core/Def/activity';
import { ENUM_ROOM_ID } from '#fish/Core/Def/room';
import type { TaskAward, TaskList, TaskNews, WireTask } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { GoalStatus } from '#fish/Net/Web/activities/types';
import type { Granted } from '#main/Net/wire';
import { type Amounts, give, sumOf } from '../account/money.ts';
import { usable } from '../account/turretCards.ts';
import { between, pick } from '../chance.ts';
import { countToday, type User } from '../world.ts';
import { NEWCOMERS, ROOMS, type Room } from './rooms.ts';
import { type Place, placeOf, type Tables, userOf } from './world.ts';

/** The task at the top of the room: to catch a number of fish of one kind, or to do something once. */
export interface Task {
  id: number;
  fish: number;
  target: number;
  done: number;
  award: Amounts;
  /** Index of the lesson, if the task belongs to the tutorial. */
  lesson?: number;
}

const TOP = ENUM_TASK_ARER.top;
/** Higher ids are used by daily tasks, which have the same message for claims. */
const LAST_ID = 300;
const AWARDS: Amounts[] = [{ o: 5, ac: 1 }, { o: 10 }, { o: 5, fc: 1 }, { o: 5, cc: 1 }, { o: 4, sc: 1 }, { o: 7, ac: 1 }];

/** Number of normal awards each day, because they are worth more than the fish cost at a low multiple. After that, tasks give an emoji. */
const PAID_A_DAY = 30;
const TOKENS: Amounts[] = [{ ei1: 1 }, { ei2: 1 }, { ei3: 1 }, { ei4: 1 }];

type Deed = 'throw' | 'make';

/** The lessons of the tutorial. Each award is what the next lesson needs. The client recognises them by their texts. */
export const LESSONS: { deed?: Deed; desc?: string; award: Amounts }[] = [
  { award: { whb: 1 } },
  { deed: 'throw', desc: '使用任意弹头1次', award: { whe: 100 } },
  { deed: 'make', desc: '合成1枚弹头', award: { o: 15 } },
];
/** The lessons can begin with this task of a room. */
const FIRST_LESSON = 4;

/** In these rooms, the third task gives a turret for one day, once. */
const TURRETS: Record<number, string> = { [ENUM_ROOM_ID.VILLAGE_HAR_BOUR]: 'vh1', [ENUM_ROOM_ID.COASTAL_PORT]: 'fw1' };
const TURRET_TASK = 3;

/** New players keep their task when they change to the normal first room. */
const keptUnder = (room: Room): number => (room === NEWCOMERS ? ROOMS[0]! : room).id;

/** Tasks only ask for fish up to this value that are typical for the room, so that players don't have to wait for them. */
const MOST_WORTH = 8;

function newTask(world: Tables, room: Room, user: User, id: number): Task {
  const kinds = room.home.fish.filter(type => (world.data.fish(type)?.score ?? 99) <= MOST_WORTH);
  const fish = pick(world.ctx, kinds);
  const awards = (user.daily.counts['room tasks'] ?? 0) < PAID_A_DAY ? AWARDS : TOKENS;
  return { id, fish, target: between(world.ctx, 15, 27), done: 0, award: pick(world.ctx, awards) };
}

/** Selects the next task. Lessons are only given in one room at a time. */
function nextTask(world: Tables, room: Room, user: User, last: Task): Task {
  const task = newTask(world, room, user, (last.id % LAST_ID) + 1);
  if (last.lesson !== undefined) user.marks['lessons'] = last.lesson + 1;
  const turret = TURRETS[keptUnder(room)];
  if (turret && task.id === TURRET_TASK && !user.marks[`lent ${turret}`]) {
    user.marks[`lent ${turret}`] = 1;
    return { ...task, award: sumOf(task.award, usable(user, { [turret]: 1 })) };
  }
  const lesson = user.marks['lessons'] ?? 0;
  const runs = Object.values(user.tasks ?? {}).some(other => other !== last && other.lesson !== undefined);
  if (runs || !LESSONS[lesson] || task.id < FIRST_LESSON) return task;
  const { deed, award } = LESSONS[lesson];
  return { ...task, lesson, award, ...(deed && { fish: 0, target: 1 }) };
}

function row(world: Tables, { id, fish, target, done, award, lesson = -1 }: Task): WireTask {
  const { name = '鱼', measure = '条' } = world.data.fish(fish) ?? {};
  const desc = LESSONS[lesson]?.desc ?? `捕获${target}${measure}${name}`;
  const status = done >= target ? GoalStatus.claimable : GoalStatus.underWay;
  return {
    id,
    area: TOP,
    category: 1,
    type: 0,
    desc,
    icon: fish ? `fish${fish}` : 'warhead',
    award,
    schedule: done,
    target,
    status,
    inlink: { link: 0, value: 0 },
  };
}

const taskOf = (world: Tables, { table, seat }: Place): Task | undefined => userOf(world, seat)!.tasks?.[keptUnder(table.room)];

/** Stores a player's task until the next visit. */
function keep(world: Tables, { table, seat }: Place, task: Task): Task {
  const user = userOf(world, seat)!;
  user.tasks = { ...user.tasks, [keptUnder(table.room)]: task };
  return task;
}

export function showTask(world: Tables, at: Place): void {
  const task = taskOf(world, at) ?? keep(world, at, newTask(world, at.table.room, userOf(world, at.seat)!, 1));
  world.ctx.wire.reply(at.seat.userId, Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, {
    area: TOP,
    tasks: [row(world, task)],
  } satisfies TaskList);
}

const push = (world: Tables, { seat }: Place, task: Task): void =>
  world.ctx.wire.push(seat.userId, Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, {
    type: 1,
    tasks: [row(world, task)],
  } satisfies TaskNews);

/** Counts caught fish for the player's task. */
export function countTask(world: Tables, at: Place, types: number[]): void {
  const task = taskOf(world, at);
  const found = task ? types.filter(type => type === task.fish).length : 0;
  if (!task || found === 0 || task.done >= task.target) return;
  push(world, at, keep(world, at, { ...task, done: Math.min(task.done + found, task.target) }));
}

/** Counts an action for the current lesson, also if it was done outside the room. */
export function countDeed(world: Tables, user: User, deed: Deed): void {
  const task = Object.values(user.tasks ?? {}).find(({ lesson = -1, done }) => !done && LESSONS[lesson]?.deed === deed);
  if (!task) return;
  task.done = 1;
  const at = placeOf(world, user.id);
  if (at && taskOf(world, at) === task) push(world, at, task);
}

export function claimTask(world: Tables, at: Place, ids: unknown): void {
  const id = Id.MSGID_SMALL_GAME_QX_TASK_AWARD;
  const { seat } = at;
  const task = taskOf(world, at);
  const due = task && task.done >= task.target && Array.isArray(ids) && ids[0] === task.id;
  if (!due) return world.ctx.wire.reply(seat.userId, id, { result_id: 1 });
  const final = give(world.ctx, userOf(world, seat)!, 'room task', task.award);
  countToday(userOf(world, seat)!, 'room tasks');
  const next = keep(world, at, nextTask(world, at.table.room, userOf(world, seat)!, task));
  const detail = [{ type: 0, area: TOP }];
  world.ctx.wire.reply(seat.userId, id, { result_id: 0, detail, incr: task.award, final } satisfies Granted<TaskAward>);
  push(world, at, next);
}
