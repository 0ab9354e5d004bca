/*
 * Checks that the fortune games don't pay out more than they cost, and that their requests keep
 * their limits. The first group samples many draws and compares mean values by `worthOf`, so
 * changed weights, prizes or prices can break its bounds. The other tests send requests to a test
 * game and move its clock with `moveOn`. The random source in `setUp` is seeded, which makes its
 * results repeatable.
 */
import { describe, expect, test } from 'vitest';
import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import type { DailyTask, Rod, WishItem } from '#fish/Net/Web/fortune/types';
import { type Amounts, give, total } from '../account/money.ts';
import { MULTIPLES } from '../account/unlocks.ts';
import { worthOf } from '../account/worth.ts';
import { moveOn } from '../calendar.ts';
import { call, enter, type Keys } from '../caller.ts';
import { DAY } from '../dates.ts';
import { REASONS } from '../happenings.ts';
import { runCommand } from '../net/dev.ts';
import { seeded } from '../room/fixture.ts';
import { testGame } from '../testing.ts';
import { BOARDS, SURE, spin } from './boards.ts';
import { oddsOf, RODS, reelIn } from './rods.ts';
import { PRIZES } from './wish/prizes.ts';
import { wishStones } from './wish/stones.ts';

/**
 * The multiple 1000 opens site 5 but not site 6, which the refusals below depend on. All returned
 * helpers share one game and one player, so the calls in a test build on each other.
 */
function setUp(owns: Amounts = {}, seed = 3) {
  const { game } = testGame({ random: seeded(seed) });
  const { world } = game;
  const { who, user } = enter(game);
  user.multiple = 1000;
  give(world, user, 'test', owns);
  const post = (path: string, keys: Keys = {}) => call(game, 'POST', `/smallgame/${path}`, { ...who, ...keys });
  const board = (category: number) => call(game, 'GET', '/smallgame/roulette/info', { ...who, category }).data.roulette;
  // Fetches the board's current `uniqueid` right before each draw, because an outdated one is
  // refused.
  const draw = (category: number, type: number) => post('roulette/draw', { category, type, uniqueid: board(category).uniqueid });
  const item = (gid: number): WishItem => post('wish/list').wishes.find((one: WishItem) => one.gid === gid);
  return { world, user, post, draw, item, has: (key: string) => total(user, key) };
}

describe('no draw returns more than it costs', () => {
  test.each(Object.keys(RODS) as Rod[])('the rod %s, whose catches match the published odds', rod => {
    const { world } = setUp();
    const catches = Array.from({ length: 20_000 }, () => reelIn(world, rod));
    const things = catches.flat();
    const { pro, al } = oddsOf(rod);
    // A catch has several items. The published `pro` is about the best quality in each catch,
    // while `al` is about the share of each kind among all items.
    const bests = catches.map(one => Math.max(...one.map(({ q }) => q)));
    // A precision of 1.7 digits allows a difference of about 0.01; the 2 digits below allow 0.005.
    for (const q of [0, 1]) expect(bests.filter(best => best === q).length / catches.length).toBeCloseTo(pro[q], 1.7);
    for (const { k, r } of al) expect(things.filter(one => one.k === k).length / things.length).toBeCloseTo(r, 2);
    // Divided by the number of catches, not items, because one rod pays for the whole catch.
    const mean = things.reduce((sum, { k, n }) => sum + worthOf({ [k]: n }), 0) / catches.length;
    expect(mean).toBeLessThan(worthOf({ [rod]: 1 }));
  });

  test.each(Object.entries(BOARDS))('five draws on board %s, including the guaranteed prizes', (_category, board) => {
    const { world } = setUp();
    const meter = { luck: 0 };
    let won = 0;
    for (let i = 0; i < 100_000; i++) {
      // Must be read before `spin`, which resets the luck when it gives the guaranteed prize.
      const isSure = meter.luck >= SURE;
      const { award, tag } = spin(world, board, meter);
      if (isSure) expect(tag).toBeGreaterThan(0);
      won += worthOf(award);
    }
    // `five` is the number of prizes, not of paid draws: board 1 gives 7 prizes for 5 coins, board
    // 2 gives 5 for 30.
    expect((won / 100_000) * board.five).toBeLessThan(worthOf({ lc: 5 * board.price }));
  });

  test('the luck draw for warheads gives the best one more often than the other special prizes, as its title promises', () => {
    // On board 2, this leaves the weights 15, 5 and 5, so the order is clear.
    const special = BOARDS[2]!.cells.filter(({ tag }) => tag > 0).toSorted((a, b) => b.weight - a.weight);
    expect(special[0]!.award).toEqual({ whd: 1 });
  });

  test('the wishes', () => {
    // `price * target` is what all entries of a full round cost together. A prize without an award
    // counts as worth nothing.
    for (const { award = {}, price, target } of PRIZES) expect(worthOf(award)).toBeLessThan(worthOf({ ws: price * target }));
  });

  test('catches drop as many wish stones as the odds take into account', () => {
    const { world, user } = setUp();
    const at = { seat: { userId: user.id } } as never;
    const fish = { worth: 10 } as never;
    let dropped = 0;
    for (let i = 0; i < 10_000; i++) {
      const row = { w: {} as Amounts, gp: 0 };
      wishStones.won!(world.rooms.world, at, fish, 100);
      wishStones.caught!(world.rooms.world, at, fish, 100, row);
      dropped += row.w.ws ?? 0;
    }
    // The value set aside over all 10,000 catches at a unit of 100, converted to stones.
    const owed = (10_000 * 100 * wishStones.worth!(world.rooms.world, at, fish, 100)) / worthOf({ ws: 1 });
    // Slightly below zero is allowed for rounding errors. Up to two stones may still be waiting to
    // drop.
    expect(owed - dropped).toBeGreaterThan(-0.01);
    expect(owed - dropped).toBeLessThan(2);
  });
});

