/*
 * Plays the exchange dialog and what surrounds it (records, addresses, phone credit, wish pool,
 * red packets) against a game world that the test can reach directly, so that what the player sees
 * can be compared with what the account holds. Tests act through taps or dispatched events,
 * distort single responses with `fail`, and then wait for a text or for a change in the account.
 * One visitor serves the whole file: between tests spies are restored and dialogs closed, but
 * balances, orders and saved addresses stay. A test therefore sets the amounts it needs, or
 * empties the order list first.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Button, EditBox } from '#engine';
import { after, drag, type } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { FISH } from '#fish/Core/AppDef';
import { exchangeRecords } from '#fish/Models/exchangeRecords';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { Delivery } from '#fish/Net/Web/exchange/types';
import { FishCityAddrScrol } from '#fish/View/Exchange/Address/FishCityAddrScrol';
import { FishShowAddress } from '#fish/View/Exchange/Address/FishShowAddress';
import { FishExchangeDialog } from '#fish/View/Exchange/FishExchangeDialog';
import { FishExchangeItem } from '#fish/View/Exchange/FishExchangeItem';
import { exchangedText } from '#fish/View/Exchange/goods';
import { FishExchangeRecordItem } from '#fish/View/Exchange/Records/FishExchangeRecordItem';
import { HallHeader } from '#fish/View/Hall/HallHeader';
import { AppProfile } from '#main/Core/AppProfile';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { scriptedFrames } from '#platform/scripted';
import { surroundings } from '#platform/surroundings';
import { sendMail } from '#server/account/mails';
import { give } from '#server/account/money';
import { call } from '#server/caller';
import { addressOf } from '#server/exchange/address';
import { exchangeFor } from '#server/exchange/counter';
import { claimAddress, fileOrder, ordersOf } from '#server/exchange/orders';
import { spoil } from '../support/backstage.ts';
import { sees } from '../support/player.ts';
import { startVisitor, type Visitor } from '../support/visitor.ts';

let me: Visitor;
beforeAll(async () => {
  me = await startVisitor();
});
afterEach(async () => {
  vi.restoreAllMocks();
  await me.closeAll();
});

/**
 * For 'code', the value is the error code of the response; for 'slow', it is the delay in ms. The
 * tests count on one request being hit: after a failed page of records, the same request succeeds
 * on the next try.
 */
const fail = (path: string, kind: 'code' | 'slow', value: number) => spoil(me.game, `/smallgame/${path}`, kind, value);
const fill = (name: string, text: string) => type(me.all(EditBox, me.find(name)!)[0], text);
/**
 * Orders are kept newest first, so index 0 is the one just filed.
 */
const lastOrder = () => ordersOf(me.game.world, me.record)[0];
const cells = () => me.all(FishExchangeItem).map(({ nameLabel }) => nameLabel.text);

/**
 * The caption of the records button tells that the dialog is there; tapping a tab before that
 * would find nothing.
 */
async function open(tab: string, good?: string): Promise<void> {
  await me.tap('兑换');
  await me.see('兑换记录');
  await me.tap(tab);
  if (good) await me.tap(good);
}
/**
 * The win is made in the world behind the client's back, so the client has to fetch the wish data
 * again before the award can be reached through the three captions.
 */
async function claimWish(gid: number): Promise<void> {
  me.dev('wish-win', { gid });
  dispatchEvent('WEB_GET_WISH_INFO', false);
  for (const caption of ['许愿记录', '中奖记录', '领取奖励']) await me.tap(caption);
}

test.each([
  [0, ''],
  [9999, ' 已兑换9999件'],
  [123_456, ' 已兑换12万+件'],
  [25_000_000, ' 已兑换2千万+件'],
  [300_000_000, ' 已兑换3亿+件'],
])('%i exchanges are shown as "%s"', (count, text) => expect(exchangedText(count)).toBe(text));

