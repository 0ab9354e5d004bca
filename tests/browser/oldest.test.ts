import { afterAll, beforeAll, expect, test } from 'vitest';
import { MEMBERS, NEW_GLOBALS } from '../../tools/newer.ts';
import { comeAgain, eventually, newPlayer, openTable, type Table } from './player.ts';
import { inScene, press, shown } from './screen.ts';

/** Tests the game in a browser without any features that the oldest supported browsers lack. */

let table: Table;
beforeAll(async () => {
  table = await openTable();
});
afterAll(() => table.close());

/** Removes the features. Runs in the page before everything else. */
function forget({ globals, members }: { globals: string[]; members: typeof MEMBERS }): void {
  const all = globalThis as any;
  for (const name of globals) delete all[name];
  for (const { owner, name, isStatic } of members) {
    const type = all[owner];
    if (typeof type !== 'function') continue;
    const construct = () => {
      throw new TypeError('Illegal constructor');
    };
    if (owner === name) all[owner] = new Proxy(type, { construct });
    if (isStatic !== false) delete type[name];
    if (!isStatic) delete type.prototype?.[name];
  }
}

test('the game works: the hall, a table and a shot', async () => {
  // a small window, because rendering without a GPU is slow
  const player = await newPlayer(table, { width: 640, height: 360 });
  const { page } = player;
  await page.addInitScript(forget, { globals: NEW_GLOBALS, members: MEMBERS.filter(({ newer }) => newer) });
  const id = await comeAgain(table, player);
  await shown(page, '≥8万');
  expect(await page.evaluate(() => ['OffscreenCanvas' in window, 'canParse' in URL, 'toSorted' in []])).not.toContain(true);
  await press(page, '渔村港湾');
  await inScene(page, 'game');
  const { user } = table.server.game.world.accounts.get(id)!;
  const before = user.bean;
  await eventually(async () => {
    await page.mouse.click(350, 160, { delay: 500 });
    return user.bean < before;
  }, 'a shot');
  expect([player.faults, player.missed]).toEqual([[], []]);
});

test.each([
  ['findLast', '浏览器版本过低'],
  ['getContext', '无法使用 WebGL'],
])('in a browser without %s, the page explains why the game can’t start: %s', async (lacks, words) => {
  const { page } = await newPlayer(table);
  await page.addInitScript(name => {
    if (name === 'getContext') HTMLCanvasElement.prototype.getContext = () => null;
    else delete (Array.prototype as any)[name];
  }, lacks);
  await page.goto(table.address);
  await eventually(() => page.getByText(words).isVisible(), 'the words');
  expect(await page.locator('canvas').count()).toBe(0);
});
