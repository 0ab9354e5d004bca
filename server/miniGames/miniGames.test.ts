/*
 * Plays the mini-games through real requests at a table and compares the payments with the value
 * of the caught fish. `seated` sets up a game with one rich player and returns helpers that share
 * it: `catchFish` starts games, `ask` sends a move and returns the reply, and `won` reads the
 * total from the books. The main rule under test is that chips are neither created nor lost,
 * whether a game is finished, left early, cut off or played by a guest.
 */
import { expect, test } from 'vitest';
import { FISH } from '#fish/Core/Def/fish';
import type { ElvesBox } from '#fish/Net/Socket/miniGames/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { books } from '../account/money.ts';
import { runCommand } from '../net/dev.ts';
import { enter, setUp, shoot, strike } from '../room/fixture.ts';
import { invite } from '../room/guests.ts';
import { gameFiles } from '../room/sea/files.ts';
import { addFish } from '../room/sea/schedule.ts';
import { clock } from '../room/sea/sea.ts';
import { miniGames } from './index.ts';
import { riddles } from './riddle.ts';
import { RIDDLES } from './riddles.ts';

const CAT = Id.MSGID_FISH_GAME_LUCKY_CAT;
const ELVES = Id.MSGID_FISH_GAME_THIEF_ELVES;
const ASKED = Id.MSGID_FISH_GAME_MA_RIDDLE_BEGIN;
const ANSWER = Id.MSGID_FISH_GAME_MA_RIDDLE_END;
const BOMB = 6;

function seated() {
  const game = setUp({ features: [miniGames], data: gameFiles });
  const user = game.addUser(1, { exp: 1e9 });
  enter(game, 1);
  const table = game.rooms.world.tables[0]!;
  const all = (id: number, kind = 'push') => game.sent.filter(one => one.id === id && one.kind === kind).map(({ data }) => data);
  const last = (id: number, kind?: string) => all(id, kind).at(-1);
  // Returns the latest reply with this id. If a request gets no reply, that is an older one or
  // undefined.
  const ask = (id: number, data: object) => {
    game.request(1, id, data);
    return last(id, 'reply');
  };
  /** Fires at several fish before the first bullet hits. */
  const catchFish = (...types: number[]) => {
    user.bean = 100_000;
    game.rooms.world.sure = types.length;
    // All the shots come before the first strike, because the first catch starts a game, and the
    // turret can't fire during it.
    for (const bullet of types.keys()) shoot(game, 1, bullet);
    for (const [bullet, type] of types.entries()) {
      const wish = { type, at: clock(table.sea, game.ctx.now()) };
      strike(game, 1, bullet, addFish({ data: gameFiles, random: game.ctx.random }, table.sea, wish)!.id);
    }
  };
  const { multiple } = table.seats[0]!;
  const worth = (type: number) => gameFiles.fish(type)!.health * multiple;
  const won = () => books(game.ctx)['won']!['c']!;
  // Answers count from 1, and the right one stands directly after the question in `RIDDLES`.
  const solution = () => last(ASKED).o.indexOf(RIDDLES.find(([question]) => question === last(ASKED).q)![1]) + 1;
  return { game, table, all, last, ask, catchFish, worth, won, solution };
}

test.each([0, 1, 2])('a cat pays the value of its fish on average if the player guesses %i times', guesses => {
  const { game, ask, catchFish, worth, won } = seated();
  // with two guesses, one cat in four pays, so the average of fewer cats would depend on luck
  const cats = guesses ? 10_000 : 100;
  for (let i = 0; i < cats; i++) {
    catchFish(FISH.FORTUNE_CAT);
    for (let guess = 0; guess < guesses; guess++) ask(CAT, { o: 1 });
    ask(CAT, { o: 0 });
    // Longer than the pause of 4500 ms between two games, so that the next cat can start.
    game.pass(5000, 5000);
    game.take();
  }
  expect(Math.abs(won() / cats / worth(FISH.FORTUNE_CAT) - 1)).toBeLessThan(guesses ? 0.08 : 1e-9);
});

test('a cat ends after five rounds, or after a wrong guess', () => {
  const { game, ask, last, catchFish, worth } = seated();
  const ends = new Set<number>();
  for (let i = 0; i < 200; i++) {
    catchFish(FISH.FORTUNE_CAT);
    // Seven guesses are more than a game allows. The surplus ones are refused with `result_id` 1
    // and filtered out, so all the remaining results but the last must be right guesses.
    const results = Array.from({ length: 7 }, () => ask(CAT, { o: 2 })).filter(({ result_id }) => result_id === 0);
    expect(results.slice(0, -1).every(({ b }) => b)).toBe(true);
    game.pass(7000, 1000);
    ends.add(last(CAT).ew);
    game.take();
  }
  // Five right guesses double the stake to 32 times its size, and the stake is 75 % of the fish.
  // Every other game ends with 0.
  expect(ends).toEqual(new Set([0, 32 * 0.75 * worth(FISH.FORTUNE_CAT)]));
});

