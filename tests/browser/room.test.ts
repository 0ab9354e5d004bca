import { afterAll, beforeAll, expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { comeAgain, eventually, newPlayer, openTable, type Player, type Table } from './player.ts';
import { inPage, inScene, press, script } from './screen.ts';

/** Tests a room in the built game: shots and wins are stored on the server, whatever happens to the page. */

/** A position in the sea, in game units from the lower left corner. */
const SEA = { x: 700, y: 400 };
/** The player's turret at the lower left. */
const TURRET = { x: 350, y: 60 };

let table: Table;
let player: Player;
let id: number;

const world = () => table.server.game.world;
const link = () => world().links.get(id);
const user = () => world().accounts.get(id)!.user;
const money = () => user().chip + user().bean;
const seat = () => world().rooms.location(id) as { seat_no: number; table_id: number } | undefined;
const books = (): Record<string, number> => JSON.parse(world().rooms.dev('state', {})).ledger;

/** A small window, because rendering without a GPU is slow. */
const SIZE = { width: 640, height: 360 };

/** Enters a room. This only works after the server has sent the list of rooms. */
async function takeSeat(): Promise<void> {
  await inScene(player.page, 'hall');
  await eventually(() => player.page.evaluate(`${script('package-fish')}.then(m => m.HallModel.roomList.length)`), 'the rooms');
  await press(player.page, '渔村港湾');
  await eventually(seat, 'a seat');
  await inScene(player.page, 'game');
}

/** Fires until `ask` returns something. A finger must be lifted and put down again after the room has opened. */
async function fireUntil<T>(ask: () => T, what: string, place = SEA): Promise<void> {
  const { mouse } = player.page;
  await mouse.move(...inPage(player.page, place));
  await eventually(async () => {
    await mouse.down();
    await new Promise(done => setTimeout(done, 700));
    await mouse.up();
    return ask();
  }, what);
}
const shoots = (): Promise<void> => {
  const before = books()['spent'] ?? 0;
  return fireUntil(() => (books()['spent'] ?? 0) < before, 'a shot');
};

beforeAll(async () => {
  table = await openTable();
  world().rooms.dev('company', { on: '0' });
  player = await newPlayer(table, SIZE);
  id = await comeAgain(table, player);
});
afterAll(() => table.close());

test('the player enters a room and catches a fish', async () => {
  await takeSeat();
  // tasks can pay a reward meanwhile, and the server pays some shots back
  const balance = () => Object.values(books()).reduce((sum, amount) => sum + amount);
  const before = balance();
  world().rooms.dev('catch', { count: '1000' });
  await fireUntil(() => books()['won'], 'a catch');
  world().rooms.dev('catch', { count: '0' });
  expect(money() - 100_000).toBe(balance() - before);
});

test('the turret aims at the finger after the window was resized', async () => {
  await player.page.setViewportSize({ width: 500, height: 420 });
  const { wire } = world();
  const { push } = wire;
  let way: { x: number; y: number } | undefined;
  wire.push = (userId, message, data) => {
    if (message === Id.MSGID_FISH_GAME_SHOT_BULLET) [way] = (data as { bullets: { x: number; y: number }[] }).bullets;
    push(userId, message, data);
  };
  const right = { x: 1000, y: 300 };
  await fireUntil(() => way && Math.abs(way.x - (right.x - TURRET.x)) < 5, 'a shot to the right', right);
  expect(way!.y).toBeCloseTo(right.y - TURRET.y, -1);
  wire.push = push;
  await player.page.setViewportSize(SIZE);
});

test.each([
  ['a lost connection', async () => link()!.drop()],
  ['a reload', () => player.page.reload()],
])('after %s, the player can continue to fire from the same seat', async (_, befall) => {
  const before = [link(), seat()];
  await befall();
  await eventually(() => link() && link() !== before[0], 'a new connection');
  await shoots();
  expect(seat()).toEqual(before[1]);
});

test('a player who leaves takes the money to the hall', async () => {
  await player.page.keyboard.press('Escape');
  await press(player.page, '退出');
  await eventually(() => !seat(), 'the way out');
  expect(user().chip).toBe(0);
  const { spent, won, 'paid back': back = 0 } = books();
  expect(user().bean).toBe(100_000 + spent! + won! + back);
  // the hall works: the player can enter a room again
  await takeSeat();
});

test('there were no errors in the page, and no requests to other hosts', () => {
  expect([player.faults, player.strangers]).toEqual([[], []]);
});
