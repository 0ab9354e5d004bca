import { expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { type Amounts, books, total } from '../account/money.ts';
import { valued, WORTH, worthOf } from '../account/worth.ts';
import { enter, setUp, shoot, strike } from '../room/fixture.ts';
import { invite } from '../room/guests.ts';
import { gameFiles } from '../room/sea/files.ts';
import { addFish } from '../room/sea/schedule.ts';
import { clock } from '../room/sea/sea.ts';
import { pirates } from './index.ts';
import { PIRATE_ROOM } from './loot.ts';
import { prizePurse, ranking, settleDay, TITHE } from './ranking.ts';

const SHIP = Id.MSGID_FISH_GAME_PIRATE_SHIP;
const MAP = Id.MSGID_FISH_GAME_TREASURE_MAP;

function seated(props: Amounts = {}, room = PIRATE_ROOM) {
  const game = setUp({ features: [pirates], data: gameFiles });
  const user = game.addUser(1, { props, bean: 1e10, exp: 1e9 });
  enter(game, 1, room);
  const last = (id: number, kind = 'push') => game.sent.findLast(one => one.id === id && one.kind === kind)?.data;
  const ask = (id: number, data: object) => {
    game.request(1, id, data);
    return last(id, 'reply');
  };
  return { game, user, last, ask, table: game.rooms.world.tables[0]! };
}

test.each([
  [150, PIRATE_ROOM, ['sr']],
  [408, PIRATE_ROOM, ['cbp', 'sr', 'st']],
  [150, 1100, ['sr']],
  [408, 1102, ['cbp', 'sr', 'st']],
])('fish %i in room %i pays back the intended ratio, including all props', (type, room, loot) => {
  const { game, table, user } = seated({}, room);
  const source = { data: gameFiles, random: game.ctx.random };
  for (let shot = 0, id = 0; shot < 60_000; shot++) {
    if (!table.sea.fish.has(id)) id = addFish(source, table.sea, { type, at: clock(table.sea, game.ctx.now()) })!.id;
    shoot(game, 1, 0);
    strike(game, 1, 0, id);
    game.take();
  }
  const { won, spent } = books(game.ctx);
  expect(Object.keys(user.props).sort()).toEqual(loot);
  expect(Math.abs((worthOf(valued(won!)) - game.luck()) / -(spent!['c']! + (spent!['b'] ?? 0)) - 0.97)).toBeLessThan(0.025);
});

test('a voyage pays what it announces, whatever the client reports, and the value of its rudders on average', () => {
  const { game, user, ask, last, table } = seated({ sr: 20 * 400 });
  for (let voyage = 0; voyage < 400; voyage++) {
    const before = user.chip;
    table.seats[0]!.lastShot = game.ctx.now();
    expect(ask(SHIP, { a: 1, id: 1 }).result_id).toBe(0);
    if (voyage % 2) for (const t of [1, 1, 2, 3, 4, 5, 5, 6]) ask(SHIP, { a: 2, t, f: [...table.sea.fish.keys()] });
    game.pass(8000, 1000);
    expect(last(SHIP)).toMatchObject({ a: 4, c: user.chip - before, f: user.chip });
    game.take();
  }
  expect(total(user, 'sr')).toBe(0);
  expect(user.chip / (20 * 400 * WORTH.sr)).toBeCloseTo(1 - TITHE, 1);
});

test.each([
  ['there are too few rudders', PIRATE_ROOM, [{ a: 1, id: 2 }], 50],
  [
    'another ship is at sea',
    PIRATE_ROOM,
    [
      { a: 1, id: 1 },
      { a: 1, id: 1 },
    ],
    30,
  ],
  ['the ship is unknown', PIRATE_ROOM, [{ a: 3, id: 7 }], 50],
  ['the room has no pirates', 1100, [{ a: 1, id: 1 }], 50],
])('a ship can’t be called or selected if %s', (_, room, requests, left) => {
  const { user, ask } = seated({ sr: 50 }, room);
  expect(requests.map(data => ask(SHIP, data)).at(-1)).toMatchObject({ result_id: 1, message: expect.any(String) });
  expect(total(user, 'sr')).toBe(left);
});

test('a player who leaves during a voyage is paid, and the server plays the voyages of guests', () => {
  const { game, user, ask, last, table } = seated({ sr: 20 });
  invite(game.rooms.world, table);
  const guest = table.seats.find(seat => seat?.guest)!.guest!.user;
  guest.props['sr'] = 20;
  game.pass(5000);
  expect(last(SHIP)).toMatchObject({ a: 4, u: guest.id });
  ask(SHIP, { a: 1, id: 1 });
  ask(Id.MSGID_SMALL_GAME_QX_QUIT, {});
  expect(user.bean - 1e10).toBeGreaterThanOrEqual(9500);
});

test('a treasure costs nine pieces, can be replaced twice and claimed once, and the map stays complete until then', () => {
  const { user, ask, last } = seated({ cbp: 20 });
  const steps = [3, 2, 1, 1, 2, 2, 2, 0].map(a => ask(MAP, { a }));
  expect(steps.map(({ result_id, t }) => (result_id ? 'no' : t))).toEqual(['no', 'no', 2, 'no', 1, 0, 'no', 0]);
  const { w, cbp } = steps.at(-1);
  expect(cbp).toBe(20);
  ask(MAP, { a: 3 });
  expect(ask(MAP, { a: 3 }).result_id).toBe(1);
  expect([last(MAP).w, user.chip, total(user, 'cbp')]).toEqual([w, w.c, 11]);
});

test('with the best strategy, treasures pay the value of the pieces and not more', () => {
  const { game, ask } = seated({ cbp: 9 * 3000 });
  const finds = Array.from({ length: 3000 }, () => {
    const three = [1, 2, 2].map(a => worthOf(ask(MAP, { a }).w));
    ask(MAP, { a: 3 });
    game.take();
    return three;
  });
  const mean = (of: (three: number[]) => number) => finds.reduce((sum, three) => sum + of(three), 0) / finds.length;
  const third = mean(three => three[2]!);
  const second = mean(([, b, c]) => (b! > third ? b! : c!));
  const best = mean(([a, b, c]) => (a! > second ? a! : b! > third ? b! : c!));
  expect(Math.abs(best / (9 * WORTH.cbp) - (1 - TITHE))).toBeLessThan(0.02);
});

test('the daily prize is the one that the ranking shows, and is taken from the ranking’s fund', () => {
  const { game, user, ask } = seated({ cbp: 9 });
  for (const a of [1, 3]) ask(MAP, { a });
  const { rank, award, list, scores } = ranking(game.ctx, user);
  expect([rank, list[0]!.value]).toEqual([1, scores[1]]);
  const before = prizePurse(game.ctx).chips;
  settleDay(game.ctx, { before: game.ctx.today() });
  expect(before - prizePurse(game.ctx).chips).toBe(worthOf(award[0]!.award));
});