test('the player can increase the amount of beans as far as the tickets allow, and gets them', async () => {
  me.own({ ec: 400 });
  const beans = me.has('b');
  await open('游 戏 豆', '1万游戏豆');
  // 10,000 beans cost 120 tickets. The amount starts at one portion, so three taps reach four
  // portions for 480, which is 80 more than the 400 owned. The fourth tap must change nothing.
  // After one tap on minus, three portions cost 360 and leave 40.
  for (let i = 0; i < 4; i++) await me.tap('plus');
  expect([sees('4万游戏豆'), sees('很遗憾奖券缺少80张，无法兑换'), me.find('buyBtn')!.live]).toEqual([true, true, false]);
  await me.tap('minus');
  await me.tap('buyBtn');
  await me.see('恭喜您，商品兑换成功!');
  expect(AccountModel.myUserInfo).toMatchObject({ bean: beans + 30_000, exchange_card: 40 });
  expect([me.has('b'), me.has('ec'), sees(' 已兑换3件')]).toEqual([beans + 30_000, 40, true]);
  await me.tap('查看记录');
  await me.see('360奖券');
});

test.each([
  ['道 具', '瞄准卡x2', '奖券', 8, 12, '张'],
  ['限时奖励', '欢乐礼炮(3天)', '周年币', 50, 150, '个'],
  ['限时奖励', '周年纪念帽', '2周年勋章', 0, 1, '个'],
  ['弹 头', '白银弹头x1', '青铜弹头', 3, 2, '个'],
])('in the tab %s, %s says how many %s are missing', async (tab, good, currency, owned, missing, unit) => {
  // These amounts have to agree with the `owned` column of the table. Owned plus missing is the
  // price, for example 8 + 12 = 20 tickets, or 3 + 2 = 5 for the warhead.
  me.own({ ec: 8, jnb: 50, anc2: 0, whb: 3 });
  await open(tab, good);
  await me.see(`很遗憾${currency}缺少${missing}${unit}，无法兑换`);
  expect(sees(`当前${currency}${owned}${unit}`)).toBe(true);
});

test.each<[tab: string, good: string | undefined, offered: () => unknown]>([
  ['道 具', '瞄准卡x2', () => me.find('buyBtn')!.live],
  ['限时奖励', undefined, () => me.all(FishExchangeItem).some(({ buyDesc }) => buyDesc.text === '兑换')],
])('in the tab %s, the player can pay as soon as the backpack has arrived', async (tab, good, offered) => {
  me.own({ ec: 900, anc2: 1 });
  // With an empty backpack and a response that takes 4 s, the client can't yet know what the
  // player owns. After 1 s nothing may be offered; the offer has to appear by itself once the
  // response is in.
  HallModel.packInfos = [];
  fail('packs', 'slow', 4000);
  await open(tab, good);
  await me.wait(1);
  expect(offered()).toBe(false);
  await me.until(offered, 5);
});

test('tickets that arrive with the exchange are also shown in the hall', async () => {
  me.own({ ec: 777 });
  await open('道 具');
  expect(me.texts(me.all(HallHeader)[0].moneyBar[1])).toEqual(['777']);
});

test('a refresh keeps the selected product', async () => {
  me.own({ ec: 1000 });
  await open('游 戏 豆', '5万游戏豆');
  await me.see('兑换详情');
  dispatchEvent('WEB_UPDATE_HALL_EXCHANGE', 3);
  await me.wait(1);
  await me.tap('buyBtn');
  await me.see('恭喜您');
  // 580 tickets were taken, the price of the product selected before the refresh. Had the
  // selection fallen back to the smallest portion, only 120 would be gone.
  expect(me.has('ec')).toBe(420);
});

/**
 * In `keys`, the first entry is what is paid and the second what is received. `buy` is a function
 * because it reads the loaded configuration, which for the ticket purchase has to be that of the
 * tab opened just before.
 */
const PURCHASES: [paidWith: string, own: Record<string, number>, keys: string[], buy: () => void][] = [
  ['tickets', { ec: 1000 }, ['ec', 'ac'], () => dispatchEvent('REQ_EXCHANGE_PRODUCT', HallModel.ExchangesInfo.exc_cfg[0])],
  [
    'warheads',
    { whb: 100, whs: 0 },
    ['whb', 'whs'],
    () =>
      dispatchEvent('WEB_GAME_EXCHANGE_WARHEAD', {
        productId: GameConfig.warheadConfig.find(({ key }) => key === 'whs')!.productId,
        amount: 1,
      }),
  ],
];
/**
 * Tickets are kept in the account model, the other currencies in the backpack, so a comparison
 * with the account has to read from two places.
 */
