import { FISH, FISH_FAMILIES } from '#fish/Core/Def/fish';
import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { ArmourBreak } from '#fish/Net/Socket/weapons/types';
import { give } from '../account/money.ts';
import { WORTH } from '../account/worth.ts';
import { roundByChance } from '../chance.ts';
import { ratioOf } from '../room/catches.ts';
import { ROOMS } from '../room/rooms.ts';
import { inMemory, type TableRules } from '../room/rules.ts';
import type { Fish } from '../room/sea/sea.ts';
import { visitors } from '../room/visitors.ts';
import { type Table, type Tables, tell, userOf } from '../room/world.ts';

/** Rudders and map pieces. They are part of the pay-out: ships and treasures pay back what they are worth. */

type Loot = 'sr' | 'cbp';

/** The only normal room where players can use the loot. It also has a version for teams. */
export const PIRATE_ROOM = ROOMS.find(({ home }) => home.pirates)!.id;
export const hasPirates = ({ room }: Table): boolean => !!room.home.pirates;

/** Value of the rudders from a catch, in bets. */
const RUDDERS: Record<number, number> = {
  [FISH.THIEF_OTTER]: 15,
  [FISH.THIEF_SQUID]: 20,
  [FISH.THIEF_LOBSTER]: 25,
  [FISH.GALLEON]: 400,
};
/** Fraction of the hits on the galleon that can win a map piece instead of the ship. */
const FOR_PIECES = 0.5;
/** How much pirates carry, compared to the room where players can use the loot. */
const partOf = (table: Table): number => (hasPirates(table) ? 1 : 0.1);
const ruddersOf = (table: Table, { type }: Fish): number => (RUDDERS[type] ?? 0) * partOf(table);

/** How many rudders or map pieces the chips are worth. The fraction is rounded at random. */
export const lootFor = (world: Tables, key: Loot, chips: number): number => roundByChance(world.ctx, chips / WORTH[key]);

const carried = inMemory(() => ({ rudders: 0 }));
const thieves = visitors(FISH_FAMILIES.thieves, 14);

export const loot: TableRules = {
  tick(world, table, now) {
    if (hasPirates(table)) thieves(world, table, now);
  },
  worth: (_world, { table }, fish) => ruddersOf(table, fish),
  won(world, { table }, fish, unit) {
    const bets = ruddersOf(table, fish);
    if (bets) carried(fish).rudders = lootFor(world, 'sr', bets * unit);
  },
  caught(_world, _at, fish, _unit, row) {
    const { rudders } = carried(fish);
    if (rudders > 0) row.w['sr'] = rudders;
  },
  hit(world, at, fish, _bullet, stake) {
    if (fish.type !== FISH.GALLEON || world.sure > 0 || world.ctx.random() >= FOR_PIECES * partOf(at.table)) return false;
    const w = { cbp: lootFor(world, 'cbp', stake * ratioOf(world, at)) };
    if (w.cbp === 0) return true;
    const f = give(world.ctx, userOf(world, at.seat)!, 'won', w);
    tell(world, at.table, Id.MSGID_FISH_GAME_SUNDER_ARMOR, { u: at.seat.userId, i: fish.id, w, f } satisfies ArmourBreak);
    return true;
  },
};
