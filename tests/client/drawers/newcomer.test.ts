import { expect, test } from 'vitest';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';
import { closeDialogs, shownTo } from '../support/player.ts';

async function newcomer(beans = 100_000): Promise<Player> {
  const player = await startPlayer({ multiple: 70, beans });
  await player.enter(1100);
  player.pass(2500);
  return player;
}
/** Presses the button of a notice. Closes anything above it first. */
async function confirm(player: Player, prefab: string, done: () => unknown): Promise<void> {
  await player.until(() => player.find(prefab));
  await player.until(() => {
    player.pass(500);
    const yes = player.find(prefab)?.child('panel');
    if (yes) player.press(player.labelled(player.texts(yes).findLast(text => text.startsWith('立即'))!, yes));
    return done();
  }, 1);
}

test('the first room leads new players to their own tables, where a tap closes the guide', async () => {
  const player = await newcomer();
  expect(GameModel.getMyRoomId()).toBe(3100);
  const skills = player.hear('NTF_SHOW_SKILL');
  player.press('tipBtn');
  await shownTo(player, '点击任意位置继续');
  player.press(SEA);
  player.press(SEA);
  await player.until(() => !player.find('prefab_game_second_guide_layer'));
  expect(skills.map(([, shown]) => shown)).toEqual([false, true]);
  expect(player.money()[0]).toBe(100_000);
});

test.each<[number, string, (player: Player) => unknown]>([
  [100_000, 'can enter it', () => GameModel.getMyRoomId() === 1101],
  [1000, 'is offered beans', player => player.texts().includes('6万游戏豆')],
])('a player with %i beans who unlocks a multiple of 100 is offered the next room, and %s', async (beans, _, end) => {
  const player = await newcomer(beans);
  player.dev('money', { user: player.id, key: 'o', amount: 200 });
  dispatchEvent('REQ_UNLOCK_MULTIPLE', 100);
  await confirm(player, 'prefab_unlock_new_scene', () => !player.find('prefab_unlock_new_scene'));
  await player.until(() => end(player));
});

test('the third task gives a turret for one day, which can be used immediately, and its guide follows', async () => {
  const player = await newcomer();
  const { vilUseBatSpeed: id } = ENUM_NEW_PLAYER_GUIDE_ID;
  NewPlayerGuideModel.guideList = [{ id, name: '', force: false, stage: 1, dostage: 0 }];
  for (const task of [1, 2, 3]) {
    closeDialogs();
    const running = player.record.tasks![1100]!;
    running.done = running.target;
    dispatchEvent('REQ_GET_TASK_AWARD', task);
    player.pass(1000);
  }
  await shownTo(player, '虚空猎手(1天)');
  await confirm(player, 'prefab_top_task_award_battery_tip', () => player.record.battery !== 1);
  await player.until(() => NewPlayerGuideModel.curRunUnForceGuideId === id);
});

test('when the daily auto fire has run out, the player learns how to get more', async () => {
  const player = await newcomer();
  ViewModel.autoFireTime = 2;
  GameModel.isAutoFire = true;
  dispatchEvent('NTF_AUTO_FIRE');
  await player.until(() => player.texts().some(text => /非贵族用户自动开炮可使用:.*10.*分钟/.test(text)));
});
