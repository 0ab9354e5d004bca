import { beforeEach, expect, test, vi } from 'vitest';
import { resources, scene } from '#engine';
import { drag, expectFault, key } from '#engine/testing';
import { HallScene } from '#fish/HallScene';
import { HallModel } from '#fish/Models/HallModel';
import { KnapsackItem } from '#fish/View/Hall/Knapsack/KnapsackItem';
import { KpRecyclePanel } from '#fish/View/Hall/Knapsack/Recycle/KpRecyclePanel';
import { MailView } from '#fish/View/Hall/Mail/MailView';
import { E_S_DOWNLOAD_FAILED } from '#main/Core/BaseDef';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { trade } from '#server/account/money';
import { ROOMS } from '#server/room/rooms';
import { place } from '#server/room/tables';
import { type Player, startPlayer } from '../support/atTable.ts';
import { press, sees, shown } from '../support/player.ts';

/** Tests the most common buttons of the hall with the real server. */

const AWARD = 'prefab_get_award_view';
let player: Player;
beforeEach(async () => {
  player = await startPlayer();
});

const dots = () => scene.root.get(HallScene)!.dots;
async function takeAward(): Promise<void> {
  await player.until(() => player.find(AWARD));
  await player.until(() => {
    // an additional tap at this position does nothing
    player.press({ x: 440, y: 150 });
    return !player.find(AWARD);
  });
  player.pass(300);
  expect(AccountModel.myUserInfo.bean).toBe(player.record.bean);
}
function close(): void {
  key('back');
  player.pass(500);
}
async function tapFor(caption: string, text: string): Promise<void> {
  press(caption);
  await shown(text);
}

async function signIn(): Promise<void> {
  player.press('selectBtn');
  player.pass(1000);
  await tapFor('签到', '当前累计签到');
  press('领取奖励');
  await takeAward();
}

test('the sign-in pays once, and its red dot disappears', async () => {
  expect(dots().signRedRot.active).toBe(true);
  const { bean } = player.record;
  await signIn();
  expect([player.record.bean - bean, dots().signRedRot.active, sees('当前累计签到')]).toEqual([2000, false, false]);
  await tapFor('签到', '当前累计签到');
  expect(player.texts(player.find('prefab_signview')!)).toContain('虚空猎手(1天)');
});

test('if the server ends a reserved seat, its chips appear as beans in the hall', () => {
  const { ctx } = player.game.world.rooms.world;
  place(ctx.rooms.world, ROOMS[0], player.record);
  trade(ctx, player.record, 'brought', { b: 30_000 }, { c: 30_000 });
  AccountModel.myUserInfo.bean = player.record.bean;
  dispatchEvent('NTF_UPDATE_USER_COIN', AccountModel.myId);
  const shows = (beans: string): boolean => player.texts().includes(beans);
  expect([shows('7万'), shows('10万')]).toEqual([true, false]);
  player.pass(61_000);
  expect([shows('7万'), shows('10万'), player.find(AWARD)]).toEqual([false, true, null]);
});

test('mails can be read, claimed and deleted until there are none left', async () => {
  player.dev('mail', { beans: 0, title: '问候' });
  await tapFor('邮件', `亲爱的${player.record.nick}:`);
  expect(sees('30天后过期')).toBe(true);
  player.pass(500);
  await tapFor('删除邮件', '欢迎来到');
  expect([sees('删除邮件'), dots().mailRedRot.active]).toEqual([false, true]);
  press('领取奖励');
  await takeAward();
  expect(dots().mailRedRot.active).toBe(false);
  player.pass(500);
  await tapFor('删除邮件', '哎呦，没有新邮件呦！');
  expect(sees('收件箱')).toBe(true);
});

test('after a mail is deleted, the one above it opens, and the list does not jump to the top', async () => {
  for (let i = 14; i > 0; i--) player.dev('mail', { beans: 0, title: `问候${i}` });
  await tapFor('邮件', '问候1');
  player.pass(500);
  const { mailListContainer: list, title } = player.all(MailView)[0];
  drag([
    { x: 285, y: 200 },
    { x: 285, y: 500 },
  ]);
  player.pass(2000);
  const { y } = list;
  player.press(list.children[7]);
  await shown('问候8');
  await tapFor('删除邮件', '问候7');
  player.pass(500);
  expect([title.text, list.y, list.children.length]).toEqual(['问候7', y, 14]);
});

test('at midnight, red dots for the ranking’s prize and the next sign-in appear', async () => {
  await signIn();
  await tapFor('邮件', '欢迎来到');
  press('领取奖励');
  await takeAward();
  close();
  const { mailRedRot, signRedRot } = dots();
  expect([mailRedRot.active, signRedRot.active]).toEqual([false, false]);
  player.dev('rank');
  player.dev('day');
  dispatchEvent('NTF_SERVER_DAY_END');
  await player.until(() => mailRedRot.active && signRedRot.active, 12);
});

test('the backpack is updated after using one or several props', async () => {
  player.record.props = { cs: 12, vh7: 1 };
  const cells = () => player.all(KnapsackItem).map(({ propName, propNum }) => [propName.text, propNum.text]);
  await tapFor('背包', '虚空猎手(7天)');
  await tapFor('虚空猎手(7天)', '道具详情');
  await tapFor('使用', '已装备虚空猎手');
  expect([player.record.battery, cells()]).toEqual([2, [['道具包', '12']]]);

  await tapFor('道具包', '批量使用');
  for (const button of ['plusTen', 'plusTen', 'minus']) player.press(button);
  await tapFor('使 用', '获得瞄准卡x110');
  await player.until(() => cells().length > 1);
  expect(player.record.props['cs']).toBe(1);
  expect(Object.fromEntries(cells())).toEqual({ 道具包: '1', 瞄准卡: '110', 冻结卡: '110', 召唤卡: '110', 狂暴卡: '44' });
});

