import type { Mail } from './account/mails.ts';
import type { Tickets } from './account/tickets.ts';
import type { Feature } from './feature.ts';
import type { Happenings } from './happenings.ts';
import type { Faults } from './net/faults.ts';
import type { Link } from './net/links.ts';
import type { Requests } from './net/requests.ts';
import type { Rooms } from './room/index.ts';
import type { Task } from './room/tasks.ts';
import type { Order } from './shop/pay.ts';
import type { Shelf, Store } from './store/store.ts';

export interface Wire {
  /** Answers a request of this player: base id, data with `result_id`. */
  reply(userId: number, baseId: number, data: object): void;
  /** Sends a notice to a player; nothing happens when they are not connected. */
  push(userId: number, baseId: number, data: object): void;
}

/** A handler of one socket message: the player is known and checked, the data is not. */
export type MessageHandler = (userId: number, data: Record<string, unknown>) => void;

/** A player as the store keeps them. Everything that is money lives here, and only `account/money.ts` changes it. */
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
  /** Counters by name, and what features keep for a day. `World.user` empties both when a new day has begun. */
  daily: { day: string; counts: Record<string, number>; kept?: Record<string, object> };
  /** One-shot marks: guide steps, claimed gifts, first purchases. */
  marks: Record<string, number>;
  /** The running task of each room. */
  tasks?: Record<number, Task>;
  /** What features keep, by their names; see `store/kept.ts`. */
  kept?: Record<string, object>;
  /** Company that the server plays: no account, and nothing of it is stored. */
  guest?: boolean;
}

/** A player with everything that other players and the table never see. */
export interface Account {
  user: User;
  /** Ways to sign in, as kind and digest: device and vendor ids are as good as passwords. */
  keys: string[];
  /** Digest of the session in force; a new login replaces it. */
  session: string;
  /** Digest of the token with which a host page can sign the player in again. */
  access: string;
  password?: string;
  name?: string;
  nameTime: number;
  mobile?: string;
  mobileTime: number;
  email?: string;
  emailTime: number;
  /** Masked. It is verified at `time`; a minor comes of age at `ofAge`. */
  identity?: { name: string; id: string; ofAge: number; time: number };
  /** Seconds played without a verified name, by the server's clock and by the client's, and when the count began. */
  trial: { used: number; reported?: number; since: number };
  mails: Mail[];
  frozen?: boolean;
}

export interface World {
  /** For what takes seconds or minutes while the server runs: it never goes back, also when the machine's clock does. */
  now(): number;
  /** The game's calendar, for whatever expires, starts or renews: a developer can move it on. */
  time(): number;
  /** The calendar's day as YYYY-MM-DD. */
  today(): string;
  random(): number;
  store: Store;
  accounts: Shelf<Account>;
  orders: Shelf<Order>;
  /** What features keep for the whole server; see `store/kept.ts`. */
  shared: Shelf<object>;
  /** A player, to be read or changed in this turn; their new day begins here. */
  user(id: number): User | undefined;
  happen<K extends keyof Happenings>(kind: K, what: Happenings[K]): void;
  features: Feature[];
  requests: Requests;
  wire: Wire;
  /** The store's folder, where published versions and uploads lie; none without a file. */
  folder?: string;
  /** Where clients reach this server; a login answer names it. */
  host: string;
  port: number;
  log(line: string): void;
  links: Map<number, Link>;
  /** Who connected last, also once the link is gone: a game in a hidden tab loses it while the developer gives orders. */
  lastPlayer: number;
  tickets: Tickets;
  faults: Faults;
  rooms: Rooms;
  /** Real-name level told to clients at login: 0 asks nothing, 4 starts the experience mode. */
  realNameLevel: number;
  /** Milliseconds that a developer has moved the calendar on. */
  ahead: number;
}

/** Where clients find a path of this server. */
export const addressAt = ({ host, port }: World, path: string): string => `http://${host}:${port}/${path}`;

/** However it was paid for: the table and the features hear of it. */
export function unlockMultiple(world: World, user: User, multiple: number): void {
  user.multiple = multiple;
  world.rooms.multipleChanged(user.id, multiple);
  world.happen('unlock', { user, multiple });
}

/** Counts one more of something that starts afresh every day. */
export function countToday(user: User, name: string, amount = 1): number {
  const counts = user.daily.counts;
  counts[name] = (counts[name] ?? 0) + amount;
  return counts[name];
}