const shown = (key: string) => (key === 'ec' ? AccountModel.myUserInfo.exchange_card : HallModel.getMyPropNum(key));
test.each(PURCHASES)(
  'a purchase with %s is paid once, even if its response arrives after the data was reloaded',
  async (_, own, keys, buy) => {
    me.own(own);
    await open('道 具');
    fail('exchangeobj/v1', 'slow', 3000);
    buy();
    // Losing this response makes the client load its data again while the purchase is still
    // waiting for its own answer. The reloaded amounts already contain the payment.
    spoil(me.game, '/smallgame/warhead/pool', 'lost');
    dispatchEvent('WEB_GET_WARHEAD_POOL_INFO');
    const paid = Object.keys(own)[0];
    // Waits until the account has been charged, then long enough for the delayed response. If that
    // response were subtracted from the reloaded amounts, the client would show less than the
    // account holds.
    await me.until(() => me.has(paid) < own[paid]);
    await me.wait(5);
    expect(keys.map(shown)).toEqual(keys.map(me.has));
  },
);
// Runs both purchases in both orders. The purchase is answered after 2000 ms, so an award delayed
// by 1000 ms comes before it and one delayed by 3000 ms after it.
test.each(
  PURCHASES.flatMap(([paidWith, ...purchase]) => [
    [paidWith, 'before', 1000, ...purchase] as const,
    [paidWith, 'after', 3000, ...purchase] as const,
  ]),
)('a purchase with %s is paid, even if an older award arrives %s its response', async (_, _order, delay, own, keys, buy) => {
  me.own(own);
  await open('道 具');
  const { world } = me.game;
  const player = world.accounts.get(me.id)!;
  // The award is in the currency that is paid with, so both responses change the same balance. It
  // is requested first, which makes its amounts older than those of the purchase even when it
  // arrives later.
  sendMail(world, player, { title: '', content: '', award: { [keys[0]]: 3 } });
  fail('mail/attach', 'slow', delay);
  dispatchEvent('WEB_GET_MAIL_AWARD', player.mails[0].id);
  fail('exchangeobj/v1', 'slow', 2000);
  buy();
  await me.wait(5);
  expect(keys.map(shown)).toEqual(keys.map(me.has));
});

test('a backpack from before a purchase shows no old amounts', async () => {
  // Takes the warhead purchase, the second entry, and skips its caption.
  const [, [, own, keys, buy]] = PURCHASES;
  me.own(own);
  fail('packs', 'slow', 2000);
  dispatchEvent('WEB_GET_KNAPSACK_INFO', false);
  // Gives the request time to be answered with the amounts from before the purchase; that answer
  // is then held back and arrives when the purchase is already done.
  await me.wait(0.5);
  buy();
  await me.wait(4);
  const { product_type } = GameConfig.getPropInfoByKey('whb')!;
  // Backpack entries are found by product type, not by key. The entry itself is checked too, since
  // it could be outdated while the number from the model is right.
  const pack = HallModel.packInfos.find(({ productType }) => productType === product_type);
  expect([...keys.map(shown), pack?.productAmount]).toEqual([...keys, 'whb'].map(me.has));
});

test('a purchase counts, even if the award of a task arrives after it', async () => {
  me.own({ ec: 1000 });
  me.dev('daily-tasks');
  await open('道 具');
  const link = me.game.world.links.get(me.id)!;
  const { send } = link;
  // Only messages sent during the next 0.1 s are delayed, which covers the answer to the task. The
  // original function is put back before the purchase, so that what the purchase sends can
  // overtake it.
  link.send = text => after(2000, () => send(text));
  dispatchEvent('REQ_GET_TASK_AWARD', 302);
  await me.wait(0.1);
  link.send = send;
  const [[, , , buy]] = PURCHASES;
  buy();
  await me.wait(4);
  expect(shown('ac')).toBe(me.has('ac'));
});

test('a response for another tab is ignored', async () => {
  await open('道 具');
  // The delay hits the first of the two requests. The answer for type 3 comes 2 s later, when type
  // 6 is already shown, and must not replace its goods.
  fail('exchangecfg', 'slow', 2000);
  dispatchEvent('WEB_GET_AND_CREATE_EXCHANGE', 3);
  dispatchEvent('WEB_GET_AND_CREATE_EXCHANGE', 6);
  await me.wait(3);
  expect([cells()[0], HallModel.ExchangeType]).toEqual(['白银弹头x1', 6]);
});