test.each<[string, Keys]>([
  ['angle/rod', { pid: 6, rod: 'frb' }],
  ['angle/rod', { pid: 0, rod: 'frb' }],
  ['angle/rod', { pid: 1, rod: 'ws' }],
  ['angle/rod', { pid: 1, rod: 'frc' }],
  ['angle/lure', { pid: 1 }],
  ['online/reward/v1', {}],
  ['online/gift/v1', {}],
  ['wish/pray', { gid: 1, num: 0 }],
  ['wish/pray', { gid: 1, num: 21 }],
  ['wish/pray', { gid: 3, num: 16 }],
  ['wish/award', { wid: 1 }],
  ['forgebat', { type: 1 }],
  ['forgebat', { type: 3 }],
  ['roulette/draw', { category: 1, type: 1, uniqueid: 'old' }],
])('%s %j is refused and changes nothing', (path, keys) => {
  const { post, user } = setUp({ frb: 1, ws: 30, st: 1, lc: 1 });
  // A string, because requests change `user` in place and a kept reference would always equal
  // itself.
  const before = JSON.stringify([user.props, user.bean, user.multiple]);
  expect(post(path, keys).code).toBeGreaterThan(0);
  expect(JSON.stringify([user.props, user.bean, user.multiple])).toBe(before);
});

test('collecting early costs one lure for each hour that has begun, and works once', () => {
  // For a rod of four hours, the first attempt comes with 2 h and 3 s left, which costs three
  // lures after the tolerance of 2 s. Two seconds later, two are enough.
  const { world, post, has } = setUp({ frs: 1, fl: 2 });
  post('angle/rod', { pid: 1, rod: 'frs' });
  moveOn(world, 2 * 3_600_000 - 3000);
  expect(post('angle/lure', { pid: 1 }).code).toBe(12);
  moveOn(world, 2000);
  expect(post('angle/lure', { pid: 1 }).award).toHaveLength(7);
  // The lures are counted before the second attempt, which finds an empty site.
  expect([has('fl'), post('angle/lure', { pid: 1 }).code]).toEqual([0, 1]);
});

test('free rods and draws are available once a day, but not for players who never play', () => {
  const { world, user, post, draw } = setUp();
  // The free rod is requested before the free draw, so the codes come in this order.
  const takeBoth = () => [post('angle/free').code, draw(1, 0).code];
  expect(draw(2, 0).code).toBe(5);
  for (let day = 0; day < 7; day++) {
    // The second pair on the same day is refused by the daily limits and must not count towards
    // the pause.
    expect([...takeBoth(), ...takeBoth()]).toEqual([0, 0, 1, 5]);
    moveOn(world, DAY);
  }
  // Seven days with two freebies each make 14, so the pause sets in although a new day has begun.
  expect(takeBoth()).toEqual([11, 6]);
  world.happen('catch', { user, room: 1100, fish: [119], won: { c: 100_000 }, multiple: 100 });
  expect(takeBoth()).toEqual([0, 0]);
});

