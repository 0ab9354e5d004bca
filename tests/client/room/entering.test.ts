import { afterEach, expect, test, vi } from 'vitest';
import { resources, scene } from '#engine';
import { expectFault } from '#engine/testing';
import { code } from '#platform';
import { startPlayer } from '../support/atTable.ts';

/** Tests the way into a room if files don't arrive. */

const { load } = resources;
afterEach(() => {
  resources.load = load;
  vi.restoreAllMocks();
});

test.each([
  ['the table', /prefab_game$/, 'hall'],
  ['the paths of the fish', /dataVORN\/path/, 'game'],
])('if the script with %s is missing, the player is offered a restart', async (_, lost, place) => {
  const player = await startPlayer();
  resources.load = (path, kind, done) => load(lost.test(path) ? 'nowhere' : path, kind, done);
  vi.spyOn(code, 'isSpoiled').mockReturnValue(true);
  for (let i = 0; i < 300; i++) expectFault(/nowhere/);
  player.press('room_1');
  await player.until(() => player.texts().includes('重新启动'), 40);
  expect(scene.name).toBe(place);
});

test('a turret and a drawer that failed to load come as soon as they can be loaded', async () => {
  const player = await startPlayer();
  const parts = ['prefab_cannon_1', 'prefab_game_warhead_item'];
  resources.load = (path, kind, done) => load(parts.some(part => path.endsWith(part)) ? 'nowhere' : path, kind, done);
  for (let i = 0; i < 20; i++) expectFault(/nowhere/);
  await player.enter(1100);
  expect(parts.map(part => player.find(part))).toEqual([null, null]);
  resources.load = load;
  await player.until(() => parts.every(part => player.find(part)), 4);
});
