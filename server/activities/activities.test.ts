/*
 * Runs the activities in a simulated game and checks them from the client's side. `start` opens
 * the game with seeded random numbers and a first player; `join` adds more players to the same
 * game. A test then reports deeds or gives props, moves the clock, calls the pages and compares
 * codes, balances, mails and pushed messages. The clock moves only when a test asks for it, so the
 * order of deeds, days and requests is part of each scenario. The first group of tests checks the
 * calendar and the programme as a whole.
 */
import { describe, expect, test } from 'vitest';
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import type { ListedPage, MysteryEntry } from '#fish/Net/Web/activities/types';
import { give, PROPS, total } from '../account/money.ts';
import { blankUser } from '../account/players.ts';
import { COLLECTIBLE, shellsFor } from '../account/worth.ts';
import { call, enter, type Keys } from '../caller.ts';
import { dayName } from '../dates.ts';
import { runCommand } from '../net/dev.ts';
import { ratioOf } from '../room/catches.ts';
import { seeded } from '../room/fixture.ts';
import { placeOf } from '../room/world.ts';
import { testGame } from '../testing.ts';
import type { Deed } from './deeds.ts';
import { every, issuesOf, lunar, yearly } from './periods.ts';
import { PROGRAMME } from './programme/index.ts';
import { rulesOf } from './visits.ts';

/** Starts a game on a Tuesday at noon. */
function start(...running: (number | string)[]) {
  const { game, pass, lines } = testGame({ random: seeded(3) });
  const { world } = game;
  const dev = (name: string, args: Keys = {}) => {
    const { ok, text } = runCommand(
      world,
      name,
      Object.fromEntries(Object.entries(args).map(([key, value]) => [key, `${value}`])),
    );
    // A failed command stops the test here. Otherwise a mistyped id or deed would show up later as
    // a puzzling wrong result.
    if (!ok) throw new Error(text);
  };
  // Starts the given activities by command, so a test doesn't depend on the season in which they
  // normally run.
  for (const id of running) dev('activity-start', { id });
  const join = (device: string) => {
    const { who, user, line } = enter(game, device);
    // Binds the verb first, then takes the path. Without an `activityid` the field is left out of
    // the request, and `keys` come last, so they can override the player's own fields.
    const ask =
      (verb: 'GET' | 'POST') =>
      (path: string, activityid?: number, keys: Keys = {}) =>
        call(game, verb, `/smallgame/activity/${path}`, { ...who, ...(activityid && { activityid }), ...keys });
    const [get, post] = [ask('GET'), ask('POST')];
    // Searches the general list and the beginners' list, because an activity can be in either. The
    // second list can be missing from the response, hence the empty default.
    const listed = (id: number): ListedPage | undefined =>
      [...get('list').activitys, ...(get('beginerlist').activitys ?? [])].find(page => page.id === id);
    // Reports a deed as if the player had done it in a room, then lets a second pass before the
    // test reads any result.
    const does = (deed: Deed, count: number) => {
      dev('activity-deed', { user: user.id, deed, count });
      pass(1000);
    };
    const gets = (amounts: Record<string, number>) => give(world, user, 'test', amounts);
    const mails = () => world.accounts.get(user.id)!.mails;
    const popUps = () => call(game, 'GET', '/smallgame/popup/showlist', who).data.map(({ inlink }: { inlink: object }) => inlink);
    return { user, line, get, post, listed, does, gets, mails, popUps, has: (key: string) => total(user, key) };
  };
  const days = (count = 1) => {
    dev('day', { days: count });
    pass(1000);
  };
  // The members of the first player lie directly on the result, so a bare `get` or `post` in a
  // test is Anna's, while `ben.get` is Ben's.
  return { ...join('anna'), game, join, dev, days, pass, lines };
}