test('only top-ups and goods are updated regularly, and an open detail page shows when the stock is empty', async () => {
  const polls = me.hear('WEB_UPDATE_HALL_EXCHANGE');
  me.own({ ec: 30_000 });
  await open('游 戏 豆');
  await me.wait(45);
  await me.tap('生活用品');
  await me.tap('珊瑚晴雨伞');
  const { world } = me.game;
  // Fifteen other players buy the whole stock of 15 directly in the world. The open page learns
  // nothing of it and keeps showing the old stock until its next update.
  for (let i = 0; i < 15; i++) {
    const other = world.accounts.get(
      call(me.game, 'POST', '/app/login/xiaomi', { miuId: `rival${i}`, miSession: 's' }).user_info.user_id,
    )!;
    give(world, other.user, 'developer', { ec: 4000 });
    exchangeFor(world, other, 4503, 1, '');
  }
  // Stops shortly before the update is due: no request yet and still the old stock. The next line
  // then waits for the update, which has to be the first one, so the 45 s on the beans tab caused
  // none.
  await me.wait(27);
  expect([polls.length, sees('库存15件'), sees('已兑完')]).toEqual([0, true, false]);
  await me.see('商品没有库存啦');
  expect([polls.length, sees(' 已兑换15件'), sees('已兑完'), me.find('buyBtn')!.live]).toEqual([1, true, true, false]);
  await me.closeAll();
  // Longer than the interval between two updates, so a timer that survived the closing would show
  // up as a second request.
  await me.wait(31);
  expect(polls.length).toBe(1);
});

test('a tab whose request has failed is filled by the next update', async () => {
  await open('道 具');
  // Set only after the first tab has loaded, so that the request of the phone credit tab is the
  // one that fails. The 35 s allowed below leave room for the next regular update.
  fail('exchangecfg', 'code', 1);
  await me.tap('话 费');
  await me.see('5元话费', 35);
  // The button of the selected tab can't be pressed, which is how the test recognises the
  // selection; it must still be the second tab.
  expect(
    me
      .all(FishExchangeDialog)[0]
      .tabs.map(({ node }) => node.get(Button)!.interactable)
      .indexOf(false),
  ).toBe(1);
});

test('if a category is hidden, the first one is shown; without any category, nothing is requested', async () => {
  vi.spyOn(AppProfile, 'isMobileFeeEnabled').mockReturnValue(false);
  dispatchEvent('WEB_GET_AND_CREATE_EXCHANGE', 5);
  await me.see('瞄准卡x2');
  expect(['话 费', '生活用品', '限时奖励'].filter(sees)).toEqual([]);
  const asked = me.hear('WEB_GET_AND_CREATE_EXCHANGE');
  HallModel.ShowExchangeList = [2];
  dispatchEvent('VIEW_OPEN_EXCHANGE_DIALOG', 2);
  await me.wait(1);
  expect([asked, cells()]).toEqual([[], []]);
});

test('an error is shown and costs nothing; a top-up leads to its page and raises the next price', async () => {
  me.own({ ec: 2000 });
  await open('话 费', '5元话费');
  fail('exchangeobj/v1', 'code', 7);
  await me.tap('buyBtn');
  await me.see('很抱歉，商品兑换失败！');
  expect(AccountModel.myUserInfo.exchange_card).toBe(2000);
  await me.back();
  await me.tap('5元话费');
  await me.tap('buyBtn');
  await me.see('（5元话费）');
  const pages = me.hear('VIEW_OPEN_WEBVIEW');
  await me.tap('填写信息');
  expect(pages).toEqual([['VIEW_OPEN_WEBVIEW', expect.stringContaining(`order=${lastOrder().id}`)]]);
  expect(me.all(FishExchangeItem).map(({ price }) => price.text)).toEqual(['1000', '1650', '3200']);
});

