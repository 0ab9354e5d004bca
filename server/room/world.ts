import type { Amounts } from '../account/money.ts';
import type { ServerContext, User } from '../types.ts';
import type { GameData } from './data.ts';
import type { Room } from './rooms.ts';
import type { Sea } from './sea.ts';

/** A fired bullet that has not decided anything yet. */
export interface Bullet {
  /** Chips that each of its hits brings along. */
  stake: number;
  hits: number;
  /** Multiple × power at the shot: what one unit of a fish's worth pays. */
  unit: number;
  multiple: number;
}

/** A running lock or speed skill. */
export interface Skill {
  speed: boolean;
  /** Scene time of its start. */
  at: number;
  cost: number;
  shadows: number;
  bullets: number;
  /** Fish one bullet may hit. */
  hits: number;
  interval: number;
}

/** A caught fish whose company is still to be named by the catcher's client. */
export interface Blast {
  fish: number;
  unit: number;
  multiple: number;
  worth: number;
  at: number;
}

export interface Seat {
  no: number;
  userId: number;
  /** Set for company that the server plays itself. */
  guest?: Guest;
  joined: boolean;
  /** Since when nobody is at the other end, 0 while somebody is. */
  away: number;
  lastShot: number;
  multiple: number;
  power: number;
  angle: number;
  nextBullet: number;
  bullets: Map<number, Bullet>;
  /** Chips of bullets that a certain catch did not need or that met no fish; the next hit gets them. */
  credit: number;
  blasts: Blast[];
  skill?: Skill;
  summons: number[];
  bankrupt: boolean;
  /** What the stay has changed, by prop key. */
  gains: Amounts;
}

export interface Guest {
  user: User;
  /** When the guest has had enough. */
  until: number;
  nextShot: number;
  target: number;
  shots: { bullet: number; fish: number; lands: number }[];
}

export interface Table {
  id: number;
  room: Room;
  seats: (Seat | undefined)[];
  sea: Sea;
  /** When the next guest may come. */
  nextGuest: number;
}

export interface World {
  ctx: ServerContext;
  data: GameData;
  /** Part of the bets that catches pay back. */
  ratio: number;
  /** Where the next win lies among like hits, and how far their chances have come, each from 0 to 1. */
  draws: Record<string, { sum: number; win: number }>;
  tables: Table[];
  /** Every change of all players' money by the rules of the rooms, by reason. */
  ledger: Record<string, number>;
  /** Whether the server plays company for people who are few at their table. */
  company: boolean;
  /** Seat that the next newcomer gets, for demonstrations. */
  nextSeat?: number;
  /** The next hits catch, whatever the odds; for demonstrations. */
  sure: number;
}

export interface Place {
  table: Table;
  seat: Seat;
}

export const taken = (table: Table): Seat[] => table.seats.filter(seat => seat !== undefined);

export function placeOf(world: World, userId: number): Place | undefined {
  for (const table of world.tables) {
    const seat = table.seats.find(one => one?.userId === userId);
    if (seat) return { table, seat };
  }
  return undefined;
}

export const userOf = (world: World, seat: Seat): User | undefined => seat.guest?.user ?? world.ctx.user(seat.userId);

export function save(world: World, seat: Seat, user: User): void {
  if (!seat.guest) world.ctx.save(user);
}

/** Keeps the books: guests' money is not the players'. */
export function book(world: World, seat: Seat, reason: string, amount: number): void {
  const entry = seat.guest ? `guest ${reason}` : reason;
  world.ledger[entry] = (world.ledger[entry] ?? 0) + amount;
}

/** To everybody at the table who plays over a connection. */
export function tell(world: World, table: Table, id: number, data: object, except?: Seat): void {
  for (const seat of taken(table)) {
    if (seat.joined && !seat.guest && seat !== except) world.ctx.wire.push(seat.userId, id, data);
  }
}