describe('the programme', () => {
  // The expected end is the first day after the run. In the second case, the cycle of 28 days
  // began on 2024-01-01, so its run lasts from the 15th up to the 29th; on 1 February that
  // finished run is still the answer, not the next one. The lunar runs start seven days before the
  // festival: 2028-05-21 for 2028-05-28.
  test.each([
    ['weeks begin on Monday', every(7), '2026-03-10', ['2026-03-09', '2026-03-16']],
    ['a run can end before the next one begins', every(28, { after: 14, days: 14 }), '2024-02-01', ['2024-01-15', '2024-01-29']],
    ['an activity can continue in the new year', yearly(12, 24, 60), '2026-01-05', ['2025-12-24', '2026-02-22']],
    ['a festival is not repeated in a leap month', lunar(5, 5, 14), '2028-06-27', ['2028-05-21', '2028-06-04']],
    [
      'before the Chinese New Year, the run of last year is the latest',
      lunar(1, 1, 21),
      '2027-01-20',
      ['2026-02-10', '2026-03-03'],
    ],
  ])('%s', (_, when, day, expected) => {
    // Noon in local time keeps the moment well inside the day, whatever the time zone of the
    // machine.
    const { start, end } = when(new Date(`${day}T12:00`).getTime(), 0);
    expect([start, end].map(dayName)).toEqual(expected);
  });

  test.each([
    ['新春集福', '2027-02-06', '2028-01-26', '2030-02-03'],
    ['粽情端午', '2027-06-09', '2028-05-28', '2030-06-05'],
    ['中秋好礼', '2027-09-15', '2028-10-03', '2030-09-12'],
  ])('%s runs on the day of the festival', (title, ...days) => {
    const { when } = PROGRAMME.find(row => row.title === title)!;
    const runs = days.map(day => new Date(`${day}T12:00`).getTime()).map(noon => [noon, when(noon, 0)] as const);
    // Comparing the end is enough to notice a run that is a year too old, because it would be over
    // before noon of the festival.
    expect(runs.map(([noon, { end }]) => noon < end)).toEqual([true, true, true]);
  });

  test('an activity of three weeks has three weekly rankings', () => {
    expect(issuesOf(every(21)(Date.now(), 0)).map(({ index }) => index)).toEqual([1, 2, 3]);
  });

  test('all ids are different, all props exist, and the rules lack no number', () => {
    expect(new Set(PROGRAMME.map(({ id }) => id)).size).toBe(PROGRAMME.length);
    // Collects prop keys from awards at any depth. An object whose values are all numbers counts
    // as an award, unless it has a `link` or `weight`: those are numeric settings, and their field
    // names would be reported as unknown props.
    const keysIn = (value: unknown): string[] => {
      if (typeof value !== 'object' || !value) return [];
      const isAward = !Array.isArray(value) && Object.values(value).every(amount => typeof amount === 'number');
      return isAward && !('link' in value || 'weight' in value) ? Object.keys(value) : Object.values(value).flatMap(keysIn);
    };
    expect(keysIn(PROGRAMME).filter(key => !PROPS.has(key))).toEqual([]);
    // A number that is missing from a row would appear in the rules as the text "undefined" or
    // "NaN".
    expect(PROGRAMME.map(rulesOf).join()).not.toMatch(/undefined|NaN/);
  });

  test('within a year, every activity is listed, has time left and has a working page', () => {
    // The page to open for each kind of activity. A new kind needs an entry here, or the test
    // below would request a path that doesn't exist.
    const PATHS: Record<string, string> = {
      plain: 'info',
      tasks: 'taskinfo',
      collection: 'collection/info',
      rank: 'rankinfo',
      sevenDays: 'beginner/info',
      fund: 'fundinfo',
      welcome: 'welcome/info',
      luckyNumber: 'luckynumber/info',
      shells: 'feedbackinfo',
      nafu: 'annual-nafu/info',
      wish: 'annual-wish/info',
      duel: 'annual-score/info',
      mystery: 'mystery/info',
    };
    const { game, get, days, lines } = start();
    game.world.realNameLevel = 1;
    const unseen = new Map(PROGRAMME.map(row => [row.id, row]));
    // 53 weeks are 371 days, so each date of the year comes up, whatever the day of the start.
    for (let week = 0; week < 53; week++, days(7)) {
      const { activitys = [], welcome } = get('beginerlist');
      const center = get('list');
      for (const { id, countdown } of [...center.activitys, ...center.notices, ...activitys, ...(welcome ? [welcome] : [])]) {
        expect(countdown).toBeGreaterThan(0);
        // An id is removed from `unseen` after its first visit, so `kind` is undefined from then
        // on and the page isn't requested again. The countdown is still checked every week.
        const kind = unseen.get(id)?.kind;
        // The id is part of both sides so that a failure names the activity.
        if (kind) expect([id, get(PATHS[kind], id).code]).toEqual([id, 0]);
        if (kind === 'rank') expect(get('rankawards', id).code).toBe(0);
        unseen.delete(id);
      }
    }
    // What is left in `unseen` was not listed in any week. The log is checked too, because an
    // error in a listener needn't show in a response.
    expect([[...unseen.keys()], lines.filter(line => /failed/.test(line))]).toEqual([[], []]);
  });

  test('a page works only for its own kind of activity, and not after its end', () => {
    const { get, dev, listed } = start();
    // 101 is running, but it is a tasks activity, so the page for collections must refuse it.
    expect(get('collection/info', 101).code).toBe(1);
    dev('activity-end', { id: 101 });
    expect([listed(101), get('taskinfo', 101).code]).toEqual([undefined, 1]);
  });

  test('the pictures in responses can be downloaded, and no other files', () => {
    const { get, game } = start();
    const status = (path: string) => game.http(path, 'GET', '', '').status;
    expect(status(new URL(get('taskinfo', 101).data.banner).pathname)).toBe(200);
    // The path is passed as plain text because `new URL` would resolve the dots before the server
    // sees them.
    expect(status('/served/../../package.json.webp')).toBe(404);
  });
});