test('the elves don’t pay more than their boxes contain, and bombs only take what was won', () => {
  const { ask, last, all, catchFish, worth, won } = seated();
  catchFish(FISH.ELF);
  expect(ask(ELVES, { a: 1, id: BOMB }).w).toEqual({ c: 0 });
  const boxes: ElvesBox[] = last(ELVES).box;
  // A hundred hits are more than any box has, so this also covers hits on boxes that are used up.
  for (const { id } of boxes) for (let hit = 0; hit < 100 && id !== BOMB; hit++) ask(ELVES, { a: 1, id });
  // The second report comes after the end and must not cause another final message.
  for (const a of [2, 2]) ask(ELVES, { a, id: -1 });
  expect(all(ELVES).map(({ a }) => a)).toEqual([0, 2]);
  expect(worth(FISH.ELF) - won()).toBeGreaterThanOrEqual(0);
  // The 54 coin boxes lose less than one chip each by truncation, so the gap stays below 60.
  expect(worth(FISH.ELF) - won()).toBeLessThan(60);
});

test('a riddle only accepts the first answer, and what it doesn’t pay goes into the pool', () => {
  const { game, ask, last, all, catchFish, worth, won, solution } = seated();
  const before = riddles(game.ctx).pool;
  const levels = new Set<number>();
  for (let i = 0; i < 600; i++) {
    catchFish(FISH.MOON_CAKE);
    const { m } = last(ASKED);
    // The four cases are the right answer, a wrong one, all options at once and no option. Only
    // the first may win. The modulo turns solution 4 into 1, so the wrong answer is still a valid
    // option.
    const a = [[solution()], [(solution() % 4) + 1], [1, 2, 3, 4], []][i % 4]!;
    for (const answer of [
      { a: [solution()], m: m + 1 },
      { a, m },
      { a: [solution()], m },
    ])
      ask(ANSWER, answer);
    expect(all(ANSWER)).toMatchObject([{ r: i % 4 === 0, a: [solution()] }]);
    levels.add(last(ANSWER).i);
    game.pass(5000, 5000);
    game.take();
  }
  expect(levels.size).toBeGreaterThan(2);
  // What a riddle doesn't pay raises the pool and a prize lowers it, so both together grow by
  // exactly the value of the fish.
  expect(won() + riddles(game.ctx).pool - before).toBe(600 * worth(FISH.MOON_CAKE));
});

test('several games are played one after another, end by the server’s clock, and block the turret only meanwhile', () => {
  const { game, all, catchFish } = seated();
  const fires = () => {
    const before = all(Id.MSGID_FISH_GAME_SHOT_BULLET).length;
    shoot(game, 1, 9);
    return all(Id.MSGID_FISH_GAME_SHOT_BULLET).length > before;
  };
  catchFish(FISH.ELF, FISH.RIDDLE, FISH.FORTUNE_CAT);
  expect([fires(), all(ASKED)]).toEqual([false, []]);
  // Without any input, the elves last 40 s, the riddle 7 + 15 + 2 = 24 s and the cat 45 s. With a
  // pause of 4.5 s after each game, that is 122.5 s.
  game.pass(125_000);
  expect([all(ELVES).length, all(ANSWER).length, all(CAT).map(({ s }) => s), fires()]).toEqual([2, 1, [1, 3], true]);
});

test.each([FISH.FORTUNE_CAT, FISH.ELF, FISH.MOON_CAKE])(
  'a player who is removed, loses the connection or leaves before the game gets the full value of fish %i',
  type => {
    for (const [caught, end] of [
      [[type], 'close'],
      [[type], 'kick'],
      [[type], 'lose the link'],
      [[type], 'lose the link and play elsewhere'],
      [[FISH.FORTUNE_CAT, type], 'quit'],
      [[FISH.FORTUNE_CAT, type], 'lose the link'],
    ] as const) {
      // A new game for each case, so that payments and the pool don't carry over.
      const { game, ask, catchFish, worth, won } = seated();
      const before = riddles(game.ctx).pool;
      catchFish(...caught);
      if (end === 'close') game.rooms.close();
      else if (end === 'kick') game.rooms.dev('kick', { user: '1' });
      else if (end === 'lose the link') {
        game.rooms.disconnected(1);
        game.pass(61_000, 500);
      } else if (end === 'lose the link and play elsewhere') {
        game.rooms.disconnected(1);
        enter(game, 1, 1101);
      } else ask(Id.MSGID_SMALL_GAME_QX_QUIT, {});
      // When the player quits, the running cat pays its untouched stake and the waiting game is
      // paid in full, so nothing is missing there either.
      expect([end, won()]).toEqual([end, caught.reduce((sum, one) => sum + worth(one), 0)]);
      expect(riddles(game.ctx).pool).toBe(before);
    }
  },
);

// No box was hit and no answer given, so only the quarter that was paid at the catch remains.
test.each([FISH.ELF, FISH.MOON_CAKE])('a player who leaves the game of fish %i gets the current win', type => {
  const { ask, catchFish, worth, won } = seated();
  catchFish(type);
  ask(Id.MSGID_SMALL_GAME_QX_QUIT, {});
  expect(won()).toBe(Math.round(worth(type) * 0.25));
});

test.each([
  ['cat', CAT],
  ['elves', ELVES],
  ['riddle', ANSWER],
])('the server plays the %s game of a guest, who then stays at the table and fires again', (name, id) => {
  const { game, table, all, last } = seated();
  game.rooms.world.robots = 0;
  invite(game.rooms.world, table);
  runCommand(game.ctx, name, { guests: '1' });
  game.pass(4000);
  expect(all(Id.MSGID_FISH_GAME_SHOT_BULLET)).toEqual([]);
  game.pass(30_000);
  // The same user id in both messages shows that the guest who played is the one who fires again.
  expect(last(id).u).toBe(last(Id.MSGID_FISH_GAME_SHOT_BULLET).u);
});
