import { expect, test } from 'vitest';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { getFishPos } from '#fish/View/Game/Fish/finding';
import { surroundings } from '#platform/surroundings';
import { startPlayer } from '../support/atTable.ts';

/** Distance from the edge of the field. */
const depth = (fish: number): number => {
  const { x, y } = getFishPos(fish);
  return Math.min(x, 1280 - x, y, 720 - y);
};

test('fish swim in from the edges and the sea stays full, even if the connection stalls for seven seconds again and again', async () => {
  const held: (() => void)[] = [];
  let stalls = false;
  const player = await startPlayer({
    ready() {
      const { socket } = surroundings;
      surroundings.socket = (address, { message, ...events }) =>
        socket(address, { ...events, message: text => void (stalls ? held.push(() => message(text)) : message(text)) });
    },
  });
  await player.enter(1100);
  // bosses and waves have paths of their own
  player.game.world.rooms.world.tables[0].sea.programme = [];
  player.pass(5000);
  const known = new Set(GameEntityModel.inScreenFishList);
  const depths: number[] = [];
  for (let step = 0; step < 270; step++) {
    stalls = step % 90 < 70;
    if (!stalls) for (const deliver of held.splice(0)) deliver();
    player.pass(100);
    const fresh = [...GameEntityModel.inScreenFishList].filter(fish => !known.has(fish));
    for (const fish of fresh) known.add(fish);
    depths.push(...fresh.map(depth));
    expect(GameEntityModel.inScreenFishList.size).toBeGreaterThan(15);
  }
  expect(depths.length).toBeGreaterThan(30);
  expect(Math.max(...depths)).toBeLessThan(50);
});
