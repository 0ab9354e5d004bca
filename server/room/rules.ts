import type { Board, BoardEntry } from '#fish/Net/Socket/game/types';
import type { Amounts } from '../account/money.ts';
import type { User } from '../world.ts';
import type { Fish, Sea } from './sea.ts';
import type { Bullet, Place, Table, Tables } from './world.ts';

/** Where a feature takes part in the life of a table. Seats of guests come by too (`seat.guest`). */
export interface TableRules {
  /** By base id; only for players at a table, and only in their own name or that of a robot that they drive. */
  messages?: Record<number, (world: Tables, at: Place, data: Record<string, unknown>) => void>;
  /** Why this player may not take a seat now. */
  bars?(world: Tables, user: User): string | undefined;
  /** True while this seat may not fire or use anything. */
  stops?(world: Tables, at: Place): boolean;
  /** The highest multiple that this seat may choose. */
  caps?(world: Tables, at: Place): number | undefined;
  /** Fields of the board that this seat gets; `full` when its player comes in or back. */
  board?(world: Tables, at: Place, full: boolean): Partial<Board> | undefined;
  /** Fields of this seat's entry in everybody's board. */
  entry?(world: Tables, at: Place): Partial<BoardEntry> | undefined;
  /** The player has been shown the table, for the first time or again. */
  entered?(world: Tables, at: Place): void;
  /** Whatever is open must be settled now; `isSent` when the house sends the player away. */
  leaves?(world: Tables, at: Place, isSent: boolean): void;
  /** The scene has ended: a sea instead of the next usual one. */
  nextSea?(world: Tables, table: Table, now: number): Sea | undefined;
  tick?(world: Tables, table: Table, now: number): void;
  /** Part of this seat's bets that the feature pays back in its own way: catches pay that much less. */
  share?(world: Tables, at: Place): number;
  /** What catching this fish brings on average beside its chips, in units of the bet: it is that much harder to catch. */
  worth?(world: Tables, at: Place, fish: Fish, unit: number): number;
  /** True takes this hit, with the chips staked on it, out of the usual odds. */
  hit?(world: Tables, at: Place, fish: Fish, bullet: Bullet, stake: number): boolean;
  /** This hit has won by the odds, as `worth` set them a moment ago. Not for fish that a blast or a weapon takes. */
  won?(world: Tables, at: Place, fish: Fish, unit: number): void;
  /** A caught fish is about to be paid: `row` goes into the catch's push, and its award `w` may be added to. */
  caught?(world: Tables, at: Place, fish: Fish, unit: number, row: { w: Amounts; gp: number }): void;
  /** The table has been told of the catch. */
  paid?(world: Tables, at: Place, fish: Fish[], unit: number): void;
}

export const isStopped = (world: Tables, at: Place): boolean => world.rules.some(rules => rules.stops?.(world, at));

/** What a feature holds of a seat or table as long as that lasts: `const hunt = held(() => ({ hits: 0 }))`, `hunt(seat).hits++`. */
export function held<T>(start: () => T): (owner: object) => T {
  const all = new WeakMap<object, T>();
  return owner => (all.has(owner) ? all : all.set(owner, start())).get(owner)!;
}
