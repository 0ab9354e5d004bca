import { beforeEach, expect, test, vi } from 'vitest';
import { Sprite } from '#engine';
import { drag } from '#engine/testing';
import { ENUM_LUA_ACTIVE_TYPE as Template } from '#fish/Core/AppDef';
import { HallModel } from '#fish/Models/HallModel';
import { AnnualMeetRecordCell } from '#fish/View/Active/ActiveAnnual/records';
import { ExchangeNorCell } from '#fish/View/Active/Exchange/ExchangeNorCell';
import { ExchangeTempLate } from '#fish/View/Active/Exchange/ExchangeTempLate';
import { ActiveRoulette } from '#fish/View/Active/LuckyNumber/ActiveRoulette';
import { NewYearShopItem } from '#fish/View/Active/NewYear/NewYearShopItem';
import { ActiveOpenShell } from '#fish/View/Active/Shells/ActiveOpenShell';
import { NewPlayerChoose } from '#fish/View/Carnival/NewPlayerChoose';
import { ShopPropBuyInfo } from '#fish/View/Shop/ShopPropBuyInfo';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { spoil } from '../support/backstage.ts';
import { sees } from '../support/player.ts';
import { type Guest, startGuest } from './guest.ts';

/** Tests every kind of activity from start to end. */

let player: Guest;
beforeEach(async () => {
  player = await startGuest({ multiple: 300 });
  player.dev('activity-start', { id: 'all' });
});

const waiting = (id: number) =>
  [...HallModel.activeListInfo.activitys, ...HallModel.carnivaListInfo.activitys].find(page => page.id === id)!.quantity;
const coins = (amount: number): void => {
  player.own({ d: amount });
  AccountModel.myUserInfo.coin = amount;
};
/** Taps the first visible node with this name. */
const press = async (name: string): Promise<void> => {
  const shown = player
    .all(Sprite)
    .map(({ node }) => node)
    .filter(node => node.name === name && node.live);
  player.press(shown.sort((a, b) => b.toWorld().y - a.toWorld().y)[0]);
  await player.wait(0.3);
};
const nextDay = (): void => player.dev('day', { days: 1 });

test('carnival: a gift and tasks on each of seven days, then the turret', async () => {
  for (let day = 1; day <= 7; day++, nextDay()) {
    await player.follow(23, 1);
    if (day < 7) await player.see('明日再来');
    await player.tap(`第${day}天领取`);
    await player.takeAward();
    await player.closeAll();
    expect([sees('恭贺驾到'), HallModel.carnivaListInfo.welcome!.quantity]).toEqual([false, 0]);

    await player.open(402);
    if (day === 1) {
      expect(player.texts()).toEqual(expect.arrayContaining(['+500', '+3']));
      expect(player.all(NewPlayerChoose)[0].childNode.tabs.map(({ redRot }) => redRot.active)).toEqual([false, true]);
    }
    await player.tap('btnBox');
    expect(sees('完成当日所有任务才能领取奥~')).toBe(true);
    for (const deed of ['fish', 'shots', 'big', 'golden', 'boss', 'ac', 'fc', 'skills'] as const)
      player.dev('activity-deed', { deed, count: deed === 'shots' ? 1000 : 250 });
    await player.does('won', 300_000);
    await player.open(402);
    const before = waiting(402);
    await press('claim');
    await player.takeAward();
    await player.tap('btnBox');
    await player.takeAward();
    expect([waiting(402), sees(`领取(${day} / 7)`)]).toEqual([before - 2, true]);
    if (day < 7) await player.closeAll();
  }
  await player.tap('prize');
  await player.takeAward();
  await player.tap('prize');
  expect([sees('您已经领取过奖励了哦!'), player.has('pr0')]).toEqual([true, 1]);
}, 120_000);

test('growth fund: without enough coins, the button leads to the shop; after the purchase, the awards are shown', async () => {
  await player.open(404);
  expect(player.texts()).toEqual(expect.arrayContaining(['x15万', '7天']));
  await player.tap('buy1');
  await player.see('您的Tamsu币不足，购买一些吧');
  await player.closeAll();
  coins(600);
  await player.open(404);
  await player.tap('buy1');
  await player.see('炮台倍率到达100');
  await player.wait(1.2);
  expect([AccountModel.myUserInfo.coin, waiting(404)]).toEqual([0, 3]);
  await press('claim');
  expect(await player.takeAward()).toContain('3万');
  expect(waiting(404)).toBe(2);
});

