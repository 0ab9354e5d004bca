import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';
import { type TreasureReply, TreasureStep, type TreasureTaken } from '#fish/Net/Socket/pirates/types';
import { type Amounts, total, trade } from '../account/money.ts';
import { type Valued, WORTH } from '../account/worth.ts';
import { pick, takeOut } from '../chance.ts';
import type { TableRules } from '../room/rules.ts';
import { type Place, type Tables, tell, userOf } from '../room/world.ts';
import { personal } from '../store/kept.ts';
import { hasPirates } from './loot.ts';
import { best, payTithe, score, TITHE } from './ranking.ts';

export const PIECES = 9;
const AGAIN = 2;
/** Possible sizes of treasures, with the same probability. */
const SIZES = [5, 6, 7, 8, 9, 10, 12, 20];
/** Props that can replace a part of the chips. */
const TRINKETS: Valued[] = ['o', 'sr', 'ac', 'fc', 'sc'];

/** Average size with the best strategy, if the player can still replace the treasure `again` times. */
function expected(again: number): number {
  const instead = again > 0 ? expected(again - 1) : 0;
  return SIZES.reduce((sum, size) => sum + Math.max(size, instead), 0) / SIZES.length;
}
const CHIPS_A_SIZE = (PIECES * WORTH.cbp * (1 - TITHE)) / expected(AGAIN);

/** The current treasure of a player. It waits until it is claimed. The map stays complete until then, because the table shows it. */
const hunt = personal('treasure', (): { found: Amounts | null; worth: number; left: number; price: number } => ({
  found: null,
  worth: 0,
  left: 0,
  price: 0,
}));

function dig({ ctx }: Tables): { found: Amounts; worth: number } {
  const worth = 50 * Math.round((pick(ctx, SIZES) * CHIPS_A_SIZE) / 50);
  const found: Amounts = { c: worth };
  const kinds = [...TRINKETS];
  for (let spot = 1; spot < 4; spot++) {
    const key = takeOut(ctx, kinds);
    const count = Math.floor((worth * 0.25 * ctx.random()) / WORTH[key]);
    if (count === 0) continue;
    found[key] = count;
    found['c']! -= count * WORTH[key];
  }
  return { found, worth };
}

/** Performs one step of the search. Returns false if it isn't possible now. */
function step(world: Tables, { table, seat }: Place, a: unknown): boolean {
  const user = userOf(world, seat)!;
  const own = hunt(user);
  if (a === TreasureStep.seek && !own.found && total(user, 'cbp') >= PIECES)
    Object.assign(own, dig(world), { left: AGAIN, price: PIECES });
  else if (a === TreasureStep.again && own.found && own.left > 0) Object.assign(own, dig(world), { left: own.left - 1 });
  else if (a === TreasureStep.claim && own.found) {
    const w = own.found;
    const f = trade(world.ctx, user, 'won', { cbp: own.price }, w);
    if (!f) return false;
    payTithe(world.ctx, user, own.price * WORTH.cbp);
    Object.assign(own, { found: null, left: 0, price: 0 });
    score(world.ctx, user, 'treasure', own.worth);
    tell(world, table, Id.MSGID_FISH_GAME_TREASURE_MAP, { a, u: user.id, w, f } satisfies TreasureTaken);
  } else return a === TreasureStep.open;
  return true;
}

export const treasure: TableRules = {
  messages: {
    [Id.MSGID_FISH_GAME_TREASURE_MAP](world, at, { a }) {
      const done = hasPirates(at.table) && step(world, at, a);
      const user = userOf(world, at.seat)!;
      const { found, left } = hunt(user);
      const state: Omit<TreasureReply, 'a'> = {
        s: best(user).treasure,
        t: left,
        cbp: total(user, 'cbp'),
        ...(found && { w: found }),
      };
      world.ctx.wire.reply(user.id, Id.MSGID_FISH_GAME_TREASURE_MAP, done ? { result_id: 0, a, ...state } : { result_id: 1, a });
    },
  },
};
