import { beforeEach, expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, find, texts, until } from '#engine/testing';
import { openShop } from '#fish/Common/entrances';
import { ENUM_GIFT_PACK_TYPE, ENUM_GIFT_TYPE, ENUM_SHOP_TYPE } from '#fish/Core/AppDef';
import { HallModel } from '#fish/Models/HallModel';
import { GiftPackItem } from '#fish/View/Hall/GiftPackItem';
import { ShopLayer } from '#fish/View/Shop/ShopLayer';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { secondsToMidnight } from '#server/dates';
import { type Player, startPlayer } from '../support/atTable.ts';
import { spoil } from '../support/backstage.ts';
import { closeDialogs, sees, shown } from '../support/player.ts';
import { gone, goThrough, own, takeAward } from './customer.ts';

let player: Player;
beforeEach(async () => {
  player = await startPlayer({ multiple: 50 });
});

const offered = () => HallModel.getGiftPackList().map(({ type }) => type);
const pressIcon = (type: ENUM_GIFT_PACK_TYPE) => player.press(player.all(GiftPackItem)[offered().indexOf(type)].node);
async function pay(button = 'buy'): Promise<void> {
  await until(() => find(button));
  advance(400);
  player.press(button);
  await goThrough('确定');
}

test('a daily pack can be bought with enough coins, and otherwise leads to the coin shop', async () => {
  own(player, { d: 0 });
  player.press('dailyGift');
  await goThrough('600', '确定');
  await shown('您的Tamsu币不足，请购买Tamsu币后重试');
  expect(player.all(ShopLayer)[0].pages.chosen).toBe(ENUM_SHOP_TYPE.coin);

  own(player, { b: 0, d: 600 });
  openShop(ENUM_SHOP_TYPE.coin);
  await until(() => AccountModel.myUserInfo.coin === 600);
  closeDialogs();
  player.press('dailyGift');
  await goThrough('600', '确定');
  await takeAward(player);
  expect([AccountModel.myUserInfo.coin, AccountModel.myUserInfo.bean]).toEqual([0, 75_000]);
  expect(texts(find('prefab_every_day_gift_pack')!)).not.toContain('600');
});

test('the month card gives unlimited auto fire, and its red dot is lit until the daily award is claimed', async () => {
  own(player, { d: 3000 });
  expect(HallModel.getAutoFireLeftTime()).not.toBe(-1);
  player.press('monthCard');
  await shown('购买月卡额外赠送30万游戏豆');
  await pay();
  await takeAward(player);
  expect([HallModel.getAutoFireLeftTime(), HallModel.monthCardRed, sees('30天')]).toEqual([-1, true, true]);
  await goThrough('领取奖励');
  await takeAward(player);
  expect([HallModel.monthCardRed, sees('领取奖励'), sees('明日再来')]).toEqual([false, false, true]);
});

test('a month card gives unlimited auto fire even if its response was lost and its dialog is closed', async () => {
  own(player, { d: 3000 });
  player.press('monthCard');
  await shown('购买月卡额外赠送30万游戏豆');
  spoil(player.game, '/smallgame/gift/purchase', 'lost');
  await pay();
  await until(() => player.record.coin === 0);
  closeDialogs();
  await until(() => HallModel.getAutoFireLeftTime() === -1, 30);
});

test.each([
  [ENUM_GIFT_TYPE.preference, 11, 4],
  [ENUM_GIFT_TYPE.speedy, 12, 3],
])('in gift packs of type %d, the arrows stop at the last page, and the visible page is bought', async (type, id, pages) => {
  own(player, { d: 3001 });
  dispatchEvent('WEB_GET_GIFT_INFO', { type, id });
  const dialog = () => player.all(BaseDialog)[0]?.node;
  await until(dialog);
  advance(400);
  const arrows = () => ['left', 'right'].filter(name => find(name, dialog())?.live);
  expect(arrows()).toEqual(['right']);
  for (let page = 1; page < pages; page++) player.press(find('right', dialog())!);
  advance(400);
  expect(arrows()).toEqual(['left']);
  player.press({ x: 786, y: 174 });
  await shown(' x3000');
  await goThrough('确定');
  await takeAward(player);
  expect([player.record.coin, arrows()]).toEqual([1, ['right']]);
});

test('the gift for new players becomes available while it is open, and is offered once when leaving a room', async () => {
  player.dev('wait', { minutes: Math.floor(secondsToMidnight(player.game.world) / 60) });
  pressIcon(ENUM_GIFT_PACK_TYPE.beginer_welfare);
  await goThrough('明日领取');
  await shown('暂时还不能领取哦!');
  await shown('可以领取喽', 62);
  closeDialogs();

  dispatchEvent('WEB_GET_GIFT_PACK_LIST', true);
  advance(500);
  await player.enter(1100);
  player.press('selectBtn');
  advance(500);
  player.press('btnExit');
  const shells = player.record.conch;
  await goThrough('立即领取');
  await takeAward(player);
  expect([scene.name, AccountModel.myUserInfo.conch]).toEqual(['game', shells + 30]);
  expect(offered()).not.toContain(ENUM_GIFT_PACK_TYPE.beginer_welfare);
  await player.leave();
});

test('the boost pack unlocks the next room, and is replaced by the next pack', async () => {
  own(player, { d: 600 });
  pressIcon(ENUM_GIFT_PACK_TYPE.zhoshengbaibei);
  await shown('虚空猎手(3天)');
  await pay();
  await shown('恭喜您，沿海码头已解锁！');
  await gone('直升礼包');
  await until(() => offered().includes(ENUM_GIFT_PACK_TYPE.zhoshengqianbei));
  expect([AccountModel.myUserInfo.multiple, offered().includes(ENUM_GIFT_PACK_TYPE.zhoshengbaibei)]).toEqual([100, false]);
});
