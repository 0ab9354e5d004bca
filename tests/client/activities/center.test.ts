import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { scene } from '#engine';
import { PREFAB } from '#fish/Core/AppRes';
import { CommonMediator } from '#fish/Mediators/CommonMediator';
import { HallModel } from '#fish/Models/HallModel';
import type { ActivityList, PageText } from '#fish/Net/Web/activities/types';
import { ActiveLabelBtn } from '#fish/View/Active/ActiveLabelBtn';
import { ActiveLayer } from '#fish/View/Active/ActiveLayer';
import { TaskSpeCell } from '#fish/View/Active/ActiveTaskTempLate/TaskSpeCell';
import { ActivityBrowser } from '#fish/View/Active/ActivityBrowser';
import { AppProfile } from '#main/Core/AppProfile';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { PROGRAMME } from '../../../server/activities/programme/index.ts';
import { UNDISTURBED } from '../support/backstage.ts';
import { sees } from '../support/player.ts';
import { type Guest, startGuest } from './guest.ts';

let player: Guest;
beforeEach(async () => {
  player = await startGuest({ server: UNDISTURBED });
});
afterEach(() => void vi.restoreAllMocks());

const titles = () => player.all(ActiveLabelBtn).sort((a, b) => b.node.y - a.node.y);
const dotted = (title: string): boolean => titles().find(({ button }) => button.normalLabel.text === title)!.button.redRot.active;
const pages = (): string[] => player.all(ActivityBrowser)[0].activeInfoPanle.node.children.map(({ name }) => name);

const isOpen = (path: string): boolean => player.all(CommonMediator).some(host => host.getDialogByPath(path));

type Forged = ActivityList & PageText;

/** Changes the server's responses for a path. */
function forge(path: string, change: (answer: Forged) => object): void {
  const row = player.game.world.requests[`GET /smallgame/activity/${path}`];
  const { run } = row;
  vi.spyOn(row, 'run').mockImplementation((...args) => change(run(...args) as Forged));
}

test('the button in the hall opens the activity centre, and notices lose their red dots when they are read', async () => {
  await player.tap('活动');
  const lists = () => player.all(ActiveLayer)[0].tabs.map(({ redRot }) => redRot.active);
  expect(lists()).toEqual([true, true]);
  await player.tap('游戏公告');
  await player.see('本月活动指南');
  expect(['活动指南', '防骗提醒'].map(dotted)).toEqual([false, true]);
  await player.tap('防骗提醒');
  await player.tap('健康游戏');
  await player.see('理性消费');
  expect(lists()).toEqual([true, false]);
  expect([sees('本月活动指南'), HallModel.isHaveRedRotActiveRight()]).toEqual([false, false]);
});

test('a link opens its page, and a link to a missing page shows a message', async () => {
  await player.open(108);
  expect([titles()[0].button.normalLabel.text, sees('活动时间：永久有效')]).toEqual(['船长成就', true]);
  const failed = player.hear('NTF_OPEN_ASSIGN_ACTIVE_FAILED', 'NTF_SHOW_PROMPT');
  await player.open(399);
  expect(failed.map(([, data]) => data)).toEqual([{ text: '活动已过期,请刷新后重试哦!' }, 399]);
  expect(pages()).toHaveLength(1);
});

test('a link to a notice opens it, and the notices keep their order', async () => {
  const order = () => titles().map(({ button }) => button.normalLabel.text);
  dispatchEvent('WEB_GET_ACTIVE_LIST_INFO', { isOpenDialog: true, type: 2 });
  await player.see('本月活动指南');
  const before = order();
  const last = HallModel.activeListInfo.notices.at(-1)!;
  dispatchEvent('WEB_GET_ACTIVE_LIST_INFO', { isOpenDialog: true, type: 2, id: last.id });
  await player.until(() => !dotted(last.title));
  expect(order()).toEqual(before);
});

