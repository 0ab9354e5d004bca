import { thisWeek } from '../dates.ts';
import type { User, World } from '../world.ts';

/**
 * What a feature keeps, declared beside its rules with its defaults: `const streak = personal('streak', () => ({ days: 0 }))`,
 * then `streak(user).days++`. It is plain JSON. A record from before the feature, or before one of its fields, gets the defaults.
 */

const names = new Set<string>();

function claim(name: string): void {
  if (names.has(name)) throw new Error(`Two features keep something under the name ${name}.`);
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

/** What a feature keeps of one player for good. */
export const personal = inBag(user => (user.kept ??= {}));

/** What a feature keeps of one player until the day ends. */
export const daily = inBag(user => (user.daily.kept ??= {}));

/** What a feature keeps of one player until Monday. */
export function weekly<T extends object>(name: string, defaults: () => T): (world: World, user: User) => T {
  const kept = personal(name, () => ({ week: '', ...defaults() }));
  return (world, user) => {
    const week = thisWeek(world);
    return kept(user).week === week ? kept(user) : Object.assign(kept(user), defaults(), { week });
  };
}

/** What a feature keeps for the whole server. It is written whole, so keep it small. */
export function shared<T extends object>(name: string, defaults: () => T): (world: World) => T {
  claim(name);
  let fields: string[] | undefined;
  return ({ shared }) =>
    completed(shared.get(name) ?? shared.put(name, defaults()), defaults, (fields ??= Object.keys(defaults())));
}
