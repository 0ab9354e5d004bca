import type { Listeners } from '../happenings.ts';
import { isGolden } from '../room/drops.ts';
import { held } from '../room/rules.ts';
import type { User, World } from '../world.ts';

/** What activities count. */
export type Deed =
  | 'days'
  | 'shots'
  | 'fish'
  | 'big'
  | 'golden'
  | 'boss'
  /** Chips that catches brought. */
  | 'won'
  | 'skills'
  | 'ac'
  | 'fc'
  | 'sc'
  | 'cc'
  | 'unlocks'
  | 'yuan'
  | 'coinsSpent'
  | 'mooncakes'
  | 'jubileeCoins'
  | 'luckySum'
  | 'riddles'
  | 'solved';
export type Deeds = Partial<Record<Deed, number>>;

export function addDeeds(to: Deeds, deeds: Deeds): void {
  for (const [deed, count] of Object.entries(deeds) as [Deed, number][]) if (count) to[deed] = (to[deed] ?? 0) + count;
}

/** By player. Shots come too often for every activity to look at each; they are handed over once a second. */
export const pending = held(() => new Map<number, Deeds>());
/** Guests have no account by which to find them again. */
export const pendingOfGuests = held(() => new Map<User, Deeds>());

function gather<K>(all: Map<K, Deeds>, who: K, deeds: Deeds): void {
  if (!all.has(who)) all.set(who, {});
  addDeeds(all.get(who)!, deeds);
}

export function note(world: World, user: User, deeds: Deeds): void {
  world.store.afterwards(() =>
    user.guest ? gather(pendingOfGuests(world), user, deeds) : gather(pending(world), user.id, deeds),
  );
}

const between = (types: number[], from: number, to: number) => types.filter(type => type >= from && type <= to).length;

export const hearDeeds: Listeners = {
  login: (world, { user }) => note(world, user, {}),
  shot: (world, { user, bullets }) => note(world, user, { shots: bullets }),
  catch: (world, { user, fish, won }) =>
    note(world, user, {
      fish: fish.length,
      big: between(fish, 211, 219),
      golden: fish.filter(type => isGolden({ type })).length,
      boss: between(fish, 400, 499),
      won: won.c,
      mooncakes: won.yb,
    }),
  skill: (world, { user, key }) => note(world, user, { skills: 1, [key]: 1 }),
  unlock: (world, { user }) => note(world, user, { unlocks: 1 }),
  riddle: (world, { user, right }) => note(world, user, { riddles: 1, solved: Number(right) }),
  purchase: (world, { user, yuan }) => note(world, user, { yuan }),
  trade(world, { user, change: { d = 0, jnb = 0 } }) {
    if (d < 0 || jnb > 0) note(world, user, { coinsSpent: Math.max(0, -d), jubileeCoins: Math.max(0, jnb) });
  },
};
