import { afterAll, beforeAll, expect, test } from 'vitest';
import { totalOf, weigh, weighVisit } from '../../tools/bench/visit.ts';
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

test('a first visit and the way into a room are light, and leave the features for later', async () => {
  await player.page.close();
  const { hall, room } = await weighVisit(table.browser);
  expect(totalOf(hall), weigh(hall)).toBeLessThan(4e6);
  expect(totalOf(room), weigh(room)).toBeLessThan(3e6);
  // the sea and the swim paths belong to a room's first moments
  expect([...room.keys()].join()).toMatch(/sea-harbour.*swim-paths|swim-paths.*sea-harbour/);
});
