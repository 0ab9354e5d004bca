/*
 * Checks what the player sees once a connection problem is over. A test prepares a phone, taps its
 * way to a button with `go`, and uses `spoil` to lose, delay or fail answers of the server, or
 * `dev` to cut the connection. Afterwards it looks at the dialogs and texts on the screen, and at
 * the requests that `line` has noted. The notes in `line` grow during a test, so they are emptied
 * before the part that matters.
 */
import { expect, test } from 'vitest';
import { scene } from '#engine';
import { AccountModel } from '#main/Models/AccountModel';
import { call } from '#server/caller';
import { payOrder } from '#server/shop/pay';
import { ADULT } from '../account/forms.ts';
import { spoil } from '../support/backstage.ts';
import { activity, props } from './has.ts';
import { type Phone, startPhone } from './phone.ts';

/** Tests the time after connection problems: the server may have processed a request, miss some data or be slow. */

/** Performs a series of taps. `before` is called before the last one. */
async function go(phone: Phone, taps: string, before: () => void = () => {}): Promise<void> {
  // 'shop > buy' gives one step to tap and `buy` as the last. A single name leaves no steps before
  // it.
  const steps = taps.split(' > ');
  const last = steps.pop()!;
  for (const step of steps) await phone.go(step);
  // The last target has to be there before `before` runs. Otherwise the trouble could hit requests
  // that the earlier taps have caused, and not the one that is tested.
  await phone.find(last);
  before();
  await phone.go(last);
}

const GIVEN_UP = '您的网络太差了，重新登录试试吧';
const SHOP = ['shop > 道 具 > 10张瞄准卡 > buy', '/smallgame/buyprop'] as const;
const DRAW = ['luckDraw > one', '/smallgame/roulette/draw'] as const;

// A row names a request that keeps failing, then the taps and the path of the action whose answer
// is lost.
test.each([
  ['/smallgame/products', ...SHOP],
  ['/smallgame/roulette/info', ...DRAW],
  ['/app/pay/deliver', ...DRAW],
  ['/smallgame/welfare/showlist/v1', ...DRAW],
])(
  'even if %s always fails, the player can claim again after connection problems and sees no old prices',
  async (broken, taps, path) => {
    const phone = await startPhone(props({ lc: 9 }));
    const { me, line } = phone;
    await go(phone, taps, () => {
      spoil(me.game, path, 'lost');
      // `Infinity` keeps this failure going for the whole test, while the player recovers from the
      // lost answer.
      spoil(me.game, broken, 'status', 500, Infinity);
    });
    await me.wait(10);
    expect(phone.dialogs()).toEqual([]);
    // Emptied so that the comparison sees just the claim. It must be sent exactly once, as a
    // repeated request would make the list longer.
    line.acted.length = 0;
    await go(phone, '邮件 > 领取奖励');
    await me.wait(1);
    expect(line.acted).toEqual(['/smallgame/mail/attach']);
  },
);

test('a confirmation with an old price closes when the page shows the new one', async () => {
  const phone = await startPhone(activity(202));
  const { me, line } = phone;
  // Uses the free refresh, so that the page offers the paid one.
  await go(phone, '@14/1/202 > 免费刷新');
  await me.wait(1);
  await go(phone, 'renew > 确 认', () => {
    spoil(me.game, '/smallgame/activity/mystery/buy', 'lost');
    line.asked.length = 0;
  });
  const page = '/smallgame/activity/mystery/info';
  // The paid refresh has reached the server, but its answer was lost, so the page asks for its
  // data again. Two seconds of delay leave time to open a confirmation while the old price is
  // still shown.
  spoil(me.game, page, 'slow', 2000);
  await me.until(() => line.asked.includes(page));
  me.press('renew');
  // The limit of one second ends before the delayed data arrives, so this has to be the old price
  // of 20. When the page then shows 50, the confirmation has half a second to close.
  await me.see('本次刷新需要消耗20Tamsu币,是否继续?', 1);
  await me.until(() => me.texts().includes('50'));
  await me.wait(0.5);
  expect(me.texts()).not.toContain('确 认');
});

test('a shell that was picked can’t be picked again after a lost response', async () => {
  const phone = await startPhone(activity(102));
  const { me } = phone;
  await go(phone, '@14/1/102 > poster > 点击单个贝壳进行抽奖 > shell2', () =>
    spoil(me.game, '/smallgame/activity/rewardfeedback', 'lost'),
  );
  // The page has to learn from the server that the shell is taken: its invitation to pick one is
  // gone, and no other dialog covers the activity view.
  await me.see('奖励已领取，请等待下一次开奖');
  expect(me.texts()).not.toContain('点击单个贝壳进行抽奖');
  expect(phone.dialogs().map(({ node }) => node.name)).toEqual(['prefab_active_view']);
});

test('a real name can be entered again after a lost response', async () => {
  const phone = await startPhone(({ dev }) => dev('realname', { level: 4 }));
  const { me } = phone;
  // The name reaches the server although the answer is lost, so the second `submit` sends data
  // that is already known there. It has to count as a success.
  await go(phone, `请输入姓名=王小海 > 请输入身份证号=${ADULT} > submit`, () => spoil(me.game, '/app/real-name/auth', 'lost'));
  await me.see('网络连接错误, 请切换网络重试');
  await phone.go('submit');
  await me.see('实名认证成功');
  expect(phone.dialogs()).toEqual([]);
});

