import type { Task } from './room/tasks.ts';

/** What the transports and the parts of the world owe each other. */

export interface Wire {
  /** Answers a request of this player: base id, data with `result_id`. */
  reply(userId: number, baseId: number, data: object): void;
  /** Sends a notice to a player; nothing happens when they are not connected. */
  push(userId: number, baseId: number, data: object): void;
}

/** A handler of one socket message: the player is known and checked, the data is not. */
export type MessageHandler = (userId: number, data: Record<string, unknown>) => void;

/** A player as the store keeps them. Everything that is money lives here and nowhere else. */
export interface User {
  id: number;
  nick: string;
  gender: number;
  avatar: string;
  avatarurl: string;
  exp: number;
  bean: number;
  coin: number;
  chip: number;
  conch: number;
  score: number;
  gold: number;
  exchange_card: number;
  /** Highest unlocked multiple. */
  multiple: number;
  power: number;
  /** Turret skin in use. */
  battery: number;
  noble: { l: number; s: number; v: number; cd: number };
  /** Prop key → count, for everything that has no field of its own. */
  props: Record<string, number>;
  /** Counters by name. `ServerContext.user` empties them when a new day has begun. */
  daily: { day: string; counts: Record<string, number> };
  /** One-shot marks: guide steps, claimed gifts, first purchases. */
  marks: Record<string, number>;
  /** The running task of each room. */
  tasks?: Record<number, Task>;
}

/** Shared by all parts of the server; tests make their own with a scripted clock and random source. */
export interface ServerContext {
  now(): number;
  random(): number;
  /** The game's day as YYYY-MM-DD; a developer command can move it on. */
  today(): string;
  user(id: number): User | undefined;
  /** Marks a player as changed, so that the store writes them. */
  save(user: User): void;
  wire: Wire;
}
