import { afterAll, beforeAll, expect, test } from 'vitest';
import { firstVisit, totalOf, weigh } from '../../tools/bench/firstVisit.ts';
import { connected, eventually, newPlayer, openTable, type Player, type Table } from './player.ts';

let table: Table;
let player: Player;

beforeAll(async () => {
  table = await openTable();
  player = await newPlayer(table);
});
afterAll(() => table.close());

const link = () => table.server.game.world.links.get(connected(table)[0]);

test('a newcomer agrees once and stands in the hall', async () => {
  await player.page.goto(table.address);
  await player.page.getByText('同意', { exact: true }).click();
  const first = await eventually(link, 'the login');
  await player.page.reload();
  const second = await eventually(() => (link() === first ? null : link()), 'the second login, without a question');
  expect(second.userId).toBe(first.userId);
});

test('a server that ends and comes back finds its player again', async () => {
  const { userId } = link()!;
  await table.restartServer(3);
  expect((await eventually(link, 'the same player')).userId).toBe(userId);
});

test('the page had no fault and asked nobody else', () => {
  expect([player.faults, player.strangers]).toEqual([[], []]);
});

test('a first visit fetches the start and the hall, and leaves the features for later', async () => {
  await player.page.close();
  const files = await firstVisit(table.browser);
  expect(totalOf(files), weigh(files)).toBeLessThan(8.7e6);
});