// The delay decides which scene is open when the award arrives, and the latency slows down the
// connection as a whole.
test.each([
  [500, 0],
  [1500, 0],
  // the hall is still open
  [900, 300],
])('an award that arrives %i ms later, when the player is entering a room, is shown there (latency %i)', async (ms, latency) => {
  const phone = await startPhone(undefined, latency);
  const { me } = phone;
  await go(phone, '邮件 > 领取奖励', () => spoil(me.game, '/smallgame/mail/attach', 'slow', ms));
  await me.back();
  me.press('room_1');
  await me.until(() => scene.name === 'game');
  // The award has to show up within two seconds of the room's opening. Six seconds later no dialog
  // may be left over the table.
  await me.until(() => me.find('prefab_get_award_view'), 2);
  await me.wait(6);
  expect(phone.dialogs()).toEqual([]);
});

test('a payment that arrives while a room is loading is announced there', async () => {
  const { me } = await startPhone();
  const order = { userid: me.id, session: AccountModel.session, productId: 'naskohd_dou6' };
  const { orderid } = call(me.game, 'GET', '/app/pay/xiaomi/get-order', order);
  me.press('room_1');
  // The order exists already, but it is paid only now, so that the news arrives between the two
  // scenes, when neither the hall nor the room can show it.
  await me.until(() => scene.name === 'loading');
  payOrder(me.game.world, orderid);
  await me.until(() => scene.name === 'game');
  await me.see('您的充值已经到账，感谢购买。', 2);
  await me.until(() => me.find('prefab_nobility_upgrade_dlg'));
});

test.each([
  ['team', 'create'],
  ['team > 加入小队 > 1 > 2 > 3 > 4', '确定'],
  ['@23/2/402 > 新手试炼', '前 往'],
])('after reconnecting has failed, %s > %s offers a new login', async (taps, last) => {
  const phone = await startPhone();
  const { me } = phone;
  await go(phone, taps);
  // The block lasts longer than the wait of up to 30 seconds for the message, so the next taps
  // still meet a dead connection.
  me.dev('block', { seconds: 60 });
  await me.see(GIVEN_UP, 30);
  me.press({ x: 640, y: 20 });
  await phone.go(last);
  // One second is enough only if the client offers the login at once, without another long series
  // of attempts. No cover may stay on the screen and swallow taps.
  await me.see(GIVEN_UP, 1);
  expect(phone.covers()).toEqual([]);
});

// A row names the taps that open a page, and the request that loads its data again after a cut.
test.each([
  ['selectBtn > set > 健康游戏>> > 后会有期', '/smallgame/antiaddi/cfg/v3'],
  ['exchange > 话 费', '/smallgame/exchangecfg'],
  ['rank > 收获榜', '/smallgame/rank/list'],
  ['room_1 > turretTouch > 换炮', '/smallgame/batterys/v1'],
  ['forge', '/smallgame/forgecfg'],
  ['mail', '/smallgame/mail/list'],
  ['noble', '/smallgame/noble/level/cfg'],
  ['monthCard', '/smallgame/gift/info'],
  ['dailyGift', '/smallgame/gift/info'],
  ['pack', '/smallgame/packs'],
  ['selectBtn > sign', '/smallgame/sign30/cfg'],
  ['luckDraw', '/smallgame/roulette/info'],
  ['active > 游戏公告', '/smallgame/activity/info'],
  ['shop', '/smallgame/products'],
])(
  '%s stays visible while its data is reloaded, and does not open again if the player closes it meanwhile',
  async (taps, path) => {
    const phone = await startPhone();
    const { me, line } = phone;
    const page = () => phone.dialogs().map(({ node }) => me.texts(node));
    // Cuts the connection and returns as soon as the page's data is requested again, not when it
    // has arrived. Older requests are forgotten first, or the wait would end immediately.
    const cut = async () => {
      line.asked.length = 0;
      me.dev('cut');
      await me.until(() => line.asked.includes(path));
    };
    await go(phone, taps);
    await me.wait(1);
    const before = page();
    await cut();
    await me.wait(1);
    // The texts of the open dialogs are compared, so a page that was emptied, closed or covered by
    // another one fails here.
    expect(page()).toEqual(before);
    // The second answer takes a second longer, and the player goes back before it comes. Waiting
    // three seconds makes sure that a page which opens again with the late data would be noticed.
    spoil(me.game, path, 'slow', 1000);
    await cut();
    await me.back();
    await me.wait(3);
    expect(page()).toEqual([]);
  },
);

test('losing the connection after the last shot of a pirate ship costs nothing and shows no error', async () => {
  const phone = await startPhone(props({ sr: 20 }));
  const { me } = phone;
  await go(phone, 'room_2 > callBtn');
  await me.wait(10);
  // Listening starts before the cut and collects the prompts, so one that disappears quickly is
  // noticed too.
  const prompts = me.hear('NTF_SHOW_PROMPT');
  me.dev('cut');
  await me.wait(5);
  expect(prompts.map(([, { text }]) => text)).toEqual([]);
});
