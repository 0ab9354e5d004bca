/*
 * Makes draws on the luck draw board and the warhead board and checks that the light, the prize
 * and the balances agree with the server's result. One visitor serves all tests, so `beforeEach`
 * empties the balances and closes the screens instead of starting again. `draw` runs a whole draw
 * up to its closed prize and returns the last award, which `cellAt` lets a test compare with the
 * cell under the light.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { find } from '#engine/testing';
import { ActiveShieldLayer } from '#fish/Common/ActiveShieldLayer';
import { propName } from '#fish/Common/propLooks';
import { HallModel } from '#fish/Models/HallModel';
import type { DrawResult } from '#fish/Net/Web/luckDraw/types';
import type { Quality } from '#fish/Net/Web/types';
import { LuckDrawAwardItem } from '#fish/View/LuckDraw/LuckDrawAwardItem';
import { LuckDrawLayer } from '#fish/View/LuckDraw/LuckDrawLayer';
import { LuckDrawWarheadLayer } from '#fish/View/LuckDraw/LuckDrawWarheadLayer';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { spoil } from '../support/backstage.ts';
import { sees } from '../support/player.ts';
import { startVisitor, type Visitor } from '../support/visitor.ts';

let me: Visitor;
beforeAll(async () => {
  me = await startVisitor();
});
// The red dot is refreshed after the balances are cleared, so that it does not reflect what the
// previous test left behind.
beforeEach(async () => {
  me.own({ lc: 0, d: 0 });
  AccountModel.myUserInfo.coin = 0;
  me.dev('luck', { user: me.id, luck: 0 });
  dispatchEvent('WEB_UPDATA_LUCK_DRAW_RED');
  await me.closeAll();
});

const isShielded = () => me.all(ActiveShieldLayer).length > 0;
/** The caption of the cell that is nearest to a position. */
function cellAt({ x, y }: { x: number; y: number }): string {
  // Nearest cell instead of equal coordinates, so a small offset between light and cell does not
  // matter.
  const distance = ({ node }: LuckDrawAwardItem) => Math.hypot(node.toWorld().x - x, node.toWorld().y - y);
  return me.all(LuckDrawAwardItem).sort((a, b) => distance(a) - distance(b))[0].propName.text;
}
/** Makes a draw and returns the last prize when it is shown. */
async function draw(button: string, confirm = false): Promise<[key: string, amount: number]> {
  // Listening starts before the tap so that the result cannot be missed. Two seconds in, the
  // screen must be shielded with no prize yet; after the prize is closed the shield must be gone.
  // The last award is returned because the light ends there after five draws.
  const results = me.hear('NTF_LUCK_DRAW_SUCCEED');
  await me.tap(button);
  if (confirm) await me.tap('确 认');
  await me.wait(2);
  expect([isShielded(), sees('点击继续')]).toEqual([true, false]);
  await me.see('点击继续', 16);
  await me.wait(2);
  await me.back();
  expect(isShielded()).toBe(false);
  return Object.entries((results[0][1] as DrawResult).awards!.at(-1)!.award)[0];
}

test('the light stops on the server’s prize, for five draws and for the free one', async () => {
  me.own({ lc: 5 });
  expect(HallModel.luckDrawRed).toBe(true);
  await me.tap('luckDraw');
  await me.see('免费');
  // The order matters: five draws spend all 5 coins, so the single draw that follows has to be the
  // free one.
  for (const button of ['five', 'one']) {
    const [key, amount] = await draw(button);
    expect(cellAt(me.all(LuckDrawLayer)[0].selectBox.toWorld())).toBe(`${propName(key)}x${MoneyUtil.getCalculateMoney(amount)}`);
  }
  expect([HallModel.luckDrawRed, me.has('lc'), AccountModel.myUserInfo.bean]).toEqual([false, 0, me.has('b')]);
});

test('missing luck coins can be bought until the premium coins run out', async () => {
  await me.tap('luckDraw');
  await me.tap('弹头召唤');
  await me.see('能量值');
  await me.tap('one');
  await me.tap('确 认');
  await me.see('道具不足');
  expect(isShielded()).toBe(false);
  await me.back();
  // The first attempt had nothing to pay with. Now record and client both hold 600, exactly the
  // price of one draw, so both end at 0.
  me.own({ d: 600 });
  AccountModel.myUserInfo.coin = 600;
  const [key, amount] = await draw('one', true);
  expect(cellAt(me.all(LuckDrawWarheadLayer)[0].drawAction.node.toWorld())).toBe(`${propName(key)}x${amount}`);
  expect([me.has('d'), AccountModel.myUserInfo.coin]).toEqual([0, 0]);
});

test.each([
  ['while the light moves', 0],
  ['before the response', 2000],
])('a draw that is closed with the back key %s still shows its prize and unblocks the screen', async (_when, value) => {
  me.own({ lc: 1 });
  await me.tap('luckDraw');
  await me.see('幸运值');
  // Slowed down only after the board has loaded, and only for the draw request. The back key then
  // arrives before the response, and the prize must still appear within 2.5 seconds.
  if (value) spoil(me.game, '/smallgame/roulette/draw', 'slow', value);
  await me.tap('one');
  await me.back();
  await me.see('点击继续', 2.5);
  expect([isShielded(), sees('单抽')]).toEqual([false, false]);
});

test('the warhead board marks all high qualities, and shows how many turrets can be won, not for how long', async () => {
  await me.tap('luckDraw');
  await me.tap('弹头召唤');
  await me.see('能量值');
  const [cell] = me.all(LuckDrawWarheadLayer)[0].nodeList;
  // The cell is filled by hand, so the test does not depend on which prizes the board happens to
  // hold.
  cell.refresh({ index: 0, award: { vh1: 1 }, tag: 3 as Quality });
  expect([cell.propName.text, cell.jipin.active, cell.xiyou.active]).toEqual([`${propName('vh1')}x1`, true, false]);
});

test('while the free draw is paused, the same button draws for a luck coin', async () => {
  me.own({ lc: 1 });
  me.dev('free-pause', { user: me.id });
  await me.tap('luckDraw');
  await me.see('免费');
  await me.tap('one');
  await me.see('暂停使用');
  me.press(find('close', find('prefab_luck_draw_limit')!)!);
  expect(sees('免费')).toBe(false);
  // With the pause notice closed and the free caption gone, the same button takes the one coin.
  await draw('one');
  expect(me.has('lc')).toBe(0);
});
