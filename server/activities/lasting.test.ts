/*
 * Each test plays as one player, stops or disturbs the server, and then claims the same awards
 * again. A store in memory is passed from one game to the next in place of a file, while the time
 * zone test uses a real file and separate processes. Result codes tell whether an award was paid
 * again, and the pool, the chances and the fund's state show whether progress was kept.
 */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { call, enter } from '../caller.ts';
import { startOf } from '../dates.ts';
import { runCommand } from '../net/dev.ts';
import { NO_FILE, type Row, type StoreFile } from '../store/file.ts';
import { testGame } from '../testing.ts';

/** Tests that progress in activities survives restarts, other time zones and clocks that are set back. */

/** A store that survives a server, even one that was killed. */
function disk() {
  // Lives outside the game, so a second game that gets the same `file` starts with what the first
  // one had written.
  const rows = new Map<string, Required<Row>>();
  const file: StoreFile = {
    ...NO_FILE,
    read: kind => [...rows.values()].filter(row => row.kind === kind),
    // A row without `json` is a deletion. Kind and id together form the key, since ids may repeat
    // between kinds.
    write(changed) {
      for (const { kind, id, json } of changed)
        if (json === undefined) rows.delete(`${kind} ${id}`);
        else rows.set(`${kind} ${id}`, { kind, id, json });
    },
  };
  return { file, rows };
}

/** On a Tuesday at noon. */
function anna(data: StoreFile) {
  const { game, pass } = testGame({ data });
  const { who, user } = enter(game, 'anna');
  const ask = (path: string, keys = {}, verb: 'GET' | 'POST' = 'POST') =>
    call(game, verb, `/smallgame/activity/${path}`, { ...who, ...keys });
  // Throws if a command fails, because a test could otherwise pass without its preparation.
  const dev = (name: string, args = {}) => {
    const { ok, text } = runCommand(game.world, name, args);
    if (!ok) throw new Error(text);
  };
  return {
    user,
    pass,
    dev,
    close: game.close,
    pool: () => ask('annual-nafu/pool', { activityid: 302 }, 'GET').data.pool,
    chances: () => ask('annual-nafu/info', { activityid: 302 }, 'GET').data.nafu.chance,
    draw: () => ask('annual-nafu/reward', { activityid: 302, count: 1, issue: 1 }).code,
    fund: () => ask('fundinfo', { activityid: 404 }, 'GET').data.state,
    /** Claims from a fund, a welcome gift and a weekly award. Code 0 means that it was paid now, other codes that it was claimed before. */
    claim: () => [
      ask('buyfund', { activityid: 404, type: 2 }).code,
      ask('welcome/reward', { activityid: 401, taskid: 1 }).code,
      ask('rewardtask', { activityid: 101, taskid: 100 }).code,
    ],
    // Provides the money for the fund and the catches for the weekly award.
    earn() {
      dev('money', { key: 'd', amount: '6000' });
      dev('activity-deed', { deed: 'fish', count: '500' });
    },
  };
}
/**
 * The codes of a second `claim`, in its order: fund, welcome gift, weekly award.
 */
const HAD = [3, 2, 2];

test('progress in a file from an older version is kept', () => {
  const { file, rows } = disk();
  const before = anna(file);
  before.dev('activity-start', { id: '302' });
  before.earn();
  // The first round must succeed completely. Otherwise the refusals after the restart would prove
  // nothing.
  expect([before.claim(), before.draw(), before.draw()]).toEqual([[0, 0, 0], 0, 0]);
  const pool = before.pool();
  before.close();

  // older versions identified runs and weeks by the time of their start
  const midnights = (json: string) => json.replace(/"(\d{4}-\d\d-\d\d)":/g, (_, day) => `"${startOf(day)}":`);
  // Rewrites the stored rows in place to the old format, so that the next game has to convert them
  // when it reads them.
  for (const row of rows.values()) {
    const record = JSON.parse(row.json);
    const { kept } = record.user ?? {};
    for (const standing of Object.values<{ start: string | number }>(kept?.activities ?? {}))
      standing.start = startOf(standing.start as string);
    // One millisecond after midnight, because the old field held a moment within the day and not
    // the day itself.
    if (kept) kept.arrival = { time: startOf(kept.arrival.day) + 1 };
    // The days in this row are keys of objects, so they are replaced in the text. The colon in the
    // pattern keeps it from matching values.
    row.json = row.id === 'nafuDraws' ? midnights(row.json) : JSON.stringify(record);
  }
  const after = anna(file);
  expect([after.claim(), after.chances(), after.pool()]).toEqual([HAD, 4, pool]);
});

