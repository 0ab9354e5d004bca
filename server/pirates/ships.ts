import { ENUM_WEAPON } from '#fish/Core/Def/fish';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { type Harbour, type ShipNews, type ShipReply, ShipStep } from '#fish/Net/Socket/pirates/types';
import { give, pay, total } from '../account/money.ts';
import { WORTH } from '../account/worth.ts';
import { payPlain, plainFish } from '../room/catches.ts';
import { inMemory, isStopped, type TableRules } from '../room/rules.ts';
import { clock, onScreen, position } from '../room/sea/sea.ts';
import { type Place, type Seat, type Tables, taken, tell, userOf } from '../room/world.ts';
import { personal } from '../store/kept.ts';
import type { User } from '../world.ts';
import { hasPirates } from './loot.ts';
import { best, payTithe, score, TITHE } from './ranking.ts';

/** Pirate ships. The result is decided when the ship is called: some fish at each of five stops, and the rest at the end. */

/** The ships. `unit` is the bet for the fish that they catch. */
export const SHIPS = [
  { id: 1, name: '疾风号', rudder: 20, unit: 100 },
  { id: 2, name: '黑金霸王号', rudder: 100, unit: 400 },
];
type Ship = (typeof SHIPS)[number];

const STATIONS = 5;
const REACH = 256;
/** Time in ms from the call to a stop. The client uses the same times. */
const timeTo = (station: number): number => 1500 + 500 * station;
/** Time in ms that the server waits for the last report of a client. */
const PATIENCE = 3000;

interface Voyage {
  ship: Ship;
  start: number;
  station: number;
  worth: number;
  paid: number;
}
const atSea = inMemory((): { voyage?: Voyage } => ({}));
const choice = personal('pirateShip', () => ({ id: 1 }));
const shipOf = (user: User): Ship => SHIPS.find(({ id }) => id === choice(user).id) ?? SHIPS[0]!;

const news = ({ userId }: Seat, { ship, station }: Voyage): ShipNews => ({
  a: ShipStep.call,
  u: userId,
  id: ship.id,
  t: station,
});

/** Calls a ship for a player. Returns the reason if that isn't possible. */
function call(world: Tables, at: Place, ship: Ship): string | undefined {
  const user = userOf(world, at.seat)!;
  if (at.table.team?.begun === false) return '小队大于两人才可以召唤海盗船';
  if (isStopped(world, at)) return '当前无法进行游戏';
  if (atSea(at.seat).voyage) return '请勿频繁开船';
  if (!pay(world.ctx, user, 'ship', { sr: ship.rudder })) return '船舵数量不足';
  const chips = ship.rudder * WORTH.sr;
  payTithe(world.ctx, user, chips);
  const worth = Math.round((chips * (1 - TITHE) * (0.5 + world.ctx.random())) / ship.unit) * ship.unit;
  const voyage = { ship, start: world.ctx.now(), station: 0, worth, paid: 0 };
  atSea(at.seat).voyage = voyage;
  tell(world, at.table, Id.MSGID_FISH_GAME_PIRATE_SHIP, news(at.seat, voyage));
  return undefined;
}

function broadside(world: Tables, at: Place, station: unknown, named: unknown): void {
  const { voyage } = atSea(at.seat);
  if (!voyage || typeof station !== 'number' || !Number.isInteger(station)) return;
  if (station <= voyage.station || station > STATIONS) return;
  voyage.station = station;
  const { unit } = voyage.ship;
  const fish = plainFish(world, at, named, ((voyage.worth * station) / STATIONS - voyage.paid) / unit);
  voyage.paid += payPlain(world, at, fish, unit, unit, ENUM_WEAPON.PIRATE);
}

function settle(world: Tables, { table, seat }: Place): void {
  const { voyage } = atSea(seat);
  if (!voyage) return;
  atSea(seat).voyage = undefined;
  const user = userOf(world, seat)!;
  give(world.ctx, user, 'won', { c: Math.max(0, voyage.worth - voyage.paid) });
  const s = score(world.ctx, user, 'voyage', voyage.worth);
  const over: ShipNews = { a: ShipStep.over, u: seat.userId, c: voyage.worth, s, f: user.chip };
  tell(world, table, Id.MSGID_FISH_GAME_PIRATE_SHIP, over);
}

/** Plays the voyage of a guest, because no client does. */
function sailGuest(world: Tables, at: Place, now: number): void {
  const { voyage } = atSea(at.seat);
  if (!voyage) {
    const ship = SHIPS.findLast(({ rudder }) => rudder <= total(at.seat.guest!.user, 'sr'));
    if (ship) call(world, at, ship);
    return;
  }
  const station = voyage.station + 1;
  if (now < voyage.start + timeTo(station)) return;
  const time = clock(at.table.sea, now);
  const near = [...at.table.sea.fish.values()].filter(fish => {
    const place = onScreen(world.data, fish, time) && position(world.data, fish, time);
    return place && Math.hypot(place[0] - REACH * (station - 0.5), place[1] - 360) < REACH;
  });
  broadside(
    world,
    at,
    station,
    near.map(({ id }) => id),
  );
}

function answer(world: Tables, at: Place, a: unknown, id: unknown): Omit<ShipReply, 'a'> {
  const user = userOf(world, at.seat)!;
  if (!hasPirates(at.table)) return { message: '海盗船只在沿海码头出航' };
  if (a === ShipStep.list) {
    const b = SHIPS.map(({ id, name, rudder }) => ({ id, name, rudder, checked: id === shipOf(user).id }));
    return { s: best(user).voyage, b };
  }
  const ship = SHIPS.find(one => one.id === id);
  if (ship && a === ShipStep.choose) return { id: (choice(user).id = ship.id) };
  const message = ship && a === ShipStep.call ? call(world, at, ship) : '没有这艘海盗船';
  return message ? { message } : { final: total(user, 'sr') };
}

export const ships: TableRules = {
  messages: {
    [Id.MSGID_FISH_GAME_PIRATE_SHIP](world, at, { a, id, t, f }) {
      if (a === ShipStep.hit) return broadside(world, at, t, f);
      const reply = answer(world, at, a, id);
      world.ctx.wire.reply(at.seat.userId, Id.MSGID_FISH_GAME_PIRATE_SHIP, { result_id: reply.message ? 1 : 0, a, ...reply });
    },
  },
  board(world, { table, seat }) {
    if (!hasPirates(table)) return undefined;
    const user = userOf(world, seat)!;
    const { id, rudder } = shipOf(user);
    return { psinfo: { id, rudder, sr: total(user, 'sr'), cbp: total(user, 'cbp') } satisfies Harbour };
  },
  entered(world, at) {
    for (const seat of taken(at.table)) {
      const { voyage } = atSea(seat);
      if (voyage) world.ctx.wire.push(at.seat.userId, Id.MSGID_FISH_GAME_PIRATE_SHIP, news(seat, voyage));
    }
  },
  leaves: settle,
  tick(world, table, now) {
    if (!hasPirates(table)) return;
    for (const seat of taken(table)) {
      if (seat.guest) sailGuest(world, { table, seat }, now);
      const { voyage } = atSea(seat);
      if (voyage && now >= voyage.start + timeTo(STATIONS + 1) + (voyage.station < STATIONS ? PATIENCE : 0))
        settle(world, { table, seat });
    }
  },
};
