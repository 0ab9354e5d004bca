import type { Amounts } from '../account/money.ts';
import type { User, World } from '../world.ts';
import type { GameData, Trick } from './data.ts';
import type { Room } from './rooms.ts';
import type { TableRules } from './rules.ts';
import type { Sea } from './sea.ts';

/** A fired bullet that has not decided anything yet. */
export interface Bullet {
  /** Chips that each of its hits brings along. */
  stake: number;
  hits: number;
  /** Multiple × power at the shot: what one unit of a fish's worth pays. */
  unit: number;
  multiple: number;
  hasMet: boolean;
}

/** A running lock or speed skill. */
export interface Skill {
  speed: boolean;
  /** Scene time at which the skill began. */
  at: number;
  cost: number;
  shadows: number;
  bullets: number;
  /** Fish one bullet may hit. */
  hits: number;
  interval: number;
  trick?: Trick;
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
  /** Set for company that is no person. */
  guest?: Guest;
  joined: boolean;
  /** Time since which the seat's player is disconnected, 0 while they are not. */
  away: number;
  lastShot: number;
  hasFired: boolean;
  multiple: number;
  power: number;
  angle: number;
  nextBullet: number;
  bullets: Map<number, Bullet>;
  blasts: Blast[];
  skill?: Skill;
  summons: number[];
  /** The others see the sign of the broke at this seat. */
  bankrupt: boolean;
  /** Since when the player waits to hear whether they are broke, 0 if they don't. */
  brokeSince: number;
  /** What the player had when they sat down; `c` is the whole purse. */
  brought: Amounts;
}

export interface Guest {
  user: User;
  /** Time at which the guest leaves. */
  until: number;
  nextShot: number;
  target: number;
  shots: { bullet: number; fish: number; lands: number }[];
  robot?: Robot;
}

/** A guest that clients may play. */
export interface Robot {
  /** The player whose client drives the robot; 0 while the server does. */
  owner: number;
  /** Time at which that client last acted for the robot. */
  heard: number;
  brokeSince: number;
  refilled: boolean;
}

/** What makes a table private. */
export interface Team {
  id: number;
  /** When the team's game ends. */
  ends: number;
  /** The game has begun: nobody fires before enough players have come. */
  begun: boolean;
}

export interface Table {
  id: number;
  room: Room;
  seats: (Seat | undefined)[];
  sea: Sea;
  /** When the next guest may come. */
  nextGuest: number;
  team?: Team;
}

/** All tables of the server, with what they share. */
export interface Tables {
  ctx: World;
  rules: TableRules[];
  data: GameData;
  /** Part of the bets that catches pay back. */
  ratio: number;
  tables: Table[];
  /** Whether the server plays company for people who are few at their table. */
  company: boolean;
  /** Part of the guests that are robots. */
  robots: number;
  /** Seat that the next newcomer gets, for demonstrations. */
  nextSeat?: number;
  /** The table that each player has left last, and when: who comes straight back wants another one. */
  left: Map<number, { table: Table; time: number }>;
  /** The next hits catch, whatever the odds; for demonstrations. */
  sure: number;
}

export interface Place {
  table: Table;
  seat: Seat;
}

export const taken = (table: Table): Seat[] => table.seats.filter(seat => seat !== undefined);

export function placeOf(world: Tables, userId: number): Place | undefined {
  for (const table of world.tables) {
    const seat = table.seats.find(one => one?.userId === userId);
    if (seat) return { table, seat };
  }
  return undefined;
}

export const userOf = (world: Tables, seat: Seat): User | undefined => seat.guest?.user ?? world.ctx.user(seat.userId);

/** No client acts for this seat: the server plays it. */
export const isUnattended = ({ guest }: Seat): boolean => !!guest && !guest.robot?.owner;

/** Everybody at the table who plays over a connection. */
export const listeners = (table: Table, except?: Seat): Seat[] =>
  taken(table).filter(seat => seat.joined && !seat.guest && seat !== except);

export function tell(world: Tables, table: Table, id: number, data: object, except?: Seat): void {
  for (const seat of listeners(table, except)) world.ctx.wire.push(seat.userId, id, data);
}
