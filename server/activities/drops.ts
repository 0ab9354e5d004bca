import { COLLECTIBLE } from '../account/worth.ts';
import { pick } from '../chance.ts';
import { held, type TableRules } from '../room/rules.ts';
import { userOf } from '../room/world.ts';
import { personal } from '../store/kept.ts';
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

/** At a high multiple every catch would drop something: what is due meanwhile falls as one heap. */
const REST = 8000;
const lastDrop = held(() => ({ time: Number.NEGATIVE_INFINITY }));

/** Part of a catch's chips that falls beside them, as of the seat's last catch: the programme is slow to look through. */
const falling = held(() => ({ part: 0 }));

export const drops: TableRules = {
  share: (_world, { seat }) => falling(seat).part,
  caught(tables, { seat }, _fish, _unit, { w: award }) {
    const world = tables.ctx;
    const user = userOf(tables, seat);
    if (!user) return;
    const mayDrop = world.now() - lastDrop(seat).time >= REST;
    falling(seat).part = 0;
    for (const row of PROGRAMME) {
      if (user.guest && row.kind !== 'rank') continue;
      if (!('drop' in row) || !row.drop || visitOf(world, user, row)?.phase !== Phase.running) continue;
      falling(seat).part += COLLECTIBLE / row.drop.chips;
      const chips = (towards(user)[row.id] = (towards(user)[row.id] ?? 0) + (award.c ?? 0));
      if (chips < row.drop.chips || !mayDrop) continue;
      towards(user)[row.id] %= row.drop.chips;
      lastDrop(seat).time = world.now();
      const key = pick(world, row.drop.keys);
      award[key] = (award[key] ?? 0) + Math.floor(chips / row.drop.chips);
    }
  },
};
