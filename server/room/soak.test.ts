import { expect, test } from 'vitest';
import { enter, setUp, shoot, strike, sum, Viewer } from './fixture.ts';

test('twenty minutes of play leave no growing lists in memory', () => {
  const game = setUp({ seed: 5, company: true });
  for (const u of [1, 2]) {
    game.addUser(u, { bean: 1e9 });
    enter(game, u);
  }
  const view = new Viewer(game, 1);
  const before = game.money();
  const maps = new Set<number>();
  const seen = new Set<number>();
  const sizes: number[] = [];
  for (let step = 0; step < 20 * 60 * 4; step++) {
    game.pass(250, 50);
    view.read();
    const there = view.swimming();
    for (const u of [1, 2]) {
      const fish = there[(step * u) % there.length];
      if (!fish) continue;
      shoot(game, u, step % 1001);
      strike(game, u, step % 1001, fish);
    }
    view.read();
    game.take();
    const { tables } = JSON.parse(game.rooms.dev('state', {}));
    const [{ map, fish, bullets, seats }] = tables;
    expect(tables).toHaveLength(1);
    maps.add(map);
    for (const id of seats) seen.add(id);
    sizes.push(fish + bullets);
  }
  // Waves of fish cause peaks, so compare the medians.
  const middle = (part: number[]) => part.toSorted((a, b) => a - b)[part.length >> 1]!;
  const quarter = sizes.length / 4;
  expect(maps.size).toBeGreaterThan(1);
  expect(seen.size).toBeGreaterThan(4);
  expect(middle(sizes.slice(-quarter))).toBeLessThan(1.3 * middle(sizes.slice(0, quarter)));
  expect(Math.max(...sizes)).toBeLessThan(600);
  expect(game.money()).toBe(before + sum(game.ledger()));
});