test('tasks: a completed stage is announced once, paid once and reset on Monday', () => {
  const { line, listed, does, post, get, days, has } = start();
  expect(listed(101)).toMatchObject({ status: 0, quantity: 0 });
  expect(post('rewardtask', 101, { taskid: 100 }).code).toBe(2);
  does('fish', 500);
  // One more fish after the stages are complete must not cause a second message; the list of news
  // below has a single entry.
  does('fish', 1);
  const news = line.frames.filter(
    ({ id, data }) => id === ID.MSGID_SMALL_GAME_QX_ACTIVITY_UPDATE && data.activityid_list[0] === 101,
  );
  // The quantity is the number of rewards waiting to be collected: 500 fish complete two, and
  // after one is paid, 1 is left.
  expect(news.map(({ data }) => data.quantity_list)).toEqual([[2]]);
  const beans = has('b');
  expect([0, 1].map(() => post('rewardtask', 101, { taskid: 100 }).code)).toEqual([0, 2]);
  expect([has('b') - beans, listed(101)]).toMatchObject([1000, { status: 1, quantity: 1 }]);
  // The game starts on a Tuesday, so six days later it is Monday and the progress is back at 0.
  days(6);
  expect(get('taskinfo', 101).data.tasks[0][1]).toMatchObject({ schedule: 0, status: 2 });
});

test('collecting: each error has its own code and costs nothing', () => {
  const { post, gets, has, dev } = start(203);
  const swap = (productid: number) => post('collection/exchange', 203, { productid }).code;
  gets({ zz: 149 });
  // Product 9 doesn't exist, and product 3 costs 150, so 149 is one too few. Neither attempt takes
  // anything.
  expect([swap(9), swap(3), has('zz')]).toEqual([1, 2, 149]);
  gets({ zz: 151 });
  // 149 + 151 = 300 pays for two, but the second swap is refused with 4. The 150 that remain show
  // that the reason is the limit and not the price.
  expect([swap(3), swap(3), has('zz'), has('xt7')]).toEqual([0, 4, 150, 1]);
  dev('activity-end', { id: 203 });
  expect([swap(4), has('zz')]).toEqual([3, 150]);
});

