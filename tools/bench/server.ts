/*
 * Starts the real server as a child process on a prepared database and lets many simulated players
 * fire at once over WebSockets. For each size of database, worstHundredth() creates a temporary
 * folder, has fill() write the accounts, runs play() for all players together and removes
 * everything again. The figure compared is the time from sending a shot to receiving the server's
 * message about it.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { WebSocket } from 'ws';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { sendMail } from '#server/account/mails';
import { give } from '#server/account/money';
import { createPlayer } from '#server/account/players';
import { enter } from '#server/caller';
import { createGame } from '#server/game';

const PLAYERS = 200;
const SECONDS = 15;
const SHOT_EVERY = 250;

type Who = { userid: number; session: string };

/** Creates a database with accounts that have already played. Returns those that will play now. */
function fill(data: string, accounts: number): Who[] {
  const game = createGame({ data });
  const { world } = game;
  const players = Array.from({ length: PLAYERS }, (_, i) => enter(game, `phone ${i}`).who);
  // Counting starts at PLAYERS because those accounts were entered just above, so the total comes
  // to the requested number.
  for (let i = PLAYERS; i < accounts; i++) createPlayer(world);
  for (const { user } of world.accounts.all()) {
    const account = world.accounts.get(user.id)!;
    give(world, account.user, 'bench', { b: 1_000_000 });
    for (let i = 0; i < 30; i++)
      sendMail(world, account, { title: '排行榜奖励', content: '恭喜上榜！'.repeat(20), award: { b: 1000 } });
  }
  // The database is closed here, before the child process opens the same file.
  game.close();
  return players;
}

/** Enters a room and fires. Returns the time from each shot to its confirmation in ms. */
async function play(address: string, who: Who): Promise<number[]> {
  const socket = new WebSocket(address);
  const send = (id: number, data: object) => socket.send(`${id}${JSON.stringify(data)}`);
  const fired: number[] = [];
  const echoes: number[] = [];
  let fish: number[][] = [];
  socket.on('message', frame => {
    // A message is a decimal number directly followed by JSON. The XOR takes the notification bit
    // off the number, so it can be compared with the plain ids.
    const [, digits, json] = String(frame).match(/^(\d+)(.*)$/s)!;
    const [id, data] = [Number(digits) ^ Id.MSGID_NTF, JSON.parse(json!)];
    // Only some messages bring a map, so the last known list of fish stays in use until then.
    fish = data.map?.fishs ?? fish;
    if (id === Id.MSGID_SMALL_GAME_QX_START_GAME) send(Id.MSGID_SMALL_GAME_QX_JOIN_TABLE, data);
    if (id !== Id.MSGID_FISH_GAME_SHOT_BULLET || data.u !== who.userid) return;
    const { b } = data.bullets[0];
    echoes.push(performance.now() - fired[b]!);
    // The shots go round the list of fish. While it is empty the index is NaN, so i is undefined
    // and JSON leaves it out.
    send(Id.MSGID_FISH_GAME_HIT_FISH, { b, i: fish[b % fish.length]?.[1] });
  });
  await once(socket, 'open');
  send(Id.MSGID_LOGIN, who);
  send(Id.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: 1100 });
  // The random part spreads the players over one firing interval, so their shots do not all arrive
  // together.
  await sleep(2000 + Math.random() * SHOT_EVERY);
  // 15 seconds at one shot per 250 ms make 60 shots, and b numbers them so that an echo finds its
  // start time in fired.
  for (let b = 0; b < (SECONDS * 1000) / SHOT_EVERY; b++) {
    fired[b] = performance.now();
    send(Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u: who.userid, bullets: [{ a: 0, b }] }] });
    await sleep(SHOT_EVERY);
  }
  socket.terminate();
  return echoes;
}

async function worstHundredth(accounts: number): Promise<number> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const data = join(folder, 'game.db');
  const players = fill(data, accounts);
  const env = { ...process.env, DATA: data, PORT: '0' };
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], { env, stdio: ['ignore', 'pipe', 'inherit'] });
  try {
    const [address] = String((await once(server.stdout, 'data'))[0]).match(/http\S+/)!;
    const echoes = (await Promise.all(players.map(who => play(address, who)))).flat().sort((a, b) => a - b);
    // 200 players fire 12,000 shots in all. With fewer than 3,000 echoes the run counts as failed
    // instead of giving a figure.
    if (echoes.length < PLAYERS * SECONDS) throw new Error(`Only ${echoes.length} shots were answered.`);
    return echoes[Math.floor(echoes.length * 0.99)]!;
  } finally {
    server.kill();
    // The folder holds the open database, so it is removed only after the process has ended.
    await once(server, 'exit');
    rmSync(folder, { recursive: true });
  }
}

/** Measures fifty full tables with real sockets and a large database. */
export async function benchServer(): Promise<void> {
  const [small, large] = [await worstHundredth(PLAYERS), await worstHundredth(10_000)];
  console.log(
    `shot to echo in the worst hundredth, ${PLAYERS} players: ${small.toFixed(1)} ms with ${PLAYERS} accounts, ${large.toFixed(1)} ms with 10,000, ratio ${(large / small).toFixed(2)}`,
  );
}
