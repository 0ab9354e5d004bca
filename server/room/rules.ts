import type { Board, BoardEntry } from '#fish/Net/Socket/game/types';
import type { Reply } from '#main/Net/wire';
import { type Amounts, purse } from '../account/money.ts';
import type { User } from '../world.ts';
import type { Room } from './rooms.ts';
import type { Fish, Sea } from './sea/sea.ts';
import type { Bullet, Place, Table, Tables } from './world.ts';

/** Functions with which a feature takes part in a table. They are also called for guests (`seat.guest`). */
export interface TableRules {
  /** Handlers of messages by base id. They are only called for players at a table, for themselves or for their robot. */
  messages?: Record<number, (world: Tables, at: Place, data: Record<string, unknown>) => void>;
  /** Return a reason if the player may not join a table now. */
  bars?(world: Tables, user: User): string | undefined;
  /** Return true while the player may not fire or use anything. */
  stops?(world: Tables, at: Place): boolean;
  /** Return the highest multiple that the player may use. */
  caps?(world: Tables, at: Place): number | undefined;
  /** Return fields of the board for this player. `full` is true if the player has just joined or come back. */
  board?(world: Tables, at: Place, full: boolean): Partial<Board> | undefined;
  /** Return fields of the player's entry that all players get. */
  entry?(world: Tables, at: Place): Partial<BoardEntry> | undefined;
  /** Called when the player has joined the table or come back. */
  entered?(world: Tables, at: Place): void;
  /** Called before the player leaves. Settle everything now. `isSent` is true if the player has to leave. */
  leaves?(world: Tables, at: Place, isSent: boolean): void;
  /** Return the time at which the feature needs the tables of this room for a sea of its own. The normal one ends before. */
  claims?(world: Tables, room: Room, now: number): number | undefined;
  /** Return a sea to replace the next normal one. */
  nextSea?(world: Tables, table: Table, now: number): Sea | undefined;
  /** Events that the feature adds to each scene, with their length in ms. */
  events?: Record<string, number>;
  /** Called when an event of the scene is announced, some seconds before it begins. */
  announced?(world: Tables, table: Table, event: string): void;
  tick?(world: Tables, table: Table, now: number): void;
  /** Return the fraction of the player's bets that the feature pays back itself. Catches pay less accordingly. */
  share?(world: Tables, at: Place): number;
  /** Return the average value in bets that the feature adds to this fish. It gets harder to catch accordingly. */
  worth?(world: Tables, at: Place, fish: Fish, unit: number): number;
  /** Return true to handle this hit and its chips instead of the normal odds. */
  hit?(world: Tables, at: Place, fish: Fish, bullet: Bullet, stake: number): boolean;
  /** Called when a hit has caught a fish by the normal odds. Not called for fish that an explosion or a weapon catches. */
  won?(world: Tables, at: Place, fish: Fish, unit: number): void;
  /** Called before a caught fish is paid. You can add awards to `row.w`. */
  caught?(world: Tables, at: Place, fish: Fish, unit: number, row: { w: Amounts; gp: number }): void;
  /** Called after the catch was announced to the table. */
  paid?(world: Tables, at: Place, fish: Fish[], unit: number): void;
}

/** The time at which the next normal scene of a room has to end. */
export const limitOf = (world: Tables, room: Room, now: number): number =>
  Math.min(...world.rules.map(rules => rules.claims?.(world, room, now) ?? Number.POSITIVE_INFINITY));

/** The response to a player who may not enter a room. */
export type Refusal = Reply<{ message: string }>;
export const Refused = { error: 20, message: 21, poor: 25 } as const;

/** Returns a response if the player may not enter the room. `low` is the one for players who need a higher multiple. */
export function refusalOf(world: Tables, room: Room, user: User, low: Refusal): Refusal | undefined {
  const [message] = world.rules.flatMap(rules => rules.bars?.(world, user) ?? []);
  if (message) return { result_id: Refused.message, message };
  if (user.multiple < room.from) return low;
  return purse(user) < room.assets ? { result_id: Refused.poor } : undefined;
}

export const isStopped = (world: Tables, at: Place): boolean => world.rules.some(rules => rules.stops?.(world, at));

/** Data of a feature for a seat or table, only in memory: `const hunt = inMemory(() => ({ hits: 0 }))`, then `hunt(seat).hits++`. */
export function inMemory<T>(start: () => T): (owner: object) => T {
  const all = new WeakMap<object, T>();
  return owner => (all.has(owner) ? all : all.set(owner, start())).get(owner)!;
}
