import type { Bankruptcy, ReliefOffer, ReliefPaid } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { Granted } from '#main/Net/wire';
import { give } from '../account/money.ts';
import { perk } from '../account/nobleLevels.ts';
import { countToday } from '../world.ts';
import { RELIEFS } from './rooms.ts';
import { isStopped } from './rules.ts';
import { isShort, payBack } from './shots.ts';
import { showUser } from './tables.ts';
import { type Place, type Tables, taken, tell, userOf } from './world.ts';

/** Players without money: the sign on their turret, and the relief with which they can continue. */

/** After this time in ms, the chips of a bullet that has hit nothing are given back to a player without money. */
const FLIGHT = 15_000;

/** Whether the player can still win money with flying bullets, pending catches or games. */
const mayWin = (world: Tables, at: Place): boolean => at.seat.bullets.size + at.seat.blasts.length > 0 || isStopped(world, at);

function mark(world: Tables, { table, seat }: Place, isBroke: boolean): void {
  seat.bankrupt = isBroke;
  tell(world, table, Id.MSGID_FISH_GAME_BANKRUPT, { u: seat.userId, b: isBroke } satisfies Bankruptcy);
}

function relief(world: Tables, { table, seat }: Place): number {
  const user = userOf(world, seat)!;
  const open = table.room.relief > 0 && (user.daily.counts['relief'] ?? 0) < RELIEFS;
  return open ? Math.max(table.room.relief, perk(user, 'relief')) : 0;
}

/** Answers a player's report of having no money, as soon as that is certain. A success shows the sign; otherwise, the player gets the right amount. */
export function watchPurse(world: Tables, at: Place): void {
  const { seat } = at;
  if (seat.bankrupt && !isShort(world, at)) mark(world, at, false);
  if (!seat.brokeSince) return;
  if (isShort(world, at) && mayWin(world, at)) {
    if (world.ctx.now() - seat.brokeSince >= FLIGHT && payBack(world, at) > 0) showUser(world, at);
    return;
  }
  seat.brokeSince = 0;
  const isBroke = isShort(world, at);
  const answer = isBroke ? ({ result_id: 0, a: relief(world, at) } satisfies Granted<ReliefOffer>) : { result_id: 1 };
  world.ctx.wire.reply(seat.userId, Id.MSGID_FISH_GAME_BANKRUPT, answer);
  if (isBroke) mark(world, at, true);
  else showUser(world, at);
}

export function reportBroke(world: Tables, at: Place, isBroke: boolean): void {
  if (!isBroke) return mark(world, at, false);
  at.seat.brokeSince ||= world.ctx.now();
  watchPurse(world, at);
}

/** Sends the signs of all players to a client that has joined or reconnected. */
export function showSigns(world: Tables, at: Place): void {
  const { table, seat } = at;
  for (const { userId, bankrupt } of taken(table))
    if (bankrupt && userId !== seat.userId)
      world.ctx.wire.push(seat.userId, Id.MSGID_FISH_GAME_BANKRUPT, { u: userId, b: true } satisfies Bankruptcy);
  if (seat.bankrupt) seat.brokeSince = world.ctx.now();
}

export function takeRelief(world: Tables, at: Place): void {
  const { table, seat } = at;
  const id = Id.MSGID_FISH_GAME_ALMS_HELP;
  const amount = isShort(world, at) && !mayWin(world, at) ? relief(world, at) : 0;
  // A success without an amount means that there is no relief left.
  if (amount === 0) return world.ctx.wire.reply(seat.userId, id, { result_id: 0 });
  const user = userOf(world, seat)!;
  give(world.ctx, user, 'relief', { c: amount });
  countToday(user, 'relief');
  seat.automatic = table.room.multiples[0]!;
  tell(world, table, id, { u: seat.userId, f: user.chip, a: amount } satisfies ReliefPaid);
}
