import { Model } from '#main/Models/Model';

/** Adds fields to a model. `reset` sets them to their initial values. Fields that should keep their value belong in the class. */
export function withFields<M extends Model, F extends object>(base: new () => M, fresh: () => F): new () => M & F {
  class Fields extends (base as new () => Model) {
    constructor() {
      super();
      Object.assign(this, fresh());
    }
    override reset(): void {
      super.reset();
      Object.assign(this, fresh());
    }
  }
  return Fields as unknown as new () => M & F;
}

type All<S> = S extends [infer First, ...infer Rest] ? First & All<Rest> : unknown;

function namesOf(slice: object): string[] {
  const inherited = Object.getPrototypeOf(slice);
  return [...Object.getOwnPropertyNames(slice), ...(inherited === Model.prototype ? [] : namesOf(inherited))];
}

/**
 * Combines several models into one that has all their members. Each part keeps its own state, and members that begin with `_`
 * stay private.
 */
export function together<S extends Model[]>(...slices: S): All<S> {
  const whole = new Model();
  for (const step of ['init', 'destroy', 'reset'] as const)
    whole[step] = () => {
      for (const slice of slices) slice[step]();
    };
  for (const slice of slices)
    for (const name of namesOf(slice)) {
      if (name in Model.prototype || name.startsWith('_')) continue;
      if (name in whole) throw new Error(`two parts of the model have a member "${name}"`);
      const member =
        Object.getOwnPropertyDescriptor(slice, name) ?? Object.getOwnPropertyDescriptor(Object.getPrototypeOf(slice), name);
      Object.defineProperty(whole, name, {
        configurable: true,
        enumerable: true,
        ...(typeof member?.value === 'function'
          ? { value: member.value.bind(slice), writable: true }
          : { get: () => Reflect.get(slice, name), set: value => Reflect.set(slice, name, value) }),
      });
    }
  return whole as All<S>;
}
