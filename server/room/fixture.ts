import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { completeAccount } from '../account/players.ts';
import type { Feature } from '../feature.ts';
import { createGame } from '../game.ts';
import type { User } from '../world.ts';
import { prizeOf, ratioOf } from './catches.ts';
import type { Options } from './index.ts';
import type { FishRow, GameData, Path } from './sea/data.ts';

/** Creates rooms for tests, with a scripted clock, fixed random numbers, straight paths and a record of all messages. */

/** These fish have no value of their own, because they carry others or have a special effect. */
const SPECIAL = [
  305, 306, 308, 309, 310, 311, 312, 314, 320, 321, 322, 350, 351, 352, 353, 354, 360, 370, 371, 372, 373, 374, 375,
];

function scoreOf(type: number): number | undefined {
  if (SPECIAL.includes(type)) return 0;
  if (type >= 119 && type <= 147) return 2 + (type - 119);
  if (type >= 150 && type <= 152) return 15;
  if (type >= 211 && type <= 219) return 20 + 8 * (type - 211);
  if (type >= 550 && type <= 557) return 20;
  if (type >= 501 && type <= 506) return 100;
  return [402, 405, 407, 408, 409].includes(type) ? 300 : undefined;
}

const path: Path = Array.from({ length: 205 }, (_, i) => [-180 + 8 * i, 100 + (i % 50) * 10, 0]);

export const gameData: GameData = {
  fish(type): FishRow | undefined {
    const score = scoreOf(type);
    return score === undefined
      ? undefined
      : { type, name: `鱼${type}`, score, speed: type > 400 && type < 500 ? 25 : 100, health: score || 60 };
  },
  path: () => path,
  // all fish at the start
  formation: () => new Proxy({}, { get: () => [40, 360] }),
  skin: battery =>
    battery === 9
      ? { cost: 3, shadows: 0, sides: 2, pierces: 0, rate: 0.3 }
      : { cost: 1, shadows: 1, sides: 0, pierces: 1, rate: 0.2 },
};

export function seeded(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
}

export interface Sent {
  to: number;
  kind: 'reply' | 'push';
  id: number;
  data: any;
}

/**
 * Measures how lucky the hits of a test were. Subtracting this makes the result of a test much more accurate. It must be the
 * last feature, because it must not count hits that other features decide.
 */
export function luckMeter() {
  let [due, chips] = [0, 0];
  const feature: Feature = {
    name: 'Luck meter',
    table: {
      hit(world, at, _fish, _bullet, stake) {
        due = ratioOf(world, at) * stake;
        chips -= due;
        return false;
      },
      won(world, at, fish, unit) {
        chips += Math.max(due, prizeOf(world, at, fish, unit) * unit);
      },
    },
  };
  return { feature, luck: () => chips };
}

/** Rooms with only the given features. */
export function setUp({ seed = 1, features = [], ...options }: Options & { seed?: number; features?: Feature[] } = {}) {
  const { feature, luck } = luckMeter();
  let now = 1_700_000_000_000;
  const users = new Map<number, User>();
  const sent: Sent[] = [];
  const game = createGame({
    now: () => now,
    random: seeded(seed),
    features: [...features, feature],
    wire: {
      reply: (to, id, data) => sent.push({ to, kind: 'reply', id, data }),
      push: (to, id, data) => sent.push({ to, kind: 'push', id, data }),
    },
    rooms: { data: gameData, company: false, ...options },
    log(line) {
      throw new Error(line);
    },
  });
  const ctx = game.world;
  const { rooms } = ctx;
  return {
    ctx,
    rooms,
    users,
    sent,
    luck,
    addUser(id: number, more: Partial<User> = {}): User {
      const start = { id, nick: `玩家${id}`, bean: 100_000, conch: 50, multiple: 1000, power: 3 };
      const { user } = ctx.accounts.put(
        id,
        completeAccount({ user: { ...start, daily: { day: ctx.today(), counts: {} }, ...more } }),
      );
      users.set(id, user);
      return user;
    },
    request: (userId: number, id: number, data: object = {}) => rooms.handlers[id]!(userId, data as Record<string, unknown>),
    /** Advances the time in steps. */
    pass(ms: number, step = 100) {
      for (const end = now + ms; now < end; ) {
        now += step;
        game.tick();
      }
    },
    close: game.close,
    /** Messages since the last call. */
    take: () => sent.splice(0),
    money: () => [...users.values()].reduce((sum, user) => sum + user.bean + user.chip, 0),
    /** Sums of all changes of money by reason. */
    ledger(): Record<string, number> {
      const { ledger } = JSON.parse(rooms.dev('state', {})) as { ledger: Record<string, number> };
      return Object.fromEntries(Object.entries(ledger).filter(([reason]) => !reason.startsWith('guest')));
    },
  };
}

export const sum = (amounts: Record<string, number>): number => Object.values(amounts).reduce((a, b) => a + b, 0);

export type Game = ReturnType<typeof setUp>;

/** Enters a room like a client. Returns the seat. */
export function enter(game: Game, userId: number, room = 1100) {
  game.request(userId, Id.MSGID_SMALL_GAME_QX_SIGN_UP, { room_id: room });
  const start = game.sent.findLast(one => one.id === Id.MSGID_SMALL_GAME_QX_START_GAME && one.to === userId)!.data;
  game.request(userId, Id.MSGID_SMALL_GAME_QX_JOIN_TABLE, { table_id: start.table_id, seat_no: start.seat_no });
  return start;
}

export const shoot = (game: Game, u: number, b: number) =>
  game.request(u, Id.MSGID_FISH_GAME_SHOT_BULLET, { b: [{ u, bullets: [{ a: 10, b, i: null, x: 1, y: 5, s: 1000 }] }] });
export const strike = (game: Game, u: number, b: number, i: number) =>
  game.request(u, Id.MSGID_FISH_GAME_HIT_FISH, { b, i, pt: { x: 0, y: 0 }, g: null });

/** Calculates which fish a client would show, from the messages that it got. */
export class Viewer {
  fish = new Map<number, number[]>();
  start = 0;
  constructor(
    readonly game: Game,
    readonly userId: number,
  ) {}
  read() {
    for (const { to, id, data } of this.game.sent) {
      if (to !== this.userId) continue;
      if (id === Id.MSGID_FISH_GAME_NEXT_SCENE || (id === Id.MSGID_FISH_GAME_BOARD_INFO && data.map)) {
        this.fish.clear();
        this.start = data.start_ms;
        for (const row of data.map.fishs) this.fish.set(row[1], row);
      }
      if (id === Id.MSGID_FISH_GAME_DELTA_SCENE) for (const row of data.fishs ?? []) this.fish.set(row[1], row);
      if (id === Id.MSGID_FISH_GAME_CATCH_FISH) for (const { i } of data.r) this.fish.delete(i);
    }
  }
  /** Ids of all fish in the middle of their path. */
  swimming(): number[] {
    const now = this.game.ctx.now() - this.start;
    return [...this.fish.values()]
      .filter(([start]) => now > start! * 100 + 1000 && now < start! * 100 + 15_000)
      .map(row => row[1]!);
  }
  /** Id of a fish that is caught alone. */
  target(): number {
    this.read();
    return this.swimming().find(id => this.fish.get(id)![2]! < 300)!;
  }
}
