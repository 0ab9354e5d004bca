import { give, purse } from '../account/money.ts';
import { inMemory } from './rules.ts';
import { payBack } from './shots.ts';
import { showSeats, showUser } from './tables.ts';
import { type Guest, listeners, type Place, type Robot, type Seat, type Tables, taken } from './world.ts';

/** Robots are guests that are controlled by the client of a person at the table, or by the server if there is none. */

/** Time in ms until a silent client loses its robot. Normal pauses last up to 16 s. */
const SILENCE = 25_000;
/** A client that has neglected its robot gets none for this time, and not before its player has fired again. */
const PROBATION = 60_000;
/** Time in ms until a robot without chips buys some or leaves. */
const BROKE = 5000;

const driving = inMemory(() => ({ failedAt: 0 }));

function mayDrive(person: Seat, now: number): boolean {
  const { failedAt } = driving(person);
  return !person.away && (!failedAt || (now - failedAt >= PROBATION && person.lastShot > failedAt));
}

/** The robot with this id, if this player's client controls it. */
export function drivenBy(world: Tables, { table, seat: person }: Place, userId: unknown): Place | undefined {
  const seat = taken(table).find(one => one.userId === userId && one.guest?.robot?.owner === person.userId);
  if (!seat) return undefined;
  seat.guest!.robot!.heard = world.ctx.now();
  return { table, seat };
}

function handOver(world: Tables, at: Place, robot: Robot, owner: number): void {
  Object.assign(robot, { owner, heard: world.ctx.now() });
  // no client will report the hits of its flying bullets
  at.seat.guest!.shots = [];
  if (payBack(world, at) > 0) showUser(world, at);
  showSeats(world, at.table);
}

/** Selects the client that controls a robot. Between two clients, the server controls it for one tick and puts its weapons away. */
export function findDriver(world: Tables, at: Place, robot: Robot): void {
  const now = world.ctx.now();
  const people = listeners(at.table);
  if (!robot.owner) {
    const next = people.find(person => mayDrive(person, now));
    if (next) handOver(world, at, robot, next.userId);
    return;
  }
  const owner = people.find(person => person.userId === robot.owner && !person.away);
  if (owner && now - robot.heard < SILENCE) return;
  if (owner) driving(owner).failedAt = now;
  handOver(world, at, robot, 0);
}

/** A robot without money buys chips once, and leaves the second time. */
export function mendFortune(world: Tables, at: Place, guest: Guest, robot: Robot): void {
  const { table, seat } = at;
  const now = world.ctx.now();
  robot.brokeSince = seat.bankrupt ? robot.brokeSince || now : 0;
  if (!robot.brokeSince || now - robot.brokeSince < BROKE) return;
  if (robot.refilled) {
    guest.until = now;
    return;
  }
  robot.refilled = true;
  give(world.ctx, guest.user, 'relief', { c: Math.max(0, 500 * table.room.multiples[0]! - purse(guest.user)) });
  showUser(world, at);
}