test('each daily task makes progress', () => {
  const { game } = testGame();
  const { world } = game;
  const { line, user } = enter(game);
  world.happen('shot', { user, bullets: 1, cost: 50 });
  world.happen('catch', { user, room: 1100, fish: [119], won: { c: 100 }, multiple: 50 });
  world.happen('skill', { user, key: 'ac' });
  // One trade for each reason, so that tasks which depend on a trade progress without running that
  // feature.
  for (const reason of Object.values(REASONS)) world.happen('trade', { user, reason, change: {} });
  line.send(ProtocolDef.MSGID_SMALL_GAME_QX_TASK_SCHEDULE, { area: 3 });
  const tasks: DailyTask[] = line.last('reply', ProtocolDef.MSGID_SMALL_GAME_QX_TASK_SCHEDULE).tasks;
  // Compares descriptions instead of a count, so a failure names the tasks that nothing has
  // advanced.
  expect(tasks.filter(({ category, schedule }) => category === 1 && !schedule).map(({ desc }) => desc)).toEqual([]);
});

test('forging a multiple gives the same beans as unlocking it, and costs a little less', () => {
  const costs = MULTIPLES.slice(MULTIPLES.findIndex(([multiple]) => multiple > 1000)).map(([multiple, shells, beans]) => {
    // Fifty seeds average out the luck of the attempts.
    const spent = Array.from({ length: 50 }, (_, seed) => {
      const { user, post, has } = setUp({ st: 10_000 }, seed + 1);
      const before = user.bean;
      // Starts one step below the target, so that only this step is paid for.
      Object.assign(user, { multiple: MULTIPLES[MULTIPLES.findIndex(([one]) => one === multiple) - 1]![0] });
      // Failed attempts also answer with code 0. The loop ends because success is certain after a
      // limited number of failures.
      while (user.multiple < multiple) expect(post('forgebat', { type: 1 }).code).toBe(0);
      expect(user.bean - before).toBe(beans);
      return 10_000 - has('st');
    });
    return worthOf({ st: spent.reduce((sum, one) => sum + one) / spent.length }) / worthOf({ o: shells });
  });
  const mean = costs.reduce((sum, one) => sum + one) / costs.length;
  expect(mean).toBeGreaterThan(0.8);
  expect(mean).toBeLessThan(1);
});

test('forging ends at the maximum', () => {
  const { user, post } = setUp({ st: 10_000 });
  // The loop has no body: the request in its condition is repeated until it is refused. The codes
  // below show that the maximum was the reason, not a lack of stones.
  for (const type of [1, 2]) while (post('forgebat', { type }).code === 0);
  expect([user.multiple, user.power, post('forgebat', { type: 1 }).code, post('forgebat', { type: 2 }).code]).toEqual([
    10_000, 3, 3, 3,
  ]);
});

describe('the wish pool', () => {
  test('entries that exceed a full round go into the next one', () => {
    const { world, post, item } = setUp({ ws: 10 });
    item(1);
    // The first look starts the round. Afterwards, one entry is added every 5 s, which makes 32.
    moveOn(world, 32 * 5000);
    expect(item(1)).toMatchObject({ issue: 1, done: 32 });
    // The round holds 36 entries, so 4 of the 10 complete it and the other 6 open issue 2.
    expect(post('wish/pray', { gid: 1, num: 10 }).meteor).toBe(0);
    expect(item(1)).toMatchObject({ issue: 2, done: 6, mine: 6 });
    expect(post('wish/record').pray).toMatchObject([
      { issue: 2, status: 0 },
      { issue: 1, codes: { mine: ['10000033', '10000034', '10000035', '10000036'], all: 36 } },
    ]);
  });

  test('a timed round is drawn at its time, not when it is full', () => {
    const { world, item } = setUp();
    // The 300 seconds of the round count from this first look.
    item(2);
    moveOn(world, 299_000);
    expect(item(2)).toMatchObject({ issue: 1, left: 1 });
    moveOn(world, 1000);
    expect(item(2)).toMatchObject({ issue: 2, left: 300 });
  });

  test('a prize can be claimed once within thirty days, and phone credit needs a number', () => {
    const { world, post } = setUp();
    for (const gid of ['1', '5']) runCommand(world, 'wish-win', { gid });
    const [credit, beans] = post('wish/record').win;
    const claim = (phone: string) => post('wish/award', { wid: credit.wid, phone }).code;
    // The calls run from left to right: a missing number leaves the prize available, the second
    // claim succeeds, and the third finds it already claimed.
    expect([claim(''), claim('13800138000'), claim('13800138000')]).toEqual([3, 0, 2]);
    // Exactly thirty days are already too late.
    moveOn(world, 30 * DAY);
    expect(post('wish/award', { wid: beans.wid }).code).toBe(1);
  });
});
