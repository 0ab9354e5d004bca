import type { Mail } from './account/mails.ts';
import type { Tickets } from './account/tickets.ts';
import type { Feature } from './feature.ts';
import type { Happenings } from './happenings.ts';
import type { Commands } from './net/dev.ts';
import type { Faults } from './net/faults.ts';
import type { Link } from './net/links.ts';
import type { Page } from './net/pages.ts';
import type { Requests } from './net/requests.ts';
import type { Rooms } from './room/index.ts';
import type { Task } from './room/tasks.ts';
import type { Order } from './shop/pay.ts';
import type { Shelf, Store } from './store/store.ts';

export interface Wire {
  /** Replies to a message of a player. `data` contains `result_id`. */
  reply(userId: number, baseId: number, data: object): void;
  /** Sends a message to a player. Nothing happens if the player is not connected. */
  push(userId: number, baseId: number, data: object): void;
}

/** Handles a socket message. The player was already checked, but the data wasn't. */
export type MessageHandler = (userId: number, data: Record<string, unknown>) => void;

/** The stored data of a player. It contains all money, which only `account/money.ts` may change. */
export interface User {
  id: number;
  nick: string;
  gender: number;
  avatar: string;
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
  noble: { l: number; s: number; v: number };
  /** Numbers of props by key, for everything without its own field. */
  props: Record<string, number>;
  /** Daily counters, and data that features store for one day. `World.user` resets both on a new day. */
  daily: { day: string; counts: Record<string, number>; kept?: Record<string, object> };
  /** Things that happen once: steps of the tutorial, claimed gifts, first purchases. */
  marks: Record<string, number>;
  /** The current task in each room. */
  tasks?: Record<number, Task>;
  /** Data of features by name; see `store/kept.ts`. */
  kept?: Record<string, object>;
  /** True for guests, which the server plays. They have no account and are not stored. */
  guest?: boolean;
}

/** A player's account. Other players never see this data. */
export interface Account {
  user: User;
  /** Ways to sign in. Ids of devices and services are hashed, because they are as secret as passwords. */
  keys: string[];
  /** Hash of the current session. A new login replaces it. */
  session: string;
  /** Hash of the token with which a host page can sign the player in again. */
  access: string;
  password?: string;
  name?: string;
  nameTime: number;
  mobile?: string;
  mobileTime: number;
  email?: string;
  emailTime: number;
  /** The masked name. `time` is the time of its verification, and `ofAge` the 18th birthday. */
  identity?: { name: string; id: string; ofAge: number; time: number };
  /** Play time without a verified name in seconds, counted by the server and by the client, and the start of the count. */
  trial: { used: number; reported?: number; since: number };
  mails: Mail[];
  frozen?: boolean;
}

export interface World {
  /** Use this for durations of seconds or minutes. It never goes back, even if the machine's clock does. */
  now(): number;
  /** The game's calendar time. Use it for everything that expires or is renewed. Developer commands can advance it. */
  time(): number;
  /** The current day as YYYY-MM-DD. */
  today(): string;
  random(): number;
  store: Store;
  accounts: Shelf<Account>;
  orders: Shelf<Order>;
  /** Data of features for the whole server; see `store/kept.ts`. */
  shared: Shelf<object>;
  /** A player to read or change. Resets the daily data if a new day has begun. */
  user(id: number): User | undefined;
  happen<K extends keyof Happenings>(kind: K, what: Happenings[K]): void;
  features: Feature[];
  requests: Requests;
  pages: Record<string, Page>;
  commands: Commands;
  wire: Wire;
  /** Folder of the database, which also contains published versions and uploads. Undefined without a file. */
  folder?: string;
  /** Host name of this server for clients. */
  host: string;
  port: number;
  log(line: string): void;
  links: Map<number, Link>;
  /** The player who connected last, even if the connection was lost. Developer commands use it. */
  lastPlayer: number;
  tickets: Tickets;
  faults: Faults;
  rooms: Rooms;
  /** Real-name level for clients: 0 asks for nothing, 4 starts the trial mode. */
  realNameLevel: number;
  /** Milliseconds by which developer commands have advanced the calendar. */
  ahead: number;
}

/** The complete URL of a path on this server. */
export const addressAt = ({ host, port }: World, path: string): string => `http://${host}:${port}/${path}`;

/** Increases a daily counter. */
export function countToday(user: User, name: string, amount = 1): number {
  const counts = user.daily.counts;
  counts[name] = (counts[name] ?? 0) + amount;
  return counts[name];
}
