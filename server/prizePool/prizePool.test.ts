import { expect, test } from 'vitest';
import { FISH } from '#fish/Core/Def/fish';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { runCommand } from '../net/dev.ts';
import { pointLottery } from '../pointLottery/index.ts';
import { enter, setUp, shoot, strike } from '../room/fixture.ts';
import { invite } from '../room/guests.ts';
import { gameFiles } from '../room/sea/files.ts';
import { poolChips, prizePool } from './index.ts';

function member(room: number) {
  const game = setUp({ seed: 2, features: [pointLottery, prizePool], data: gameFiles });
  const user = game.addUser(1, { bean: 1e12, exp: 1e12 });
  enter(game, 1, room);
  game.request(1, Id.MSGID_FISH_GAME_PP_PARTIN, { v: true });
  const joined = game.take().at(-1)!.data.result_id === 0;
  let target = -1;
  const fireAt = (type: number): void => {
    const { fish } = game.rooms.world.tables[0]!.sea;
    if (!fish.has(target)) {
      game.rooms.dev('fish', { type: String(type) });
      [[, target]] = game.sent.at(-1)!.data.fishs;
      fish.get(target)!.start -= 10;
    }
    shoot(game, 1, 0);
    strike(game, 1, 0, target);
  };
  return { game, user, joined, fireAt };
}

test('only the deep-sea room has a pool', () => {
  expect([member(1103).joined, member(1102).joined]).toEqual([false, true]);
});

test.each([
  ['golden fish', FISH.GOLDEN_MINNOW],
  ['their kings', FISH.CROWN],
])('chips, points and pool prizes of %s together match the pay-out ratio', (_, type) => {
  const { game, user, fireAt } = member(1102);
  let tickets = 0;
  for (let shot = 0; shot < 30_000; shot++) {
    fireAt(type);
    for (const { id, data } of game.take()) if (id === Id.MSGID_FISH_GAME_CATCH_FISH) tickets += data.r[0].gp;
  }
  const { spent = 0, won = 0 } = game.ledger();
  expect(tickets).toBeGreaterThan(0);
  expect(tickets).toBe(won / 9);
  expect((won + user.gold + tickets - game.luck()) / -spent).toBeCloseTo(0.97, 2);
});

test.each([1, 3])('with power %i, prizes have the published chances and are taken from the pool', power => {
  const { game, fireAt } = member(1102);
  game.request(1, Id.MSGID_FISH_GAME_SWITCH_POWER, { p: power });
  game.rooms.dev('catch', { count: '1e9' });
  const catches = 3000;
  const prizes = [0, 0, 0];
  for (let i = 0; i < catches; i++) {
    const before = poolChips(game.ctx);
    fireAt(FISH.GOLDEN_DRAGON);
    const prize = game.take().find(({ id }) => id === Id.MSGID_FISH_GAME_PP_AWARD)?.data;
    if (prize) prizes[prize.plevel - 1]++;
    expect(poolChips(game.ctx)).toBe(before + 50_000 - (prize?.pchip ?? 0));
  }
  for (const [level, perMille] of [0.002, 0.025, 0.35].entries()) {
    const due = (catches * 500 * perMille) / 1000;
    expect(Math.abs(prizes[level]! - due)).toBeLessThan(3 * Math.sqrt(due));
  }
});

test('golden fish of guests change the pool, and a grand prize takes the announced part of it until the server has filled it up', () => {
  const { game } = member(1102);
  const [table] = game.rooms.world.tables;
  const shown = () =>
    game.take().flatMap(({ to, id, data }) => (id === Id.MSGID_FISH_GAME_PPCHIP_CHG && to === 1 ? data.chip : []));
  game.rooms.world.robots = 0;
  invite(game.rooms.world, table!);
  game.rooms.dev('catch', { count: '1e9' });
  const chips: number[] = [];
  for (let i = 0; i < 200; i++) {
    if (i % 10 === 0) game.rooms.dev('fish', { type: `${FISH.GOLDEN_DRAGON}` });
    game.pass(100);
    const news = shown();
    // compare immediately, because the pool fills up if the guest has won a prize
    if (news.length) expect(news.at(-1)).toBe(poolChips(game.ctx));
    chips.push(...news);
  }
  expect(chips.length).toBeGreaterThan(0);
  // an amount can return later, after a prize
  expect(chips.filter((chip, i) => chip === chips[i - 1])).toEqual([]);

  table!.seats[0]!.multiple = 10_000;
  const before = poolChips(game.ctx);
  runCommand(game.ctx, 'pool-prize', { user: '1', level: '1' });
  const { pchip } = game.take().find(({ id }) => id === Id.MSGID_FISH_GAME_PP_AWARD)!.data;
  expect([pchip, poolChips(game.ctx)]).toEqual([Math.max(Math.floor(before / 10), 50_000_000), before - pchip]);
  table!.seats.fill(undefined);
  game.pass(20 * 60_000);
  expect(poolChips(game.ctx)).toBe(500_000_000);
});
