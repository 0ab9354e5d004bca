import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { parseJson, rot47 } from '#platform/codecs';
import { call, enter } from '../caller.ts';
import { testGame } from '../testing.ts';
import { NO_FILE, openFile, type Row } from './file.ts';
import { personal } from './kept.ts';

let folder: string;
let data: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'game-'));
  data = join(folder, 'deep', 'game.db');
});
afterEach(() => rmSync(folder, { recursive: true }));

const GIFT = '/smallgame/welfare/register/reward';

test('players, sessions and money outlive the process; secrets are not in the file', () => {
  const first = testGame({ data }).game;
  const { who } = enter(first, 'my-device');
  Object.assign(first.world.user(who.userid)!, { bean: 1000, chip: 234 });
  first.close();
  expect(readdirSync(join(folder, 'deep'))).toEqual(['game.db']);
  const text = readFileSync(data, 'latin1');
  for (const secret of [who.session, 'my-device']) expect(text).not.toContain(secret);

  const second = testGame({ data }).game;
  // The chips of the interrupted game are beans again.
  expect(call(second, 'GET', '/smallgame/refresh', who).user_info).toMatchObject({ bean: 1234, chip: 0 });
  second.close();
});

test('what was answered outlives a killed server, and no second server opens its store', async () => {
  const env = { ...process.env, DATA: data, PORT: '0' };
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], { env, stdio: ['ignore', 'pipe', 'inherit'] });
  let who = { userid: 0, session: '' };
  let beans = 0;
  try {
    const [address] = String((await once(server.stdout, 'data'))[0]).match(/http\S+/)!;
    const post = async (path: string, body: string) =>
      parseJson(rot47(await (await fetch(`${address}/__enc${path}`, { method: 'POST', body: rot47(body) })).text()));
    const { user_info, session } = await post('/app/login/guest', 'deviceId=one');
    who = { userid: user_info.user_id, session };
    expect(() => openFile(data)).toThrow('another server');
    beans = (await post(GIFT, `userid=${who.userid}&session=${session}`)).final.b.final;
  } finally {
    server.kill('SIGKILL');
    await once(server, 'exit');
  }

  const { game } = testGame({ data });
  expect(call(game, 'GET', '/smallgame/refresh', who).user_info.bean).toBe(beans);
  expect(enter(game, 'another').who.userid).not.toBe(who.userid);
  game.close();
});

test.each([
  ['a folder', () => mkdirSync(join(folder, 'x')), () => readdirSync(join(folder, 'x'))],
  [
    'a file of something else',
    () => writeFileSync(join(folder, 'x'), '{"nextId": 1000'.repeat(99)),
    () => readFileSync(join(folder, 'x')),
  ],
])('%s is refused and left as it is', (_, make, look) => {
  make();
  const before = look();
  expect(() => testGame({ data: join(folder, 'x') })).toThrow("can't be used");
  expect([readdirSync(folder), look()]).toEqual([['x'], before]);
});

/** A file that remembers what it was given, on a disk that can be full. */
function disk() {
  const state = { full: false, rows: [] as Row[] };
  const write = (rows: Row[]) => {
    if (state.full) throw new Error('disk full');
    state.rows.push(...rows);
  };
  return { state, ...testGame({ data: { ...NO_FILE, write } }) };
}

test('on a full disk a claim and an unlock are refused and change nothing; later they work', () => {
  const { state, game } = disk();
  const { who, user, line } = enter(game);
  user.conch = 500;
  const before = structuredClone(user);
  const unlock = () => line.send(Id.MSGID_FISH_GAME_UNLOCK_MULTIPLE, { multiple: 70 });
  state.full = true;
  line.frames.length = 0;
  expect(call(game, 'POST', GIFT, who).code).toBe(500);
  unlock();
  expect(line.frames).toMatchObject([{ kind: 'reply', data: { result_id: -1 } }]);
  expect(user).toEqual(before);

  state.full = false;
  expect(call(game, 'POST', GIFT, who).code).toBe(0);
  unlock();
  expect(user.multiple).toBe(70);
});

test('changes outside a request are written within two seconds, of however many players', () => {
  const { state, game, pass } = disk();
  const ids = Array.from({ length: 300 }, (_, i) => enter(game, `phone ${i}`).who.userid);
  state.rows.length = 0;
  for (const id of ids) game.world.user(id)!.nick = 'changed';
  for (let ms = 0; ms < 2000; ms += 50) pass(50);
  expect(new Set(state.rows.filter(({ json }) => json?.includes('changed')).map(({ id }) => id)).size).toBe(ids.length);
});

test('an account from before a field or a feature gets their defaults', () => {
  const first = testGame({ data }).game;
  const { who } = enter(first, 'old');
  const account = first.world.accounts.get(who.userid)!;
  Object.assign(account, { mails: undefined, trial: undefined });
  Object.assign(account.user, { noble: undefined, kept: { later: { old: 7 } } });
  first.close();

  const { game } = testGame({ data });
  const { user, answer } = enter(game, 'old');
  expect(answer).toMatchObject({ code: 0, noble_info: { l: 0 } });
  expect(personal('later', () => ({ old: 0, young: 1 }))(user)).toEqual({ old: 7, young: 1 });
  game.close();
});
