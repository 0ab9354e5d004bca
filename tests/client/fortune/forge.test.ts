/*
 * Follows one player through the forge, from the first attempts to the room that a new multiple
 * opens. The visitor is created once and shared, so the tests need their written order: multiple
 * 200 becomes 300, stones are bought and spent, power 2 is used at a table, and a multiple set to
 * 800 becomes 1000. Listeners made with `hear` are registered before the taps whose events they
 * collect. Many checks pair the game's record with the client's account, since the two can drift
 * apart.
 */
import { beforeAll, expect, test } from 'vitest';
import { find } from '#engine/testing';
import { ENUM_GIFT_PACK_TYPE } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ForgeDetail } from '#fish/View/Forge/ForgeDetail';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { placeOf } from '#server/room/world';
import { sees } from '../support/player.ts';
import { oneStory } from '../support/story.ts';
import { startVisitor, type Visitor } from '../support/visitor.ts';

/** One story: a player forges a turret from a multiple of 200 until it opens the last room. */
oneStory();

let me: Visitor;
beforeAll(async () => {
  // attempts never succeed by luck
  me = await startVisitor({ multiple: 200, latency: 200, server: { random: () => 0.99 } });
  me.dev('power', { power: 1 });
});

test('auto forge makes attempts until the one that always succeeds', async () => {
  // Four attempts leave 44 of these 100, so each costs 14.
  me.own({ st: 100 });
  const beans = me.record.bean;
  await me.tap('forge');
  await me.tap('威力锻造');
  await me.see('炮台倍率到达300级，即可解锁威力锻造功能');
  expect(sees('第4次必定成功')).toBe(true);
  const results = me.hear('NTF_FORGE_RESULT');
  const awards = me.hear('NTF_OPEN_AWARD_TASK');
  await me.tap('auto');
  await me.tap('锻 造');
  // This second tap comes while the first attempt is under way and must not start another, hence
  // one result here and four in total.
  await me.tap('锻 造');
  expect(results).toHaveLength(1);
  // With the random value fixed at 0.99, three attempts fail and the fourth is the one that is
  // certain to succeed.
  await me.see('已失败次数：3次', 15);
  await me.see('恭喜您');
  // the new multiple comes with beans for larger bets, which are only shown after the result
  expect(awards).toEqual([]);
  expect(me.texts(me.find('prefab_forge_state_view')!).slice(0, 2)).toEqual(['200倍', '300倍']);
  await me.wait(5);
  expect([results.length, me.has('st'), me.record.multiple, AccountModel.myUserInfo.multiple]).toEqual([4, 44, 300, 300]);
  expect([me.record.bean, AccountModel.myUserInfo.bean]).toEqual(Array(2).fill(beans + 48_000));

  // Closing the forge releases the award that was held back; 4.8万 is the 48,000 beans checked
  // above.
  await me.back();
  await me.see('点击任意位置继续');
  expect(me.texts()).toContain('4.8万');
  await me.back();
});

test('the power rises with experience, and forging stops without stones', async () => {
  me.own({ st: 35 });
  // Registered before forging so that the purchase offer at the end is caught. It must be the only
  // offer, because the whole list is compared.
  const offers = me.hear('VIEW_OPEN_PAY_PROP_INFO');
  await me.tap('威力锻造');
  await me.see('0/300');
  await me.tap('auto');
  await me.tap('锻 造');
  await me.see('恭喜您', 30);
  expect([me.record.power, AccountModel.myUserInfo.power]).toEqual([2, 2]);
  await me.tap('确 认');
  await me.tap('锻 造');
  await me.see('锻造石不足');
  expect(offers).toMatchObject([['VIEW_OPEN_PAY_PROP_INFO', { product_id: 2010, product_amount: 20, price_amount: 500 }]]);
});

test('stones that were bought in the forge are shown immediately and can be used', async () => {
  me.own({ d: 500 });
  // The client's balance is set by hand along with the record, and both must be 0 after the
  // purchase.
  AccountModel.myUserInfo.coin = 500;
  const before = me.has('st');
  await me.tap('500');
  await me.until(() => me.has('st') > before);
  await me.wait(1);
  expect([me.has('st'), me.has('d'), AccountModel.myUserInfo.coin]).toEqual([before + 20, 0, 0]);
  expect(me.all(ForgeDetail)[0].myStoneNum.text).toBe(String(before + 20));
  await me.tap('锻 造');
  await me.until(() => !me.all(ForgeDetail)[0].isForging);
  // Of the 20 that were bought, one attempt takes 10.
  expect(me.has('st')).toBe(before + 10);
});

test('the new multiple and power work in the room', async () => {
  await me.back();
  // a multiple of 300 has unlocked the power, and its notice has waited until the forge was closed
  await me.tap('知道啦');
  await me.enter(1100);
  dispatchEvent(AppEvent.REQ_SWITCH_POWER, 2);
  await me.wait(0.5);
  // The power is read from the server's seat and the multiple from the client's user list, so the
  // test covers both ends of the room.
  const { seat } = placeOf(me.game.world.rooms.world, me.id)!;
  expect([seat.power, GameModel.userList.get(me.id)!.userInfo.multiple]).toEqual([2, 300]);
});

test('a new multiple unlocks its room, and the gift pack for it is not offered any more', async () => {
  await me.leave();
  me.dev('multiple', { user: me.id, multiple: 800 });
  // Client and server are given the same multiple before the lists are requested, as both lists
  // have to fit 800.
  AccountModel.myUserInfo.multiple = 800;
  const isOffered = () => HallModel.getGiftPackList().some(({ type }) => type === ENUM_GIFT_PACK_TYPE.zhoshengqianbei);
  dispatchEvent(AppEvent.WEB_GET_GIFT_PACK_LIST, true);
  dispatchEvent(AppEvent.REQ_ROOM_LIST);
  // Waiting for the offer first gives the last check its meaning: the pack must go from offered to
  // not offered.
  await me.until(isOffered);
  // The node is looked up once and kept, so the same lock that is active now must be switched off
  // later without a new search.
  const lock = find('lock', me.find('room_4')!)!;
  expect(lock.active).toBe(true);
  me.own({ st: 500 });
  await me.tap('forge');
  await me.tap('auto');
  await me.tap('锻 造');
  await me.see('恭喜您', 40);
  expect([me.record.multiple, lock.active, isOffered()]).toEqual([1000, false, false]);
});

test.each([
  ['before the server’s message', 0],
  ['while the smith works', 1],
])('the beans for a new multiple are shown immediately if the player closes the forge %s', async (_, seconds) => {
  await me.closeAll();
  me.own({ st: 500 });
  const { multiple } = me.record;
  const awards = me.hear('NTF_OPEN_AWARD_TASK');
  await me.tap('forge');
  await me.tap('auto');
  await me.tap('锻 造');
  // The record rises before the client has shown the result. Closing the forge in that gap, at
  // once or a second later, must bring the award forward, and exactly once.
  await me.until(() => me.record.multiple > multiple, 40);
  await me.wait(seconds);
  expect(awards).toEqual([]);
  await me.back();
  await me.wait(1);
  expect(awards).toHaveLength(1);
});