test('rankings: the weekly prizes are sent once, by mail, to players with enough points', () => {
  const { join, does, get, days, mails, dev } = start();
  dev('activity-end', { id: 105 });
  dev('activity-start', { id: 105 });
  const [ben, cleo] = [join('ben'), join('cleo')];
  does('won', 2_000_000);
  ben.does('won', 3_000_000);
  cleo.does('won', 999_999);
  // The text 'undefined' as index must be read as no choice, and gives the current week.
  expect(get('rankinfo', 105, { index: 'undefined' }).data).toMatchObject({
    rank: { rank: 2, value: 2_000_000 },
    issue: { index: 1 },
  });
  days(7);
  // The extra day would reveal prizes that are sent again after the week has been settled.
  days(1);
  const prizes = [ben.mails(), mails(), cleo.mails()].map(all =>
    all.filter(({ title }) => title.includes('捕鱼达人榜')).map(({ award }) => award),
  );
  // Ben is first and Anna second. Cleo's 999,999 points are not enough for a prize, although she
  // took part.
  expect(prizes).toEqual([[{ whs: 1, st: 4 }], [{ whb: 2, st: 2 }], []]);
  expect(get('rankinfo', 105).data).toMatchObject({ rank: { value: 0 }, issue: { index: 2, current: 2 } });
  expect(get('rankinfo', 105, { index: 1 }).data).toMatchObject({ status: 4, rank: { rank: 2 } });
});

test('rankings: last week can be looked up on every Monday, also when the activity starts again', () => {
  const { does, days, get } = start();
  for (let week = 0; week < 4; week++) {
    // The points differ from week to week (1000, 1001, 1002, 1003), so a result from the wrong
    // week can't pass.
    does('won', 1000 + week);
    days(7);
    const { current } = get('rankinfo', 105).data.issue;
    expect(get('rankinfo', 105, { index: current - 1 }).data).toMatchObject({ status: 4, rank: { value: 1000 + week } });
  }
});

test('rankings: guests have ranks, and keep them when the prizes are sent', () => {
  const { game, does, get, days, mails, pass } = start(205);
  // The guests have different ids but the same nick, and the ranking treats them as one entry.
  const guest = (id: number) => ({ ...blankUser(id), guest: true, nick: '夜航船' });
  game.world.happen('riddle', { user: guest(1), right: false });
  pass(1000);
  // Guests 2 to 7 give six right answers. With the wrong one of guest 1 that is 6 of 7, or 86
  // percent after rounding.
  for (let id = 2; id < 8; id++) game.world.happen('riddle', { user: guest(id), right: true });
  does('riddles', 5);
  does('solved', 5);
  const places = () => get('rankinfo', 205, { index: 1 }).data.rank.list;
  const expected = [
    { nick: '夜航船', value: 6, rate: 86 },
    { value: 5, rate: 100 },
  ];
  expect(places()).toMatchObject(expected);
  days(7);
  expect(places()).toMatchObject(expected);
  // Anna's mail names her second place, so the guests in first place are counted when the prizes
  // are given out.
  expect(mails().map(({ title }) => title)).toContain('知识海洋第1期第2名奖励');
});

test('seven days: after a missed day, its tasks and the turret can’t be won any more', () => {
  const { does, days, get, post } = start();
  does('fish', 20);
  days(1);
  does('shots', 1000);
  const [first, , third] = get('beginner/info', 402).data.beginger.days;
  // On the second day, the finished task of day one can still be collected (3), the unfinished one
  // is lost (6), and day three hasn't begun (7).
  expect([first.tasks[0].status, first.tasks[1].status, third.tasks[0].status]).toEqual([3, 6, 7]);
  // A task id is 100 × day + task, so 101 is the first task of day one. 100 is the reward for that
  // whole day, and 1 the turret for the whole week; one missed task costs the player both.
  expect([101, 102, 100, 1].map(taskid => post('beginner/rewardtask', 402, { taskid }).code)).toEqual([0, 2, 2, 2]);
});