test.each([
  [106, 'NTF_SHOW_WORLD_BOSS_AWARD_DLG'],
  [107, 'VIEW_OPEN_LUCK_DRAW_DLG'],
] as const)('a tap on poster %d raises %s', async (id, event) => {
  const heard = player.hear(event);
  await player.open(id);
  await player.tap('prefab_active_picture');
  await player.until(() => heard.length);
});

test.each([
  ['shop', 0, 3, 0, PREFAB.SHOP_VIEW],
  ['wishes', 4, 0, 0, PREFAB.FORTUNE_LAYER],
  ['forge', 10, 1, 0, PREFAB.FORGE_VIEW],
  ['exchange', 15, 0, 0, PREFAB.EXCHANGE_CENTER],
  ['notices', 14, 2, 902, PREFAB.ACTIVE_VIEW],
  ['novice gift', 16, 0, 0, PREFAB.NOVICE_GIFT_LAYER],
  ['sign-in', 17, 0, 0, PREFAB.SIGN_VIEW],
  ['angling', 21, 0, 0, PREFAB.FORTUNE_LAYER],
  ['carnival', 23, 0, 0, PREFAB.NEW_PLAYER_CHOOSE],
  ['luck draw', 24, 0, 0, PREFAB.LUCK_DRAW_DLG],
  ['sea god', 25, 0, 0, PREFAB.WORLD_BOSS_AWARD_DLG],
])('a link leads to the %s', async (_, link, value, param, path) => {
  await player.follow(link, value, param);
  expect(isOpen(path)).toBe(true);
});

test('a link to the customer service opens the phone’s feedback page for this player', async () => {
  await player.follow(26, 0);
  expect(player.shell.record.findLast(({ call }) => call.endsWith('showFeedback'))?.args).toEqual([String(player.id)]);
});

test('if two pages are requested, the later one is shown, whatever the order of the responses', async () => {
  await player.open(101);
  player.dev('fault', { path: '/smallgame/activity/taskinfo', kind: 'slow', value: 1500 });
  await player.follow(14, 1, 102);
  dispatchEvent('WEB_GET_ACTIVITY_TASK_INFO', { activeId: 101, bSlient: true });
  await player.wait(2.5);
  expect([pages(), HallModel.activeInfo.id]).toEqual([['prefab_open_shell'], 102]);
});

test.each([
  [
    'a template activity',
    101,
    () => forge('list', list => ({ ...list, activitys: [{ ...list.activitys.find(({ id }) => id === 101), countdown: -1 }] })),
  ],
  [
    'a poster',
    106,
    () => {
      forge('list', list => ({ ...list, activitys: list.activitys.filter(({ id }) => id === 106) }));
      forge('info', () => ({ code: 1 }));
    },
  ],
])('if %s is still expired in the new list, the list is not loaded again', async (_, id, expire) => {
  expire();
  const asked = player.hear('WEB_GET_ACTIVE_LIST_INFO');
  await player.open(id);
  expect([asked.length, player.find('waitPicture')!.active]).toEqual([2, true]);
});

test.each(['{oops', undefined, 'null'])('a notice with the invalid content %s is shown as an empty page', async content => {
  forge('info', ({ data }) => ({ data: { ...data, content } }));
  await player.open(901);
  expect(player.texts(player.find('prefab_active_message')!)).toEqual([]);
});

test('without activities or notices the centre says so', async () => {
  forge('list', () => ({}));
  await player.tap('活动');
  await player.see('敬请期待');
  await player.tap('游戏公告');
  await player.see('哎呦，没有新的游戏公告呦！');
  expect([titles(), player.find('waitPicture')!.active]).toEqual([[], false]);
});

test('an entry of the luck draw opens the luck draw', async () => {
  forge('list', list => ({
    ...list,
    activitys: [{ ...list.activitys[0], id: 7, title: '转盘', template: 13, type: 2 }, ...list.activitys],
  }));
  const heard = player.hear('VIEW_OPEN_LUCK_DRAW_DLG');
  await player.tap('活动');
  await player.tap('转盘');
  expect(heard).toEqual([['VIEW_OPEN_LUCK_DRAW_DLG', HallModel.luckDrawSwitch]]);
});

