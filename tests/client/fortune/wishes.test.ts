/*
 * Takes the wish pool through a round, a win, a claim and its closing time. Each test has its own
 * visitor; `openPool` requests the pool, while `watches` reads from the server's link whether this
 * player still receives its updates. Wins and clock changes are made with `dev` commands, so only
 * the full round has to wait for guests.
 */
import { beforeEach, expect, test } from 'vitest';
import { AppEvent } from '#fish/Core/AppEvent';
import { HallModel } from '#fish/Models/HallModel';
import { FortuneWishAwardDetailPanel } from '#fish/View/Fortune/Wish/FortuneWishAwardDetailPanel';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { sees } from '../support/player.ts';
import { startVisitor, type Visitor } from '../support/visitor.ts';

let me: Visitor;
beforeEach(async () => {
  me = await startVisitor();
});

const watches = () => me.game.world.links.get(me.id)!.watchesWishes;
async function openPool(): Promise<void> {
  dispatchEvent(AppEvent.WEB_GET_WISH_INFO, false);
  await me.wait(1);
}

test('taps still work during a slow refresh of the wish pool', async () => {
  await openPool();
  me.dev('fault', { path: '/smallgame/wish/list', kind: 'slow', value: 2500, times: 1 });
  // By now the slowed refresh should be under way, so the tap falls into it. The wait at the end
  // lets the late response arrive while the help is open.
  await me.wait(2.2);
  me.press(me.find('help')!);
  await me.see('许愿参与');
  await me.wait(3);
});

test('a player adds stones, guests fill the round, and the winner is shown', async () => {
  me.own({ ws: 3 });
  await openPool();
  // opening the pool again replaces its panel, which must still be updated
  await openPool();
  expect(watches()).toBe(true);
  await me.tap('3万游戏豆');
  await me.tap('最大');
  expect(me.all(FortuneWishAwardDetailPanel)[0].totolPrize.text).toBe('3');
  // Already at the maximum of 3, so one more must not raise it; the round then counts 3 wishes.
  await me.tap('plus', me.find('prefab_fortune_award_details_dlg')!);
  await me.tap('wish');
  await me.see('(本轮许愿3人次)');
  await me.tap('wish');
  await me.see('许愿石不足');
  await me.see('本期得主', 200);
  expect([sees('已结束'), sees('许愿次数'), me.has('ws')]).toEqual([true, false, 0]);
  await me.tap('往期揭晓');
  await me.see('许愿成功');
  await me.back();
  await me.tap('许愿记录');
  await me.tap('许愿码');
  // Of the 36 entries 3 are the player's, one code for each stone, and the other 33 come from
  // guests.
  await me.see('本期共参与：36人次');
  expect(me.texts(me.find('prefab_fortune_wish_code_dlg')!).filter(text => /^\d{8}$/.test(text))).toHaveLength(3);
  await me.closeAll();
  expect(watches()).toBe(false);
}, 60_000);

test('a win shows a red dot until its prize is claimed', async () => {
  // The win exists before the pool opens, so its info alone must light the red dot.
  me.dev('wish-win', { gid: 2 });
  await openPool();
  expect(HallModel.checkWishRedDot()).toBe(true);
  await me.tap('许愿记录');
  await me.tap('中奖记录');
  await me.tap('领取奖励');
  await me.see('点击任意位置继续');
  await me.back();
  expect([sees('已领取'), HallModel.checkWishRedDot()]).toEqual([true, false]);
  expect([HallModel.getMyPropNum('st'), me.has('st'), AccountModel.myUserInfo.bean]).toEqual([20, 20, me.has('b')]);
});

test('in a room, a parcel can’t be claimed yet', async () => {
  me.dev('wish-win', { gid: 6 });
  // The same claim steps as in the hall, but at a table the player is told to return to the hall
  // first.
  await me.enter(1100);
  await openPool();
  await me.tap('许愿记录');
  await me.tap('中奖记录');
  await me.tap('领取奖励');
  await me.see('请回到大厅');
});

test('at night, the wish pool shows its opening hours', async () => {
  const { world } = me.game;
  await openPool();
  // `setHours` returns a timestamp, so this is the number of minutes from now to 23:40, ten
  // minutes after closing. From 12:00 it would be 700.
  me.dev('wait', { minutes: (new Date(world.time()).setHours(23, 40) - world.time()) / 60_000 });
  await me.see('每天00:30至23:30开启');
  expect(sees('金鱼竿')).toBe(false);
});