test('tasks: after a claim, the next stage is shown with the right progress', async () => {
  await player.does('fish', 600);
  await player.open(101);
  const before = waiting(101);
  await press('claim');
  await player.takeAward();
  expect([sees('捕获500条鱼'), waiting(101), AccountModel.myUserInfo.bean]).toEqual([true, before - 1, player.has('b')]);
  await player.tap('stage3');
  expect([sees('捕获2000条鱼'), sees('前 往')]).toEqual([true, true]);
});

test.each([
  ['', () => {}],
  [', also after both were updated', () => player.dev('cut')],
])('if the activity centre is open below the carnival, it still claims its own awards%s', async (_, trouble) => {
  await player.does('fish', 600);
  await player.open(101);
  const before = waiting(101);
  await player.open(402);
  trouble();
  await player.wait(5);
  await player.back();
  await player.wait(1.2);
  await press('claim');
  await player.takeAward();
  expect(waiting(101)).toBe(before - 1);
});

test('exchange: refused without the items, which are removed after the exchange', async () => {
  player.dev('activity-start', { id: 203 });
  await player.open(203);
  player.own({ zz: 4 });
  const first = () =>
    player
      .all(Sprite)
      .map(({ node }) => node)
      .filter(node => node.live && player.texts(node).join() === '兑 换')
      .sort((a, b) => b.toWorld().y - a.toWorld().y)[0];
  player.press(first());
  await player.see('奖励兑换失败，道具数量不足！');
  player.own({ zz: 6 });
  player.press(first());
  await player.takeAward();
  expect([sees('剩余兑换次数:9'), player.has('zz')]).toEqual([true, 1]);

  player.own({ zz: 150 });
  player.all(ExchangeTempLate)[0].list.scrollTo('end');
  const once = player.all(ExchangeNorCell).find(({ title }) => title.text === '剩余兑换次数:1')!;
  player.press(once.exchangeBtn.node);
  await player.takeAward();
  expect([once.title.text, once.exchangeBtn.interactable]).toEqual(['剩余兑换次数:0', false]);
});

test.each([
  ['after an exchange', () => {}],
  ['after its response was lost', () => player.dev('fault', { path: '/smallgame/activity/collection/exchange', kind: 'lost' })],
  [
    'after the page was updated twice at once',
    () => {
      for (let times = 0; times < 2; times++) dispatchEvent('NTF_CAUGHT_UP');
    },
  ],
])('%s, another tap at the same place exchanges the same thing', async (_, trouble) => {
  player.own({ hd: 900, hz: 900, bz: 900, lz: 900 });
  await player.open(103);
  const { list } = player.all(ExchangeTempLate)[0];
  list.scrollTo(0.75);
  await player.wait(0.3);
  const { x, y, width, height } = player.all(ExchangeNorCell, list.rows.get(4)!)[0].exchangeBtn.node.worldBox();
  const place = { x: x + width / 2, y: y + height / 2 };
  const asked = player.hear('WEB_ACTIVE_MORVAT_GET_AWARD_RESULT');
  trouble();
  await player.wait(0.5);
  player.press(place);
  // an award also closes by itself
  await player.wait(6);
  player.press(place);
  expect(asked.map(([, { id }]) => id)).toEqual([3, 3]);
});

test('ranking: a double card doubles the points, and the last week can be shown', async () => {
  await player.open(105);
  await player.tap('使用道具>>');
  expect(sees('您的双倍积分卡不足，补充了再来吧！')).toBe(true);
  player.own({ dc: 3 });
  await player.open(105);
  const { value } = HallModel.activeData(Template.RANK_TEMPLATE).rank!;
  await player.tap('使用道具>>');
  await player.tap('+10');
  await player.tap('使 用');
  await player.see('（双倍积分卡: 剩余2小时）');
  expect(player.has('dc')).toBe(0);
  await player.does('won', 111);
  await player.open(105);
  expect([sees(`积分:${value + 222}`), sees('排名:1'), sees('无人上榜')]).toEqual([true, true, true]);

  player.dev('day', { days: 7 });
  await player.open(304);
  await player.tap('往期排行');
  await player.tap(HallModel.activeData(Template.RANK_TEMPLATE).dates![0]);
  await player.see('活动时间: 已结束');
});

test('the prizes of a ranking are shown, even if the carnival opens above it meanwhile', async () => {
  await player.open(402);
  const carnival = HallModel.activeInfo;
  await player.closeAll();
  const asked = player.hear('WEB_GET_ACTIVITY_RANK_AWARD_INFO');
  vi.spyOn(asked, 'push').mockImplementationOnce(() => {
    HallModel.activeInfo = carnival;
    return 0;
  });
  await player.open(105);
  expect([HallModel.activeInfo.id, sees('无人上榜')]).toEqual([402, true]);
});

