import { FISH_FAMILIES } from '#fish/Core/Def/fish';
import type { Amounts } from '../account/money.ts';
import { worthOf } from '../account/worth.ts';
import { roundByChance } from '../chance.ts';
import type { TableRules } from '../room/rules.ts';
import type { Fish } from '../room/sea.ts';
import type { World } from '../world.ts';
import { METALS } from './metals.ts';

/** A warhead shark carries as much again as it pays in chips. */

const isShark = ({ type }: Fish): boolean => FISH_FAMILIES.sharks.includes(type);

/** Props that are worth so many chips on average: of the noblest metal that is in reach, and energy. */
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
