import { beforeEach, expect, test } from 'vitest';
import { PageView } from '#engine';
import { advance, drag, find, texts, until } from '#engine/testing';
import { openShop } from '#fish/Common/entrances';
import { ENUM_SHOP_TYPE, KKCHANGETURRETINFO, KKSHOPPROPEXCHANGEINFO } from '#fish/Core/AppDef';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { ShopLayer } from '#fish/View/Shop/ShopLayer';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { type Player, startPlayer } from '../support/atTable.ts';
import { closeDialogs, sees, shown } from '../support/player.ts';
import { gone, goThrough, own } from './customer.ts';

let player: Player;
beforeEach(async () => {
  player = await startPlayer();
  // nobles get a bonus on most purchases, and the server refuses amounts without it
  player.dev('noble', { exp: 100 });
  await shown('查看特权');
  closeDialogs();
  advance(3000);
});

const tab = () => player.all(ShopLayer)[0]?.pages.chosen;
async function shop(type: ENUM_SHOP_TYPE, money = {}): Promise<void> {
  own(player, { b: 0, d: 0, o: 0, ...money });
  openShop(type);
  await shown('商 城');
}
const buy = async () => {
  await until(() => find('buy'));
  advance(300);
  player.press('buy');
};
const mine = () => [AccountModel.myUserInfo.bean, AccountModel.myUserInfo.coin, AccountModel.myUserInfo.conch];

test('the shop button opens the banners, which can be turned and lead to their gift packs', async () => {
  player.press('shop');
  await shown('道具包');
  const [banners] = player.all(PageView, find('prefab_shop_dlg')!);
  const turns = Array.from({ length: 5 }, () => {
    advance(5000);
    return banners.currentPage;
  });
  expect(turns).toEqual([1, 2, 1, 0, 1]);

  advance(3000);
  drag([900, 700, 400].map(x => ({ x, y: 420 })));
  advance(4000);
  expect(banners.currentPage).toBe(2);
  player.press(banners.node);
  await shown('每日礼包0点刷新');
  expect(tab()).toBeUndefined();
});

test('without offers, there is a banner that asks for patience', async () => {
  await shop(ENUM_SHOP_TYPE.recommend);
  HallModel.setRecommendBannerInfo([]);
  dispatchEvent('VIEW_OPEN_SHOP_DIALOG', ENUM_SHOP_TYPE.recommend);
  player.press('banner');
  await shown('下次多多关注哦');
  expect(tab()).toBe(ENUM_SHOP_TYPE.recommend);
});

test('shells can be bought with beans, and with coins including all bonuses', async () => {
  await shop(ENUM_SHOP_TYPE.shell, { b: 12_000, d: 600 });
  await goThrough('20贝壳', '兑换');
  await shown('兑换成功');
  expect(mine()).toEqual([2000, 600, 20]);

  await goThrough('首购送60贝壳');
  await buy();
  await gone('首购送60贝壳');
  expect(mine()).toEqual([2000, 0, 212]);
});

test.each([
  ['500贝壳', { b: 150_000 }, ['游戏豆不足', '362400', '￥12元']],
  ['1360贝壳', { d: 4000 }, ['Tamsu币不足', '3000', '￥30元']],
])('a player who can’t pay for %s is offered a pack with the missing amount', async (card, money, offer) => {
  await shop(ENUM_SHOP_TYPE.shell, money);
  await goThrough(card);
  await shown(offer[0]);
  expect(texts(find('prefab_quick_top_up')!)).toEqual(expect.arrayContaining(offer));
});

test('several props can be bought at the same time', async () => {
  await shop(ENUM_SHOP_TYPE.prop, { o: 200, ac: 0 });
  await goThrough('10张瞄准卡', '+10');
  expect(texts(find('prefab_prop_info')!)).toEqual(expect.arrayContaining(['x110', '198']));
  await buy();
  await shown('道具兑换成功，前往背包查看使用吧');
  expect([HallModel.getMyPropNum('ac'), mine()[2], find('prefab_prop_info')]).toEqual([110, 2, null]);
});

test('a bundle gives its content', async () => {
  await shop(ENUM_SHOP_TYPE.recommend, { o: 60, frc: 0, fl: 1 });
  await goThrough('铜鱼竿礼包');
  await buy();
  await shown('道具兑换成功');
  expect(['frc', 'fl'].map(HallModel.getMyPropNum)).toEqual([1, 6]);
});