test('setting the clock back to before Monday neither repeats awards nor removes progress', () => {
  const { dev, pass, earn, claim } = anna(disk().file);
  // Tuesday noon plus 5 days and 12.5 hours is Monday, 00:30, just after a new week has begun.
  dev('wait', { minutes: String((5 * 24 + 12.5) * 60) });
  earn();
  expect(claim()).toEqual([0, 0, 0]);
  // An hour back leads to Sunday, 23:30, and the second step returns to Monday. Earning again each
  // time makes sure that a refusal isn't caused by a lack of money or catches.
  for (const ms of [-3_600_000, 3_600_000]) {
    pass(ms);
    earn();
    expect(claim()).toEqual(HAD);
  }
});

test.each(['activity-end', 'activity-start'])('%s does not take a fund away from players who have bought it', command => {
  const { dev, earn, claim, fund } = anna(disk().file);
  earn();
  claim();
  // Lets some days pass first, so that the order from the command differs from the run in which
  // the fund was bought.
  dev('day', { days: '3' });
  dev(command, { id: '404' });
  expect(fund()).toBe(2);
});

test('awards for a purchase are stored together with the purchase, even if the server is killed', () => {
  // The first game is never closed, which stands for the kill. The second one sees only what had
  // been written by then, and the 500 spent must already have become one chance.
  const { file } = disk();
  const { dev } = anna(file);
  dev('activity-start', { id: '302' });
  dev('money', { key: 'd', amount: '500' });
  dev('money', { key: 'd', amount: '-500' });
  expect(anna(file).chances()).toBe(1);
});

let folder: string;
beforeEach(() => (folder = mkdtempSync(join(tmpdir(), 'zones-'))));
afterEach(() => rmSync(folder, { recursive: true }));

/** Runs `earn` and `claim` in a separate server process. */
const VISIT = `
  import { call, enter } from './server/caller.ts';
  import { createGame } from './server/game.ts';
  import { runCommand } from './server/net/dev.ts';
  const game = createGame({ data: process.env.DATA, now: () => Date.UTC(2026, 2, 10, 12), log() {} });
  const { who } = enter(game, 'anna');
  runCommand(game.world, 'money', { key: 'd', amount: '6000' });
  runCommand(game.world, 'activity-deed', { deed: 'fish', count: '500' });
  const claims = { buyfund: [404, { type: 2 }], 'welcome/reward': [401, { taskid: 1 }], rewardtask: [101, { taskid: 100 }] };
  const codes = Object.entries(claims).map(
    ([path, [activityid, keys]]) => call(game, 'POST', '/smallgame/activity/' + path, { ...who, activityid, ...keys }).code,
  );
  console.log(JSON.stringify(codes));
  game.close();
`;

test('a server that starts in another time zone keeps all progress and pays nothing twice', () => {
  // A process gets its time zone from its environment, hence a new process for each zone. They run
  // one after the other on the same file and with the same fixed time.
  const codes = ['Asia/Shanghai', 'America/Los_Angeles', 'Asia/Shanghai'].map(TZ => {
    const env = { ...process.env, TZ, DATA: join(folder, 'game.db') };
    const { stdout, stderr } = spawnSync(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', VISIT], { env });
    return JSON.parse(String(stdout) || `"${stderr}"`);
  });
  // Midnight is a different moment in each zone. If runs were identified by that moment, the
  // second server would take them for new ones and pay again.
  expect(codes).toEqual([[0, 0, 0], HAD, HAD]);
});
