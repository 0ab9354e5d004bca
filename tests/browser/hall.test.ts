import { afterAll, beforeAll, expect, test } from 'vitest';
import { pressBack } from '../../tools/browser.ts';
import { comeAgain, eventually, newPlayer, openTable, type Player, type Table } from './player.ts';
import { atRest, backToHall, click, hallButtons, inScene, openDialogs, press, settled, shown, shows } from './screen.ts';

/** Tests the hall of the built game, where code and pictures of each feature load when it opens. */

/** These buttons leave the hall, open its menu or open a page of the phone. */
const NO_DIALOG = /^(room_\d|selectBtn|service)$/;

let table: Table;
let player: Player;
let id: number;

const user = () => table.server.game.world.accounts.get(id)!.user;

beforeAll(async () => {
  table = await openTable();
  player = await newPlayer(table, { width: 640, height: 360 });
  id = await comeAgain(table, player);
  await inScene(player.page, 'hall');
  await atRest(player.page, '商城');
});
afterAll(() => table.close());

test('a purchase is paid on the phone, and the player gets the beans', async () => {
  const { page } = player;
  await press(page, '商城');
  await press(page, '游戏豆');
  await press(page, '6万游戏豆');
  await page.getByText('支付', { exact: true }).click();
  await shown(page, '您的充值已经到账');
  // 60,000 beans, and a bonus of twice as many for the first purchase
  expect(user().bean).toBe(100_000 + 180_000);
  await shown(page, '28万');
  // the first purchase also gives the first level of nobility
  await shown(page, '查看特权');
  // the notice closes by itself; until then, the back key would close it instead of the shop
  await eventually(async () => !(await shows(page, '您的充值已经到账')), 'the notice to go');
  await backToHall(player.page);
});

test.each([
  ['the back key', () => player.page.keyboard.press('Escape')],
  ['the browser’s back button', () => pressBack(player.page)],
])('%s closes a page of the phone, and not the dialog below it', async (_, goBack) => {
  const { page } = player;
  await press(page, '商城');
  await press(page, '游戏豆');
  await press(page, '6万游戏豆');
  await page.getByText('确认支付').waitFor();
  const { bean } = user();
  await goBack();
  await page.getByText('确认支付').waitFor({ state: 'detached' });
  await settled(page);
  expect([await openDialogs(page), user().bean]).toEqual([['prefab_shop_dlg'], bean]);
  await backToHall(player.page);
});

test('a mail is claimed', async () => {
  const { page } = player;
  const before = user().bean;
  await press(page, '邮件');
  await press(page, '领取奖励');
  await eventually(async () => (await openDialogs(page)).includes('prefab_get_award_view'), 'the award');
  expect(user().bean).toBeGreaterThan(before);
  await backToHall(player.page);
});

test('every button opens a dialog, and the back key closes it', async () => {
  const { page } = player;
  const opened: Record<string, string[]> = {};
  const pressNew = async (): Promise<void> => {
    for (const { name, key, box } of await hallButtons(page)) {
      if (NO_DIALOG.test(name) || key in opened) continue;
      // click in the upper half, because the noble badge covers the centre of the player's button
      await click(page, { ...box, y: box.y + box.height / 4, height: box.height * 0.9 });
      await eventually(async () => (await openDialogs(page)).length, `the dialog of ${key}`);
      opened[key] = await openDialogs(page);
      await backToHall(player.page);
    }
  };
  await pressNew();
  await click(page, (await hallButtons(page)).find(({ name }) => name === 'selectBtn')!.box);
  await eventually(async () => (await hallButtons(page)).some(({ name }) => name === 'return'), 'the menu');
  await atRest(page, '退出');
  await pressNew();
  expect(opened).toMatchObject({ shop: ['prefab_shop_dlg'], sign: ['prefab_signview'] });
});

test('after the player has left the game, the browser’s back button leaves the page', async () => {
  const { page } = player;
  await press(page, '退出');
  await press(page, '任性不领');
  await page.getByText('游戏已退出').waitFor();
  await pressBack(page);
  await page.waitForURL('about:blank');
});

test('there were no errors in the page, no missing files and no requests to other hosts', () => {
  expect([player.faults, player.missed, player.strangers]).toEqual([[], [], []]);
});
