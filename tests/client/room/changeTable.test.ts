import { expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, find, tap, until } from '#engine/testing';
import { AppEvent } from '#fish/Core/AppEvent';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { RoleInfo } from '#fish/View/Game/Role/RoleInfo';
import { RoleLayer } from '#fish/View/Game/RoleLayer';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { SEA } from '../support/atTable.ts';
import { spoil, withoutGuides } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { hallWithRooms } from '../support/player.ts';
import { startVisitor } from '../support/visitor.ts';
import { watchLine } from '../trouble/line.ts';

/** Waits until the player has a seat with a turret. */
async function seated(): Promise<RoleLayer> {
  const seats = (): RoleLayer | null => find('roleLayer')?.get(RoleLayer) ?? null;
  await until(() => scene.name === 'game' && seats()?.getTurret(GameModel.myRealSeat), 30);
  advance(500);
  return seats()!;
}
const money = (seats: RoleLayer): string => seats.players.roles[GameModel.myRealSeat % 2].get(RoleInfo)!.lblChip.text;

test('a player has the right money at the table, and can change the table in the menu', async () => {
  const { game } = await startClient();
  withoutGuides(game);
  await hallWithRooms();
  dispatchEvent(AppEvent.REQ_QUICK_SIGN_UP, 1100);
  const first = await seated();
  expect(money(first)).toBe('40,000');

  if (!find('naviBg')!.active) tap(find('selectBtn')!);
  advance(300);
  tap(find('btnChange')!);
  await until(() => scene.name !== 'game', 10);
  const second = await seated();
  expect([second === first, money(second)]).toEqual([false, '40,000']);
  expect([HallModel.goToRoom, HallModel.silentChangeScene]).toEqual([-1, false]);
});

test.each([
  ['the server has not received the wish', 'QUIT', 'refuse'],
  ['the server has assigned the new seat', 'SIGN_UP', 'lost'],
  ['the new table opens', 'JOIN_TABLE', 'refuse'],
] as const)(
  'if the connection is lost during a change of tables while %s, the player can fire, and leave for the hall',
  async (_, message, kind) => {
    const me = await startVisitor({ latency: 100, ready: watchLine });
    await me.enter(1100);
    const reconnections = me.hear('NTF_RECONNECT_SUCCESS');
    spoil(me.game, `MSGID_SMALL_GAME_QX_${message}`, kind);
    await me.tap('selectBtn');
    await me.tap('btnChange');
    await me.until(() => reconnections.length && scene.name === 'game');
    await me.wait(5);
    expect(find('navigateLayer')!.children.filter(({ name }) => name === 'prefab_game_warhead_item')).toHaveLength(1);
    const [before] = me.money();
    me.hold(SEA, 200);
    await me.until(() => me.money()[0] !== before);
    await me.leave();
  },
);
