import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { type Amounts, add, total } from './money.ts';
import { type Place, type Seat, save, userOf, type World } from './world.ts';

/** The task at the top of the room: catch so many of one kind. */
export interface Task {
  id: number;
  fish: number;
  target: number;
  done: number;
  award: Amounts;
}

const TOP = 1;
const RUNNING = 2;
const CLAIMABLE = 3;
const WANTED = [119, 147] as const;
const AWARDS: Amounts[] = [{ o: 4, ac: 1 }, { o: 8 }, { o: 4, fc: 1 }, { o: 4, cc: 1 }, { o: 3, sc: 1 }, { o: 6, ac: 1 }];

function newTask(world: World, id: number): Task {
  const { random } = world.ctx;
  const [first, last] = WANTED;
  const kinds = Array.from({ length: last - first + 1 }, (_, i) => first + i).filter(
    type => (world.data.fish(type)?.score ?? 99) <= 10,
  );
  const fish = kinds[Math.floor(random() * kinds.length)]!;
  return { id, fish, target: 5 + Math.floor(random() * 8), done: 0, award: AWARDS[Math.floor(random() * AWARDS.length)]! };
}

function row(world: World, { id, fish, target, done, award }: Task) {
  const desc = `捕获${target}条${world.data.fish(fish)?.name ?? '鱼'}`;
  const status = done >= target ? CLAIMABLE : RUNNING;
  return {
    id,
    area: TOP,
    category: 1,
    type: 0,
    desc,
    icon: `fish${fish}`,
    award,
    schedule: done,
    target,
    status,
    inlink: { link: 0, value: 0 },
  };
}

export function showTask(world: World, { seat }: Place): void {
  seat.task ??= newTask(world, 1);
  world.ctx.wire.reply(seat.userId, Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, { area: TOP, tasks: [row(world, seat.task)] });
}

const push = (world: World, seat: Seat): void =>
  world.ctx.wire.push(seat.userId, Id.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, { type: 1, tasks: [row(world, seat.task!)] });

/** A catch may move the catcher's task on. */
export function countTask(world: World, seat: Seat, types: number[]): void {
  const { task } = seat;
  const found = task ? types.filter(type => type === task.fish).length : 0;
  if (!task || found === 0 || task.done >= task.target) return;
  task.done = Math.min(task.done + found, task.target);
  push(world, seat);
}

export function claimTask(world: World, { seat }: Place, ids: unknown): void {
  const id = Id.MSGID_SMALL_GAME_QX_TASK_AWARD;
  const { task } = seat;
  const due = task && task.done >= task.target && Array.isArray(ids) && ids[0] === task.id;
  if (!due) return world.ctx.wire.reply(seat.userId, id, { result_id: 1 });
  const user = userOf(world, seat)!;
  for (const [key, amount] of Object.entries(task.award)) {
    add(user, key, amount);
    seat.gains[key] = (seat.gains[key] ?? 0) + amount;
  }
  save(world, seat, user);
  const final = Object.fromEntries(Object.keys(task.award).map(key => [key, total(user, key)]));
  const detail = [{ type: 0, area: TOP }];
  world.ctx.wire.reply(seat.userId, id, { result_id: 0, detail, incr: task.award, final });
  seat.task = newTask(world, task.id + 1);
  push(world, seat);
}