test('the fund: it can be bought once, below its limit, and pays out even after the activity has ended', () => {
  const { user, post, gets, days, listed, join, get } = start();
  const buy = (type: number) => post('buyfund', 404, { type }).code;
  // Both requests are refused without any coins: the fund can't be bought, and nothing is paid out
  // before it is.
  expect([buy(1), post('rewardfund', 404, { multiple: 0 }).code]).toEqual([2, 2]);
  gets({ d: 4000 });
  // Types 0 and 3 don't exist. The first purchase costs 600 of the 4000 coins, and the second is
  // refused although the money is there.
  expect([buy(0), buy(3), buy(1), buy(2), user.coin]).toEqual([4, 4, 0, 3, 3400]);
  const ben = join('ben');
  ben.gets({ d: 4000 });
  ben.user.multiple = 900;
  // With a multiple of 900, Ben is past the limit: he can't buy the fund, and it isn't listed for
  // him.
  expect([ben.post('buyfund', 404, { type: 1 }).code, ben.listed(404)]).toEqual([4, undefined]);
  days(100);
  user.multiple = 1000;
  expect(listed(404)!.quantity).toBe(6);
  for (const multiple of [0, 100, 300, 500, 800, 1000]) expect(post('rewardfund', 404, { multiple }).code).toBe(0);
  // Once the six payments are collected and the other beginners' activities are over, there is
  // nothing left to list.
  expect(get('beginerlist').code).toBe(1);
});

test('welcome: one gift a day, in order; the seventh raises the nobility to level 2', () => {
  const { post, days, user } = start();
  // `taskid` is already raised when `days` runs, so the waits are 2, 1, 2, 1, 2 and 1 days, and
  // the seventh gift is collected nine days after the first. Skipped days therefore don't break
  // the series. On each visit, the next gift is refused both before and after the current one is
  // taken.
  for (let taskid = 1; taskid <= 7; taskid++, days(taskid % 2 ? 1 : 2))
    expect([taskid + 1, taskid, taskid, taskid + 1].map(id => post('welcome/reward', 401, { taskid: id }).code)).toEqual([
      2, 0, 2, 2,
    ]);
  expect(user.noble.l).toBe(2);
});

test('welcome: gifts that can no longer be reached are over, instead of waiting for a tomorrow that never comes', () => {
  const { post, get, days } = start();
  const statuses = () => get('welcome/info', 401).data.welcome.days.map(({ task }: { task: { status: number } }) => task.status);
  post('welcome/reward', 401, { taskid: 1 });
  days(12);
  // 4 is collected, 3 is ready, 7 is still to come and 6 is over. After twelve days only today and
  // tomorrow remain, enough for gifts 2 and 3, so the other four can't be reached.
  expect(statuses()).toEqual([4, 3, 7, 6, 6, 6, 6]);
  post('welcome/reward', 401, { taskid: 2 });
  days(1);
  post('welcome/reward', 401, { taskid: 3 });
  expect(statuses()).toEqual([4, 4, 4, 6, 6, 6, 6]);
});

test('shells: one pick a week, and each winner is announced once', () => {
  const { post, get, days, join } = start();
  // The options are 1 to 3. Invalid ones are refused without using up the pick of the week, as the
  // next request shows.
  expect([0, 4].map(option => post('rewardfeedback', 102, { option }).code)).toEqual([2, 2]);
  const { reward, awards } = post('rewardfeedback', 102, { option: 3 });
  // Options count from 1 and awards from 0, so option 3 is paid from `awards[2]`.
  expect([awards[2], post('rewardfeedback', 102, { option: 1 }).code]).toEqual([reward, 2]);
  const ben = join('ben');
  // Reading the record marks its entries as seen by Ben, so the second request is empty.
  expect([0, 1].map(() => ben.get('feedbackrecord', 102).data.length)).toEqual([1, 0]);
  days(6);
  expect(get('feedbackinfo', 102).data.state).toBe(0);
});

