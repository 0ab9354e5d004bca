import { expect, test } from 'vitest';
import { call, enter } from '../caller.ts';
import { runCommand } from '../net/dev.ts';
import { testGame } from '../testing.ts';
import { prizeWorth, TIERS } from './tiers.ts';

function player(points: number, fish: number) {
  const { game } = testGame();
  const { who: me } = enter(game);
  runCommand(game.world, 'gold-points', { user: String(me.userid), points: String(points), fish: String(fish) });
  return {
    draw: (type: number) => call(game, 'POST', '/smallgame/gold/claim', { ...me, type }),
    records: () => call(game, 'GET', '/smallgame/records/gold', { ...me, page: 1 }).lists,
    points: () => game.world.user(me.userid)!.gold,
  };
}

test.each(TIERS)('$name pays back its price on average, can be drawn once for five fish, and is recorded', tier => {
  const { price, prizes, chances } = tier;
  expect(prizes.reduce((mean, prize, i) => mean + chances[i]! * prizeWorth(prize, price), 0) / price).toBeCloseTo(1, 3);
  expect(Math.min(...chances)).toBeGreaterThan(0.005);

  const type = TIERS.indexOf(tier) + 1;
  const { draw, records, points } = player(2 * price, 5);
  const { index, award, final } = draw(type);
  expect(award).toMatchObject(prizes[index]!);
  expect([final.g, points()]).toEqual(Array(2).fill(price + (award.g ?? 0)));
  expect(draw(type).reason).toBe('黄金鱼数量不足');
  expect(records()).toMatchObject([{ category: type, award: prizes[index] }]);
});

test.each([
  [1999, 5, 1, '积分不足'],
  [2000, 4, 1, '黄金鱼数量不足'],
  [2000, 5, 0, '宝藏不存在'],
  [2000, 5, 6, '宝藏不存在'],
])('a player with %i points and %i golden fish can’t draw from tier %i', (held, fish, type, reason) => {
  const { draw, points } = player(held, fish);
  expect([draw(type).reason, points()]).toEqual([reason, held]);
});
