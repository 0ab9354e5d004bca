import type { Route } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { agreement, comeAgain, connected, eventually, newPlayer, openTable, type Player, type Table } from './player.ts';
import { atRest, backToHall, inPage, inScene, press, settled, shown, shows } from './screen.ts';

/** Tests the game without a network, when even its own files can't be loaded. */

const DOWNLOAD_FAILED = '资源下载失败';
/** Position of the menu button, which has no caption. */
const MENU = { x: 1197, y: 673 };

let table: Table;
let player: Player;

beforeAll(async () => {
  table = await openTable();
  // the test can't block requests of a service worker
  player = await newPlayer(table, { width: 640, height: 360 }, { serviceWorkers: 'block' });
});
afterAll(() => table.close());

const link = () => table.server.game.world.links.get(connected(table)[0]);

test('if the first script doesn’t fit the others, the page says so, and its restart gets a new copy', async () => {
  const { page, context } = await newPlayer(table);
  const body = 'import { missing } from "./platform.js"';
  await page.route('**/boot.js', route => route.fulfill({ contentType: 'text/javascript', body }), { times: 1 });
  await page.goto(table.address);
  const copies: string[] = [];
  page.on('request', request => request.resourceType() === 'fetch' && copies.push(request.url()));
  await page.getByRole('button', { name: '重新启动' }).dblclick();
  await agreement(page);
  // a second press doesn't load the scripts again
  expect(copies.filter(address => address.endsWith('/boot.js'))).toHaveLength(1);
  await context.close();
});

test('if the restart gets no response, its button can be pressed again', async () => {
  const { page, context } = await newPlayer(table);
  await page.route('**/boot.js', route => route.abort(), { times: 1 });
  await page.goto(table.address);
  let reloads = 0;
  // after one press, the page reloads twice
  await page.route(/\/\?server/, route => void (++reloads > 2 && route.continue()));
  const { x, y } = (await page.getByRole('button', { name: '重新启动' }).boundingBox())!;
  const pressAgain = async () => {
    await page.mouse.click(x + 9, y + 9);
    return reloads > 2;
  };
  await eventually(pressAgain, 'another reload');
  await agreement(page);
  await context.close();
});

test('if one of the first scripts never arrives, the page offers a restart, which loads it', async () => {
  const startWithout = async (script: string) => {
    const { page, context } = await newPlayer(table, { width: 640, height: 360 }, { serviceWorkers: 'block' });
    await page.route(`**/${script}.js`, () => {}, { times: 1 });
    await page.goto(table.address, { waitUntil: 'commit' });
    const agree = async () => (await agreement(page)).click();
    // PixiJS loads while the player reads the agreement
    if (script === 'pixi') await agree();
    await page.getByRole('button', { name: '重新启动' }).click();
    if (script !== 'pixi') await agree();
    await page.locator('canvas').waitFor();
    await context.close();
  };
  await Promise.all(['platform', 'engine', 'pixi'].map(startWithout));
});

test('while some of the first scripts still arrive on a slow connection, the page doesn’t offer a restart', async () => {
  const { page, context } = await newPlayer(table, { width: 640, height: 360 }, { serviceWorkers: 'block' });
  await page.clock.install();
  const waiting: Route[] = [];
  await page.route(/\/(pixi|resources\/index)\.js$/, route => void waiting.push(route));
  await page.goto(table.address);
  await (await agreement(page)).click();
  await eventually(() => waiting.length === 2, 'the requests');
  for (const route of waiting) {
    await page.clock.runFor(10_000);
    expect(await page.locator('#sorry').count()).toBe(0);
    await Promise.all([page.waitForEvent('requestfinished'), route.continue()]);
  }
  await page.locator('canvas').waitFor();
  await context.close();
});

test('an error in a script that the browser has added to the page doesn’t keep the game from starting', async () => {
  const { page, context } = await newPlayer(table);
  await page.addInitScript(
    `document.addEventListener('readystatechange', () => { throw new Error('not ours') }, { once: true })`,
  );
  await page.goto(table.address);
  await agreement(page);
  expect(await page.locator('#sorry').count()).toBe(0);
  await context.close();
});

test('a script whose download failed is loaded by the retry', async () => {
  const { page } = player;
  await page.route('**/resources/prefab/prefab_game_init.js', route => route.abort());
  const arrived = comeAgain(table, player);
  await shown(page, DOWNLOAD_FAILED);
  await page.unrouteAll();
  await press(page, '重 试');
  await arrived;
  await inScene(page, 'hall');
});

test('without a network, the player gets a message for each step, and can play again when it is back', async () => {
  const { page, context } = player;
  await context.setOffline(true);
  const { world } = table.server.game;
  // the browser's offline mode doesn't close sockets, so the server refuses them
  world.faults.blockedUntil = Number.POSITIVE_INFINITY;
  link()!.drop();
  await shown(page, '正在重新连接网络');
  await shown(page, '您的网络太差了');
  await press(page, '登录');
  await shown(page, '网络连接错误');
  await press(page, '确定');

  await context.setOffline(false);
  world.faults.blockedUntil = 0;
  // a second tap at the same place still belongs to the closed message
  await settled(page);
  await press(page, '登录');
  await eventually(link, 'the new login');
  await eventually(async () => !(await shows(page, '您的网络太差了')), 'a hall without the tip');
  await atRest(page, '月卡');
});

test('a dialog that can’t be loaded shows a message, and opens when the network is back', async () => {
  const { page, context } = player;
  await page.mouse.click(...inPage(page, MENU));
  await context.setOffline(true);
  await press(page, '设置');
  await shown(page, DOWNLOAD_FAILED);
  await context.setOffline(false);
  await press(page, '设置');
  await shown(page, '系统设置');
});

test('a dialog whose script failed to load offers a restart, and opens after it', async () => {
  const { page } = player;
  await page.keyboard.press('Escape');
  await eventually(async () => !(await shows(page, '系统设置')), 'the settings to close');
  await page.route('**/code-*/**', route => route.abort());
  await press(page, '商城');
  await atRest(page, '重新启动');
  await page.unrouteAll();
  const before = link();
  await press(page, '重新启动');
  await eventually(() => link() && link() !== before, 'the new login');
  await press(page, '商城');
  await shown(page, '商 城');
});

test('if a newer build has replaced the pictures of a room, the player is offered a restart', async () => {
  const { page } = player;
  await backToHall(page);
  await page.route('**/art/**', route => route.fulfill({ status: 404 }));
  await press(page, '渔村港湾');
  await shown(page, '游戏已更新');
  await atRest(page, '重新启动');
  expect(await shows(page, '网络')).toBe(false);
});

test('there were no errors in the page', () => {
  expect(player.faults).toEqual([]);
});