test('Escape closes the page of an order, also after a click into it has taken the keys', async () => {
  const frames = scriptedFrames();
  surroundings.frame = frames.open;
  // Uses the newest order that exists at this point; the test files none itself, so it depends on
  // the tests before it.
  dispatchEvent('VIEW_OPEN_WEBVIEW', claimAddress(me.game.world, me.game.world.accounts.get(me.id)!, lastOrder()));
  await me.until(() => frames.pages.length);
  const { address, events } = frames.pages[0];
  const { pathname, search } = new URL(address);
  // Takes the key handler out of the served page and runs it with a made-up event and parent. Its
  // message reaches the client just as if the page had the keyboard focus.
  const [, script] = me.game.http(pathname, 'GET', search.slice(1), '').text.match(/onkeydown="(.*?)"/)!;
  const press = (key: string, more = {}) =>
    new Function('event', 'parent', script)({ key, ...more }, { postMessage: events.message });
  press('a');
  // Escape also drops what an input method has not written yet
  press('Escape', { isComposing: true });
  await me.wait(1);
  expect(frames.pages.length).toBe(1);
  press('Escape');
  await me.until(() => !frames.pages.length);
});

test('only nobles can get a gift card, whose code is shown immediately and later in the records', async () => {
  me.own({ ec: 7500 });
  await open('生活用品', '50元京东卡');
  await me.tap('buyBtn');
  await me.see('兑换该商品需要激活贵族1哦！');
  // The noble level is checked on both sides, so the account and the client's model have to be
  // changed separately.
  Object.assign(me.record.noble, { l: 1, s: 0 });
  vi.spyOn(HallModel, 'getMyNobleLevel').mockReturnValue(1);
  await me.tap('buyBtn');
  await me.see('卡密：');
  const { password } = lastOrder().card!;
  // The code takes the place of the usual congratulation; both at once would be wrong.
  expect([sees(password), sees('恭喜您')]).toEqual([true, false]);
  await me.tap('确认');
  await me.tap('查看记录');
  await me.tap('7500奖券');
  await me.see(password);
});

test('a parcel from the wish pool is sent to a new address only after that was saved', async () => {
  await claimWish(6);
  await me.see('详细地址');
  fill('rName', '海小贝');
  fill('inputBoxPhone', '13800001234');
  fill('inputBoxAddress', '珊瑚路8号');
  await me.tap('保存');
  await me.see('请选择所在地区');
  await me.tap('selectCity');
  // The same name is first tapped as a province and then as its city. Going to another province
  // afterwards drops the city, so confirming has to ask for one. The pauses let the lists settle
  // before the next tap.
  for (const name of ['北京市', '北京市', '西城区', '福建省']) await me.tap(name).then(() => me.wait(0.5));
  await me.tap('确认');
  await me.see('请选择城市');
  const { x, y } = me.all(FishCityAddrScrol)[1].selectBg.toWorld();
  // Moves the city list by 90 units, then holds the last point for 20 more samples, so the list is
  // at rest when it is let go and doesn't run past the wanted city.
  drag([{ x, y: y - 100 }, { x, y: y - 60 }, { x, y: y - 10 }, ...Array(20).fill({ x, y: y - 10 })], 1500);
  await me.wait(1);
  // Choosing a district and then none leaves only province and city, and the saved text ends with
  // a space.
  for (const name of ['翔安区', '暂不选择']) await me.tap(name).then(() => me.wait(0.5));
  await me.tap('确认');
  await me.see('福建省 厦门市 ');

  fail('addressset', 'code', 1);
  await me.tap('保存');
  await me.see('地址设置失败');
  await me.wait(1);
  // After a failed save the form stays open with what was typed, so the player can simply try
  // again.
  expect([sees('使用地址'), sees('珊瑚路8号'), sees('保存')]).toEqual([false, true, true]);
  fail('addressset', 'slow', 3000);
  await me.tap('保存');
  await me.see('使用地址');
  // The new address is already displayed while saving takes 3 s, but it can't be used before the
  // save is confirmed.
  expect(me.all(FishShowAddress)[0].btnUse.interactable).toBe(false);
  await me.see('地址设置成功');
  await me.tap('使用地址');
  await me.see('恭喜您，商品兑换成功!');
  expect(lastOrder()).toMatchObject({ name: '海豚抱枕', status: 2, address: addressOf(me.record) });
  expect(addressOf(me.record).other).toBe('福建省 厦门市 ');
});

