import type { Tickets } from './account/tickets.ts';
import type { Faults } from './net/faults.ts';
import type { Link } from './net/links.ts';
import type { Rooms } from './room/index.ts';
import type { Mail } from './services/mail.ts';
import type { Order } from './shop/pay.ts';
import type { ServerContext, User } from './types.ts';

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
  identity?: { name: string; id: string; adult: boolean; time: number };
  /** Seconds played without a verified name, and when the count began. */
  trial: { used: number; since: number };
  week: { name: string; points: number; claimed: number[] };
  mails: Mail[];
  frozen?: boolean;
}

/** All that outlives the process. */
export interface Saved {
  nextId: number;
  accounts: Record<number, Account>;
  orders: Record<string, Order>;
  feedback: { user: number; time: number; content: string; contact: string }[];
  /** The jackpot that the hall shows. */
  pool: number;
}

export interface World extends ServerContext {
  /** Where clients reach this server; a login answer names it. */
  host: string;
  port: number;
  saved: Saved;
  /** Marks the saved part as changed. */
  change(): void;
  log(line: string): void;
  links: Map<number, Link>;
  tickets: Tickets;
  faults: Faults;
  rooms: Rooms;
  /** Real-name level told to clients at login: 0 asks nothing, 4 starts the experience mode. */
  realNameLevel: number;
  /** Days that a developer has moved the game's calendar on. */
  daysAhead: number;
  /** When the next invented news line is due. */
  nextNews: number;
}

export const emptySave = (): Saved => ({ nextId: 100001, accounts: {}, orders: {}, feedback: [], pool: 1_000_000 });

export function dayName(time: number): string {
  const date = new Date(time);
  const two = (n: number) => String(n).padStart(2, '0');
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
}

/** Counts one more of something that starts afresh every day. */
export function countToday(user: User, name: string, amount = 1): number {
  const counts = user.daily.counts;
  counts[name] = (counts[name] ?? 0) + amount;
  return counts[name];
}
