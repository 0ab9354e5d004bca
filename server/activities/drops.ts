import { COLLECTIBLE } from '../account/worth.ts';
import { pick } from '../chance.ts';
import { inMemory, type TableRules } from '../room/rules.ts';
import { userOf } from '../room/world.ts';
import { personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { Phase } from './activity.ts';
import { type Activity, PROGRAMME } from './programme/index.ts';
import { visitOf } from './visits.ts';

/** A catch can drop one of the keys. How often depends on the chips that the player wins. */
export interface Drop {
  keys: string[];
  chips: number;
}

/** Chips since the last drop, by activity. */
const towards = personal('activityDrops', (): Record<number, number> => ({}));

/** Minimum time between two drops. With a high multiple, several things are dropped together. */
const REST = 8000;
const lastDrop = inMemory(() => ({ time: Number.NEGATIVE_INFINITY }));

type Dropping = Activity & { drop: Drop };

/** Activities that currently drop things for a player. */
const dropping = (world: World, user: User): Dropping[] =>
  PROGRAMME.filter(
    (row): row is Dropping =>
      'drop' in row && !!row.drop && (!user.guest || row.kind === 'rank') && visitOf(world, user, row)?.phase === Phase.running,
  );
const partOf = (rows: Dropping[]): number => rows.reduce((sum, { drop }) => sum + COLLECTIBLE / drop.chips, 0);

/** Value of the dropped things as a fraction of the chips. It is cached, because finding the activities is slow. */
const falling = inMemory((): { part?: number } => ({}));

export const drops: TableRules = {
  share: (tables, { seat }) => (falling(seat).part ??= partOf(dropping(tables.ctx, userOf(tables, seat)!))),
  caught(tables, { seat }, _fish, _unit, { w: award }) {
    const world = tables.ctx;
    const user = userOf(tables, seat);
    if (!user) return;
    const mayDrop = world.now() - lastDrop(seat).time >= REST;
    const rows = dropping(world, user);
    falling(seat).part = partOf(rows);
    for (const { id, drop } of rows) {
      const chips = (towards(user)[id] = (towards(user)[id] ?? 0) + (award.c ?? 0));
      if (chips < drop.chips || !mayDrop) continue;
      towards(user)[id] %= drop.chips;
      lastDrop(seat).time = world.now();
      const key = pick(world, drop.keys);
      award[key] = (award[key] ?? 0) + Math.floor(chips / drop.chips);
    }
  },
};
