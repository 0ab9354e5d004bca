import type { Bankruptcy, MultipleChange, PowerChange, ReliefOffer, ReliefPaid } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { ChipsBrought } from '#fish/Net/Socket/process/types';
import type { Granted } from '#main/Net/wire';
import { give, purse, trade } from '../account/money.ts';
import { perk } from '../account/nobleLevels.ts';
import { countToday } from '../world.ts';
import { settleLate } from './catches.ts';
import { openMultiples, RELIEFS } from './rooms.ts';
import { payBack } from './shots.ts';
import { showUser } from './tables.ts';
import { type Place, type Tables, tell, userOf } from './world.ts';

/** What a player changes at the own turret, and what keeps a poor one playing. */

export function setMultiple(world: Tables, { table, seat }: Place, multiple: unknown): void {
  const id = Id.MSGID_FISH_GAME_SWITCH_BARREL;
  const open = openMultiples(table.room, userOf(world, seat)!).find(one => one === multiple);
  const capped = open && world.rules.some(rules => open > (rules.caps?.(world, { table, seat }) ?? open));
  world.ctx.wire.reply(seat.userId, id, { result_id: capped ? 1 : open ? 0 : 2 });
  if (!open || capped) return;
  seat.multiple = open;
  tell(world, table, id, { u: seat.userId, m: open } satisfies MultipleChange);
}

export function setPower(world: Tables, { table, seat }: Place, power: unknown): void {
  const id = Id.MSGID_FISH_GAME_SWITCH_POWER;
  const forged = Math.max(userOf(world, seat)!.power, 1);
  const open = table.room.powers.find(one => one === power && one <= forged);
  world.ctx.wire.reply(seat.userId, id, { result_id: open ? 0 : 1 });
  if (!open) return;
  seat.power = open;
  tell(world, table, id, { u: seat.userId, p: open } satisfies PowerChange);
}

/** Open bullets are wealth too: whoever can't fire any more gets them back, and is broke only if that doesn't help. */
function broke(world: Tables, at: Place): boolean {
  const isShort = () => purse(userOf(world, at.seat)!) < at.table.room.multiples[0]!;
  if (!isShort()) return false;
  settleLate(world, at, true);
  if (payBack(world, at) > 0) showUser(world, at);
  return isShort();
}

function relief(world: Tables, { table, seat }: Place): number {
  const user = userOf(world, seat)!;
  const open = table.room.relief > 0 && (user.daily.counts['relief'] ?? 0) < RELIEFS;
  return open ? Math.max(table.room.relief, perk(user, 'relief')) : 0;
}

/** Every successful reply shows the player the sign of the broke, so only those who are get one. */
export function reportBroke(world: Tables, place: Place, isBroke: boolean): void {
  const { table, seat } = place;
  const id = Id.MSGID_FISH_GAME_BANKRUPT;
  if (isBroke) {
    const real = broke(world, place);
    world.ctx.wire.reply(
      seat.userId,
      id,
      real ? ({ result_id: 0, a: relief(world, place) } satisfies Granted<ReliefOffer>) : { result_id: 1 },
    );
    if (!real) return;
  }
  seat.bankrupt = isBroke;
  tell(world, table, id, { u: seat.userId, b: isBroke } satisfies Bankruptcy);
}

export function takeRelief(world: Tables, place: Place): void {
  const { table, seat } = place;
  const id = Id.MSGID_FISH_GAME_ALMS_HELP;
  const amount = broke(world, place) ? relief(world, place) : 0;
  // Success without a payment means: the relief has lapsed.
  if (amount === 0) return world.ctx.wire.reply(seat.userId, id, { result_id: 0 });
  const user = userOf(world, seat)!;
  give(world.ctx, user, 'relief', { c: amount });
  countToday(user, 'relief');
  tell(world, table, id, { u: seat.userId, f: user.chip, a: amount } satisfies ReliefPaid);
}

/** Beans brought to the table as chips, and never more than the room lets in. */
export function bringChips(world: Tables, { table, seat }: Place, wanted: unknown): void {
  const id = Id.MSGID_SMALL_GAME_QX_EXCHANGE_IN;
  const user = userOf(world, seat)!;
  const chips = Number.isSafeInteger(wanted) ? (wanted as number) : -1;
  if (user.chip + chips > table.room.bring || !trade(world.ctx, user, 'brought', { b: chips }, { c: chips })) {
    return world.ctx.wire.reply(seat.userId, id, { result_id: 1 });
  }
  world.ctx.wire.reply(seat.userId, id, {
    result_id: 0,
    chip_final: user.chip,
    bean_final: user.bean,
  } satisfies Granted<ChipsBrought>);
}
