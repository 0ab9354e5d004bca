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

test.each([
  ['turns the page', true, '请点一下屏幕'],
  ['is told to turn off the rotation lock if the browser can’t turn the page', false, '请关闭方向锁定'],
])('a player who taps a phone that is held upright %s', async (_, canTurn, words) => {
  const { page, context } = await newPlayer(table, { width: 390, height: 844 }, { hasTouch: true, isMobile: true });
  await page.addInitScript(works => {
    let fail = (): void => {};
    screen.orientation.lock = () => {
      // a second lock ends the first one
      fail();
      return new Promise((done, failed) => {
        fail = () => failed(new Error('no lock'));
        setTimeout(() => {
          document.title = 'answered';
          if (works) done();
          else fail();
        }, 300);
      });
    };
  }, canTurn);
  await page.goto(table.address);
  const hint = page.locator('#turn small');
  for (let i = 0; i < 2; i++) await hint.tap();
  await eventually(async () => (await page.title()) === 'answered', 'the lock');
  const isFull = () => page.evaluate(() => Boolean(document.fullscreenElement));
  await eventually(async () => (await isFull()) === canTurn, 'the right size');
  expect(await hint.innerText()).toContain(words);
  await context.close();
});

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
