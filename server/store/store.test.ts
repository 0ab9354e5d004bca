import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { parseJson, rot47 } from '#platform/codecs';
import { call, enter, plug } from '../caller.ts';
import { runCommand } from '../net/dev.ts';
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

test('players, sessions and money survive a restart, and the file contains no secrets', () => {
  const first = testGame({ data }).game;
  const { who } = enter(first, 'my-device');
  Object.assign(first.world.user(who.userid)!, { bean: 1000, chip: 234 });
  first.close();
  expect(readdirSync(join(folder, 'deep'))).toEqual(['game.db']);
  const text = readFileSync(data, 'latin1');
  for (const secret of [who.session, 'my-device']) expect(text).not.toContain(secret);

  const second = testGame({ data }).game;
  // The chips of the interrupted game have been turned into beans.
  expect(call(second, 'GET', '/smallgame/refresh', who).user_info).toMatchObject({ bean: 1234, chip: 0 });
  second.close();
});

test.each([
  ['gets the seat back', 5000, { result_id: 0 }],
  ['is sent to the hall', 120_000, { result_id: -1 }],
])('a player at a table %s if the server is back after %d ms', (_, ms, answer) => {
  const first = testGame({ data }).game;
  const { who, line } = enter(first);
  line.send(Id.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: 1100 });
  const seat = line.last('push', Id.MSGID_SMALL_GAME_QX_START_GAME);
  line.send(Id.MSGID_SMALL_GAME_QX_JOIN_TABLE, seat);
  const now = first.world.now() + ms;
  first.close();

  const { game } = testGame({ data, now: () => now });
  const again = plug(game);
  again.send(Id.MSGID_LOGIN, who);
  again.send(Id.MSGID_SMALL_GAME_QX_RECONNECT);
  expect(again.last('reply', Id.MSGID_SMALL_GAME_QX_RECONNECT)).toEqual(answer);
  if (!answer.result_id) expect(game.world.rooms.location(who.userid)).toMatchObject(seat);
  game.close();
});

