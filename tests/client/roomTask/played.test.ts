import { expect, test } from 'vitest';
import { GameModel } from '#fish/Models/GameModel';
import { AccountModel } from '#main/Models/AccountModel';
import { type Player, startPlayer } from '../support/atTable.ts';

/** Tests the task at the top of the room with the real server. */

const WANTED = 121;
let player: Player;
const bar = () => player.find('prefab_room_top_task');
const shown = (name: string): boolean => !!player.find(name)?.live;
/** The player's shells on the server, in the client's model, and on the screen. */
const shells = () => [player.record.conch, AccountModel.myUserInfo.conch, Number(player.panel()!.lblConch.text)];

test('the task counts catches, shows its award, and pays it once', async () => {
  player = await startPlayer();
  player.record.tasks = { 1100: { id: 7, fish: WANTED, target: 5, done: 3, award: { o: 4, ac: 1 } } };
  await player.enter(1100);
  await player.until(bar);
  expect(player.texts(bar()!)).toEqual(expect.arrayContaining(['捕获5条小丑鱼', '3', '5']));

  player.press('topBtn');
  expect(player.texts(player.find('awardBg')!)).toEqual(['x4', 'x1']);
  player.press({ x: 900, y: 500 });
  expect(shown('awardBg')).toBe(false);

  while (GameModel.topTaskInfo.schedule < 5) {
    await player.hunt(WANTED);
    await player.quiet();
  }
  expect([shown('dragBox'), shown('taskDes')]).toEqual([true, false]);
  const [before] = shells();
  player.press('topBtn');
  await player.until(() => player.record.conch > before!);
  player.pass(100);
  expect(shells()).toEqual(Array(3).fill(before! + 4));
  expect([shown('taskDes'), GameModel.topTaskInfo.schedule]).toEqual([true, 0]);
});
