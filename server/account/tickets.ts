import { HOUR } from '../dates.ts';
import type { Answered } from './once.ts';
import { digest, newCode, newSecret } from './secrets.ts';

const CODE_LIFE = 5 * 60_000;
export const TICKET_LIFE = 10 * 60_000;
export const MAX_TRIES = 5;
/** Minimum time between two codes. It is a little shorter than the minute that the client's button waits. */
const CODE_PAUSE = 55_000;
const CODES_AN_HOUR = 10;

interface Code {
  code: string;
  until: number;
  tries: number;
}

interface Ticket {
  kind: string;
  until: number;
  data: unknown;
}

/** Short-lived secrets: codes that a player types, and tickets that the client sends back. They are only kept in memory. */
export interface Tickets {
  codes: Map<string, Code>;
  tickets: Map<string, Ticket>;
  failures: Map<string, { count: number; until: number }>;
  /** Times of the codes that were sent in the last hour, by address. */
  sent: Map<string, number[]>;
  /** The response to the last request that has used up a code or a ticket, by account or address. */
  answered: Map<number | string, Answered>;
}

export const createTickets = (): Tickets => ({
  codes: new Map(),
  tickets: new Map(),
  failures: new Map(),
  sent: new Map(),
  answered: new Map(),
});

/**
 * Creates a code for a phone number or email address. Returns false if there were too many. Nothing is really sent: the
 * developer command `code` shows it.
 */
export function issueCode({ codes, sent }: Tickets, purpose: string, to: string, now: number): boolean {
  for (const [address, times] of sent) if (now - times.at(-1)! >= HOUR) sent.delete(address);
  for (const [key, { until }] of codes) if (until < now) codes.delete(key);
  const lately = sent.get(to)?.filter(time => now - time < HOUR) ?? [];
  const waiting = codes.get(`${purpose} ${to}`);
  if (lately.length >= CODES_AN_HOUR || (waiting && now < waiting.until - CODE_LIFE + CODE_PAUSE)) return false;
  sent.set(to, [...lately, now]);
  codes.set(`${purpose} ${to}`, { code: newCode(), until: now + CODE_LIFE, tries: 0 });
  return true;
}

/** Checks a code. It is valid once, and only for a few tries. */
export function takeCode(tickets: Tickets, purpose: string, to: string, typed: string, now: number): boolean {
  const key = `${purpose} ${to}`;
  const kept = tickets.codes.get(key);
  if (!kept || kept.until < now || ++kept.tries > MAX_TRIES) return false;
  const right = kept.code === typed;
  if (right) tickets.codes.delete(key);
  return right;
}

/** The valid codes for an address, the newest one last. */
export function codesFor(tickets: Tickets, to: string): string[] {
  return [...tickets.codes].filter(([key]) => key.endsWith(` ${to}`)).map(([, kept]) => kept.code);
}

export function issueTicket(tickets: Tickets, kind: string, data: unknown, now: number): string {
  for (const [key, ticket] of tickets.tickets) if (ticket.until < now) tickets.tickets.delete(key);
  const secret = newSecret();
  tickets.tickets.set(digest(secret), { kind, until: now + TICKET_LIFE, data });
  return secret;
}

/** Reads a ticket. It stays valid. */
export function seeTicket<T>(tickets: Tickets, kind: string, secret: string, now: number): T | undefined {
  const ticket = tickets.tickets.get(digest(secret));
  return ticket && ticket.kind === kind && ticket.until >= now ? (ticket.data as T) : undefined;
}

export function dropTicket(tickets: Tickets, secret: string): void {
  tickets.tickets.delete(digest(secret));
}

/** Whether a name is blocked after too many wrong passwords. */
export function isLockedOut(tickets: Tickets, name: string, now: number): boolean {
  const failure = tickets.failures.get(name);
  return !!failure && failure.count >= MAX_TRIES && failure.until > now;
}

export function countFailure({ failures }: Tickets, name: string, now: number): void {
  for (const [other, { until }] of failures) if (until <= now) failures.delete(other);
  failures.set(name, { count: (failures.get(name)?.count ?? 0) + 1, until: now + 60_000 });
}
