import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { purse } from '../account/money.ts';
import { openMultiples, RELIEFS } from './rooms.ts';
import { book, type Place, save, tell, userOf, type World } from './world.ts';

/** What a player changes at the own turret, and what keeps a poor one playing. */

export function setMultiple(world: World, { table, seat }: Place, multiple: unknown): void {
  const id = Id.MSGID_FISH_GAME_SWITCH_BARREL;
  const open = openMultiples(table.room, userOf(world, seat)!).find(one => one === multiple);
  world.ctx.wire.reply(seat.userId, id, { result_id: open ? 0 : 2 });
  if (!open) return;
  seat.multiple = open;
  tell(world, table, id, { u: seat.userId, m: open });
}

export function setPower(world: World, { table, seat }: Place, power: unknown): void {
  const id = Id.MSGID_FISH_GAME_SWITCH_POWER;
  const forged = Math.max(userOf(world, seat)!.power, 1);
  const open = table.room.powers.find(one => one === power && one <= forged);
  world.ctx.wire.reply(seat.userId, id, { result_id: open ? 0 : 1 });
  if (!open) return;
  seat.power = open;
  tell(world, table, id, { u: seat.userId, p: open });
}

const broke = (world: World, { table, seat }: Place): boolean => purse(userOf(world, seat)!) < table.room.multiples[0]!;

const relief = (world: World, { table, seat }: Place): number =>
  (userOf(world, seat)!.daily.counts['relief'] ?? 0) < RELIEFS ? table.room.relief : 0;

/** Every successful reply shows the player the sign of the broke, so only those who are get one. */
export function reportBroke(world: World, place: Place, isBroke: boolean): void {
  const { table, seat } = place;
  const id = Id.MSGID_FISH_GAME_BANKRUPT;
  if (isBroke) {
    const real = broke(world, place);
    world.ctx.wire.reply(seat.userId, id, real ? { result_id: 0, a: relief(world, place) } : { result_id: 1 });
    if (!real) return;
  }
  seat.bankrupt = isBroke;
  tell(world, table, id, { u: seat.userId, b: isBroke });
}

export function takeRelief(world: World, place: Place): void {
  const { table, seat } = place;
  const id = Id.MSGID_FISH_GAME_ALMS_HELP;
  const amount = broke(world, place) ? relief(world, place) : 0;
  // Success without a payment means: the relief has lapsed.
  if (amount === 0) return world.ctx.wire.reply(seat.userId, id, { result_id: 0 });
  const user = userOf(world, seat)!;
  user.chip += amount;
  user.daily.counts['relief'] = (user.daily.counts['relief'] ?? 0) + 1;
  book(world, seat, 'relief', amount);
  save(world, seat, user);
  tell(world, table, id, { u: seat.userId, f: user.chip, a: amount });
}

/** Beans brought to the table as chips, and never more than the room lets in. */
export function bringChips(world: World, { table, seat }: Place, wanted: unknown): void {
  const id = Id.MSGID_SMALL_GAME_QX_EXCHANGE_IN;
  const user = userOf(world, seat)!;
  const chips = Number.isSafeInteger(wanted) ? (wanted as number) : -1;
  if (chips < 0 || chips > user.bean || user.chip + chips > table.room.bring) {
    return world.ctx.wire.reply(seat.userId, id, { result_id: 1 });
  }
  user.bean -= chips;
  user.chip += chips;
  save(world, seat, user);
  world.ctx.wire.reply(seat.userId, id, { result_id: 0, chip_final: user.chip, bean_final: user.bean });
}