test('blessings: spent coins give draws, which fill the pool and count for the ranking', () => {
  const { game, user, gets, get, post, days, mails, pass } = start(302, 303);
  const draw = (count: number, issue = 1) => post('annual-nafu/reward', 302, { count, issue });
  gets({ d: 6000 });
  // Reports the spending directly, without a purchase. The draws come from this event and not from
  // the balance.
  game.world.happen('trade', { user, reason: 'test', change: { d: -5499 } });
  const { pool } = get('annual-nafu/pool', 302).data;
  // Five isn't a size on offer, and issue 2 hasn't begun. Neither request may use up draws,
  // because ten are needed next.
  expect([draw(5).code, draw(1, 2).code]).toEqual([400, 4]);
  const { numbers } = draw(10);
  // 5499 coins give exactly ten draws, so an eleventh is refused. Each draw has added 1000 beans
  // to the pool.
  expect([draw(1).code, get('annual-nafu/pool', 302).data.pool]).toEqual([1, pool + 10_000]);
  pass(1000);
  expect(get('rankinfo', 303).data.rank.value).toBe(numbers.reduce((sum: number, one: number) => sum + one));
  days(7);
  const { award } = mails().find(({ title }) => title.includes('纳福榜'))!;
  // The prize is 29 percent of the final pool of the finished week, rounded down to whole beans.
  expect(award).toEqual({ b: Math.floor(get('rankpool', 303, { index: 1 }).data.pool * 0.29) });
});

test('a wish makes progress once a day, and fails if there are not enough days left', () => {
  const { post, get, does, days } = start();
  const page = () => get('annual-wish/info', 306).data;
  // Wish 99 doesn't exist, and a second wish is refused while the first is still open.
  expect([99, 10, 11].map(wishid => post('annual-wish/wish', 306, { wishid }).code)).toEqual([3, 0, 2]);
  does('won', 600_000);
  // The same amount again on the same day must leave the progress at 1.
  does('won', 600_000);
  expect([page().wish.schedule, post('annual-wish/reward', 306).code]).toEqual([1, 2]);
  // `remain` is in seconds. One day fewer than the whole days left is the last point at which the
  // wish can still come true; a day later its state is 2.
  days(Math.floor(page().remain / 86_400) - 1);
  expect(page().state).toBe(1);
  days(1);
  expect(page().state).toBe(2);
});

test('the two players of a duel share its coins by the points they have made since they signed up', () => {
  const { post, get, does, join, dev, pass, has, days } = start(301);
  const ben = join('ben');
  // Won before the sign-up, so these points must not appear in the duel: Ben sees only 40,000 for
  // his rival.
  does('won', 99_999);
  expect([post('annual-score/battle', 301).code, post('annual-score/battle', 301).code]).toEqual([0, 2]);
  expect(get('annual-score/info', 301).data.state).toBe(2);
  ben.post('annual-score/battle', 301);
  does('won', 40_000);
  ben.does('won', 10_000);
  expect(ben.get('annual-score/info', 301).data.annual.battle).toMatchObject({
    myself: { schedule: 10_000 },
    rival: { schedule: 40_000 },
  });
  // From noon, eleven hours lead to about 23:00, when the duel is settled on the same day.
  dev('wait', { minutes: 11 * 60 });
  pass(1000);
  // ten of them are for the first step
  expect([get('annual-score/info', 301).data.state, has('jnb'), ben.has('jnb')]).toEqual([4, 50, 10]);
  const late = join('cleo');
  late.post('annual-score/battle', 301);
  // Cleo is too late for today, so she stays in state 1 instead of waiting for a rival in state 2,
  // as Anna did.
  expect(late.get('annual-score/info', 301).data.state).toBe(1);
  days(1);
  expect([
    get('annual-score/info', 301).data.state,
    has('jnb'),
    get('annual-score/record', 301, { page: 1 }).data.length,
  ]).toEqual([0, 50, 1]);
});

