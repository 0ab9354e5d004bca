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

test('a new player accepts the agreement once and gets to the hall', async () => {
  // the pictures of the first scene load while the player still reads the agreement
  const pictures = player.page.waitForRequest(/\/art\/opening\./);
  // there can't be any updates yet, so the game doesn't wait for the list of its own files
  await player.page.route('**/project.manifest?*', route => pictures.then(() => route.continue()), { times: 1 });
  await player.page.goto(table.address);
  await pictures;
  await player.page.getByText('同意', { exact: true }).click();
  const first = await eventually(link, 'the login');
  await player.page.reload();
  const second = await eventually(() => (link() === first ? null : link()), 'the second login, without a question');
  expect(second.userId).toBe(first.userId);
});

test('the player is connected again after the server was restarted', async () => {
  const { userId } = link()!;
  await table.restartServer(3);
  expect((await eventually(link, 'the same player')).userId).toBe(userId);
});

test('there were no errors in the page, and no requests to other hosts', () => {
  expect([player.faults, player.strangers]).toEqual([[], []]);
});

test('the first visit and the way into a room stay below their download limits, and features load later', async () => {
  await player.page.close();
  const { hall, room } = await weighVisit(table.browser);
  expect(totalOf(hall), weigh(hall)).toBeLessThan(2.9e6);
  expect(totalOf(room), weigh(room)).toBeLessThan(2.7e6);
  // the sea and the swim paths are needed immediately
  expect([...room.keys()].join()).toMatch(/sea-harbour.*swim-paths|swim-paths.*sea-harbour/);
});