test('recycling pays the shown amount; when a prop is used up, another tap does not recycle the next one', async () => {
  player.record.props = { pwb: 10, ac: 3 };
  await tapFor('背包', '青铜碎片');
  await tapFor('分 解', '分解获得');
  const [panel] = player.all(KpRecyclePanel);
  const knob = panel.slider.normalBtn.toWorld();
  drag([knob, { x: panel.slider.bg.toWorld().x + 0.55 * panel.slider.bg.width, y: knob.y }]);
  expect([panel.countLabel.text, panel.rewardNum.text]).toEqual(['x5', '25']);
  player.press('recycle');
  await takeAward();
  expect(player.record.props).toMatchObject({ pwb: 5, whe: 25 });
  player.press('max');
  player.press('recycle');
  await takeAward();
  expect([sees('瞄准卡'), HallModel.getMyPropNum('whe')]).toEqual([false, 50]);
  player.press('recycle');
  player.pass(1000);
  expect([player.record.props['ac'], panel.recycleBtn.interactable]).toEqual([3, false]);
  // no amount can be chosen either, so that the grey button doesn't look broken
  player.press('max');
  expect(panel.countLabel.text).toBe('x1');
  player.press(panel.content.children[0]);
  player.press('recycle');
  await takeAward();
  expect(player.record.props['ac']).toBe(2);
});

test('the button for recycling is grey as long as the chosen amount brings no reward', async () => {
  player.record.props = { ei1: 4 };
  await tapFor('背包', '爱心');
  await tapFor('分 解', '分解获得');
  const { recycleBtn } = player.all(KpRecyclePanel)[0];
  expect(recycleBtn.interactable).toBe(false);
  player.press('max');
  expect(recycleBtn.interactable).toBe(true);
});

test('after a lost response, the same prop is still selected for recycling', async () => {
  player.record.props = { pwb: 10, ac: 3 };
  await tapFor('背包', '青铜碎片');
  await tapFor('分 解', '分解获得');
  player.press(player.all(KpRecyclePanel)[0].content.children[1]);
  player.dev('fault', { path: '/smallgame/recycle/prop/claim/v1', kind: 'lost' });
  player.press('recycle');
  const renewed = player.hear('VIEW_OPEN_RECYCLE_LAYER');
  await player.until(() => renewed.length);
  player.pass(500);
  expect([player.record.props['ac'], player.all(KpRecyclePanel)[0].propName.text]).toEqual([2, '瞄准卡']);
});

test('a tap just below the noble badge opens the nobility, not the player’s profile', async () => {
  const { x, y, width } = player.find('noble')!.children[0].worldBox();
  player.press({ x: x + width / 2, y: y - 8 });
  await shown('去充值');
  expect(sees('个人中心')).toBe(false);
});

test('a new noble gets a message and three gifts, and learns how to restore frozen privileges', async () => {
  player.dev('noble', { exp: 10_000 });
  await shown('查看特权');
  await tapFor('查看特权', '贵族3专属特权');
  expect(sees('10000/20000')).toBe(true);
  press('领 取');
  await takeAward();
  expect(sees('已领取')).toBe(true);

  await tapFor('福 利', '每月福利');
  player.press(player.find('dayGift')!.children[0]);
  await takeAward();
  player.press(player.find('monthGift')!.children[0]);
  player.pass(600);
  expect(player.find(AWARD), 'the chest opens first').toBeNull();
  await takeAward();

  await tapFor('等 级', '贵族3专属特权');
  player.dev('noble-freeze');
  await shown('即可恢复到');
  close();
  dispatchEvent('WEB_GET_SIGN_INFO', 0);
  await shown('恢复特权');
  await tapFor('恢复特权', '您的贵族特权暂时被冻结');
  expect(sees('当前累计签到')).toBe(false);
});

test('rankings show the player’s rank and data, and request the pool only while its page is shown', async () => {
  const asked = player.hear('WEB_GET_WARHEAD_POOL_INFO');
  player.dev('rank', { type: 5, amount: 150_000 });
  // a pool from an older version, which was smaller than advertised
  player.game.world.shared.put('warheadPool', { chips: 5_000_000 });
  await tapFor('排行榜', '资产榜每30分钟刷新');
  await tapFor('弹头榜', '100,000,000');
  expect(sees('15万')).toBe(true);
  await tapFor('15万', '捕鱼积分:');
  expect(player.texts(player.find('userPanel')!)).toContain(String(player.id));
  player.press({ x: 20, y: 20 });
  await tapFor('收获榜', '排行榜数据统计中...');
  expect([sees('千里之外'), sees('捕鱼积分:')]).toEqual([true, false]);
  asked.length = 0;
  player.pass(11_000);
  expect(asked).toEqual([]);
  await tapFor('查看奖励', '4~10名');
});

test('a page that can’t be loaded shows a message, and its tab tries again', async () => {
  await tapFor('小队', '房间持续');
  const { load } = resources;
  const offline = vi.spyOn(resources, 'load').mockImplementation((path, kind, done, progress) => {
    if (path.endsWith('prefab_team_join_view')) done(new Error('offline'));
    else load(path, kind, done, progress);
  });
  expectFault(/offline/);
  await tapFor('加入小队', E_S_DOWNLOAD_FAILED);
  offline.mockRestore();
  await tapFor('加入小队', '输入好友的小队号，同桌捕鱼');
});
