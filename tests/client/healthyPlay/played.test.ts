import { beforeAll, expect, test } from 'vitest';
import { scene } from '#engine';
import { find, key, tap, texts } from '#engine/testing';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { opened } from '../account/forms.ts';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';
import { spent } from '../support/backstage.ts';
import { press, sees, shown } from '../support/player.ts';
import { oneStory } from '../support/story.ts';

/** One story: a player sets limits in the settings, reaches them at the table and has to take breaks. */
oneStory();

let player: Player;
beforeAll(async () => {
  player = await startPlayer({ beans: 1_000_000, multiple: 3000 });
});

const DIALOG = 'prefab_anti_addict_view';
const plain = () => texts().map(text => text.replace(/<.*?>/g, ''));
const reads = (text: string) => player.until(() => plain().some(one => one.includes(text)));

async function openLimits(): Promise<void> {
  if (!find('prefab_set_view')) dispatchEvent('VIEW_OPEN_SET_DIALOG');
  await shown('健康游戏>>');
  press('健康游戏>>');
  await opened(DIALOG);
}
async function agree(tab: string, amount: string): Promise<void> {
  press(tab);
  tap(find('amount')!);
  player.pass(300);
  press(amount);
  player.pass(300);
  press('约 定');
  await shown('更改约定');
  press('确 认');
  await shown('确认提醒');
  press('确 认');
  expect(sees('确认提醒')).toBe(true);
  press('我已知晓约定的相关规则');
  press('确 认');
  await shown('约定成功!');
}
function fires(): boolean {
  const before = spent(player.game);
  player.press(SEA);
  player.pass(600);
  return spent(player.game) !== before;
}

test('when the player’s own loss limit is reached, the turret can’t fire for the rest of the day', async () => {
  await openLimits();
  expect(plain()).toEqual(expect.arrayContaining(['今日已进行游戏0小时', '将于5小时后进入休息时间', '未进入休息时间']));
  press('2.查看具体规则>>');
  await reads('1.损失游戏豆达到8000万');
  await reads('3.累计游戏8小时，会强制玩家休息至次日0点');
  key('back');
  await agree('适可而止', '1万');
  await reads('已生效约定，适可而止1万');
  key('back');

  await player.enter(1100);
  player.dev('ratio', { value: 0.1 });
  player.touch.start(0, SEA);
  await player.until(() => sees('明日再来'), 30);
  player.touch.end(0, SEA);
  player.pass(500);
  press('明日再来');
  await player.quiet();
  expect(fires()).toBe(false);
  await shown('查看约定');
  press('查看约定');
  await opened('prefab_set_view');
  await openLimits();
  expect(sees('已达约定')).toBe(true);
  key('back');

  player.dev('day');
  player.pass(1500);
  expect(fires()).toBe(true);
});

test('after hours at the table, there is a reminder, then a break that ends by itself', async () => {
  player.dev('played', { hours: 3 });
  await reads('累计游戏2小时后将进入休息时间');
  key('back');
  player.pass(500);
  await player.quiet();
  expect(plain()).not.toContain('本次收获');
  press('确认');
  expect(fires()).toBe(true);

  player.dev('played', { hours: 5 });
  await reads('已进入休息时间(休息0.5小时)');
  press('确认');
  await player.quiet();
  expect(fires()).toBe(false);
  press('确认');
  // a break also ends while the connection is lost
  dispatchEvent('VIEW_SHOW_RECONNECT');
  player.dev('wait', { minutes: 30 });
  await player.until(() => GameEntityModel.inScreenFishList.size);
  player.pass(1500);
  expect(fires()).toBe(true);
});

test('a player who has blocked the tables can’t play until the remaining days are paid for', async () => {
  await openLimits();
  await agree('后会有期', '7');
  await shown('明日再来');
  press('明日再来');
  player.pass(500);
  press('适可而止');
  press('约 定');
  await shown('无法约定');
  key('back');
  player.pass(500);
  // at a table, the player learns why changing it isn't possible
  if (!find('btnChange')!.live) player.press('selectBtn');
  player.pass(500);
  player.press('btnChange');
  await player.until(() => scene.name === 'hall');
  await shown('您已约定暂时冻结捕鱼游戏，还剩7天');
  press('确定');
  player.pass(1500);
  player.press('room_1');
  await shown('您已约定暂时冻结捕鱼游戏，还剩7天');
  press('确定');

  player.dev('day', { days: 2 });
  player.dev('money', { key: 'd', amount: 300 });
  await openLimits();
  press('解除');
  expect(texts(await opened('prefab_agree_remove'))).toEqual(expect.arrayContaining(['7', '(剩余5天)', '250']));
  press('250');
  await shown('解除成功');
  expect([player.record.coin, find('prefab_agree_remove')]).toEqual([50, null]);
  key('back');
  await player.enter(1103);
  expect(scene.name).toBe('game');
});

test('without own limits, a very large loss limits the multiple', async () => {
  expect(GameModel.myCurMul).toBeGreaterThan(1000);
  player.dev('loss', { amount: 81_000_000 });
  await shown('今日游戏豆变化过大');
  expect(GameModel.myCurMul).toBe(1000);
  press('稍后再说');
  expect(fires()).toBe(true);
});
