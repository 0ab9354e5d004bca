import { createTickets } from './account/tickets.ts';
import { pushTasks, taskHandlers } from './fortune/tasks.ts';
import { lobbyHandlers } from './hall/lobby.ts';
import { spreadNews } from './hall/news.ts';
import { createFaults } from './net/faults.ts';
import { type Reply, serve } from './net/http.ts';
import { type Connection, connect, createWire, dropSilent } from './net/links.ts';
import { createRooms, type Options as RoomOptions } from './room/index.ts';
import { openStore } from './store/store.ts';
import { dayName, type World } from './world.ts';

export interface GameOptions {
  /** File of the store; without one everything is gone with the process. */
  data?: string;
  now?(): number;
  random?(): number;
  log?(line: string): void;
  /** Where clients find this server; the transport may still change the port. */
  host?: string;
  port?: number;
  /** Fish and odds of the rooms, where a test wants its own. */
  rooms?: RoomOptions;
}

/** The whole server without a network. */
export interface Game {
  world: World;
  http(path: string, verb: string, query: string, body: string): Reply;
  /** Takes a connection: `send` carries texts to the client, `end` tells it that the connection is over. */
  connect(send: (text: string) => void, end?: () => void): Connection;
  /** Moves the world on; call it some twenty times a second. */
  tick(): void;
  /** Writes what is not written yet. */
  close(): void;
}

const TASKS_EVERY = 3000;

export function createGame(options: GameOptions = {}): Game {
  const { now = Date.now, random = Math.random, log = console.log } = options;
  const store = openStore(options.data, log);
  const { saved } = store;

  const world: World = {
    host: options.host ?? '127.0.0.1',
    port: options.port ?? 8080,
    saved,
    log,
    now,
    random,
    change: store.change,
    save: store.change,
    today: () => dayName(now() + world.daysAhead * 86_400_000),
    user(id) {
      const user = saved.accounts[id]?.user;
      if (user && user.daily.day !== world.today()) user.daily = { day: world.today(), counts: {} };
      return user;
    },
    links: new Map(),
    tickets: createTickets(),
    faults: createFaults(),
    realNameLevel: 0,
    daysAhead: 0,
    nextNews: now() + 15_000,
    // These two need the world themselves.
    wire: undefined!,
    rooms: undefined!,
  };
  world.wire = createWire(world);
  world.rooms = createRooms(world, options.rooms);
  const handlers = { ...lobbyHandlers(world), ...taskHandlers(world) };

  // Nobody sits at a table yet: chips of an interrupted game go back to their owners.
  for (const { user } of Object.values(saved.accounts)) {
    user.bean += user.chip;
    user.chip = 0;
  }

  let last = now();
  let lastTasks = last;
  function advance(): void {
    const time = now();
    world.rooms.tick(time);
    dropSilent(world);
    spreadNews(world);
    if (world.links.size) saved.pool += ((time - last) / 1000) * 12;
    if (time - lastTasks >= TASKS_EVERY) {
      pushTasks(world);
      lastTasks = time;
    }
    last = time;
    store.tick(time);
  }

  const told = new Set<string>();
  return {
    world,
    http: (path, verb, query, body) => serve(world, path, verb, query, body),
    connect: (send, end = () => {}) => connect(world, handlers, send, end),
    tick() {
      try {
        advance();
      } catch (error) {
        // The same fault comes back with every tick; one line tells it.
        const { message, stack } = error as Error;
        if (!told.has(message)) log(`The world stumbles: ${stack}`);
        told.add(message);
      }
    },
    close() {
      store.change();
      store.flush();
    },
  };
}
