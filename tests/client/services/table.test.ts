import { beforeAll, expect, test } from 'vitest';
import { FISH } from '#fish/Core/AppDef';
import { overlap } from '#fish/View/Game/Spot';
import { startApart } from '../support/apart.ts';
import type { Player } from '../support/atTable.ts';
import { shownTo } from '../support/player.ts';
import { oneStory } from '../support/story.ts';

/** One story: two clients in one team, with a change of turrets, a reload and the end. */
oneStory();

let anna: Player;
let ben: Player;
/** Advances only Anna's time. */
let passAlone: Player['pass'];
beforeAll(async () => {
  anna = await startApart({ account: 'anna' });
  passAlone = anna.pass;
});

async function tap(who: Player, caption: string): Promise<void> {
  await shownTo(who, caption);
  who.press(who.labelled(caption));
}
const table = () => anna.game.world.rooms.world.tables[0];
const wears = (viewer: Player, skin: number) => viewer.until(() => viewer.find(`prefab_cannon_${skin}`));

test('one player creates a team and has to wait; the other joins by its number, and both can play', async () => {
  await tap(anna, '小队');
  await shownTo(anna, '1小时');
  await tap(anna, '沿海码头');
  await shownTo(anna, '2小时');
  anna.press('create');
  await shownTo(anna, '小队号 ');
  const number = String(table().team!.id);
  anna.press({ x: 640, y: 300 });
  await shownTo(anna, '小队大于两人才可以开始捕鱼');

  ben = await startApart({ account: 'ben', beside: anna });
  await tap(ben, '小队');
  await tap(ben, '加入小队');
  await shownTo(ben, '删除');
  for (const [digits, refusal] of [
    ['00', '小队号至少为4位数'],
    ['0000', '无效小队号'],
    ['0042', '小队号不存在，请重新输入'],
    [`${number}9`, `小队号 ${number}`],
  ]) {
    for (const key of ['10', '10', '10', '10', ...digits, '11']) ben.press(`key${key}`);
    await shownTo(ben, refusal);
  }
  await anna.until(() => anna.find('teamTipBtn')!.live, 20);
  anna.press('teamTipBtn');
  await shownTo(anna, ben.record.nick);
  anna.dev('ratio', { value: 0.1 });
  ben.press({ x: 640, y: 300 });
  await shownTo(anna, `-${table().seats[1]!.multiple}`);
  anna.press('close');

  anna.dev('timed-task');
  await anna.until(() => anna.find('prefab_limit_time_task_panel'));
  anna.pass(1200);
  const [button, task] = ['teamTipBtn', 'prefab_limit_time_task_panel'].map(name => anna.find(name)!);
  expect(overlap(button.worldBox(), task.children[0].worldBox())).toBe(false);
});

test('both players see a new turret until its time is over', async () => {
  for (const key of ['pr1', 'pr3']) anna.dev('money', { user: anna.id, key, amount: 1 });
  anna.press(anna.aim(anna.id).from);
  await tap(anna, '换炮');
  await tap(anna, '体验卡');
  await tap(anna, '幻影骑士');
  await shownTo(anna, '使用后剩余有效期:1天');
  await tap(anna, '3天');
  await shownTo(anna, '使用后剩余有效期:3天');
  anna.press('use');
  await shownTo(anna, '装备成功!');
  expect(anna.record.props).toMatchObject({ pr1: 1, pr3: 0 });
  await wears(ben, 4);
  expect(anna.find('prefab_change_turret_dlg')).toBeNull();
  anna.press({ x: 640, y: 400 });
  for (const viewer of [anna, ben]) await viewer.until(() => viewer.find('bullet_4'));

  table().team!.ends += 4 * 86_400_000;
  anna.dev('day', { days: 3 });
  await ben.until(() => !ben.find('prefab_cannon_4'));
  expect([anna.record.battery, anna.find('prefab_cannon_4')]).toEqual([1, null]);
});

test('the news strip names the room of a team in which a big fish was caught', async () => {
  await anna.hunt(FISH.OCTOPUS_CAPTAIN);
  await ben.until(() => ben.texts().some(text => text.includes('捕获') && text.includes('沿海码头')), 20);
});

test('the seat is kept after a reload, the end is announced, and both players leave with their money', async () => {
  const { id } = ben;
  anna.game.world.links.get(id)!.drop();
  anna.pass = passAlone;
  ben = await startApart({ account: 'ben', beside: anna });
  await ben.until(() => ben.panel(anna.id), 20);

  anna.dev('team-end', { seconds: 5 });
  await shownTo(ben, '小队即将解散，剩余');
  await shownTo(ben, '小队已解散，您被请出本桌');
  await tap(ben, '确认');
  await shownTo(ben, '排行榜');
  expect([table(), ben.record.chip]).toEqual([undefined, 0]);
});