test('nobody is invited to a duel for which it is too late', () => {
  const { get, post, dev } = start(301);
  const see = () => get('annual-score/info', 301).data;
  for (const [minutesLeft, closed] of [
    [90, false],
    [30, true],
  ] as const) {
    // Moves the clock to the point where exactly this many minutes are left: from 90 to 30, it
    // waits 60 minutes.
    dev('wait', { minutes: see().remain / 60 - minutesLeft });
    expect(see().annual.closed).toBe(closed);
  }
  expect(post('annual-score/battle', 301).code).toBe(3);
});

test('the mystery shop has limits, and an outdated page can’t buy anything', () => {
  const { get, post, gets, user } = start(202);
  const buy = (index: string, amount = 1) => post('mystery/buy', 202, { index, amount }).code;
  const [{ key, cost, limit }]: MysteryEntry[] = get('mystery/info', 202).data.lists;
  expect(buy(key)).toBe(2);
  gets({ d: 100_000 });
  // An amount of 0 or above the limit is refused as a whole. The full limit can be bought at once,
  // and then nothing more.
  expect([buy(key, 0), buy(key, limit + 1), buy(key, limit), buy(key)]).toEqual([3, 3, 0, 3]);
  // Four prayers are allowed, one at a time. They replace the offers, so the key from the old page
  // is now unknown (1) rather than sold out (3).
  expect([buy('prayer', 2), ...[1, 2, 3, 4, 5].map(() => buy('prayer')), buy(key)]).toEqual([3, 0, 0, 0, 0, 3, 1]);
  // Refused requests cost nothing: the balance falls by the first offer and by 170 for the four
  // prayers.
  expect(user.coin).toBe(100_000 - cost * limit - 170);
});

// The second player registers at 23:55. Those five minutes don't count as a lost day, because the
// first day also covers the next date.
test.each([
  [{ minutes: 0 }, 1],
  // the game starts at noon
  [{ minutes: 11 * 60 + 55 }, 2],
])('a player who registers %o later can complete the tasks of all seven days, and has %i days for the first', (wait, first) => {
  const { dev, join } = start();
  dev('wait', wait);
  const { get, post, user, has } = join('late');
  const current = (): number => get('beginner/info', 402).data.beginger.jackpot.current;
  const seen: number[] = [];
  for (let day = 0; day < 6 + first; day++) {
    seen.push(current());
    // The deeds for day one are done on its last date, so the late player does nothing on the
    // evening of the registration.
    if (day >= first - 1)
      for (const deed of ['fish', 'shots', 'ac', 'fc', 'skills', 'won', 'big', 'golden', 'boss'])
        dev('activity-deed', { user: user.id, deed, count: 300_000 });
    for (const id of [100 * current(), ...[1, 2, 3, 4].map(task => 100 * current() + task)])
      post('beginner/rewardtask', 402, { taskid: id });
    dev('day');
  }
  expect(seen).toEqual([...Array(first).fill(1), 2, 3, 4, 5, 6, 7]);
  // The turret needs the tasks of all seven days, so this one reward shows that none was missed.
  // The answers inside the loop aren't checked.
  expect([post('beginner/rewardtask', 402, { taskid: 1 }).code, has('pr0')]).toEqual([0, 1]);
});

