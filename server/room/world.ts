import type { Amounts } from '../account/money.ts';
import type { User, World } from '../world.ts';
import type { Room } from './rooms.ts';
import type { TableRules } from './rules.ts';
import type { GameData, Trick } from './sea/data.ts';
import type { Sea } from './sea/sea.ts';

/** A flying bullet. */
export interface Bullet {
  /** Chips that each hit is worth. */
  stake: number;
  hits: number;
  /** The multiple when the shot was fired. A fish pays this amount for each unit of its value. */
  unit: number;
  hasMet: boolean;
}

/** A running lock or speed skill. */
export interface Skill {
  speed: boolean;
  /** Start of the skill in scene time. */
  at: number;
  cost: number;
  shadows: number;
  bullets: number;
  /** Number of fish that one bullet can hit. */
  hits: number;
  interval: number;
  trick?: Trick;
}

/** A caught fish for which the client still has to report the other fish. */
export interface Blast {
  fish: number;
  unit: number;
  worth: number;
  at: number;
}

export interface Seat {
  no: number;
  userId: number;
  /** Set if the player is not a person. */
  guest?: Guest;
  joined: boolean;
  /** Time at which the player was disconnected, or 0. */
  away: number;
  lastShot: number;
  hasFired: boolean;
  multiple: number;
  /** The client will select this multiple by itself if the room has it, because the player has unlocked it or got relief. */
  automatic?: number;
  power: number;
  angle: number;
  nextBullet: number;
  bullets: Map<number, Bullet>;
  blasts: Blast[];
  skill?: Skill;
  summons: number[];
  /** Whether the other players see the sign that this one has no money. */
  bankrupt: boolean;
  /** Time at which the player has reported to have no money, or 0. */
  brokeSince: number;
  /** What the player owned at the start and has got from elsewhere since then. `c` is the sum of chips and beans. */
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

/** A guest that a client can control. */
export interface Robot {
  /** Id of the player whose client controls the robot, or 0 if the server does. */
  owner: number;
  /** Time of the client's last action for the robot. */
  heard: number;
  brokeSince: number;
  refilled: boolean;
}

/** The team that a private table belongs to. */
export interface Team {
  id: number;
  /** When the team's game ends. */
  ends: number;
  /** Whether the game has begun. Nobody can fire before there are enough players. */
  begun: boolean;
}

export interface Table {
  id: number;
  room: Room;
  seats: (Seat | undefined)[];
  sea: Sea;
  /** The next guest can come at this time. */
  nextGuest: number;
  team?: Team;
}

/** All tables and their shared data. */
export interface Tables {
  ctx: World;
  rules: TableRules[];
  data: GameData;
  /** Fraction of the bets that is paid back. */
  ratio: number;
  tables: Table[];
  /** Whether guests fill tables with few people. */
  company: boolean;
  /** Fraction of the guests that are robots. */
  robots: number;
  /** Seat for the next new player, for demonstrations. */
  nextSeat?: number;
  /** The last table of each player and the time. A player who comes back immediately gets another one. */
  left: Map<number, { table: Table; time: number }>;
  /** Number of next hits that always catch, for demonstrations. */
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

/** Whether the server controls this seat. */
export const isUnattended = ({ guest }: Seat): boolean => !!guest && !guest.robot?.owner;

/** All players at the table who are people. */
export const listeners = (table: Table, except?: Seat): Seat[] =>
  taken(table).filter(seat => seat.joined && !seat.guest && seat !== except);

export function tell(world: Tables, table: Table, id: number, data: object, except?: Seat): void {
  for (const seat of listeners(table, except)) world.ctx.wire.push(seat.userId, id, data);
}
