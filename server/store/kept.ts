import { thisWeek } from '../dates.ts';
import type { User, World } from '../world.ts';

/**
 * Stored data of a feature, declared with its defaults: `const streak = personal('streak', () => ({ days: 0 }))`, then
 * `streak(user).days++`. It must be plain JSON. Missing fields get their defaults, for example in records of an older version.
 */

const names = new Set<string>();

function claim(name: string): void {
  if (names.has(name)) throw new Error(`Two features store data under the name ${name}.`);
  names.add(name);
}

function completed<T extends object>(record: object, defaults: () => T, fields: string[]): T {
  return (fields.every(field => field in record) ? record : Object.assign(record, { ...defaults(), ...record })) as T;
}

const inBag =
  (bagOf: (user: User) => Record<string, object>) =>
  <T extends object>(name: string, defaults: () => T): ((user: User) => T) => {
    claim(name);
    let fields: string[] | undefined;
    return user => completed((bagOf(user)[name] ??= defaults()), defaults, (fields ??= Object.keys(defaults())));
  };

/** Permanent data of one player. */
export const personal = inBag(user => (user.kept ??= {}));

/** Data of one player that is reset every day. */
export const daily = inBag(user => (user.daily.kept ??= {}));

/** Data of one player that is reset on Mondays. */
export function weekly<T extends object>(name: string, defaults: () => T): (world: World, user: User) => T {
  const kept = personal(name, () => ({ week: '', ...defaults() }));
  return (world, user) => {
    const week = thisWeek(world);
    return kept(user).week === week ? kept(user) : Object.assign(kept(user), defaults(), { week });
  };
}

/** Data for the whole server. It is always written completely, so keep it small. */
export function shared<T extends object>(name: string, defaults: () => T): (world: World) => T {
  claim(name);
  let fields: string[] | undefined;
  return ({ shared }) =>
    completed(shared.get(name) ?? shared.put(name, defaults()), defaults, (fields ??= Object.keys(defaults())));
}
