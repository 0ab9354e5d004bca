import { existsSync, realpathSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { WebSocketServer } from 'ws';
import { withoutQuery } from '#platform/address';
import { createGame, type Game, type GameOptions } from './game.ts';
import { HERE, hostOf, mayCome, mayCommand, namedFor, rootUsed } from './net/reach.ts';

const MAX_BODY = 64 * 1024;
const TICK = 50;

export interface RunningServer {
  port: number;
  game: Game;
  close(): Promise<void>;
}

interface Place {
  /** Port of the server. 0 means any free port. */
  port: number;
  /** Address to listen on. The default only allows connections from this machine. */
  listen?: string;
  /** Host names by which players may reach this server, besides its IP addresses. */
  names?: string[];
}

/** Starts the game server. By default, only this machine can connect to it. */
export async function startServer({ listen = HERE, names, ...options }: GameOptions & Place): Promise<RunningServer> {
  const game = createGame({ ...options, host: HERE });
  const refused = new Set<string>();
  const admits = (request: IncomingMessage): boolean => {
    if (mayCome(request, listen !== HERE, names)) return true;
    const { host, origin } = request.headers;
    const called = `${host}${origin ? ` from a page of ${origin}` : ''}`;
    // anyone can send any name, so only the first ones are logged and kept in memory
    if (refused.size < 20 && !refused.has(called)) {
      refused.add(called);
      game.world.log(`Refused a request to ${called}. If players come this way, add the host name to HOSTS.`);
    }
    return false;
  };
  const server = createServer((request, response) => {
    if (admits(request)) answerSafely(game, request, response, names);
    else response.writeHead(403).end();
  });
  const sockets = new WebSocketServer({
    server,
    maxPayload: MAX_BODY,
    verifyClient: ({ req }: { req: IncomingMessage }) => admits(req),
  });
  // Errors of the HTTP server are also reported here, but are handled below.
  sockets.on('error', () => {});
  sockets.on('connection', (socket, request) => {
    const root = rootUsed(request);
    const link = game.connect(
      text => socket.send(namedFor(root, text)),
      () => socket.close(),
    );
    socket.on('message', (data, isBinary) => {
      if (!isBinary) link.receive(data.toString());
    });
    socket.on('error', () => socket.terminate());
    socket.on('close', link.close);
  });

  await new Promise<void>((done, failed) => {
    server.once('error', failed);
    server.listen(options.port, listen, done);
  }).catch(error => {
    game.close();
    throw error;
  });
  game.world.port = (server.address() as AddressInfo).port;
  const timer = setInterval(game.tick, TICK);

  return {
    port: game.world.port,
    game,
    async close() {
      clearInterval(timer);
      for (const socket of sockets.clients) socket.terminate();
      server.closeAllConnections();
      const closed = new Promise(done => server.close(done));
      // Before anything is awaited: Vite may end the process on the same signal.
      game.close();
      await closed;
    },
  };
}

async function answer(game: Game, request: IncomingMessage, response: ServerResponse, names?: string[]): Promise<void> {
  const [path, query = ''] = splitOnce(request.url ?? '/', '?');
  if (!mayCommand(request, path, names)) return void response.writeHead(403).end();
  response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*');
  response.setHeader('Vary', 'Origin');
  if (request.method === 'OPTIONS') {
    response.writeHead(204, { 'Access-Control-Allow-Headers': 'Content-Type', 'Access-Control-Allow-Methods': 'GET, POST' });
    return void response.end();
  }
  const body = await readBody(request);
  if (body === undefined) return void response.writeHead(413).end();
  const reply = game.http(path, request.method ?? 'GET', query, body, rootUsed(request));
  if (reply.refused) return void request.socket.destroy();
  if (reply.delay) await sleep(reply.delay, undefined, { ref: false });
  response.writeHead(reply.status, { 'Content-Type': reply.type, 'Cache-Control': 'no-store', ...reply.headers });
  response.end(reply.bytes ?? reply.text);
}

/** Answers a request. Errors only end this request. */
function answerSafely(game: Game, request: IncomingMessage, response: ServerResponse, names?: string[]): void {
  answer(game, request, response, names).catch((error: Error) => {
    game.world.log(`${request.method} ${withoutQuery(request.url ?? '')} failed: ${error.message}`);
    if (!response.headersSent) response.writeHead(500, 'Internal Server Error');
    response.end();
  });
}

function splitOnce(text: string, mark: string): string[] {
  const at = text.indexOf(mark);
  return at < 0 ? [text] : [text.slice(0, at), text.slice(at + 1)];
}

async function readBody(request: IncomingMessage): Promise<string | undefined> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += part.length;
    if (size > MAX_BODY) return undefined;
    parts.push(part);
  }
  return Buffer.concat(parts).toString('utf8');
}

export const storeFile = (): string => process.env.DATA ?? 'data/game.db';

function askedPort(): number {
  const { PORT = '8080' } = process.env;
  if (/^\d+$/.test(PORT) && Number(PORT) < 65536) return Number(PORT);
  throw new Error(`PORT must be a number up to 65535, but is "${PORT}".`);
}

/** Host names from `HOSTS`. They can be copied from the log or an address bar, with the protocol, the port and a path. */
export const askedHosts = (): string[] =>
  (process.env.HOSTS ?? '')
    .split(/[\s,]+/)
    .filter(Boolean)
    .map(text => hostOf(`http://${text.replace(/^\w+:\/\//, '')}`) || text);

/** Starts the server with the port, the host names and the store that `PORT`, `HOSTS` and `DATA` name. */
export async function openServer(listen = HERE, port = askedPort()): Promise<RunningServer> {
  try {
    return await startServer({ port, listen, names: askedHosts(), data: storeFile() });
  } catch (error) {
    const isTaken = (error as { code?: string }).code === 'EADDRINUSE';
    throw isTaken ? new Error(`Port ${port} is taken. Choose another one with PORT.`) : error;
  }
}

/** Before the process ends, the server has to write what is not in the store yet. */
export function closeAtEnd(server: { close(): Promise<void> }): void {
  const end = () =>
    server.close().then(
      () => process.exit(0),
      ({ message }: Error) => {
        console.error(`The last changes could not be stored: ${message}`);
        process.exit(1);
      },
    );
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, end);
}

const command = process.argv[1] ?? '';
// its path may lead through links
if (existsSync(command) && realpathSync(command) === import.meta.filename) {
  const server = await openServer().catch((error: Error) => {
    console.error(error.message);
    process.exit(1);
  });
  closeAtEnd(server);
  const page = askedHosts().length ? '' : ' (developer page: /dev)';
  console.log(`Game server: http://${HERE}:${server.port}${page}`);
}