test.each([
  [ENUM_SHOP_TYPE.prop, '10张瞄准卡', '贝壳不足，兑换点吧', ENUM_SHOP_TYPE.shell],
  [ENUM_SHOP_TYPE.prop, '20颗锻造石', 'Tamsu币不足，兑换点吧', ENUM_SHOP_TYPE.coin],
  [ENUM_SHOP_TYPE.battery, '虚空猎手(7天)', '贝壳不足，兑换点吧', ENUM_SHOP_TYPE.shell],
])('on tab %d, a player who can’t pay for %s is led to the tab that sells the currency', async (from, card, text, to) => {
  await shop(from);
  await goThrough(card);
  await buy();
  await shown(text);
  expect([tab(), find('buy')]).toEqual([to, null]);
});

test('products of the new-year shop are limited in number and by the player’s coins', async () => {
  AccountModel.myUserInfo.coin = 499;
  const item = {
    type: 1,
    product_type: 1006,
    product_amount: 2,
    price_type: 2,
    price_amount: 100,
    limit: 5,
    activityid: 9,
    key: '3',
  };
  const heard = player.hear('WEB_BUY_ACTIVE_NEW_YEAR_SHOP');
  dispatchEvent('VIEW_OPEN_PAY_PROP_INFO', Object.assign(new KKSHOPPROPEXCHANGEINFO(), item));
  await goThrough('+10');
  await buy();
  await shown('Tamsu币不足了哦');
  player.press(find('minus', find('prefab_prop_info')!)!);
  await buy();
  expect(heard).toEqual([['WEB_BUY_ACTIVE_NEW_YEAR_SHOP', { activityid: 9, index: '3', amount: 4 }]]);
});

test('a turret shows its shots, and can be bought and used', async () => {
  await shop(ENUM_SHOP_TYPE.battery, { o: 100 });
  await goThrough('自由之翼(7天)');
  await shown('冰冻Lv.1');
  advance(10_000);
  expect(find('preview')!.children.length).toBeOneOf([3, 4]);
  await buy();
  await goThrough('立即使用');
  await until(() => player.record.battery === 3);
  expect([mine()[2], tab(), sees('炮台购买')]).toEqual([10, ENUM_SHOP_TYPE.battery, false]);
});

test('a turret from an activity has no price, but says where to win it', async () => {
  await shop(ENUM_SHOP_TYPE.battery);
  player.all(ShopLayer)[0].goodsList.scrollTo('end');
  await goThrough('金猪贺岁(30天)');
  await shown('2019亥猪年专属限定炮台！');
  expect(find('buy')?.live).toBeFalsy();
});

test.each([
  ['equip', 'VIEW_OPEN_EQUIP_TURRET'],
  ['use', 'VIEW_OPEN_USE_TURRET'],
] as const)('the dialog to %s a turret that this version doesn’t know shows the plain one', async (name, event) => {
  await player.enter(1100);
  dispatchEvent(event, Object.assign(new KKCHANGETURRETINFO(), { type: 99 }));
  const dialog = () => find(`prefab_turret_${name}`);
  await until(() => dialog() && find('prefab_cannon_1', dialog()!));
});

test('at the table, a new turret closes the shop and is used when no skill is active', async () => {
  await player.enter(1101);
  await shop(ENUM_SHOP_TYPE.battery, { b: 50_000, o: 60 });
  await goThrough('虚空猎手(7天)');
  await buy();
  ViewModel.isSkillAimOrSpeed = true;
  await goThrough('立即使用');
  await shown('瞄准或者狂暴状态下，不可更换炮台哦!');
  expect([tab(), player.record.battery]).toEqual([undefined, 1]);
  ViewModel.isSkillAimOrSpeed = false;
  await goThrough('立即使用');
  await shown('装备成功!');
  expect(player.record.battery).toBe(2);
});

test('at a table, purchases are paid in chips, and all amounts are updated', async () => {
  await player.enter(1101);
  await shop(ENUM_SHOP_TYPE.shell, { b: 4000, c: 23_000 });
  expect(texts(find('prefab_shop_dlg')!)).toContain('2.7万');
  await goThrough('20贝壳', '兑换');
  await shown('兑换成功');
  await until(() => texts(find('prefab_shop_dlg')!).includes('1.7万'));
  expect([player.money(), player.record.conch]).toEqual([[17_000, 17_000, 17_000], 20]);
});

test('a turret that the player has just won for good is not sold any more, and then not shown', async () => {
  await shop(ENUM_SHOP_TYPE.battery, { o: 100 });
  player.dev('turret', { user: player.id, skin: 3, days: -1 });
  await goThrough('自由之翼(7天)');
  await buy();
  await shown('您已永久拥有该炮台');
  expect(player.record.conch).toBe(100);
  closeDialogs();
  openShop(ENUM_SHOP_TYPE.battery);
  await shown('虚空猎手(7天)');
  expect(sees('自由之翼')).toBe(false);
});
