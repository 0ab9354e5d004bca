import { purse } from '../account/money.ts';
import { personal } from '../store/kept.ts';
import type { User } from '../world.ts';
import { LASTING_SHOTS, openMultiples, type Room } from './rooms.ts';
import { clock } from './sea/sea.ts';
import { priceOf, runningSkill } from './shots.ts';
import { type Place, type Tables, userOf } from './world.ts';

type ByRoom = Record<string, number | undefined>;
/** The multiples and powers that a player has chosen, by the name of the room. A team's room has the same name as the normal one. */
const chosen = personal('multiples', () => ({ rooms: {} as ByRoom, powers: {} as ByRoom }));

/** The power at the start of a visit: the player's own choice, or a lower one if the money wouldn't last at the lowest multiple. */
export function firstPower(room: Room, user: User): number {
  const most = Math.min(purse(user) / LASTING_SHOTS / room.multiples[0]!, chosen(user).powers[room.name] ?? 1, user.power);
  return room.powers.findLast(power => power <= most) ?? 1;
}

/** The multiple at the start of a visit: the player's own choice, or a lower one if the money wouldn't last with this power. */
export function firstMultiple(room: Room, user: User, power: number): number {
  const most = Math.min(purse(user) / LASTING_SHOTS / power, chosen(user).rooms[room.name] ?? Number.POSITIVE_INFINITY);
  return openMultiples(room, user).findLast(multiple => multiple <= most) ?? room.multiples[0]!;
}

export const isAllowed = (world: Tables, at: Place, multiple: number): boolean =>
  world.rules.every(rules => multiple <= (rules.caps?.(world, at) ?? multiple));

/** Players with money for fewer shots than this lower their turret because they have to. */
const FEW_SHOTS = 20;

/**
 * Whether a new multiple or power is the player's choice. The client also lowers them by itself if a limit applies, or if the
 * money on the screen is not enough. The latest wins are not on the screen yet, and on a slow line it sends the request twice.
 */
function isChoice(world: Tables, at: Place, before: number, selected: number): boolean {
  if (selected >= before) return selected > before;
  const { table, seat } = at;
  const skill = runningSkill(seat, clock(table.sea, world.ctx.now()));
  const price = seat.multiple * seat.power * (skill ? priceOf(skill) : 1);
  return purse(userOf(world, seat)!) >= FEW_SHOTS * price && isAllowed(world, at, seat.multiple);
}

/** Remembers the multiple that a player is about to select, unless the client does it without being asked. */
export function rememberChoice(world: Tables, at: Place, multiple: number): void {
  const { table, seat } = at;
  const isAutomatic = multiple === seat.automatic || !isChoice(world, at, seat.multiple, multiple);
  seat.automatic = undefined;
  if (seat.guest || isAutomatic) return;
  const user = userOf(world, seat)!;
  // players who select the highest multiple also want the ones that they unlock later
  const isHighest = multiple === openMultiples(table.room, user).at(-1);
  chosen(user).rooms[table.room.name] = isHighest ? undefined : multiple;
}

/** Remembers the power that a player is about to select, unless the client does it without being asked. */
export function rememberPower(world: Tables, at: Place, power: number): void {
  const { table, seat } = at;
  if (seat.guest || !isChoice(world, at, seat.power, power)) return;
  chosen(userOf(world, seat)!).powers[table.room.name] = power > 1 ? power : undefined;
}
