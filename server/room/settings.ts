import type { MultipleChange, PowerChange } from '#fish/Net/Socket/game/types';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { ChipsBrought } from '#fish/Net/Socket/process/types';
import type { Granted } from '#main/Net/wire';
import { trade } from '../account/money.ts';
import { isAllowed, rememberChoice, rememberPower } from './multiples.ts';
import { openMultiples } from './rooms.ts';
import { type Place, type Tables, tell, userOf } from './world.ts';

/** Messages with which players change their turret. */

export function setMultiple(world: Tables, at: Place, multiple: unknown): void {
  const { table, seat } = at;
  const id = Id.MSGID_FISH_GAME_SWITCH_BARREL;
  const open = openMultiples(table.room, userOf(world, seat)!).find(one => one === multiple);
  const capped = open && !isAllowed(world, at, open);
  world.ctx.wire.reply(seat.userId, id, { result_id: capped ? 1 : open ? 0 : 2 });
  if (!open || capped) return;
  rememberChoice(world, at, open);
  seat.multiple = open;
  tell(world, table, id, { u: seat.userId, m: open } satisfies MultipleChange);
}

export function setPower(world: Tables, at: Place, power: unknown): void {
  const { table, seat } = at;
  const id = Id.MSGID_FISH_GAME_SWITCH_POWER;
  const forged = Math.max(userOf(world, seat)!.power, 1);
  const open = table.room.powers.find(one => one === power && one <= forged);
  world.ctx.wire.reply(seat.userId, id, { result_id: open ? 0 : 1 });
  if (!open) return;
  rememberPower(world, at, open);
  seat.power = open;
  tell(world, table, id, { u: seat.userId, p: open } satisfies PowerChange);
}

/** Turns beans into chips, up to the limit of the room. */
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
