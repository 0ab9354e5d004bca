import { afterAll, beforeAll, expect, test } from 'vitest';
import { connected, eventually, newPlayer, openTable, type Player, type Table } from './player';

let table: Table;
let player: Player;

beforeAll(async () => {
  table = await openTable();
  player = await newPlayer(table);
});
afterAll(() => table.close());

test('a newcomer agrees once and stands in the hall', async () => {
  await player.page.goto(table.address);
  await player.page.getByText('同意', { exact: true }).click();
  await eventually(() => connected(table).length === 1, 'the login');
  await player.page.reload();
  await eventually(() => connected(table).length === 1, 'the second login, without a question');
  expect(player.faults).toEqual([]);
  expect(player.strangers).toEqual([]);
});
