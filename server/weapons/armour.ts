import { FISH } from '#fish/Core/Def/fish';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { ArmourBreak } from '#fish/Net/Socket/weapons/types';
import { give } from '../account/money.ts';
import { pick } from '../chance.ts';
import { ratioOf } from '../room/catches.ts';
import type { TableRules } from '../room/rules.ts';
import type { Fish } from '../room/sea/sea.ts';
import { type Place, type Tables, tell, userOf } from '../room/world.ts';

/** The octopus captain drops chips when he is hit. */

/** Fraction of the hits that can win chips instead of catching him. */
const SHARE = 0.25;
/** Possible wins in bets. */
const PRIZES = [8, 12, 16, 20, 24];

export function breakArmour(world: Tables, { table, seat }: Place, fish: Fish, chips: number): void {
  const w = { c: chips };
  const f = give(world.ctx, userOf(world, seat)!, 'won', w);
  tell(world, table, Id.MSGID_FISH_GAME_SUNDER_ARMOR, { u: seat.userId, i: fish.id, w, f } satisfies ArmourBreak);
}

export const armour: TableRules = {
  hit(world, at, fish, { unit }, stake) {
    const { random } = world.ctx;
    if (fish.type !== FISH.OCTOPUS_CAPTAIN || world.sure > 0 || random() >= SHARE) return false;
    const due = stake * ratioOf(world, at);
    // a shot with a high price can be worth more than a small prize
    const prize = Math.max(pick(world.ctx, PRIZES) * unit, Math.ceil(due));
    if (random() < due / prize) breakArmour(world, at, fish, prize);
    return true;
  },
};
