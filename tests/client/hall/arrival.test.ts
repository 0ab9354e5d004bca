/*
 * Plays the arrival in the hall against a test server whose answers can be refused, lost or
 * delayed. The tests disturb one step, or start the client again in the middle of a visit, and
 * then wait for what the player must see: the gift, the guide or the sign-in view. The marks on
 * the player's record decide which guides are still due, so some tests change them directly.
 */
import { expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, tap, until } from '#engine/testing';
import { GUIDES } from '#server/hall/hall';
import { startAgain } from '../account/forms.ts';
import { spoil } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { hallWithRooms, sees, shown } from '../support/player.ts';
import { startVisitor } from '../support/visitor.ts';

/** What a player gets in the hall after a login, even if something gets in the way. */

test.each([
  ['/smallgame/welfare/register/info', 'refuse'],
  ['/smallgame/welfare/register/info', 'lost'],
  ['/smallgame/noviceguicfg', 'refuse'],
  ['/smallgame/noviceguicfg', 'lost'],
] as const)('a newcomer gets the gift and the guide even if %s fails once: %s', async (path, kind) => {
  const { game } = await startClient();
  // The fault has to be in place before the hall sends its first requests.
  spoil(game, path, kind);
  await hallWithRooms();
  await shown('点击任意位置领取');
  // nothing can be claimed until the data was reloaded
  advance(4000);
  tap({ x: 640, y: 300 });
  await until(() => sees('游戏豆') && !sees('点击任意位置领取'));
  await shown('(点击进入游戏)');
});

test.each([0, 300])(
  'a player who was led back to a table gets the day’s pop-ups afterwards, with a latency of %i ms',
  async latency => {
    const me = await startVisitor({ latency });
    await me.enter(1100);
    me.dev('pop-ups', { user: me.id });
    await startAgain();
    await me.until(() => scene.name === 'hall', 20);
    // The restart leads through the hall back to the table, and the sign-in view is only expected
    // once the player has left the room.
    await me.until(() => scene.name === 'game', 20);
    await me.wait(5);
    await me.leave();
    await me.until(() => me.find('prefab_signview'), 10);
  },
);

test('the guide into the first room does not come again after a reload on the way', async () => {
  const me = await startVisitor();
  await me.enter(1100);
  // the reload has interrupted the report
  me.record.marks['guide201'] = 0;
  await startAgain();
  await me.until(() => scene.name === 'hall', 20);
  await me.until(() => scene.name === 'game', 20);
  await me.wait(5);
  await me.leave();
  await me.wait(5);
  // The guide stays hidden, and its mark is 1 again although it was set to 0 before the restart.
  expect([sees('(点击进入游戏)'), me.record.marks['guide201']]).toEqual([false, 1]);
});

test('the day’s pop-ups come even if the response before them was lost', async () => {
  const me = await startVisitor({
    ready({ game, dev }) {
      dev('pop-ups');
      spoil(game, '/smallgame/welfare/register/info', 'lost');
    },
  });
  await me.until(() => me.find('prefab_signview'), 10);
});

test.each([
  ['is lost once', 'lost', 0],
  ['comes late', 'slow', 2000],
  ['comes too late', 'slow', 6000],
] as const)('a newcomer gets the guide and no pop-ups, even if the list of guides %s', async (_, kind, delay) => {
  const me = await startVisitor({
    ready({ game, record, dev }) {
      // Without any guide marks the player counts as a newcomer.
      for (const [guide] of GUIDES) delete record.marks[`guide${guide}`];
      dev('pop-ups');
      spoil(game, '/smallgame/noviceguicfg', kind, delay);
    },
  });
  await me.see('(点击进入游戏)');
  // The pop-ups are switched on, so they get some time to appear wrongly after the guide.
  await me.wait(3);
  expect(me.find('prefab_signview')).toBe(null);
});