test('a class can be joined once', async () => {
  await player.open(204);
  await player.tap('进入学堂');
  await player.see('收获:0');
  await player.open(204);
  expect(sees('进入学堂')).toBe(false);
});

test('shells: nothing can be picked during the animation, and the award follows', async () => {
  await player.open(102);
  const poster = () => player.all(ActiveOpenShell)[0].sprite.frame!.name;
  expect(poster()).toContain('shellOpen');
  await player.tap('poster');
  const picks = player.hear('WEB_GET_OPEN_SHELL_AWARD');
  await player.see('x2万');
  await player.wait(3);
  await player.tap('shell1');
  // the page below is hidden, so the key must not close it
  await player.back();
  expect(player.all(ActiveOpenShell)).toHaveLength(1);
  await player.see('点击单个贝壳进行抽奖');
  await player.tap('shell2');
  await player.tap('shell3');
  expect(picks.map(([, data]) => data)).toEqual([{ activeId: 102, index: 2 }]);
  await player.takeAward();
  await player.see('抽中');
  dispatchEvent('NTF_CLOSE_SHELL_DRAW');
  expect(poster()).toContain('shellDone');
  await player.tap('poster');
  expect([sees('奖励已领取，请等待下一次开奖'), waiting(102), AccountModel.myUserInfo.bean]).toEqual([true, 0, player.has('b')]);
});

test('blessings: ten numbers, then a hint; records load page by page', async () => {
  await player.does('coinsSpent', 500 * 200);
  await player.open(302);
  const chances = waiting(302);
  await player.tap('纳福十次');
  await player.see('纳福结果');
  await player.back();
  expect([sees(`可纳福次数:${chances - 10}`), waiting(302)]).toEqual([true, chances - 10]);
  for (let left = chances - 10; left >= 10; left -= 10) {
    await player.tap('纳福十次');
    await player.see('纳福结果');
    await player.back();
  }
  await player.tap('纳福十次');
  await player.tap('知道了');

  await player.tap('中奖记录');
  await player.see('中奖金额');
  expect(HallModel.nafuRecords.rows).toHaveLength(10);
  drag([180, 300, 420, 540, 660].map(y => ({ x: 640, y })));
  await player.until(() => HallModel.nafuRecords.rows.length === 20);
});

test('wish: the player selects and confirms a wish, catches fish for it and claims it', async () => {
  await player.open(306);
  await player.tap('弹头');
  await player.tap('白银弹头 x 1');
  await player.see('累计7天（54天内完成）');
  await player.tap('青铜弹头 x 1');
  await player.tap('许 愿');
  await player.see('（每日许愿积分20万，累计完成3天）');
  await player.tap('确 认');
  await player.see('0/20万');
  for (let day = 0; day < 3; day++, nextDay()) await player.does('won', 200_000);
  const before = player.has('whb');
  await player.open(306);
  await player.tap('领取奖励');
  await player.takeAward();
  expect([player.has('whb'), sees('领取奖励'), player.find('claimed')!.live]).toEqual([before + 1, false, true]);
});

test('duel: the player signs up, gets an opponent, and finds the result in the records the next day', async () => {
  await player.open(301);
  await player.tap('参与对战');
  await player.see('匹配中...');
  const covers = player.hear('NTF_WAITING_SHOW');
  await player.does('won', 50_000);
  await player.see('捕鱼积分:5万', 15);
  expect([covers, sees('匹配中...'), sees('今日瓜分:50周年币（对战中）')]).toEqual([[], false, true]);
  nextDay();
  await player.wait(1.2);
  await player.tap('对战记录');
  await player.see('周年币获得');
  expect(HallModel.duelRecords.rows).toMatchObject([{ myself: { schedule: 50_000 } }]);
  const [{ myself, rival }] = HallModel.duelRecords.rows;
  const [{ liftScore, rightScore }] = player.all(AnnualMeetRecordCell);
  const [winner, loser] = myself.schedule > rival.schedule ? [liftScore, rightScore] : [rightScore, liftScore];
  expect([liftScore.text, winner.fill, loser.fill]).toEqual(['5万', 0x00fffc, 0x1ea8e4]);
  await player.back();
  expect(HallModel.duelRecords.rows).toEqual([]);
});

