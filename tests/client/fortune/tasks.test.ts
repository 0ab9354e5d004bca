/*
 * Claims daily tasks, activity boxes and online gifts through the wealth screen and compares the
 * client's figures with the record. Each test gets its own visitor at multiple 50; one replaces it
 * with a slower visitor. Progress is pushed with `dev` commands while the screen is open, so the
 * rows and red dots have to follow without being opened again.
 */
import { beforeEach, expect, test } from 'vitest';
import { touch } from '#engine';
import { AppEvent } from '#fish/Core/AppEvent';
import { HallModel } from '#fish/Models/HallModel';
import { FortuneOnlinePanel } from '#fish/View/Fortune/Online/FortuneOnlinePanel';
import { FortuneTaskDayActive } from '#fish/View/Fortune/Tasks/FortuneTaskDayActive';
import { FortuneTaskItem } from '#fish/View/Fortune/Tasks/FortuneTaskItem';
import { FortuneTaskPanel } from '#fish/View/Fortune/Tasks/FortuneTaskPanel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { sees } from '../support/player.ts';
import { startVisitor, type Visitor } from '../support/visitor.ts';

let me: Visitor;
beforeEach(async () => {
  me = await startVisitor({ multiple: 50 });
});

/**
 * Rows are found by caption on every call, because a row of the list can show another task after
 * scrolling.
 */
const row = (text: string) => me.all(FortuneTaskItem).find(({ des }) => des.text === text)!;
async function takeAward(): Promise<void> {
  await me.see('点击任意位置继续');
  await me.back();
}

test('a claimed task has no mark and no button, and the red dot disappears', async () => {
  expect(HallModel.isDailyTaskCanGet()).toBe(true);
  await me.tap('wealth');
  await me.tap('领取奖励');
  await takeAward();
  expect([AccountModel.myUserInfo.bean, me.has('b')]).toEqual([101_000, 101_000]);
  // The negated match fails if even one text in the row says that the task is in progress or can
  // be claimed.
  expect(me.texts(row('今日登录游戏').node)).not.toEqual(expect.arrayContaining([expect.stringMatching(/进行中|领取/)]));
  expect(HallModel.isDailyTaskCanGet()).toBe(false);
});

test('touching a closed box shows its award, and an unlocked box can be claimed', async () => {
  await me.tap('wealth');
  await me.see('今日活跃');
  const [day] = me.all(FortuneTaskDayActive);
  const at = day.box[0].node.toWorld();
  // The finger stays down while the award is read. It is lifted far from the box, and the panel
  // must close there too.
  touch.start(0, at);
  expect(me.texts(me.find('awardPanel')!)).toEqual(['x1000', 'x2']);
  touch.end(0, { x: 5, y: 5 });
  expect(me.find('awardPanel')).toBeNull();

  // the visible rows are updated by a message from the server
  me.dev('daily-tasks');
  await me.see('领取奖励');
  me.dev('daily-tasks');
  await me.wait(1);
  // a task never shows more than its target
  expect(row('发射200发炮弹').progressDes.text).toBe('200/200');
  me.press(row('发射200发炮弹').awardBtn.node);
  await takeAward();
  me.press(day.box[0].node);
  await takeAward();
  expect(me.texts(day.node)).toEqual(['今日活跃', '20', '已领取', '40', '70', '100']);
  // The 2 that the box announced as x2 while it was closed.
  expect(HallModel.getMyPropNum('ws')).toBe(2);
});

test('while a claim is under way, only its own task is disabled, also in another row of the list', async () => {
  // Replaces the visitor from `beforeEach`. The long latency keeps the claim open while the list
  // is scrolled and checked.
  me = await startVisitor({ latency: 1000 });
  me.dev('daily-tasks');
  await me.wait(3);
  await me.tap('wealth');
  await me.see('今日活跃', 20);
  const list = me.all(FortuneTaskPanel)[0].scrollView;
  // Collects the captions of the visible rows whose button is disabled.
  const disabled = () => me.all(FortuneTaskItem).flatMap(({ awardBtn, des }) => (awardBtn.interactable ? [] : [des.text]));
  const { awardBtn, des } = me.all(FortuneTaskItem)[0];
  const claimed = des.text;
  me.press(awardBtn.node);
  const seen = [disabled()];
  for (const end of ['end', 'start'] as const) {
    list.scrollTo(end);
    seen.push(disabled());
  }
  // Disabled at first, not among the rows at the end of the list, and disabled again back at the
  // start. A button state that stuck to the row and not to the task would show up in the middle
  // entry.
  expect(seen).toEqual([[claimed], [], [claimed]]);
  await me.wait(3);
  expect(disabled()).toEqual([]);
});

test('online time counts only at a table, and each claim increases the gift of the next month', async () => {
  await me.tap('wealth');
  await me.tap('礼 金');
  await me.see('01:00');
  // Longer than the whole countdown of 01:00. As it still shows 00:5x at the table afterwards, the
  // time in the hall did not count.
  await me.wait(70);
  await me.closeAll();
  await me.enter(1100);
  const covers = me.hear('NTF_WAITING_SHOW');
  dispatchEvent(AppEvent.WEB_GET_ONLINE_GIFT_MONEY_INFO, false);
  await me.see('00:5');
  await me.see('可以领取礼金啦', 70);
  // only for the player's own request, and not when the time is over
  expect(covers).toHaveLength(1);
  await me.tap('timeAward');
  await takeAward();
  const digits = () =>
    me
      .all(FortuneOnlinePanel)[0]
      .giftMoneyNum.map(({ text }) => text)
      .join('');
  // The claim raised the gift to 11,888, shown with a leading zero, and a longer countdown has
  // begun.
  expect([digits(), sees('02:5')]).toEqual(['011888', true]);

  const before = me.has('b');
  // Too early: the gift belongs to the next month, so the tap must not pay anything.
  await me.tap('gift');
  expect(me.has('b')).toBe(before);
  // No month is longer than 31 days, so this reaches a later month from any date.
  me.dev('day', { days: 31 });
  // the player was online at midnight, so the login task of the new day is already completed
  await me.until(() => HallModel.dailyTaskInfo.normal.some(({ desc, status }) => desc === '今日登录游戏' && status === 3));
  dispatchEvent(AppEvent.WEB_GET_ONLINE_GIFT_MONEY_INFO, true);
  await me.wait(0.5);
  await me.tap('gift');
  await takeAward();
  // The saved 11,888 is paid out in full and the display starts again at 10,000.
  expect([me.has('b') - before, digits()]).toEqual([11_888, '010000']);
}, 60_000);