test('phone credit from the wish pool needs a second confirmation for a new number, and has the same limits as in the exchange', async () => {
  await claimWish(5);
  await me.see('电话信息');
  fill('phone', '23800001234');
  await me.tap('确认');
  expect([sees('未知'), sees('请检查手机号是否正确')]).toEqual([true, true]);
  fill('phone', '13800001234');
  await me.wait(1);
  expect(sees('未知')).toBe(false);
  await me.tap('确认');
  await me.see('是否给该号码充值：');
  await me.tap('确认');
  await me.see('恭喜您');
  expect(FishStorageModel.telePhoneNumTab.map(known => known.telePhoneNum)).toEqual(['13800001234']);
  const first = lastOrder();
  await me.closeAll();

  // The number isn't typed this time: it is remembered from the first claim, so there is no second
  // question and the limit of the day is reached at once. The award stays claimable and no order
  // is filed.
  await claimWish(5);
  await me.see('电话信息');
  await me.tap('确认');
  await me.see('今日兑换次数已用完');
  expect([lastOrder(), sees('领取奖励')]).toEqual([first, true]);
});

test('records load page by page, and a page that failed is requested again', async () => {
  // Empties the list in place, because it belongs to the world; orders from earlier tests would
  // shift the pages.
  ordersOf(me.game.world, me.record).length = 0;
  for (let i = 0; i < 24; i++) fileOrder(me.game.world, me.record, { name: `奖品${i}`, price: '1奖券', delivery: 1 });
  dispatchEvent('REQ_EXCHANGE_RECORD', 1);
  await me.see('奖品23');
  const pull = async (): Promise<number> => {
    drag([200, 500, 800, 1100].map(y => ({ x: 640, y })));
    await me.wait(2);
    return exchangeRecords.rows.length;
  };
  fail('exchangerecord/v1', 'code', 1);
  // A page has 10 rows. The first pull fails and leaves 10, the second gets the same page, the
  // third the last 4, and the fourth finds nothing more.
  expect([await pull(), await pull(), await pull(), await pull()]).toEqual([10, 20, 24, 24]);
});

test('in a room, the records only promise details that can be shown there', async () => {
  ordersOf(me.game.world, me.record).length = 0;
  for (const [name, delivery] of [
    ['话费', Delivery.credit],
    ['京东卡', Delivery.giftCard],
  ] as const)
    fileOrder(me.game.world, me.record, { name, price: '1奖券', delivery, phone: '13800001234' });
  const marked = async () => {
    dispatchEvent('REQ_EXCHANGE_RECORD', 1);
    await me.see('兑换记录');
    return me.all(FishExchangeRecordItem).flatMap(row => (row.detailsMark.live ? [row.getItemInfo().product_name] : []));
  };
  expect(await marked()).toEqual(['京东卡', '话费']);
  await me.closeAll();
  await me.enter(1100);
  expect(await marked()).toEqual(['京东卡']);
  await me.closeAll();
  await me.leave();
});

test('cashing out shows the new balance and opens the page', async () => {
  me.dev('red-packets', { yuan: 50 });
  GameModel.redPacketLayerInfo = { packet: { rp: 5000 } };
  // The 50 paid out here equal the 5000 in the packet, so nothing may remain.
  dispatchEvent('WEB_GET_RP_MONEY', { value: 50 });
  await me.see('（50）');
  expect(GameModel.redPacketLayerInfo.packet?.rp).toBe(0);
});

test('opening a red packet at the table increases the balance, and the next one has to wait', async () => {
  me.dev('red-packets', { yuan: 1 });
  await me.enter(1100);
  const [balances, packets] = [me.hear('NTF_UPDATE_RP_NUM'), me.hear('NTF_UPDATE_TIME_RED_PACKET')];
  for (const count of [1, 2]) {
    dispatchEvent('WEB_GET_TIME_RED_PACKET');
    await me.until(() => packets.length === count);
  }
  const [[, first], [, second]] = packets;
  expect([first.has, first.money! >= 10, second]).toEqual([true, true, { has: false }]);
  // The account starts with 100. One entry is expected although two packets were requested, since
  // the second request pays nothing and must not report a balance.
  expect(balances).toEqual([['NTF_UPDATE_RP_NUM', 100 + first.money!]]);
  await me.leave();
});

// Catching a particular fish depends on chance and can take long, hence the longer time limit at
// the end.
test('the exchange shows the tickets from a ticket fish', async () => {
  me.own({ ec: 0 });
  await me.enter(1100);
  const { changeHitAward } = await me.hunt(FISH.TICKET);
  await me.quiet();
  await me.leave();
  expect(changeHitAward.ec).toBeGreaterThan(0);
  await open('道 具');
  expect(AccountModel.myUserInfo.exchange_card).toBe(me.has('ec'));
}, 60_000);
