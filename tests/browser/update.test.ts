import { appendFileSync, cpSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { runCommand } from '../../server/net/dev.ts';
import { publish, scriptsOf } from '../../tools/release.ts';
import { comeAgain, newPlayer, openTable, type Player, type Table } from './player.ts';
import { inScene, press, shown } from './screen.ts';

/** Tests updates of the game without a new app. */

const CHANGED = ['engine', 'MainPacket', 'package-fish'];

let table: Table;
let player: Player;

beforeAll(async () => {
  table = await openTable();
  player = await newPlayer(table, { width: 640, height: 360 });
  await comeAgain(table, player);
  await inScene(player.page, 'hall');
});
afterAll(() => table.close());

/** Publishes the build. Each package contains the name of its release, and `more` code. */
function release(name: string, more = ''): void {
  const build = join(table.folder, name);
  cpSync('dist', build, { recursive: true });
  for (const chunk of CHANGED)
    appendFileSync(join(build, scriptsOf(build), `${chunk}.js`), `\n(globalThis.ran ??= []).push('${name}');${more}`);
  publish(build, 'dist', table.folder);
}
async function running(page = player.page): Promise<unknown> {
  await inScene(page, 'hall');
  return page.evaluate('globalThis.ran');
}
const all = (name: string) => CHANGED.map(() => name);

test('a damaged file does not break the old version, and the retry installs the new one', async () => {
  const { page } = player;
  release('first');
  const file = join(table.folder, 'updates/code/package-fish.js');
  const whole = readFileSync(file);
  writeFileSync(file, `${whole};alert(1)`);
  await page.reload();
  await press(page, '进入游戏');
  expect(await running()).toBeUndefined();

  await page.reload();
  await shown(page, '更新没有完成');
  writeFileSync(file, whole);
  await press(page, '重 试');
  expect(await running()).toEqual(all('first'));
});

test('an interrupted download shows its progress, and the next start finishes it', async () => {
  const { page, context } = player;
  release('second');
  let isInterrupted = true;
  await context.route('**/updates/code/engine.js', route => (isInterrupted ? undefined : route.continue()));
  await page.reload();
  await shown(page, '(2/3个文件)');
  expect(await page.evaluate('globalThis.ran')).toContain('first');
  // without the route, the browser would continue this download, and the game would reload the page at the same time
  isInterrupted = false;
  await page.reload();
  expect(await running()).toEqual(all('second'));
  await context.unrouteAll();
});

test('a second open tab uses the update that the first one has installed, and neither downloads a script again', async () => {
  const { page, context } = player;
  const other = await context.newPage();
  await other.goto(page.url());
  await inScene(other, 'hall');
  release('for both');
  table.requested.length = 0;
  await page.reload();
  expect(await running()).toEqual(all('for both'));
  await other.reload();
  expect(await running(other)).toEqual(all('for both'));
  expect(table.requested.filter(path => path.startsWith('/code-'))).toEqual([]);
  await other.close();
});

test('if a release can’t start, the next start uses the files of the app, and can then find a better release', async () => {
  const { page } = player;
  release('broken', 'throw new Error("broken")');
  await page.reload();
  await page.getByText('游戏加载失败').waitFor();
  await page.reload();
  expect(await running()).toBeUndefined();
  release('third');
  await page.reload();
  expect(await running()).toEqual(all('third'));
});

test('if there is a new app in the store, the start continues after its download', async () => {
  const { page } = player;
  runCommand(table.server.game.world, 'new-app', { version: '1.9.0' });
  await page.reload();
  await press(page, '立即更新');
  await shown(page, '正在下载资源包中');
  expect(await running()).toEqual(all('third'));
  expect(player.faults).toEqual([]);
});
