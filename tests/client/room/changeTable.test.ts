import { beforeAll, expect, test } from 'vitest';
import { scene } from '#engine';
import { advance, find, tap, until } from '#engine/testing';
import { AppEvent } from '#fish/Core/AppEvent';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { RoleInfo } from '#fish/View/Game/Role/RoleInfo';
import { RoleLayer } from '#fish/View/Game/RoleLayer';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { withoutGuides } from '../support/backstage.ts';
import { startClient } from '../support/harness.ts';
import { hallWithRooms } from '../support/player.ts';

beforeAll(async () => {
  const { game } = await startClient();
  withoutGuides(game);
});

/** Waits until the player has a seat with a turret. */
async function seated(): Promise<RoleLayer> {
  const seats = (): RoleLayer | null => find('roleLayer')?.get(RoleLayer) ?? null;
  await until(() => scene.name === 'game' && seats()?.getTurret(GameModel.myRealSeat), 30);
  advance(500);
  return seats()!;
}
const money = (seats: RoleLayer): string => seats.players.roles[GameModel.myRealSeat % 2].get(RoleInfo)!.lblChip!.text;

test('a player has the right money at the table, and can change the table in the menu', async () => {
  await hallWithRooms();
  dispatchEvent(AppEvent.REQ_QUICK_SIGN_UP, 1100);
  const first = await seated();
  expect(money(first)).toBe('20,000');

  if (!find('naviBg')!.active) tap(find('selectBtn')!);
  advance(300);
  tap(find('btnChange')!);
  await until(() => scene.name !== 'game', 10);
  const second = await seated();
  expect([second === first, money(second)]).toEqual([false, '20,000']);
  expect([HallModel.goToRoom, HallModel.silentChangeScene]).toEqual([-1, false]);
});