test('mystery shop: goods are bought in the normal dialog; new goods are free once, then the price is confirmed', async () => {
  coins(5000);
  await player.open(202);
  const articles = HallModel.activeData(Template.NEW_YEAR_SHOP).lists!;
  const at = articles.findIndex(({ limit }) => limit > 1);
  const { key, cost, limit } = articles[at];
  const orders = player.hear('WEB_BUY_ACTIVE_NEW_YEAR_SHOP');
  const offer = async (): Promise<string> => {
    player.press(player.all(NewYearShopItem)[at].node);
    await player.see('道具购买');
    return player.all(ShopPropBuyInfo)[0].limit.text;
  };
  expect(await offer()).toBe(String(limit));
  await player.tap(String(cost));
  await player.takeAward();
  expect([orders[0][1], AccountModel.myUserInfo.coin]).toEqual([{ activityid: 202, index: key, amount: 1 }, 5000 - cost]);
  expect(await offer()).toBe(String(limit - 1));
  await player.back();
  // the page of another activity can't be loaded, so this one stays and must still be up to date
  spoil(player.game, '/smallgame/activity/collection/info', 'code', 1);
  await player.tap('粽情端午');
  await player.see('活动已过期，请刷新后重试！');
  await player.tap('免费刷新');
  await player.see('商品刷新成功，快去购买吧~');
  await player.tap('renew');
  await player.see('本次刷新需要消耗20Tamsu币,是否继续?');
  await player.tap('确 认');
  await player.until(() => AccountModel.myUserInfo.coin === 5000 - cost - 20);
});

test('lucky number: six wheels stop at the server’s digits, which are paid on the seventh day', async () => {
  player.dev('activity-end', { id: 104 });
  player.dev('activity-start', { id: 104 });
  const draws = player.hear('NTF_START_SING_AWARD_SHOW');
  for (let day = 0; day < 6; day++, nextDay()) {
    await player.open(104);
    await player.tap('签 到');
    await player.until(() => draws.length > day);
    expect(AccountModel.myUserInfo.bean).toBe(player.has('b'));
    await player.takeAward();
    const { num } = (draws[day][1] as { data: { num: number } }).data;
    expect(player.all(ActiveRoulette)[0].wheel[day].spriteTop.frame!.name).toBe(`upgrade_vorn_${num}`);
  }
  const [d1, d2, d3, d4, d5, d6] = (draws[5][1] as { data: { numbers: number[] } }).data.numbers;
  const prize = Number(`${d5}${d4}${d3}${d2}${d1}`) * d6;
  const before = player.has('b');
  await player.open(104);
  expect(player.texts()).toContain(String(prize));
  await player.tap('领 奖');
  await player.takeAward();
  expect([player.has('b') - before, waiting(104)]).toEqual([prize, 0]);
}, 120_000);

test('lucky number: after the end, there is no request to sign in', async () => {
  player.dev('activity-end', { id: 104 });
  player.dev('activity-start', { id: 104 });
  player.dev('activity-end', { id: 104 });
  await player.open(104);
  const [{ signBtn, awardBtn }] = player.all(ActiveRoulette);
  expect([signBtn.interactable, awardBtn.interactable]).toEqual([false, false]);
  nextDay();
});

test('closing a page while its wheel turns does not leave the screen blocked', async () => {
  player.dev('activity-end', { id: 104 });
  player.dev('activity-start', { id: 104 });
  await player.open(104);
  await player.tap('签 到');
  await player.until(() => player.find('prefab_active_shield_layer'));
  dispatchEvent('VIEW_CLOSE_ACTIVE_DIALOG');
  await player.wait(0.2);
  expect(player.find('prefab_active_shield_layer')).toBeNull();
});

test.each([
  [301, ['参与对战'], 'WEB_ANNUAL_DUAL_MEET_APPLY', '对战记录', '周年币获得'],
  [302, ['纳福一次', '纳福十次'], 'WEB_GET_ACTIVITY_ANNUAL_NAFU_AWARD', '中奖记录', '中奖金额'],
] as const)(
  'anniversary page %i: after its end, it says so and sends no requests, but still shows its records',
  async (id, buttons, request, records, head) => {
    player.dev('activity-start', { id });
    player.dev('activity-end', { id });
    await player.open(id);
    const asked = player.hear(request);
    for (const button of buttons) await player.tap(button);
    expect([asked, player.texts().some(text => text.includes('已结束，下次庆典再见'))]).toEqual([[], true]);
    await player.tap(records);
    await player.see(head);
  },
);
