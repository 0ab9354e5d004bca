import { afterAll, beforeAll, expect, test } from 'vitest';
import { comeAgain, eventually, newPlayer, openTable, type Player, type Table } from './player.ts';
import { backToHall, inPage, inScene, press, shown, shows } from './screen.ts';

/** Tests the game on a phone in the local network. Over plain HTTP, browsers disable some features. */

let table: Table;
let player: Player;
let id: number;
/** Pictures from the game server, with the status of each response. */
const served: [address: string, status: number][] = [];

beforeAll(async () => {
  table = await openTable('sea.test');
  player = await newPlayer(table, { width: 640, height: 360 });
  player.page.on('response', answer => {
    // the built game reaches the server at this port
    if (new URL(answer.url()).port === '8080' && /\.(jpg|webp)$/.test(answer.url())) served.push([answer.url(), answer.status()]);
  });
});
afterAll(() => table.close());

const linkOf = (player: number) => table.server.game.world.links.get(player);

test('a player signs in, and is recognised after a reload', async () => {
  const { page } = player;
  id = await comeAgain(table, player);
  await inScene(page, 'hall');
  expect(await page.evaluate('isSecureContext')).toBe(false);
  const first = linkOf(id);
  await page.reload();
  await eventually(() => linkOf(id) !== first && linkOf(id), 'the second login, without a question');
  await inScene(page, 'hall');
});

test('a purchase is paid, and the player gets it', async () => {
  const { page } = player;
  await press(page, '商城');
  await press(page, '游戏豆');
  await press(page, '6万游戏豆');
  await page.getByText('支付', { exact: true }).click();
  await shown(page, '您的充值已经到账');
  await shown(page, '查看特权');
  await eventually(async () => !(await shows(page, '您的充值已经到账')), 'the notice to go');
});

test('the player can enter a room and fire', async () => {
  const { page } = player;
  await backToHall(page);
  const { rooms } = table.server.game.world;
  await press(page, '渔村港湾');
  await inScene(page, 'game');
  await page.mouse.move(...inPage(page, { x: 700, y: 400 }));
  await eventually(async () => {
    await page.mouse.down();
    await new Promise(done => setTimeout(done, 700));
    await page.mouse.up();
    return JSON.parse(rooms.dev('state', {})).ledger.spent;
  }, 'a shot');
});

test('pictures came from the server, and there were no errors', () => {
  expect(served.filter(([, status]) => status !== 200)).toEqual([]);
  expect(served.length).toBeGreaterThan(0);
  expect([player.faults, player.missed]).toEqual([[], []]);
});