test('nobody pays more in the mystery shop than in the normal one, where nobles get more for their money', () => {
  const { get, user, dev, days } = start(202);
  const offers = () => (get('mystery/info', 202).data.lists as MysteryEntry[]).filter(({ goods }) => Object.keys(goods).length);
  const before = offers();
  dev('noble', { user: user.id, exp: 1_000_000 });
  // Becoming a noble must not change the selection, or the prices below would belong to different
  // offers.
  expect(offers().map(({ key }) => key)).toEqual(before.map(({ key }) => key));
  // 600 coins or 6 yuan bring a noble of the highest level 216 shells or 78,000 beans
  const [shell, bean] = [600 / 216, 600 / 78_000];
  // The skill cards are converted through their value in beans: `ac` is worth 900 and a shell 500,
  // which makes 1.8 shells, or 5 coins.
  const prices: Record<string, number> = {
    b: bean,
    o: shell,
    ac: 1.8 * shell,
    fc: 2.7 * shell,
    cc: 1.8 * shell,
    sc: 5.4 * shell,
  };
  const seen = new Set<string>();
  for (let day = 0; day < 20; day++, days())
    for (const { goods, price, cost } of offers()) {
      const [[key, amount]] = Object.entries(goods);
      // Goods without a price in this table, such as turret cards, are skipped.
      if (!prices[key]) continue;
      seen.add(key);
      expect([price <= prices[key] * amount, cost < price], `${key} for ${price}`).toEqual([true, true]);
    }
  // Makes sure that each price was really compared at least once in the 20 days.
  expect([...seen].sort()).toEqual(Object.keys(prices).sort());
});

test('when a player gets a turret for good, the mystery shop replaces its card with shells, at their price', () => {
  const { get, user, dev, days } = start(202);
  const offers = (): MysteryEntry[] => get('mystery/info', 202).data.lists;
  const isCard = ({ goods }: MysteryEntry): boolean => 'gp7' in goods;
  // The offers change with the days, so the test waits until the card comes up.
  while (!offers().some(isCard)) days();
  const { key } = offers().find(isCard)!;
  dev('turret', { user: user.id, skin: PROPS.get('gp7')!.turretType!, days: -1 });
  const shells = shellsFor('gp7');
  // The offer keeps its key when its goods change, so a page that is already open can still refer
  // to it.
  const { goods, price, des } = offers().find(one => one.key === key)!;
  expect([goods, des]).toEqual([{ o: shells }, PROPS.get('o')!.des]);
  // 600 coins buy 120 shells
  expect(price).toBeLessThanOrEqual(5 * shells);
});

test('pop-ups: none on the first day, then once a day, but not for activities that were already read', () => {
  const { popUps, days, get } = start();
  expect(popUps()).toEqual([]);
  days(1);
  const [, news, ...rest] = popUps();
  // The array calls `popUps` a second time on the same day. Showing the list counts as seen, so
  // that call returns nothing.
  expect([news.link, rest, popUps()]).toEqual([14, [{ link: 23, value: 1, param: 0 }], []]);
  // Opening the page marks the activity as read, and the next day brings no pop-up for it.
  get('taskinfo', 101);
  days(1);
  expect(popUps()).not.toContainEqual({ link: 14, value: 1, param: 101 });
});

test('props from activities count for the odds from the first hit on, so entering the room again brings no advantage', () => {
  const anna = start(103);
  const { world } = anna.game.world.rooms;
  // Signs up and reads the ratio at once, before a shot is fired, so the value of the props must
  // already be included.
  const ratio = () => {
    anna.line.send(ID.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: 3100 });
    return ratioOf(world, placeOf(world, anna.user.id)!);
  };
  const during = ratio();
  // The player has to leave first, so that the second reading comes from a new entry, without the
  // activity.
  anna.line.send(ID.MSGID_SMALL_GAME_QX_QUIT);
  anna.dev('activity-end', { id: 103 });
  // A prop is worth 135 beans, so the ratio is lower by 135 / 20,000 = 0.00675 while the activity
  // runs.
  expect(ratio() - during).toBeCloseTo(COLLECTIBLE / 20_000, 9);
});