test('the daily pop-ups are shown one after another', async () => {
  player.dev('day', { days: 1 });
  dispatchEvent('WEB_GET_FORCED_POP_LIST');
  await player.until(() => isOpen(PREFAB.SIGN_VIEW));
  expect(sees('精彩活动')).toBe(false);
  await player.wait(1);
  await player.back();
  await player.see('精彩活动');
  await player.back();
  await player.see('恭贺驾到');
  await player.back();
  await player.wait(1);
  expect([sees('恭贺驾到'), sees('精彩活动'), HallModel.forcedPopList]).toEqual([false, false, []]);
});

test.each([
  ['成为贵族', PREFAB.NOBILITY_VIEW, () => {}],
  [
    '恢复特权',
    PREFAB.NOBILITY_LIMIT,
    () => {
      player.dev('noble');
      player.dev('noble-freeze');
    },
  ],
])('a player who taps %s in the sign-in gets the next pop-up after that dialog', async (button, dialog, prepare) => {
  prepare();
  player.dev('day', { days: 1 });
  await player.wait(1);
  await player.closeAll();
  dispatchEvent('WEB_GET_FORCED_POP_LIST');
  await player.tap(button);
  await player.until(() => isOpen(dialog));
  await player.wait(1);
  expect(sees('精彩活动')).toBe(false);
  await player.back();
  await player.see('精彩活动');
});

test('if the real-name offer can’t be loaded, the next pop-up follows', async () => {
  vi.spyOn(AppProfile, 'isRealNameGuide').mockReturnValue(true);
  vi.spyOn(AccountModel, 'getSDKRealName').mockReturnValue(false);
  vi.spyOn(player.game.world.requests['GET /smallgame/welfare/event/reward']!, 'run').mockReturnValue({ code: 1 });
  HallModel.forcedPopList = [22, 17].map(link => ({ inlink: { link, value: 0, param: 0 } }));
  HallModel.checkForcedPopDeal();
  await player.until(() => isOpen(PREFAB.SIGN_VIEW));
});

test('on a day without news, the last pop-up is an offer', async () => {
  player.dev('day', { days: 15 });
  for (const { id } of PROGRAMME.filter(row => row.popUp && row.id !== 101)) player.dev('activity-end', { id });
  await player.open(101);
  await player.closeAll();
  dispatchEvent('WEB_GET_FORCED_POP_LIST');
  await player.until(() => isOpen(PREFAB.SIGN_VIEW));
  await player.wait(1);
  await player.back();
  await player.until(() => isOpen(PREFAB.GIFTPACK_URL));
});

test('a task leads to a room, where catches count for it, drop collectibles and light the red dot', async () => {
  player.dev('activity-start', { id: 203 });
  await player.open(203);
  expect(dotted('粽情端午')).toBe(false);
  await player.open(101);
  player.press(player.all(TaskSpeCell).find(({ node }) => node.live)!.marks.go!);
  await player.until(() => scene.name === 'game', 20);
  await player.wait(3);
  while (player.has('zz') < 3) await player.hunt(216);
  await player.wait(1.5);
  expect(HallModel.activeListInfo.activitys.find(({ id }) => id === 203)!.quantity).toBe(1);
  expect(HallModel.getMyPropNum('zz')).toBe(player.has('zz'));
  await player.open(101);
  expect(player.texts().some(text => /^[1-9]\d*\/2000$/.test(text))).toBe(true);
});

test('using a double card at a table does not change the turret', async () => {
  await player.enter(1100);
  player.own({ dc: 1 });
  await player.open(105);
  await player.tap('使用道具>>');
  const prompts = player.hear('NTF_SHOW_PROMPT');
  await player.tap('使 用');
  await player.see('（双倍积分卡: 剩余');
  expect([scene.name, prompts.map(([, data]) => data)]).toEqual(['game', [{ text: '道具使用成功' }]]);
});
