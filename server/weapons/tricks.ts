import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import type { LuckyBet } from '#fish/Net/Socket/weapons/types';
import { give, totalsOf } from '../account/money.ts';
import { between, indexByWeight } from '../chance.ts';
import { inMemory, type TableRules } from '../room/rules.ts';
import { goldenPoints } from '../room/sea/drops.ts';
import { clock, freezeFish, frozenRow, isFrozen } from '../room/sea/sea.ts';
import { runningSkill } from '../room/shots.ts';
import { type Place, type Tables, taken, tell, userOf } from '../room/world.ts';

/** Special effects of some turrets during the speed skill. */

const BET = Id.MSGID_FISH_GAME_BAT_FATE_EXTRA;
const Kind = { chips: 1, points: 2 } as const;
/** Maximum factor of a lucky bet. All factors have the same probability. */
const MOST = 4;
const FROST_CHANCE = 0.1;

/** Wins of the current skill so far. */
const run = inMemory(() => ({ total: 0, kind: 0 }));

const trickOf = (world: Tables, { table, seat }: Place) => runningSkill(seat, clock(table.sea, world.ctx.now()))?.trick;

function payBet(world: Tables, { table, seat }: Place, kind: keyof typeof Kind, d: number, amount: number): void {
  if (d * amount <= 0) return;
  const user = userOf(world, seat)!;
  const w = { [kind === 'chips' ? 'c' : 'g']: d * amount };
  give(world.ctx, user, 'won', w);
  run(seat).total += d * amount;
  run(seat).kind = Kind[kind];
  tell(world, table, BET, { u: seat.userId, d, w, f: totalsOf(user, ['c', 'g']) } satisfies LuckyBet);
}

function drawTimes(world: Tables, rows: [times: number, weight: number][]): number {
  const weights = rows.map(([, weight]) => weight);
  return rows[indexByWeight(world.ctx, weights)]![0];
}

const meanOf = (rows: [times: number, weight: number][]): number =>
  rows.reduce((sum, [times, weight]) => sum + times * weight, 0) / rows.reduce((sum, [, weight]) => sum + weight, 0);

export const tricks: TableRules = {
  worth(world, at, fish, unit) {
    const { fate, alchemy } = trickOf(world, at) ?? {};
    return (fate ? (fish.worth * MOST) / 2 : 0) + (alchemy ? (meanOf(alchemy) * goldenPoints(fish, unit)) / unit : 0);
  },
  won(world, at, fish, unit) {
    const { fate, alchemy } = trickOf(world, at) ?? {};
    if (fate) payBet(world, at, 'chips', between(world.ctx, 0, MOST), Math.round(fish.worth * unit));
    if (alchemy) payBet(world, at, 'points', drawTimes(world, alchemy), goldenPoints(fish, unit));
  },
  hit(world, at, fish) {
    const { sea } = at.table;
    const now = world.ctx.now();
    const seconds = trickOf(world, at)?.frost;
    if (!seconds || isFrozen(fish, clock(sea, now)) || world.ctx.random() >= FROST_CHANCE) return false;
    freezeFish(fish, clock(sea, now), 1000 * seconds);
    tell(world, at.table, Id.MSGID_FISH_GAME_SKILL_FREEZE, { f: frozenRow(sea, now, 0).f });
    return false;
  },
  tick(world, table) {
    for (const seat of taken(table)) {
      const { total: te, kind: t } = run(seat);
      if (!te || trickOf(world, { table, seat })) continue;
      run(seat).total = 0;
      tell(world, table, BET, { u: seat.userId, e: true, te, t } satisfies LuckyBet);
    }
  },
};
