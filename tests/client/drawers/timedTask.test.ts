import { expect, test } from 'vitest';
import { GameModel } from '#fish/Models/GameModel';
import { LimitTimeTaskRank } from '#fish/View/Game/Task/LimitTimeTaskRank';
import { payCatch } from '#server/room/catches';
import { addFish } from '#server/room/sea/schedule';
import { clock } from '#server/room/sea/sea';
import { placeOf } from '#server/room/world';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';

const PANEL = 'prefab_limit_time_task_panel';

async function racing(seconds: number): Promise<Player> {
  const player = await startPlayer();
  await player.enter(1100);
  player.hold(SEA, 2000);
  player.dev('timed-task', { seconds });
  await player.until(() => player.find(PANEL));
  return player;
}
/** Makes the player catch a number of fish of one kind. */
function grant(player: Player, type: number, count: number): void {
  const { world } = player.game.world.rooms;
  const at = placeOf(world, player.id)!;
  const wish = { type, at: clock(at.table.sea, world.ctx.now()) };
  for (let i = 0; i < count; i++)
    payCatch(world, at, [[addFish({ data: world.data, random: world.ctx.random }, at.table.sea, wish)!, 2]], 50, 50, 0);
  player.pass(300);
}

test('a timed task shows the progress and the rank, and the winner is paid', async () => {
  const player = await racing(60);
  const [first, ...others] = GameModel.limitTimeTaskInfo!.tasks;
  grant(player, first.fish_type, first.target + 1);
  expect(player.texts(player.find(PANEL)!)).toContain(`${first.target}/${first.target}`);
  expect(player.all(LimitTimeTaskRank).map(({ ranks }) => ranks.findIndex(badge => badge.active))).toEqual([0]);
  await player.until(() => player.find('sign'));

  const won = player.hear('NTF_SHOW_TL_TASK_AWARD');
  for (const { fish_type, target } of others) grant(player, fish_type, target);
  expect(won).toMatchObject([[expect.any(String), { award: { u: player.id, w: { c: expect.any(Number) } } }]]);
  expect([player.find(PANEL), player.find('sign')]).toEqual([null, null]);
  await player.until(() => !player.all(LimitTimeTaskRank).length);
  await player.quiet();
  expect(new Set(player.money()).size).toBe(1);
});

test('a timed task continues after a reconnect, and ends when the time is over', async () => {
  const player = await racing(25);
  const { fish_type, target } = GameModel.limitTimeTaskInfo!.tasks[0];
  grant(player, fish_type, 1);
  const before = player.find(PANEL);
  player.dev('cut');
  await player.until(() => player.find(PANEL) && player.find(PANEL) !== before, 20);
  player.pass(100);
  expect(player.texts(player.find(PANEL)!)).toContain(`1/${target}`);

  const ends = player.hear('NTF_CLOSE_TL_TASK_VIEW');
  await player.until(() => ends.length, 25);
  expect([ends[0][1], player.find(PANEL), player.all(LimitTimeTaskRank)]).toEqual([false, null, []]);
});
