import type { TableRules } from '../room/rules.ts';
import { personal } from '../store/kept.ts';
import { pick } from '../world.ts';
import { Phase } from './activity.ts';
import { PROGRAMME } from './programme/index.ts';
import { visitOf } from './visits.ts';

/** One of the keys falls for every so many chips that catches bring, whatever the multiple. */
export interface Drop {
  keys: string[];
  chips: number;
}

/** Chips towards the next drop, by activity. */
const towards = personal('activityDrops', (): Record<number, number> => ({}));

export const drops: TableRules = {
  caught({ ctx: world }, { seat }, _fish, _unit, { w: award }) {
    const user = !seat.guest && world.user(seat.userId);
    if (!user) return;
    for (const row of PROGRAMME) {
      if (!('drop' in row) || !row.drop || visitOf(world, user, row)?.phase !== Phase.running) continue;
      const chips = (towards(user)[row.id] ?? 0) + (award.c ?? 0);
      towards(user)[row.id] = chips % row.drop.chips;
      if (chips < row.drop.chips) continue;
      const key = pick(world, row.drop.keys);
      award[key] = (award[key] ?? 0) + Math.floor(chips / row.drop.chips);
    }
  },
};
