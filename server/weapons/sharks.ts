import { FISH_FAMILIES } from '#fish/Core/Def/fish';
import type { Amounts } from '../account/money.ts';
import { worthOf } from '../account/worth.ts';
import { roundByChance } from '../chance.ts';
import type { TableRules } from '../room/rules.ts';
import type { Fish } from '../room/sea/sea.ts';
import type { World } from '../world.ts';
import { METALS } from './metals.ts';

/** Warhead sharks. They drop props with the same value as their chips. */

const isShark = ({ type }: Fish): boolean => FISH_FAMILIES.sharks.includes(type);

/** Selects props with an average value: warheads or fragments of the best possible metal, and energy. */
function cargo(world: World, chips: number): Amounts {
  const { key, fragment } = METALS.findLast(({ worth }) => worth <= 1.5 * chips) ?? METALS[0]!;
  const shares = Object.entries({ [key]: 0.7, [fragment]: 0.15, whe: 0.15 });
  const counts = shares.map(([prop, share]) => [prop, roundByChance(world, (share * chips) / worthOf({ [prop]: 1 }))] as const);
  return Object.fromEntries(counts.filter(([, count]) => count > 0));
}

export const sharks: TableRules = {
  worth: (_world, _at, fish) => (isShark(fish) ? fish.worth : 0),
  caught(world, _at, fish, unit, row) {
    if (isShark(fish)) Object.assign(row.w, cargo(world.ctx, fish.worth * unit));
  },
};