test('confirmed changes survive a killed server, and a second server can’t open the same store', async () => {
  const env = { ...process.env, DATA: data, PORT: '0' };
  // web hosts often start the current version through a link
  const current = join(folder, 'current');
  symlinkSync(process.cwd(), current);
  const server = spawn(process.execPath, ['--import', 'tsx', join(current, 'server/main.ts')], {
    env,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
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

test('a backup is not mixed with the changes that a crash has left beside it', () => {
  const play = (bean: number) => {
    const { game } = testGame({ data });
    enter(game, 'my-device').user.bean = bean;
    game.tick();
    const log = readFileSync(`${data}-wal`);
    game.close();
    return log;
  };
  play(1000);
  const backup = readFileSync(data);
  const log = play(2000);
  writeFileSync(data, backup);
  writeFileSync(`${data}-wal`, log);
  expect(() => testGame({ data })).toThrow('game.db-wal is left from another store');
  rmSync(`${data}-wal`);
  const { game } = testGame({ data });
  expect(enter(game, 'my-device').user.bean).toBe(1000);
  game.close();
});

test('a server that fails to start leaves the store free for the next attempt', () => {
  const messages = () => {
    throw new Error('a mistake in the code');
  };
  expect(() => testGame({ data, features: [{ name: 'new', messages }] })).toThrow('a mistake');
  testGame({ data }).game.close();
});

/** Changes a single byte of a player's name in the store. */
function makeDamaged(): void {
  const { game } = testGame({ data: join(folder, 'x') });
  const { nick } = enter(game).user;
  game.close();
  const bytes = readFileSync(join(folder, 'x'));
  bytes[bytes.indexOf(nick)]! ^= 0x41;
  writeFileSync(join(folder, 'x'), bytes);
}

test.each([
  ['a folder', 'it is not a file', () => mkdirSync(join(folder, 'x')), () => readdirSync(join(folder, 'x'))],
  ['a damaged store', 'it is damaged. Replace its whole folder', makeDamaged, () => readFileSync(join(folder, 'x'))],
  [
    'a file of something else',
    'file is not a database',
    () => writeFileSync(join(folder, 'x'), '{"nextId": 1000'.repeat(99)),
    () => readFileSync(join(folder, 'x')),
  ],
])('%s can’t be used as the store, and is not changed', (_, reason, make, look) => {
  make();
  const before = look();
  expect(() => testGame({ data: join(folder, 'x') })).toThrow(`${join(folder, 'x')} can't be used: ${reason}`);
  expect([readdirSync(folder), look()]).toEqual([['x'], before]);
});

/** A store in memory that can simulate a full disk. */
function disk() {
  const state = { full: false, rows: [] as Row[] };
  const write = (rows: Row[]) => {
    if (state.full) throw new Error('disk full');
    state.rows.push(...rows);
  };
  return { state, ...testGame({ data: { ...NO_FILE, write }, rooms: { company: false } }) };
}

type Player = ReturnType<typeof enter>;

test('if the disk is full, a claim and an unlock fail without changing anything, and work later', () => {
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

const BULLETS = [0, 1, 2].map(b => ({ a: 10, b, i: null, x: 1, y: 5, s: 1000 }));

test.each<[name: string, room: number, prepare: string[], act: (game: ReturnType<typeof disk>, player: Player) => unknown]>([
  ['wins the cat’s game', 1100, ['cat'], (_, { line }) => line.send(Id.MSGID_FISH_GAME_LUCKY_CAT, { o: 0 })],
  ['leaves', 1100, [], (_, { line }) => line.send(Id.MSGID_SMALL_GAME_QX_QUIT)],
  ['creates a team', 1100, [], (_, { line }) => line.send(Id.MSGID_SMALL_GAME_QX_CREATE_TEAM, { room_id: 2100 })],
  ['signs in again', 1100, [], ({ game }) => call(game, 'POST', '/app/login/guest', { deviceId: 'device' })],
  ['calls a ship', 1101, [], (_, { line }) => line.send(Id.MSGID_FISH_GAME_PIRATE_SHIP, { a: 1, id: 1 })],
  ['sees the sea god escape', 1103, ['boss', 'boss-damage'], ({ pass }) => pass(250_000)],
])('a player who %s while the disk is full keeps the right amount of money, and it is stored later', (_, room, prepare, act) => {
  const play = (full: boolean) => {
    const made = disk();
    const { game, pass, state } = made;
    const wait = (seconds: number) => {
      for (let second = 0; second < seconds; second++) pass(1000);
    };
    const player = enter(game);
    const { line, user } = player;
    Object.assign(user, { bean: 1e6, multiple: 10_000, props: { sr: 20 } });
    line.send(Id.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: room });
    line.send(Id.MSGID_SMALL_GAME_QX_JOIN_TABLE, line.last('push', Id.MSGID_SMALL_GAME_QX_START_GAME));
    for (const bullet of BULLETS) line.send(Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: user.id, bullets: [bullet] }] });
    for (const command of prepare) {
      expect(runCommand(game.world, command, { seconds: '0', amount: '250000' })).toMatchObject({ ok: true });
      wait(10);
    }
    state.full = full;
    act(made, player);
    // wait for the ship to arrive
    wait(10);
    state.full = false;
    wait(3);
    const stored = state.rows.findLast(({ kind, id }) => kind === 'account' && id === String(user.id))!;
    expect(JSON.parse(stored.json!).user).toEqual(user);
    return user;
  };
  expect(play(true)).toEqual(play(false));
});

test('changes outside of requests are written within two seconds, for any number of players', () => {
  const { state, game, pass } = disk();
  const ids = Array.from({ length: 300 }, (_, i) => enter(game, `phone ${i}`).who.userid);
  state.rows.length = 0;
  for (const id of ids) game.world.user(id)!.nick = 'changed';
  for (let ms = 0; ms < 2000; ms += 50) pass(50);
  expect(new Set(state.rows.filter(({ json }) => json?.includes('changed')).map(({ id }) => id)).size).toBe(ids.length);
});

test('an account from an older version gets defaults for new fields and features', () => {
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
