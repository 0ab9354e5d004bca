import type { Listeners } from '../happenings.ts';
import { inMemory } from '../room/rules.ts';
import { isGolden } from '../room/sea/drops.ts';
import { personal } from '../store/kept.ts';
import type { User, World } from '../world.ts';

/** Everything that activities count. `won` is the number of chips from catches. */
export const DEEDS = [
  'days',
  'shots',
  'fish',
  'big',
  'golden',
  'boss',
  'won',
  'skills',
  'ac',
  'fc',
  'sc',
  'cc',
  'unlocks',
  'yuan',
  'coinsSpent',
  'mooncakes',
  'jubileeCoins',
  'luckySum',
  'riddles',
  'solved',
] as const;
export type Deed = (typeof DEEDS)[number];
export type Deeds = Partial<Record<Deed, number>>;

export function addDeeds(to: Deeds, deeds: Deeds): void {
  for (const [deed, count] of Object.entries(deeds) as [Deed, number][]) if (count) to[deed] = (to[deed] ?? 0) + count;
}

/**
 * There are too many shots to process each of them in all activities, so they are passed on once a second. Until then, they
 * are stored with the player, together with the money that they cost or won.
 */
const waiting = personal('deeds', () => ({ deeds: {} as Deeds }));
/** Players whose latest actions have not been passed on yet. */
export const busy = inMemory(() => new Set<number>());
/** Actions of guests. They have no account in which these could be stored. */
export const pendingOfGuests = inMemory(() => new Map<User, Deeds>());

export function note(world: World, user: User, deeds: Deeds): void {
  if (!user.guest) {
    addDeeds(waiting(user).deeds, deeds);
    busy(world).add(user.id);
    return;
  }
  const all = pendingOfGuests(world);
  if (!all.has(user)) all.set(user, {});
  addDeeds(all.get(user)!, deeds);
}

export function takeDeeds(world: World, user: User): Deeds {
  const { deeds } = waiting(user);
  waiting(user).deeds = {};
  busy(world).delete(user.id);
  return deeds;
}

const between = (types: number[], from: number, to: number) => types.filter(type => type >= from && type <= to).length;

export const hearDeeds: Listeners = {
  login: (world, { user }) => note(world, user, {}),
  shot: (world, { user, bullets }) => note(world, user, { shots: bullets }),
  catch: (world, { user, fish, won }) =>
    note(world, user, {
      fish: fish.length,
      big: between(fish, 200, 299),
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
