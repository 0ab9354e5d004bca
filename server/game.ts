import { dirname } from 'node:path';
import { cashChips } from './account/money.ts';
import { completeAccount } from './account/players.ts';
import { createTickets } from './account/tickets.ts';
import { calendar, dayAt, turnDay } from './calendar.ts';
import { type Feature, merged } from './feature.ts';
import { FEATURES } from './features.ts';
import { createFaults } from './net/faults.ts';
import { type Reply, serve } from './net/http.ts';
import { type Connection, connect, createWire, dropSilent, type Link } from './net/links.ts';
import { createRooms, type Options as RoomOptions } from './room/index.ts';
import { NO_FILE, openFile, type StoreFile } from './store/file.ts';
import { openStore } from './store/store.ts';
import type { Wire, World } from './world.ts';

export interface GameOptions {
  /** Path of the database. By default, nothing is stored. */
  data?: string | StoreFile;
  now?(): number;
  random?(): number;
  log?(line: string): void;
  /** Host name for URLs in responses. The port can be set later. */
  host?: string;
  port?: number;
  /** Options of the rooms, for tests. */
  rooms?: RoomOptions;
  /** The features of the server, if a test only needs some. */
  features?: Feature[];
  /** Receives all messages to players, for tests without connections. */
  wire?: Wire;
}

/** The server, without a network. */
export interface Game {
  world: World;
  http(path: string, verb: string, query: string, body: string, root?: string): Reply;
  /** Adds a connection. `send` sends texts to the client, `end` closes the connection. */
  connect(send: (text: string) => void, end?: () => void): Connection;
  /** Updates the game. Call it about twenty times a second. */
  tick(): void;
  /** Stops the game: all players leave the tables, and everything is stored. */
  close(): void;
}

/** A clock that never goes back. Otherwise, setting the machine's clock back would stop all tables for that time. */
function steady(clock: () => number): () => number {
  let last = clock();
  let setBack = 0;
  return () => {
    const time = clock();
    setBack += Math.max(0, last - time);
    last = time;
    return time + setBack;
  };
}

/** Milliseconds between the updates of two players with neighbouring ids. */
const SPREAD = 53;

function createWorld(file: StoreFile, options: GameOptions): World {
  const { now: clock = Date.now, random = Math.random, log = console.log, data, features = FEATURES } = options;
  const now = steady(clock);
  const store = openStore(file, now);
  // The date is cached, because it is needed for every shot.
  const today = { second: 0, name: '' };
  const world: World = {
    folder: typeof data === 'string' ? dirname(data) : undefined,
    host: options.host ?? '127.0.0.1',
    port: options.port ?? 8080,
    log,
    now,
    random,
    time: () => clock() + world.ahead,
    today() {
      const second = Math.floor(world.time() / 1000);
      if (second !== today.second) Object.assign(today, { second, name: dayAt(second * 1000, today.name) });
      return today.name;
    },
    store,
    accounts: store.shelf('account', completeAccount),
    orders: store.shelf('order'),
    shared: store.shelf('shared'),
    user(id) {
      const user = world.accounts.get(id)?.user;
      if (user && user.daily.day !== world.today()) user.daily = { day: world.today(), counts: {} };
      return user;
    },
    happen(kind, what) {
      for (const { hears } of features) hears?.[kind]?.(world, what);
    },
    features,
    requests: merged(features.map(({ requests }) => requests)),
    pages: merged(features.map(({ pages }) => pages)),
    commands: merged(features.map(({ commands }) => commands)),
    links: new Map(),
    lastPlayer: 0,
    tickets: createTickets(),
    faults: createFaults(),
    realNameLevel: 0,
    ahead: 0,
    // wire and rooms are created below, because they need the world
    wire: undefined!,
    rooms: undefined!,
  };
  world.ahead = calendar(world).ahead;
  today.name = calendar(world).day;
  world.wire = options.wire ?? createWire(world);
  world.rooms = createRooms(world, options.rooms);
  return world;
}

export function createGame(options: GameOptions = {}): Game {
  const { data = NO_FILE } = options;
  const file = typeof data === 'string' ? openFile(data) : data;
  try {
    return startGame(createWorld(file, options));
  } catch (error) {
    // Otherwise the store would stay locked, and the next attempt would fail, too.
    file.close();
    throw error;
  }
}

function startGame(world: World): Game {
  const { store, features } = world;
  const handlers = {
    ...merged([world.rooms.handlers, ...features.map(({ messages }) => messages?.(world))]),
    ...merged(features.map(({ replaces }) => replaces?.(world))),
  };

  store.atomically(() => {
    // There are no tables after a start, so chips of interrupted games are turned into beans.
    for (const { user } of world.accounts.all()) if (user.chip > 0) cashChips(world, world.user(user.id)!);
    turnDay(world);
    world.rooms.open();
  });

  const told = new Set<string>();
  /** Runs something. An error doesn't stop the other parts. Because it may happen in every tick, the same error is logged once. */
  function guarded(run: () => void): void {
    try {
      run();
    } catch (error) {
      const { message, stack } = error as Error;
      if (!told.has(message)) world.log(`An update of the game failed: ${stack}`);
      told.add(message);
    }
  }

  /** Runs a transaction that no player waits for. If the disk is full, its changes stay in memory until they can be written. */
  const unasked = (run: () => void): void =>
    store.atomically(() => {
      store.keep();
      run();
    });

  const everySecond = [turnDay, ...features.flatMap(({ tick }) => tick ?? [])];
  let second = 0;

  /** Updates a player once a second. Players are updated at different moments, because all of them together would delay the tables. */
  function tickPlayer(link: Link): void {
    const [last, now] = [link.ticked, world.now()];
    const secondAt = (time: number) => Math.floor((time + link.userId * SPREAD) / 1000);
    if (secondAt(last) === secondAt(now)) return;
    link.ticked = now;
    unasked(() => {
      for (const feature of features) feature.tickPlayer?.(world, link, Math.max(0, now - last));
    });
  }

  return {
    world,
    http: (...request) => serve(world, ...request),
    connect: (send, end = () => {}) => connect(world, handlers, send, end),
    tick() {
      guarded(() => world.rooms.tick(world.now()));
      guarded(() => dropSilent(world));
      if (second !== Math.floor(world.now() / 1000)) {
        second = Math.floor(world.now() / 1000);
        for (const tick of everySecond) guarded(() => unasked(() => tick(world)));
      }
      for (const link of world.links.values()) guarded(() => tickPlayer(link));
      guarded(store.tick);
    },
    close() {
      guarded(world.rooms.close);
      for (const { closes } of features) if (closes) guarded(() => unasked(() => closes(world)));
      store.close();
    },
  };
}
