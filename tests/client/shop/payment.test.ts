import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { advance, find, texts, until } from '#engine/testing';
import { openShop } from '#fish/Common/entrances';
import { ENUM_SHOP_TYPE } from '#fish/Core/AppDef';
import { ViewModel } from '#fish/Models/ViewModel';
import { AppProfile } from '#main/Core/AppProfile';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { type Player, SEA, startPlayer } from '../support/atTable.ts';
import { spent } from '../support/backstage.ts';
import { closeDialogs, sees, shown } from '../support/player.ts';
import { oneStory } from '../support/story.ts';
import { gone, goThrough, own, takeAward } from './customer.ts';

/** One story: several payments of one player. Earlier ones affect the bonuses of later ones. */
oneStory();

let player: Player;
beforeAll(async () => {
  player = await startPlayer({ beans: 1000, multiple: 50 });
});
afterEach(() => {
  vi.restoreAllMocks();
  closeDialogs();
});

const ARRIVED = '您的充值已经到账，感谢购买。';
const beans = () => [player.record.bean, AccountModel.myUserInfo.bean];

test('a cancelled payment gives nothing', async () => {
  vi.spyOn(player.shell.player, 'pays').mockReturnValue(false);
  openShop(ENUM_SHOP_TYPE.bean);
  await goThrough('6万游戏豆');
  await shown('订单支付失败，请稍后再试！');
  expect(beans()).toEqual([1000, 1000]);
});

test('the first purchase of a pack gives the bonus on its card, which is then not shown any more', async () => {
  openShop(ENUM_SHOP_TYPE.bean);
  await goThrough('首购赠送12万');
  await shown(ARRIVED);
  expect(beans()).toEqual([181_000, 181_000]);
  await gone('首购赠送12万');
  expect([sees('首购赠送24万'), sees('18.1万')]).toEqual([true, true]);
  await gone(ARRIVED);
});

test.each([
  ['首购赠送', 680_000 + 13_600 + 1_360_000],
  // the first purchase has increased the noble's bonus from 2 % to 5 %
  ['额外赠送', 680_000 + 34_000 + 40_000],
])('if the player can choose how to pay, the shown total with %s is credited', async (bonus, sum) => {
  vi.spyOn(AppProfile, 'isMorePayTypeEnabled').mockReturnValue(true);
  openShop(ENUM_SHOP_TYPE.bean);
  await goThrough('68万游戏豆');
  await shown('合 计');
  const bill = texts(find('prefab_shop_bean_info')!);
  expect(bill).toEqual(expect.arrayContaining([bonus, String(sum), '68.00元', '微信', '支付宝']));
  expect(bill).not.toContain('ApplePay');
  const [before] = beans();
  await goThrough('支付宝');
  await shown(ARRIVED);
  expect(beans()).toEqual([before + sum, before + sum]);
});

/** Takes the player's money. A shot then opens the daily packs. */
async function goBroke(): Promise<void> {
  own(player, { b: 0, c: 0 });
  Object.assign(player.record.daily.counts, { relief: 99 });
  dispatchEvent('REQ_EXCHANGE_CHIP', 0);
  advance(300);
  player.press(SEA);
  await shown('每日礼包0点刷新', 5);
}
async function firesAgain(): Promise<void> {
  const before = spent(player.game);
  player.hold(SEA, 600);
  await player.quiet();
  advance(3000);
  expect(spent(player.game)).not.toBe(before);
  const [server, ...client] = player.money();
  expect(client).toEqual([server, server]);
  expect([ViewModel.isShowBankruptIcon, find('prefab_pochan_cannon')]).toEqual([false, null]);
}

test('a player without money at the table refuses the daily pack, buys beans and continues', async () => {
  await player.enter(1100);
  await goBroke();
  player.press('close');
  await goThrough('￥6元');
  await shown(ARRIVED);
  await gone(ARRIVED);
  // a tap right after the message would not fire
  advance(300);
  expect(player.money()).toEqual([63_000, 63_000, 63_000]);
  await firesAgain();
});

test('a player without money at the table buys a daily pack and continues', async () => {
  own(player, { d: 100 });
  await goBroke();
  await goThrough('100', '确定');
  await takeAward(player);
  expect([sees('每日礼包0点刷新'), sees('游戏豆不足'), AccountModel.myUserInfo.coin]).toEqual([false, false, 0]);
  await until(() => player.money()[2] === 15_000);
  await firesAgain();
});
