import { shared } from '../store/kept.ts';
import { type Room, roomById } from './rooms.ts';
import { newTable, sit } from './tables.ts';
import type { Seat, Table, Tables, Team } from './world.ts';

/** Tables are not stored, but who sits at them is: players keep their seats when the server is restarted. */

/** After a longer pause the players are no longer waiting at their tables. */
const PATIENCE = 60_000;

interface Kept {
  table: { id: number; team?: Team };
  room: Room;
  seat: Pick<Seat, 'no' | 'userId' | 'multiple' | 'power' | 'brought'>;
}

const seats = shared('seats', () => ({ time: 0, kept: [] as Kept[] }));

const peopleAt = ({ id, team, room, seats }: Table): Kept[] =>
  seats.flatMap(seat => {
    if (!seat?.joined || seat.guest) return [];
    const { no, userId, multiple, power, brought } = seat;
    return { table: { id, team }, room, seat: { no, userId, multiple, power, brought } };
  });

export function keepSeats(world: Tables): void {
  Object.assign(seats(world.ctx), { time: world.ctx.time(), kept: world.tables.flatMap(peopleAt) });
}

export function bringBack(world: Tables): void {
  const { time, kept } = seats(world.ctx);
  seats(world.ctx).kept = [];
  if (world.ctx.time() - time > PATIENCE) return;
  for (const { table, room, seat } of kept) {
    const there = world.tables.find(({ id }) => id === table.id);
    const at = there ?? Object.assign(newTable(world, roomById(room.id) ?? room), table);
    Object.assign(sit(world, at, seat.no, world.ctx.user(seat.userId)!), seat, { joined: true });
  }
}
